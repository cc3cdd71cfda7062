namespace VessarkQV.Game;

/// <summary>Badges with arrows at the entrances of the next wave. They keep clear of all texts and of notches.</summary>
sealed class EntranceAlerts : Element
{
    const float Margin = 8;

    readonly QVGame game;
    readonly Element lesson, status;
    readonly List<(Picture Badge, Picture Arrow)> pieces = [];

    /// <param name="lesson">The tutorial's text.</param>
    /// <param name="status">The rules that apply now.</param>
    public EntranceAlerts(QVGame game, Element lesson, Element status)
    {
        this.game = game;
        this.lesson = lesson;
        this.status = status;
        Name = "EntranceAlerts";
        TakesPointer = false;
        Pin = Pin.Whole();
    }

    /// <summary>After the board has moved.</summary>
    public void SyncEntranceAlerts(QVBoardView board)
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
        float reach = HalfHeight(arrowBox, marker.AngleDegrees), middle = arrowBox.Y + arrowBox.Height / 2;
        float shift = Shift(badgeBox, Math.Min(badgeBox.Y, middle - reach), Math.Max(badgeBox.Bottom, middle + reach));
        Put(badge, badgeBox, shift);
        Put(arrow, arrowBox, shift);
        arrow.Style.Turn = -marker.AngleDegrees;
    }

    /// <summary>How far a pair must move down, or up, to be seen whole. The screen's lower edge comes first.</summary>
    float Shift(Rect badge, float top, float bottom)
    {
        Vector2 insets = PanelSpace.Insets;
        float push = Math.Max(0, insets.X + Margin - top);
        if (push > 0) push = Math.Max(push, (float)(game.Layout.HudPx + game.Layout.FramePx) * PanelSpace.PerPixel + Margin - top);
        if (lesson.Shown && Covers(lesson.Bounds)) push = lesson.Bounds.Bottom + Margin - top;
        if (Covers(status.Bounds)) push = status.Bounds.Y - Margin - bottom;
        return Math.Min(push, PanelSpace.FullPanelHeight - insets.Y - Margin - bottom);

        bool Covers(Rect text) => badge.X < text.Right && badge.Right > text.X && top + push < text.Bottom && bottom + push > text.Y;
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

    /// <summary>Half the height that the box takes up once it is turned.</summary>
    static float HalfHeight(Rect box, float degrees)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return (Math.Abs(cos) * box.Height + Math.Abs(sin) * box.Width) / 2;
    }

    /// <summary>Moving costs no layout, only a new size does.</summary>
    static void Put(Picture piece, Rect box, float shift)
    {
        piece.Pin!.Size = box.Size;
        piece.Style.Move = box.Center + new Vector2(0, shift);
    }
}
