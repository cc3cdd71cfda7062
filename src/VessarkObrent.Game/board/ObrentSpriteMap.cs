/*
 * Maps kinds and ids to pictures, colours and sizes. Every picture is fetched through Load, which
 * falls back on one of the white Shapes, so a caller can tell with Shapes.Has whether the art was
 * found. The colour methods supply the tint that such a white shape needs; they know nothing of
 * which picture was used.
 */
namespace VessarkObrent.Game;

/// <summary>The painted game's pictures, each with a white shape for when it is missing, and the colours that such a shape takes.</summary>
public static class ObrentSpriteMap
{
    public const string ArtRoot = "AIGenAssets/Obrent";

    /// <summary>
    /// Each ends in a slash, because the names are simply appended.
    /// </summary>
    const string World = ArtRoot + "/World/", Buildings = ArtRoot + "/Buildings/", Enemies = ArtRoot + "/Enemies/", Hud = ArtRoot + "/UI/";

    public static readonly Color
        TileEra1A = new(0.20f, 0.26f, 0.20f), TileEra1B = new(0.23f, 0.29f, 0.23f),
        SlowTint = new(0.45f, 0.65f, 1),
        HpBarBack = new(0.12f, 0.12f, 0.12f, 0.90f), HpBarFront = new(0.494f, 0.722f, 0.698f), HpBarDamaged = new(0.941f, 0.545f, 0.431f),
        GoldFly = new(1, 0.85f, 0.35f), PlunderBag = new(1, 0.80f, 0.20f),
        GateWarn = new(0.98f, 0.42f, 0.15f), LevelPip = new(1, 0.90f, 0.40f);

    /// <summary>
    /// The loud magenta of unknown marks a kind or id that has no entry in the tables below.
    /// </summary>
    static readonly Color unknown = new(1, 0, 1), ruin = new(0.14f, 0.10f, 0.09f), dying = new(0.45f, 0.16f, 0.10f);

    static readonly Dictionary<BKind, Color> buildingColors = new()
    {
        [BKind.Senate] = new(0.86f, 0.78f, 0.45f),
        [BKind.Wall] = new(0.62f, 0.58f, 0.50f),
        [BKind.Arrow] = new(0.30f, 0.80f, 0.30f),
        [BKind.Cannon] = new(0.85f, 0.25f, 0.20f),
        [BKind.Ice] = new(0.35f, 0.65f, 0.95f),
        [BKind.Ballista] = new(0.65f, 0.35f, 0.85f),
        [BKind.Farm] = new(0.55f, 0.72f, 0.30f),
        [BKind.Goldmine] = new(0.92f, 0.74f, 0.24f),
        [BKind.Temple] = new(0.90f, 0.90f, 0.82f),
        [BKind.Warehouse] = new(0.72f, 0.52f, 0.28f),
    };

    static readonly Dictionary<string, Color> enemyColors = new()
    {
        ["grunt"] = new(0.62f, 0.62f, 0.62f),
        ["runner"] = new(0.95f, 0.85f, 0.25f),
        ["armored"] = new(0.15f, 0.25f, 0.60f),
        ["boss"] = new(0.95f, 0.15f, 0.10f),
    };

    // --- The ground
    public static Sprite TileA => Load(World + "tile_a", Shapes.Solid);
    public static Sprite TileB => Load(World + "tile_b", Shapes.Solid);
    public static Sprite BoardBackground => Load(World + "board_background_s5", Shapes.Solid);
    public static Sprite BoardDecoStones => Load(World + "board_deco_stones", Shapes.Solid);
    public static Sprite BoardDecoGrass => Load(World + "board_deco_grass", Shapes.Solid);
    public static Sprite BoardRailH => Load(World + "board_rail_h", Shapes.Solid);
    public static Sprite BoardRailV => Load(World + "board_rail_v", Shapes.Solid);
    public static Sprite BoardCorner => Load(World + "board_corner", Shapes.Solid);

