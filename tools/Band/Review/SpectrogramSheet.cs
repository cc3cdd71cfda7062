using SkiaSharp;

namespace Band;

/// <summary>
/// Many sounds on one picture: time to the right, pitch upwards from 40 Hz to 14 kHz with a line at 100, 1000 and 10000, and 70 dB from
/// black to white.
/// </summary>
static class SpectrogramSheet
{
    const int Width = 1260, Height = 170, Gap = 10;
    const double Lowest = 40, Highest = 14000;

    public static void Save(string[] names, Stereo[] sounds, string file)
    {
        int[] widths = [.. sounds.Select(sound => sound.Seconds > 8 ? Width : (Width - 4 * Gap) / 5)];
        SKPointI[] places = Arrange(widths, out int height);
        SKBitmap[] shown = [.. sounds.Select((sound, i) => (sound, widths[i])).AsParallel().AsOrdered().Select(one => Draw(one.sound, one.Item2))];
        using var sheet = new SKBitmap(Width, height);
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(SKTypeface.Default, 13);
        using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.Clear(new SKColor(0x30, 0x30, 0x38));
        for (int i = 0; i < shown.Length; i++)
        {
            canvas.DrawBitmap(shown[i], places[i].X, places[i].Y, SKSamplingOptions.Default);
            canvas.DrawText(names[i], places[i].X + 4, places[i].Y + 15, SKTextAlign.Left, font, white);
            shown[i].Dispose();
        }
        using SKData data = sheet.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.ToArray());
    }

    static SKPointI[] Arrange(int[] widths, out int height)
    {
        var places = new SKPointI[widths.Length];
        int x = 0, y = 0;
        for (int i = 0; i < widths.Length; i++)
        {
            if (x + widths[i] > Width) (x, y) = (0, y + Height + Gap);
            places[i] = new SKPointI(x, y);
            x += widths[i] + Gap;
        }
        height = y + Height;
        return places;
    }

    static SKBitmap Draw(Stereo sound, int width)
    {
        float[] mono = sound.Mono();
        int size = sound.Seconds > 8 ? 4096 : 1024;
        var bitmap = new SKBitmap(width, Height);
        for (int x = 0; x < width; x++)
        {
            double[] power = Spectrum.At(mono, (int)((long)mono.Length * x / width) - size / 2, size);
            for (int y = 0; y < Height; y++) bitmap.SetPixel(x, Height - 1 - y, ColorOf(Strongest(power, LineAt(y), LineAt(y + 1)) / size / size));
        }
        foreach (double hertz in (double[])[100, 1000, 10000])
        {
            int y = Height - 1 - (int)(Height * Math.Log(hertz / Lowest) / Math.Log(Highest / Lowest));
            for (int x = 0; x < width; x += 6) bitmap.SetPixel(x, y, SKColors.CadetBlue);
        }
        return bitmap;

        double LineAt(int y) => Lowest * Math.Pow(Highest / Lowest, (double)y / Height) / Wave.Rate * size;
    }

    static double Strongest(double[] power, double from, double to)
    {
        double most = power[(int)from];
        for (int i = (int)from + 1; i < (int)to; i++) most = Math.Max(most, power[i]);
        return most;
    }

    /// <summary>Black, wine, ochre, cream.</summary>
    static SKColor ColorOf(double power)
    {
        double light = Math.Clamp((10 * Math.Log10(power * 16 + 1e-12) + 75) / 70, 0, 1);
        return new SKColor((byte)Math.Min(255, light * 390), (byte)Math.Clamp((light - 0.3) * 360, 0, 245), (byte)Math.Clamp((light - 0.6) * 540, light * 60, 220));
    }
}
