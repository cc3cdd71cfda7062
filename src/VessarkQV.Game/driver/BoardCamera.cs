namespace VessarkQV.Game;

/// <summary>
/// Shows the board in its window between the HUD and the tray, and knows which cell lies under a pixel. The player moves and zooms it;
/// the driver lets it glide into a level and shake after hard blows. One cell is one world unit wide and <see cref="CellRatio"/> high;
/// row 0 is the top one.
/// </summary>
sealed partial class BoardCamera
{
    const float MaxZoomIn = 2.5f, AbsoluteMinZoom = 0.15f;

    /// <summary>The editor can zoom out to this share of the zoom that shows the whole board.</summary>
    const float EditorStepBack = 0.6f;

    /// <summary>Cells at zoom 1 that the purse covers, in the middle of the window's lower edge.</summary>
    const float PurseCols = 1.8f, PurseRows = 1.1f;

    /// <summary>How much further away than the whole map the glide into a level may begin.</summary>
    const float FarthestStart = 1.3f;

    const float Depth = -10;
    static readonly Color paper = new(0.94f, 0.90f, 0.79f);

    readonly Battle battle;
    readonly CameraLessons lessons;

    /// <summary>In cells, so that a window of another shape shows the same part of the map.</summary>
    readonly PanAxis x = new(), y = new();
    readonly IntroZoom intro = new();
    readonly ScreenShake shake;

    /// <summary>What the last fit was made for.</summary>
    (int Width, int Height) fittedScreen;
    (double Top, double Bottom) fittedInsets;

    /// <summary>Cells that show at zoom 1.</summary>
    int viewCols = QVBoardMetrics.PlayViewCols, viewRows = QVBoardMetrics.PlayViewRows;

    bool zoomChosen, panChosen;
    int lastPanFrame;

    public LayoutResult Layout { get; private set; }
    public double CellRatio { get; private set; } = 1;
    public double SafeTopPx { get; private set; }
    public double SafeBotPx { get; private set; }

    /// <summary>Half the height that is seen at zoom 1.</summary>
    public float FitOrthoSize { get; private set; } = 1;
    public float Zoom { get; private set; } = 1;
    public float ZoomMin { get; private set; } = 1;
    public float ZoomMax { get; private set; } = MaxZoomIn;

    /// <summary>Where the window's upper left lies, seen from the board's.</summary>
    public Vector2 Pan => new(x.Value, y.Value * (float)CellRatio);
    public Vector2 PanOverscroll => new(x.Overscroll, y.Overscroll * (float)CellRatio);
    public bool IntroIsActive => intro.IsActive;
    public Vector2 ShakeOffset => shake.Offset;
    public float ShakeTrauma => shake.Trauma;
    public bool EditorFraming { get; private set; }

    /// <summary>The whole board in a fixed frame, without zoom or pan.</summary>
    public bool AlternativeFraming { get; set; }

    /// <summary>World units that stay free below the whole board, in the <see cref="AlternativeFraming"/>.</summary>
    public float ExtraBottomMargin { get; set; }

    /// <summary>The height of a strip between board and tray, in the tray's design units.</summary>
    public float BottomStrip { get; set; }

    public BoardCamera(Battle battle, CameraLessons lessons)
    {
        this.battle = battle;
        this.lessons = lessons;
        shake = new ScreenShake(battle);
        Reset();
    }

    // --- The frame

    /// <summary>Fits the board to a changed screen, and lets a map that was pulled beyond its edge slide back.</summary>
    public void Tick(float dt)
    {
        if (EffectiveScreen != fittedScreen || SafeInsets != fittedInsets) Fit();
        // A gesture may end without its release.
        if (Clock.Frame - lastPanFrame >= 2) Release();
        if (x.Settle(dt) | y.Settle(dt)) Apply();
    }

    /// <summary>Must be the first late step: drawing and conversions afterwards need the camera's final place.</summary>
    public void LateTick(float dt)
    {
        if (intro.IsActive) intro.Tick(dt);
        shake.Tick(dt);
        Apply();
    }

    /// <summary>For a new battle: centred, at the zoom that the player has chosen.</summary>
    public void Reset()
    {
        shake.Stop();
        intro.Cancel();
        Fit();
        Center();
    }

