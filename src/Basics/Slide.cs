namespace Basics;

/// <summary>Something that goes in and out: its value is on the way to 1 or to 0, at an even pace.</summary>
/// <example><c>fade.Go(shown); if (fade.Advance(dt)) row.Style.Opacity = Ease.Smooth(fade.Value);</c></example>
/// <param name="seconds">For the whole way; with 0 it jumps.</param>
public sealed class Slide(float seconds, bool on = false)
{
    public float Seconds = seconds;

    /// <summary>Where it goes, or is.</summary>
    public bool On { get; private set; } = on;

    public float Value { get; private set; } = on ? 1 : 0;

    public bool Arrived => Value == Target;

    float Target => On ? 1 : 0;

    /// <summary>Calling it again changes nothing.</summary>
    public void Go(bool on, bool atOnce = false)
    {
        On = on;
        if (atOnce) Value = Target;
    }

    /// <summary>Lets time pass. True: the value is another one now.</summary>
    public bool Advance(float dt)
    {
        if (Arrived) return false;
        Value = Seconds > 0 ? Ease.Toward(Value, Target, Math.Max(dt, 0) / Seconds) : Target;
        return true;
    }
}
