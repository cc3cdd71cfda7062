namespace VessarkQV.Game;

/// <summary>The road that winds from level to level: an inked ribbon over its own shadow. It lies behind the cards.</summary>
sealed class QVLevelRoadMap : Element
{
    const float RoadWidth = 48, RoadInkWidth = 7, Shadow = 11, Spacing = 6;

    /// <summary>How far a turn swings out towards the edge of the screen.</summary>
    const float Swing = 225;

    /// <summary>The same for ribbon and shadow, so that both wobble alike.</summary>
    const uint Seed = 101;

    static readonly Color ivory = new(248 / 255f, 243 / 255f, 221 / 255f);

    QVLevelSelectLayout.Card[] cards = [];

    public QVLevelRoadMap()
    {
        Name = "LevelRoadMap";
        TakesPointer = false;
        Paint = Draw;
        Pin = Pin.Whole();
    }

    public void SetLayout(in QVLevelSelectLayout.Layout layout)
    {
        cards = layout.cards;
        Repaint();
    }

    void Draw(Painter pen)
    {
        if (cards.Length == 0) return;
        Vector2[] ribbon = RibbonShape(BuildRoute(), RoadWidth);
        Vector2[] shadow = Array.ConvertAll(ribbon, p => p + new Vector2(0, Shadow));
        InkHand.PaintHandShape(pen, shadow, Palette.TxtInk, Palette.TxtInk, RoadInkWidth, Seed, 2);
        InkHand.PaintHandShape(pen, ribbon, ivory, Palette.TxtInk, RoadInkWidth, Seed, 2);
    }

    /// <summary>The middle of the road: straight from node to node, and in a bow to the one that lies straight below.</summary>
    List<Vector2> BuildRoute()
    {
        List<Vector2> route = [AnchorOf(0)];
        for (int i = 1; i < cards.Length; i++)
        {
            Vector2 a = AnchorOf(i - 1), b = AnchorOf(i), way = b - a;
            bool turns = MathF.Abs(way.X) < 1 && way.Y > 1;
            Vector2 swing = new(turns ? a.X > PanelSpace.Width / 2 ? Swing : -Swing : 0, 0);
            float length = turns ? way.Y + 2 * Swing : way.Length();
            int steps = Math.Max(1, (int)MathF.Ceiling(length / Spacing));
            for (int j = 1; j <= steps; j++)
            {
                float t = (float)j / steps;
                // A bow that leaves and arrives level with its nodes.
                route.Add(Vector2.Lerp(a, b, turns ? Ease.Smooth(t) : t) + swing * (3 * t * (1 - t)));
            }
        }
        return route;
    }

    Vector2 AnchorOf(int level) => new(cards[level].anchorX, cards[level].anchorY);

    /// <summary>Down one side of the line and back up the other.</summary>
    static Vector2[] RibbonShape(List<Vector2> line, float width)
    {
        Vector2[] shape = new Vector2[2 * line.Count];
        for (int i = 0; i < line.Count; i++)
        {
            Vector2 along = line[Math.Min(i + 1, line.Count - 1)] - line[Math.Max(i - 1, 0)];
            Vector2 side = along.LengthSquared() > 0.001f ? Vector2.Normalize(new Vector2(-along.Y, along.X)) : Vector2.UnitY;
            shape[i] = line[i] + side * width / 2;
            shape[^(i + 1)] = line[i] - side * width / 2;
        }
        return shape;
    }
}
