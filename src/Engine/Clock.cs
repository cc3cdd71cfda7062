namespace Engine;

/// <summary>Time as the games see it. It moves once a frame, at its very beginning.</summary>
public static class Clock
{
    /// <summary>Seconds of the last frame: 0 in the first one, never clamped.</summary>
    public static float Delta { get; private set; }
    public static float SmoothDelta { get; private set; }

    /// <summary>The sum of all <see cref="Delta"/>.</summary>
    public static double Now { get; private set; }

    /// <summary>A stopwatch that also runs while the window is away.</summary>
    public static double Real => throw new NotImplementedException();
    public static int Frame { get; private set; }

    /// <summary>With n above 0 every frame lasts exactly 1/n s, however long it takes to draw.</summary>
    public static int FixedRate { get; set; }

    /// <summary>Local time with its offset.</summary>
    public static DateTimeOffset Wall => throw new NotImplementedException();
}
