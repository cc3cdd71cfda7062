namespace VessarkObrent.Game;

/// <summary>How an enemy falls with only one picture: the shot throws it over backwards, and it lies for a moment.</summary>
static class Tumble
{
    public const float Seconds = 0.55f;

    /// <summary>When the dust rises in which the enemy vanishes.</summary>
    public const float DustSeconds = 0.42f;

    const float AirSeconds = 0.36f;

    /// <summary>In cells.</summary>
    const float Reach = 0.5f, Height = 0.42f, Ground = -0.16f;

    /// <summary>Degrees: over its head and onto its back.</summary>
    const float Turn = 270;

    public static Vector3 Offset(float age, bool looksLeft)
    {
        float way = Math.Min(age / AirSeconds, 1);
        return new Vector3((looksLeft ? Reach : -Reach) * way, Height * 4 * way * (1 - way) + Ground * way, 0);
    }

    public static float Angle(float age, bool looksLeft) => (looksLeft ? -Turn : Turn) * Math.Min(age / AirSeconds, 1);

    public static float Opacity(float age) => Math.Clamp((Seconds - age) / (Seconds - DustSeconds), 0, 1);
}
