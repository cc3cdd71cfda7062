using System.Text;

namespace VessarkQV.Core;

/// <summary>A number that runs to its new value, swells while it does, and shows in gold which of its digits are new.</summary>
public sealed class QVGoldCounterAnimation
{
    public const float Duration = 0.4f, HighlightHold = 0.1f;
    public const string ChangedDigitColorHex = "FFD34E";

    /// <summary>How much it swells: for a single coin, and at most. The reference is what counts as much gold.</summary>
    public const float MinScaleBump = 0.08f, MaxScaleBump = 0.36f, ScaleReferenceDelta = 160;

    /// <summary>The share of the way at which it is largest.</summary>
    public const float ScalePeakProgress = 0.3f;

    bool initialized;
    int start, baseline;
    float elapsed, highlightRemaining;
    float scaleStart = 1, scalePeak = 1;
    string? text;

    public int Current { get; private set; }
    public int Target { get; private set; }
    public bool IsTravelling { get; private set; }
    public bool IsHighlighting => IsTravelling || highlightRemaining > 0;
    public float CurrentScale { get; private set; } = 1;

    /// <summary>With the marks of rich text while digits are highlighted.</summary>
    public string FormattedText => text ??= IsHighlighting ? FormatChangedDigits(Current, baseline) : Current.ToString();

    public void Reset()
    {
        initialized = IsTravelling = false;
        start = baseline = Current = Target = 0;
        elapsed = highlightRemaining = 0;
        scaleStart = scalePeak = CurrentScale = 1;
        text = null;
    }

    /// <summary>The first value is there at once. False: it is the old one.</summary>
    public bool SetTarget(int value)
    {
        if (initialized && value == Target) return false;
        if (!initialized) Current = value;
        initialized = true;
        start = baseline = Current;
        Target = value;
        elapsed = highlightRemaining = 0;
        IsTravelling = value != Current;
        scaleStart = IsTravelling ? CurrentScale : 1;
        scalePeak = IsTravelling ? Math.Max(CurrentScale, 1 + ScaleBumpForChange(Current, value)) : 1;
        CurrentScale = scaleStart;
        text = null;
        return true;
    }

    /// <summary>True: it looks different now.</summary>
    public bool Advance(float deltaSeconds)
    {
        if (!initialized || !IsHighlighting) return false;
        (int Number, bool Marked) before = (Current, IsHighlighting);
        float left = Math.Max(deltaSeconds, 0);
        bool changed = left > 0;
        if (IsTravelling) left = Travel(left);
        if (!IsTravelling) highlightRemaining = Math.Max(0, highlightRemaining - left);
        if (before != (Current, IsHighlighting)) text = null;
        return changed;
    }

    /// <summary>Returns the time that was not needed.</summary>
    float Travel(float seconds)
    {
        float step = Math.Min(seconds, Math.Max(0, Duration - elapsed));
        elapsed += step;
        float progress = elapsed / Duration;
        if (progress < 1)
        {
            Current = InterpolateClamped(start, Target, SCurve(progress));
            CurrentScale = PulseScale(progress, scaleStart, scalePeak);
            return 0;
        }
        Current = Target;
        CurrentScale = 1;
        IsTravelling = false;
        highlightRemaining = HighlightHold;
        return seconds - step;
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

    /// <summary>Starts and ends more gently than <see cref="Ease.Smooth"/>.</summary>
    public static float SCurve(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * t * (t * (6 * t - 15) + 10);
    }

    public static int InterpolateClamped(int from, int to, float progress)
    {
        double value = from + ((double)to - from) * Math.Clamp(progress, 0, 1);
        return (int)Math.Clamp(Math.Round(value, MidpointRounding.AwayFromZero), Math.Min(from, to), Math.Max(from, to));
    }

    /// <summary>Up to the peak, then down to 1.</summary>
    public static float PulseScale(float progress, float fromScale, float peakScale) => progress <= ScalePeakProgress
        ? fromScale + (peakScale - fromScale) * Ease.Smooth(progress / ScalePeakProgress)
        : peakScale + (1 - peakScale) * Ease.Smooth((progress - ScalePeakProgress) / (1 - ScalePeakProgress));
}
