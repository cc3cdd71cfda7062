namespace VessarkObrent.Game;

/// <summary>How an enemy moves with only one picture: it waddles along, looks where it goes, and lunges with each blow.</summary>
sealed class Gait
{
    /// <summary>Cells from one step to the next.</summary>
    const float Stride = 0.32f;

    const float Hop = 0.05f, Lean = 5, Lunge = 0.2f, LungeSeconds = 0.2f;

    Vector2? last;

    /// <summary>The direction of the last movement, one cell long.</summary>
    Vector2 heading;
    double lastAttack;
    float walked, lunge;

    public bool LooksLeft { get; private set; }

    /// <summary>Degrees.</summary>
    public float Angle => Lean * MathF.Sin(walked / Stride * MathF.PI);

    /// <summary>From the enemy's place, in cells.</summary>
    public Vector3 Offset
    {
        get
        {
            Vector2 ahead = heading * (Lunge * lunge / LungeSeconds);
            return new Vector3(ahead.X, ahead.Y + Hop * MathF.Abs(MathF.Sin(walked / Stride * MathF.PI)), 0);
        }
    }

    /// <param name="attack">Seconds until the next blow: they jump up with each blow.</param>
    public void Tick(Vector2 place, double attack, float dt)
    {
        Vector2 step = place - (last ?? place);
        float length = step.Length();
        walked += length;
        if (length > 0) heading = step / length;
        // A small step aside does not turn it round.
        if (MathF.Abs(step.X) > 0.2f * MathF.Abs(step.Y)) LooksLeft = step.X < 0;
        lunge = attack > lastAttack ? LungeSeconds : Math.Max(0, lunge - dt);
        last = place;
        lastAttack = attack;
    }
}
