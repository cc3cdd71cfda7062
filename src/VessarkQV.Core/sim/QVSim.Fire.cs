namespace VessarkQV.Core;

/// <summary>Burning ground, and burning enemies.</summary>
public sealed partial class QVSim
{
    QVFireParams FireNumbers => Cfg.fire ?? DefaultFire;

    /// <summary>Seconds between two ticks of a burn. Never less than a step: at 0 the loop over due ticks would not end.</summary>
    double BurnTickInterval => (FireNumbers.burnTickInterval >= 1.0 / 60 ? FireNumbers : DefaultFire).burnTickInterval;

    /// <summary>Leaves burning ground where the projectile is. The oldest fires make room.</summary>
    void SpawnFirePatch(QVProjectile projectile)
    {
        QVFireParams fire = FireNumbers;
        int tooMany = FirePatches.Count + 1 - fire.maxPatches;
        if (fire.maxPatches > 0 && tooMany > 0) FirePatches.RemoveRange(0, tooMany);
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
        if (FirePatches.Count > 0)
        {
            foreach (QVFirePatch patch in FirePatches) patch.remaining -= dt;
            FirePatches.RemoveAll(static patch => patch.remaining <= 0);
            places.Fill(FirePatches);
            double widest = 0;
            foreach (QVFirePatch patch in FirePatches) widest = Math.Max(widest, patch.radius);
            foreach (QVEnemy enemy in Enemies)
                if (enemy.alive) CatchFire(enemy, widest);
        }
        for (int i = 0; i < Enemies.Count; i++)
            if (Enemies[i] is { alive: true, burnTimer: > 0 } enemy) Burn(enemy, dt);
    }

    /// <summary>Where fires overlap, the strongest slow and the strongest burn count, each by itself.</summary>
    /// <param name="widest">The largest radius of a fire.</param>
    void CatchFire(QVEnemy enemy, double widest)
    {
        double x = enemy.posX + enemy.offX, y = enemy.posY + enemy.offY, slow = 0, damage = 0;
        QVFirePatch? hottest = null;
        for (int i = 0; (i = places.NextNear(i, x, y, widest)) < FirePatches.Count; i++)
        {
            QVFirePatch patch = FirePatches[i];
            if (!patch.Covers(x, y)) continue;
            slow = Math.Max(slow, patch.slowPct);
            if (patch.burnDamage <= damage) continue;
            damage = patch.burnDamage;
            hottest = patch;
        }
        ApplySlow(enemy, slow);
        if (hottest == null) return;
        damage = QVMath.BurnDamageForWave(Cfg, FireNumbers, damage, enemy.spawnWave);
        ApplyBurn(enemy, damage, hottest.shotId, hottest.burnDuration);
    }

    /// <summary>Keeps the strongest damage and the longest duration, wherever each came from.</summary>
    void ApplyBurn(QVEnemy enemy, double damagePerTick, int shotId, double seconds)
    {
        if (damagePerTick <= 0 || !enemy.alive) return;
        if (damagePerTick > enemy.burnDamage)
        {
            enemy.burnDamage = damagePerTick;
            enemy.burnShotId = shotId;
        }
        if (enemy.burnTimer <= 0) enemy.burnTickTimer = BurnTickInterval;
        enemy.burnTimer = Math.Max(enemy.burnTimer, seconds > 0 ? seconds : FireNumbers.burnDuration);
    }

    /// <summary>A tick that falls due in the step in which the fire goes out still hurts.</summary>
    void Burn(QVEnemy enemy, double dt)
    {
        enemy.burnTimer -= dt;
        enemy.burnTickTimer -= dt;
        while (enemy.alive && enemy.burnTickTimer <= 1e-9)
        {
            ApplyDamage(enemy, enemy.burnDamage, enemy.burnShotId, burn: true);
            enemy.burnTickTimer += BurnTickInterval;
        }
        if (enemy.burnTimer <= 0) enemy.burnTimer = enemy.burnDamage = enemy.burnTickTimer = 0;
    }
}
