namespace VessarkQV.Game;

/// <summary>
/// The map editor's controls: tools at both sides, the board's size below, and a line that says what happened. They have the same size in
/// pixels on every screen that is not very narrow, so that a large one shows more of the map.
/// </summary>
sealed class EditorPanel : Element
{
    public const float Margin = 22;

    /// <summary>Where low tools begin: right below the buttons.</summary>
    const float ToolsTop = 286;

    /// <summary>In pixels. On narrower screens the controls get smaller with the screen.</summary>
    const float ReferenceWidth = 648;

    /// <summary>In own units. With less, the button for cards would lie on the height's value.</summary>
    const float RoomForCards = 1710;

    /// <summary>In own units. On a lower screen the tools are flat, and all else makes room for them.</summary>
    const float RoomForTools = 2600;

    readonly EditedMap map;
    readonly Toolbox tools;
    readonly MapHistory history;
    readonly Dictionary<MapTool, EditorChip> chips = [];
    readonly EditorChip across, down, saveCard;
    readonly ToolColumn terrain, decorations, others;
    readonly Label toast = MakeToast();
    readonly Written<(MapTool?, bool)> held = new();
    readonly Written<(bool, bool)> steps = new();
    readonly Written<(int, int)> screen = new();
    double toastUntil;

    public EditorPanel(EditedMap map, Toolbox tools, MapHistory history, Action back)
    {
        (this.map, this.tools, this.history) = (map, tools, history);
        (Name, TakesPointer) = ("MapEditorPanel", false);
        (Style.Absolute, Style.Left, Style.Top, Style.Origin) = (true, 0, 0, default(Vector2));

        Back = Plain("< BACK", back);
        Undo = Plain("UNDO", () => history.Undo());
        Redo = Plain("REDO", () => history.Redo());
        Copy = Plain("COPY MAP", () => map.Export());
        saveCard = Plain("SAVE TO CARD", () => map.Say("SAVE TO CARD works in the web build, on a Card address"));
        (Back.Style.Box, Undo.Style.Box, Redo.Style.Box) = (new(Margin, 120, 300, 144), new(352, 120, 225, 144), new(601, 120, 225, 144));
        across = Plain("H", () => tools.BridgesAreVertical = false);
        down = Plain("V", () => tools.BridgesAreVertical = true);
        Columns = new SizeSlider("WIDTH", QVMapSize.MinCols, QVMapSize.MaxCols, bottom: 196);
        Rows = new SizeSlider("HEIGHT", QVMapSize.MinRows, QVMapSize.MaxRows, bottom: 85);
        Columns.Chosen += ChooseSize;
        Rows.Chosen += ChooseSize;

        terrain = new ToolColumn("TerrainColumn", left: Margin) { Children = [ToolColumn.Header("TERRAIN"), .. tools.Terrain.Select(Chip)] };
        decorations = new ToolColumn("DecorationColumn", left: 307) { Children = [ToolColumn.Header("DECOR"), .. tools.Decorations.Select(Chip)] };
        others = new ToolColumn("PlantColumn", right: Margin)
        {
            Children =
            [
                ToolColumn.Header("PROPS"), .. tools.Plants.Select(Chip),
                ToolColumn.Header("BRIDGE"), ToolColumn.Pair(HalfChip(tools.Bridges[0]), HalfChip(tools.Bridges[1])), ToolColumn.Pair(across, down),
                ToolColumn.Header("ENEMY IN"), Chip(tools.Entrance),
                ToolColumn.Header("SEA ROUTE"), Chip(tools.SeaEntrance), Chip(tools.Landing),
                ToolColumn.Header("WALL"), Chip(tools.Wall),
            ],
        };
        Children =
        [
            Back, Undo, Redo,
            terrain, decorations, others,
            Columns, Rows, Copy, saveCard, toast,
        ];
        map.Said += ShowToast;
        Follow();
    }

    public EditorChip Back { get; }
    public EditorChip Undo { get; }
    public EditorChip Redo { get; }
    public EditorChip Copy { get; }
    public SizeSlider Columns { get; }
    public SizeSlider Rows { get; }
    public EditorChip ChipOf(MapTool tool) => chips[tool];

    /// <summary>What the tools leave free of the screen, in its pixels from the lower left.</summary>
    public static Rect FreePixels
    {
        get
        {
            (float left, float right, float bottom) = IsLow ? (1050, 670, 40) : (607, 320, 600);
            (int width, int height) = QVGame.EffectiveScreen;
            float unit = ScaleFor(width) / PanelSpace.PerPixel;
            return new Rect(left * unit, bottom * unit, width - (left + right) * unit, height - (ToolsTop + bottom) * unit);
        }
    }

