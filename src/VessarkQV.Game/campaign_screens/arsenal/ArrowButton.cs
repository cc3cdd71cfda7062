namespace VessarkQV.Game;

/// <summary>The button that begins the march. It takes presses on its painted outline only.</summary>
sealed class ArrowButton : Button
{
    /// <summary>Size of the picture in pixels.</summary>
    const float ArtW = 391, ArtH = 482;

    /// <summary>The painted outline in shares of the picture's size, clockwise from its tip.</summary>
    static readonly Vector2[] silhouette =
    [
        new(0.5f, 0), new(0.905f, 0.29f), new(1, 0.365f), new(1, 0.425f), new(0.905f, 0.45f), new(0.905f, 0.67f),
        new(0.5f, 1), new(0.095f, 0.67f), new(0.095f, 0.45f), new(0, 0.425f), new(0, 0.365f), new(0.095f, 0.29f),
    ];

    protected override bool Covers(Vector2 local)
    {
        if (Box.Width <= 0 || Box.Height <= 0) return false;
        Vector2 art = new Vector2(ArtW, ArtH) * Math.Min(Box.Width / ArtW, Box.Height / ArtH);
        return IsInside((local - (Box.Size - art) / 2) / art);
    }

    /// <summary>A point is inside if an odd number of edges lies to its right.</summary>
    static bool IsInside(Vector2 point)
    {
        bool inside = false;
        Vector2 from = silhouette[^1];
        foreach (Vector2 to in silhouette)
        {
            if (to.Y > point.Y != from.Y > point.Y && point.X < to.X + (point.Y - to.Y) * (from.X - to.X) / (from.Y - to.Y))
                inside = !inside;
            from = to;
        }
        return inside;
    }
}
