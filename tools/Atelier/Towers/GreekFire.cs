/*
 * Builds the kiln from the ground up. The shadow goes straight onto the ground, then four stacked
 * drums go into the cut-out, the upper two starting one unit below the top of what carries them,
 * so that no gap shows. One nullable phase decides the rest: null gives a sooty mouth and smoke,
 * while a number, 0 included, gives a red mouth and flames.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>A brick kiln with a glowing mouth under a bronze cauldron. Its shots leave 134 units above the ground.</summary>
static class GreekFire
{
    static readonly Tone brick = new(0xD98A62, 0xB9603F, 0x823C2C);

    /// <param name="fire">0 to 1 is one round of its flickering; null: rain has put it out.</param>
    public static void Paint(SKCanvas ground, Cutout cutout, float? fire)
    {
        ground.Shadow(5, -22, 44, 19);
        Site site = new(cutout, 0, -28);
        site.Drum(0, 0, 0, 42, 40, 9, Palette.DarkStone, Palette.DarkStone.Light);
        site.Drum(0, 9, 0, 35, 27, 52, brick, inside: side =>
        {
            PaintBricks(side, site);
            PaintMouth(side, fire);
        });
        site.Drum(0, 60, 0, 28, 30, 7, Palette.DarkStone, Palette.DarkStone.Light);
        AddCauldron(cutout, site, fire);
    }

    /// <summary>A few joints on both sides of the mouth.</summary>
    static void PaintBricks(SKCanvas side, Site site)
    {
        for (int course = 0; course < 4; course++)
        {
            // Follows the drum's wall, which narrows from 35 to 27 over 52 units, about 0.15 a
            // unit: the top course, at height 51, gets 28.7.
            float height = 18 + course * 11, radius = 35 - (height - 9) * 0.15f;
            // The remainders stagger the joints the same way in every picture: course 2 runs from
            // 56 to 94, then from 138 to 168. Nothing is drawn between 94 and 112.
            side.Pen(site.Hoop(0, height, 0, radius, 10 + course * 23 % 50, 60 + course * 17 % 40), brick.Dark, 1.5f);
            side.Pen(site.Hoop(0, height, 0, radius, 112 + course * 13 % 30, 168), brick.Dark, 1.5f);
        }
    }

    static void PaintMouth(SKCanvas side, float? fire)
    {
        side.Fill(RoundBox(-13, -53, 25, 42, 12.5f), Palette.DarkStone.Base);
        side.Fill(RoundBox(-9.5f, -49, 18, 40, 9), fire == null ? Palette.Soot.Dark : Palette.FireRed);
        if (fire is not { } phase) return;
        // Swings between 0.86 and 1.14. The sine is equal at 0 and 1, so the round closes without
        // a jump.
        float height = 1 + 0.14f * MathF.Sin(MathF.Tau * phase);
        side.Fill(Oval(0, -19, 8, 14 * height), Palette.FireOrange);
        side.Fill(Oval(0, -15, 5, 8 * height), Palette.FireYellow);
    }

    static void AddCauldron(Cutout cutout, Site site, float? fire)
    {
        Action<SKCanvas> band = side => side.Fill(Box(-40, -100, 80, 6), Palette.Orange.Base);
        site.Drum(0, 66, 0, 19, 34, 18, Palette.Bronze, Palette.Soot.Dark, band, lid =>
        {
            if (fire != null) lid.Fill(Oval(0, -111, 29, 13), Palette.FireRed);
        });
        if (fire is { } phase) Flame.AddTo(cutout, -1, -104, 50, 47, phase);
        else Smoke.AddTo(cutout, -5, -106, 44);
        // Added after the flame or smoke, so that the front of the rim covers its foot.
        Shape lip = Blob(-34, -112, -24, -100, 0, -93.5f, 24, -100, 34, -112, 34.5f, -106, 24, -94, 0, -88, -24, -94, -34.5f, -106);
        cutout.Add(lip, Palette.Bronze, 1.8f, 1.6f);
    }
}
