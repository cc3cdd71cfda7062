/*
 * Paints the marks that lie over the board and some small signs for the interface. Inked entries
 * collect parts in a Cutout and name the width of its outer line; OnBoard entries paint straight
 * on the canvas. Coordinates run from the centre, so half the stated size is the limit for shapes
 * and their outline together. AddGate is also used by CityKit for a small marker, so its changes
 * reach further than the board.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// What the player must notice on the board: the gate, rings and signs, and what flies. Flying things point to the right.
/// </summary>
static class CityMarks
{
    /// <summary>
    /// The first tone colours the arrow that points to the gate, the second the corners of the
    /// selection ring.
    /// </summary>
    static readonly Tone signal = new(0xFFD36A, 0xFB8B24, 0xDF4A1F), chosen = new(0xFFFFFF, 0xFFE9A6, 0xF2B93B);

    public static IEnumerable<Picture> All =>
    [
        CityPictures.Inked("World/selection_ring", 100, 100, 2.6f, AddCorners),
        CityPictures.OnBoard("World/range_ring", 100, 100, PaintRange, 512),
        CityPictures.Inked("World/spawn_gate", 100, 100, 3.4f, gate => gate.At(0, 0, () => AddGate(gate), scale: 0.96f)),
        CityPictures.Inked("UI/A27_icon_gate_arrow", 50, 50, 2.4f, icon =>
            icon.Add(Poly(0, -21, 20, 2, 9, 2, 9, 20, -9, 20, -9, 2, -20, 2).Rounded(2.5f), signal, 3, 4), 1.6f),
        CityPictures.OnBoard("UI/A17_hp_bar_frame", 60, 10, PaintLifeBar) with { Bleeds = true },
        CityPictures.Inked("UI/A25_icon_level", 40, 40, 3.4f, icon =>
            icon.Add(Star(0, 1, 16, 7.6f, 5).Rounded(1.5f), Palette.Gold, 3, 4), 1.6f),
        CityPictures.Inked("UI/A26_icon_plunder_bag", 70, 70, 3.6f, AddBag, 1.8f),
        CityPictures.Inked("World/projectile_arrow", 30, 10, 1.3f, AddArrow, 0.6f),
        CityPictures.Inked("World/projectile_stone", 22, 22, 2, shot =>
            shot.Add(Blob(-7.6f, -3, -3, -7.6f, 4, -7.2f, 8, -1, 6.2f, 5.4f, 0, 7.6f, -6.2f, 5), Palette.Stone, 2, 4), 0.8f),
        CityPictures.Inked("World/projectile_ice", 22, 22, 1.7f, shot =>
            shot.Add(Poly(9, 0, 1, -5.4f, -8.6f, 0, 1, 5.4f), Palette.Ice, 1.8f, 2.6f), 0.8f),
        CityPictures.Inked("World/projectile_ballista", 45, 10, 1.3f, AddBolt, 0.6f),
    ];

    static void AddCorners(Cutout ring)
    {
        // The upper left corner, with arms 9 thick and 28 long. Turning it about the centre gives
        // the other three, with gaps of 34 between them.
        Shape corner = Poly(-45, -45, -17, -45, -17, -36, -36, -36, -36, -17, -45, -17).Rounded(2.5f);
        for (int turn = 0; turn < 360; turn += 90) ring.Add(corner.Turn(turn), chosen.Base);
    }

    /// <summary>Shown many times larger than it is: a thin line on the very edge, a breath of white inside.</summary>
    static void PaintRange(SKCanvas canvas)
    {
        canvas.Fill(Oval(0, 0, 49.4f, 49.4f), SKColors.White.WithAlpha(26));
        // The line is centred on 49.1 and 1.5 thick, so it ends at 49.85, just inside the cell.
        // The white reaches 49.4, under the line, and leaves no gap.
        canvas.Pen(Oval(0, 0, 49.1f, 49.1f), Livery.Cream.WithAlpha(235), 1.5f);
    }

    /// <summary>
    /// Spans 94 from side to side, which leaves little room for an outline in a cell of 100; the
    /// callers therefore scale it down.
    /// </summary>
    public static void AddGate(Cutout gate)
    {
        // The opening and the two glows inside it all end at y 44; each is smaller and brighter
        // than the one before and must come after it.
        gate.Add(RoundBox(-34, -26, 68, 70, 16), Palette.Rgb(0x2A1216));
        gate.AddSpot(RoundBox(-26, -12, 52, 56, 18), Palette.Rgb(0x6E1D1F));
        gate.AddSpot(RoundBox(-17, 4, 34, 40, 14), Palette.Rgb(0xB5382C));
        // Posts overlap the opening's sides by 4, and the beam then crosses them, leaving their
        // points above it.
        foreach (int x in new[] { -38, 38 }) gate.Add(Poly(x - 8, 45, x - 8, -34, x, -46, x + 8, -34, x + 8, 45), Palette.DarkWood, 2, 4);
        gate.Add(RoundBox(-47, -32, 94, 13, 3), Palette.Wood, 2, 4);
        // One horn is drawn and mirrored. Its root at x 9 lies under the skull, which reaches 13,
        // so the skull has to follow.
        gate.OnBothSides(0, () => gate.Add(Blob(9, -32, 21, -33, 27, -44, 29, -31, 20, -23, 9, -22), Palette.Ivory, 1.6f, 3));
        gate.Add(Blob(-13, -30, -9, -40, 0, -43, 9, -40, 13, -30, 9, -19, 6, -11, -6, -11, -9, -19), Palette.Ivory, 1.6f, 3);
        foreach (int x in new[] { -5, 5 }) gate.AddSpot(Oval(x, -27, 3.8f, 4.4f), Palette.Ink);
        foreach (int x in new[] { -2, 2 }) gate.AddLine(Line(x, -17, x, -13), 1.6f);
    }

    static void PaintLifeBar(SKCanvas canvas)
    {
        canvas.Fill(RoundBox(-30, -5, 60, 10, 3), Palette.Ink);
        // The slot leaves a rim of 4 at the ends and 2 above and below.
        canvas.Fill(Box(-26, -3, 52, 6), Palette.Rgb(0x4B3A3E));
    }

    static void AddBag(Cutout bag)
    {
        bag.Add(Blob(-10, -14, -24, 2, -27, 20, -14, 29, 14, 29, 27, 20, 24, 2, 10, -14), Palette.Leather, 3, 7);
        bag.Add(Blob(-9, -15, -15, -27, -5, -24, 1, -29, 7, -24, 16, -26, 9, -15), Palette.Leather, 2, 3);
        // The band lies over the seam where neck and sack meet, so it is added after both.
        bag.Add(Rod(-11, -14, 11, -14, 7), Palette.Gold, 1.4f, 2);
        Ware.Coin(bag, 0, 10, 11.5f);
    }

    static void AddArrow(Cutout shot)
    {
        // The shaft ends at 7, under the head that begins at 5.5. From -13.4 to 13 the arrow
        // leaves about 2 at each end of its 30 for the outline.
        shot.Add(Rod(-10, 0, 7, 0, 2.4f), Palette.Ivory);
        shot.Add(Poly(13, 0, 5.5f, -3.4f, 5.5f, 3.4f), Palette.Steel, 0.8f, 1);
        shot.Add(Poly(-6, 0, -10, -3.4f, -13.4f, -3.4f, -11.5f, 0, -13.4f, 3.4f, -10, 3.4f), Palette.Red, 0.6f, 0.8f);
    }

    static void AddBolt(Cutout shot)
    {
        shot.Add(Rod(-17, 0, 13, 0, 3), Palette.Wood);
        // The head is notched at x 13, exactly where the shaft ends; move both together. The tips
        // at 20.6 leave 1.9 for the outline.
        shot.Add(Poly(20.6f, 0, 11.5f, -3.2f, 13, 0, 11.5f, 3.2f), Palette.Steel, 0.8f, 1);
        shot.Add(Poly(-12, 0, -16, -3.2f, -20.6f, -3.2f, -18.5f, 0, -20.6f, 3.2f, -16, 3.2f), Palette.Purple, 0.6f, 0.8f);
    }
}
