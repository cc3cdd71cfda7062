/*
 * Paints the campaign logo as separate pictures: Plate holds the wings, shield, eagle's head,
 * laurel and ribbon, and each name is a picture with nothing but letters. Plate adds its parts
 * from back to front, so their order decides what covers what. Plate and the English name share a
 * size and a scale, 1350 x 960 at 1.5, so both are laid out in the same 900 x 640 units. The
 * letters come from Lettering, which shapes a word and then paints it.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// A shield with an eagle, 900 x 640 units. The name is a layer of its own for each language; the ribbon below is for the subtitle.
/// </summary>
static class Logo
{
    const float Middle = 450;

    public static Picture Plate => CampaignPictures.Piece("menu_title_cn_base", 1350, 960, 1.5f, logo =>
    {
        logo.OnBothSides(2 * Middle, () => logo.At(Middle - 41, -4, () => Crest.AddWing(logo), scale: 1.22f));
        AddShield(logo);
        logo.At(Middle, 168, () => Crest.AddHead(logo), scale: 1.9f);
        AddLaurel(logo);
        AddRibbon(logo);
    }, 6);

    static void AddShield(Cutout logo)
    {
        Shape shield = Drawn($"""
            M92 196 C210 168 330 158 450 158 C570 158 690 168 808 196 C830 300 824 400 780 476 C720 560 600 612 450 628
            C300 612 180 560 120 476 C76 400 70 300 92 196 Z
            """);
        // Shrinking the outline leaves about 20 units of brass all round: the top goes from 158 to
        // 177, the bottom from 628 to 607.
        Shape face = shield.Scale(0.945f, 0.915f, Middle, 384);
        SKColor ray = Palette.Mix(Livery.Crimson.Base, Livery.Crimson.Light, 0.3f);
        logo.AddShadow(shield, 7);
        logo.Add(shield, Livery.Brass.Base, inside: canvas => Ornament.Stripes(canvas, shield, Livery.FrameStripe));
        logo.Add(face, Livery.Crimson.Base, line: 5, inside: canvas =>
        {
            // Nineteen rays fan out from (450, 640), just below the tip of the shield, to points
            // 120 apart far above it.
            for (int i = -9; i < 10; i++) canvas.Fill(Poly(Middle, 640, Middle + i * 120 - 26, -200, Middle + i * 120 + 26, -200), ray);
            // Inks what the face no longer covers once it is moved down by 12: a shadow under the
            // upper rim.
            canvas.Outside(face.Move(0, 12), outside => outside.DrawColor(Palette.Ink));
        });
    }

    static void AddLaurel(Cutout logo)
    {
        logo.OnBothSides(2 * Middle, () => logo.At(Middle, 562, AddTwig));
        logo.Add(Oval(Middle, 573, 14, 14), Livery.Teal, 4, 5);

        void AddTwig()
        {
            // The pairs climb faster the farther out they are: x goes 18, 40, 62, 84, 106 and y
            // goes 12, 11, 8, 3, -4.
            for (int pair = 0; pair < 5; pair++)
                foreach (int turn in new[] { -44, 14 })
                    logo.At(18 + pair * 22, 12 - pair * pair, () => Ornament.Leaf(logo, 32, 9, Livery.Gold, 4), turn);
        }
    }

    static void AddRibbon(Cutout logo)
    {
        // Drawn as the right end, measured from the middle line, so that a scale of -1 gives the
        // left one. Moved, it starts at x 740, behind the ribbon that reaches 782.
        Shape end = Drawn($"M290 478 L412 460 L382 502 L418 546 L290 558 Z");
        Shape ribbon = Drawn($"M118 462 C330 444 570 444 782 462 L782 540 C570 523 330 523 118 540 Z");
        foreach (int side in new[] { -1, 1 })
        {
            logo.AddShadow(end.Scale(side, 1).Move(Middle, 0), 5);
            logo.Add(end.Scale(side, 1).Move(Middle, 0), Livery.Marble.Toward(Livery.Marble.Dark, 0.6f), 0, 6);
        }
        logo.AddShadow(ribbon, 9);
        logo.Add(ribbon, Livery.Marble, 5, 7);
    }

    public static Picture English =>
        Name("en", 1350, 960, 1.5f, new SKPoint(Middle, 349), 16, 8, () => Lettering.Word("VESSARK", 179, 9, 0.26f));

    public static Picture Chinese(string language, string name) =>
        Name(language, 1224, 678, 2, new SKPoint(306, 178), 14, 7, () => Lettering.Word(name, 150, 5, 0.16f, language == "tw"));

    /// <summary>
    /// The word is shaped only when the picture is painted, and its path is disposed of right
    /// after.
    /// </summary>
    static Picture Name(string language, int width, int height, float scale, SKPoint middle, float depth, float line, Func<SKPath> word) =>
        new($"VessarkQVArt/UI/Campaign/menu_title_{language}_main", width, height, canvas =>
        {
            canvas.Scale(scale);
            canvas.Translate(middle.X, middle.Y);
            using SKPath letters = word();
            Lettering.Paint(canvas, letters, Livery.Gold, depth, line);
        });
}
