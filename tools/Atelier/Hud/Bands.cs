using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// The two bands above and below the board. The game shows their caps once and repeats the middle, every second time mirrored: so a diamond
/// lies on each line where it cuts, and under it the middle of a bar of the key.
/// </summary>
static class Bands
{
    public static Picture TopBar => HudPictures.Plate("ui_topbar_frame", 1451, 408, HudPictures.TopBar, band =>
    {
        const float cap = 151 / HudPictures.TopBar, middle = 1146 / HudPictures.TopBar, cell = middle / 28, bar = cell / 8;
        const float height = 408 / HudPictures.TopBar, ledge = height - 44;
        band.AddDetail(canvas =>
        {
            canvas.DrawColor(Palette.Rgb(0x3862A2));
            PaintDiamonds(canvas, cap, middle / 14, 30, 9, Palette.Rgb(0x3F6DB0));
            canvas.Fill(Box(0, ledge - 12, 1080, 12), Palette.Rgb(0x2C4F86));
            canvas.Fill(Box(0, ledge, 1080, 44), Livery.Marble.Base);
            canvas.Fill(Box(0, ledge + 33, 1080, 12), Livery.Marble.Dark);
            Meander.Paint(canvas, cap - 5 * cell - bar / 2, ledge + 7, bar, 38, Livery.Lapis);
        });
        band.AddLine(Line(-9, ledge, 1089, ledge), 5);
        band.AddSpot(Box(0, height - 4, 1080, 5), Palette.Ink);
        AddPilaster(band, 34, ledge);
        AddPilaster(band, 1046, ledge);
    }) with
    { Bleeds = true };

    public static Picture Console => HudPictures.Plate("ui_console_frame", 1447, 637, 1447 / 1080f, band => band.AddDetail(canvas =>
    {
        const float scale = 1447 / 1080f;
        canvas.DrawColor(Livery.Slate.Base);
        PaintDiamonds(canvas, 124 / scale, 1196 / scale / 15, 36, 8, Palette.Rgb(0x1F4276));
        // The shadow of the board's rail above, and the upper edge of the plinth below.
        canvas.Fill(Box(0, 0, 1080, 14), Palette.Ink);
        canvas.Fill(Box(0, 637 / scale - 5, 1080, 5), Livery.Marble.Base);
    })) with
    { Bleeds = true };

    /// <summary>Two steps and a ledge, under the play button.</summary>
    public static Picture Plinth => HudPictures.Plate("ui_console_plinth", 1101, 186, 1, plinth =>
    {
        plinth.Add(RoundBox(330, 52, 441, 90, 14), Livery.Marble, 5, 10);
        plinth.Add(RoundBox(210, 92, 681, 70, 12), Livery.Marble, 5, 10);
        plinth.Add(RoundBox(-30, 128, 1161, 90, 6), Livery.Marble, 6);
        plinth.AddDetail(canvas => Meander.Paint(canvas, 2, 146, 3.75f, 37, Livery.FrameStripe));
    }) with
    { Bleeds = true };

    /// <summary>
    /// What hangs beside the game in a wide window: a pillar at the game's edge, and cloth that is lost in the dark. It stays quieter than
    /// anything in the game.
    /// </summary>
    public static Picture Curtain => HudPictures.Plate("curtain", 1200, 1080, 1, curtain =>
    {
        const float pillar = 62, width = 76, height = 1080;
        curtain.AddDetail(canvas =>
        {
            canvas.DrawColor(Livery.Slate.Base);
            PaintDiamonds(canvas, pillar, 78, 36, 8, Palette.Rgb(0x1F4276));
        });
        for (int fold = 0; fold < 6; fold++)
            curtain.AddSpot(Box(170 + fold * 190, -5, 46 + fold % 2 * 22, height + 10), Livery.Slate.Dark.WithAlpha(90));
        curtain.AddSpot(Box(pillar - width * 0.6f, -10, width * 1.4f, height + 20), Livery.Slate.Dark);
        curtain.Add(Box(pillar - width / 2, -10, width, height + 20), Livery.Marble);
        for (int flute = -1; flute <= 1; flute++)
            curtain.AddSpot(RoundBox(pillar + flute * width * 0.27f - 4, 92, 8, height - 184, 4), Livery.Marble.Dark);
        foreach (float end in (float[])[0, height])
        {
            float inwards = end == 0 ? 1 : -1;
            curtain.Add(Box(pillar - width * 0.75f, end - 34 + inwards * 8, width * 1.5f, 68), Livery.Marble, 3, 8);
            curtain.Add(RoundBox(pillar - width * 0.64f, end - 13 + inwards * 62, width * 1.28f, 26, 8), Livery.Gold, 3, 6);
        }
        curtain.AddDetail(canvas =>
        {
            // The game is lit, the hall beside it is not.
            using SKPaint dusk = new();
            dusk.Shader = SKShader.CreateLinearGradient(new(0, 0), new(1180, 0),
                [Palette.Ink.WithAlpha(95), Palette.Ink.WithAlpha(150), Palette.Ink], [0, 0.25f, 1], SKShaderTileMode.Clamp);
            canvas.DrawPaint(dusk);
        });
        curtain.AddSpot(Box(-5, -10, 11, height + 20), Palette.Ink);
    }) with
    { Bleeds = true };

    static void PaintDiamonds(SKCanvas canvas, float cut, float pitch, float row, float size, SKColor color)
    {
        for (int y = 0; y * row < canvas.LocalClipBounds.Bottom; y++)
            for (int x = -4; x < 20; x++)
                canvas.Fill(Diamond(cut + (x + y % 2 * 0.5f) * pitch, y * row - 8, size, size), color);
    }

    static void AddPilaster(Cutout band, float x, float foot)
    {
        const float width = 46;
        band.AddSpot(Box(x - width * 0.6f, -10, width * 1.2f, foot + 10), Palette.Rgb(0x2C4F86));
        band.Add(Box(x - width / 2, -10, width, foot + 10), Livery.Marble);
        for (int flute = -1; flute <= 1; flute++)
            band.AddSpot(RoundBox(x + flute * width * 0.27f - 3, -15, 6, foot - 8, 3), Livery.Marble.Dark);
        band.Add(RoundBox(x - width * 0.66f, foot - 20, width * 1.32f, 20, 5), Livery.Gold, 3, 6);
    }
}
