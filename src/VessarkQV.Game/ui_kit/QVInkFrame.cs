namespace VessarkQV.Game;

/// <summary>
/// The hand-inked body of a panel, a card or a button: a rounded shape over its own hard shadow. A large panel has a golden, striped band
/// round one or more inner panels. It is drawn when it changes, not in every frame.
/// </summary>
sealed class QVInkFrame : Element
{
    public const float InkWidth = 5, CornerRadius = 16, ShadowDepth = 11, InnerTopShadowDepth = 22 / 3f;
    public const float OuterInset = 3.92f, BandWidth = 20, PressTravel = 7;
    const float InnerShadowReach = 10.4f, StripePitch = 18, StripeWidth = 5.5f;
    const uint Seed = 17;

    public static readonly Color FrameGold = new(213 / 255f, 186 / 255f, 113 / 255f);
    static readonly Color stripeGold = new(185 / 255f, 158 / 255f, 95 / 255f);

    [Flags]
    enum Corners
    {
        TopRight = 1, BottomRight = 2, BottomLeft = 4, TopLeft = 8,
        Top = TopLeft | TopRight, Bottom = BottomLeft | BottomRight, All = Top | Bottom,
    }

    readonly bool coloredBand;
    readonly float bandWidth;
    Color progressColor = Color.Clear;
    int rows = 1, columns = 1;
    float divider = -1;
    bool isLit, isPressed;

    /// <summary>The outline for the size that it was last drawn in: a button that fills up needs it again and again.</summary>
    Vector2[] outline = [];
    Vector2 outlined;

    /// <param name="fill">Colour of the body, or of the inner panels if there is a band.</param>
    public QVInkFrame(Color fill, bool coloredBand, float bandWidth = BandWidth)
    {
        FillColor = fill;
        this.coloredBand = coloredBand;
        this.bandWidth = bandWidth;
        TakesPointer = false;
        Paint = Draw;
    }

    public Color FillColor { get; private set; }
    public float Progress { get; private set; }

    public void SetFill(Color color)
    {
        if (FillColor == color) return;
        FillColor = color;
        Repaint();
    }

    /// <summary>Fills a body without a band from the left.</summary>
    /// <param name="value">0 to 1.</param>
    public void SetProgress(float value, Color color)
    {
        value = Math.Clamp(value, 0, 1);
        if ((Progress, progressColor) == (value, color)) return;
        Progress = value;
        progressColor = color;
        Repaint();
    }

    /// <summary>How many inner panels lie within the band.</summary>
    public void SetGrid(int rowCount, int columnCount)
    {
        (int, int) grid = (Math.Max(1, rowCount), Math.Max(1, columnCount));
        if ((rows, columns) == grid) return;
        (rows, columns) = grid;
        Repaint();
    }

    /// <summary>Splits the inner panel into an upper and a lower one, instead of the grid.</summary>
    /// <param name="y">Outside the inner panel: not split.</param>
    public void SetDivider(float y)
    {
        if (divider == y) return;
        divider = y;
        Repaint();
    }

    /// <summary>
    /// How a button looks under the mouse, and under a finger: darker, with a shorter shadow. The caller moves it down by
    /// <see cref="PressTravel"/>.
    /// </summary>
    public void SetTouch(bool lit, bool pressed)
    {
        if ((isLit, isPressed) == (lit, pressed)) return;
        isLit = lit;
        isPressed = pressed;
        Repaint();
    }

    /// <summary>An inner panel within a band.</summary>
    public static Rect CellRect(float width, float height, int rows, int columns, int row, int col, float bandWidth)
    {
        float edge = bandWidth + OuterInset;
        float cellWidth = (width - 2 * edge - (columns - 1) * bandWidth) / columns;
        float cellHeight = (height - 2 * edge - ShadowDepth - (rows - 1) * bandWidth) / rows;
        return new Rect(edge + (cellWidth + bandWidth) * col, edge + (cellHeight + bandWidth) * row, cellWidth, cellHeight);
    }

    void Draw(Painter pen)
    {
        Rect body = new(OuterInset, OuterInset, pen.Size.X - 2 * OuterInset, pen.Size.Y - 2 * OuterInset - ShadowDepth);
        if (body.Width <= 0 || body.Height <= 0) return;
        if (outlined != pen.Size)
        {
            outline = InkContour(body, Corners.All);
            outlined = pen.Size;
        }

        PaintBody(pen, outline, Color.Black, new Vector2(0, isPressed ? ShadowDepth - PressTravel : ShadowDepth));
        PaintBody(pen, outline, coloredBand ? FrameGold : Touched(FillColor));
        if (coloredBand)
        {
            GoldStripes(pen, outline);
            PaintInnerPanels(pen, body);
        }
        else if (Progress > 0) PaintProgress(pen, body.X + body.Width * Progress);
    }

    Color Touched(Color color) =>
        isPressed ? Color.Lerp(color, Palette.Ink, coloredBand ? 0.12f : 0.3f) : isLit ? Color.Lerp(color, Color.White, 0.15f) : color;

    static void PaintBody(Painter pen, Vector2[] contour, Color color, Vector2 offset = default)
    {
        InkHand.FillPath(pen, contour, color, offset);
        InkStroke(pen, contour, offset);
    }

    static void InkStroke(Painter pen, Vector2[] contour, Vector2 offset = default) =>
        InkHand.InkArea(pen, contour, true, Color.Black, InkWidth, Seed, offset);

