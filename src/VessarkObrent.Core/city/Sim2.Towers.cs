namespace VessarkObrent.Core;

// All towers shoot by one rule; their numbers make the difference. Damage is done in the step of the shot.
partial class Sim2
{
    void StepTower(Building2 tower, double dt)
    {
        tower.cooldown -= dt;
        if (tower.cooldown > 0 || TowerDef(tower.kind) is not { } row) return;
        if (FindTarget(tower, row) is not { } target)
        {
            tower.cooldown = 0;
            return;
        }

        ShotsThisTick.Add(new(tower.CenterX, tower.CenterY, target.x, target.y, tower.kind));
        double damage = TowerDamage(tower) * TempleDamageMult();
        if (row.aoeRadius > 0) HitAround(target, row.aoeRadius, damage);
        else HitEnemy(target, damage);
        if (target.alive && tower.level <= row.slowPct.Length) Slow(target, row.slowPct[tower.level - 1]);
        tower.cooldown = 1 / (row.fireRate * tower.atkSpdMult);
    }

    /// <summary>The nearest enemy in range, or the one with the most hit points. The first to spawn wins a tie.</summary>
    Enemy2? FindTarget(Building2 tower, ObrentTowerDef row)
    {
        Enemy2? target = null;
        double best = double.NegativeInfinity, centerX = tower.CenterX, centerY = tower.CenterY;
        foreach (Enemy2 enemy in Enemies)
        {
            double distance = SquaredDistance(enemy, centerX, centerY);
            if (!enemy.alive || distance > row.range * row.range + Slack) continue;
            double score = row.targetHighestHp ? enemy.hp : -distance;
            if (score <= best) continue;
            best = score;
            target = enemy;
        }

        return target;
    }

    void HitAround(Enemy2 target, double radius, double damage)
    {
        foreach (Enemy2 enemy in Enemies)
            if (enemy.alive && SquaredDistance(enemy, target.x, target.y) <= radius * radius + Slack) HitEnemy(enemy, damage);
    }

    void HitEnemy(Enemy2 enemy, double raw)
    {
        ObrentEnemyDef row = Cfg.enemies[enemy.defIndex];
        enemy.hp -= Math.Max(raw - row.armor, 1);
        if (enemy.hp > 0) return;
        enemy.alive = false;
        GrantGold(row.bounty);
        segBountyAccum += row.bounty;
        if (enemy.bag > 0) PlunderSaved?.Invoke(enemy.bag);
    }

    /// <summary>A stronger slow replaces a weaker one, an equal one renews it.</summary>
    void Slow(Enemy2 enemy, double share)
    {
        if (share <= 0 || share < enemy.slowPct) return;
        enemy.slowPct = share;
        enemy.slowTimer = Cfg.slowDuration;
    }

    static double SquaredDistance(Enemy2 enemy, double x, double y) => (enemy.x - x) * (enemy.x - x) + (enemy.y - y) * (enemy.y - y);
}
