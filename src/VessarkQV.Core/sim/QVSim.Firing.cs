/*
 * Turns one shot of a tower into a projectile and hands it to the list that the flight is worked
 * on. Fire runs the steps in a fixed order: Load fills in the effects, the lead sets an aim,
 * GoAstray shifts it, LeaveMuzzle moves the start, and LaunchBolt or LaunchArc derives the flight
 * from both points. Each step reads the start and aim that the steps before it left in the shot,
 * so they cannot be swapped freely. With instant hits the damage is dealt here, before the
 * projectile joins the list.
 */
namespace VessarkQV.Core;

/// <summary>How a shot leaves its tower. All chance in it follows from the shot's number.</summary>
public sealed partial class QVSim
{
    /// <summary>
    /// Different salts keep the rolls of one shot apart. If both scatter axes shared a salt, every
    /// shot would stray along a diagonal.
    /// </summary>
    const int ScatterXSalt = 91, ScatterYSalt = 173, NightMissSalt = 419, MissAngleSalt = 787, CritSalt = 613;

    internal void Fire(QVTower tower, QVEnemy target, double dt)
    {
        QVTowerDef def = DefOf(tower);
        QVProjectile shot = Load(tower, target);
        PredictLead(target, shot.srcX, shot.srcY, def.projectileSpeed, dt, out shot.aimX, out shot.aimY, out double seconds);
        GoAstray(shot, tower, target);
        // Reported after GoAstray, so the aim includes scatter and night misses; no later step
        // changes it.
        ShotsThisTick.Add(new()
        {
            towerCellX = tower.cellX,
            towerCellY = tower.cellY,
            targetX = shot.aimX,
            targetY = shot.aimY,
            targetSpawnId = target.spawnId,
            shotId = shot.shotId,
        });
        double barrel = LeaveMuzzle(shot, tower, def, ref seconds);
        if (shot.cosmetic) HitAtOnce(shot, target);
        // The range counts from the tower's centre, so the stretch already covered by the barrel
        // is taken off: range 4 times 1.5 less a barrel of 0.5 leaves 5.5.
        if (shot.IsBolt) LaunchBolt(shot, def, RangeOf(tower) * CombatNumbers.pierceRangeMult - barrel);
        else LaunchArc(shot, def, RangeOf(tower), seconds);
        Projectiles.Add(shot);
    }

    /// <summary>A shot with all that it will do, still in its tower.</summary>
    QVProjectile Load(QVTower tower, QVEnemy target)
    {
        QVTowerDef def = DefOf(tower);
        QVCombatParams combat = CombatNumbers;
        QVAttackKind kind = QVMath.AttackKindOf(def);
        int shotId = nextShotId++;
        // A reused projectile still carries its last flight, so Renew has to run before the fields
        // are filled.
        QVProjectile shot = spentProjectiles.TryPop(out QVProjectile? spent) ? spent : new();
        shot.Renew();
        shot.id = nextProjectileId++;
        shot.shotId = shotId;
        shot.towerDefIndex = tower.defIndex;
        shot.towerCellX = tower.cellX;
        shot.towerCellY = tower.cellY;
        shot.kind = kind;
        shot.srcX = tower.cellX + 0.5;
        shot.srcY = tower.cellY + 0.5;
        shot.muzzleHeight = def.muzzleHeight;
        shot.damage = DamageOf(tower);
        shot.slowPct = SlowOf(tower);
        // These are factors, so a tower without a blast radius stays at 0 whatever its perk.
        shot.aoeRadius = def.aoeRadius * PerkMult(tower, QVPerkEffect.Aoe) * QVWeather.AoeMul(IsRaining, def, combat);
        shot.hitRadius = combat.hitRadius;
        shot.shipBodyRadius = combat.shipBodyRadius;
        shot.targetSpawnId = target.spawnId;
        shot.displayTargetIsShip = target.isShip;
        shot.sticksOnMiss = def.stickOnMiss;
        shot.vulnDuration = PerkValue(tower, QVPerkEffect.Vulnerable);
        shot.vulnMult = VulnMultOf(tower);
        shot.freezeDuration = PerkValue(tower, QVPerkEffect.Freeze);
        shot.knockback = PerkValue(tower, QVPerkEffect.Knockback);
        shot.fireSlowPct = PerkValue(tower, QVPerkEffect.FireSlow);
        shot.burnDuration = PerkValue(tower, QVPerkEffect.BurnDuration);
        shot.shipDamageMult = PerkMult(tower, QVPerkEffect.AntiShip);
        shot.ignoresArmor = tower.perk?.effect == QVPerkEffect.IgnoreArmor;
        shot.armorPen = def.armorPen;
        shot.crit = kind != QVAttackKind.Incendiary && IsCritical(tower, shotId);
        shot.cosmetic = combat.instantHit;
        return shot;
    }

