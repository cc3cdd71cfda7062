using static VessarkQV.Game.QVSpriteMap;

namespace VessarkQV.Game;

/// <summary>
/// How a tower looks and sounds. A new tower needs a row here, beside its numbers; what the row leaves out is as most towers have it.
/// </summary>
sealed record TowerLook
{
    static readonly TowerLook unknown = new();

    public static readonly IReadOnlyDictionary<string, TowerLook> Rows = new Dictionary<string, TowerLook>
    {
        ["house"] = new()
        {
            Color = new(0.9f, 0.72f, 0.36f),
            Shape = () => HouseSprite(0) ?? Square,
            Perks = { ["market"] = new(FormalTowerRoot + "tower_house_market"), ["levy"] = new(FormalTowerRoot + "tower_house_levy") },
        },
        ["arrow"] = new()
        {
            Color = new(0.3f, 0.8f, 0.3f),
            Shape = () => Circle,
            AlterBody = "tower-arrow-world",
            PaintedScale = TowerArt.ArcherScale,
            Shot = FxRoot + "proj_arrow",
            AlterShot = "projectile-arrow",
            ShotSound = "arrow",
        },
        [BrazierTowerId] = new()
        {
            Shape = () => BrazierSprite,
            Flame = new(PropRoot + "BrazierGrayFire8fps", BrazierFireFramesPerSecond),
            Doused = BrazierResource + "_doused_gray",
            Perks =
            {
                ["sighting"] = new(BrazierUpgradedFireRoot, Doused: BrazierResource + "_doused"),
                ["sacredflame"] = new(BrazierUpgradedFireRoot, Doused: BrazierResource + "_doused"),
            },
        },
        ["cannon"] = new()
        {
            Color = new(0.85f, 0.25f, 0.2f),
            AlterBody = "tower-cannon-world",
            Scale = TowerArt.CatapultVisualScale,
            Weapon = new(FormalTowerRoot + "CatapultFireReload6fps", CatapultFireReloadFramesPerSecond, CatapultFireReloadLoadedHoldFrames),
            Perks =
            {
                ["ballistics"] = new(FormalTowerRoot + "CatapultBallistics6fps", LoadedHoldFrames: 2),
                ["grapeshot"] = new(FormalTowerRoot + "CatapultGrapeshot6fps", LoadedHoldFrames: 6),
            },
            Shot = FxRoot + "proj_stone",
            AlterShot = "projectile-stone",
            ShotWidth = 0.285f,
            Throws = true,
            LandingSound = "heavy",
        },
        ["ice"] = new()
        {
            Color = new(0.35f, 0.65f, 0.95f),
            Shape = () => Circle,
            AlterBody = "tower-ice-world",
            Perks =
            {
                ["deepfreeze"] = new(FormalTowerRoot + "tower_ice_deepfreeze"),
                ["calibration"] = new(FormalTowerRoot + "tower_ice_calibration"),
            },
            Shot = FxRoot + "proj_ice",
            AlterShot = "projectile-ice",
            ShotWidth = 0.34f,
            Freezes = true,
            LandingSound = "ice",
        },
        ["ballista"] = new()
        {
            Color = new(0.65f, 0.35f, 0.85f),
            Shape = () => Diamond,
            AlterBody = "tower-ballista-world",
            Scale = TowerArt.BallistaVisualScale,
            DustScale = TowerArt.BallistaVisualScale,
            Weapon = new(BallistaHeadFireRoot, BallistaHeadFireFramesPerSecond, LoadedHoldFrames: 3),
            Turns = true,
            Perks =
            {
                ["heavybolt"] = new(FormalTowerRoot + "BallistaHeavyboltFire6fps", LoadedHoldFrames: 1),
                ["siegebolt"] = new(FormalTowerRoot + "BallistaSiegeboltFire6fps", LoadedHoldFrames: 1),
            },
            Shot = FxRoot + "proj_ballista",
            AlterShot = "projectile-ballista",
            ShotWidth = 0.495f,
            ShotSound = "ballista",
        },
        ["greekfire"] = new()
        {
            Color = new(0.96f, 0.47f, 0.13f),
            Flame = new(FormalTowerRoot + "GreekfireFlame12fps", GreekfireFlameFramesPerSecond),
            Doused = FormalTowerRoot + "tower_greekfire_doused",
            Shot = FxRoot + "proj_greekfire",
            ShotWidth = 0.45f,
            LandingSound = "fire",
        },
        ["spikes"] = new()
        {
            Color = new(0.78f, 0.8f, 0.84f),
            Shape = () => Diamond,
            Rise = FormalTowerRoot + "SpikesRise",
            Perks = { ["forge"] = new(FormalTowerRoot + "SpikesRiseForge"), ["mechanism"] = new(FormalTowerRoot + "SpikesRiseMechanism") },
            ShotSound = "heavy",
        },
        ["mudpit"] = new()
        {
            Color = new(0.36f, 0.26f, 0.16f),
            Shape = () => MirePatchSprite,
            Portrait = () => QVMirePortrait.Still,
        },
    };

