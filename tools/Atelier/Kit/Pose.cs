namespace Atelier;

/// <summary>
/// The joints of a figure in degrees: 0 hangs straight down, above 0 swings forward, to the right. A knee bends back, an elbow forward.
/// </summary>
public readonly record struct Pose(Limb NearLeg, Limb FarLeg, Limb NearArm, Limb FarArm, float Lean = 0, float Nod = 0)
{
    static readonly float[] thighs = [30, 19, 4, -13, -27, -16, 12, 31], knees = [4, 14, 8, 5, 22, 56, 62, 26];

    /// <summary>One of the eight frames of a step; in 0 and 4 both feet touch the ground. The far leg is half a step ahead.</summary>
    /// <param name="stride">Longer steps above 1; likewise <paramref name="swing"/> for the arms.</param>
    public static Pose Walk(float frame, float stride = 1, float swing = 1, float lean = 4)
    {
        float arm = MathF.Cos(frame * MathF.PI / 4), bend = MathF.Min(1.1f, stride);
        return new Pose(
            new Limb(Between(thighs, frame) * stride, Between(knees, frame) * bend),
            new Limb(Between(thighs, frame + 4) * stride, Between(knees, frame + 4) * bend),
            new Limb(-24 * arm * swing, 28 + 8 * arm),
            new Limb(20 * arm * swing, 60 - 6 * arm),
            lean, 2.5f * MathF.Sin(frame * MathF.PI / 2 + 0.8f));
    }

    static float Between(float[] frames, float at)
    {
        int frame = (int)MathF.Floor(at);
        return float.Lerp(frames[frame & 7], frames[frame + 1 & 7], at - frame);
    }
}

/// <param name="Upper">Of the thigh or the upper arm.</param>
/// <param name="Bend">Of the knee or the elbow.</param>
public readonly record struct Limb(float Upper, float Bend);
