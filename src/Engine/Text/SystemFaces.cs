using SkiaSharp;

namespace Engine;

/// <summary>What the machine's own fonts can add to ours.</summary>
static class SystemFaces
{
    static readonly Dictionary<(SKTypeface, bool), Face> faces = [];

    /// <summary>The one for Chinese texts, which has Latin letters too.</summary>
    public static SKTypeface Chinese => Match('文', bold: false) ?? SKTypeface.Default;

    /// <summary>Null: none of them has the character.</summary>
    public static Glyph? Find(int character, bool bold)
    {
        if (Match(character, bold) is not { } typeface) return null;
        if (!faces.TryGetValue((typeface, bold), out Face? face)) faces[(typeface, bold)] = face = new Face(typeface, bold);
        return face.Find(character);
    }

    // With "zh-Hans" or "zh-Hant" Linux would answer with Japanese forms.
    static SKTypeface? Match(int character, bool bold) => SKFontManager.Default.MatchCharacter(
        null, bold ? SKFontStyle.Bold : SKFontStyle.Normal, [Font.Traditional ? "zh-TW" : "zh-CN"], character);
}
