/*
 * Chooses the sprites for ground, roads, grid lines and sea lanes, and tells whether art for them
 * exists. The Battlefield sprites go through Painted, so graybox mode hides their sheets and
 * leaves Solid, while the meadow plate, road sketch and sea lanes are loaded directly and stay.
 * Only the ground tile has an alternative picture. The nullable lookups have no fallback, so a
 * caller must handle null.
 */
namespace VessarkQV.Game;

// What lies flat: ground, roads and sea lanes. The ground's own sheets are read where they are laid.
public static partial class QVSpriteMap
{
    public const string
        BattlefieldRoot = "AIGenAssets/VessarkQV/Terrain/Programmatic",
        SealaneRoot = "VessarkQVArt/Terrain/Sealane/",
        RoadSketchPath = "VessarkQVArt/Terrain/tile_sketch",
        GroundPlatePath = "VessarkQVArt/Terrain/ground_meadow";

    const string GroundTile = "tile_ground_programmatic", RoadTile = "tile_road_programmatic",
        GridLine = "grid_line_programmatic", RoadEdge = "road_edge_programmatic";

    static Sprite? DesertTile => AlterSprite("terrain-desert-tile");

    public static Sprite BattlefieldGround => DesertTile ?? BattlefieldSprite(GroundTile) ?? Solid;
    public static Sprite BattlefieldRoad => BattlefieldSprite(RoadTile) ?? Solid;
    public static Sprite BattlefieldGridLine => BattlefieldSprite(GridLine) ?? Solid;
    public static Sprite BattlefieldRoadEdge => BattlefieldSprite(RoadEdge) ?? Solid;

    public static bool HasAlterTerrainArt => DesertTile != null;
    /// <summary>
    /// The desert tile alone is enough, though road, grid lines and edges may then still be Solid.
    /// Without it, all four sheets must load.
    /// </summary>
    public static bool HasBattlefieldArt => HasAlterTerrainArt
        || BattlefieldSprite(GroundTile) != null && BattlefieldSprite(RoadTile) != null
        && BattlefieldSprite(GridLine) != null && BattlefieldSprite(RoadEdge) != null;

    /// <summary>A painted meadow below everything.</summary>
    public static Sprite? GroundPlate => Assets.Load<Sprite>(GroundPlatePath);
    public static bool HasGroundPlate => GroundPlate != null;

    /// <summary>
    /// One piece is enough here, so RoadSketchSprite can still return null for a given signature.
    /// </summary>
    public static bool HasRoadSketchArt => Assets.All<Sprite>(RoadSketchPath).Count > 0;
    public static bool HasSealaneArt => QVSealaneAutotile.Signatures.All(signature => SealaneSprite(signature) != null);

    public static Sprite? BattlefieldSprite(string id) => Painted($"{BattlefieldRoot}/{id}");

    /// <summary>A piece of a drawn road.</summary>
    /// <param name="signature">The sides on which it goes on: see <see cref="QVRoadAutotile"/>.</param>
    public static Sprite? RoadSketchSprite(string signature)
    {
        // The pieces share one path and differ only by sprite name, hence a search instead of a
        // load for each signature.
        IReadOnlyList<Sprite> pieces = Assets.All<Sprite>(RoadSketchPath);
        string name = QVRoadAutotile.SpriteName(signature);
        for (int i = 0; i < pieces.Count; i++)
            if (pieces[i].Name == name) return pieces[i];
        return null;
    }

    public static Sprite? SealaneSprite(string? signature) =>
        string.IsNullOrEmpty(signature) ? null : Assets.Load<Sprite>(SealaneRoot + QVSealaneAutotile.SpriteName(signature));
}