    void PaintInnerPanels(Painter pen, Rect body)
    {
        float edge = bandWidth + OuterInset;
        if (divider > edge && divider < body.Bottom - bandWidth)
        {
            Rect whole = CellRect(pen.Size.X, pen.Size.Y, 1, 1, 0, 0, bandWidth);
            float below = divider + bandWidth / 2;
            PaintInset(pen, whole with { Height = divider - bandWidth / 2 - edge }, Corners.Top);
            PaintInset(pen, whole with { Y = below, Height = whole.Bottom - below }, Corners.Bottom);
            return;
        }
        for (int row = 0; row < rows; row++)
            for (int col = 0; col < columns; col++)
                PaintInset(pen, CellRect(pen.Size.X, pen.Size.Y, rows, columns, row, col, bandWidth), OuterCorners(row, col));
    }

    Corners OuterCorners(int row, int col)
    {
        Corners vertical = (row == 0 ? Corners.Top : 0) | (row == rows - 1 ? Corners.Bottom : 0);
        Corners left = col == 0 ? Corners.TopLeft | Corners.BottomLeft : 0;
        Corners right = col == columns - 1 ? Corners.TopRight | Corners.BottomRight : 0;
        return vertical & (left | right);
    }

    /// <summary>An inner panel. It lies deeper than the band, which throws a shadow on its upper edge.</summary>
    void PaintInset(Painter pen, Rect bounds, Corners rounded)
    {
        if (bounds.Width <= 0 || bounds.Height <= 0) return;
        Vector2[] contour = InkContour(bounds, rounded);
        PaintBody(pen, contour, Touched(FillColor));

        Vector2[] top = [.. contour.Where(p => p.Y < bounds.Y + InnerShadowReach).OrderBy(p => p.X)];
        if (top.Length < 2) return;
        InkHand.FillPath(pen, [.. top, .. top.Reverse().Select(p => p + new Vector2(0, Depth(p.Y - bounds.Y)))], Color.Black);

        static float Depth(float below) => InnerTopShadowDepth * Math.Clamp(1 - MathF.Max(0, below) / InnerShadowReach, 0, 1);
    }

    void PaintProgress(Painter pen, float cut)
    {
        List<Vector2> filled = new(outline.Length + 2);
        for (int i = 0; i < outline.Length; i++)
        {
            Vector2 from = outline[i], to = outline[(i + 1) % outline.Length];
            if (from.X <= cut) filled.Add(from);
            if (from.X <= cut != to.X <= cut) filled.Add(Vector2.Lerp(from, to, Math.Clamp((cut - from.X) / (to.X - from.X), 0, 1)));
        }
        if (filled.Count <= 2) return;
        InkHand.FillPath(pen, [.. filled], Touched(progressColor));
        InkStroke(pen, outline);
    }

    /// <summary>Diagonal stripes from edge to edge, found in a space that is turned so that they lie level.</summary>
    static void GoldStripes(Painter pen, Vector2[] contour)
    {
        const float turn = 0.7071068f;
        Vector2[] turned = [.. contour.Select(p => new Vector2(p.X + p.Y, p.Y - p.X) * turn)];
        float end = turned.Max(p => p.Y);
        List<float> crossings = new();
        pen.Begin();
        for (float v = StripePitch * MathF.Ceiling(turned.Min(p => p.Y) / StripePitch); v < end; v += StripePitch)
        {
            crossings.Clear();
            for (int i = 0; i < turned.Length; i++)
            {
                Vector2 from = turned[i], to = turned[(i + 1) % turned.Length];
                if (from.Y <= v != to.Y <= v) crossings.Add(float.Lerp(from.X, to.X, Math.Clamp((v - from.Y) / (to.Y - from.Y), 0, 1)));
            }
            crossings.Sort();
            for (int i = 0; i + 1 < crossings.Count; i += 2)
            {
                pen.MoveTo(new Vector2(crossings[i] - v, crossings[i] + v) * turn);
                pen.LineTo(new Vector2(crossings[i + 1] - v, crossings[i + 1] + v) * turn);
            }
        }
        pen.Color = stripeGold;
        pen.Width = StripeWidth;
        pen.Stroke();
        InkStroke(pen, contour);
    }

    static Vector2[] InkContour(Rect bounds, Corners rounded) => InkHand.Trace(Contour(bounds, rounded), true, Seed, 2);

    /// <summary>Clockwise, from the upper end of the top right corner.</summary>
    static Vector2[] Contour(Rect r, Corners rounded)
    {
        const int arcSteps = 8;
        float radius = MathF.Min(CornerRadius, MathF.Min(r.Width, r.Height) * 0.25f);
        Vector2[] points = new Vector2[4 * (arcSteps + 1)];
        for (int corner = 0; corner < 4; corner++)
        {
            float round = rounded.HasFlag((Corners)(1 << corner)) ? radius : 0;
            Vector2 centre = new(corner < 2 ? r.Right - round : r.X + round, corner is 0 or 3 ? r.Y + round : r.Bottom - round);
            for (int j = 0; j <= arcSteps; j++)
            {
                (float sin, float cos) = MathF.SinCos(MathF.PI / 2 * (corner - 1 + (float)j / arcSteps));
                points[corner * (arcSteps + 1) + j] = centre + new Vector2(cos, sin) * round;
            }
        }
        return points;
    }
}