    /// <summary>Every shot scatters, and in the dark it may go far off. The light of a beacon helps with both.</summary>
    void GoAstray(QVProjectile shot, QVTower tower, QVEnemy target)
    {
        QVCombatParams combat = CombatNumbers;
        double scatter = ScatterOf(tower);
        if (target.lit) scatter *= Math.Max(0, combat.beaconAimMult);
        if (target.isShip && DefOf(tower).aoeRadius > 0) scatter *= Math.Max(0, combat.shipAimScatterMult);
        // Maps the hash to -1..1: 0.75 with a scatter of 0.3 shifts the aim by 0.15.
        shot.aimX += (2 * Hash01(shot.shotId, ScatterXSalt) - 1) * scatter;
        shot.aimY += (2 * Hash01(shot.shotId, ScatterYSalt) - 1) * scatter;

        if (target.lit || Hash01(shot.shotId, NightMissSalt) >= NightMissChance()) return;
        // Comes on top of the scatter and is never shorter than the hit radius: radius 0.3 gives
        // 0.6 at spread 2, but 0.3 at spread 0.5.
        double angle = Hash01(shot.shotId, MissAngleSalt) * 2 * Math.PI, miss = combat.hitRadius * Math.Max(1, combat.nightMissSpread);
        shot.aimX += Math.Cos(angle) * miss;
        shot.aimY += Math.Sin(angle) * miss;
    }

    /// <summary>Moves the start of the shot to the end of a long barrel, in front of the tower. Returns how far.</summary>
    static double LeaveMuzzle(QVProjectile shot, QVTower tower, QVTowerDef def, ref double seconds)
    {
        double dx = shot.aimX - shot.srcX, dy = shot.aimY - shot.srcY, way = Math.Sqrt(dx * dx + dy * dy), barrel = 0;
        // With the aim on the start there is no direction to divide out, so the tower keeps its
        // last one.
        if (way > 1e-9)
        {
            tower.hasFired = true;
            tower.lastFireDirX = dx / way;
            tower.lastFireDirY = dy / way;
            if (def.muzzleForward > 0)
            {
                // At most half the way, so that the start cannot pass a near aim: a barrel of 0.5
                // with the aim 0.6 away moves it only 0.3.
                barrel = Math.Min(def.muzzleForward, way / 2);
                seconds = (way - barrel) / Math.Max(def.projectileSpeed, 1e-9);
                shot.srcX += dx / way * barrel;
                shot.srcY += dy / way * barrel;
            }
        }
        shot.x = shot.prevX = shot.srcX;
        shot.y = shot.prevY = shot.srcY;
        return barrel;
    }

    void LaunchBolt(QVProjectile bolt, QVTowerDef def, double travel)
    {
        double dx = bolt.aimX - bolt.srcX, dy = bolt.aimY - bolt.srcY, way = Math.Sqrt(dx * dx + dy * dy);
        (bolt.dirX, bolt.dirY) = way < 1e-9 ? (1, 0) : (dx / way, dy / way);
        bolt.speed = bolt.startSpeed = def.projectileSpeed;
        // A long barrel can use up nearly the whole reach; 0.25 keeps the braking distance above
        // zero.
        bolt.decel = QVBallistics.DecelForTravel(bolt.speed, Math.Max(travel, 0.25));
        // Replaces the radius from Load, which GoAstray has already used for its miss distance.
        bolt.hitRadius = CombatNumbers.pierceRadius;
    }

    void LaunchArc(QVProjectile arc, QVTowerDef def, double range, double seconds)
    {
        QVCombatParams combat = CombatNumbers;
        double dx = arc.aimX - arc.srcX, dy = arc.aimY - arc.srcY;
        // At point-blank range the time would approach zero, so the configured minimum holds.
        arc.flightTime = Math.Max(seconds, combat.minFlightTime);
        arc.arcHeight = def.arcVertexAt > 0
            ? QVBallistics.ArcHeightForVertexAt(QVBallistics.VertexProgress(dx, dy, range, def.arcVertexAt), def.muzzleHeight)
            : QVBallistics.ArcHeight(Math.Sqrt(dx * dx + dy * dy), def.arcHeight > 0 ? def.arcHeight : combat.arcPerCell, combat.maxArc);
    }

    /// <summary>The numbers can say that shots hit when they are fired. What flies then is for show.</summary>
    void HitAtOnce(QVProjectile shot, QVEnemy target)
    {
        if (shot.aoeRadius > 0)
        {
            // A blow may throw the target back; the blast stays where it was.
            double x = target.posX, y = target.posY, reachSq = shot.aoeRadius * shot.aoeRadius + 1e-9;
            // Bodies killed here only lose their alive flag and stay in the list, so the index
            // remains valid.
            for (int i = 0; i < Enemies.Count; i++)
            {
                QVEnemy enemy = Enemies[i];
                double dx = enemy.posX - x, dy = enemy.posY - y;
                if (enemy.alive && dx * dx + dy * dy <= reachSq) ApplyPayload(shot, enemy, 1);
            }
        }
        else ApplyPayload(shot, target, 1);
        // ApplyPayload leaves out the slow; only the target gets it here, not others in the blast.
        ApplySlow(target, shot.slowPct);
        // Thrown bodies have changed place, so their light is worked out anew.
        if (shot.knockback > 0) LightEnemies();
    }
}
