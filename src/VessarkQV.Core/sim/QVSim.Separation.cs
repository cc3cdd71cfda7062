namespace VessarkQV.Core;

/// <summary>Bodies that overlap after a free step push each other apart, as long as they have road (or sea lane) under them.</summary>
public sealed partial class QVSim
{
    /// <summary>How much more room a ship needs than a walker.</summary>
    const double ShipBodyScale = 2.2;
    const int PushSalt = 7;

    void SolveFlowSeparation(double dt)
    {
        places.Fill(crowdOrder);
        if (Cfg.crowd is { enabled: true } numbers)
            for (int i = 0; i < numbers.contactIterations; i++) PushApart(numbers, dt);

        foreach (QVEnemy enemy in crowdOrder)
        {
            ClampToBoard(enemy);
            enemy.dist = ProgressOf(enemy);
            enemy.offX = enemy.offY = 0;
        }
    }

    /// <summary>Pair by pair from the front to the back: each pair stands where those before it have left it.</summary>
    void PushApart(QVCrowdParams numbers, double dt)
    {
        double longest = numbers.maxLatSpeed > 0 ? numbers.maxLatSpeed * dt : double.PositiveInfinity;
        for (int j = 0; j < crowdOrder.Count; j++)
        {
            QVEnemy a = crowdOrder[j];
            double contact = 2 * numbers.bodyRadius * (a.isShip ? ShipBodyScale : 1);
            for (int k = j + 1; (k = places.NextNear(k, a.posX, a.posY, contact)) < crowdOrder.Count; k++)
            {
                QVEnemy b = crowdOrder[k];
                double dx = a.posX - b.posX, dy = a.posY - b.posY, distanceSq = dx * dx + dy * dy;
                if (distanceSq >= contact * contact || a.isShip != b.isShip) continue;
                int middleX = (int)Math.Floor((a.posX + b.posX) / 2), middleY = (int)Math.Floor((a.posY + b.posY) / 2);
                if (!FieldOf(a.isShip).IsWalkable(middleX, middleY)) continue;

                double distance = Math.Sqrt(distanceSq), push = Math.Min(longest, (contact - distance) * 0.5 * numbers.contactStiffness);
                if (distance < 1e-9) (dy, dx) = Math.SinCos(2 * Math.PI * Hash01(a.spawnId * 31 + b.spawnId, PushSalt));
                else
                {
                    dx /= distance;
                    dy /= distance;
                }
                a.posX += push * dx;
                a.posY += push * dy;
                b.posX -= push * dx;
                b.posY -= push * dy;
                places.Set(k, b.posX, b.posY);
            }
            places.Set(j, a.posX, a.posY);
        }
    }
}
