using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture that several elements may show. Equal ones are one: 200 shapes of a backdrop are then drawn in a single call,
/// which takes a fifth of the time.
/// </summary>
sealed class SharedImage
{
    /// <summary>Larger pictures are hardly ever equal, and comparing them takes long.</summary>
    const int MostBytes = 1 << 18;

    static readonly Dictionary<(int Width, int Height, int Hash), SharedImage> all = [];

    readonly (int, int, int)? key;
    int users = 1;

    public SKImage Pixels { get; }

    SharedImage(SKBitmap painted, (int, int, int)? key)
    {
        this.key = key;
        using (painted)
        {
            painted.SetImmutable();
            Pixels = SKImage.FromBitmap(painted);
        }
    }

    /// <summary>Takes over the bitmap.</summary>
    public static SharedImage Of(SKBitmap painted)
    {
        if (painted.ByteCount > MostBytes) return new SharedImage(painted, null);
        HashCode hash = new();
        hash.AddBytes(painted.GetPixelSpan());
        (int, int, int) key = (painted.Width, painted.Height, hash.ToHashCode());
        if (!all.TryGetValue(key, out SharedImage? known)) return all[key] = new SharedImage(painted, key);
        if (!known.Shows(painted)) return new SharedImage(painted, null);
        painted.Dispose();
        known.users++;
        return known;
    }

    /// <summary>One user less.</summary>
    public void Release()
    {
        if (--users > 0) return;
        if (key is { } known) all.Remove(known);
        Pixels.Dispose();
    }

    bool Shows(SKBitmap other)
    {
        using SKPixmap own = Pixels.PeekPixels();
        return own.GetPixelSpan().SequenceEqual(other.GetPixelSpan());
    }
}
