namespace Engine;

/// <summary>The places on one page of an atlas. It is filled in rows from the bottom, each as high as its highest picture.</summary>
sealed class AtlasPage(int size)
{
    public readonly record struct Place(int X, int Y, int Width, int Height);

    /// <summary>Free texels round each picture. Places are multiples of it, to begin at a whole texel in the smaller copies too.</summary>
    public const int Margin = 1 << AtlasTexture.Levels - 1;

    readonly List<Place> free = [];
    int x, y, rowHeight, taken;

    /// <summary>Null when it is full.</summary>
    public Place? Take(int width, int height)
    {
        Place? place = TakeFreed(width, height) ?? TakeNew(width, height);
        if (place != null) taken++;
        return place;
    }

    public void Free(Place place)
    {
        free.Add(place);
        if (--taken > 0) return;
        // The page is empty: start it anew, for otherwise its places would only ever get smaller.
        free.Clear();
        x = 0;
        y = 0;
        rowHeight = 0;
    }

    /// <summary>The smallest freed place that is large enough.</summary>
    Place? TakeFreed(int width, int height)
    {
        int best = -1;
        for (int i = 0; i < free.Count; i++)
            if (free[i].Width >= width && free[i].Height >= height && (best < 0 || Area(free[i]) < Area(free[best]))) best = i;
        if (best < 0) return null;
        Place place = free[best];
        free.RemoveAt(best);
        return place;
    }

    Place? TakeNew(int width, int height)
    {
        if (x + width > size)
        {
            x = 0;
            y += rowHeight;
            rowHeight = 0;
        }
        if (width > size || y + height > size) return null;
        Place place = new(x, y, width, height);
        x += width;
        rowHeight = Math.Max(rowHeight, height);
        return place;
    }

    static int Area(Place place) => place.Width * place.Height;
}
