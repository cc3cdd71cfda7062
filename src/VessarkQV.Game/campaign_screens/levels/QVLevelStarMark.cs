/*
 * Paints one five-pointed star that is golden or pale, depending on Earned. SetEarned stores the
 * state and asks for a repaint; Draw then builds the outline twice with Star, once for the shadow
 * and once for the face.
 */
namespace VessarkQV.Game;

/// <summary>A star on a level's plaque: golden once it is earned.</summary>
sealed class QVLevelStarMark : Element
{
    const float Least = 8, Shadow = 11, Roundness = 0.22f;
    const uint Seed = 241;

    static readonly Color ink = new(26 / 255f, 20 / 255f, 23 / 255f);
    static readonly Color gold = new(241 / 255f, 196 / 255f, 77 / 255f), empty = new(186 / 255f, 177 / 255f, 157 / 255f);

    public QVLevelStarMark()
    {
        TakesPointer = false;
        Paint = Draw;
    }

    public bool Earned { get; private set; }

    public void SetEarned(bool earned)
    {
        // Setting the same state again costs no repaint.
        if (Earned == earned) return;
        Earned = earned;
        Repaint();
    }

    void Draw(Painter pen)
    {
        float side = Math.Min(pen.Size.X, pen.Size.Y), outer = side * 0.43f;
        if (side < Least) return;
        Vector2 centre = pen.Size * new Vector2(0.5f, 0.51f);
        InkHand.PaintHandShape(pen, Star(centre + new Vector2(0, Shadow), outer, outer * 0.64f), Color.Black, Color.Black, 0, Seed, 2);
        InkHand.PaintHandShape(pen, Star(centre, outer, outer * 0.64f), Earned ? gold : empty, ink, 5, Seed, 2);
    }

    /// <summary>Five points, the first one up. Tips and notches are rounded.</summary>
    static Vector2[] Star(Vector2 centre, float outer, float inner)
    {
        // Ten corners, tips and notches in turn, with 8 points each: 80 in all.
        const int corners = 10, steps = 8;
        Vector2[] points = new Vector2[corners * steps];
        for (int i = 0; i < points.Length; i++)
        {
            (int corner, int step) = Math.DivRem(i, steps);
            Vector2 tip = Corner(corner);
            // The curve begins and ends 22% of the way to the neighbouring corners, so 56% of each
            // edge stays straight. Corner(-1) and Corner(10) need no wrapping, as angle and parity
            // still fit.
            Vector2 from = Vector2.Lerp(tip, Corner(corner - 1), Roundness), to = Vector2.Lerp(tip, Corner(corner + 1), Roundness);
            float t = step / (steps - 1f);
            // A quadratic curve with the corner as its control point: it bends towards the tip
            // without touching it.
            points[i] = Vector2.Lerp(Vector2.Lerp(from, tip, t), Vector2.Lerp(tip, to, t), t);
        }
        return points;

        Vector2 Corner(int i)
        {
            (float sin, float cos) = MathF.SinCos((i * 36 - 90) * (MathF.PI / 180));
            return centre + new Vector2(cos, sin) * (i % 2 == 0 ? outer : inner);
        }
    }
}
