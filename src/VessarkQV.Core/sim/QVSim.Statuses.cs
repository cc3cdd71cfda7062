namespace VessarkQV.Core;

/// <summary>
/// What weapons leave on a body for a while. As a rule a stronger effect replaces a weaker one, an equal one renews it
/// and a weaker one does nothing; each has its own small print. The dead feel nothing.
/// </summary>
public sealed partial class QVSim
{
    void ApplySlow(QVEnemy enemy, double slow)
    {
        if (slow <= 0 || !enemy.alive || slow < enemy.slowPct) return;
        enemy.slowPct = slow;
        enemy.slowTimer = Cfg.slowDuration;
    }

    /// <summary>For a while the body takes <paramref name="mult"/> times the damage. A stronger wound may well be shorter.</summary>
    void ApplyVulnerable(QVEnemy enemy, double seconds, double mult)
    {
        if (mult <= 1 || seconds <= 0 || !enemy.alive || mult < enemy.vulnMult) return;
        enemy.vulnTimer = mult > enemy.vulnMult ? seconds : Math.Max(enemy.vulnTimer, seconds);
        enemy.vulnMult = mult;
    }

    /// <summary>A frozen body cannot be frozen again, and one that cannot be slowed cannot be frozen at all.</summary>
    void ApplyFreeze(QVEnemy enemy, double seconds)
    {
        if (seconds <= 0 || !enemy.alive || enemy.freezeTimer > 0 || DefOf(enemy).slowFactor <= 0) return;
        enemy.freezeTimer = seconds;
    }

    /// <summary>
    /// Throws a body back along the way; where bodies steer by the field, straight back, and the next step measures its progress.
    /// </summary>
    void Knockback(QVEnemy enemy, double cells)
    {
        if (IsFlowNav)
        {
            enemy.posX -= enemy.headX * cells;
            enemy.posY -= enemy.headY * cells;
            return;
        }
        double dist = Math.Max(0, enemy.dist - cells);
        if (dist == enemy.dist) return;
        enemy.dist = dist;
        SmoothPointOnPath(dist, out enemy.posX, out enemy.posY);
    }

    /// <summary>How fast a body would walk if its way were free.</summary>
    internal double WantedSpeed(QVEnemy enemy, QVEnemyDef def, bool markMire = true)
    {
        if (enemy.biteTimer > BiteDue || enemy.freezeTimer > 0) return 0;
        double mire = MireUnder(enemy).Slow, slow = Math.Max(enemy.slowPct, mire);
        if (markMire) enemy.inMire = mire > 0;
        if (enemy.mudResidueTimer > 0) slow = Math.Max(slow, enemy.mudResidueSlow);
        return Math.Max(0, RainSpeedMul() * def.speed * (1 - slow * def.slowFactor * (1 - Math.Min(enemy.slowResist, 1))));
    }

    internal void StepVulnerable(double dt)
    {
        foreach (QVEnemy enemy in Enemies)
        {
            if (enemy.vulnTimer <= 0 || (enemy.vulnTimer -= dt) > 0) continue;
            enemy.vulnTimer = enemy.vulnMult = 0;
        }
    }

    void StepFreeze(double dt)
    {
        foreach (QVEnemy enemy in Enemies)
            if (enemy.freezeTimer > 0) enemy.freezeTimer = Math.Max(0, enemy.freezeTimer - dt);
    }
}
