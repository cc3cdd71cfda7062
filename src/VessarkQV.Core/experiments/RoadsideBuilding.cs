namespace VessarkQV.Core;

/// <summary>A building of the player beside the road.</summary>
public abstract record RoadsideBuilding
{
    public int cellX;
    public int cellY;

    /// <summary>1 for the first of the battle. Farms and workshops are counted together, and no number is given twice.</summary>
    public int order;

    /// <summary>The stretch of the road it stands at.</summary>
    public int seg;

    /// <summary>1 is whole. Hits may take it below 0; after the wave it is whole again.</summary>
    public double hp = 1;
}

public sealed record B4Farm : RoadsideBuilding
{
    /// <summary>Gold that waits for its harvest, and the waves it has grown. Only where harvests ripen.</summary>
    public double stored;
    public int age;
}

public sealed record B4Workshop : RoadsideBuilding;

/// <summary>Why nothing can be built beside the road.</summary>
public enum B4BuildDeny { Ok, Phase, NotRoadside, SegFull, Gold }
