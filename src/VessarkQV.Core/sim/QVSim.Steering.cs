namespace VessarkQV.Core;

/// <summary>
/// Free movement: bodies follow their field, lean to their own side past others, slow down behind them and push each other apart.
/// </summary>
public sealed partial class QVSim
{
    /// <summary>How much more room a ship needs than a walker.</summary>
    const double ShipBodyScale = 2.2;

    void SolveFlowSteps(double dt)
    {
        QVCrowdParams? numbers = Cfg.crowd;
        double grip = Math.Min(1, (numbers?.traction ?? 8) * dt), fastest = 0;
        foreach (QVEnemyDef def in Cfg.enemies) fastest = Math.Max(fastest, def.speed);
        double clearance = numbers == null ? 0.6 : 2 * numbers.bodyRadius * numbers.yieldMargin;
        double reactionTime = numbers is { reactionTime: > 0 } ? numbers.reactionTime : 0.5;
        double sight = Math.Max(NavNumbers.boidsRadius, clearance + reactionTime * fastest);
        BuildCellIndex();
        foreach (QVEnemy enemy in crowdOrder)
        {
            double speed = TakeWantedSpeed(enemy, dt);
            if (!enemy.isShip) SteerWalker(enemy, speed, new(sight, clearance, reactionTime), grip, dt);
            else if (enemy.unloadTimer <= 0) SteerShip(enemy, speed, grip, dt);
        }
    }

    readonly record struct Manners(double Sight, double Clearance, double ReactionTime);

    /// <summary>Within a cell the bodies stand in the reverse order of <see cref="Enemies"/>.</summary>
    void BuildCellIndex()
    {
        if (cellHead.Length == 0) cellHead = new int[ground.Length];
        if (cellNext.Length < Enemies.Count) cellNext = new int[Enemies.Count * 2];
        Array.Fill(cellHead, -1);
        for (int i = 0; i < Enemies.Count; i++)
        {
            QVEnemy enemy = Enemies[i];
            if (!enemy.alive) continue;
            int x = Math.Clamp((int)Math.Floor(enemy.posX), 0, Cfg.gridCols - 1), y = Math.Clamp((int)Math.Floor(enemy.posY), 0, Cfg.gridRows - 1);
            ref int head = ref cellHead[CellKey(x, y)];
            cellNext[i] = head;
            head = i;
        }
    }

    void SteerWalker(QVEnemy enemy, double speed, in Manners manners, double grip, double dt)
    {
        if (!SampleFlow(enemy.posX, enemy.posY, out double flowX, out double flowY)) (flowX, flowY) = (enemy.headX, enemy.headY);
        LookAround(enemy, speed, manners, out double yield, out double sumX, out double sumY, out double company);

        double wayX = flowX, wayY = flowY;
        double lean = enemy.leanSide * NavNumbers.boidsWeight;
        if (company > 0 && NavNumbers.boidsWeight > 0)
        {
            double alongX = flowX, alongY = flowY;
            if (NavNumbers.boidsBasis == "neighbour") TryDirection(sumX, sumY, ref alongX, ref alongY);
            wayX += lean * -alongY;
            wayY += lean * alongX;
        }
        KeepToRoad(enemy, nav!, ref wayX, ref wayY);
        TryDirection(wayX, wayY, ref flowX, ref flowY);
        Accelerate(enemy, flowX, flowY, speed * yield, grip, dt);
    }

    void SteerShip(QVEnemy ship, double speed, double grip, double dt)
    {
        if (!shipNav!.SampleFlow(ship.posX, ship.posY, CornerCut, OffRoadBias, out double dx, out double dy))
            (dx, dy) = (ship.headX, ship.headY);
        double wayX = dx, wayY = dy;
        KeepToRoad(ship, shipNav, ref wayX, ref wayY);
        TryDirection(wayX, wayY, ref dx, ref dy);
        Accelerate(ship, dx, dy, speed, grip, dt);
    }

    /// <summary>Off the road the way grows dear quickly: the steep slope leads back.</summary>
    void KeepToRoad(QVEnemy enemy, QVNavField field, ref double wayX, ref double wayY)
    {
        double strength = NavNumbers.containStrength;
        if (strength <= 0 || !field.SampleGradient(enemy.posX, enemy.posY, out double gx, out double gy)) return;
        double steepness = Math.Sqrt(gx * gx + gy * gy);
        if (steepness <= 1) return;
        double pull = Math.Min(strength, steepness - 1);
        wayX += pull * gx / steepness;
        wayY += pull * gy / steepness;
    }

