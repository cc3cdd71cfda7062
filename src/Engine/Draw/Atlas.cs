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

    static void Upload(Sprite sprite, Slot slot)
    {
        AtlasPage.Place place = slot.Place;
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.Texture2D, slot.Page.Texture);
        fixed (uint* data = sprite.Texture.Texels(sprite.Pixels, margin: 1))
            Gl.TexSubImage2D(Gl.Texture2D, 0, place.X, place.Y, slot.Width + 2, slot.Height + 2, Gl.Rgba, Gl.UnsignedByte, data);
    }
}

/// <summary>A sprite's place in an atlas, at least one texel larger on each side than its picture.</summary>
internal sealed class Slot(Atlas atlas, AtlasPage page, AtlasPage.Place place, int width, int height)
{
    public Atlas Atlas => atlas;
    public AtlasPage Page => page;
    public AtlasPage.Place Place => place;

    // Of the picture. The place may be larger.
    public int Width => width;
    public int Height => height;

    public readonly Picture Picture = new(page.Texture,
        new Vector2(place.X + 1, place.Y + 1) / page.Size, new Vector2(place.X + 1 + width, place.Y + 1 + height) / page.Size);

    /// <summary>That of the texture when its picture came here.</summary>
    public int Version = -1;

    /// <summary>Another sprite may move in.</summary>
    public void Leave() => page.Free(place);
}
