using SkiaSharp;

namespace Engine;

/// <summary>How pictures of the screen become files.</summary>
static class Png
{
    // A third of the usual time for files that are a tenth larger.
    static readonly SKPngEncoderOptions fast = new(SKPngEncoderFilterFlags.Sub, 3);

    public static byte[] Encode(SKPixmap pixels)
    {
        using SKData file = pixels.Encode(fast)
            ?? throw new InvalidOperationException($"{pixels.Width} × {pixels.Height} pixels do not fit into a PNG");
        return file.ToArray();
    }
}
