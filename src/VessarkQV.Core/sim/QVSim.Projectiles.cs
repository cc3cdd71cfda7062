/*
 * Flies each live projectile one tick on and settles what it hits. Bolts slow down along a
 * straight line and strike what their last step passed, while the others travel to a fixed aim
 * point and act only on landing, as fire, blast or single hit. Both ways lead through Strike,
 * which sets hitSomething, and then EndProjectile, which reports the end and only marks the
 * projectile as dead. SweepProjectiles takes the dead out of the list once all have moved.
 */
namespace VessarkQV.Core;

/// <summary>The flight of projectiles, and what they hit. A ship at its landing can be hit too, though towers do not aim at it.</summary>
public sealed partial class QVSim
{
    void StepProjectiles(double dt)
    {
        if (Projectiles.Count == 0) return;
        for (int i = 0; i < Projectiles.Count; i++)
        {
            QVProjectile projectile = Projectiles[i];
            if (!projectile.alive) continue;
            // Kept before the move, because PierceSweep tests the stretch from here to the new
            // place.
            projectile.prevX = projectile.x;
            projectile.prevY = projectile.y;
            if (projectile.IsBolt) FlyStraight(projectile, dt);
            else FlyArc(projectile, dt);
        }
        SweepProjectiles();
    }

    /// <summary>
    /// Closes the gaps in place and keeps the order: of live, dead, live the third moves to index 1
    /// and one entry is cut from the end. The dead go to spentProjectiles.
    /// </summary>
    void SweepProjectiles()
    {
        int flying = 0;
        for (int i = 0; i < Projectiles.Count; i++)
        {
            QVProjectile projectile = Projectiles[i];
            if (projectile.alive) Projectiles[flying++] = projectile;
            else spentProjectiles.Push(projectile);
        }
        Projectiles.RemoveRange(flying, Projectiles.Count - flying);
    }

    void FlyStraight(QVProjectile bolt, double dt)
    {
        // Returns the way covered in this tick and writes the reduced speed back into the bolt.
        double way = QVBallistics.DecelStep(bolt.speed, bolt.decel, dt, out bolt.speed);
        bolt.x += bolt.dirX * way;
        bolt.y += bolt.dirY * way;
        // Comes before the test for a standstill, so the last stretch of the flight still hits.
        if (!bolt.cosmetic) PierceSweep(bolt, way);
        if (bolt.speed <= 0) EndProjectile(bolt, stuck: false);
    }

    void FlyArc(QVProjectile arc, double dt)
    {
        arc.elapsed += dt;
        // The tolerance absorbs rounding: ten steps of 0.1 add up to slightly less than 1, and
        // would otherwise land a tick late.
        if (arc.elapsed + 1e-12 < arc.flightTime)
        {
            arc.x = arc.srcX + (arc.aimX - arc.srcX) * arc.Progress;
            arc.y = arc.srcY + (arc.aimY - arc.srcY) * arc.Progress;
            return;
        }
        arc.x = arc.aimX;
        arc.y = arc.aimY;
        Land(arc);
        // Only known after Land, which may set hitSomething.
        EndProjectile(arc, arc.sticksOnMiss && !arc.hitSomething);
    }

    /// <summary>Hits all enemies on the way of the last step, the nearest first. Each further one on the whole flight takes less.</summary>
    void PierceSweep(QVProjectile bolt, double way)
    {
        pierceOrder.Clear();
        // Most enemies are out of reach. Testing that first makes the sweep of a crowd three times as fast.
        double reach = way + Math.Max(bolt.hitRadius, bolt.shipBodyRadius) + 0.01;
        foreach (QVEnemy enemy in Enemies)
        {
            if (!enemy.alive || BodyDistanceSq(enemy, bolt.x, bolt.y) > reach * reach) continue;
            double distanceSq = QVBallistics.PointSegmentDistanceSq(enemy.posX + enemy.offX, enemy.posY + enemy.offY,
                bolt.prevX, bolt.prevY, bolt.x, bolt.y, out double along);
            // A bolt remembers whom it has struck, since a body can lie within reach of several
            // steps in a row.
            if (Touches(bolt, enemy, distanceSq) && !bolt.pierced.Contains(enemy.spawnId)) pierceOrder.Add((along, enemy));
        }
        if (pierceOrder.Count > 1) pierceOrder.Sort(NearestFirst);

        double falloff = CombatNumbers.pierceDamageFalloff;
        foreach ((_, QVEnemy enemy) in pierceOrder)
        {
            // The count is read before this enemy is added, so the first takes full damage. With a
            // falloff of 0.8 the shares are 1, 0.8 and 0.64, also across ticks.
            double damageMult = falloff >= 1 ? 1 : Math.Pow(falloff, bolt.pierced.Count);
            bolt.pierced.Add(enemy.spawnId);
            Strike(bolt, enemy, damageMult);
        }
    }

