/*
 * Draws each sound as a spectrogram and puts them all on one sheet with their names. Save has the
 * pictures drawn in parallel, lets Arrange find their places and the height of the sheet, then
 * copies and disposes them one by one. Draw, HertzAt and DrawLines share one scale of pitch, so a
 * change to its limits moves picture and lines together.
 */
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
        SKBitmap[] shown = new SKBitmap[sounds.Length];
        Parallel.For(0, shown.Length, i => shown[i] = Draw(sounds[i]));
        SKPointI[] places = Arrange(shown, out int height);
        using SKBitmap sheet = new(Width, height);
        using SKCanvas canvas = new(sheet);
        using SKFont font = new(SKTypeface.Default, 13);
        using SKPaint white = new() { Color = SKColors.White, IsAntialias = true };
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

    /// <summary>
    /// Fills rows from the left and starts a new one when the next picture would pass the edge.
    /// Five of 244 pixels with four gaps are exactly 1260 wide and still fit; a sixth goes to y =
    /// 180, and the sheet is then 350 high.
    /// </summary>
    static SKPointI[] Arrange(SKBitmap[] shown, out int height)
    {
        SKPointI[] places = new SKPointI[shown.Length];
        int x = 0, y = 0;
        for (int i = 0; i < shown.Length; i++)
        {
            if (x + shown[i].Width > Width)
            {
                x = 0;
                y += Height + Gap;
            }
            places[i] = new SKPointI(x, y);
            x += shown[i].Width + Gap;
        }
        height = y + Height;
        return places;
    }

    /// <summary>Music fills a row; of shorter sounds five share one.</summary>
    static SKBitmap Draw(Stereo sound)
    {
        bool isLong = sound.Seconds > 8;
        // A longer stretch tells pitches apart more finely, a shorter one follows time more
        // closely.
        int size = isLong ? 4096 : 1024, width = isLong ? Width : (Width - 4 * Gap) / 5;
        float[] mono = sound.Mono();
        SKBitmap bitmap = new(width, Height);
        for (int x = 0; x < width; x++)
        {
            // The product is taken as long, because beyond about 1.7 million samples it would
            // overflow an int. Half a stretch is taken off to centre it on the column; Spectrum.At
            // counts samples outside the sound as silence.
            double[] power = Spectrum.At(mono, (int)((long)mono.Length * x / width) - size / 2, size);
            for (int y = 0; y < Height; y++)
            {
                double strongest = Strongest(power, HertzAt(y) / Wave.Rate * size, HertzAt(y + 1) / Wave.Rate * size);
                // Row 0 of a bitmap is at the top, so low pitches are written from the bottom.
                bitmap.SetPixel(x, Height - 1 - y, ColorOf(strongest / size / size));
            }
        }
        DrawLines(bitmap);
        return bitmap;
    }

    /// <summary>
    /// Equal steps in height are equal ratios of pitch: y = 0 is 40 Hz, y = 85 about 748 Hz, y =
    /// 170 14000 Hz.
    /// </summary>
    static double HertzAt(int y) => Lowest * Math.Pow(Highest / Lowest, (double)y / Height);

    static void DrawLines(SKBitmap bitmap)
    {
        foreach (double hertz in (double[])[100, 1000, 10000])
        {
            int y = (int)(Height * Math.Log(hertz / Lowest) / Math.Log(Highest / Lowest));
            for (int x = 0; x < bitmap.Width; x += 6) bitmap.SetPixel(x, Height - 1 - y, SKColors.CadetBlue);
        }
    }

    /// <summary>
    /// Low down, several rows fall within one line of the spectrum, and each then takes that line
    /// alone. The upper end must not pass the length of power, so Highest has to stay below half
    /// the sample rate.
    /// </summary>
    static double Strongest(double[] power, double from, double to)
    {
        double most = power[(int)from];
        for (int i = (int)from + 1; i < (int)to; i++) most = Math.Max(most, power[i]);
        return most;
    }

    /// <summary>Black, wine, ochre, cream.</summary>
    static SKColor ColorOf(double power)
    {
        // The factor 16 brings a full sine, faded by Spectrum.At, to 0 dB. Black lies at -75 dB
        // and full light at -5, so -40 gives 0.5. The tiny addend keeps the logarithm finite in
        // silence.
        double light = Math.Clamp((10 * Math.Log10(power * 16 + 1e-12) + 75) / 70, 0, 1);
        double red = light * 390, green = (light - 0.3) * 360, blue = Math.Max(light * 60, (light - 0.6) * 540);
        return new SKColor(Byte(red), Byte(green), Byte(blue));

        static byte Byte(double x) => (byte)Math.Clamp(x, 0, 245);
    }
}
