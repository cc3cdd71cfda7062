namespace VessarkQV.Core;

/// <summary>
/// Buildings beside the road that enemies attack. Only the mechanics of experiments place them, and they decide what a hit does.
/// </summary>
public sealed partial class QVSim
{
    /// <summary>Bites that end in less are over: what rounding leaves of them must not hold a body for one more step.</summary>
    const double BiteDue = 1e-9;

    /// <summary>The clock of a shooter runs whether or not there is something to shoot at.</summary>
    internal void ShootRoadside(QVEnemy enemy, double dt)
    {
        enemy.rangedCooldown -= dt;
        if (enemy.rangedCooldown > 0) return;
        QVEnemyDef def = DefOf(enemy);
        int target = AcquireRoadsideTarget(enemy.posX, enemy.posY, def.rangedRange);
        if (target >= 0) TellRoadsideHit(roadsideTargets[target].targetId, def.rangedDps * def.rangedPeriod);
        enemy.rangedCooldown += def.rangedPeriod;
    }

    /// <summary>The oldest building in reach as its place in <see cref="RoadsideTargets"/>, or -1.</summary>
    int AcquireRoadsideTarget(double px, double py, double range)
    {
        int oldest = -1;
        for (int i = 0; i < roadsideTargets.Count; i++)
        {
            RoadsideTarget target = roadsideTargets[i];
            double dx = target.cellX + 0.5 - px, dy = target.cellY + 0.5 - py;
            if (!target.shootable || dx * dx + dy * dy > range * range + 1e-9) continue;
            if (oldest < 0 || target.createdOrder < roadsideTargets[oldest].createdOrder) oldest = i;
        }
        return oldest;
    }

    /// <summary>Bites the oldest building next to its cell, none of them twice, and stands still for it.</summary>
    internal void TryBite(QVEnemy enemy)
    {
        if (roadsideTargets.Count == 0) return;
        int x = (int)Math.Floor(enemy.posX), y = (int)Math.Floor(enemy.posY), oldest = -1;
        for (int i = 0; i < roadsideTargets.Count; i++)
        {
            RoadsideTarget target = roadsideTargets[i];
            if (!target.bitable || Math.Abs(target.cellX - x) + Math.Abs(target.cellY - y) != 1) continue;
            if (enemy.bittenFarmIds?.Contains(target.targetId) == true) continue;
            if (oldest < 0 || target.createdOrder < roadsideTargets[oldest].createdOrder) oldest = i;
        }
        if (oldest < 0) return;

        int targetId = roadsideTargets[oldest].targetId;
        QVEnemyDef def = DefOf(enemy);
        (enemy.bittenFarmIds ??= []).Add(targetId);
        enemy.biteTimer = def.biteStop;
        TellRoadsideHit(targetId, def.biteDamage);
    }

    void TellRoadsideHit(int targetId, double damage)
    {
        for (int i = 0; i < mechanics.Count; i++) mechanics[i].OnRoadsideHit(this, targetId, damage);
    }
}
