/*
 * Paints a temple front round an opening that is left empty, with all heights and sides derived
 * from the edges of that opening. Columns and pediment come first, since the beam and the base,
 * added after them, cover their raw ends. Moving Left, Right, Top or Foot therefore moves the
 * parts together, but the opening has to stay in step with the place where the tower is shown.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>A little temple front. The game shows a tower between its columns, from 17 to 83 % across and 33 to 94 % down.</summary>
static class TempleFrame
{
    /// <summary>
    /// In units, half the pixels of the picture: the opening runs from 83.3 to 406.7 across and
    /// from about 160 to 456 down.
    /// </summary>
    const float Width = 490, Height = 485, Left = Width * 0.17f, Right = Width * 0.83f, Top = Height * 0.33f, Foot = Height * 0.94f;

    public static Picture Picture => CampaignPictures.Piece("arsenal_detail_frame", 980, 970, 2, temple =>
    {
        // 26 is half the breadth of the gold collars, so the inner edge of the collar falls on
        // Left: 57.3 + 26 = 83.3.
        AddColumn(temple, Left - 26);
        AddColumn(temple, Right + 26);
        AddPediment(temple);

        temple.Add(RoundBox(6, Top - 38, Width - 12, 34, 5), Livery.Marble, 4, 8);
        temple.AddDetail(canvas => Meander.Paint(canvas, 19, Top - 31, 3.4f, 16, Livery.Lapis));
        // It reaches 9 units below the base that is laid over it, and so serves as its shadow.
        temple.AddSpot(RoundBox(4, Foot + 4, Width - 8, Height - Foot - 6, 5), Palette.Ink);
        temple.Add(RoundBox(6, Foot - 1, Width - 12, 19, 5), Livery.Marble, 4, 6);
    });

    /// <summary>It ends where the open middle begins, and so does its ink.</summary>
    static void AddColumn(Cutout temple, float x)
    {
        // The shaft runs 10 units past the opening at both ends; the beam, down to Top - 4, and
        // the base, from Foot - 1, hide the surplus.
        temple.Add(Box(x - 24, Top - 10, 48, Foot - Top + 20), Livery.Marble, inside: canvas =>
            canvas.Fill(Box(x + 15, Top - 10, 9, Foot - Top + 20), Livery.Marble.Dark));
        for (int flute = -1; flute <= 1; flute++)
            temple.AddSpot(RoundBox(x + flute * 13 - 3.5f, Top + 26, 7, Foot - Top - 52, 3.5f), Livery.Marble.Dark);
        temple.Add(RoundBox(x - 26, Top - 6, 52, 24, 6), Livery.Gold, 4, 6);
        temple.Add(RoundBox(x - 26, Foot - 18, 52, 22, 6), Livery.Gold, 4, 6);
    }

    static void AddPediment(Cutout temple)
    {
        const float middle = Width / 2;
        // The foot of the roof at Top - 32 lies 6 units behind the beam, which starts at Top - 38,
        // so no gap can show.
        Shape roof = Poly(10, Top - 32, middle, 14, Width - 10, Top - 32), gable = Poly(72, Top - 46, middle, 46, Width - 72, Top - 46);
        temple.AddShadow(roof, 6);
        temple.Add(roof, Livery.Brass.Base, inside: canvas => Ornament.Stripes(canvas, roof, Livery.FrameStripe));
        temple.Add(gable, Livery.Crimson.Base, inside: canvas =>
            canvas.Outside(gable.Move(0, 9), outside => outside.DrawColor(Palette.Ink)));
        temple.At(middle, Top - 78, () => Ornament.FeatheredEagle(temple, 48, Livery.Gold, 4));
        // The left leaves are turned by 194, the mirror image of -14, since 180 + 14 = 194.
        foreach (int side in new[] { -1, 1 })
            for (int leaf = 0; leaf < 3; leaf++)
                temple.At(middle + side * (62 + leaf * 20), Top - 56, () => Ornament.Leaf(temple, 28, 8, Livery.Laurel, 3.4f),
                    side > 0 ? -14 : 194);
        // Knobs for the peak and both eaves; the beam, added later, covers the lower part of the
        // two at the eaves.
        foreach ((float x, float y) in new[] { (middle, 15f), (17, Top - 36), (Width - 17, Top - 36) })
            temple.Add(Oval(x, y, 11, 11), Livery.Gold, 3, 4);
    }
}
