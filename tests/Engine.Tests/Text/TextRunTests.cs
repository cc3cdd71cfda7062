/*
 * Measures text runs and paints them into small bitmaps to see which pixels they cover. TextRun.Of
 * gives a run for a text and a shape, and the same object again while it is remembered; Paint
 * draws it into a box by alignment and ink. Covered reduces a bitmap to the rectangle of its
 * visible pixels, which the placement tests compare with computed positions. The last test goes
 * through a whole Headless game and reads the colours of its captured picture.
 */
using SkiaSharp;

namespace Engine.Tests;

/// <summary>How large texts are, and which pixels they cover.</summary>
public class TextRunTests
{
    /// <summary>
    /// Leaves 50 pixels free on each side of the 200 by 200 bitmap, so text, outline and shadow can
    /// be seen outside the box.
    /// </summary>
    static readonly Rect box = new(50, 50, 100, 100);
    static readonly TextInk white = new(Color.White);

    [TestCase("AAAA")]
    [TestCase("防线 <b>Wave</b>\n12")]
    public void Measures_grow_with_the_size(string text)
    {
        Vector2 small = TextRun.Of(text, new TextShape(Font.Default, 20, Rich: true)).Size;
        Vector2 large = TextRun.Of(text, new TextShape(Font.Default, 40, Rich: true)).Size;
        Assert.That(large.X, Is.EqualTo(2 * small.X).Within(0.001f));
        Assert.That(large.Y, Is.EqualTo(2 * small.Y).Within(0.001f));
    }

    [Test]
    public void A_line_is_as_high_as_its_largest_letter_and_its_tag_say()
    {
        float Height(string text) => TextRun.Of(text, new TextShape(Font.Default, 20, Rich: true)).Size.Y;
        // The first line is as high as its letter of 40, twice a line of 20; with the second line
        // that makes three.
        Assert.That(Height("a<size=40>b</size>\nc"), Is.EqualTo(Height("a") * 3).Within(0.001f));
        // The tag counts for both lines: 2 * 0.67 = 1.34.
        Assert.That(Height("<line-height=67%>a\nb</line-height>"), Is.EqualTo(Height("a") * 1.34f).Within(0.001f));
        Assert.That(Height("a\n"), Is.EqualTo(Height("a\nb")));
    }

    [TestCase("Default", "无尽 · 地图", "无尽·地图", ExpectedResult = true)]
    [TestCase("Default", "守住——了", "守住⸺了", ExpectedResult = true)]
    [TestCase("LeagueSpartan", "A · B", "A·B", ExpectedResult = false, Description = "there the dot is small")]
    public bool Chinese_signs_are_set_like(string font, string written, string set)
    {
        TextShape shape = new(Assets.Load<Font>("Fonts/" + font)!, 20);
        // Equal size stands for equal setting: in a Chinese font the blanks around the dot must
        // vanish and two dashes become one long one.
        return TextRun.Of(written, shape).Size == TextRun.Of(set, shape).Size;
    }

    /// <summary>What only simplified Chinese writes still comes from the font itself: the list of languages names it.</summary>
    [TestCase('骨', ExpectedResult = "its own form")]
    [TestCase('简', ExpectedResult = "the font's")]
    public string Traditional_Chinese_writes(char character)
    {
        // ForTexts is the font that texts really use, and it depends on the static switch. If its
        // glyph equals that of the font itself, no other form was chosen for the character.
        Font font = Assets.Load<Font>("Fonts/Default-Bold")!;
        Font.Traditional = true;
        try
        {
            return font.ForTexts.Glyph(character, bold: false) == font.Glyph(character, bold: false) ? "the font's" : "its own form";
        }
        finally
        {
            // The switch is static, so left on it would change the glyphs of later tests.
            Font.Traditional = false;
        }
    }

