namespace VessarkQV.Core;

/// <summary>What a hit does: damage through armour, and gold for those it kills.</summary>
public sealed partial class QVSim
{
    QVCombatParams CombatNumbers => Cfg.combat ?? DefaultCombat;

    /// <summary>All that a projectile does to a body but the slow, which its caller adds.</summary>
    void ApplyPayload(QVProjectile projectile, QVEnemy enemy, double damageMult)
    {
        // Comes first, so that this hit already does the extra damage.
        ApplyVulnerable(enemy, projectile.vulnDuration, projectile.vulnMult);
        ApplyDamage(enemy, projectile.damage * damageMult, projectile.shotId, projectile.crit, burn: false, projectile.shipDamageMult,
            projectile.armorPen, projectile.ignoresArmor);
        if (!enemy.alive) return;
        if (projectile.knockback > 0) Knockback(enemy, projectile.knockback);
        ApplyFreeze(enemy, projectile.freezeDuration);
    }

    /// <summary>A body that is already dead can be hit once more in the same step; that hit is reported, but pays nothing.</summary>
    void ApplyDamage(QVEnemy enemy, double rawDamage, int shotId, bool crit = false, bool burn = false, double shipMult = 1,
        double armorPen = 0, bool ignoreArmor = false)
    {
        QVEnemyDef def = DefOf(enemy);
        double amount = QVMath.DamageAfterArmor(rawDamage, def.armor, ignoreArmor ? Math.Max(armorPen, def.armor) : armorPen);
        if (crit) amount *= CombatNumbers.critMult;
        if (enemy.isShip && shipMult > 0) amount *= shipMult;
        if (enemy.vulnTimer > 0 && enemy.vulnMult > 1) amount *= enemy.vulnMult;
        enemy.hp -= amount;

        bool killed = enemy.alive && enemy.hp <= DeadEnough;
        int bounty = killed ? Kill(enemy, def) : 0;
        HitsThisTick.Add(new()
        {
            displayVictimIsShip = enemy.isShip,
            displayVictimId = def.id,
            displayVictimFacingRight = killed && FallsRight(enemy),
            shotId = shotId,
            targetSpawnId = enemy.spawnId,
            x = enemy.posX + enemy.offX,
            y = enemy.posY + enemy.offY,
            amount = amount,
            killed = killed,
            bounty = bounty,
            crit = crit,
            burn = burn,
        });
    }

    /// <summary>Returns the gold that it brought.</summary>
    int Kill(QVEnemy enemy, QVEnemyDef def)
    {
        enemy.alive = false;
        killedThisWave++;
        Killed++;
        int bounty = QVMath.AddClamped(enemy.isShip ? enemy.cargoBounty : def.bounty, DeathBonusUnder(enemy));
        for (int i = 0; i < mechanics.Count; i++) bounty = mechanics[i].ModifyBounty(bounty, enemy, this);
        Earn(bounty);
        if (QVMath.UnloadsOnDeath(def))
            pendingReinforcements.Add(new(enemy.defIndex, enemy.posX, enemy.posY, enemy.debugSpawn, enemy.spawnWave));
        return bounty;
    }

    /// <summary>An enemy that walks up or down the screen falls to the side that the road turns to next.</summary>
    bool FallsRight(QVEnemy enemy)
    {
        HeadingOf(enemy, out double dx, out _);
        // Looking ahead can take hundreds of steps through the field, so only where the heading leaves it open.
        return Math.Abs(dx) > QVFacing.DeadBand ? dx > 0 : QVFacing.InitialRight(this, enemy, 0.25);
    }

    /// <summary>Extra gold for an enemy that dies on this ground or in this light.</summary>
    int DeathBonusUnder(QVEnemy enemy) =>
        QVMath.AddClamped(MireUnder(enemy).Bounty, BeaconDeathBonusAt(enemy.posX + enemy.offX, enemy.posY + enemy.offY));

    int BeaconDeathBonusAt(double x, double y)
    {
        int sum = 0;
        foreach (QVTower tower in Towers)
            if (PerkValue(tower, QVPerkEffect.DeathBounty) is > 0 and var bonus && Reaches(tower, LightRangeOf(tower), x, y))
                sum = QVMath.AddClamped(sum, (int)bonus);
        return sum;
    }
}
