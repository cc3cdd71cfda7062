/*
 * Paints the round node at a level's anchor on the road and keeps an ink-framed plaque right above
 * it. A resize pins the plaque, and Draw paints the node; both take their place from the card's
 * height through RoadAnchorOffset and NodeRadius, so the two stay joined when the size changes.
 * SetState and SetTouch reach only the plaque.
 */
namespace VessarkQV.Game;

/// <summary>The plaque of a level, and the node below it that stands on the road.</summary>
sealed class QVLevelRoadNodeFace : Element
{
    const float Least = 20, Shadow = 11, SideInset = 7;

    static readonly Color ink = new(26 / 255f, 20 / 255f, 23 / 255f), gold = new(213 / 255f, 186 / 255f, 113 / 255f);
    static readonly Color blue = new(37 / 255f, 102 / 255f, 164 / 255f);
    static readonly Color ivory = new(248 / 255f, 243 / 255f, 221 / 255f), slate = new(0.17f, 0.22f, 0.33f);

    readonly QVInkFrame plaque = new(ivory, coloredBand: true, bandWidth: 40 / 3f) { Name = "LevelPlaqueInk" };

    public QVLevelRoadNodeFace(string name)
    {
        Name = name;
        TakesPointer = false;
        Paint = Draw;
        Children = [plaque];
        Resized += (_, now) => plaque.Pin = Pin.FromTop(
            SideInset, PlaqueTop(now.Height), now.Width - 2 * SideInset, PlaqueHeight(now.Height) + QVInkFrame.ShadowDepth);
    }

    public void SetState(bool locked) => plaque.SetFill(locked ? slate : ivory);

    public void SetTouch(bool lit, bool pressed) => plaque.SetTouch(lit, pressed);

    public static float PlaqueHeight(float cardHeight) => Math.Min(cardHeight * 0.54f, 172);

    /// <summary>
    /// The plaque ends 6 units below the node's upper edge, so no gap opens between them. At a card
    /// height of 200 the radius is 32 and the plaque 108 tall, so its top lies 134 above the
    /// anchor.
    /// </summary>
    public static float PlaqueTop(float cardHeight) =>
        QVLevelSelectLayout.RoadAnchorOffset(0, cardHeight) - NodeRadius(cardHeight) - PlaqueHeight(cardHeight) + 6;

    static float NodeRadius(float cardHeight) => Math.Min(cardHeight * 0.16f, 34);

    void Draw(Painter pen)
    {
        if (pen.Size.X < Least || pen.Size.Y < Least) return;
        Vector2 centre = new(pen.Size.X / 2, QVLevelSelectLayout.RoadAnchorOffset(0, pen.Size.Y));
        float radius = NodeRadius(pen.Size.Y);
        // Painted first so that the gold disc covers all but its lower rim; both use the same seed
        // to keep their outlines alike.
        Circle(pen, centre + new Vector2(0, Shadow), radius, Color.Black, seed: 5);
        Circle(pen, centre, radius, gold, seed: 5);
        Circle(pen, centre, radius - 8, blue, seed: 9);
    }

    static void Circle(Painter pen, Vector2 centre, float radius, Color color, uint seed)
    {
        // 48 points are 7.5 degrees apart, beginning at the top.
        Span<Vector2> points = stackalloc Vector2[48];
        for (int i = 0; i < points.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2 * MathF.PI / points.Length - MathF.PI / 2);
            points[i] = centre + new Vector2(cos, sin) * radius;
        }
        InkHand.PaintHandShape(pen, points, color, ink, 5, seed, 2);
    }
}
