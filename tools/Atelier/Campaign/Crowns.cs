/*
 * Builds two crowns on a square of 168 units, at two pixels per unit, by adding shapes to a
 * cutout. What is added later covers what came before, so the order of calls is part of the
 * drawing. The wall crown sets its turrets first and hides their feet behind the band; the laurel
 * is painted twice, first as a black shadow and then in colour.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>What a level was held for: the wall crown for one star, the laurel of a triumph for two.</summary>
static class Crowns
{
    public static Picture Muralis => CampaignPictures.Piece("corona_muralis", 336, 336, 2, crown =>
    {
        Shape band = Drawn($"M16 98 C58 118 110 118 152 98 L147 134 C108 152 60 152 21 134 Z");
        crown.AddShadow(band, 9);
        // The far side of the ring shows between the turrets.
        foreach (int x in new[] { 54, 84, 114 }) crown.Add(Box(x - 9, 44, 18, 40), Palette.Mix(Livery.Gold.Base, Livery.Gold.Dark, 0.45f));
        // From the outside in, so that the inner turrets overlap the outer ones: a narrow
        // battlement is 34 units broad, but the turrets stand 31 apart.
        foreach (int turret in new[] { -2, 2, -1, 1, 0 })
            AddTurret(crown, 84 + turret * 31, 64 - turret * turret * 2.4f, turret == 0 ? 34 : 26);
        crown.Add(band, Livery.Gold, 5, 8);
        for (int i = 0; i < 5; i++)
        {
            // The studs follow the sag of the band: 121, 123.8, 125, 123.8, 121. Without the f, i
            // / 4 would be cut to whole numbers and the curve lost.
            float y = 121 + 4 * MathF.Sin(i / 4f * MathF.PI);
            Ornament.Stud(crown, 40 + i * 22, y, i == 2 ? 9 : 5.5f, i == 2 ? Livery.Coral : Livery.Teal, 3.6f);
        }
    });

    static void AddTurret(Cutout crown, float x, float y, float width)
    {
        float half = width / 2;
        // The middle tooth is 8 broad and each gap is half - 9, so width must exceed 18: 26 gives
        // gaps of 4, and 34 gives gaps of 8.
        Shape turret = Poly(-half, 52, -half, 10, -half - 4, 10, -half - 4, -10, 5 - half, -10, 5 - half, -2, -4, -2, -4,
            -10, 4, -10, 4, -2, half - 5, -2, half - 5, -10, half + 4, -10, half + 4, 10, half, 10, half, 52);
        crown.Add(turret.Move(x, y), Livery.Gold, 3, 5, 4.6f);
        crown.AddSpot(RoundBox(x - 4.5f, y + 18, 9, 16, 4.5f), Palette.Ink);
    }

    public static Picture Triumphalis => CampaignPictures.Piece("corona_triumphalis", 336, 336, 2, crown =>
    {
        crown.AddDetail(canvas =>
        {
            Cutout shadow = Cutout.OfPlates();
            AddWreath(shadow);
            using SKColorFilter filter = SKColorFilter.CreateBlendMode(Palette.Ink, SKBlendMode.SrcIn);
            using SKPaint black = new() { ColorFilter = filter };
            canvas.Translate(0, 7);
            // The filter works on the finished layer: SrcIn keeps its coverage and turns each
            // colour to ink, so the shadow has the exact outline of the wreath.
            canvas.SaveLayer(black);
            shadow.Paint(canvas);
            canvas.Restore();
        });
        AddWreath(crown);
        crown.Add(Star(84, 80, 27, 13, 5).Rounded(3), Livery.Coral, 3, 6, 4.6f);
    });

    static void AddWreath(Cutout crown) => Ornament.Wreath(crown, 84, 80, 54, Livery.Gold, Livery.Crimson, 8, 22, 4.4f);
}
