/*
 * Draws the pictures that stand for industries, each a square 118 units wide. Reading All builds
 * the whole list anew: Business takes a ready emblem by name, while Sign pairs a name with one of
 * the drawing methods below. Both end in Painted, which fixes folder and size. The drawing methods
 * only add shapes to the cutout they are given; Sign moves their origin to the middle of the
 * square and paints the cutout once they have returned.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// What the industries without a portrait show on their pale blue discs, each drawn in a square of 100 units round (0, 0).
/// </summary>
static class IndustrySigns
{
    /// <summary>
    /// Painted casts this to int for the picture's sides while the drawings centre on Size / 2, so
    /// it has to stay a whole number for the two to agree.
    /// </summary>
    const float Size = 118;

    static readonly Tone grape = new(0xB583D6, 0x8450AC, 0x55307A), marble = new(0xFFFFFF, 0xE9E6DF, 0xB9B4AC);

    public static IEnumerable<Picture> All =>
    [
        Business("olive_grove", "olive"), Business("fishing_port", "harbor"), Business("temple", "temple"),
        Sign("winery", Grapes), Sign("market", Stall), Sign("marble_quarry", Blocks), Sign("arena", Ring), Sign("treasury", Coins),
        Sign("legion", Arms),
    ];

    /// <summary>The business game has the same trade.</summary>
    static Picture Business(string name, string emblem) => Painted(name, canvas => Emblem.Paint(canvas, emblem, Size / 2, Size / 2, 88));

    static Picture Sign(string name, Action<Cutout> add) => Painted(name, canvas =>
    {
        Cutout sign = new(2, 1.7f);
        // At 0.88 the 100 units of a sign take up 88, the size Business passes for its emblems,
        // which leaves 15 free on each side.
        sign.At(Size / 2, Size / 2, () => add(sign), scale: 0.88f);
        sign.Paint(canvas);
    });

    static Picture Painted(string name, Action<SKCanvas> paint) => EraPictures.Painted("Industries/" + name, (int)Size, (int)Size, paint);

    static void Grapes(Cutout cutout)
    {
        cutout.Add(Curve(2, -48, 4, -36, -2, -24).Tube(7, 5), Palette.Wood, 0, 2);
        cutout.Add(Blob(0, -30, 12, -46, 36, -46, 44, -30, 32, -16, 14, -18), Palette.Green, 3, 6);
        // The rows hold 4, 3, 2 and 1 grapes, each row centred on x = -2: the first has them at
        // -32, -12, 8 and 28, the last has one at -2.
        for (int row = 0; row < 4; row++)
            for (int k = 0; k < 4 - row; k++)
                cutout.Add(Oval((k - (3 - row) / 2f) * 20 - 2, -14 + row * 17, 12, 12), grape, 3, 6);
    }

    static void Stall(Cutout cutout)
    {
        foreach (int x in new[] { -36, 36 }) cutout.Add(Box(x - 3, -20, 6, 62), Palette.Wood, 0, 2);
        foreach (int x in new[] { -20, 0, 20 }) cutout.Add(Oval(x, 8, 12, 11), x == 0 ? Palette.Green : Palette.Red, 3, 5);
        cutout.Add(Box(-42, 12, 84, 30), Palette.Wood, 3, 6);
        cutout.Add(Poly(-34, -46, 34, -46, 48, -12, -48, -12), Palette.Ivory, 3, 6, inside: inside =>
        {
            // The stripes drift apart downwards, 13.6 to 19.2 per step of k, in the same
            // proportion as the cloth widens from 68 to 96. They overshoot its upper and lower
            // edges, so no gap shows there.
            for (int k = -2; k <= 2; k += 2)
                inside.Fill(Poly(k * 13.6f - 7, -50, k * 13.6f + 7, -50, k * 19.2f + 10, -8, k * 19.2f - 10, -8), Palette.Red.Base);
        });
    }

    static void Blocks(Cutout cutout)
    {
        cutout.Add(Box(-46, 6, 44, 36), marble, 4, 8);
        cutout.Add(Box(0, 6, 46, 36), marble, 4, 8);
        cutout.Add(Box(-30, -28, 48, 34), marble, 4, 8,
            inside: inside => inside.Pen(Curve(-26, -4, -10, -14, 0, -10, 16, -24), marble.Dark, 3));
        cutout.Add(Rod(22, 12, 42, -34, 6), Palette.Wood, 0, 2);
        // The handle leans 20 across for 46 up, about 23 degrees, so this turn sets the head
        // square to it.
        cutout.At(42, -36, () => cutout.Add(RoundBox(-17, -8, 34, 16, 3), Palette.Steel, 3, 5), turn: 23);
    }

    static void Ring(Cutout cutout)
    {
        cutout.Add(Blob(-48, -14, 48, -14, 47, 24, 28, 39, 0, 43, -28, 39, -47, 24), EraPictures.Marble, 3, 9, inside: inside =>
        {
            // The outermost openings sit 4.4 higher than the middle one, following the curve of
            // the wall's lower edge.
            foreach ((int y, int height) in new[] { (2, 14), (24, 16) })
                for (int k = -2; k <= 2; k++)
                    inside.Fill(RoundBox(k * 17 - 5, y - Math.Abs(k) * 2.2f, 10, height, 5), Palette.DarkStone.Dark);
        });
        cutout.Add(Oval(0, -14, 48, 21), EraPictures.Marble, 2, 4);
        cutout.Add(Oval(0, -13, 33, 12), EraPictures.Brass, 0, 4);
    }

    static void Coins(Cutout cutout)
    {
        foreach ((int x, int count) in new[] { (-26, 3), (26, 2) })
            for (int k = 0; k < count; k++)
                cutout.Add(RoundBox(x - 20, 28 - k * 13, 40, 13, 5), Palette.Gold, 3, 4);
        Ornament.Coin(cutout, 2, -14, 30, 30, 1.7f);
    }

    static void Arms(Cutout cutout)
    {
        foreach (int side in new[] { -1, 1 }) cutout.At(0, 8, () => Things.Spear(cutout, 50, 40), turn: side * 38, scale: 1.15f);
        cutout.At(0, 2, () => Things.LegionShield(cutout), scale: 2.1f);
    }
}
