namespace Atelier;

/// <summary>On which sides a cell goes on in the next one: walls, roads and sea lanes have a picture for each set.</summary>
readonly record struct Sides(bool North, bool East, bool South, bool West)
{
    public static readonly Sides[] All = [.. Enumerable.Range(0, 16).Select(set => new Sides((set & 1) != 0, (set & 2) != 0, (set & 4) != 0, (set & 8) != 0))];

    public int Count => (North ? 1 : 0) + (East ? 1 : 0) + (South ? 1 : 0) + (West ? 1 : 0);

    /// <summary>As in the pictures' names: "NES", or "NONE".</summary>
    public override string ToString() =>
        Count == 0 ? "NONE" : (North ? "N" : "") + (East ? "E" : "") + (South ? "S" : "") + (West ? "W" : "");
}
