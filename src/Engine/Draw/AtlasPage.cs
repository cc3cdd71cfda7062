namespace Engine;

/// <summary>One texture of an atlas. It is filled in rows from the bottom, each as high as the highest picture in it.</summary>
internal sealed unsafe class AtlasPage : IDisposable
{
    public readonly record struct Place(int X, int Y, int Width, int Height);

    readonly List<Place> free = [];
    int x, y, rowHeight, taken;

    public readonly int Size, Texture;
    public readonly bool Smooth;

    public AtlasPage(int size, bool smooth)
    {
        (Size, Smooth) = (size, smooth);
        int texture, filter = smooth ? Gl.Linear : Gl.Nearest;
        Gl.GenTextures(1, &texture);
        Gl.BindTexture(Gl.Texture2D, Texture = texture);
        Gl.TexImage2D(Gl.Texture2D, 0, Gl.Rgba8, size, size, 0, Gl.Rgba, Gl.UnsignedByte, null);
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, filter);
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, filter);
    }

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
        // Nobody is left: start anew, or ever smaller pictures would cut it up.
        free.Clear();
        (x, y, rowHeight) = (0, 0, 0);
    }

    public void Dispose()
    {
        int texture = Texture;
        Gl.DeleteTextures(1, &texture);
    }

    /// <summary>The smallest place that somebody left and that is large enough.</summary>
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
        if (x + width > Size) (x, y, rowHeight) = (0, y + rowHeight, 0);
        if (width > Size || y + height > Size) return null;
        var place = new Place(x, y, width, height);
        (x, rowHeight) = (x + width, Math.Max(rowHeight, height));
        return place;
    }

    static int Area(Place place) => place.Width * place.Height;
}
