namespace Atelier;

/// <summary>Words as solid letters: a black block behind, a lit upper half, a shaded lower edge.</summary>
static class Lettering
{
    /// <summary>Where the build puts the packages that hold the fonts.</summary>
    static readonly string folder = Path.Combine(AppContext.BaseDirectory, "../../../npm/node_modules/@expo-google-fonts");

    static readonly Lazy<SKTypeface?> latin = Load("luckiest-guy/400Regular/LuckiestGuy_400Regular.ttf");
    static readonly Lazy<SKTypeface?> chinese = Load("noto-serif-sc/900Black/NotoSerifSC_900Black.ttf");
    static readonly Lazy<SKTypeface?> traditional = Load("noto-serif-tc/900Black/NotoSerifTC_900Black.ttf");

    /// <summary>Without them there are no titles, and the game writes them as plain text.</summary>
    public static bool HasFonts => latin.Value != null && chinese.Value != null && traditional.Value != null;

    static Lazy<SKTypeface?> Load(string file) => new(() => SKTypeface.FromFile(Path.Combine(folder, file)));

    /// <summary>A word round (0, 0). Its letters stand on an arch and grow towards both ends.</summary>
    /// <param name="arch">Units that the ends hang lower than the middle.</param>
    /// <param name="grow">How much taller the outermost letters are.</param>
    /// <param name="inTaiwan">Traditional Chinese has letterforms of its own.</param>
    public static SKPath Word(string text, float size, float arch = 0, float grow = 0, bool inTaiwan = false)
    {
        const float tracking = 0.97f;
        bool isChinese = text[0] > 0x2E80;
        SKTypeface? face = (inTaiwan ? traditional : isChinese ? chinese : latin).Value;
        using SKFont font = new(face, size) { Subpixel = true, Hinting = SKFontHinting.None };
        using SKPathBuilder word = new();
        float half = text.Sum(letter => font.MeasureText(letter.ToString())) * tracking / 2, x = -half;
        foreach (char letter in text)
        {
            float advance = font.MeasureText(letter.ToString()) * tracking, place = (x + advance / 2) / half;
            using SKPath glyph = font.GetTextPath(letter.ToString(), new SKPoint(-advance / 2, size * 0.36f));
            glyph.Transform(SKMatrix.CreateScale(1, 1 + grow * place * place));
            glyph.Transform(SKMatrix.CreateRotationDegrees(place * arch * 0.55f));
            glyph.Transform(SKMatrix.CreateTranslation(x + advance / 2, arch * place * place * 1.5f - arch * 0.7f));
            word.AddPath(glyph);
            x += advance;
        }
        SKPath letters = isChinese ? Heavier(word.Detach(), size * 0.025f) : word.Detach();
        // A Chinese exclamation mark brings much empty space.
        letters.Transform(SKMatrix.CreateTranslation(-letters.TightBounds.MidX, 0));
        return letters;
    }

    /// <summary>Beside the Latin face a carved one is thin and low.</summary>
    static SKPath Heavier(SKPath letters, float by)
    {
        using SKPaint stroke = new() { Style = SKPaintStyle.StrokeAndFill, StrokeWidth = by, StrokeJoin = SKStrokeJoin.Round };
        using SKPath thick = stroke.GetFillPath(letters) ?? letters;
        SKPath heavy = thick.Simplify() ?? letters;
        heavy.Transform(SKMatrix.CreateScale(1, 1.14f));
        return heavy;
    }

    /// <param name="depth">Of the black block.</param>
    public static void Paint(SKCanvas canvas, SKPath letters, Tone tone, float depth, float line)
    {
        SKRect box = letters.TightBounds;
        using SKPaint ink = new()
        {
            IsAntialias = true, Color = Palette.Ink, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = line * 2,
            StrokeJoin = SKStrokeJoin.Round,
        };
        for (float down = depth; down >= 0; down -= 2) PaintMoved(canvas, letters, down, ink);

        canvas.Save();
        canvas.ClipPath(letters, SKClipOperation.Intersect, true);
        canvas.DrawColor(tone.Base);
        float middle = box.Top + box.Height / 2;
        Shape upperHalf = Shape.Drawn($"""
            M{box.Left} {box.Top} L{box.Right} {box.Top} L{box.Right} {middle}
            Q{box.MidX} {middle - box.Height * 0.14f} {box.Left} {middle} Z
            """);
        canvas.Fill(upperHalf, tone.Light);
        PaintEdge(canvas, letters, -box.Height * 0.045f, tone.Dark);
        PaintEdge(canvas, letters, box.Height * 0.03f, Livery.Cream);
        canvas.Restore();
    }

    static void PaintMoved(SKCanvas canvas, SKPath letters, float down, SKPaint paint)
    {
        canvas.Save();
        canvas.Translate(0, down);
        canvas.DrawPath(letters, paint);
        canvas.Restore();
    }

    /// <summary>What of the letters shows beside themselves when they are moved.</summary>
    static void PaintEdge(SKCanvas canvas, SKPath letters, float down, SKColor color)
    {
        using SKPath moved = new(letters);
        moved.Transform(SKMatrix.CreateTranslation(0, down));
        canvas.Save();
        canvas.ClipPath(moved, SKClipOperation.Difference, true);
        canvas.DrawColor(color);
        canvas.Restore();
    }
}
