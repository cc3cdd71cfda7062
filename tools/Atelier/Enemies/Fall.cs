using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// How an enemy on two legs goes down in twelve frames: he is struck, he falls, he lies still and pales, since the fallen must not compete
/// with the living. What makes each fall his own are the numbers.
/// </summary>
/// <param name="Dress">Makes the figure for a frame, without what he has lost by then.</param>
sealed record Fall(Func<int, Puppet> Dress)
{
    public const int Frames = 12;

    public float Size { get; init; } = 1;

    /// <summary>Degrees, clockwise, for each frame: below 0 he falls on his back. The last one lasts.</summary>
    public required float[] Turns { get; init; }

    /// <summary>Units above the ground for each frame.</summary>
    public float[] Hops { get; init; } = [0];

    /// <summary>Units to the right for each frame.</summary>
    public float[] Ways { get; init; } = [0];

    /// <summary>1: he topples about his feet; 0: about his middle.</summary>
    public float Grip { get; init; }

    /// <summary>Half of what he measures from back to front, which is his height when he lies.</summary>
    public float HalfDepth { get; init; } = 20;

    const float HalfHeight = 45;

    /// <summary>The frame in which he hits the ground.</summary>
    public int Landing { get; init; } = 5;

    // Joints when he dies, when he is thrown about, and when all is over.
    public Pose Standing { get; init; } = Pose.Walk(0);
    public Pose Struck { get; init; } = new(new Limb(38, 30), new Limb(50, 40), new Limb(-90, 20), new Limb(100, 20), Lean: -4);
    public Pose Resting { get; init; } = new(new Limb(8, 30), new Limb(13, 40), new Limb(6, 6), new Limb(8, 20), Lean: -4);

    public Loose[] Losses { get; init; } = [];

    public void Paint(SKCanvas canvas, int frame)
    {
        float rest = Math.Clamp((frame - Landing - 1) / 4f, 0, 1), turn = At(Turns, frame);
        (float sin, float cos) = MathF.SinCos(turn * MathF.PI / 180);
        float x = At(Ways, frame) + Grip * HalfHeight * Size * sin;
        float up = Size * (HalfHeight * MathF.Abs(cos) + HalfDepth * MathF.Abs(sin)) + At(Hops, frame);

        canvas.Shadow(x, 0, (26 + 20 * MathF.Abs(sin)) * Size, 7.5f * MathF.Sqrt(Size));
        Cutout cutout = Fighter.NewCutout(Size, thinner: rest);
        foreach (Loose thing in Losses.Where(thing => !thing.InFront)) thing.AddTo(cutout, frame);
        cutout.At(x, -up, () => cutout.At(0, HalfHeight * Size, () => Dress(frame).AddTo(cutout, PoseAt(frame)), scale: Size), turn);
        foreach (Loose thing in Losses.Where(thing => thing.InFront)) thing.AddTo(cutout, frame);
        canvas.Faded(1 - 0.3f * rest, faded =>
        {
            cutout.Paint(faded);
            faded.PaintRim(cutout, Size);
        });
        PaintDust(canvas, x, frame - Landing, Size);
    }

    Pose PoseAt(int frame) => frame < Landing - 1
        ? Mix(Standing, Struck, Math.Clamp(frame / 3f, 0, 1))
        : Mix(Struck, Resting, Math.Clamp((frame - Landing + 2) / 3f, 0, 1));

    /// <summary>Clouds that fly apart where something heavy has hit the ground.</summary>
    /// <param name="age">Frames since then.</param>
    public static void PaintDust(SKCanvas canvas, float x, int age, float size = 1)
    {
        if (age is < 0 or > 2) return;
        SKColor dust = Palette.Rgb(0xF1E2BF).WithAlpha((byte)(230 - 60 * age));
        foreach (int side in new[] { -1, 1 })
            for (int i = 0; i < 4; i++)
            {
                float away = side * (26 + 7 * i + 5 * age), up = 1 + (3 - i) * (1.5f + 2 * age);
                float radius = 7.5f - 1.2f * i - 1.4f * age + 1.5f * Noise.Of(i, 8);
                canvas.Fill(Oval(x + away * size, -up * size, radius * size, radius * 0.85f * size), dust);
            }
    }

    static float At(float[] frames, int frame) => frames[Math.Min(frame, frames.Length - 1)];

    static Pose Mix(Pose from, Pose to, float share)
    {
        return new Pose(
            Joint(from.NearLeg, to.NearLeg), Joint(from.FarLeg, to.FarLeg),
            Joint(from.NearArm, to.NearArm), Joint(from.FarArm, to.FarArm),
            float.Lerp(from.Lean, to.Lean, share), float.Lerp(from.Nod, to.Nod, share));

        Limb Joint(Limb a, Limb b) => new(float.Lerp(a.Upper, b.Upper, share), float.Lerp(a.Bend, b.Bend, share));
    }
}
