namespace VessarkQV.Core;

/// <summary>An enemy on the board, on foot or a ship. Times are seconds, places and lengths cells.</summary>
public sealed class QVEnemy
{
    /// <summary>Numbered in the order of spawning; all that looks random about a body is a hash of it.</summary>
    public int spawnId;
    public int defIndex;
    public double hp;
    public double maxHp;

    /// <summary>How far along the route it is. Towers prefer the furthest.</summary>
    public double dist;
    public double posX;
    public double posY;

    public double slowPct;
    public double slowTimer;
    public bool alive = true;
    public double vulnTimer;
    public double vulnMult;
    public double freezeTimer;

    /// <summary>The slow that mud leaves on a body for a while.</summary>
    public double mudResidueSlow;
    public double mudResidueTimer;
    public double burnTimer;
    public double burnDamage;
    public double burnTickTimer;
    public int burnShotId;

    public double biteTimer;
    public double rangedCooldown;

    /// <summary>Buildings that it has bitten: it bites none twice. Null until the first bite.</summary>
    public HashSet<int>? bittenFarmIds;

    /// <summary>Sideways place on the road, and the one it would like to have.</summary>
    public double lat;
    public double latPref;
    public double spd;
    public double latVel;

    /// <summary>The body stands this far from its position; towers aim at the body.</summary>
    public double offX;
    public double offY;
    public double stepThisTick;
    public bool stepWasCapped;
    public bool inMire;
    public double headX;
    public double headY;
    public double velX;
    public double velY;

    /// <summary>-1 or 1: the side on which it passes others.</summary>
    public double leanSide = 1;
    public double slowResist;

    /// <summary>Sent by a developer: costs no lives.</summary>
    public bool debugSpawn;

    public bool isShip;
    public int[]? cargo;
    public int cargoBounty;
    public int spawnWave;

    /// <summary>Above 0 while it lies at a landing; nothing can aim at it then.</summary>
    public double unloadTimer;
    public bool cargoPending;
    public int landingIndex = -1;

    /// <summary>Stands in the light of a beacon while the towers act.</summary>
    internal bool lit;

    /// <summary>A copy without the results of the last step.</summary>
    internal QVEnemy Copy()
    {
        QVEnemy copy = (QVEnemy)MemberwiseClone();
        copy.stepThisTick = 0;
        copy.stepWasCapped = false;
        if (bittenFarmIds != null) copy.bittenFarmIds = [.. bittenFarmIds];
        return copy;
    }
}
