/*
 * Draws a galloping horse that faces right, its whole pose worked out from one angle. AddTo moves
 * the origin up to the middle of the body and adds the parts from back to front: far legs, tail,
 * body with girth, near legs, head. Nothing is kept between calls. All movement comes from sines
 * and cosines of the phase plus a constant, so the gallop closes after a full turn.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>Small, white and in a hurry. (0, 0) lies on the ground below its middle.</summary>
static class Horse
{
    static readonly Tone coat = new(0xFFF8E8, 0xEBDCC0, 0xBFA786), hair = new(0xB5793F, 0x8A5429, 0x5C361B);

    /// <summary>Where the reins end.</summary>
    public static readonly SKPoint Mouth = new(23, -57);

    /// <param name="phase">Of its gallop, in radians.</param>
    public static void AddTo(Cutout cutout, float phase)
    {
        float rise = 2.2f * MathF.Sin(phase);
        cutout.At(0, rise - 33, () =>
        {
            // The offsets set the rhythm: the two legs of a pair are 1.1 radians apart, fore and
            // hind legs of one side 2.1.
            AddLeg(cutout, 16, 2, phase + 2.4f, far: true);
            AddLeg(cutout, -14, 2, phase + 0.3f, far: true);
            float swish = 3 * MathF.Sin(phase + 1);
            cutout.Add(Blob(-22, -8, -34, -3, -38 - swish, 12, -32 - swish, 16, -27, 4, -20, 1), hair, 1.2f, 2);
            Shape body = Blob(-24, -9, -10, -12, 4, -13, 10, -25, 16, -32, 26, -25, 22, -8, 23, 4, 15, 11, -2, 8, -18, 10, -26, 2);
            cutout.Add(body, coat, 2.2f, 5, inside: Girth);
            AddLeg(cutout, 19, 4, phase + 3.5f, far: false);
            AddLeg(cutout, -17, 3, phase + 1.4f, far: false);
            // The neck turns at (18.5, -63) above the ground when the rise is 0. Mouth is a fixed
            // point out there and takes no part in the nod, so a head placed elsewhere needs a new
            // Mouth too.
            cutout.At(18.5f, -30, () => AddHead(cutout), 10 + 4 * MathF.Sin(phase + 1), 1.02f);
        });
    }

    static void Girth(SKCanvas canvas)
    {
        canvas.Fill(Box(-4, -20, 6, 40), Palette.Orange.Base);
        canvas.Fill(Box(-5, -20, 1.5f, 40), Palette.Gold.Light);
    }

    static void AddLeg(Cutout cutout, float x, float y, float phase, bool far)
    {
        const float bone = 12.5f;
        // The knee folds only while the leg swings forward: at phase 0 the thigh hangs straight
        // and the bend is 56 degrees, half a turn later it hangs straight again on its way back,
        // with a bend of 12.
        float thigh = 38 * MathF.Sin(phase), bend = 12 + 44 * MathF.Max(0, MathF.Cos(phase));
        SKPoint knee = Below(new SKPoint(x, y), thigh), foot = Below(knee, thigh - bend);
        Tone skin = far ? coat.Dark : coat;
        cutout.Add(Curve([new(x, y), knee, foot]).Tube(9, 5.6f), skin, far ? 0 : 1, 2, 1.2f);
        cutout.Add(Rod(foot.X, foot.Y - 1.4f, foot.X + 2, foot.Y + 2, 7, 7.4f), hair, 0, 1, 1.2f);

        static SKPoint Below(SKPoint joint, float degrees) => OnOval(joint.X, joint.Y, bone, bone, 90 - degrees);
    }

    /// <summary>Round its cheek.</summary>
    static void AddHead(Cutout cutout)
    {
        cutout.Add(Poly(-5, -11, -1, -19, 3, -10), coat, 1, 1.4f, 1.2f);
        cutout.Add(Blob(-9, -6, -3, -12, 5, -11, 11, -4, 17, 3, 16, 9, 9, 10, 1, 6, -6, 6), coat, 1.8f, 3.4f,
            inside: canvas => canvas.Fill(Blob(9, 2, 17, 0, 19, 12, 8, 12), Palette.Fur.Light));
        cutout.AddLine(Curve(5, 7, 8, 3, 11.5f, -2), 2.2f, Palette.Orange.Base);
        cutout.AddSpot(Oval(3.5f, -4.4f, 4.6f, 5), Palette.Ink);
        cutout.AddSpot(Oval(3.5f, -4.4f, 3.6f, 4), Palette.White);
        cutout.AddSpot(Oval(4.5f, -4, 1.9f, 2.3f), Palette.Ink);
        cutout.AddSpot(Oval(4, -5, 0.7f, 0.8f), Palette.White);
        cutout.AddSpot(Oval(13.6f, 4, 1.1f, 1.4f), Palette.Ink);
        cutout.Add(Blob(-8, -12, -2, -17, 1, -12, -5, -4, -8, 8, -14, 17, -15, 6), hair, 1.4f, 2);
    }
}
