namespace VessarkQV.Core;

/// <summary>What experience buys: towers, their perks and slots of the loadout. Without towers everything is open.</summary>
public sealed class QVMetaParams
{
    /// <summary>Loadout slots that are free from the start.</summary>
    public int startSlots = 1;

    /// <summary>Experience for each further slot, in order.</summary>
    public int[]? slotCost;
    public QVTowerMetaDef[]? towers;
}

public sealed class QVTowerMetaDef
{
    /// <summary>The tower's id.</summary>
    public string id = "";

    /// <summary>Experience; 0: free from the start.</summary>
    public int unlockCost;
    public QVTowerPerkDef[]? perks;
}

/// <summary>One improvement of a tower: unlocked once with experience, fitted in battle for gold.</summary>
public sealed class QVTowerPerkDef
{
    public string id = "";

    /// <summary>One of <see cref="QVPerkEffect"/>.</summary>
    public string effect = "";

    /// <summary>What they mean depends on the effect.</summary>
    public double value;
    public double value2;
    public int unlockCost;
    public int goldCost;
}