    static void Accelerate(QVEnemy enemy, double dx, double dy, double speed, double grip, double dt)
    {
        enemy.velX += grip * (speed * dx - enemy.velX);
        enemy.velY += grip * (speed * dy - enemy.velY);
        enemy.stepWasCapped = false;
        enemy.spd = Math.Sqrt(enemy.velX * enemy.velX + enemy.velY * enemy.velY);
        enemy.stepThisTick = enemy.spd * dt;
        if (enemy.spd <= 1e-9) return;
        enemy.headX = enemy.velX / enemy.spd;
        enemy.headY = enemy.velY / enemy.spd;
    }

    /// <param name="yield">The share of its speed that those in front leave to a body.</param>
    /// <param name="sumX">With <paramref name="sumY"/> the headings of those around, the nearest counting most.</param>
    /// <param name="company">Above 0 when there is anybody to lean past.</param>
    void LookAround(QVEnemy enemy, double speed, in Manners manners, out double yield, out double sumX, out double sumY, out double company)
    {
        yield = 1;
        sumX = sumY = company = 0;
        double x = enemy.posX, y = enemy.posY, sight = manners.Sight, clearance = manners.Clearance, boidsRadius = NavNumbers.boidsRadius;
        int left = Math.Max((int)Math.Floor(x - sight), 0), right = Math.Min((int)Math.Floor(x + sight), Cfg.gridCols - 1);
        int top = Math.Max((int)Math.Floor(y - sight), 0), bottom = Math.Min((int)Math.Floor(y + sight), Cfg.gridRows - 1);
        // Rows outside, columns inside: the order decides the last bits of the sums.
        for (int row = top; row <= bottom; row++)
            for (int column = left; column <= right; column++)
                for (int i = cellHead[CellKey(column, row)]; i >= 0; i = cellNext[i])
                {
                    QVEnemy other = Enemies[i];
                    double dx = other.posX - x, dy = other.posY - y, distanceSq = dx * dx + dy * dy;
                    if (distanceSq >= sight * sight || other == enemy || other.isShip) continue;
                    double distance = Math.Sqrt(distanceSq);
                    if (distance < boidsRadius)
                    {
                        double nearness = 1 - distance / boidsRadius;
                        sumX += other.headX * nearness;
                        sumY += other.headY * nearness;
                        company += nearness;
                    }
                    if (other.dist <= enemy.dist) continue;
                    double ahead = enemy.headX * dx + enemy.headY * dy, aside = dy * enemy.headX - dx * enemy.headY;
                    if (ahead <= 0 || Math.Abs(aside) >= clearance) continue;
                    double free = Math.Min(1, Math.Max(0, ahead - clearance) / manners.ReactionTime / Math.Max(speed, 1e-9));
                    yield = Math.Min(yield, 1 - (1 - aside * aside / (clearance * clearance)) * (1 - free));
                }
    }

    /// <summary>Two bodies that overlap push each other apart, as long as they have road under them.</summary>
    void SolveFlowSeparation(double dt)
    {
        if (Cfg.crowd is { enabled: true, bodyRadius: > 0, contactStiffness: > 0 } numbers)
            for (int i = 0; i < numbers.contactIterations; i++) PushApart(numbers, dt);
        foreach (QVEnemy enemy in crowdOrder)
        {
            ClampToBoard(enemy);
            enemy.dist = ProgressOf(enemy);
            enemy.offX = enemy.offY = 0;
        }
    }

    void PushApart(QVCrowdParams numbers, double dt)
    {
        double longest = numbers.maxLatSpeed > 0 ? numbers.maxLatSpeed * dt : double.PositiveInfinity;
        for (int j = 0; j < crowdOrder.Count; j++)
        {
            QVEnemy a = crowdOrder[j];
            double contact = 2 * numbers.bodyRadius * (a.isShip ? ShipBodyScale : 1);
            for (int k = j + 1; k < crowdOrder.Count; k++)
            {
                QVEnemy b = crowdOrder[k];
                double dx = a.posX - b.posX, dy = a.posY - b.posY, distanceSq = dx * dx + dy * dy;
                if (distanceSq >= contact * contact || a.isShip != b.isShip || !ClearBetween(a, b)) continue;
                double distance = Math.Sqrt(distanceSq), push = Math.Min(longest, (contact - distance) * 0.5 * numbers.contactStiffness);
                if (distance < 1e-9) (dy, dx) = Math.SinCos(2 * Math.PI * Hash01(a.spawnId * 31 + b.spawnId, 7));
                else (dx, dy) = (dx / distance, dy / distance);
                a.posX += push * dx;
                a.posY += push * dy;
                b.posX -= push * dx;
                b.posY -= push * dy;
            }
        }
    }

    bool ClearBetween(QVEnemy a, QVEnemy b)
    {
        int x = (int)Math.Floor((a.posX + b.posX) / 2), y = (int)Math.Floor((a.posY + b.posY) / 2);
        return (a.isShip ? shipNav! : nav!).IsWalkable(x, y);
    }
}
