using System.Text;

namespace VessarkQV.Core;

/// <summary>
/// A map as text: lines of keywords and cells, packed into base64 so that it survives being pasted. The map editor copies maps this
/// way. Going out and coming in, a map must pass <see cref="Check"/>.
/// </summary>
public static partial class QVMapCodec
{
    public const string Magic = "VQVMAP5";
    public const string MagicV4 = "VQVMAP4";
    public const string MagicV3 = "VQVMAP3";
    public const string MagicV2 = "VQVMAP2";
    public const string MagicV1 = "VQVMAP1";

    /// <summary>A cell without road.</summary>
    public const char NoRoadChar = '.';

    public static string Encode(QVMapDoc doc) => Convert.ToBase64String(Encoding.UTF8.GetBytes(EncodeText(doc)));

    public static string EncodeText(QVMapDoc doc)
    {
        Check(doc);
        return DraftText(doc);
    }

    /// <summary>The same text for a map that may still break rules. It cannot be read back, but tells whether two maps are alike.</summary>
    public static string DraftText(QVMapDoc doc)
    {
        ArgumentNullException.ThrowIfNull(doc);
        string[] lines =
        [
            Magic,
            $"level {doc.LevelId}",
            $"size {doc.Cols} {doc.Rows}",
            $"goal {doc.GoalX} {doc.GoalY}",
            "spawns", .. doc.Spawns.Select(Cell),
            "terrain", .. doc.Terrain,
            "road", .. doc.Road,
            "plants", .. doc.Plants.Select(plant => $"{plant.Id} {plant.X} {plant.Y}"),
            "seaspawns", .. doc.SeaSpawns.Select(Cell),
            "landings", .. doc.Landings.Select(Cell),
            "bridges", .. doc.Bridges.Select(bridge => $"{bridge.Size} {bridge.DirChar} {bridge.X} {bridge.Y}"),
            .. If(doc.Decorations.Count > 0, "decorations", doc.Decorations.Select(piece => $"{piece.Id} {piece.X} {piece.Y}")),
            .. If(AnyRoadCell(doc.Walls), "walls", doc.Walls),
            .. If(AnyRoadCell(doc.RoadDecor), "roaddecor", doc.RoadDecor),
            .. If(AnyRoadCell(doc.CityBase), "citybase", doc.CityBase),
            .. If(AnyRoadCell(doc.Scorched), "scorched", doc.Scorched),
            .. If(doc.HasPlayRect, $"playrect {doc.PlayX} {doc.PlayY} {doc.PlayCols} {doc.PlayRows}", []),
            "end",
        ];
        return string.Concat(lines.Select(line => line + '\n'));
    }

    /// <summary>Whether some cell is marked with '#'.</summary>
    public static bool AnyRoadCell(string[]? rows) => QVWallAutotile.Any(rows);

    static string Cell(QVMapPoint cell) => $"{cell.X} {cell.Y}";
    static IEnumerable<string> If(bool needed, string keyword, IEnumerable<string> lines) => needed ? [keyword, .. lines] : [];
}
