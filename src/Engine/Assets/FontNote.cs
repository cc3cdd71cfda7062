namespace Engine;

/// <summary>
/// A ".font.json" file: another name for a font, perhaps with another line height. Faces with Chinese are too large to ship twice.
/// </summary>
sealed class FontNote
{
    /// <summary>The other font's path.</summary>
    public string same = "";

    /// <summary>
    /// From one line to the next, at size 1; 0: as the face says. A font with a height of its own also has its own "name-Bold" beside it.
    /// </summary>
    public float lineHeight;

    public static Font? Read(string file, string path)
    {
        if (!file.EndsWith(".json")) return Font.Open(file, path);
        FontNote note = Json.Read<FontNote>(File.ReadAllText(file))!;
        Font font = Assets.Load<Font>(note.same) ?? throw new FormatException($"there is no other font \"{note.same}\"");
        return note.lineHeight == 0 ? font : font.Spaced(path, note.lineHeight);
    }
}
