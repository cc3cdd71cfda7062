namespace VessarkQV.Core;

/// <summary>
/// A shot in the air. A bolt (<see cref="QVAttackKind.Piercing"/>) flies straight, slows down and goes through all enemies on its way; all
/// others fly an arc to an aimed point and act when they land. Places and lengths are cells, times seconds.
/// </summary>
public sealed class QVProjectile
{
    public int id;

    /// <summary>The shot that made it.</summary>
    public int shotId;
    public int towerDefIndex;
    public int towerCellX;
    public int towerCellY;
    public QVAttackKind kind;
    public double x;
    public double y;

    /// <summary>Where it was a step ago.</summary>
    public double prevX;
    public double prevY;

    /// <summary>The muzzle.</summary>
    public double srcX;
    public double srcY;
    public double aimX;
    public double aimY;

    // Arcs
    public double flightTime;
    public double elapsed;

    /// <summary>Halfway it is this much higher than on the straight line from the muzzle to the ground.</summary>
    public double arcHeight;

    /// <summary>Height at the launch. An arc comes down from it, a bolt keeps it.</summary>
    public double muzzleHeight;

    // Bolts
    public double dirX;
    public double dirY;
    public double speed;
    public double startSpeed;
    public double decel;

    /// <summary>Spawn ids of those it went through already. Only bolts fill it.</summary>
    public HashSet<int> pierced = [];

    // What it does to those it hits
    /// <summary>Raw damage of one hit; for an incendiary shot that of one tick of the burn.</summary>
    public double damage;
    public double slowPct;

    /// <summary>0: it hits one body alone. The size of the fire that an incendiary shot leaves.</summary>
    public double aoeRadius;
    public double hitRadius;
    public double shipBodyRadius;
    public int targetSpawnId;
    public bool displayTargetIsShip;

    /// <summary>It stays in the ground when it hits nothing.</summary>
    public bool sticksOnMiss;
    public double vulnDuration;
    public double vulnMult;
    public double freezeDuration;
    public double knockback;
    public double fireSlowPct;

    /// <summary>How long its fire makes enemies burn; 0: as long as any fire.</summary>
    public double burnDuration;
    public double shipDamageMult = 1;
    public bool ignoresArmor;
    public double armorPen;

    public bool alive = true;
    public bool hitSomething;

    /// <summary>It flies only for show: its damage was done when it was fired.</summary>
    public bool cosmetic;
    public bool crit;

    public bool IsBolt => kind == QVAttackKind.Piercing;

    /// <summary>How much of its arc it has flown, from 0 to 1.</summary>
    public double Progress => flightTime > 0 ? QVBallistics.Clamp01(elapsed / flightTime) : 1;

    public double Height
    {
        get
        {
            if (IsBolt) return muzzleHeight;
            double u = Progress;
            return muzzleHeight * (1 - u) + 4 * arcHeight * u * (1 - u);
        }
    }

    /// <summary>Where its picture points, with y upwards: an arc rises and falls on the screen as it does in the air.</summary>
    public void Facing(out double fx, out double fy)
    {
        if (IsBolt)
        {
            fx = dirX;
            fy = -dirY;
            return;
        }
        double seconds = Math.Max(flightTime, 1e-9);
        fx = (aimX - srcX) / seconds;
        fy = (4 * arcHeight * (1 - 2 * Progress) - muzzleHeight) / seconds - (aimY - srcY) / seconds;
        if (fx * fx + fy * fy < 1e-12)
        {
            fx = 1;
            fy = 0;
        }
    }

    /// <summary>Opacity: a bolt fades once its speed falls below this share of the speed it started with.</summary>
    public double FadeAlpha(double fadeFraction)
    {
        if (fadeFraction <= 0 || !IsBolt || startSpeed <= 0) return 1;
        double fadeSpeed = startSpeed * fadeFraction;
        return speed >= fadeSpeed ? 1 : QVBallistics.Clamp01(speed / fadeSpeed);
    }

    /// <summary>Forgets the last flight. What it carries and where it starts is written anew for each one.</summary>
    internal void Renew()
    {
        elapsed = flightTime = arcHeight = 0;
        dirX = dirY = speed = startSpeed = decel = 0;
        pierced.Clear();
        alive = true;
        hitSomething = false;
    }

    internal QVProjectile Copy()
    {
        QVProjectile copy = (QVProjectile)MemberwiseClone();
        copy.pierced = [.. pierced];
        return copy;
    }
}

/// <summary>Where and how a projectile ended in the last step.</summary>
public struct QVProjectileEnd
{
    public bool displayTargetIsShip;
    public int projectileId;
    public int shotId;
    public int towerDefIndex;
    public double x;
    public double y;

    /// <summary>Where its picture points, with y upwards.</summary>
    public double facingX;
    public double facingY;
    public bool hit;

    /// <summary>It stays in the ground.</summary>
    public bool stuck;
    public double aoeRadius;
    public QVAttackKind kind;
}
