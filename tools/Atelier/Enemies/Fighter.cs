namespace Atelier;

/// <summary>An enemy on two legs: how he is dressed and how he moves.</summary>
/// <param name="Dress">Makes the figure for a frame of his walk; most look the same in all.</param>
sealed record Fighter(Func<float, Puppet> Dress)
{
    /// <summary>As large as the others at 1.</summary>
    public float Size { get; init; } = 1;

    /// <summary>
    /// Double steps in the eight frames, which take a second: as many as his speed asks for, so that his feet do not slide.
    /// </summary>
    public int Steps { get; init; } = 2;

    // How he walks: see Pose.Walk.
    public float Stride { get; init; } = 1;
    public float Swing { get; init; } = 1;
    public float Lean { get; init; } = 4;

    /// <summary>Units between ground and feet at the height of each bound; 0: one foot always stands.</summary>
    public float Leap { get; init; }

    /// <summary>What his arms do instead of swinging.</summary>
    public Func<Pose, float, Pose>? Gesture { get; init; }

    /// <summary>A giant has a heavier contour.</summary>
    /// <param name="thinner">Units that it loses.</param>
    public static Cutout NewCutout(float size, float thinner = 0) =>
        size > 1.4f ? new Cutout(3.6f - thinner, 1.8f) : new Cutout(2.8f - thinner, 1.4f);

    public void PaintWalk(SKCanvas canvas, int frame)
    {
        Puppet puppet = Dress(frame);
        canvas.Shadow(0, 0, (puppet.Chest * 0.42f + 11) * Size, 7.5f * MathF.Sqrt(Size));
        Cutout cutout = NewCutout(Size);
        AddTo(cutout, frame);
        cutout.Paint(canvas);
        canvas.PaintRim(cutout, Size);
    }

    /// <summary>Standing on (0, 0).</summary>
    public void AddTo(Cutout cutout, int frame)
    {
        Pose pose = Pose.Walk(frame * Steps, Stride, Swing, Lean);
        if (Gesture != null) pose = Gesture(pose, frame);
        float up = Leap * MathF.Max(0, MathF.Cos(frame * Steps * MathF.PI / 2));
        cutout.At(0, -up, () => Dress(frame).AddTo(cutout, pose), scale: Size);
    }
}
