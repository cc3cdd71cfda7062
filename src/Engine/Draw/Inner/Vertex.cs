using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A corner of a triangle, as all shaders read it.</summary>
/// <param name="Color">Red, green, blue, opacity, in the order of memory.</param>
/// <param name="Rect">See <see cref="TextureArea"/>, as for the page.</param>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
readonly record struct Vertex(Vector2 At, Vector2 Uv, uint Color, Vector4 Extra, ulong Rect, float Page)
{
    public Vertex(Vector2 at, Vector2 uv, uint color, in Vector4 extra, in TextureArea area)
        : this(at, uv, color, extra, area.Rect, area.Page) { }

    public static uint Bytes(in Color color)
    {
        Vector4 all = Vector4.Clamp(new Vector4(color.R, color.G, color.B, color.A), Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)all.X | (uint)all.Y << 8 | (uint)all.Z << 16 | (uint)all.W << 24;
    }
}

/// <summary>Where and how a mesh is drawn: one of these for each time.</summary>
/// <param name="Box">Left, low, width and height that a mesh of 1 by 1 is stretched to before it is placed.</param>
/// <param name="Picture">The low and high corner of what it shows in the texture.</param>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
readonly record struct Instance(Matrix3x2 Place, Vector4 Tint, Vector4 Extra, Vector4 Box, Vector4 Picture, float Page)
{
    static readonly Vector4 whole = new(0, 0, 1, 1);

    public static readonly Instance Plain = new(Matrix3x2.Identity, Vector4.One, Vector4.Zero);

    /// <summary>A mesh that has its size and knows its picture.</summary>
    public Instance(in Matrix3x2 place, in Vector4 tint, in Vector4 extra) : this(place, tint, extra, whole, whole, 0) { }

    public Instance(in Matrix3x2 place, in Color tint, in Vector4 extra) : this(place, Numbers(tint), extra) { }

    /// <summary>A shape that several sprites share.</summary>
    public Instance(in Matrix3x2 place, in Color tint, in Vector4 extra, Rect box, in TextureArea area)
        : this(place, Numbers(tint), extra, new Vector4(box.X, box.Y, box.Width, box.Height),
            new Vector4(area.Low, area.High.X, area.High.Y), area.Page)
    { }

    static Vector4 Numbers(in Color color) => new(color.R, color.G, color.B, color.A);
}

/// <summary>A part of a texture on the graphics card, by its low and high corner as shares of the whole.</summary>
/// <param name="Page">Only an <see cref="Atlas"/> has several.</param>
readonly record struct TextureArea(int Texture, int Page, Vector2 Low, Vector2 High)
{
    /// <summary>The corners in 16 bits each, for shaders that look at neighbouring texels and must not leave the area.</summary>
    public readonly ulong Rect = Bits(Low.X) | Bits(Low.Y) << 16 | Bits(High.X) << 32 | Bits(High.Y) << 48;

    public Vector2 At(Vector2 share) => Low + (High - Low) * share;

    static ulong Bits(float share) => (ulong)MathF.Round(Math.Clamp(share, 0, 1) * ushort.MaxValue);
}
