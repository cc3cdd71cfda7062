namespace VessarkObrent.Game;

/// <summary>
/// A building comes down on its cell: it is squashed, stretches a little too far, and stands. An improved building hops first.
/// </summary>
sealed class Jolt
{
    const float AirSeconds = 0.1f, HopSeconds = 0.2f, GroundSeconds = 0.34f;

    /// <summary>In cells.</summary>
    const float DropHeight = 0.5f, HopHeight = 0.28f;

    /// <summary>The share of the time on the ground after which it is longest.</summary>
    const float Peak = 0.38f;

    /// <summary>Seconds. A longer frame counts as this long, so that the movement is seen after a hitch too.</summary>
    const float LongestStep = 0.1f;

    static readonly Vector2 squashed = new(1.15f, 0.84f), stretched = new(0.96f, 1.07f);

    /// <summary>Seconds since it touched the ground; below 0 in the air.</summary>
    float age = GroundSeconds;

    public bool IsHop { get; private set; }
    public bool IsOver => age >= GroundSeconds;

    /// <summary>0 while it is in the air, 1 when it stands.</summary>
    public float Way => Math.Max(age / GroundSeconds, 0);

    public void Drop()
    {
        IsHop = false;
        age = -AirSeconds;
    }

    public void Hop()
    {
        IsHop = true;
        age = -HopSeconds;
    }

    /// <summary>True: it hits the ground now.</summary>
    public bool Tick(float dt)
    {
        float before = age;
        age = Math.Min(age + Math.Min(dt, LongestStep), GroundSeconds);
        return before < 0 && age >= 0;
    }

    /// <summary>How far it is above its cell, in cells.</summary>
    public float Height
    {
        get
        {
            if (age >= 0) return 0;
            float way = 1 + age / (IsHop ? HopSeconds : AirSeconds);
            return IsHop ? HopHeight * 4 * way * (1 - way) : DropHeight * (1 - way * way);
        }
    }

    public Vector2 Scale
    {
        get
        {
            if (age < 0) return stretched;
            float way = age / GroundSeconds;
            return way < Peak ? Vector2.Lerp(squashed, stretched, Ease.Smooth(way / Peak))
                : Vector2.Lerp(stretched, Vector2.One, Ease.Smooth((way - Peak) / (1 - Peak)));
        }
    }
}
