using SkiaSharp;

namespace Engine;

/// <summary>A face to write with. Characters that it lacks are drawn from <see cref="Default"/>, then from the system's fonts.</summary>
public sealed class Font : Thing
{
    static Font? standard;
    readonly SKTypeface typeface;
    readonly Face plain;
    readonly Dictionary<int, Glyph> plainGlyphs = [], boldGlyphs = [];
    Face? bold;

    /// <summary>Latin, Chinese and the signs of the developer windows.</summary>
    public static Font Default => standard ??= new Font("Default", SystemFaces.Chinese);
    public string Name { get; }

    /// <summary>Null when the bytes are no font.</summary>
    internal static Font? Decode(byte[] file, string name)
    {
        using var data = SKData.CreateCopy(file);
        return SKTypeface.FromData(data) is { } typeface ? new Font(name, typeface) : null;
    }

    Font(string name, SKTypeface typeface)
    {
        Name = name;
        this.typeface = typeface;
        plain = new Face(typeface);
    }

    /// <summary>Whether the face itself has the glyph. Halves of a surrogate pair: never.</summary>
    public bool Has(char unit) => !char.IsSurrogate(unit) && plain.Find(unit) != null;

    /// <summary>From one line to the next, for size 1.</summary>
    internal float LineHeight => plain.LineHeight;

    /// <summary>Height of the capitals, for size 1.</summary>
    internal float Capitals => plain.Capitals;

    /// <summary>Every character has one: what no font of the machine knows is an empty box.</summary>
    internal Glyph Glyph(int character, bool isBold)
    {
        var known = isBold ? boldGlyphs : plainGlyphs;
        if (known.TryGetValue(character, out var glyph)) return glyph;
        var face = isBold ? bold ??= new Face(typeface, bold: true) : plain;
        return known[character] = face.Find(character)
            ?? (this != Default ? Default.Glyph(character, isBold) : SystemFaces.For(character, isBold)?.Find(character) ?? face.Missing);
    }
}
