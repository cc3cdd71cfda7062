namespace VessarkQV.Game;

/// <summary>A tower jumps for joy. How it lands is up to its view.</summary>
/// <param name="delay">Seconds until it takes off.</param>
sealed class TowerJump(Node node, float delay)
{
    const float AirSeconds = 0.3f, HeightCells = 0.42f;

    static readonly Vector2 stretched = new(0.93f, 1.09f);

    readonly Vector3 ground = node.Position;
    float age = -delay;

    /// <summary>False: it stands on the ground again.</summary>
    public bool Tick(float dt)
    {
        age += dt;
        if (age < 0) return true;
        bool flies = age < AirSeconds;
        float share = Math.Min(age / AirSeconds, 1), height = 4 * share * (1 - share);
        node.Position = ground + new Vector3(0, HeightCells * height, 0);
        node.Scale = Vector2.Lerp(Vector2.One, stretched, height);
        return flies;
    }
}