    // The letter's own room at its left and right is within the tolerance.
    [TestCase(Align.UpperLeft, -1, -1)]
    [TestCase(Align.Upper, 0, -1)]
    [TestCase(Align.UpperRight, 1, -1)]
    [TestCase(Align.Left, -1, 0)]
    [TestCase(Align.Middle, 0, 0)]
    [TestCase(Align.Right, 1, 0)]
    [TestCase(Align.LowerLeft, -1, 1)]
    [TestCase(Align.Lower, 0, 1)]
    [TestCase(Align.LowerRight, 1, 1)]
    public void Capitals_stand_in_the_middle_of_a_line_at_its_anchor(Align align, int across, int down)
    {
        TextRun run = TextRun.Of("H", new TextShape(Font.Default, 40));
        Rect covered = Covered(run, align, white);
        // The room left over in the box is halved and shifted by the anchor: a run 30 wide at the
        // left moves by -(100 - 30) / 2 = -35, from 100 to 65, and so begins at 50.
        Vector2 expected = box.Center + new Vector2(across, down) * (new Vector2(box.Width, box.Height) - run.Size) / 2;
        Assert.That(covered.Center.X, Is.EqualTo(expected.X).Within(1));
        Assert.That(covered.Center.Y, Is.EqualTo(expected.Y).Within(1));
    }

    [Test]
    public void Text_that_is_larger_than_its_box_sticks_out_on_both_sides()
    {
        Rect covered = Covered(TextRun.Of("HHHHH", new TextShape(Font.Default, 50)), Align.Middle, white);
        Assert.That(covered.Center.X, Is.EqualTo(box.Center.X).Within(1));
        // Both checks are needed: the centre alone would also fit a text that was shrunk or cut to
        // the box.
        Assert.That(covered.Width, Is.GreaterThan(box.Width));
    }

    [Test]
    public void Outline_and_shadow_reach_as_far_as_they_are_set()
    {
        TextRun run = TextRun.Of("H", new TextShape(Font.Default, 40));
        Rect face = Covered(run, Align.Middle, white);
        Rect outlined = Covered(run, Align.Middle, new TextInk(Color.White, 8, Color.White));
        Rect shadowed = Covered(run, Align.Middle, new TextInk(Color.White, 8, Color.White, new Vector2(3, 6), Color.White));
        // An outline of width 8 lies centred on the edge of the letter, so 4 reach outwards on
        // each side.
        Assert.That(outlined, Is.EqualTo(new Rect(face.X - 4, face.Y - 4, face.Width + 8, face.Height + 8)));
        // The shadow has the outline's shape and is moved right and down, so only those two sides
        // grow.
        Assert.That(shadowed, Is.EqualTo(outlined with { Width = outlined.Width + 3, Height = outlined.Height + 6 }));
    }

    [Test]
    public void Everything_fades_with_the_text()
    {
        TextInk ink = new(new Color(1, 1, 1, 0.5f), 8, Color.Black, new Vector2(0, 6), Color.Black);
        using SKBitmap faded = Paint(TextRun.Of("H<alpha=#00>H", new TextShape(Font.Default, 60, Rich: true)), Align.Middle, ink);
        // Half opacity is 128 of 255. Were face, outline and shadow each faded and laid over one
        // another, the overlap would come out denser; the maximum shows that they fade as one.
        Assert.That(faded.Pixels.Max(pixel => pixel.Alpha), Is.EqualTo(128));
        // The pair is centred, so the visible letter ends near the middle and its outline reaches
        // 4 further. An outline around the hidden letter would go well beyond 5.
        Assert.That(Covered(faded).Right, Is.LessThan(box.Center.X + 5), "what is not seen has no outline either");
    }

    [Test]
    public void A_text_that_was_painted_before_costs_no_memory()
    {
        using SKBitmap bitmap = new(200, 200);
        using SKCanvas canvas = new(bitmap);
        TextInk ink = new(new Color(1, 1, 1, 0.5f), 8, Color.Black, new Vector2(0, 6), Color.Black);
        void PaintOnce() => TextRun.Of("防线 Wave 12", new TextShape(Font.Default, 40)).Paint(canvas, box, Align.Middle, ink);

        // The first painting builds the run and may allocate; only repeats are measured.
        PaintOnce();
        // Now and then the runtime itself takes a little while it recompiles what runs often; a cost of ours comes every time.
        Assert.That(Enumerable.Range(0, 5).Select(_ => Cost()).Min(), Is.Zero);

        long Cost()
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < 100; i++) PaintOnce();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    /// <summary>
    /// One text is asked for after each new one and must stay the same object. The other is not
    /// asked for in between, so 10,000 newer texts push it out and a new object is made.
    /// </summary>
    [Test]
    public void Texts_that_nobody_asks_for_are_forgotten()
    {
        TextShape shape = new(Font.Default, 20);
        TextRun often = TextRun.Of("often", shape), once = TextRun.Of("once", shape);
        for (int i = 0; i < 10_000; i++)
        {
            TextRun.Of($"gold {i}", shape);
            Assert.That(TextRun.Of("often", shape), Is.SameAs(often));
        }
        Assert.That(TextRun.Of("once", shape), Is.Not.SameAs(once));
    }

