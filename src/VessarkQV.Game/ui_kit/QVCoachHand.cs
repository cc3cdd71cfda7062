namespace VessarkQV.Game;

/// <summary>The hand that shows where to press.</summary>
sealed class QVCoachHand : Element
{
    public const float BobAmplitude = 10, BobHz = 1.6f;

    /// <summary>The fingertip, as a share of the picture from its top left.</summary>
    public const float FingerX = 0.28f, FingerY = 0.1f;

    const int Side = 96, Outline = 3;

    /// <summary>Long finger, three knuckles and thumb: strokes with round ends, in shares of the picture from its bottom left.</summary>
    static readonly (Vector2 From, Vector2 To, float Radius)[] fingers =
    [
        (new(0.33f, 0.94f), new(0.33f, 0.5f), 0.095f),
        (new(0.5f, 0.55f), new(0.5f, 0.45f), 0.085f),
        (new(0.65f, 0.53f), new(0.65f, 0.43f), 0.085f),
        (new(0.78f, 0.48f), new(0.78f, 0.4f), 0.075f),
        (new(0.22f, 0.3f), new(0.04f, 0.44f), 0.085f),
    ];

    static Texture? texture;

    public QVCoachHand(string name)
    {
        Name = name;
        TakesPointer = false;
        Shown = false;
        Style.Sprite = texture ??= DrawnShapes.Fill(Side, ColorAt);
    }

    /// <summary>The upper left corner of a hand that points at the target.</summary>
    public static Vector2 Origin(Vector2 target, float side) => target - new Vector2(FingerX, FingerY) * side;

    /// <summary>How far below its place the hand is, in panel units.</summary>
    public static float Bob(float seconds) => BobAmplitude * MathF.Sin(2 * MathF.PI * BobHz * seconds);

    static Color ColorAt(int x, int y)
    {
        if (!Covers(x, y)) return Color.Clear;
        bool inside = Covers(x - Outline, y) && Covers(x + Outline, y) && Covers(x, y - Outline) && Covers(x, y + Outline);
        return inside ? new Color(0.98f, 0.86f, 0.72f) : Palette.Ink;
    }

    static bool Covers(int x, int y)
    {
        Vector2 p = new Vector2(x, y) / Side;
        foreach ((Vector2 from, Vector2 to, float radius) in fingers)
        {
            Vector2 along = to - from;
            float share = Math.Clamp(Vector2.Dot(p - from, along) / along.LengthSquared(), 0, 1);
            if (Vector2.Distance(p, from + along * share) <= radius) return true;
        }
        // The palm: a box with round corners.
        const float round = 0.14f;
        Vector2 middle = new(0.49f, 0.29f), half = new(0.33f, 0.23f);
        return Vector2.Max(Vector2.Abs(p - middle) - half + new Vector2(round), default).Length() <= round;
    }
}
