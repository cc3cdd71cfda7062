namespace VessarkQV.Core;

/// <summary>How saved texts are read. They may be old, cut off or edited by hand: what cannot be read counts as nothing.</summary>
static class SavedText
{
    /// <summary>0 for a number that is missing, unreadable or negative.</summary>
    public static int Count(string[] parts, int index) =>
        index < parts.Length && int.TryParse(parts[index], out int count) ? Math.Max(count, 0) : 0;
}
