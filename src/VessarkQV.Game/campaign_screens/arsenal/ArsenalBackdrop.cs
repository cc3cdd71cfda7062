/*
 * Paints a moving pattern from a fixed set of elements that are built once and share one drawing
 * method. A square's place has two sources: its Pin holds the height of its row and changes only
 * on a resize, while its Style takes the sideways place, drift, turn and scale, which are worked
 * out afresh from the summed seconds. Tick adds to that sum and a resize does not, so a resize
 * leaves the pattern at the same moment of its motion.
 */
namespace VessarkQV.Game;

/// <summary>Squares with a meander on each, drifting over a slanting blue ground.</summary>
sealed class ArsenalBackdrop : Element
{
    const float Side = QVCampaignMotion.ArsenalBackdropSquareSize, CornerRadius = 17.066668f, StrokeWidth = 8.8f;

    /// <summary>A square spiral that winds inwards.</summary>
    static readonly Vector2[] meander =
    [
        new(23.466667f, 81.06667f), new(23.466667f, 25.6f), new(81.06667f, 25.6f), new(81.06667f, 81.06667f),
        new(45.86667f, 81.06667f), new(45.86667f, 48), new(61.86667f, 48), new(61.86667f, 62.933334f),
    ];

    readonly Element[] shapes = new Element[QVCampaignMotion.ArsenalBackdropShapeCount];
    float seconds;

    public ArsenalBackdrop()
    {
        Name = "ArsenalGeometryBackdrop";
        TakesPointer = false;
        Pin = Pin.Whole();
        Style.Clip = true;
        Style.Fill = Palette.ArsenalGroundBlue;
        for (int i = 0; i < shapes.Length; i++)
            shapes[i] = new Element
            {
                Name = $"ArsenalGeometry{i}",
                TakesPointer = false,
                Paint = DrawArsenalMeander,
                Style = { Fill = Palette.ArsenalPatternBlue, Radius = CornerRadius },
            };
        Children = shapes;
        Resized += (_, now) => LayOutArsenalBackdrop(now.Height);
    }

    /// <summary>Called only while the page is open: the pattern goes on from where it stood.</summary>
    public void Tick(float dt)
    {
        seconds += dt;
        ApplyArsenalBackdropPoses();
    }

    void LayOutArsenalBackdrop(float height)
    {
        for (int i = 0; i < shapes.Length; i++)
        {
            // The division by the columns is a whole one, so all squares of a row get the same
            // height. The centre of row 0 lies half a row above the top edge, that of row 1 half a
            // row below it.
            float row = (i / QVCampaignMotion.ArsenalBackdropColumns - 0.5f) / QVCampaignMotion.ArsenalBackdropVisibleRows;
            shapes[i].Pin = Pin.FromTop(0, row * height - Side / 2, Side, Side);
        }
        ApplyArsenalBackdropPoses();
    }

    void ApplyArsenalBackdropPoses()
    {
        const int Columns = QVCampaignMotion.ArsenalBackdropColumns;
        float pitch = QVCampaignMotion.ArsenalBackdropPitch(PanelSpace.Width), height = PanelSpace.FullPanelHeight;
        for (int i = 0; i < shapes.Length; i++)
        {
            // Centres the block of columns: if they were 1100 wide together on a panel of 1000,
            // the first would start at -50. The Pin has 0 as its left, so this reaches the screen
            // only through the pose.
            float homeX = (PanelSpace.Width - Columns * pitch) / 2 + pitch * (i % Columns);
            ArsenalBackdropPose pose = QVCampaignMotion.ArsenalBackdrop(i, seconds, homeX, Side, PanelSpace.Width, height);
            Style style = shapes[i].Style;
            style.Move = new Vector2(pose.X, pose.Y);
            style.Turn = pose.Degrees;
            style.Scale = new Vector2(pose.Scale);
        }
    }

    static void DrawArsenalMeander(Painter pen)
    {
        // In the colour of the ground, the line looks cut out of the square. Its points are fixed
        // and do not follow Side.
        pen.Color = Palette.ArsenalGroundBlue;
        pen.Width = StrokeWidth;
        pen.Begin();
        pen.MoveTo(meander[0]);
        foreach (Vector2 point in meander.AsSpan(1)) pen.LineTo(point);
        pen.Stroke();
    }
}
