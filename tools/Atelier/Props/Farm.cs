/*
 * Draws three props from simple shapes: sheaves, a trellis and a fence. AddSheaves and AddTrellis
 * only add pieces to the caller's cutout, which PropPictures paints on top of the shadow; Fence
 * makes, fills and paints a cutout of its own. Up is negative y, and pieces go in from back to
 * front, since later ones cover earlier ones.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>What farmers leave standing round the roads.</summary>
static class Farm
{
    public static void AddSheaves(Cutout cutout)
    {
        // The farthest sheaf, at y -32, goes in first, so that the two nearer ones overlap it.
        cutout.At(4, -32, () => Sheaf(cutout), scale: 1.02f);
        cutout.At(-20, -17, () => Sheaf(cutout));
        cutout.At(22, -14, () => Sheaf(cutout), scale: 0.96f);
    }

    static void Sheaf(Cutout cutout)
    {
        Shape sheaf = Blob(-15, 0, -6, -22, -17, -46, -9, -53, 0, -56, 9, -53, 17, -46, 6, -22, 15, 0, 0, 4);
        cutout.Add(sheaf, Palette.Straw, 2.2f, 5, inside: canvas =>
        {
            for (int i = -2; i < 3; i++) canvas.Pen(Curve(i * 6, 0, i * 2.4f, -22, i * 6.4f, -48), Palette.Straw.Dark, 1.5f);
        });
        cutout.Add(Rod(-7, -22, 7, -22, 6), Palette.Leather, 1.2f, 1.6f, 1.2f);
    }

    public static void AddTrellis(Cutout cutout)
    {
        foreach (int x in new[] { -78, 0, 78 }) cutout.Add(Rod(x, -12, x, -80, 7), Palette.Wood, 1.4f, 2.4f);
        cutout.Add(Rod(-88, -78, 88, -78, 6), Palette.Wood, 1.4f, 2);
        cutout.Add(Rod(-88, -46, 88, -46, 5), Palette.Wood, 1.4f, 2);
        (int X, int Y, int Radius)[] leaves =
            [(-62, -72, 20), (-28, -77, 21), (10, -74, 20), (44, -77, 21), (70, -68, 16), (-44, -50, 17), (28, -50, 18)];
        // The x + 90 gives each clump a different number and keeps it from being negative before
        // the cast to uint: the leftmost clump, at -62, gives 28.
        foreach ((int x, int y, int radius) in leaves)
            Foliage.AddTo(cutout, x, y, radius, radius * 0.72f, Palette.Leaf, (uint)(x + 90), 7);
        foreach ((int x, int y) in new[] { (-52, -42), (-8, -56), (20, -40), (58, -50) }) cutout.At(x, y, () => Grapes(cutout));
    }

    static void Grapes(Cutout cutout) =>
        cutout.Add(Blob(-9, -4, -4, -8, 4, -8, 9, -4, 6, 5, 0, 13, -6, 5), Palette.Purple, 0, 3, inside: canvas =>
        {
            foreach ((float x, float y) in new[] { (-4, -3), (2.5f, -4), (-0.5f, 2.5f), (5.5f, 1), (0, 8) })
                canvas.Fill(Oval(x, y, 1.7f, 1.7f), Palette.Purple.Light);
        });

    /// <summary>Hangs from the upper edge of its cell: (0, 0) lies there. One panel, for neighbours stand side by side.</summary>
    public static Picture Fence => Picture.OfThing("VessarkQVArt/Props/prop_fence_1x1", new SKRect(-50, -34, 50, 22), canvas =>
    {
        // A neighbouring panel stands 100 units on, so its first post is at 75. That is 50 from
        // the last one here, the same gap as between these two.
        int[] posts = [-25, 25];
        foreach (int x in posts) canvas.Shadow(x + 3, 15, 12, 4);
        Cutout cutout = new(2.6f, 1.3f);
        cutout.Add(Rod(-43.5f, -13, 43.5f, -12.4f, 6), Palette.Wood, 1.4f, 2);
        cutout.Add(Rod(-43.5f, 2, 43.5f, 2.6f, 6), Palette.Wood, 1.4f, 2);
        foreach (int x in posts) cutout.Add(Poly(-5, 14, -5, -24, 0, -30, 5, -24, 5, 14).Move(x, 0), Palette.Wood, 1.6f, 3);
        cutout.Paint(canvas);
    });
}
