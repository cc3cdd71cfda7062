namespace VessarkQV.Core;

/// <summary>A decoration on a level's board, named by its top left cell.</summary>
public sealed class QVMapDecorationDef
{
    public string id = "";
    public int x;
    public int y;
}

/// <summary>The decorations that exist. Ids are compared exactly.</summary>
public static class QVMapDecoration
{
    public const string Aqueduct4x1 = "aqueduct_4x1";
    public const string Rock1x1 = "rock_1x1";
    public const string Rock2x2 = "rock_2x2";
    public const string Torch1x1 = "torch_1x1";
    public const string Fence1x1 = "fence_1x1";
    public const string GrainStack1x1 = "grain_stack_1x1";
    public const string GrapeTrellis2x1 = "grape_trellis_2x1";

    static readonly Entry[] catalogue =
    [
        new(Aqueduct4x1, 4, 1),
        new(Rock1x1, 1, 1, Blocks: true),
        new(Torch1x1, 1, 1),
        new(Fence1x1, 1, 1),
        new(GrainStack1x1, 1, 1),
        new(GrapeTrellis2x1, 2, 1, Blocks: true),
        new(Rock2x2, 2, 2, Blocks: true),
    ];

    public static IReadOnlyList<string> Ids { get; } = Array.ConvertAll(catalogue, entry => entry.Id);

    /// <summary>False and 0 x 0 for an id that does not exist.</summary>
    public static bool TryFootprint(string? id, out int width, out int height)
    {
        Entry entry = Find(id);
        width = entry.Width;
        height = entry.Height;
        return entry.Id != null;
    }

    /// <summary>Whether no tower may stand on its cells.</summary>
    public static bool BlocksBuildings(string? id) => Find(id).Blocks;

    /// <summary>Whether its picture hangs from the upper edge of the cell, not from the middle.</summary>
    public static bool UsesTopEdgeAnchor(string? id) => id == Fence1x1;

    static Entry Find(string? id) => Array.Find(catalogue, entry => entry.Id == id);

    readonly record struct Entry(string Id, int Width, int Height, bool Blocks = false);
}
