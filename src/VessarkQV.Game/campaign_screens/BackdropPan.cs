namespace VessarkQV.Game;

/// <summary>Moves the landscape behind three of the pages: it drifts, and rises on the way from the menu to the levels.</summary>
sealed class BackdropPan
{
    const float Seconds = 0.8f;

    readonly List<Backdrop> backdrops = [];
    float from, to, since = Seconds;

    /// <summary>Seconds of drift.</summary>
    public float Time { get; private set; }

    /// <summary>0: as behind the menu, 1: as behind the levels.</summary>
    public float Depth { get; private set; }

    /// <summary>How far the level road was scrolled, in panel units.</summary>
    public float Scrolled { get; set; }

    public void Add(Backdrop backdrop) => backdrops.Add(backdrop);

    /// <summary>Starts from where it is now.</summary>
    public void PanBackdropTo(float depth)
    {
        if (to == depth) return;
        from = Depth;
        to = depth;
        since = 0;
        Tick(0, 0);
    }

    /// <param name="drift">See <see cref="Clock.Drift"/>.</param>
    public void Tick(float dt, float drift)
    {
        dt = Math.Max(dt, 0);
        Time += drift;
        since = Math.Min(since + dt, Seconds);
        Depth = float.Lerp(from, to, Curve(since / Seconds));
        foreach (Backdrop backdrop in backdrops) backdrop.Follow();
    }

    /// <summary>From 0 to 1: leaves slowly and arrives softly.</summary>
    static float Curve(float t)
    {
        ReadOnlySpan<(float Time, float Value, float Slope)> keys =
            [(0, 0, 0), (0.3f, 0.1f, 1), (0.62f, 0.91f, 1.2f), (0.82f, 0.995f, 0.1f), (1, 1, 0)];
        int i = 1;
        while (i < keys.Length - 1 && t > keys[i].Time) i++;
        (float start, float a, float leaving) = keys[i - 1];
        (float end, float b, float arriving) = keys[i];
        float length = end - start, u = Math.Clamp((t - start) / length, 0, 1), v = 1 - u;
        return a + (b - a) * Ease.Smooth(u) + length * u * v * (leaving * v - arriving * u);
    }
}
