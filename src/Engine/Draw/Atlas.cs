using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Large textures on the graphics card that hold the pictures of many sprites: neighbours in the order of drawing then share a
/// draw call. A sprite moves in when it is drawn for the first time.
/// </summary>
/// <param name="pageSize">A picture that is larger gets a page of its own.</param>
internal sealed unsafe class Atlas(int pageSize) : IDisposable
{
    readonly List<Page> pages = [];

    /// <summary>Where the sprite's picture is, as it looks now.</summary>
    public Slot Find(Sprite sprite)
    {
        Texture texture = sprite.Texture;
        if (sprite.Slot is not { } slot || slot.Atlas != this || slot.Smooth != texture.Smooth)
            sprite.Slot = slot = Reserve((int)sprite.Pixels.Width, (int)sprite.Pixels.Height, texture.Smooth);
        if (slot.Version == texture.Version) return slot;
        Upload(sprite, slot);
        slot.Version = texture.Version;
        return slot;
    }

    public void Dispose()
    {
        foreach (Page page in pages)
        {
            int texture = page.Texture;
            Gl.DeleteTextures(1, &texture);
        }
    }

    Slot Reserve(int width, int height, bool smooth)
    {
        foreach (Page page in pages)
            if (page.Smooth == smooth && page.Fits(width + 2, height + 2))
                return Reserve(page, width, height);
        var added = new Page(Math.Max(pageSize, Math.Max(width, height) + 2), smooth);
        pages.Add(added);
        return Reserve(added, width, height);
    }

    Slot Reserve(Page page, int width, int height)
    {
        (int x, int y) = page.Take(width + 2, height + 2);
        var low = new Vector2(x + 1, y + 1);
        return new Slot(this, page.Texture, page.Smooth, x, y, low / page.Size, (low + new Vector2(width, height)) / page.Size);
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
        Gl.BindTexture(Gl.Texture2D, slot.Texture);
        fixed (uint* data = copy) Gl.TexSubImage2D(Gl.Texture2D, 0, slot.X, slot.Y, width + 2, height + 2, Gl.Rgba, Gl.UnsignedByte, data);
    }

    /// <summary>Filled in rows from the bottom, each as high as the highest picture in it.</summary>
    sealed class Page
    {
        int x, y, rowHeight;

        public readonly int Size, Texture;
        public readonly bool Smooth;

        public Page(int size, bool smooth)
        {
            (Size, Smooth) = (size, smooth);
            int texture, filter = smooth ? Gl.Linear : Gl.Nearest;
            Gl.GenTextures(1, &texture);
            Gl.BindTexture(Gl.Texture2D, Texture = texture);
            Gl.TexImage2D(Gl.Texture2D, 0, Gl.Rgba8, size, size, 0, Gl.Rgba, Gl.UnsignedByte, null);
            Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, filter);
            Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, filter);
        }

        public bool Fits(int width, int height) => x + width <= Size ? y + height <= Size : width <= Size && y + rowHeight + height <= Size;

        public (int X, int Y) Take(int width, int height)
        {
            if (x + width > Size) (x, y, rowHeight) = (0, y + rowHeight, 0);
            (int X, int Y) free = (x, y);
            (x, rowHeight) = (x + width, Math.Max(rowHeight, height));
            return free;
        }
    }
}

/// <summary>A sprite's place in an atlas. <see cref="Low"/> and <see cref="High"/> are its corners as shares of the page.</summary>
internal sealed record Slot(Atlas Atlas, int Texture, bool Smooth, int X, int Y, Vector2 Low, Vector2 High)
{
    /// <summary>That of the texture when its picture came here.</summary>
    public int Version = -1;
}
