using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

// How the pixels are kept.
public sealed partial class Texture
{
    /// <summary>
    /// The picture as the graphics card wants it, the lowest row first. With a margin the edges go on outside, so that filtering mixes
    /// in no neighbours.
    /// </summary>
    internal uint[] Texels(Rect part, int margin)
    {
        using SKPixmap picture = Image.PeekPixels();
        ReadOnlySpan<uint> texels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        int left = (int)part.X, bottom = (int)part.Y, width = (int)part.Width, height = (int)part.Height, row = width + 2 * margin;
        var copy = new uint[row * (height + 2 * margin)];
        for (int y = -margin; y < height + margin; y++)
        {
            ReadOnlySpan<uint> from = texels.Slice((Height - 1 - bottom - Math.Clamp(y, 0, height - 1)) * Width + left, width);
            Span<uint> to = copy.AsSpan((y + margin) * row, row);
            to[..margin].Fill(from[0]);
            from.CopyTo(to[margin..]);
            to[^margin..].Fill(from[^1]);
        }
        return copy;
    }

    static SKImageInfo Format(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);

    /// <summary>The picture takes over the bitmap's memory instead of copying it. The bitmap is spent.</summary>
    static SKImage Freeze(SKBitmap bitmap)
    {
        using (bitmap)
        {
            bitmap.SetImmutable();
            return SKImage.FromBitmap(bitmap);
        }
    }

    /// <summary>Halves go to the even neighbour.</summary>
    static byte ToByte(float share) => (byte)MathF.Round(Math.Clamp(share, 0, 1) * 255);

    static void Premultiply(ReadOnlySpan<byte> plain, Span<byte> inside)
    {
        for (int i = 0; i < plain.Length; i += 4)
        {
            int a = plain[i + 3];
            for (int c = i; c < i + 3; c++) inside[c] = (byte)((plain[c] * a + 127) / 255);
            inside[i + 3] = (byte)a;
        }
    }

    static void Divide(ReadOnlySpan<byte> inside, Span<byte> plain)
    {
        for (int i = 0; i < plain.Length; i += 4)
        {
            int a = inside[i + 3];
            for (int c = i; c < i + 3; c++) plain[c] = a == 0 ? (byte)0 : (byte)((inside[c] * 255 + a / 2) / a);
            plain[i + 3] = (byte)a;
        }
    }
}
