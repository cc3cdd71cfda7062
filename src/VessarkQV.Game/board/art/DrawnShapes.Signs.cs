/*
 * Draws signs from signed distances in pixels. The makers join parts with Min, cut them with Max,
 * and hand the result to InkRimmed, which fills the inside with a face colour and lays ink round
 * it.
 */
namespace VessarkQV.Game;

// Signs with an ink rim. Their outlines are distances: how far a pixel lies outside, negative inside.
static partial class DrawnShapes
{
    /// <summary>An exclamation mark on an amber disc.</summary>
    public static Sprite MakeAlertBadge(int size)
    {
        float middle = size / 2f - 0.5f;
        return Paint(size, (x, y) =>
        {
            Color disc = InkRimmed(Away(x - middle, y - middle) - 0.4f * size, 0.055f * size, QVSpriteMap.AlertAmber);
            // The mark takes the disc's opacity, because Lerp blends that too.
            return Color.Lerp(disc, QVSpriteMap.AlertInk with { A = disc.A }, Soft(-BangSdf(x, y, size, 0.62f)));
        });
    }

    /// <summary>Points up.</summary>
    public static Sprite MakeAlertArrow(int size)
    {
        Vector2 left = new Vector2(0.16f, 0.24f) * size, right = new Vector2(0.84f, 0.24f) * size, tip = new Vector2(0.5f, 0.86f) * size;
        // Left, tip, right is clockwise. The other way round each edge changes its sign and the
        // triangle vanishes.
        return Paint(size, (x, y) => InkRimmed(Triangle(new Vector2(x, y), left, tip, right), 0.07f * size, QVSpriteMap.AlertAmber));
    }

    public static Sprite MakeBuffArrow(int size)
    {
        Vector2 left = new Vector2(0.1f, 0.46f) * size, right = new Vector2(0.9f, 0.46f) * size, tip = new Vector2(0.5f, 0.94f) * size;
        return Paint(size, (x, y) =>
        {
            // The shaft ends at 0.52 of the size, inside the head that begins at 0.46. Without the
            // overlap ink would show across the joint.
            float shaft = MathF.Max(MathF.Abs(x - 0.5f * size) - 0.15f * size, MathF.Abs(y - 0.30f * size) - 0.22f * size);
            return InkRimmed(MathF.Min(Triangle(new Vector2(x, y), left, tip, right), shaft), 0.055f * size, QVSpriteMap.BuffGreen);
        });
    }

    /// <summary>Brackets round a selected thing.</summary>
    public static Sprite MakeBrackets(int size)
    {
        float middle = size / 2f - 0.5f;
        return Paint(size, (x, y) =>
        {
            float dx = MathF.Abs(x - middle), dy = MathF.Abs(y - middle);
            float line = MathF.Abs(MathF.Max(dx, dy) - 0.455f * size) - 0.018f * size;
            // At size 100, dx 45.5 and dy 10.5 give 14.5, far outside; with dy 40.5 it is -1.8, on
            // a bracket.
            return InkRimmed(MathF.Max(line, 0.25f * size - MathF.Min(dx, dy)), 0.035f * size, Color.White);
        });
    }

    /// <summary>The rim lies outside the shape.</summary>
    static Color InkRimmed(float outside, float rim, Color face) =>
        Color.Lerp(QVSpriteMap.AlertInk, face, Soft(-outside)) with { A = Soft(rim - outside) };

    static float BangSdf(float x, float y, int size, float scale)
    {
        float middle = size / 2f - 0.5f;
        // Dividing by the scale shrinks the sign about the middle. The result is multiplied by it
        // again, so that it counts in real pixels.
        Vector2 at = new(middle + (x - middle) / scale, middle + (y - middle) / scale);
        float nearest = Math.Clamp(at.Y, 0.5f * size, 0.8f * size);
        float bar = Vector2.Distance(at, new Vector2(0.5f * size, nearest)) - 0.08f * size;
        float dot = Vector2.Distance(at, new Vector2(0.5f * size, 0.2f * size)) - 0.09f * size;
        return scale * MathF.Min(bar, dot);
    }

    /// <param name="a">Its corners, clockwise.</param>
    static float Triangle(Vector2 at, Vector2 a, Vector2 b, Vector2 c) =>
        MathF.Max(EdgeSdf(at, a, b), MathF.Max(EdgeSdf(at, b, c), EdgeSdf(at, c, a)));

    /// <summary>Positive to the left of the way from a to b.</summary>
    static float EdgeSdf(Vector2 at, Vector2 a, Vector2 b)
    {
        Vector2 way = b - a;
        // From (0, 0) to (0, 10), the point (3, 5) gives -3: three pixels to the right, so inside.
        // The two corners must differ, or the length is zero.
        return ((at.Y - a.Y) * way.X - (at.X - a.X) * way.Y) / way.Length();
    }
}
