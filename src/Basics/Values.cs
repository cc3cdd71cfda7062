using System.Globalization;
using System.Numerics;

namespace Basics;

/// <summary>Plain red, green, blue and opacity, 0 to 1, blended as stored.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(0, 0, 0, 0);

    /// <summary>"#RRGGBB" or "#RRGGBBAA".</summary>
    public static Color Parse(string html)
    {
        if (html.Length is not (7 or 9) || html[0] != '#'
            || !uint.TryParse(html.AsSpan(1), NumberStyles.AllowHexSpecifier, null, out uint bits))
            throw new FormatException($"\"{html}\" is no colour; write \"#RRGGBB\" or \"#RRGGBBAA\"");
        if (html.Length == 7) bits = bits << 8 | 255;
        return new Color((bits >> 24) / 255f, (bits >> 16 & 255) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f);
    }

    public static Color Lerp(Color from, Color to, float share) => new(
        float.Lerp(from.R, to.R, share), float.Lerp(from.G, to.G, share), float.Lerp(from.B, to.B, share), float.Lerp(from.A, to.A, share));

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
}

public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Bottom => Y + Height;
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    /// <summary>The smallest box that holds both.</summary>
    public static Rect Around(Rect a, Rect b)
    {
        float x = Math.Min(a.X, b.X), y = Math.Min(a.Y, b.Y);
        return new Rect(x, y, Math.Max(a.Right, b.Right) - x, Math.Max(a.Bottom, b.Bottom) - y);
    }

    /// <summary>What lies in both. Without such a place its size is 0.</summary>
    public static Rect Common(Rect a, Rect b)
    {
        float x = Math.Max(a.X, b.X), y = Math.Max(a.Y, b.Y);
        return new Rect(x, y, Math.Max(0, Math.Min(a.Right, b.Right) - x), Math.Max(0, Math.Min(a.Bottom, b.Bottom) - y));
    }

    /// <summary>The near edges belong to it, the far ones do not.</summary>
    public bool Contains(Vector2 point) => point.X >= X && point.Y >= Y && point.X < Right && point.Y < Bottom;
}

/// <summary>A number for each side; a single one stands for all four.</summary>
/// <example><c>new Insets(Top: 340)</c></example>
public readonly record struct Insets(float Left = 0, float Top = 0, float Right = 0, float Bottom = 0)
{
    public static implicit operator Insets(float all) => new(all, all, all, all);

    public static Insets operator +(Insets a, Insets b) => new(a.Left + b.Left, a.Top + b.Top, a.Right + b.Right, a.Bottom + b.Bottom);
}

/// <summary>The languages of a player's system that the program tells apart.</summary>
public enum Language { Other, Chinese, SimplifiedChinese, TraditionalChinese }
