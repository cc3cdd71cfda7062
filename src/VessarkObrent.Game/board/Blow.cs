namespace VessarkObrent.Game;

/// <summary>How a building or an enemy shows that it loses health: it lights up, shakes and ducks for a moment.</summary>
sealed class Blow
{
    const float Seconds = 0.18f, Swing = 0.05f, Duck = 0.09f;

    static readonly Color flash = new(1, 0.72f, 0.62f);

    double hp = double.MinValue;
    float left;

    public void Tick(double now, float dt)
    {
        left = now < hp ? Seconds : Math.Max(0, left - dt);
        hp = now;
    }

    public Color Tint(Color color) => left > 0 ? Color.Lerp(color, color * flash, left / Seconds) : color;

    /// <summary>How much of its height is left.</summary>
    public float Height => 1 - Duck * left / Seconds;

    /// <summary>To the side, in cells.</summary>
    public float Shake => left > 0 ? Swing * MathF.Sin(left * 70) * left / Seconds : 0;
}
