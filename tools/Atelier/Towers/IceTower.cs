/*
 * Paints one shaft under three different crowns, all in a frame of the same size. The shaft must
 * come first, since icicles, crystals and snow are laid over its gallery. Within a crown the order
 * gives the depth: what hangs or stands behind is added first, then the crystals, the snow over
 * their feet, and the glint last. Crystal and glint share one tip, worked out from the pixel that
 * the games expect.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// A lighthouse with a crown of crystals. The beam starts at the tip of the leaning one: the games look for it 30 pixels from the left and
/// 265 above the ground, and only in a picture of 119 by 305 pixels.
/// </summary>
static class IceTower
{
    const float PerCell = 128, Width = 119, Height = 305;
    /// <summary>
    /// In units, 100 to every 128 pixels. The constants are floats, so 119 / 2 is 59.5 and this is
    /// about 46.48; whole numbers would lose half a pixel.
    /// </summary>
    const float HalfWidth = Width / 2 / PerCell * 100;

    /// <summary>
    /// From pixels to units about the middle of the lower edge: 30 pixels are 23.44 units, less the
    /// half width makes -23.05. 265 pixels up become -207.03, as y grows downwards.
    /// </summary>
    static readonly SKPoint tip = new(30 / PerCell * 100 - HalfWidth, -265 / PerCell * 100);
    static readonly Tone snow = new(0xFFFFFF, 0xF4FBFF, 0xB9DDF0);

    public static IEnumerable<Picture> Pictures =>
    [
        Picture("tower_ice", AddCrown),
        Picture("tower_ice_deepfreeze", AddDeepCrown),
        Picture("tower_ice_calibration", AddMeasuredCrown),
    ];

    /// <summary>
    /// The rectangle is about 92.97 by 238.28 units, which at 128 pixels to 100 units is the 119 by
    /// 305 that the beam relies on. A crown that needs more room must not widen it.
    /// </summary>
    static Picture Picture(string name, Action<Cutout> addCrown) => Atelier.Picture.OfThing(Tower.Folder + name,
        new SKRect(-HalfWidth, -Height / PerCell * 100, HalfWidth, 0), canvas => Tower.Paint(canvas, (ground, cutout) =>
        {
            AddShaft(ground, cutout);
            addCrown(cutout);
        }), PerCell);

    /// <summary>
    /// The plain tower for a caller that brings its own canvas and cut-out; it sets no frame, so
    /// the pixel place of the tip is then up to the caller.
    /// </summary>
    public static void Paint(SKCanvas ground, Cutout cutout)
    {
        AddShaft(ground, cutout);
        AddCrown(cutout);
    }

    static void AddShaft(SKCanvas ground, Cutout cutout)
    {
        ground.Shadow(4, -22, 38, 17);
        Site site = new(cutout, 0, -24.5f);
        site.Drum(0, 0, 0, 35, 33, 9, Palette.DarkStone, Palette.DarkStone.Light);
        site.Drum(0, 9, 0, 25, 20, 92, Palette.Plaster, inside: side =>
        {
            foreach (float height in new[] { 30f, 52, 74 })
                side.Pen(site.Hoop(0, height, 0, 25 - height * 0.05f, 30, 120), Palette.Plaster.Dark, 1.5f);
            side.Fill(RoundBox(-7, -70, 13, 25, 6.5f), Palette.Blue.Dark);
            side.Fill(RoundBox(-4.6f, -67, 10.6f, 22, 5), Palette.Blue.Base);
        });
        site.Drum(0, 97, 0, 21, 31, 14, Palette.Plaster);
        site.Drum(0, 111, 0, 32, 32, 8, Palette.Gold, Palette.Ice.Light);
    }

    static void AddCrown(Cutout cutout)
    {
        AddIcicle(cutout, -20, 23);
        AddIcicle(cutout, -3, 17);
        AddIcicle(cutout, 15, 27);
        AddCrystals(cutout);
        AddSnow(cutout, -130);
        AddGlint(cutout);
    }

    /// <summary>Freezes the enemy: frost has overgrown it from the foot to the top.</summary>
    static void AddDeepCrown(Cutout cutout)
    {
        foreach ((float x, float length) in new[] { (-25f, 26f), (-13, 44), (0, 27), (13, 50), (25, 30) }) AddIcicle(cutout, x, length);
        // These three go in before the usual crystals and so stand behind them; the snow at -130
        // then hides all their feet.
        Things.Crystal(cutout, -18, -137, -39, -176, 19, Palette.Ice);
        Things.Crystal(cutout, 6, -140, 16, -206, 24, Palette.Ice);
        Things.Crystal(cutout, 20, -138, 40, -168, 17, Palette.Ice);
        AddCrystals(cutout);
        AddSnow(cutout, -130);
        Things.Crystal(cutout, -22, -13, -35, -40, 15, Palette.Ice);
        Things.Crystal(cutout, 23, -13, 36, -46, 17, Palette.Ice);
        AddSnow(cutout, -12);
        AddGlint(cutout);
    }

    /// <summary>Helps its neighbours to hit where it hurts: a measuring ring turns round the crystals.</summary>
    static void AddMeasuredCrown(Cutout cutout)
    {
        AddIcicle(cutout, -20, 23);
        AddIcicle(cutout, 15, 27);
        // The far half of the ring goes in before the crystals and the near half after them, so
        // that it seems to pass round them.
        AddRing(cutout, 180, 360);
        AddCrystals(cutout);
        AddSnow(cutout, -130);
        AddRing(cutout, 0, 180);
        AddGlint(cutout);
    }

    static void AddRing(Cutout cutout, float from, float to) => cutout.At(1, -163, () =>
    {
        cutout.Add(Arc(0, 0, 37, 13, from, to).Tube(6.4f, 6.4f), Palette.Gold, 1.4f, 2);
        // Only the near half, which starts at 0, carries the red bead; without this it would be
        // added twice.
        if (from > 0) return;
        cutout.Add(Oval(-14, 12, 6.5f, 6.5f), Palette.Red, 1.6f, 2.4f);
    }, -12);

    /// <summary>
    /// The leaning crystal takes its point from the shared tip. Move that only together with the
    /// place where the games start the beam.
    /// </summary>
    static void AddCrystals(Cutout cutout)
    {
        Things.Crystal(cutout, 15, -143, 34, -190, 21, Palette.Ice);
        Things.Crystal(cutout, -6, -137, tip.X, tip.Y, 31, Palette.Ice);
        Things.Crystal(cutout, 9, -135, 14, -176, 19, Palette.Ice);
    }

    static void AddGlint(Cutout cutout) => cutout.AddSpot(Star(tip.X, tip.Y, 17, 2.7f, 4), Palette.White);

    /// <summary>Hangs from the gallery's rim.</summary>
    static void AddIcicle(Cutout cutout, float x, float length)
    {
        // Follows the front of the gallery's rim, an ellipse 32 wide to each side: x = 0 gives
        // -118.4 and x = 25 about -125. Beyond 32 the root is of a negative number and the result
        // is NaN.
        float top = -136 + MathF.Sqrt(1 - x * x / (32 * 32)) * 17.6f;
        cutout.Add(Poly(x - 6.5f, top, x + 6.5f, top, x + 1, top + length + 2), Palette.Ice, 1.8f, 3, 1.3f);
    }

    /// <summary>A wreath of it, as wide as the gallery.</summary>
    static void AddSnow(Cutout cutout, float y) => cutout.Add(Blob(-29, -5, -21, -13, -9, -8, 3, -15, 14, -8, 25, -13, 30, -4, 16, 4,
        0, 6.5f, -18, 4).Move(0, y), snow, 0, 4);
}
