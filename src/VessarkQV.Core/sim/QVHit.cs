namespace VessarkQV.Core;

/// <summary>Damage that an enemy took in the last step.</summary>
public struct QVHit
{
    public bool displayVictimIsShip;

    /// <summary>The victim's kind.</summary>
    public string displayVictimId;

    /// <summary>The side to which a killed body falls; false while it lives.</summary>
    public bool displayVictimFacingRight;

    /// <summary>The shot that did it, or that lit the fire.</summary>
    public int shotId;
    public int targetSpawnId;

    /// <summary>The middle of the victim's body.</summary>
    public double x;
    public double y;

    /// <summary>After armour; it may be more than the victim had left.</summary>
    public double amount;
    public bool killed;

    /// <summary>The gold that the kill brought.</summary>
    public int bounty;
    public bool crit;

    /// <summary>Done by burning.</summary>
    public bool burn;
}
