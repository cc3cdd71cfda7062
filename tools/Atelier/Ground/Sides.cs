using static Atelier.Shape;

namespace Atelier;

/// <summary>On which sides a cell goes on in the next one: walls, roads and sea lanes have a picture for each set.</summary>
readonly record struct Sides(bool North, bool East, bool South, bool West)
{
    public static readonly Sides[] All = [.. Enumerable.Range(0, 16).Select(Of)];

    static Sides Of(int set) => new((set & 1) != 0, (set & 2) != 0, (set & 4) != 0, (set & 8) != 0);

    public int Count => (North ? 1 : 0) + (East ? 1 : 0) + (South ? 1 : 0) + (West ? 1 : 0);

    /// <summary>A ground plan round (0, 0), with an arm towards each of these sides.</summary>
    /// <param name="halfHeight">Half the width of the level arms; null: as wide as the upright ones.</param>
    public Shape Plan(float halfWidth, float reach, float? halfHeight = null)
    {
        float half = halfHeight ?? halfWidth;
        float top = North ? reach : half, bottom = South ? reach : half;
        float left = West ? reach : halfWidth, right = East ? reach : halfWidth;
        return Box(-halfWidth, -top, 2 * halfWidth, top + bottom).And(Box(-left, -half, left + right, 2 * half));
    }

    /// <summary>As in the pictures' names: "NES", or "NONE".</summary>
    public override string ToString() =>
        Count == 0 ? "NONE" : (North ? "N" : "") + (East ? "E" : "") + (South ? "S" : "") + (West ? "W" : "");
}
