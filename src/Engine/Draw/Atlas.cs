using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Large textures on the graphics card that hold the pictures of many sprites: neighbours in the order of drawing then share a
/// draw call. A sprite moves in when it is drawn for the first time, and out when it is destroyed.
/// </summary>
/// <param name="pageSize">A picture that is larger gets a page of its own.</param>
internal sealed unsafe class Atlas(int pageSize) : IDisposable
{
    readonly List<AtlasPage> pages = [];

    /// <summary>Where the sprite's picture is, as it looks now.</summary>
    public Slot Find(Sprite sprite)
    {
        Texture texture = sprite.Texture;
        if (sprite.Slot is not { } slot || slot.Atlas != this || slot.Page.Smooth != texture.Smooth)
        {
            sprite.Slot?.Leave();
            sprite.Slot = slot = Reserve((int)sprite.Pixels.Width, (int)sprite.Pixels.Height, texture.Smooth);
        }
        if (slot.Version == texture.Version) return slot;
        Upload(sprite, slot);
        slot.Version = texture.Version;
        return slot;
    }

    public void Dispose()
    {
        foreach (AtlasPage page in pages) page.Dispose();
    }

    Slot Reserve(int width, int height, bool smooth)
    {
        foreach (AtlasPage page in pages)
            if (page.Smooth == smooth && page.Take(width + 2, height + 2) is { } free)
                return new Slot(this, page, free, width, height);
        pages.Add(new AtlasPage(Math.Max(pageSize, Math.Max(width, height) + 2), smooth));
        return Reserve(width, height, smooth);
    }

    /// <summary>
    /// The picture's edges go on for one texel outside, or filtering would mix in the neighbours. Rows are turned: the card wants
    /// the lowest first.
    /// </summary>
    static void Upload(Sprite sprite, Slot slot)
    {
        using SKPixmap picture = sprite.Texture.Image.PeekPixels();
        ReadOnlySpan<uint> texels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        int left = (int)sprite.Pixels.X, bottom = (int)sprite.Pixels.Y, width = (int)sprite.Pixels.Width, height = (int)sprite.Pixels.Height;
        var copy = new uint[(width + 2) * (height + 2)];
        for (int y = -1; y <= height; y++)
        {
            int row = picture.Height - 1 - bottom - Math.Clamp(y, 0, height - 1);
            ReadOnlySpan<uint> from = texels.Slice(row * picture.Width + left, width);
            Span<uint> to = copy.AsSpan((y + 1) * (width + 2), width + 2);
            from.CopyTo(to[1..]);
            (to[0], to[^1]) = (from[0], from[^1]);
        }
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.Texture2D, slot.Page.Texture);
        fixed (uint* data = copy)
            Gl.TexSubImage2D(Gl.Texture2D, 0, slot.Place.X, slot.Place.Y, width + 2, height + 2, Gl.Rgba, Gl.UnsignedByte, data);
    }
}

/// <summary>A sprite's place in an atlas, one texel larger on each side than its picture.</summary>
internal sealed class Slot(Atlas atlas, AtlasPage page, AtlasPage.Place place, int width, int height)
{
    public Atlas Atlas => atlas;
    public AtlasPage Page => page;
    public AtlasPage.Place Place => place;

    public readonly Picture Picture = new(page.Texture,
        new Vector2(place.X + 1, place.Y + 1) / page.Size, new Vector2(place.X + 1 + width, place.Y + 1 + height) / page.Size);

    /// <summary>That of the texture when its picture came here.</summary>
    public int Version = -1;

    /// <summary>Another sprite may move in.</summary>
    public void Leave() => page.Free(place);
}
