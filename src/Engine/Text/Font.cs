using SkiaSharp;

namespace Engine;

/// <summary>A face to write with. Characters that it lacks are drawn from <see cref="Default"/>, then from the system's fonts.</summary>
public sealed class Font : Thing
{
    static readonly SKFourByteTag weight = new('w', 'g', 'h', 't');
    static Font? ofSystem;

    readonly string path;
    readonly SKTypeface typeface;
    readonly Face plainFace;
    readonly Dictionary<int, Glyph> plainGlyphs = [], boldGlyphs = [];
    Face? boldFace;
    Font? traditional;

    /// <summary>Has what this one lacks. Null: <see cref="Default"/> has.</summary>
    Font? rest;

    /// <summary>
    /// Texts are in traditional Chinese, which writes many characters and its commas in forms of its own. A font's are in the file
    /// "name-Traditional" beside it.
    /// </summary>
    public static bool Traditional { get; set; }

    /// <summary>Latin, Chinese and the signs of the developer windows.</summary>
    public static Font Default => Assets.Load<Font>("Fonts/Default") ?? OfSystem;

    /// <summary>
    /// Null when the file is no font. It is mapped into memory, so that of its 10 MB only those pages are read whose glyphs are drawn: that
    /// saves 28 MB at the start.
    /// </summary>
    internal static Font? Open(string file, string path)
    {
        using SKData? data = SKData.Create(file);
        return data != null && SKTypeface.FromData(data) is { } typeface ? new Font(path, typeface) : null;
    }

    Font(string path, SKTypeface typeface)
    {
        this.path = path;
        this.typeface = typeface;
        plainFace = new Face(typeface);
        LineHeight = plainFace.LineHeight;
    }

    /// <summary>The same face with lines of another height.</summary>
    internal Font Spaced(string path, float lineHeight) => new(path, typeface) { LineHeight = lineHeight };

    /// <summary>The font to write with in the language of now.</summary>
    internal Font ForTexts => Traditional ? traditional ??= TraditionalForms : this;

    Font TraditionalForms => Assets.Load<Font>(path + "-Traditional") is { } forms ? new Font(path, forms.typeface) { rest = this } : this;

    /// <summary>Whether the face itself has the glyph. Halves of a surrogate pair: never.</summary>
    public bool Has(char unit) => !char.IsSurrogate(unit) && Glyph(unit, bold: false) is { Id: not 0 } glyph && glyph.Face == plainFace;

    /// <summary>Whether it can draw a whole text, of which control characters need no glyph.</summary>
    public bool HasAll(string text) => text.All(unit => char.IsControl(unit) || Has(unit));

    /// <summary>From one line to the next, at size 1.</summary>
    internal float LineHeight { get; private init; }

    /// <summary>How high the capitals are, at size 1.</summary>
    internal float Capitals => plainFace.Capitals;

    /// <summary>Every character has one: what no font of the machine knows is an empty box.</summary>
    internal Glyph Glyph(int character, bool bold)
    {
        Dictionary<int, Glyph> known = bold ? boldGlyphs : plainGlyphs;
        if (!known.TryGetValue(character, out Glyph glyph)) known[character] = glyph = Find(character, bold);
        return glyph;
    }

    Glyph Find(int character, bool bold)
    {
        Face face = bold ? boldFace ??= new Face(BoldTypeface, bold: true) : plainFace;
        if (face.Find(character) is { } own) return own;
        if (rest != null) return rest.Glyph(character, bold);
        if (this != Default) return Default.Glyph(character, bold);
        return SystemFaces.Find(character, bold) ?? face.Missing();
    }

    /// <summary>The file "name-Bold" beside it, or its own heavier weight, or else the plain one, which is then thickened.</summary>
    SKTypeface BoldTypeface
    {
        get
        {
            if (Assets.Load<Font>(path + "-Bold") is { } sibling) return sibling.typeface;
            if (!typeface.VariationDesignParameters.Any(axis => axis.Tag == weight)) return typeface;
            return typeface.Clone([new SKFontVariationPositionCoordinate { Axis = weight, Value = 700 }]);
        }
    }

    static Font OfSystem
    {
        get
        {
            if (ofSystem != null) return ofSystem;
            SKTypeface typeface = SystemFaces.Chinese;
            Log.Warn($"Fonts/Default is missing: texts are written in this system's \"{typeface.FamilyName}\"");
            return ofSystem = new Font(typeface.FamilyName, typeface);
        }
    }
}
