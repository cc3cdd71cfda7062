namespace VessarkQV.Core;

/// <summary>The counter of experience. It runs to its new value, swells, dips and settles.</summary>
public sealed class QVXpCounterAnimation
{
    public const float Duration = 0.4f;
    public const float PeakScale = 1.18f, DipScale = 0.94f;

    /// <summary>The shares of the way at which it is largest and smallest.</summary>
    public const float PeakProgress = 0.26f, DipProgress = 0.64f;

    readonly RunningNumber number = new(Duration);

    public int Current => number.Current;
    public int Target => number.Target;
    public bool IsTravelling => number.IsTravelling;
    public float CurrentScale { get; private set; } = 1;

    public void Reset()
    {
        number.Reset();
        CurrentScale = 1;
    }

    /// <summary>The first value shows at once. False when the value is not new.</summary>
    public bool SetTarget(int value)
    {
        if (!number.SetTarget(value)) return false;
        if (!IsTravelling) CurrentScale = 1;
        return true;
    }

    /// <summary>True when it looks different now.</summary>
    public bool Advance(float deltaSeconds)
    {
        if (!IsTravelling || deltaSeconds <= 0) return false;
        number.Advance(deltaSeconds);
        CurrentScale = IsTravelling ? BounceScale(number.Progress) : 1;
        return true;
    }

    public static float BounceScale(float progress)
    {
        if (progress <= PeakProgress) return 1 + (PeakScale - 1) * Ease.Smooth(progress / PeakProgress);
        return progress <= DipProgress
            ? PeakScale + (DipScale - PeakScale) * Ease.Smooth((progress - PeakProgress) / (DipProgress - PeakProgress))
            : DipScale + (1 - DipScale) * Ease.Smooth((progress - DipProgress) / (1 - DipProgress));
    }
}
