namespace VessarkQV.Game;

/// <summary>A tower lands: it is squashed, stretches a little too far, and stands.</summary>
sealed class QVTowerPlacementDeform
{
    const float DurationSeconds = 0.32f, Squash = 0.1f, Rebound = 0.055f;

    /// <summary>The share of the time after which it is longest.</summary>
    const float Peak = 0.38f;

    /// <summary>Most seconds that a frame counts for: after a hitch the movement does not jump to its end.</summary>
    const float LongestStep = 0.1f;

    static readonly Vector2 squashed = new(1 + Squash, 1 - Squash), stretched = new(1 - 0.45f * Rebound, 1 + Rebound);

    readonly Node node;
    float age;

    public QVTowerPlacementDeform(Node node)
    {
        this.node = node;
        node.Scale = squashed;
    }

    public void Tick(float dt)
    {
        if (age >= DurationSeconds) return;
        age += Math.Min(dt, LongestStep);
        node.Scale = ScaleAt(age / DurationSeconds);
    }

    static Vector2 ScaleAt(float t) => t < Peak
        ? Vector2.Lerp(squashed, stretched, Ease.Smooth(t / Peak))
        : Vector2.Lerp(stretched, Vector2.One, Ease.Smooth((t - Peak) / (1 - Peak)));
}
