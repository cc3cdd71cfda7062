using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

// How the pixels are kept.
public sealed partial class Texture
{
    /// <summary>In plain memory; top row first, as the painting library has it.</summary>
    internal SKImage Image => pixels ??= (reading != null ? reading.Result : Unpack(file!)) ?? Missing();

    /// <summary>For painting on that canvas: where the canvas is, on the graphics card or in plain memory.</summary>
    internal SKImage For(SKCanvas canvas)
    {
        if (file == null || canvas.Context is not GRContext card) return Image;
        if (shown?.Card == card) return shown.Value.Picture;
        // Beyond the library's budget: it would make room for it by throwing away what the next frame needs.
        if (Image.ToTextureImage(card, mipmapped: true, budgeted: false) is not { } picture) return Image;
        shown?.Picture.Dispose();
        shown = (picture, card);
        Renderer.Current!.Painted.Add(picture);
        Pack();
        return picture;
    }

    /// <summary>
    /// Gives the memory back once the pixels were copied to where they are shown. Who needs them again has the file decoded again.
    /// </summary>
    void Pack()
    {
        if (file == null) return;
        pixels?.Dispose();
        pixels = null;
        reading = null;
    }

    /// <summary>The whole picture as the graphics card wants it, the lowest row first.</summary>
    internal uint[] Texels() => Texels(new Rect(0, 0, Width, Height), 0, Width, Height);

    /// <summary>A part of the picture with its edge pixels repeated round it, so that filtering mixes in no neighbours.</summary>
    /// <param name="margin">To the left and below.</param>
    internal uint[] Texels(Rect part, int margin, int width, int height)
    {
        using SKPixmap picture = Image.PeekPixels();
        ReadOnlySpan<uint> texels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        int columns = (int)part.Width, lowest = Height - 1 - (int)part.Y;
        uint[] copy = new uint[width * height];
        for (int y = 0; y < height; y++)
        {
            int row = lowest - Math.Clamp(y - margin, 0, (int)part.Height - 1);
            ReadOnlySpan<uint> from = texels.Slice(row * Width + (int)part.X, columns);
            Span<uint> to = copy.AsSpan(y * width, width);
            to[..margin].Fill(from[0]);
            from.CopyTo(to[margin..]);
            to[(margin + columns)..].Fill(from[^1]);
        }
        if ((part.Width, part.Height) == (Width, Height)) Pack();
        return copy;
    }

    static SKImage? Unpack(SKData file)
    {
        using SKCodec codec = SKCodec.Create(file);
        // Without a colour space of its own the format takes the colours as they are in the file.
        SKBitmap picture = ShortLived.Bitmap(Format(codec.Info.Width, codec.Info.Height));
        if (codec.GetPixels(picture.Info, picture.GetPixels()) == SKCodecResult.Success) return Freeze(picture);
        picture.Dispose();
        return null;
    }

    SKImage Missing()
    {
        Log.Warn($"The picture \"{Name}\" is damaged and stays empty");
        file = null;
        return Freeze(new SKBitmap(Format(Width, Height)));
    }

    /// <summary>From now on it looks like this, whatever its file says.</summary>
    void Keep(SKImage next)
    {
        shown?.Picture.Dispose();
        shown = null;
        file = null;
        reading = null;
        pixels?.Dispose();
        pixels = next;
        Version++;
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

    /// <summary>Halves are rounded to the even neighbour.</summary>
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
