namespace VessarkObrent.Game;

/// <summary>White shapes to tint, each a cell wide: the grey board is made of them, and they stand in for missing pictures.</summary>
static class Shapes
{
    public static readonly Sprite
        Solid = Make("solid", 4, _ => 1),
        Square = Make("square", 4, _ => 1),
        Circle = Make("circle", 64, at => 31 - at.Length()),
        Diamond = Make("diamond", 64, at => 31 - Math.Abs(at.X) - Math.Abs(at.Y)),
        // Points up.
        Triangle = Make("triangle", 64, at => 32 * (1 - (at.Y + 31.5f) / 63) - Math.Abs(at.X)),
        Ring = Make("ring", 128, RingAt);

    static readonly Sprite[] all = [Solid, Square, Circle, Diamond, Triangle, Ring];

    public static bool Has(Sprite sprite) => Array.IndexOf(all, sprite) >= 0;

    /// <summary>A line of 3 pixels round a faint disc.</summary>
    static float RingAt(Vector2 at)
    {
        float edge = 64 - at.Length();
        float disc = Math.Clamp(edge - 0.5f, 0, 1), line = Math.Clamp(2.5f - Math.Abs(edge - 2.25f), 0, 1);
        return Math.Max(disc * 0.1f, line * 0.55f) - 0.5f;
    }

    static Sprite Make(string name, int size, Func<Vector2, float> inside) =>
        new(Texture.Shape(size, inside), new Rect(0, 0, size, size), new Vector2(0.5f), size, name);
}
