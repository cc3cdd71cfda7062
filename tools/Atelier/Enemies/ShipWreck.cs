using static Atelier.Shape;

namespace Atelier;

/// <summary>How the galley goes down: bow first, and all that stays is foam and what floats.</summary>
static class ShipWreck
{
    // Degrees, units below the waterline, and half the width of the foam, for each of the twelve frames.
    static readonly float[] turns = [0, 1, 3, 6, 10, 14, 18, 21, 23, 24, 25, 25];
    static readonly float[] depths = [0, 4, 10, 20, 36, 58, 88, 124, 166, 212, 262, 320];
    static readonly float[] foams = [172, 176, 178, 176, 168, 156, 142, 122, 100, 76, 56, 40];

    static readonly SKColor foam = Palette.Rgb(0xF2F9FA).WithAlpha(225), trouble = Palette.Rgb(0xDDEEF4).WithAlpha(150);

    public static void Paint(SKCanvas canvas, int frame)
    {
        float reach = foams[frame];
        canvas.Fill(Oval(4, -4, reach, 14), trouble);
        canvas.Within(AboveWater(frame), visible =>
        {
            Cutout cutout = new(3.8f, 1.7f);
            cutout.At(0, depths[frame], () => Transport.AddShip(cutout, frame * 0.9f, hasCrew: frame < 3), turns[frame]);
            cutout.Paint(visible);
            visible.PaintRim(cutout, 1.5f);
        });
        canvas.Fill(Surf(reach, frame), foam);
        AddSplashes(canvas, frame);
        // The last things go under one by one before the picture ends.
        Cutout flotsam = new(2.2f, 1.3f);
        AddFlotsam(flotsam, frame);
        canvas.Faded(Math.Clamp((12 - frame) / 4f, 0, 1), flotsam.Paint);
    }

    static Shape AboveWater(int frame) => new([new(-190, -400), new(190, -400), .. Waves(190, frame).Reverse()]);

    static Shape Surf(float reach, int frame)
    {
        SKPoint[] crest = Waves(reach, frame);
        return Blob([.. crest, new(reach * 0.7f + 4, 7), new(4, 9), new(4 - reach * 0.7f, 7)]);
    }

    /// <summary>The uneven line where water begins, from left to right.</summary>
    static SKPoint[] Waves(float reach, int frame)
    {
        SKPoint[] points = new SKPoint[15];
        for (int i = 0; i < points.Length; i++)
        {
            float across = i / 7f - 1;
            float up = 3 * (1 - across * across) + 2.2f * Noise.Of(i + frame * 31, 5);
            points[i] = new SKPoint(4 * (1 - MathF.Abs(across)) + reach * across, -up);
        }
        return points;
    }

    /// <summary>Drops that fly up where the hull breaks through the water, highest in the middle of it all.</summary>
    static void AddSplashes(SKCanvas canvas, int frame)
    {
        float force = MathF.Sin(MathF.PI * (frame + 1) / 13);
        for (int i = 0; i < 12; i++)
        {
            float across = i / 5.5f - 1 + 0.07f * Noise.Of(i + frame * 7, 6);
            float height = force * (14 + 13 * Noise.Of(i + frame * 13, 9)), radius = 2.4f + 1.6f * Noise.Of(i, 4);
            canvas.Fill(Oval(4 + 0.92f * across * foams[frame], -4 - height, radius, radius * 1.2f), foam);
        }
    }

    static void AddFlotsam(Cutout cutout, int frame)
    {
        if (frame < 3) return;
        float drift = (frame - 3) * 3.2f, bob = 1.6f * MathF.Sin(frame * 1.7f);
        Swimmer(-96 - drift, bob);
        Swimmer(104 + drift, -bob);
        cutout.At(46 + drift, -bob, () => cutout.Add(RoundBox(-20, -3, 40, 7, 2), Palette.Wood, 1, 2), 5);
        cutout.At(-40 - drift, bob, () => cutout.At(SKMatrix.CreateScale(1, 0.45f), Shield));

        void Shield() => Gear.RoundShield(cutout, 13.5f, Palette.Red, Palette.Gold);

        void Swimmer(float x, float y) => cutout.At(x, y - 7, () =>
        {
            const float head = 12;
            cutout.Add(Oval(0, 0, head, head * 0.95f), Palette.Skin, 0, 3);
            Faces.Look(cutout, head, -16);
            Features.Moustache(cutout, head, Palette.RedHair);
            Features.Nose(cutout, head, Palette.Skin);
            cutout.AddSpot(Blob(-20, 5, -8, 3, 0, 6, 9, 3, 20, 6, 12, 12, -12, 12), foam.WithAlpha(255));
        });
    }
}
