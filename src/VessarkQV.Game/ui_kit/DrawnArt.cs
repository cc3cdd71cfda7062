namespace VessarkQV.Game;

/// <summary>Signs that every page needs: painted ones where there are any, else drawn here. Each is drawn once.</summary>
static class DrawnArt
{
    static readonly Vector2[] arrow =
    [
        new(-0.4f, 0), new(-0.04f, 0.34f), new(-0.04f, 0.12f), new(0.4f, 0.12f),
        new(0.4f, -0.12f), new(-0.04f, -0.12f), new(-0.04f, -0.34f),
    ];

    static Texture? backArrow, filledStar, emptyStar, padlock;

    public static Texture BackArrowTexture => backArrow ??= Outlined(96, arrow, Palette.TxtMain, 0.026f);

    public static Texture LockTexture => padlock ??= DrawnShapes.Fill(96, PadlockAt);

    public static Texture StarTexture(bool filled) => filled
        ? filledStar ??= Outlined(128, Star(), new Color(0.98f, 0.72f, 0.16f), 0.022f)
        : emptyStar ??= Outlined(128, Star(), new Color(0.55f, 0.52f, 0.48f), 0.022f);

    /// <summary>A lock: this has to be bought with experience.</summary>
    public static void SetGateBadge(Element element)
    {
        if (QVCampaignArt.Badge(element, "lock")) return;
        element.Style.Sprite = LockTexture;
        element.Style.Fit = Fit.Inside;
    }

    /// <summary>The slots, one for each star, lie on top of each other: only that of the last star earned is shown.</summary>
    public static void SetAward(IReadOnlyList<Element> slots, int stars)
    {
        int last = Math.Min(stars, slots.Count) - 1;
        for (int i = 0; i < slots.Count; i++) slots[i].Shown = i == last;
        if (last >= 0) SetStar(slots[last], last, earned: true);
    }

    public static void SetStar(Element element, int slot, bool earned)
    {
        string crown = slot > 0 ? "corona_triumphalis" : "corona_muralis";
        if (QVCampaignArt.Badge(element, crown, earned ? Color.White : Palette.CoronaUnearned)) return;
        element.Style.Sprite = StarTexture(earned);
        element.Style.Fit = Fit.Inside;
    }

    static Vector2[] Star()
    {
        Vector2[] points = new Vector2[10];
        for (int k = 0; k < points.Length; k++)
        {
            (float sin, float cos) = MathF.SinCos(k * MathF.PI / 5 + MathF.PI / 2);
            points[k] = new Vector2(cos, sin) * (k % 2 == 0 ? 0.47f : 0.21f);
        }
        return points;
    }

    /// <summary>A shape round the middle of a picture that is 1 wide, with ink along the inside of its edge.</summary>
    static Texture Outlined(int size, Vector2[] shape, Color fill, float ink)
    {
        float soft = 1.2f / size;
        return DrawnShapes.Fill(size, (x, y) =>
        {
            float away = SignedDistanceToPolygon(new Vector2(x + 0.5f, y + 0.5f) / size - new Vector2(0.5f), shape);
            return away <= -ink ? fill : Palette.Ink with { A = Math.Clamp(1 - away / soft, 0, 1) };
        });
    }

    /// <summary>Distance to the nearest edge; negative inside.</summary>
    static float SignedDistanceToPolygon(Vector2 p, Vector2[] polygon)
    {
        float nearest = float.MaxValue;
        bool inside = false;
        Vector2 from = polygon[^1];
        foreach (Vector2 to in polygon)
        {
            Vector2 edge = to - from;
            float share = Math.Clamp(Vector2.Dot(p - from, edge) / MathF.Max(edge.LengthSquared(), 1e-9f), 0, 1);
            nearest = MathF.Min(nearest, Vector2.Distance(p, from + edge * share));
            if (p.Y < to.Y != p.Y < from.Y && p.X < from.X + (p.Y - from.Y) * edge.X / edge.Y) inside = !inside;
            from = to;
        }
        return inside ? -nearest : nearest;
    }

    static Color PadlockAt(int x, int y)
    {
        float up = y - 59.52f, away = new Vector2(x - 48, up).Length();
        bool shackle = up > 0 && away is > 15.36f and < 24.96f, body = y is >= 14 and <= 57 && x is >= 22 and <= 74;
        if (!shackle && !body) return Color.Clear;
        return y < 16 || x is < 24 or > 72 ? Palette.Ink : new Color(0.72f, 0.7f, 0.66f);
    }
}
