namespace VessarkQV.Game;

/// <summary>How a coin flies to the purse: in a high arc, fast at both ends. Each coin of a burst takes a way of its own.</summary>
/// <param name="Control1">With <paramref name="Control2"/>, what bends the curve. All are points of the panel: up is a smaller Y.</param>
readonly record struct CoinPath(Vector2 Source, Vector2 Control1, Vector2 Control2)
{
    /// <summary>Panel units that lift the arc, so that coins fly over the towers.</summary>
    const float AdditionalBurstLiftPanelUnits = 220;

    /// <summary>Relative speed in the middle of the flight, and how much faster it is at the ends.</summary>
    const float SpeedFloor = 0.32f, SpeedEdgeGain = 1.5f;

    /// <param name="seed">The same burst always looks the same.</param>
    public static CoinPath Of(Vector2 source, int seed, int index, int count)
    {
        uint hash = (uint)seed * 747796405 ^ (uint)index * 2891336453;
        float spread = Math.Min(17 * count + 76, 210), across = (index + 0.5f) / count - 0.5f;
        float side = across * spread + ((hash >> 8 & 255) / 255f - 0.5f) * 18;
        float lift = (hash >> 17 & 63) * 0.85f + 72 + (1 - 2 * Math.Abs(across)) * 24; // The middle ones rise highest.
        return new CoinPath(
            source,
            source + new Vector2(0.55f * side, -1.2f * lift - AdditionalBurstLiftPanelUnits),
            source + new Vector2(1.1f * side, -1.36f * lift - AdditionalBurstLiftPanelUnits));
    }

    /// <param name="time">0 to 1, from leaving to arriving.</param>
    public Vector2 At(float time, Vector2 target) => CubicBezier(Source, Control1, Control2, target, FlightProgress(time));

    /// <summary>How far along the arc a coin is.</summary>
    public static float FlightProgress(float time)
    {
        float t = Math.Clamp(time, 0, 1);
        return (SpeedFloor * t + SpeedEdgeGain * (t - 2 * t * t + 4f / 3 * t * t * t)) / (SpeedFloor + SpeedEdgeGain / 3);
    }

    public static Vector2 CubicBezier(Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3, float t)
    {
        float u = 1 - t;
        return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
    }
}
