/*
 * Toggles decorations by tap. A press first looks for a piece whose footprint covers the cell and
 * removes it, whatever its id; otherwise it tries to place its own id with that cell as the upper
 * left corner. The map gets a new sequence for each change, and every outcome is told through
 * Map.Say.
 */
namespace VessarkQV.Game;

/// <summary>Sets a rock, a fence and the like by its upper left cell, or takes away the one that covers the cell.</summary>
sealed class DecorationTool(EditedMap map, string id, string caption) : MapTool(map, caption, new Color(0.72f, 0.52f, 0.30f))
{
    public override string Hint => $"TAP THE TOP-LEFT CELL TO PLACE {Size} - TAP AN EXISTING DECORATION TO REMOVE IT";

    string Size => QVMapDecoration.TryFootprint(id, out int width, out int height) ? $"{width}x{height}" : "0x0";

    public override void Press(int x, int y)
    {
        QVMapDecorationDef[] pieces = Map.Level.decorations ?? [];
        // The first match in list order is the one that goes, and the filter below works by its
        // index, so an equal piece elsewhere stays.
        int there = Array.FindIndex(pieces, piece => Covers(piece, x, y));
        if (there >= 0)
        {
            Map.SetDecorations(pieces.Where((_, i) => i != there));
            Map.Say("DECORATION REMOVED");
            return;
        }
        QVMapDecoration.TryFootprint(id, out int width, out int height);
        // The far edges may touch the border but not pass it: with 10 columns, a piece 2 wide fits
        // at x = 8 (10 > 10 is false) and is refused at x = 9.
        if (x + width > Map.Cols || y + height > Map.Rows) Map.Say($"THAT {Size} BUILDING HANGS OFF THE MAP");
        else if (Array.Exists(pieces, piece => (piece.x, piece.y) == (x, y))) Map.Say("ANOTHER DECORATION USES THAT ANCHOR");
        else
        {
            Map.SetDecorations(pieces.Append(new QVMapDecorationDef { id = id, x = x, y = y }));
            Map.Say($"{Caption} AT ({x},{y})");
        }
    }

    /// <summary>
    /// A piece with an unknown id covers no cell, not even its own anchor.
    /// </summary>
    static bool Covers(QVMapDecorationDef piece, int x, int y) => QVMapDecoration.TryFootprint(piece.id, out int width, out int height)
        && x >= piece.x && y >= piece.y && x < piece.x + width && y < piece.y + height;
}
