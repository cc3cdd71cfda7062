namespace Engine;

/// <summary>One texture of an atlas. It is filled in rows from the bottom, each as high as the highest picture in it.</summary>
internal sealed unsafe class AtlasPage : IDisposable
{
    public readonly record struct Place(int X, int Y, int Width, int Height);

    /// <summary>The page itself, and smaller copies for sprites that are shown at a half or a quarter of their size.</summary>
    public const int Levels = 3;

    /// <summary>Texels round each picture, and what places are multiples of: one texel of the smallest copy.</summary>
    public const int Margin = 1 << Levels - 1;

    readonly List<Place> free = [];
    int x, y, rowHeight, taken;

    public readonly int Size, Texture;
    public readonly bool Smooth;

    public AtlasPage(int size, bool smooth)
    {
        (Size, Smooth) = (size, smooth);
        int texture;
        Gl.GenTextures(1, &texture);
        Gl.BindTexture(Gl.Texture2D, Texture = texture);
        for (int level = 0; level < Levels; level++)
            Gl.TexImage2D(Gl.Texture2D, level, Gl.Rgba8, size >> level, size >> level, 0, Gl.Rgba, Gl.UnsignedByte, null);
        Gl.TexParameteri(Gl.Texture2D, Gl.MaxLevel, Levels - 1);
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, smooth ? Gl.LinearMipmapLinear : Gl.Nearest);
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, smooth ? Gl.Linear : Gl.Nearest);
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
