namespace VessarkQV.Game;

// Colours of the board. Unknown ids are magenta, so that they are seen.
public static partial class QVSpriteMap
{
    // Ground and marks on it
    public static readonly Color
        TileBlocked = new(0.45f, 0.2f, 0.2f, 0.85f),
        SelectHighlight = new(1, 1, 1, 0.35f),
        LevyHighlight = new(1, 0.82f, 0.35f, 0.3f),
        RangeIndicatorBlue = new(112 / 255f, 186 / 255f, 217 / 255f),
        RangeIndicatorOutline = new(44 / 255f, 75 / 255f, 126 / 255f),
        RangePathCovered = new(1, 0.62f, 0.18f, 0.62f),
        DropValid = new(0.3f, 0.8f, 0.4f, 0.7f),
        DropInvalid = new(0.88f, 0.22f, 0.2f, 0.62f),
        BuildableHint = new(0.26f, 0.66f, 0.54f, 0.55f),
        CoachCell = new(1, 0.82f, 0.28f, 0.92f),
        AlertAmber = new(0.98f, 0.75f, 0.16f),
        AlertInk = new(0.13f, 0.09f, 0.06f),
        BuffGreen = new(0.36f, 0.84f, 0.36f);

    // Towers, and what they do to enemies
    public static readonly Color
        MudPit = new(0.33f, 0.24f, 0.15f),
        MudSheen = new(0.52f, 0.42f, 0.27f),
        MudTint = new(0.55f, 0.45f, 0.33f),
        TrapPit = new(0.16f, 0.14f, 0.12f, 0.85f),
        TrapSpikesArmed = new(0.82f, 0.84f, 0.88f),
        TrapSpikesStriking = new(1, 0.96f, 0.86f),
        TrapSpikesSpent = new(0.40f, 0.38f, 0.36f),
        FirePool = new(0.98f, 0.44f, 0.10f),
        FireCore = new(1, 0.80f, 0.26f),
        BurnTint = new(1, 0.55f, 0.28f),
        SlowTint = new(0.45f, 0.65f, 1),
        HpBarBack = new(0.12f, 0.12f, 0.12f, 0.9f),
        HpBarFront = new(0.25f, 0.85f, 0.25f);

    public static Color TileBuildableA => ForceGraybox ? new(0.91f, 0.68f, 0.34f) : new(0.2f, 0.26f, 0.2f);
    public static Color TileBuildableB => ForceGraybox ? new(0.96f, 0.75f, 0.43f) : new(0.23f, 0.29f, 0.23f);
    public static Color TilePath => ForceGraybox ? new(0.96f, 0.88f, 0.68f) : new(0.72f, 0.62f, 0.44f);

    /// <summary>Tints a tower's plain shape.</summary>
    public static Color TowerColor(string? id) => TowerLook.Of(id).Color;

    /// <summary>Tints the circle of an enemy that has no picture.</summary>
    public static Color EnemyColor(string? id) => EnemyLook.Of(id).Color;
}
