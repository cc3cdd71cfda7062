using static Atelier.Shape;

namespace Atelier;

/// <summary>Where the road comes onto the board and where it ends.</summary>
static class Gates
{
    /// <summary>The enemies' entrance: sharpened trunks, with horns over the way.</summary>
    public static Picture Palisade(string path) => Tower.Standing(path, 52, 104, (ground, cutout) =>
    {
        ground.Shadow(4, -9, 44, 8);
        cutout.Add(Box(-26, -62, 52, 56), Palette.Soot.Dark);
        foreach (int x in new[] { -38, -25, 25, 38 })
        {
            float top = MathF.Abs(x) > 30 ? -76 : -88;
            cutout.Add(Poly(x - 7.5f, -5, x - 7.5f, top + 12, x, top, x + 7.5f, top + 12, x + 7.5f, -5), Palette.Wood, 1.8f, 4);
        }
        cutout.Add(Rod(-42, -60, 42, -60, 11), Palette.DarkWood, 1.8f, 3.4f);
        foreach (int side in new[] { -1, 1 }) Features.Horn(cutout, side * 9, -66, side, 17, Palette.Ivory);
        cutout.Add(Blob(-11, -72, 0, -77, 11, -72, 8, -58, 4, -50, -4, -50, -8, -58), Palette.Ivory, 1.6f, 3);
        foreach (int side in new[] { -4, 4 }) cutout.AddSpot(Oval(side, -65, 2.6f, 3), Palette.Ink);
    }) with
    { Pivot = new SKPoint(0.5f, 0.5f) };

    /// <summary>The road's end: a stone arch with an eagle. It is light, since the games tint it.</summary>
    public static Picture Arch(string path) => Tower.Standing(path, 62, 141, (ground, cutout) =>
    {
        Site site = new(cutout, 0, -20, -18);
        site.Shadow(ground, 0, 0, 92, 24, 3);
        site.Box(0, 0, 0, 92, 74, 24, Palette.Plaster, front =>
        {
            Surface.Courses(front, 92, 74, Palette.Plaster.Dark, 12, 20);
            front.Fill(RoundBox(22, -30, 48, 92, 24), Palette.Stone.Dark);
            front.Fill(RoundBox(27, -30, 38, 87, 19), Palette.Soot.Dark);
        });
        site.Box(0, 74, 0, 104, 12, 32, Palette.Ivory);
        SKPoint top = site.At(0, 86, -8);
        cutout.At(top.X, top.Y, () => Things.Eagle(cutout), scale: 0.9f);
    });
}
