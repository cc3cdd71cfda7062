namespace VessarkQV.Core;

/// <summary>What the ground of a cell may carry; a cell has any number of these at once.</summary>
public enum QVTerrain
{
    Water,
    Dirt,
    Desert,

    /// <summary>Painted from the battle's road; the rows of a level do not write it.</summary>
    Road,
    Grass,

    /// <summary>Also burnt ground.</summary>
    Swamp,

    /// <summary>Water that ships take.</summary>
    Sealane,
    City,
    Gravel,
}