    // --- Marks and signs
    public static Sprite SelectionRing => Load(World + "selection_ring", Shapes.Ring);
    public static Sprite RangeArt => Load(World + "range_ring", Shapes.Ring);
    public static Sprite SpawnGate => Load(World + "spawn_gate", Shapes.Square);
    public static Sprite GateArrow => Load(Hud + "A27_icon_gate_arrow", Shapes.Triangle);
    public static Sprite HpBarFrame => Load(Hud + "A17_hp_bar_frame", Shapes.Solid);
    public static Sprite LevelPipArt => Load(Hud + "A25_icon_level", Shapes.Diamond);
    public static Sprite PlunderBagArt => Load(Hud + "A26_icon_plunder_bag", Shapes.Diamond);

    /// <summary>A picture of the HUD, by its id.</summary>
    public static Sprite Ui(string id) => Load(Hud + id, Shapes.Solid);

    public static Sprite BuildingSprite(BKind kind) => kind switch
    {
        BKind.Senate => Load(Buildings + "senate", Shapes.Square),
        BKind.Wall => Load(Buildings + "wall", Shapes.Square),
        BKind.Arrow => Load(Buildings + "arrow_tower", Shapes.Circle),
        BKind.Cannon => Load(Buildings + "cannon_tower", Shapes.Square),
        BKind.Ice => Load(Buildings + "ice_tower", Shapes.Circle),
        BKind.Ballista => Load(Buildings + "ballista", Shapes.Diamond),
        BKind.Farm => Load(Buildings + "farm", Shapes.Square),
        BKind.Goldmine => Load(Buildings + "gold_mine", Shapes.Square),
        BKind.Temple => Load(Buildings + "temple", Shapes.Square),
        BKind.Warehouse => Load(Buildings + "warehouse", Shapes.Square),
        _ => Shapes.Square,
    };

    public static Sprite RuinSprite(BKind kind) =>
        BuildingSprite(kind) is var standing && Shapes.Has(standing) ? standing : Load(Buildings + standing.Name + "_ruin", standing);

    public static Sprite EnemySprite(string id) => Load(Enemies + id, Shapes.Circle);

    /// <summary>Points to the right.</summary>
    /// <param name="kind">The tower that fires.</param>
    public static Sprite ProjectileSprite(BKind kind) => kind switch
    {
        BKind.Cannon => Load(World + "projectile_stone", Shapes.Circle),
        BKind.Ice => Load(World + "projectile_ice", Shapes.Diamond),
        BKind.Ballista => Load(World + "projectile_ballista", Shapes.Diamond),
        _ => Load(World + "projectile_arrow", Shapes.Triangle),
    };

    /// <summary>In cells.</summary>
    public static float EnemyScale(string id) => id switch { "boss" => 1, "armored" => 0.86f, "runner" => 0.76f, _ => 0.78f };

    public static Color BuildingColor(BKind kind) => buildingColors.GetValueOrDefault(kind, unknown);

    public static Color EnemyColor(string id) => enemyColors.GetValueOrDefault(id, unknown);

    /// <summary>Brighter with each level.</summary>
    public static Color LevelTint(Color baseC, int level) =>
        level < 2 ? baseC : Color.Lerp(baseC, Color.White, Math.Min((level - 1) * 0.18f, 1));

    /// <summary>
    /// Without health the colour is the flat one of a ruin, not the end of the blend. Above that it
    /// runs from dying to the kind's own colour: a wall at 0.5 has a red of (0.45 + 0.62) / 2 =
    /// 0.535. Shares above 1 count as 1.
    /// </summary>
    public static Color BuildingStateColor(BKind kind, float hpFrac, bool ruined) =>
        ruined || hpFrac <= 0 ? ruin : Color.Lerp(dying, BuildingColor(kind), Math.Min(hpFrac, 1));

    /// <summary>
    /// Keeps nothing itself: each read of a picture property asks Assets again, and a missing
    /// picture logs an error each time.
    /// </summary>
    static Sprite Load(string path, Sprite fallback)
    {
        if (Assets.Load<Sprite>(path) is { } painted) return painted;
        Log.Error($"[ObrentSpriteMap] Missing sprite: {path}");
        return fallback;
    }
}