    public void Kick(float strength) => shake.Kick(strength);

    // --- The fit

    public void Fit()
    {
        fittedScreen = EffectiveScreen;
        fittedInsets = SafeInsets;
        Scene.Camera.Clear = paper;
        if (!AlternativeFraming) Solve();
        else
        {
            CellRatio = 1;
            SafeTopPx = 0;
            SafeBotPx = 0;
        }
        FitLimits();
        Apply();
    }

    void Solve()
    {
        (int width, int height) = fittedScreen;
        double top = fittedInsets.Top, bottom = Math.Clamp(fittedInsets.Bottom, 0, 8), scale = QVLayout.ScaleFor(width);
        viewCols = Math.Min(battle.Sim.Cfg.gridCols, QVBoardMetrics.PlayViewCols);
        viewRows = Math.Min(battle.Sim.Cfg.gridRows, QVBoardMetrics.PlayViewRows);
        double unit = QVLayout.BandScaleFor(width, height) * QVLayout.RefPtW / PanelSpace.Width;
        Layout = QVLayout.Solve(width, height, top, bottom, viewCols, viewRows, BottomStrip * unit);
        CellRatio = Layout.CellRatio;
        SafeTopPx = scale * top;
        SafeBotPx = scale * bottom;
        FitOrthoSize = height / 2f / (float)Layout.CellWpx;
    }

    void FitLimits()
    {
        (_, _, int cols, int rows) = Bounds;
        float whole = MathF.Min(viewCols / MathF.Max(1, cols), viewRows / MathF.Max(1, rows));
        ZoomMin = Math.Clamp(EditorFraming ? whole * EditorStepBack : whole, AbsoluteMinZoom, 1);
        ZoomMax = MathF.Max(ZoomMin, MaxZoomIn);
        Zoom = Math.Clamp(zoomChosen ? Zoom : DefaultZoom, ZoomMin, ZoomMax);
        zoomChosen = true;
        FitRange();
    }

    float DefaultZoom => EditorFraming ? ZoomMin : 1;

    /// <summary>The part of the board that may be seen, in cells.</summary>
    (int X, int Y, int Cols, int Rows) Bounds
    {
        get
        {
            QVSim sim = battle.Sim;
            if (EditorFraming) return (0, 0, sim.Cfg.gridCols, sim.Cfg.gridRows);
            return (sim.PlayX, sim.PlayY, sim.PlayCols, sim.PlayRows);
        }
    }

    void FitRange()
    {
        (float left, float top, float cols, float rows) = Bounds;
        float width = viewCols / Zoom, height = viewRows / Zoom;
        // The editor's tools cover the screen's sides: every cell can be moved to the middle.
        if (EditorFraming)
        {
            left -= width / 2;
            top -= height / 2;
            cols += width;
            rows += height;
        }
        x.SetRange(left, left + cols - width);
        y.SetRange(-(top + rows - height), -top);
    }

    void Center()
    {
        x.Center();
        y.Center();
        panChosen = false;
        Apply();
    }

    // --- What moves it

    /// <summary>Follows the player's finger, by world units and a little beyond the edge too.</summary>
    public void PanBy(float dx, float dy)
    {
        lastPanFrame = Clock.Frame;
        panChosen = true;
        x.Pull(dx);
        y.Pull(dy / (float)CellRatio);
        Apply();
    }

    /// <summary>The finger was lifted: a map beyond its edge slides back.</summary>
    public void Release()
    {
        x.Release();
        y.Release();
    }

    /// <summary>What lies under the pixel stays there, as far as the map's edges allow.</summary>
    public void ZoomBy(float factor, Vector2 anchor)
    {
        float zoom = Math.Clamp(Zoom * factor, ZoomMin, ZoomMax);
        if (zoom == Zoom || AlternativeFraming) return;
        Vector2 before = WorldAt(anchor);
        lessons.CountZoom(zoom / Zoom);
        Zoom = zoom;
        FitRange();
        Apply();
        Vector2 away = before - WorldAt(anchor);
        x.Shift(away.X);
        y.Shift(away.Y / (float)CellRatio);
        panChosen = true;
        Apply();
    }

