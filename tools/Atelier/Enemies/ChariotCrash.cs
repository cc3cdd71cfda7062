/*
 * Paints the end of the chariot as three things that part: the horse runs off to the right and
 * fades, the cart tips over and loses a wheel, and a Fall paints the driver's flight. Paint
 * settles which of them covers which. Landing times both the driver's impact and the paling of the
 * cart, so that the two pale together.
 */
namespace Atelier;

/// <summary>A wheel comes off, the driver is thrown out, and the horse gets free.</summary>
static class ChariotCrash
{
    const int Landing = 6;

    /// <summary>Degrees of the cart for each frame.</summary>
    static readonly float[] tilts = [0, -6, -14, -20, -14, -17, -15];

    static readonly Loose wheel = new(Chariot.AddWheel, 1, 7) { Start = new(-35, -14), End = new(-110, -14), Arc = 6, EndTurn = -420 };

    static readonly Fall driver = new(frame => Chariot.Driver(fallen: frame >= Landing))
    {
        Size = 0.76f,
        Turns = [6, 20, 50, 100, 160, 220, 264, 276, 270],
        HalfDepth = 18,
        Hops = [14, 28, 40, 38, 26, 12, 2, 5, 0],
        Ways = [-31, -24, -10, 6, 22, 36, 46, 52, 56],
        Landing = Landing,
    };

    public static void Paint(SKCanvas canvas, int frame)
    {
        // Rest goes from 0 in frame 7 to 1 in frame 11, as in Fall.Paint; away reaches 1 in frame
        // 8, and the horse is gone.
        float rest = Math.Clamp((frame - Landing - 1) / 4f, 0, 1), away = Math.Clamp((frame - 3) / 5f, 0, 1);
        canvas.Shadow(-36, 0, 32, 7);
        if (away < 1) canvas.Faded(1 - away, faded => PaintHorse(faded, frame));
        // At first the cart still hides his legs.
        if (frame < 2) driver.Paint(canvas, frame);

        Cutout cart = new(2.9f - rest, 1.4f);
        float tilt = tilts[Math.Min(frame, tilts.Length - 1)];
        // The inner shift undoes the outer one, so the cart turns about (-12, -6) and not about
        // the origin.
        cart.At(-12, -6, () => cart.At(12, 6, () => Chariot.AddCart(cart)), tilt);
        if (frame < 1) cart.At(-35, -14, () => Chariot.AddWheel(cart));
        wheel.AddTo(cart, frame);
        canvas.Faded(1 - 0.3f * rest, cart.Paint);
        if (frame >= 2) driver.Paint(canvas, frame);
    }

    static void PaintHorse(SKCanvas canvas, int frame)
    {
        float x = 24 + frame * 9;
        canvas.Shadow(x, 0, 34, 7);
        Cutout cutout = new(2.9f, 1.4f);
        cutout.At(x, 0, () => Horse.AddTo(cutout, frame * MathF.PI / 2));
        cutout.Paint(canvas);
        canvas.PaintRim(cutout);
    }
}
