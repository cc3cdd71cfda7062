using static Atelier.Shape;

namespace Atelier;

/// <summary>One horse, two wheels, and a driver in orange.</summary>
static class Chariot
{
    const float Head = 19;

    /// <summary>Between horse and cart.</summary>
    const float HorseAt = 24;

    /// <summary>Radians of the gallop from one frame to the next: two bounds in the eight frames.</summary>
    const float Pace = MathF.PI / 2;

    public static void Paint(SKCanvas canvas, int frame)
    {
        canvas.Shadow(-2, 0, 60, 8);
        Cutout cutout = new(2.9f, 1.4f);
        float phase = frame * Pace, jolt = 1.3f * MathF.Sin(phase);
        cutout.At(HorseAt, 0, () => Horse.AddTo(cutout, phase));
        cutout.At(-31, jolt - 14, () => Driver().AddTo(cutout, driving), scale: 0.76f);
        cutout.AddLine(Curve(-2, -40 + jolt, 12, -38, HorseAt + Horse.Mouth.X, Horse.Mouth.Y), 2, Palette.Leather.Dark);
        AddCart(cutout);
        // Six spokes look the same after 60 degrees. Less than half of that, and the eye sees them roll forward.
        cutout.At(-35, -14, () => AddWheel(cutout), frame * 22.5f);
        cutout.Paint(canvas);
        canvas.PaintRim(cutout);
    }

    static readonly Pose driving = new(default, default, new Limb(34, 46), new Limb(46, 40), Lean: 6);

    public static Puppet Driver(bool fallen = false) => new()
    {
        Cloth = Palette.Orange,
        Sleeve = Palette.Orange,
        Legs = Palette.DarkWood,
        Face = cutout =>
        {
            Faces.Cheek(cutout, Head);
            Faces.Look(cutout, Head, 18, Palette.BlondHair.Dark, 1.06f, fallen);
            Features.Moustache(cutout, Head, Palette.BlondHair);
            Features.Nose(cutout, Head, Palette.Skin);
        },
        Hat = cutout => Features.Cap(cutout, Head, Palette.Bronze, knob: false),
    };

    public static void AddCart(Cutout cutout)
    {
        cutout.Add(Rod(-20, -20, 10, -24, 4.6f, 4), Palette.Wood, 1, 1.4f, 1.2f);
        Shape body = Blob(-57, -12, -58, -26, -54, -36, -53, -36.5f, -30, -33, -14, -43, -11, -43.5f, -8, -38,
            -10, -12, -11, -11, -34, -9, -56, -11);
        cutout.Add(body, Palette.Orange, 2.4f, 5, inside: canvas =>
        {
            canvas.Pen(Curve(-60, -32, -46, -31, -30, -28, -6, -38), Palette.Gold.Light, 3);
            canvas.Fill(Star(-33, -18, 6.5f, 2.8f, 5), Palette.Gold.Light);
        });
    }

    /// <summary>Round its hub.</summary>
    public static void AddWheel(Cutout cutout)
    {
        cutout.Add(Oval(0, 0, 14, 14), Palette.Wood);
        cutout.AddSpot(Oval(0, 0, 9.8f, 9.8f), Palette.DarkWood.Dark);
        for (int i = 0; i < 3; i++) cutout.AddLine(Line(-10, 0, 10, 0).Turn(60 * i), 2.6f, Palette.Wood.Light);
        cutout.AddSpot(Oval(0, 0, 3.6f, 3.6f), Palette.Gold.Light);
    }
}
