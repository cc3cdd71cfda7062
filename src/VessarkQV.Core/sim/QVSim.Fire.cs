namespace VessarkQV.Core;

/// <summary>Burning ground, and people who burn.</summary>
public sealed partial class QVSim
{
    QVFireParams FireNumbers => Cfg.fire ?? DefaultFire;

    /// <summary>Does no harm by itself: <see cref="StepFire"/> sets fire to whoever stands in it.</summary>
    void SpawnFirePatch(QVProjectile projectile)
    {
        QVFireParams fire = FireNumbers;
        // The oldest make room.
        if (fire.maxPatches > 0 && FirePatches.Count >= fire.maxPatches) FirePatches.RemoveRange(0, FirePatches.Count - fire.maxPatches + 1);
        FirePatches.Add(new()
        {
            id = nextFirePatchId++,
            shotId = projectile.shotId,
            towerDefIndex = projectile.towerDefIndex,
            x = projectile.x,
            y = projectile.y,
            radius = projectile.aoeRadius,
            burnDamage = projectile.damage,
            remaining = fire.patchDuration,
            duration = fire.patchDuration,
            slowPct = projectile.fireSlowPct,
            burnDuration = projectile.burnDuration,
        });
    }

    void StepFire(double dt)
    {
        QVFireParams fire = FireNumbers;
        if (FirePatches.Count > 0)
        {
            foreach (QVFirePatch patch in FirePatches) patch.remaining -= dt;
            FirePatches.RemoveAll(static patch => patch.remaining <= 0);
        }
        if (FirePatches.Count > 0)
            foreach (QVEnemy enemy in Enemies)
                if (enemy.alive) CatchFire(enemy, fire);

        double interval = BurnTickInterval(fire);
        foreach (QVEnemy enemy in Enemies)
            if (enemy.alive && enemy.burnTimer > 0) Burn(enemy, interval, dt);
    }

    /// <summary>Where fires overlap, the strongest slow and the strongest burn count, each by itself.</summary>
    void CatchFire(QVEnemy enemy, QVFireParams fire)
    {
        double x = enemy.posX + enemy.offX, y = enemy.posY + enemy.offY, slow = 0, damage = 0;
        QVFirePatch? hottest = null;
        foreach (QVFirePatch patch in FirePatches)
        {
            if (!patch.Covers(x, y)) continue;
            slow = Math.Max(slow, patch.slowPct);
            if (patch.burnDamage <= damage) continue;
            damage = patch.burnDamage;
            hottest = patch;
        }
        ApplySlow(enemy, slow);
        if (hottest == null) return;
        ApplyBurn(enemy, QVMath.BurnDamageForWave(Cfg, fire, damage, enemy.spawnWave), hottest.shotId, fire, hottest.burnDuration);
    }

    /// <summary>Keeps the strongest damage and the longest duration, wherever each came from.</summary>
    void ApplyBurn(QVEnemy enemy, double damagePerTick, int shotId, QVFireParams fire, double seconds)
    {
        if (damagePerTick <= 0 || !enemy.alive) return;
        if (damagePerTick > enemy.burnDamage)
        {
            enemy.burnDamage = damagePerTick;
            enemy.burnShotId = shotId;
        }
        if (enemy.burnTimer <= 0) enemy.burnTickTimer = BurnTickInterval(fire);
        enemy.burnTimer = Math.Max(enemy.burnTimer, seconds > 0 ? seconds : fire.burnDuration);
    }

    /// <summary>A tick that falls due in the step in which the fire goes out still hurts.</summary>
    void Burn(QVEnemy enemy, double interval, double dt)
    {
        enemy.burnTimer -= dt;
        enemy.burnTickTimer -= dt;
        while (enemy.alive && enemy.burnTickTimer <= 1e-9)
        {
            ApplyDamage(enemy, enemy.burnDamage, enemy.burnShotId, burn: true);
            enemy.burnTickTimer += interval;
        }
        if (enemy.burnTimer <= 0) enemy.burnTimer = enemy.burnDamage = enemy.burnTickTimer = 0;
    }

    /// <summary>Never shorter than a step, or a burn would tick for ever.</summary>
    static double BurnTickInterval(QVFireParams? fire) => fire?.burnTickInterval >= 1.0 / 60 ? fire.burnTickInterval : DefaultFire.burnTickInterval;
}
