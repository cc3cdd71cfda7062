namespace VessarkQV.Core;

/// <summary>What a player did to a tower, and how the tower is now.</summary>
public struct QVSimPlayerAction
{
    /// <summary>"build", "upgrade", "perk" or "sell".</summary>
    public string act;
    public int x;
    public int y;
    public string towerId;
    public int level;

    /// <summary>Only for "perk".</summary>
    public string? perkId;

    /// <summary>Minus the price, or plus the refund.</summary>
    public int goldDelta;
}
