namespace VessarkQV.Game;

/// <summary>Badges with arrows at the entrances of the next wave. They keep clear of texts, of the speed button and of notches.</summary>
sealed class EntranceAlerts : Element
{
    const float Margin = 8;

    readonly QVGame game;
    readonly Element lesson;
    readonly Element[] below;
    readonly List<(Picture Badge, Picture Arrow)> pieces = [];

    /// <param name="lesson">The tutorial's text.</param>
    /// <param name="below">What lies along the board's lower edge.</param>
    public EntranceAlerts(QVGame game, Element lesson, params Element[] below)
    {
        this.game = game;
        this.lesson = lesson;
        this.below = below;
        Name = "EntranceAlerts";
        TakesPointer = false;
        Pin = Pin.Whole();
    }

    /// <summary>After the board has moved.</summary>
    public void Follow(QVBoardView board)
    {
        board.AlertsDrawnByUi = true;
        ReadOnlySpan<AlertMarker> markers = board.AlertMarkers;
        while (pieces.Count < markers.Length) AddPieces();
        for (int i = 0; i < pieces.Count; i++)
        {
            (Picture badge, Picture arrow) = pieces[i];
            badge.Shown = arrow.Shown = i < markers.Length;
            if (badge.Shown) Place(badge, arrow, markers[i]);
        }
    }

    void AddPieces()
    {
        Picture badge = new("AlertBadgeUi", QVSpriteMap.AlertBadge) { Pin = Pin.FromTop(0, 0, 0, 0) };
        Picture arrow = new("AlertArrowUi", QVSpriteMap.AlertArrow) { Pin = Pin.FromTop(0, 0, 0, 0) };
        pieces.Add((badge, arrow));
        Add(badge, arrow);
    }

    void Place(Picture badge, Picture arrow, in AlertMarker marker)
    {
        Rect badgeBox = BoxOf(badge, marker.BadgeWorld, marker.BadgeWorldWidth);
        Rect arrowBox = BoxOf(arrow, marker.ArrowWorld, marker.ArrowWorldWidth);
        // At their largest: else they would make room each time they swell, and come back.
        float growth = AlertBadges.LargestBadge / marker.BadgeWorldWidth;
        float shift = Shift(Grown(Rect.Around(badgeBox, Turned(arrowBox, marker.AngleDegrees)), badgeBox.Center, growth));
        Put(badge, badgeBox, shift);
        Put(arrow, arrowBox, shift);
        arrow.Style.Turn = -marker.AngleDegrees;
    }

    /// <summary>How far a pair must move down, or up, to be seen whole. The screen's lower edge comes first.</summary>
    float Shift(Rect pair)
    {
        Vector2 insets = PanelSpace.Insets;
        float push = Math.Max(0, insets.X + Margin - pair.Y);
        if (push > 0) push = Math.Max(push, (float)(game.Layout.HudPx + game.Layout.FramePx) * PanelSpace.PerPixel + Margin - pair.Y);
        if (lesson.Shown && Covers(lesson.Bounds)) push = lesson.Bounds.Bottom + Margin - pair.Y;
        foreach (Element thing in below)
            if (Covers(thing.Bounds)) push = thing.Bounds.Y - Margin - pair.Bottom;
        return Math.Min(push, PanelSpace.FullPanelHeight - insets.Y - Margin - pair.Bottom);

        bool Covers(Rect thing) =>
            pair.X < thing.Right && pair.Right > thing.X && pair.Y + push < thing.Bottom && pair.Bottom + push > thing.Y;
    }

    Rect BoxOf(Picture piece, Vector3 world, float worldWidth)
    {
        Vector2 middle = PointOf(world), edge = PointOf(world + new Vector3(worldWidth / 2, 0, 0));
        float width = 2 * Math.Abs(edge.X - middle.X), height = width * piece.Sprite!.Pixels.Height / piece.Sprite.Pixels.Width;
        return new(middle.X - width / 2, middle.Y - height / 2, width, height);
    }

    Vector2 PointOf(Vector3 world)
    {
        Vector3 pixel = QVGame.Cam.ToScreen(world);
        return Panel!.FromScreen(new Vector2(pixel.X, pixel.Y));
    }

    /// <summary>The upright box round a turned one.</summary>
    static Rect Turned(Rect box, float degrees)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        float width = Math.Abs(cos) * box.Width + Math.Abs(sin) * box.Height;
        float height = Math.Abs(cos) * box.Height + Math.Abs(sin) * box.Width;
        return new(box.Center.X - width / 2, box.Center.Y - height / 2, width, height);
    }

    static Rect Grown(Rect box, Vector2 around, float by)
    {
        Vector2 corner = around + (new Vector2(box.X, box.Y) - around) * by;
        return new(corner.X, corner.Y, box.Width * by, box.Height * by);
    }

    /// <summary>Moving costs no layout, only a new size does.</summary>
    static void Put(Picture piece, Rect box, float shift)
    {
        piece.Pin!.Size = box.Size;
        piece.Style.Move = box.Center + new Vector2(0, shift);
    }
}
