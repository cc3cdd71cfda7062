namespace VessarkQV.Core;

/// <summary>A number out of a saved text, which may be old, cut off or edited by hand.</summary>
static class SavedCount
{
    /// <summary>0 for a number that is missing, unreadable or negative.</summary>
    public static int At(string[] parts, int index) =>
        index < parts.Length && int.TryParse(parts[index], out int count) ? Math.Max(count, 0) : 0;
}
