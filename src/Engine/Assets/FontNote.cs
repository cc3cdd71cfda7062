namespace Engine;

/// <summary>A second name for a font, from a ".font.json" file: faces with Chinese are too large to ship twice.</summary>
sealed class FontNote
{
    /// <summary>The other font's path.</summary>
    public string same = "";

    public static Font? Read(string file, string path) => file.EndsWith(".json")
        ? Assets.Load<Font>(Json.Read<FontNote>(File.ReadAllText(file))!.same)
        : Font.Decode(File.ReadAllBytes(file), path);
}