    public void SetZoom(float zoom) => SetView(zoom, Pan.X, Pan.Y);

    public void SetView(float zoom, float panX, float panY)
    {
        Zoom = Math.Clamp(zoom, ZoomMin, ZoomMax);
        FitRange();
        x.GoTo(panX);
        y.GoTo(panY / (float)CellRatio);
        panChosen = true;
        Apply();
    }

    /// <summary>The whole grid instead of the part that is played on, seen from further away.</summary>
    public void SetEditorFraming(bool editing)
    {
        EditorFraming = editing;
        zoomChosen = false;
        FitLimits();
        Center();
    }

    /// <summary>
    /// From the whole map into the view as it is now. A player who has not chosen one sees the building that he defends.
    /// </summary>
    public void BeginIntroZoom(float seconds)
    {
        if (!panChosen) ShowGoal();
        (int left, int top, int cols, int rows) = Bounds;
        float aspect = EffectiveAspect, ratio = (float)CellRatio;
        float window = MathF.Max(
            cols / (QVBoardMetrics.BoardWindowWidthFraction * 2 * aspect),
            ratio * rows / (2 * QVBoardMetrics.BoardWindowHeightFraction(aspect)));
        // In a low window the measures of a tall one leave the board no height, and the map would begin as a dot.
        float size = Math.Min(MathF.Max(window * 1.04f, FitOrthoSize * 1.18f), FitOrthoSize / ZoomMin * FarthestStart);
        float middle = ratio * (battle.Sim.Cfg.gridRows - top - rows / 2f);
        intro.Begin(seconds, size, new Vector2(
            left + cols / 2f, middle - size * 2 * (QVBoardMetrics.BoardWindowCenterYFraction(aspect) - 0.5f)));
        Apply();
    }

    /// <summary>
    /// Moves the map no further than it takes to see the goal's building above the purse; where the map ends too soon for that, beside it.
    /// </summary>
    void ShowGoal()
    {
        if (!battle.Sim.TryGetGoalCell(out int goalX, out int goalY)) return;
        // It covers three by three cells.
        float left = goalX - 1, top = goalY - 1, right = goalX + 2, foot = goalY + 2;
        float width = viewCols / Zoom, height = viewRows / Zoom;
        float firstRow = foot + PurseRows / Zoom - height;
        y.GoTo(-Math.Clamp(-y.Value, firstRow, Math.Max(top, firstRow)));
        x.GoTo(Math.Clamp(x.Value, right - width, left));
        if (-y.Value > firstRow - 0.01f) return;

        float purse = PurseCols / Zoom / 2, toRight = left - width / 2 - purse, toLeft = right - width / 2 + purse;
        if (x.Value <= toRight || x.Value >= toLeft) return;
        x.GoTo(x.Value - toRight < toLeft - x.Value ? toRight : toLeft);
    }

    public void CancelIntroZoom()
    {
        intro.Cancel();
        Apply();
    }

    void Apply()
    {
        (float size, Vector2 center) = AlternativeFraming ? WholeBoard() : intro.Blend(FitOrthoSize / Zoom, RestingCenter());
        Scene.Camera.Size = size;
        Scene.Camera.Position = new Vector3(center + shake.Offset, Depth);
    }

    Vector2 RestingCenter()
    {
        (int width, int height) = fittedScreen;
        float pixels = (float)Layout.CellWpx * Zoom;
        float firstRow = battle.Sim.Cfg.gridRows + y.Value + y.Overscroll;
        return new Vector2(
            x.Value + x.Overscroll + (width / 2f - (float)Layout.BoardXpx) / pixels,
            (float)CellRatio * firstRow - (height / 2f - (float)Layout.BoardYpx) / pixels);
    }

    (float Size, Vector2 Center) WholeBoard()
    {
        int cols = battle.Sim.Cfg.gridCols, rows = battle.Sim.Cfg.gridRows;
        float size = rows * 1920 / 2520f + MathF.Max(ExtraBottomMargin, 0) / 2;
        return (size, new Vector2(cols / 2f, rows * 220 / 1260f + rows - size));
    }
}
