/*
 * Moves one enemy per call of StepEnemy: slowing wears off, a lost target is replaced, then
 * MoveOrBash either steps forward or strikes. Blows end in DamageBuilding, which turns a building
 * without hit points into a ruin, may make the attacker a plunderer and frees the others to choose
 * again. A plunderer's bag is set when it turns, but Gold shrinks only when it crosses the edge.
 */
namespace VessarkObrent.Core;

// Enemies know no way round: they walk straight at the nearest building and strike whatever stands in between.
partial class Sim2
{
    /// <summary>Cells between an enemy and the middle of what it strikes.</summary>
    const double MeleeReach = 0.75;

    /// <summary>Seconds by which a step moves the clock of blows, however long the step is.</summary>
    const double MeleeStep = 1 / 60.0;

    /// <summary>Targets the nearest building that is no wall. If none stands, the enemy becomes a plunderer.</summary>
    void LockTarget(Enemy2 enemy)
    {
        Building2? nearest = null;
        double best = double.MaxValue;
        foreach (Building2 building in Buildings)
        {
            if (!building.Alive || building.kind == BKind.Wall) continue;
            double distance = Distance(building.CenterX - enemy.x, building.CenterY - enemy.y);
            // Must be nearer by more than Slack, so of equally distant buildings the first in the
            // list wins.
            if (distance >= best - Slack) continue;
            best = distance;
            nearest = building;
        }

        enemy.target = nearest;
        if (nearest == null) MakePlunderer(enemy);
    }

    void StepEnemy(Enemy2 enemy, double dt)
    {
        if (enemy.slowTimer > 0)
        {
            enemy.slowTimer -= dt;
            // The share is cleared too, because the speed below uses it without looking at the
            // timer.
            if (enemy.slowTimer <= 0) enemy.slowTimer = enemy.slowPct = 0;
        }

        ObrentEnemyDef row = Cfg.enemies[enemy.defIndex];
        double step = row.speed * (1 - enemy.slowPct * row.slowFactor) * dt;
        if (enemy.plunderer)
        {
            // Without a target it never stops within reach of its goal, yet it still strikes
            // buildings in its way. The exit lies a cell beyond the edge, so the edge is crossed
            // first.
            MoveOrBash(enemy, row, enemy.exitX, enemy.exitY, step, null);
            if (enemy.x < 0 || enemy.x > Cols || enemy.y < 0 || enemy.y > Rows) LeaveWithBag(enemy);
            return;
        }

        if (enemy.target is not { Alive: true }) LockTarget(enemy);
        if (enemy.target is { } target) MoveOrBash(enemy, row, target.CenterX, target.CenterY, step, target);
    }

    void LeaveWithBag(Enemy2 enemy)
    {
        enemy.alive = false;
        enemy.exited = true;
        // The city may have spent gold since the bag was set: a bag of 50 takes 30 if only 30 is
        // left.
        int taken = Math.Min(enemy.bag, Gold);
        Gold -= taken;
        if (taken > 0) PlunderLost?.Invoke(taken);
    }

    void MoveOrBash(Enemy2 enemy, ObrentEnemyDef row, double toX, double toY, double step, Building2? target)
    {
        double dx = toX - enemy.x, dy = toY - enemy.y, distance = Distance(dx, dy);
        // A building of two by two cells has its middle a full cell from its sides, so it is
        // struck as an obstacle further down instead.
        if (target != null && distance < MeleeReach)
        {
            Melee(enemy, row, target);
            return;
        }

        if (distance < Slack) return;
        // Never past the goal: a step of 0.3 over a distance of 0.2 gives a share of 1.
        double share = Math.Min(step, distance) / distance;
        double x = enemy.x + dx * share, y = enemy.y + dy * share;
        if (BuildingEntered(enemy, x, y) is { } obstacle)
        {
            Melee(enemy, row, obstacle);
            return;
        }

        enemy.x = x;
        enemy.y = y;
    }

