namespace VessarkQV.Core;

/// <summary>The counter of gold. It runs to its new value, swells while it does, and highlights the digits that are new.</summary>
public sealed class QVGoldCounterAnimation
{
    public const float Duration = 0.4f, HighlightHold = 0.1f;
    public const string ChangedDigitColorHex = "FFD34E";

    /// <summary>
    /// How much it swells: for a single coin, and at most. A change as large as the reference swells it by 63 % of what lies between.
    /// </summary>
    public const float MinScaleBump = 0.08f, MaxScaleBump = 0.36f, ScaleReferenceDelta = 160;

    /// <summary>The share of the way at which it is largest.</summary>
    public const float ScalePeakProgress = 0.3f;

    readonly RunningNumber number = new(Duration);
    float highlightRemaining;
    float scaleStart = 1, scalePeak = 1;

    public int Current => number.Current;
    public int Target => number.Target;

    /// <summary>What its digits are compared to while the new ones are highlighted; else the number itself.</summary>
    public int Compared => IsHighlighting ? number.Start : Current;
    public bool IsTravelling => number.IsTravelling;
    public bool IsHighlighting => IsTravelling || highlightRemaining > 0;
    public float CurrentScale { get; private set; } = 1;

    public void Reset()
    {
        number.Reset();
        highlightRemaining = 0;
        scaleStart = scalePeak = CurrentScale = 1;
    }

    /// <summary>The first value shows at once. False when the value is not new.</summary>
    public bool SetTarget(int value)
    {
        if (!number.SetTarget(value)) return false;
        highlightRemaining = 0;
        if (!IsTravelling) CurrentScale = 1;
        scaleStart = CurrentScale;
        scalePeak = Math.Max(CurrentScale, 1 + ScaleBumpForChange(Current, value));
        return true;
    }

    /// <summary>True when it may look different now.</summary>
    public bool Advance(float deltaSeconds)
    {
        if (!IsHighlighting || deltaSeconds <= 0) return false;
        if (IsTravelling)
        {
            deltaSeconds = number.Advance(deltaSeconds);
            CurrentScale = IsTravelling ? PulseScale(number.Progress, scaleStart, scalePeak) : 1;
            if (!IsTravelling) highlightRemaining = HighlightHold;
        }
        if (!IsTravelling) highlightRemaining = Math.Max(0, highlightRemaining - deltaSeconds);
        return true;
    }

    public static float ScaleBumpForChange(int from, int to) => from == to
        ? 0
        : MinScaleBump + (MaxScaleBump - MinScaleBump) * (1 - MathF.Exp(-Math.Abs((float)to - from) / ScaleReferenceDelta));

    /// <summary>Up to the peak, then down to 1.</summary>
    public static float PulseScale(float progress, float fromScale, float peakScale) => progress <= ScalePeakProgress
        ? fromScale + (peakScale - fromScale) * Ease.Smooth(progress / ScalePeakProgress)
        : peakScale + (1 - peakScale) * Ease.Smooth((progress - ScalePeakProgress) / (1 - ScalePeakProgress));
}
