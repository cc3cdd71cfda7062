namespace VessarkQV.Core;

public enum QVTrapState { Armed, Winding, Rearming }

/// <summary>A building on the board.</summary>
public sealed class QVTower
{
    /// <summary>The top left cell of its footprint.</summary>
    public int cellX;
    public int cellY;
    public int defIndex;
    public int level = 1;
    public double cooldown;

    /// <summary>All gold paid for it; 0 for what stood there from the start.</summary>
    public int invested;
    public QVTowerPerkDef? perk;
    public double lastFireDirX;
    public double lastFireDirY;
    public bool hasFired;
    public double aimDirX;
    public double aimDirY;
    public bool hasAim;

    /// <summary>Where a turning head points; (0, 0) for towers without one.</summary>
    public double headDirX;
    public double headDirY;
    public QVTrapState trapState;
    public double trapTimer;
    public double yieldTimer;
    public int artVariant;

    internal QVTower Copy() => (QVTower)MemberwiseClone();
}
