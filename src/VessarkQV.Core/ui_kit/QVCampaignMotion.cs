namespace VessarkQV.Core;

/// <summary>How buttons, rows and crests move on all pages. Times are seconds, scales and tints are factors, 1 at rest.</summary>
public static partial class QVCampaignMotion
{
    public const float PressScale = 0.96f, PressTint = 0.88f, PressSeconds = 0.07f;
    public const float ReleaseSeconds = 0.14f, ReleaseOvershoot = 0.03f;
    public const float SocketBounceSeconds = 0.34f, SocketBounceSwell = 0.16f;
    public const float CarryFlightSeconds = 0.3f, CarryFlightArc = 0.14f, CarryDropRise = 150, CarryDropSeconds = 0.2f;

    /// <summary>Rows of a page come in one after another, and rise while they do; all of them within the budget.</summary>
    public const float EntranceSeconds = 0.22f, EntranceStagger = 0.045f, EntranceRise = 26, EntranceBudget = 0.42f;
    public const float CrestBreathSeconds = 5.5f, CrestBreathAmount = 0.015f;

    public static float EaseOut(float t) => Ease.Out(t, 3);

    /// <summary>The scale of what is held down.</summary>
    public static float PressCurve(float heldSeconds) => 1 - (1 - PressScale) * EaseOut(heldSeconds / PressSeconds);

    /// <summary>Back from the scale at which it was let go, a little beyond rest, and to rest.</summary>
    public static float ReleaseCurve(float sinceSeconds, float fromScale)
    {
        const float Peak = 0.55f, Top = 1 + ReleaseOvershoot;
        float t = sinceSeconds / ReleaseSeconds;
        if (t >= 1) return 1;
        return t <= Peak ? fromScale + (Top - fromScale) * EaseOut(t / Peak) : Top - ReleaseOvershoot * EaseOut((t - Peak) / (1 - Peak));
    }

    public static bool ReleaseActive(float sinceSeconds) => sinceSeconds < ReleaseSeconds;

    /// <summary>A tower that lands in its slot swells once.</summary>
    public static float SocketBounce(float sinceSeconds)
    {
        const float Peak = 0.34f;
        float t = sinceSeconds / SocketBounceSeconds;
        if (t >= 1) return 1;
        return 1 + SocketBounceSwell * (t <= Peak ? EaseOut(t / Peak) : 1 - EaseOut((t - Peak) / (1 - Peak)));
    }

    public static bool SocketBounceActive(float sinceSeconds) => sinceSeconds < SocketBounceSeconds;

    /// <summary>How much of a curve's start, of the point that bends it and of its end is in the place after a share of the way.</summary>
    public static void CarryFlightWeights(float u, out float w0, out float w1, out float w2)
    {
        u = Math.Clamp(u, 0, 1);
        w0 = (1 - u) * (1 - u);
        w1 = 2 * u * (1 - u);
        w2 = u * u;
    }

    public static float CarryFlightEase(float t) => Ease.In(t, 3);

    public static float CarryDropEase(float t) => EaseOut(t);

    /// <summary>The time from one row to the next; many rows have to hurry.</summary>
    public static float StaggerFor(int rowCount) =>
        rowCount < 2 ? 0 : Math.Min(EntranceStagger, (EntranceBudget - EntranceSeconds) / (rowCount - 1));

    public static float EntranceProgress(int index, int rowCount, float elapsedSeconds) =>
        EaseOut((elapsedSeconds - index * StaggerFor(rowCount)) / EntranceSeconds);

    public static float EntranceDuration(int rowCount) => rowCount <= 0 ? 0 : StaggerFor(rowCount) * (rowCount - 1) + EntranceSeconds;

    public static float CrestBreath(float seconds) =>
        (float)(1 + CrestBreathAmount / 2 * (1 - Math.Cos(2 * Math.PI * seconds / CrestBreathSeconds)));
}
