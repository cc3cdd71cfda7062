using System.Runtime.InteropServices;

namespace VessarkQV.Core;

/// <summary>Bodies that overlap after a free step push each other apart, as long as they have road (or sea lane) under them.</summary>
public sealed partial class QVSim
{
    /// <summary>How much more room a ship needs than a walker.</summary>
    const double ShipBodyScale = 2.2;
    const int PushSalt = 7;

    void SolveFlowSeparation(double dt)
    {
        // Every pair is looked at, and that is three times as fast in a list of nothing but places.
        crowdPlaces.Clear();
        foreach (QVEnemy enemy in crowdOrder) crowdPlaces.Add((enemy.posX, enemy.posY));
        if (Cfg.crowd is { enabled: true } numbers)
            for (int i = 0; i < numbers.contactIterations; i++) PushApart(numbers, dt);

        for (int i = 0; i < crowdOrder.Count; i++)
        {
            QVEnemy enemy = crowdOrder[i];
            (enemy.posX, enemy.posY) = crowdPlaces[i];
            ClampToBoard(enemy);
            enemy.dist = ProgressOf(enemy);
            enemy.offX = enemy.offY = 0;
        }
    }

    /// <summary>Pair by pair from the front to the back: each pair stands where those before it have left it.</summary>
    void PushApart(QVCrowdParams numbers, double dt)
    {
        double longest = numbers.maxLatSpeed > 0 ? numbers.maxLatSpeed * dt : double.PositiveInfinity;
        Span<(double X, double Y)> places = CollectionsMarshal.AsSpan(crowdPlaces);
        for (int j = 0; j < places.Length; j++)
        {
            QVEnemy a = crowdOrder[j];
            (double x, double y) = places[j];
            double contact = 2 * numbers.bodyRadius * (a.isShip ? ShipBodyScale : 1), contactSq = contact * contact;
            for (int k = j + 1; k < places.Length; k++)
            {
                ref (double X, double Y) other = ref places[k];
                double dx = x - other.X, dy = y - other.Y, distanceSq = dx * dx + dy * dy;
                if (distanceSq >= contactSq) continue;
                QVEnemy b = crowdOrder[k];
                int middleX = (int)Math.Floor((x + other.X) / 2), middleY = (int)Math.Floor((y + other.Y) / 2);
                if (a.isShip != b.isShip || !FieldOf(a.isShip).IsWalkable(middleX, middleY)) continue;

                double distance = Math.Sqrt(distanceSq), push = Math.Min(longest, (contact - distance) * 0.5 * numbers.contactStiffness);
                if (distance < 1e-9) (dy, dx) = Math.SinCos(2 * Math.PI * Hash01(a.spawnId * 31 + b.spawnId, PushSalt));
                else (dx, dy) = (dx / distance, dy / distance);
                x += push * dx;
                y += push * dy;
                other.X -= push * dx;
                other.Y -= push * dy;
            }
            places[j] = (x, y);
        }
    }
}
