using System.Text;

namespace VessarkQV.Core;

/// <summary>The sum of gold. It runs to its new value, swells while it does, and shows in gold which of its digits are new.</summary>
public sealed class QVGoldCounterAnimation
{
    public const float Duration = 0.4f, HighlightHold = 0.1f;
    public const string ChangedDigitColorHex = "FFD34E";

    /// <summary>How much it swells: for a single coin, and at most. The reference is what counts as much gold.</summary>
    public const float MinScaleBump = 0.08f, MaxScaleBump = 0.36f, ScaleReferenceDelta = 160;

    /// <summary>The share of the way at which it is largest.</summary>
    public const float ScalePeakProgress = 0.3f;

    readonly RunningNumber number = new(Duration);
    float highlightRemaining;
    float scaleStart = 1, scalePeak = 1;
    string? text;

    public int Current => number.Current;
    public int Target => number.Target;
    public bool IsTravelling => number.IsTravelling;
    public bool IsHighlighting => IsTravelling || highlightRemaining > 0;
    public float CurrentScale { get; private set; } = 1;

    /// <summary>With the marks of rich text while digits are highlighted.</summary>
    public string FormattedText => text ??= IsHighlighting ? FormatChangedDigits(Current, number.Start) : Current.ToString();

    public void Reset()
    {
        number.Reset();
        highlightRemaining = 0;
        scaleStart = scalePeak = CurrentScale = 1;
        text = null;
    }

    /// <summary>The first value is there at once. False: it is the old one.</summary>
    public bool SetTarget(int value)
    {
        if (!number.SetTarget(value)) return false;
        highlightRemaining = 0;
        if (!IsTravelling) CurrentScale = 1;
        scaleStart = CurrentScale;
        scalePeak = Math.Max(CurrentScale, 1 + ScaleBumpForChange(Current, value));
        text = null;
        return true;
    }

    /// <summary>True: it may look different now.</summary>
    public bool Advance(float deltaSeconds)
    {
        if (!IsHighlighting || deltaSeconds <= 0) return false;
        int shown = Current;
        if (IsTravelling)
        {
            deltaSeconds = number.Advance(deltaSeconds);
            CurrentScale = IsTravelling ? PulseScale(number.Progress, scaleStart, scalePeak) : 1;
            if (!IsTravelling) highlightRemaining = HighlightHold;
        }
        if (!IsTravelling) highlightRemaining = Math.Max(0, highlightRemaining - deltaSeconds);
        if (shown != Current || !IsHighlighting) text = null;
        return true;
    }

    /// <summary>Both numbers end at the same place: 105 after 95 has a new "1" and a new "0".</summary>
    public static string FormatChangedDigits(int value, int comparison)
    {
        string digits = value.ToString(), old = comparison.ToString();
        StringBuilder marked = new();
        for (int i = 0; i < digits.Length; i++)
        {
            int counterpart = i + old.Length - digits.Length;
            if (counterpart >= 0 && old[counterpart] == digits[i]) marked.Append(digits[i]);
            else marked.Append($"<color=#{ChangedDigitColorHex}>{digits[i]}</color>");
        }
        return marked.ToString();
    }

    public static float ScaleBumpForChange(int from, int to) => from == to
        ? 0
        : MinScaleBump + (MaxScaleBump - MinScaleBump) * (1 - MathF.Exp(-Math.Abs((float)to - from) / ScaleReferenceDelta));

    /// <summary>Up to the peak, then down to 1.</summary>
    public static float PulseScale(float progress, float fromScale, float peakScale) => progress <= ScalePeakProgress
        ? fromScale + (peakScale - fromScale) * Ease.Smooth(progress / ScalePeakProgress)
        : peakScale + (1 - peakScale) * Ease.Smooth((progress - ScalePeakProgress) / (1 - ScalePeakProgress));
}
