using SkiaSharp;

namespace Engine;

/// <summary>What the machine's own fonts can add to ours.</summary>
internal static class SystemFaces
{
    static readonly Dictionary<(SKTypeface, bool), Face> faces = [];

    /// <summary>The system's face for Chinese texts; it has Latin letters too.</summary>
    public static SKTypeface Chinese => Match('文', SKFontStyle.Normal) ?? SKTypeface.Default;

    /// <summary>Null: none of them has the character.</summary>
    public static Face? For(int character, bool bold)
    {
        if (Match(character, bold ? SKFontStyle.Bold : SKFontStyle.Normal) is not { } typeface) return null;
        if (!faces.TryGetValue((typeface, bold), out var face)) faces[(typeface, bold)] = face = new Face(typeface, bold);
        return face;
    }

    // With "zh-Hans" or "zh-Hant" Linux would answer with Japanese forms.
    static SKTypeface? Match(int character, SKFontStyle style) =>
        SKFontManager.Default.MatchCharacter(null, style, [App.Language == Language.TraditionalChinese ? "zh-TW" : "zh-CN"], character);
}
