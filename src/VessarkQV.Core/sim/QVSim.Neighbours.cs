namespace VessarkQV.Core;

/// <summary>How walkers that steer freely react to each other.</summary>
public sealed partial class QVSim
{
    /// <summary>Near others a walker leans to its own side: across its way, or across the one that those around it take.</summary>
    void LeanPastOthers(int rank, ref double wayX, ref double wayY)
    {
        QVNavParams numbers = NavNumbers;
        if (numbers.boidsWeight <= 0 || !HasCompany(rank, numbers.boidsRadius)) return;
        double alongX = wayX, alongY = wayY, lean = crowdOrder[rank].leanSide * numbers.boidsWeight;
        if (numbers.boidsBasis == "neighbour") TakeWayOfOthers(rank, numbers.boidsRadius, ref alongX, ref alongY);
        wayX -= lean * alongY;
        wayY += lean * alongX;
    }

    /// <summary>Neighbours on the board are mostly neighbours in the order too, so those that come next are searched first.</summary>
    bool HasCompany(int rank, double radius) =>
        NextWalker(rank, rank + 1, radius) < crowdOrder.Count || NextWalker(rank, 0, radius) < rank;

    /// <summary>The first walker, from a place in the order on, that is this near to the one at the rank.</summary>
    int NextWalker(int rank, int from, double radius)
    {
        QVEnemy enemy = crowdOrder[rank];
        for (int i = from; (i = places.NextNear(i, enemy.posX, enemy.posY, radius)) < crowdOrder.Count; i++)
            if (i != rank && !crowdOrder[i].isShip && DistanceOf(enemy, crowdOrder[i]) < radius) return i;
        return crowdOrder.Count;
    }

    static double DistanceOf(QVEnemy a, QVEnemy b) => Dist(b.posX, b.posY, a.posX, a.posY);

    /// <summary>The mean heading of the walkers around; the nearer one is, the more it counts.</summary>
    void TakeWayOfOthers(int rank, double radius, ref double wayX, ref double wayY)
    {
        // By cells, and in each the latest enemy first: the order decides the last bits of the sum.
        company.Clear();
        for (int i = 0; (i = NextWalker(rank, i, radius)) < crowdOrder.Count; i++)
            company.Add((KeyUnder(crowdOrder[i]), -crowdSorting[i].Index));
        company.Sort();

        double sumX = 0, sumY = 0;
        foreach ((_, int recent) in company)
        {
            QVEnemy other = Enemies[-recent];
            double weight = 1 - DistanceOf(crowdOrder[rank], other) / radius;
            sumX += other.headX * weight;
            sumY += other.headY * weight;
        }
        TryDirection(sumX, sumY, ref wayX, ref wayY);
    }

    /// <summary>The cell of a body; for one that was pushed off the board the cell at its edge.</summary>
    int KeyUnder(QVEnemy enemy) =>
        CellKey(Math.Clamp((int)enemy.posX, 0, Cfg.gridCols - 1), Math.Clamp((int)enemy.posY, 0, Cfg.gridRows - 1));

    /// <summary>What those close in front leave to a body of the speed that it wants, from 0 to 1.</summary>
    double ShareOfSpeed(int rank, double speed, in Manners manners)
    {
        QVEnemy enemy = crowdOrder[rank];
        double x = enemy.posX, y = enemy.posY, clearance = manners.Clearance, share = 1;
        // Bodies further ahead take nothing. The thousandth keeps rounding out of this.
        double reach = clearance + 1.001 * manners.ReactionTime * Math.Max(speed, 1e-9);
        // A circle around the stretch of road that matters. Only bodies earlier in the order are further along.
        double midX = x + enemy.headX * reach / 2, midY = y + enemy.headY * reach / 2;
        double radius = Math.Sqrt(reach * reach / 4 + clearance * clearance);
        for (int i = 0; (i = places.NextNear(i, midX, midY, radius)) < rank; i++)
        {
            QVEnemy other = crowdOrder[i];
            double dx = other.posX - x, dy = other.posY - y;
            double ahead = enemy.headX * dx + enemy.headY * dy, aside = dy * enemy.headX - dx * enemy.headY;
            // All in one test: each alone goes either way too often for the processor to guess.
            if (ahead <= 0 | ahead >= reach | Math.Abs(aside) >= clearance | other.dist <= enemy.dist | other.isShip) continue;
            if (dx * dx + dy * dy >= manners.Sight * manners.Sight) continue;
            double free = Math.Min(1, Math.Max(0, ahead - clearance) / manners.ReactionTime / Math.Max(speed, 1e-9));
            share = Math.Min(share, 1 - (1 - aside * aside / (clearance * clearance)) * (1 - free));
        }
        return share;
    }
}