    /// <summary>What stands on the cell that an enemy is about to enter.</summary>
    Building2? BuildingEntered(Enemy2 enemy, double x, double y)
    {
        int cellX = (int)Math.Floor(x), cellY = (int)Math.Floor(y);
        // An enemy already on the cell is not held up by what stands there, such as a senate
        // rebuilt around it.
        bool stays = cellX == (int)Math.Floor(enemy.x) && cellY == (int)Math.Floor(enemy.y);
        return stays || !InBounds(cellX, cellY) ? null : OccupantAlive(cellX, cellY);
    }

    void Melee(Enemy2 enemy, ObrentEnemyDef row, Building2 building)
    {
        enemy.atkTimer -= MeleeStep;
        if (enemy.atkTimer > 0) return;
        DamageBuilding(building, row.attackDamage, enemy);
        // Added, not set, so the overshoot counts towards the next blow: -0.01 with an interval of
        // 1 gives 0.99.
        enemy.atkTimer += Cfg.meleeInterval;
    }

    void DamageBuilding(Building2 building, double damage, Enemy2? attacker)
    {
        if (building.Ruined) return;
        building.hp -= damage;
        BuildingHitsThisTick.Add(new(building, damage));
        if (building.Alive) return;

        Fall(building);
        if (attacker is { alive: true, plunderer: false } && building.IsResourceOrCivic) MakePlunderer(attacker);
        LoseTarget(building);
        if (building.IsTower) RecomputeSynergy();
    }

    void Fall(Building2 building)
    {
        bool senate = building.kind == BKind.Senate;
        building.hp = 0;
        building.timesDestroyed++;
        ForgetRebuild(building);
        // Reckoned before invested is cleared, and after ForgetRebuild, which would wipe it.
        building.rebuildTotal = senate
            ? Rounded(Cfg.senateRebuildCostFactor * Math.Max(Cfg.senateValue, building.invested))
            : Rounded(Cfg.rebuildCostFactor * building.basePrice);
        building.level = 1;
        building.invested = 0;
        if (!senate) return;

        // The city keeps its ground and its buildings, but no new ones of era 2.
        SenateDown = true;
        EpochRegressions++;
        Era = 1;
    }

    /// <summary>Enemies on their way to the building look for another one.</summary>
    void LoseTarget(Building2 building)
    {
        foreach (Enemy2 enemy in Enemies)
            if (enemy.alive && !enemy.plunderer && enemy.target == building) enemy.target = null;
    }

    void MakePlunderer(Enemy2 enemy)
    {
        enemy.target = null;
        enemy.plunderer = true;
        if (PersistDamage)
        {
            int left = Rounded(Cfg.plunderWaveCapPct * waveGoldStart) - waveGrabbed;
            // With 1000 gold at the start, a wave cap of 0.3 and 280 already grabbed, 20 is left;
            // a carrier's share of 50 shrinks to that.
            enemy.bag = Math.Max(0, Math.Min(Rounded(Cfg.plunderPerCarrier * Gold), left));
            waveGrabbed += enemy.bag;
        }

        (enemy.exitX, enemy.exitY) = NearestExit(enemy.x, enemy.y);
    }

    (double X, double Y) NearestExit(double x, double y)
    {
        // One of the four distances is the minimum itself, so exact comparison works; ties go
        // west, east, north, then south.
        double nearest = Math.Min(Math.Min(x, Cols - x), Math.Min(y, Rows - y));
        if (x == nearest) return (-1, y);
        if (Cols - x == nearest) return (Cols + 1, y);
        return y == nearest ? (x, -1) : (x, Rows + 1);
    }

    static double Distance(double dx, double dy) => Math.Sqrt(dx * dx + dy * dy);

    /// <summary>For developers: no enemy becomes a plunderer by it.</summary>
    public void DevDestroy(Building2? building)
    {
        if (building is { Alive: true }) DamageBuilding(building, building.hp + 1, null);
    }

    /// <inheritdoc cref="DevDestroy"/>
    public void DevDamage(Building2? building, double damage)
    {
        if (building is { Alive: true }) DamageBuilding(building, Math.Min(damage, building.hp), null);
    }
}
