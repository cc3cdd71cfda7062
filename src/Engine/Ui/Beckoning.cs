namespace Engine;

/// <summary>What waits for a tap swells gently now and then, all of it together.</summary>
public static class Beckoning
{
    /// <summary>In between it rests, and it moves in steps: whatever moves has to be painted anew with all that lies under it.</summary>
    const double Every = 2.4, Seconds = 0.9, StepsPerSecond = 30;

    /// <summary>The size at this moment.</summary>
    /// <param name="swelling">By which share it is larger at most.</param>
    public static Vector2 Scale(float swelling)
    {
        double way = Math.Min(Math.Floor(Clock.Now % Every * StepsPerSecond) / StepsPerSecond / Seconds, 1);
        return new Vector2(1 + swelling * (float)(1 - Math.Cos(way * Math.Tau)) / 2);
    }
}
