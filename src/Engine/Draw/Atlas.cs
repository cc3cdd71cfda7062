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
            if (page.Smooth == smooth && page.Take(WithMargin(width), WithMargin(height)) is { } free)
                return new Slot(this, page, free, width, height);
        pages.Add(new AtlasPage(Math.Max(pageSize, WithMargin(Math.Max(width, height))), smooth));
        return Reserve(width, height, smooth);
    }

    static int WithMargin(int side) => (side + 3 * AtlasPage.Margin - 1) / AtlasPage.Margin * AtlasPage.Margin;

    static void Upload(Sprite sprite, Slot slot)
    {
        (int x, int y, int width, int height) = (slot.Place.X, slot.Place.Y, WithMargin(slot.Width), WithMargin(slot.Height));
        uint[] texels = sprite.Texture.Texels(sprite.Pixels, AtlasPage.Margin, width, height);
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.Texture2D, slot.Page.Texture);
        for (int level = 0; level < AtlasPage.Levels; level++)
        {
            if (level > 0) Halve(texels, width >> level, height >> level);
            fixed (uint* data = texels)
                Gl.TexSubImage2D(Gl.Texture2D, level, x >> level, y >> level, width >> level, height >> level,
                    Gl.Rgba, Gl.UnsignedByte, data);
        }
    }

    /// <summary>Each texel becomes the mean of four. The smaller picture takes the place of the larger one.</summary>
    static void Halve(uint[] texels, int width, int height)
    {
        // Two bytes of each at a time, with room between them for the sums.
        const uint mask = 0x00FF00FF, half = 0x00020002;
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                int at = 4 * y * width + 2 * x;
                uint a = texels[at], b = texels[at + 1], c = texels[at + 2 * width], d = texels[at + 2 * width + 1];
                uint even = (a & mask) + (b & mask) + (c & mask) + (d & mask) + half;
                uint odd = (a >> 8 & mask) + (b >> 8 & mask) + (c >> 8 & mask) + (d >> 8 & mask) + half;
                texels[y * width + x] = even >> 2 & mask | (odd >> 2 & mask) << 8;
            }
    }
}

/// <summary>A sprite's place in an atlas, larger than its picture by a margin on each side.</summary>
internal sealed class Slot(Atlas atlas, AtlasPage page, AtlasPage.Place place, int width, int height)
{
    public Atlas Atlas => atlas;
    public AtlasPage Page => page;
    public AtlasPage.Place Place => place;

    // Of the picture. The place may be larger.
    public int Width => width;
    public int Height => height;

    public readonly Picture Picture = new(page.Texture,
        new Vector2(place.X + AtlasPage.Margin, place.Y + AtlasPage.Margin) / page.Size,
        new Vector2(place.X + AtlasPage.Margin + width, place.Y + AtlasPage.Margin + height) / page.Size);

    /// <summary>That of the texture when its picture came here.</summary>
    public int Version = -1;

    /// <summary>Another sprite may move in.</summary>
    public void Leave() => page.Free(place);
}