    /// <summary>
    /// List.Sort does not keep the order of equals, so the id decides between bodies equally far
    /// along and the falloff is shared out the same way each time.
    /// </summary>
    static int NearestFirst((double Along, QVEnemy Enemy) a, (double Along, QVEnemy Enemy) b) =>
        a.Along == b.Along ? a.Enemy.spawnId.CompareTo(b.Enemy.spawnId) : a.Along.CompareTo(b.Along);

    /// <summary>
    /// The order of the cases matters: fire goes before the blast, so an incendiary shot with an
    /// aoeRadius strikes nobody here. Cosmetic and incendiary shots count as hits without a strike,
    /// which keeps them from being stuck in the ground.
    /// </summary>
    void Land(QVProjectile arc)
    {
        if (arc.cosmetic) arc.hitSomething = true;
        else if (arc.kind == QVAttackKind.Incendiary)
        {
            SpawnFirePatch(arc);
            arc.hitSomething = true;
        }
        else if (arc.aoeRadius > 0) StrikeArea(arc);
        else if (NearestTouched(arc) is { } enemy) Strike(arc, enemy, 1);
    }

    /// <summary>A blast cannot be dodged.</summary>
    void StrikeArea(QVProjectile arc)
    {
        for (int i = 0; i < Enemies.Count; i++)
        {
            QVEnemy enemy = Enemies[i];
            // Compared directly and not through Touches, which is where dodging shrinks the
            // radius. Damage is the same from the centre to the edge.
            double radius = RadiusAgainst(enemy, arc.aoeRadius, arc);
            if (enemy.alive && BodyDistanceSq(enemy, arc.x, arc.y) <= radius * radius + 1e-9) Strike(arc, enemy, 1);
        }
    }

    /// <summary>The nearest body that the shot touches; of several at the same distance the last one.</summary>
    QVEnemy? NearestTouched(QVProjectile arc)
    {
        QVEnemy? nearest = null;
        double least = double.PositiveInfinity;
        foreach (QVEnemy enemy in Enemies)
        {
            if (!enemy.alive) continue;
            double distanceSq = BodyDistanceSq(enemy, arc.x, arc.y);
            // Only a touched body lowers the least distance, so one that dodges does not shield
            // another further away.
            if (distanceSq > least || !Touches(arc, enemy, distanceSq)) continue;
            nearest = enemy;
            least = distanceSq;
        }
        return nearest;
    }

    /// <summary>
    /// Measures to the body with its offset, not to the bare position. The result is squared, so
    /// compare it with squared radii.
    /// </summary>
    static double BodyDistanceSq(QVEnemy enemy, double x, double y)
    {
        double dx = enemy.posX + enemy.offX - x, dy = enemy.posY + enemy.offY - y;
        return dx * dx + dy * dy;
    }

    /// <summary>Dodging makes the body smaller for shots: the faster it runs, the smaller.</summary>
    bool Touches(QVProjectile projectile, QVEnemy enemy, double distanceSq)
    {
        QVEnemyDef def = DefOf(enemy);
        double radius = RadiusAgainst(enemy, projectile.hitRadius, projectile);
        // A dodge fraction of 0.4 turns a radius of 0.5 into 0.3. For a ship this shrinks the
        // larger radius chosen above.
        if (def.dodge > 0) radius *= 1 - QVMath.DodgeFraction(def, WantedSpeed(enemy, def, markMire: false));
        return distanceSq <= radius * radius + 1e-9;
    }

    /// <summary>A ship is large: it is hit within its own radius where that of the shot is smaller.</summary>
    static double RadiusAgainst(QVEnemy enemy, double radius, QVProjectile projectile) =>
        enemy.isShip ? Math.Max(radius, projectile.shipBodyRadius) : radius;

    /// <summary>
    /// The share scales only the payload; a bolt's fifth victim is slowed by the same slowPct as
    /// its first.
    /// </summary>
    void Strike(QVProjectile projectile, QVEnemy enemy, double damageMult)
    {
        ApplyPayload(projectile, enemy, damageMult);
        ApplySlow(enemy, projectile.slowPct);
        projectile.hitSomething = true;
    }

    /// <summary>
    /// Leaves the projectile in the list, since StepProjectiles is still walking it by index. The
    /// report takes its values now, before the sweep hands the object to spentProjectiles.
    /// </summary>
    void EndProjectile(QVProjectile projectile, bool stuck)
    {
        projectile.alive = false;
        projectile.Facing(out double facingX, out double facingY);
        ProjectileEndsThisTick.Add(new()
        {
            displayTargetIsShip = projectile.displayTargetIsShip,
            projectileId = projectile.id,
            shotId = projectile.shotId,
            towerDefIndex = projectile.towerDefIndex,
            x = projectile.x,
            y = projectile.y,
            facingX = facingX,
            facingY = facingY,
            hit = projectile.hitSomething,
            stuck = stuck,
            aoeRadius = projectile.aoeRadius,
            kind = projectile.kind,
        });
    }
}
