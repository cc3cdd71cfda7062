/*
 * Finds the pictures for gates, the goal building, walls, plants, decorations and bridges. Props,
 * the landing marker and painted bridges pass through Painted and are hidden in graybox mode,
 * while walls, plants and decorations are loaded directly and remain. Gates, the goal building and
 * bridges end in a drawn shape, so their sprites need no null check; the other lookups return null
 * when there is no picture.
 */
namespace VessarkQV.Game;

// What stands on the board from the beginning.
public static partial class QVSpriteMap
{
    public const string
        PropRoot = "VessarkQVArt/Props/",
        MapPropRoot = PropRoot + "prop_",
        VegetationRoot = PropRoot + "Vegetation/",
        WallRoot = "VessarkQVArt/Terrain/Wall/",
        MarkerRoot = "VessarkQVArt/Markers/",
        TorchFireRoot = PropRoot + "TorchFire8fps",
        GoalBuildingId = "goal_building";
    public const double TorchFireFramesPerSecond = 8;

    /// <summary>Painted larger than the numbered plants.</summary>
    public static IReadOnlyList<string> HandAuthoredVegetationIds { get; } =
    [
        "tree_hand_oak", "shrub_hand_round", "shrub_hand_grass", "shrub_hand_clump", "shrub_hand_spiky", "shrub_hand_barley",
    ];

    static Sprite? AlterSpawnGate => AlterSprite("terrain-spawn-gate");
    static Sprite? AlterGoalGate => AlterSprite("terrain-goal-gate");

    /// <summary>
    /// No painted gate is tried: without an alternative picture this is the drawn diamond at once.
    /// </summary>
    public static Sprite SpawnGateSprite => AlterSpawnGate ?? Diamond;
    public static bool HasSpawnGateArt => AlterSpawnGate != null;
    public static Sprite GoalGateSprite => AlterGoalGate ?? Donut;
    public static bool HasGoalGateArt => AlterGoalGate != null;

    /// <summary>
    /// The painted building comes before the alternative gate, which shows only when the building
    /// is missing or hidden by graybox mode.
    /// </summary>
    public static Sprite GoalBuildingSprite => PropSprite(GoalBuildingId) ?? GoalGateSprite;
    public static bool HasGoalBuildingArt => PropSprite(GoalBuildingId) != null;

    /// <summary>Marks where ships land.</summary>
    public static Sprite? LandingAnchor => Painted(MarkerRoot + "icon_landing_anchor");
    public static bool HasLandingAnchor => LandingAnchor != null;

    /// <summary>
    /// A single signature without a picture makes this false.
    /// </summary>
    public static bool HasWallArt => QVWallAutotile.Signatures.All(signature => WallSprite(signature) != null);

    public static Sprite? PropSprite(string id) => Painted(PropRoot + id);

    /// <param name="signature">Which neighbours are walls: see <see cref="QVWallAutotile"/>.</param>
    public static Sprite? WallSprite(string? signature) =>
        string.IsNullOrEmpty(signature) ? null : Assets.Load<Sprite>(WallRoot + QVWallAutotile.SpriteName(signature));

    public static Sprite? VegetationSprite(string? id) =>
        string.IsNullOrEmpty(id) ? null : Assets.Load<Sprite>(VegetationRoot + id);

    public static bool IsHandAuthoredVegetation(string? id) => id != null && HandAuthoredVegetationIds.Contains(id);

    /// <summary>
    /// The id must be one that QVMapDecoration knows; for others nothing is loaded, even if a
    /// picture of that name exists.
    /// </summary>
    public static Sprite? MapDecorationSprite(string? id) =>
        QVMapDecoration.TryFootprint(id, out _, out _) ? Assets.Load<Sprite>(MapPropRoot + id) : null;

    /// <summary>Only a torch moves.</summary>
    public static QVFrameAnimationClock? CreateMapDecorationAnimation(string? id) =>
        Animate(id == QVMapDecoration.Torch1x1 ? TorchFireRoot : null, TorchFireFramesPerSecond, loops: true);

    /// <summary>
    /// Length 2 gives bridge_1x2, or bridge_1x2_v when vertical. PropSprite loads by this name, so
    /// the pictures must be named alike.
    /// </summary>
    public static string BridgeId(int length, bool vertical = false) => $"bridge_1x{length}{(vertical ? "_v" : "")}";

    public static bool HasBridgeArt(int length, bool vertical = false) => PropSprite(BridgeId(length, vertical)) != null;

    /// <summary>
    /// The drawn deck depends on length alone, so without painted art a vertical bridge gets the
    /// same sprite as a horizontal one.
    /// </summary>
    public static Sprite BridgeSprite(int length, bool vertical = false) => PropSprite(BridgeId(length, vertical)) ?? GeneratedDeck(length);

    /// <summary>The deck's place on a bridge's picture, in pixels from the bottom left.</summary>
    public static Rect BridgePaintedPixelBounds(int length, bool vertical) => (length, vertical) switch
    {
        (1, false) => new(16, 141, 472, 232),
        (1, true) => new(164, 21, 183, 471),
        (2, false) => new(20, 188, 472, 136),
        (2, true) => new(177, 20, 158, 472),
        _ => new(0, 0, 512, 512),
    };
}
