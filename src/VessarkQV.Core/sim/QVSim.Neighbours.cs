using System.Runtime.InteropServices;

namespace VessarkQV.Core;

/// <summary>What walkers who steer freely see of each other, and what they make of it.</summary>
public sealed partial class QVSim
{
    readonly record struct Walker(QVEnemy Enemy, double X, double Y, double Dist);

    /// <summary>Sorts the walkers by cells; within a cell they stand in the reverse order of <see cref="Enemies"/>.</summary>
    void BuildCellIndex()
    {
        if (cellStart.Length == 0) cellStart = new int[ground.Length + 1];
        Array.Clear(cellStart);
        foreach (QVEnemy enemy in crowdOrder)
            if (!enemy.isShip) cellStart[KeyUnder(enemy)]++;
        int count = 0;
        for (int key = 0; key < cellStart.Length; key++) cellStart[key] = count += cellStart[key];

        // Now each cell names the place behind its last walker, and counts back while they step in.
        CollectionsMarshal.SetCount(walkers, count);
        foreach (QVEnemy enemy in Enemies)
            if (enemy.alive && !enemy.isShip) walkers[--cellStart[KeyUnder(enemy)]] = new(enemy, enemy.posX, enemy.posY, enemy.dist);
    }

    int KeyUnder(QVEnemy enemy) => CellKey(CellAt(enemy.posX, Cfg.gridCols), CellAt(enemy.posY, Cfg.gridRows));

    /// <summary>The column or row of a place; the last one for somebody who was pushed over the edge.</summary>
    static int CellAt(double position, int cells) => Math.Clamp((int)position, 0, cells - 1);

    /// <summary>The walkers in those cells of a row that a circle may touch.</summary>
    ReadOnlySpan<Walker> WalkersIn(int row, double x, double radius)
    {
        int left = CellAt(x - radius, Cfg.gridCols), right = CellAt(x + radius, Cfg.gridCols);
        return CollectionsMarshal.AsSpan(walkers)[cellStart[CellKey(left, row)]..cellStart[CellKey(right, row) + 1]];
    }

    /// <summary>In company everybody leans to his own side: across his way, or across the one that those around him take.</summary>
    void LeanPastOthers(QVEnemy enemy, ref double wayX, ref double wayY)
    {
        QVNavParams numbers = NavNumbers;
        if (numbers.boidsWeight <= 0) return;
        double x = enemy.posX, y = enemy.posY, radius = numbers.boidsRadius, sumX = 0, sumY = 0;
        bool company = false, followOthers = numbers.boidsBasis == "neighbour";
        int bottom = CellAt(y + radius, Cfg.gridRows);
        for (int row = CellAt(y - radius, Cfg.gridRows); row <= bottom && (followOthers || !company); row++)
            foreach (ref readonly Walker other in WalkersIn(row, x, radius))
            {
                double dx = other.X - x, dy = other.Y - y, distance = Math.Sqrt(dx * dx + dy * dy);
                if (distance >= radius || other.Enemy == enemy) continue;
                company = true;
                if (!followOthers) break;
                sumX += other.Enemy.headX * (1 - distance / radius);
                sumY += other.Enemy.headY * (1 - distance / radius);
            }
        if (!company) return;

        double alongX = wayX, alongY = wayY, lean = enemy.leanSide * numbers.boidsWeight;
        TryDirection(sumX, sumY, ref alongX, ref alongY);
        wayX -= lean * alongY;
        wayY += lean * alongX;
    }

    /// <summary>What those close in front leave to a body of the speed that it wants, from 0 to 1.</summary>
    double ShareOfSpeed(QVEnemy enemy, double speed, in Manners manners)
    {
        double x = enemy.posX, y = enemy.posY, clearance = manners.Clearance, share = 1;
        // Whoever is further ahead leaves it all. The thousandth keeps rounding out of this.
        double reach = clearance + 1.001 * manners.ReactionTime * Math.Max(speed, 1e-9);
        double radius = Math.Sqrt(reach * reach + clearance * clearance);
        int bottom = CellAt(y + radius, Cfg.gridRows);
        for (int row = CellAt(y - radius, Cfg.gridRows); row <= bottom; row++)
            foreach (ref readonly Walker other in WalkersIn(row, x, radius))
            {
                double dx = other.X - x, dy = other.Y - y;
                double ahead = enemy.headX * dx + enemy.headY * dy, aside = dy * enemy.headX - dx * enemy.headY;
                // All in one test: each alone goes either way too often for the processor to guess.
                if (ahead <= 0 | ahead >= reach | Math.Abs(aside) >= clearance | other.Dist <= enemy.dist) continue;
                if (dx * dx + dy * dy >= manners.Sight * manners.Sight) continue;
                double free = Math.Min(1, Math.Max(0, ahead - clearance) / manners.ReactionTime / Math.Max(speed, 1e-9));
                share = Math.Min(share, 1 - (1 - aside * aside / (clearance * clearance)) * (1 - free));
            }
        return share;
    }
}
