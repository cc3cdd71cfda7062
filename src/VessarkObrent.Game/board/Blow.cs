namespace VessarkObrent.Game;

/// <summary>Whoever loses health lights up and shakes for a moment.</summary>
sealed class Blow
{
    const float Seconds = 0.18f, Swing = 0.05f;

    static readonly Color flash = new(1, 0.72f, 0.62f);

    double hp = double.MinValue;
    float left;

    public void Follow(double now, float dt)
    {
        left = now < hp ? Seconds : Math.Max(0, left - dt);
        hp = now;
    }

    public Color Tint(Color color) => left > 0 ? Color.Lerp(color, color * flash, left / Seconds) : color;

    /// <summary>To the side, in cells.</summary>
    public float Shake => left > 0 ? Swing * MathF.Sin(left * 70) * left / Seconds : 0;
}