    static bool IsLow => PanelSpace.FullPanelHeight / ScaleFor(QVGame.EffectiveScreen.Width) < RoomForTools;

    public static float ScaleFor(float screenWidth) => Math.Min(1, ReferenceWidth / Math.Max(1, screenWidth));

    /// <summary>Once a frame.</summary>
    public void Follow()
    {
        if (screen.Changes(QVGame.EffectiveScreen)) Fit();
        if (toast.Shown && Clock.Now > toastUntil) toast.Shown = false;
        if (held.Changes((tools.Held, tools.BridgesAreVertical))) ShowHeld();
        if (steps.Changes((history.CanUndo, history.CanRedo)))
        {
            Undo.SetAvailable(history.CanUndo);
            Redo.SetAvailable(history.CanRedo);
        }
        Columns.Follow(map.Cols);
        Rows.Follow(map.Rows);
    }

    /// <summary>As large as the screen again, after the scale.</summary>
    void Fit()
    {
        float scale = ScaleFor(QVGame.EffectiveScreen.Width);
        Style.Scale = new Vector2(scale);
        Style.Width = Style.Height = Length.Percent(100 / scale);
        saveCard.Shown = PanelSpace.Width / scale >= RoomForCards;
        if (IsLow) LayOutLow();
        else LayOutHigh();
        map.ShowWhole();
    }

    void LayOutHigh()
    {
        foreach (ToolColumn column in (ToolColumn[])[terrain, decorations, others]) column.LayOut(flat: false, Length.Percent(26), bottom: 590);
        Place(Copy, right: Margin, bottom: 302, width: 480, height: 180);
        Place(saveCard, right: 358, bottom: 62, width: 320, height: 120);
        (toast.Style.Left, toast.Style.Top, toast.Style.Bottom) = (Margin, null, 502);
    }

    /// <summary>The right column reaches down to the corner, and nothing lies over the middle.</summary>
    void LayOutLow()
    {
        foreach (ToolColumn column in (ToolColumn[])[terrain, decorations]) column.LayOut(flat: true, ToolsTop, bottom: 290);
        others.LayOut(flat: true, ToolsTop, Margin);
        Copy.Style.Box = new(850, 120, 300, 144);
        Place(saveCard, right: 330, bottom: 62, width: 320, height: 120);
        (toast.Style.Left, toast.Style.Top, toast.Style.Bottom) = (1174, 120, null);
    }

    void ShowHeld()
    {
        foreach ((MapTool tool, EditorChip chip) in chips) chip.SetLive(tool == tools.Held);
        across.SetLive(!tools.BridgesAreVertical);
        down.SetLive(tools.BridgesAreVertical);
    }

    void ShowToast(string text, float seconds)
    {
        (toast.Text, toast.Shown, toastUntil) = (text, true, Clock.Now + seconds);
    }

    public void ChooseSize()
    {
        history.Begin();
        map.Resize(Columns.Value, Rows.Value);
        history.End();
    }

    EditorChip Chip(MapTool tool) => chips[tool] = new EditorChip(tool.Caption, tool.Swatch, () => tools.Toggle(tool));
    EditorChip HalfChip(MapTool tool) => chips[tool] = Plain(tool.Caption, () => tools.Toggle(tool));
    static EditorChip Plain(string caption, Action pressed) => new(caption, Color.Clear, pressed);

    static void Place(EditorChip chip, float right, float bottom, float width, float height)
    {
        (chip.Style.Absolute, chip.Style.Left, chip.Style.Top, chip.Style.Right, chip.Style.Bottom) = (true, null, null, right, bottom);
        (chip.Style.Width, chip.Style.Height) = (width, height);
    }

    static Label MakeToast() => new()
    {
        Name = "Toast",
        TakesPointer = false,
        Rich = false,
        Style =
        {
            Shown = false, Absolute = true, Right = Margin, Padding = new(Top: 12, Bottom: 12),
            Font = Faces.LoadFont(), FontSize = EditorChip.FontSize, Wrap = true, TextAlign = Align.Middle,
            TextColor = new Color(0.98f, 0.93f, 0.75f), Fill = new Color(0.05f, 0.05f, 0.06f, 0.82f),
        },
    };
}
