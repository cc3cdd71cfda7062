namespace VessarkQV.Core;

/// <summary>A number on its way to a new value. It sets off and arrives gently, and takes the same time for any distance.</summary>
sealed class RunningNumber(float duration)
{
    bool initialized;
    float elapsed;

    /// <summary>Where it set off.</summary>
    public int Start { get; private set; }
    public int Current { get; private set; }
    public int Target { get; private set; }
    public bool IsTravelling { get; private set; }

    /// <summary>The share of the time that has passed.</summary>
    public float Progress => elapsed / duration;

    public void Reset()
    {
        initialized = IsTravelling = false;
        Start = Current = Target = 0;
        elapsed = 0;
    }

    /// <summary>The first value is there at once. False: it is the old one.</summary>
    public bool SetTarget(int value)
    {
        if (initialized && value == Target) return false;
        if (!initialized) Current = value;
        initialized = true;
        Start = Current;
        Target = value;
        elapsed = 0;
        IsTravelling = value != Current;
        return true;
    }

    /// <summary>Returns the time that it did not need.</summary>
    public float Advance(float seconds)
    {
        float left = duration - elapsed;
        if (!IsTravelling) return seconds;
        if (seconds >= left)
        {
            Current = Target;
            elapsed = duration;
            IsTravelling = false;
            return seconds - left;
        }
        elapsed += seconds;
        Current = InterpolateClamped(Start, Target, SCurve(Progress));
        return 0;
    }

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
}