    /// <summary>
    /// The caller owns the bitmap and must dispose of it; the canvas is closed before it is handed
    /// over.
    /// </summary>
    static SKBitmap Paint(TextRun run, Align align, in TextInk ink)
    {
        SKBitmap bitmap = new(200, 200);
        using SKCanvas canvas = new(bitmap);
        run.Paint(canvas, box, align, ink);
        return bitmap;
    }

    static Rect Covered(TextRun run, Align align, in TextInk ink)
    {
        using SKBitmap bitmap = Paint(run, align, ink);
        return Covered(bitmap);
    }

    /// <summary>All pixels of which at least half is covered.</summary>
    static Rect Covered(SKBitmap bitmap)
    {
        // Starts inside out, so the first visible pixel sets all four sides. An empty bitmap
        // therefore gives negative sizes.
        int left = bitmap.Width, top = bitmap.Height, right = 0, bottom = 0;
        for (int y = 0; y < bitmap.Height; y++)
        {
            for (int x = 0; x < bitmap.Width; x++)
            {
                if (bitmap.GetPixel(x, y).Alpha < 128) continue;
                left = Math.Min(left, x);
                top = Math.Min(top, y);
                // One further than the pixel, so that right minus left is a width: a single pixel
                // counts as 1.
                right = Math.Max(right, x + 1);
                bottom = Math.Max(bottom, y + 1);
            }
        }
        return new Rect(left, top, right - left, bottom - top);
    }

    /// <summary>New digits are red, all others white. Each has a quarter of the picture.</summary>
    [TestCase(1250, 1190, "-RR-")]
    [TestCase(1050, 950, "RR--")]
    [TestCase(7777, 7777, "----")]
    public void A_number_shows_which_of_its_digits_are_new(int value, int before, string reds)
    {
        using Headless game = new(400, 100);
        NumberLabel number = new()
        {
            ChangedColor = new(1, 0, 0),
            Pin = Pin.Whole(),
            Style = { FontSize = 100, TextAlign = Align.Middle, TextColor = Color.White },
        };
        // The panel's reference is as large as the window, so one unit is one pixel and the font
        // size can be used to find the digits.
        game.Root.Add(new Panel { Reference = new(400, 100) }).Root.Add(number);
        // Digits are compared by place: 1250 and 1190 differ in hundreds and tens. With 1050 and
        // 950 the thousands have no partner and count as new, the hundreds differ, and the rest is
        // equal.
        number.Show(value, before);
        game.Step();
        byte[] rgba = Texture.Decode(game.Capture())!.Read();
        // The number is centred at 200, and its four digits are taken as equally wide, so zeros
        // give the width of any value.
        float width = TextRun.Of("0000", new TextShape(Font.Default, 100)).Size.X, left = 200 - width / 2;
        string seen = "";
        for (int digit = 0; digit < 4; digit++)
        {
            bool red = false;
            // Two pixels at each side are skipped, so the edge of a neighbouring digit is not
            // counted here.
            for (int x = (int)(left + width * digit / 4) + 2; x < left + width * (digit + 1) / 4 - 2; x++)
                for (int y = 0; y < 100; y++)
                    red |= rgba[(y * 400 + x) * 4] > 200 && rgba[(y * 400 + x) * 4 + 1] < 60;
            seen += red ? 'R' : '-';
        }
        Assert.That(seen, Is.EqualTo(reds));
    }
}
