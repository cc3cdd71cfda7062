namespace VessarkObrent.Core;

/// <summary>The game's strings files: see <see cref="FlatJson"/>.</summary>
public static class ObrentFlatJson
{
    public static Dictionary<string, string> Parse(string? text) => FlatJson.Parse(text);
    public static string Write(IReadOnlyDictionary<string, string> texts) => FlatJson.Write(texts);
}
