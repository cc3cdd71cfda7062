using System.Diagnostics;

namespace Engine;

/// <summary>Time as the games see it. It moves once a frame, at its very beginning.</summary>
public static class Clock
{
    /// <summary>Runs on between frames; null in tests, where only frames make time pass.</summary>
    static Stopwatch? watch;
    static DateTimeOffset? wall;
    static double wallSetAt, leftOut;

    /// <summary>Where the processor draws, what drifts waits for so many seconds: two frames, even if they come early.</summary>
    const float LeastDrift = 1.5f / 60;
    static float waiting;

    /// <summary>Seconds of the last frame: 0 in the first one, never clamped.</summary>
    public static float Delta { get; private set; }

    /// <summary>
    /// <see cref="Delta"/> for what only drifts behind a page. Where the processor draws, every other frame has 0, and the next one both:
    /// such motion repaints the whole screen, and 30 times a second are enough for it.
    /// </summary>
    public static float Drift { get; private set; }

    /// <summary>A running average of <see cref="Delta"/>, for display.</summary>
    public static float SmoothDelta { get; private set; }

    /// <summary>The sum of all <see cref="Delta"/>.</summary>
    public static double Now { get; private set; }

    /// <summary>A stopwatch that also runs while the window is away.</summary>
    public static double Real => watch?.Elapsed.TotalSeconds - leftOut ?? Now;

    /// <summary>1 in the first frame, 0 before it.</summary>
    public static int Frame { get; private set; }

    /// <summary>With n above 0 every frame lasts exactly 1/n s, however long it takes to draw.</summary>
    public static int FixedRate { get; set; }

    /// <summary>Local time with its offset.</summary>
    public static DateTimeOffset Wall
    {
        get => wall?.AddSeconds(Real - wallSetAt) ?? DateTimeOffset.Now;
        internal set
        {
            wall = value;
            wallSetAt = Real;
        }
    }

    /// <summary>All times start at 0 again, <see cref="Real"/> included.</summary>
    internal static void Reset(bool runs)
    {
        watch = runs ? Stopwatch.StartNew() : null;
        wall = null;
        leftOut = 0;
        Delta = 0;
        Drift = 0;
        waiting = 0;
        SmoothDelta = 0;
        Now = 0;
        Frame = 0;
        FixedRate = 0;
    }

    /// <summary>For so long the system let no frame begin. Neither the next one nor <see cref="Real"/> counts it.</summary>
    internal static void LeaveOut(double seconds) => leftOut += seconds;

    /// <summary>Begins the next frame, this many seconds after the last one.</summary>
    internal static void Move(double seconds)
    {
        Frame++;
        if (FixedRate > 0) seconds = 1.0 / FixedRate;
        if (Frame == 1) seconds = 0;
        Now += seconds;
        Delta = (float)seconds;
        waiting += Delta;
        Drift = !Screen.DrawnByProcessor || waiting >= LeastDrift ? waiting : 0;
        waiting -= Drift;
        SmoothDelta = Frame <= 2 ? Delta : SmoothDelta + (Delta - SmoothDelta) * 0.1f;
    }
}
