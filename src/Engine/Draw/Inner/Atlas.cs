namespace Engine;

/// <summary>
/// The pictures of all sprites in one texture on the graphics card, however many pages they fill: neighbours in the order of drawing
/// then share a draw call, whatever they show. A sprite moves in when it is drawn for the first time, and out when it is destroyed.
/// </summary>
sealed class Atlas(int pageSize) : IDisposable
{
    readonly AtlasTexture texture = new(pageSize, pages: 0);
    readonly List<AtlasPage> pages = [];

    /// <summary>Whether the sprite fits on a page. Pictures that are not filtered smoothly never do.</summary>
    public bool Takes(Sprite sprite) =>
        sprite.Texture.Smooth && WithMargin((int)Math.Max(sprite.Pixels.Width, sprite.Pixels.Height)) <= pageSize;

    /// <summary>The sprite's place. A new one holds no picture yet.</summary>
    public Slot PlaceOf(Sprite sprite)
    {
        if (sprite.Slot is not { } slot || slot.Atlas != this)
            sprite.Slot = slot = Reserve((int)sprite.Pixels.Width, (int)sprite.Pixels.Height);
        return slot;
    }

    /// <summary>Where the sprite's picture is, as it looks now.</summary>
    public TextureArea Find(Sprite sprite)
    {
        Slot slot = PlaceOf(sprite);
        if (slot.Version == sprite.Texture.Version) return slot.Area;
        if (slot.Version >= 0) Renderer.Repaints++;
        slot.Version = sprite.Texture.Version;
        // Not earlier: so the texture grows once for all places that were reserved together.
        if (pages.Count > texture.Pages) texture.Grow(pages.Count);
        int width = WithMargin((int)sprite.Pixels.Width), height = WithMargin((int)sprite.Pixels.Height);
        texture.Write(slot.Area.Page, slot.Place.X, slot.Place.Y, width, height,
            sprite.Texture.Texels(sprite.Pixels, AtlasPage.Margin, width, height));
        return slot.Area;
    }

    public void Dispose() => texture.Dispose();

    Slot Reserve(int width, int height)
    {
        for (int i = 0; i < pages.Count; i++)
        {
            if (pages[i].Take(WithMargin(width), WithMargin(height)) is not { } place) continue;
            Vector2 low = new(place.X + AtlasPage.Margin, place.Y + AtlasPage.Margin);
            TextureArea area = new(texture.Name, i, low / pageSize, (low + new Vector2(width, height)) / pageSize);
            return new Slot(this, pages[i], place, area);
        }
        pages.Add(new AtlasPage(pageSize));
        return Reserve(width, height);
    }

    static int WithMargin(int side) => (side + 3 * AtlasPage.Margin - 1) / AtlasPage.Margin * AtlasPage.Margin;
}

/// <summary>A sprite's place in an atlas, larger than its picture by a margin on each side.</summary>
sealed record Slot(Atlas Atlas, AtlasPage Page, AtlasPage.Place Place, TextureArea Area)
{
    /// <summary>The texture's version when its pixels were copied to this place.</summary>
    public int Version = -1;

    /// <summary>Frees the place for another sprite.</summary>
    public void Leave()
    {
        Page.Free(Place);
        Renderer.Repaints++;
    }
}
