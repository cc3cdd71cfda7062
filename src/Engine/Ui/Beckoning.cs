namespace Engine;

/// <summary>What waits for a tap swells and sinks gently, again and again, all of it together.</summary>
public static class Beckoning
{
    const double Seconds = 1.4;

    /// <summary>The size at this moment.</summary>
    /// <param name="swelling">By which share it is larger at most.</param>
    public static Vector2 Scale(float swelling) => new(1 + swelling * (float)Math.Sin(Clock.Now / Seconds % 1 * Math.Tau));
}
