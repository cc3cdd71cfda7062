using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// Frames that the interface stretches: corners keep their size, edges are repeated. "campaign_ui_slices.json" says how large the corners
/// are, and nothing of a corner may reach beyond that.
/// </summary>
static class Frames
{
    /// <summary>Round a tower of the arsenal, by its rank.</summary>
    public static Picture Tile(string name, Tone metal) => CampaignPictures.Piece(name, 160, 160, 2, tile => tile.AddDetail(canvas =>
    {
        Shape outer = RoundBox(2.5f, 2.5f, 75, 75, 14), inner = RoundBox(15, 15, 50, 50, 3);
        canvas.Outside(inner, ring => ring.Within(outer, band =>
        {
            band.DrawColor(metal.Base);
            for (int i = -8; i < 16; i++) band.Pen(Line(i * 10, 0, i * 10 + 80, 80), metal.Dark.WithAlpha(150), 3);
            AtCorners(band, corner => PaintPlate(corner, metal));
            band.Outside(outer.Move(0, 3.4f), edge => edge.DrawColor(metal.Light));
        }));
        canvas.Pen(outer, Palette.Ink, 5);
        canvas.Pen(inner, Palette.Ink, 4);
        canvas.Within(inner, inside => inside.Fill(Box(15, 15, 50, 4.5f), Palette.Ink));
        AtCorners(canvas, corner => PaintRivet(corner, metal));
    }));

    static void AtCorners(SKCanvas canvas, Action<SKCanvas> paint)
    {
        foreach (int x in new[] { 10, 70 })
            foreach (int y in new[] { 10, 70 })
                canvas.At(x, y, paint);
    }

    /// <summary>The stripes end at its black edge: the last copy of a side may be cut anywhere.</summary>
    static void PaintPlate(SKCanvas canvas, Tone metal)
    {
        canvas.Fill(Box(-10, -10, 20, 20), Palette.Ink);
        canvas.Fill(Box(-7.5f, -7.5f, 15, 15), metal.Base);
    }

    static void PaintRivet(SKCanvas canvas, Tone metal)
    {
        canvas.Fill(Oval(0, 0, 5, 5), Palette.Ink);
        canvas.Fill(Oval(0, 0, 3, 3), metal.Light);
    }

    /// <summary>A plain page or button: the interface draws its own ink over it.</summary>
    public static Picture Panel(string name, int size, SKColor face) => CampaignPictures.Piece(name, size, size, 2, panel =>
    {
        float side = size / 2f;
        panel.AddSpot(RoundBox(0, 0, side, side, 12), Palette.Ink);
        panel.AddSpot(RoundBox(4, 4, side - 8, side - 15, 9), face);
    });
}
