/*
 * Builds conifers round a foot near zero, with y upwards negative, adding trunks first and foliage
 * over them. Each part hides the raw end of the one before, so the order of the calls matters.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>Trees with needles: darker than all others, so that a wood has depth.</summary>
static class Conifers
{
    public static void TwoCypresses(Cutout cutout)
    {
        Cypress.AddTo(cutout, 15, -7, 29, 108, 5);
        Cypress.AddTo(cutout, -12, 2, 33, 136, 8);
    }

    /// <summary>Its crown is flat like an umbrella.</summary>
    public static void StonePine(Cutout cutout)
    {
        Trees.Trunk(cutout, 2, 2, -4, -92, 12, 8, Palette.Wood);
        cutout.Add(Curve(-2, -62, 12, -76, 22, -92).Tube(7, 5), Palette.Wood, 1.2f, 2);
        cutout.Add(Curve(-2, -70, -16, -80, -24, -94).Tube(6, 5), Palette.Wood, 1.2f, 2);
        // The two side clumps cover the ends of the branches at (22, -92) and (-24, -94). The
        // large one comes last and closes the gap between them.
        Foliage.AddTo(cutout, 27, -102, 27, 16, Palette.DarkLeaf, 4, 8);
        Foliage.AddTo(cutout, -27, -103, 28, 17, Palette.DarkLeaf, 7, 8);
        Foliage.AddTo(cutout, 0, -114, 40, 22, Palette.DarkLeaf, 9, 11);
    }

    public static void Fir(Cutout cutout)
    {
        Trees.Trunk(cutout, 0, 2, 0, -30, 10, 8);
        // Storeys are 27 apart, but each reaches 44 up, so the next overlaps it by 17 and more.
        // Their half widths shrink from 37 to 14.8. The lambda shares i with the loop and has to
        // run before i moves on.
        for (int i = 0; i < 4; i++) cutout.At(0, -20 - i * 27, () => Skirt(cutout, 37 - i * 7.4f));
    }

    /// <summary>One storey of branches; the next one covers its top.</summary>
    static void Skirt(Cutout cutout, float half)
    {
        // Only the width follows half; the height is the same for every storey.
        Shape skirt = Blob(-half, 2, 1 - half, 5, -half * 0.4f, 1, 0, 8, half * 0.4f, 1, half - 1, 5, half, 2,
            half * 0.45f, -22, 0.6f, -44, -0.6f, -44, -half * 0.45f, -22);
        cutout.Add(skirt, Palette.DarkLeaf.Base, inside: canvas =>
        {
            canvas.Fill(Poly(half * 0.12f, 12, 2, -46, half + 4, -46, half + 4, 12), Palette.DarkLeaf.Dark);
            canvas.Pen(Curve(-half * 0.66f, -1, -half * 0.4f, -13, -half * 0.16f, -27), Palette.DarkLeaf.Light, 2.4f);
        });
    }
}