    /// <summary>Tints its plain shape, and its shots when they have no picture.</summary>
    public Color Color { get; private init; } = new(1, 0, 1);

    /// <summary>The plain shape for a tower without a picture.</summary>
    public Func<Sprite> Shape { get; private init; } = () => Square;

    /// <summary>Its picture in the alternative look. Empty: none.</summary>
    public string AlterBody { get; private init; } = "";

    /// <summary>Its picture on cards. Null: that of its body.</summary>
    public Func<Sprite?>? Portrait { get; private init; }

    /// <summary>The body's scale in every look. Null: by the width of the picture.</summary>
    public float? Scale { get; private init; }

    /// <summary>The body's scale where it is painted for the board.</summary>
    public float PaintedScale { get; private init; } = 1;

    /// <summary>The scale of the dust when it is built or torn down.</summary>
    public float DustScale { get; private init; } = 1;

    /// <summary>A body that always moves.</summary>
    public BodyLoop? Flame { get; private init; }

    /// <summary>Its body when rain has put the flame out.</summary>
    public string? Doused { get; private init; }

    /// <summary>What moves when it fires.</summary>
    public OneShotBody? Weapon { get; private init; }

    /// <summary>Whether the weapon lies on a stand and turns to its target.</summary>
    public bool Turns { get; private init; }

    /// <summary>The folder in which a trap rises from the road.</summary>
    public string? Rise { get; private init; }

    /// <summary>Perks that change the body. All others show a badge.</summary>
    public Dictionary<string, PerkLook> Perks { get; } = [];

    /// <summary>The picture of what it shoots.</summary>
    public string? Shot { get; private init; }

    /// <summary>The same in the alternative look. Empty: none.</summary>
    public string AlterShot { get; private init; } = "";

    /// <summary>In cells.</summary>
    public float ShotWidth { get; private init; } = 0.55f;

    /// <summary>Whether its shots are thrown from a spoon and fly high.</summary>
    public bool Throws { get; private init; }

    /// <summary>Whether it shoots a ray that bursts into ice.</summary>
    public bool Freezes { get; private init; }

    public string? ShotSound { get; private init; }

    public string? LandingSound { get; private init; }

    /// <summary>An unknown tower is magenta, so that it is seen.</summary>
    public static TowerLook Of(string? id) => Rows.GetValueOrDefault(id ?? "", unknown);

    public PerkLook? PerkOf(string? id) => Perks.GetValueOrDefault(id ?? "");

    /// <param name="Art">What the tower shows instead: the folder of a movement, or a picture.</param>
    /// <param name="LoadedHoldFrames">For a weapon, as in <see cref="OneShotBody"/>.</param>
    /// <param name="Doused">Its body when rain has put the flame out.</param>
    public sealed record PerkLook(string Art, int LoadedHoldFrames = 0, string? Doused = null);
}
