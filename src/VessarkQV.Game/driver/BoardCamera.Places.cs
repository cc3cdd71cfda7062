namespace VessarkQV.Game;

/// <summary>Converts between cells, world and pixels, and measures the screen.</summary>
sealed partial class BoardCamera
{
    /// <summary>Status bars and notches cover this much of what the system reserves at the top.</summary>
    const double TopSafeInsetFraction = 2.0 / 3;

    /// <summary>A press up to this many cells beside the board still means the cell at its edge.</summary>
    const float SlackCells = 0.5f;

    public static (int Width, int Height) EffectiveScreen => (Math.Max(1, Screen.Width), Math.Max(1, Screen.Height));

    public static float EffectiveAspect => MathF.Max(0.01f, (float)EffectiveScreen.Width / EffectiveScreen.Height);

    /// <summary>What notches and system bars cover at the top and the bottom, in points of <see cref="QVLayout"/>.</summary>
    public static (double Top, double Bottom) SafeInsets
    {
        get
        {
            (int width, int height) = EffectiveScreen;
            Rect safe = Screen.Safe;
            (double top, double bottom) = QVLayout.SafeInsetsPt(safe.X, safe.Y, safe.Right, safe.Bottom, width, height);
            top = QVDevCaptureShot.SimSafeTopPt ?? top;
            return (Math.Max(0, top) * TopSafeInsetFraction, QVDevCaptureShot.SimSafeBotPt ?? bottom);
        }
    }

    public float PixelsPerWorldUnit => EffectiveScreen.Height / (2 * Scene.Camera.Size);

    public Vector3 WorldFromGrid(double gridX, double gridY) =>
        new((float)gridX, (float)(CellRatio * (battle.Sim.Cfg.gridRows - gridY)), 0);

    /// <summary>(-1, -1) off the board.</summary>
    public (int X, int Y) CellAt(Vector2 pixel)
    {
        int cols = battle.Sim.Cfg.gridCols, rows = battle.Sim.Cfg.gridRows;
        Vector2 world = WorldAt(pixel);
        return SnapToCell(world.X, rows - world.Y / CellRatio, cols, rows, SlackCells);
    }

    /// <summary>The place under a pixel as if the camera did not shake.</summary>
    public Vector2 WorldAt(Vector2 pixel)
    {
        Vector3 world = Scene.Camera.ToWorld(new Vector3(pixel, 0));
        return new Vector2(world.X, world.Y) - shake.Offset;
    }

    public Vector2 PixelOf(int cellX, int cellY)
    {
        Vector3 pixel = Scene.Camera.ToScreen(WorldFromGrid(cellX + 0.5, cellY + 0.5) + new Vector3(shake.Offset, 0));
        return new Vector2(pixel.X, pixel.Y);
    }

    /// <summary>Whether the HUD or the tray covers this pixel, or it lies outside the picture: a mouse may go there.</summary>
    public bool IsOverBands(Vector2 pixel)
    {
        (int width, int height) = EffectiveScreen;
        if (AlternativeFraming || Layout.HudPx + Layout.TrayPx >= height || Layout.BoardHpx <= 0) return false;
        return pixel.X < 0 || pixel.X >= width || pixel.Y <= Layout.TrayPx || pixel.Y >= height - Layout.HudPx;
    }

    /// <summary>(-1, -1) where the point is further than the slack from the board.</summary>
    public static (int X, int Y) SnapToCell(double gridX, double gridY, int cols, int rows, double slackCells)
    {
        if (gridX < -slackCells || gridY < -slackCells || gridX > cols + slackCells || gridY > rows + slackCells) return (-1, -1);
        return ((int)Math.Clamp(Math.Floor(gridX), 0, cols - 1), (int)Math.Clamp(Math.Floor(gridY), 0, rows - 1));
    }
}
