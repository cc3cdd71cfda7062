namespace VessarkQV.Game;

/// <summary>
/// The map editor's controls: tools at both sides, the board's size below, and a line that says what happened. They have the same size in
/// pixels on every screen that is not very narrow, so that a large one shows more of the map.
/// </summary>
sealed class EditorPanel : Element
{
    public const float Margin = 22;

    /// <summary>Where the tools begin: right below the buttons.</summary>
    const float ToolsTop = 286;

    /// <summary>In pixels. On narrower screens the controls get smaller with the screen.</summary>
    const float ReferenceWidth = 648;

    /// <summary>In own units. With less, the button for cards would lie on the height's value.</summary>
    const float RoomForCards = 1710;

    /// <summary>In own units. On a lower screen the tools are flat.</summary>
    const float RoomForTools = 2600;

    readonly EditedMap map;
    readonly EditorCamera camera;
    readonly MapHistory history;
    readonly EditorChip saveCard;
    readonly EditorToast toast = new("Toast");

    /// <summary>Stands above the other messages as long as something is odd about the board.</summary>
    readonly EditorToast gap = new("Gap");
    readonly Written<(bool, bool)> steps = new();
    readonly Written<int> version = new();
    readonly Written<(int, int)> screen = new();

    public EditorPanel(EditedMap map, EditorCamera camera, Toolbox tools, MapHistory history, Action back)
    {
        this.map = map;
        this.camera = camera;
        this.history = history;
        Name = "MapEditorPanel";
        TakesPointer = false;
        Style.Absolute = true;
        Style.Left = 0;
        Style.Top = 0;
        Style.Origin = default(Vector2);

        Back = new("< BACK", Color.Clear, back) { Pin = Pin.FromTop(Margin, 120, 300, 144) };
        Undo = new("UNDO", Color.Clear, () => history.Undo()) { Pin = Pin.FromTop(352, 120, 225, 144) };
        Redo = new("REDO", Color.Clear, () => history.Redo()) { Pin = Pin.FromTop(601, 120, 225, 144) };
        Copy = new("COPY MAP", Color.Clear, () => map.Export());
        saveCard = new("SAVE TO CARD", Color.Clear, () => map.Say("SAVE TO CARD works in the web build, on a Card address"));
        Shelf = new(tools);
        Columns = new("WIDTH", QVMapSize.MinCols, QVMapSize.MaxCols, bottom: 196);
        Rows = new("HEIGHT", QVMapSize.MinRows, QVMapSize.MaxRows, bottom: 85);
        Columns.Chosen += ChooseSize;
        Rows.Chosen += ChooseSize;
        map.Said += toast.Say;
        gap.Style.TextColor = EditorChip.LiveBorder;
        Element messages = new()
        {
            TakesPointer = false,
            Pin = Pin.TopBand(0, 2 * EditorToast.Height, Margin, Margin),
            Children = [gap, toast],
        };
        Children = [Back, Undo, Redo, Shelf, Columns, Rows, Copy, saveCard, messages];
        Follow();
    }

    public EditorChip Back { get; }
    public EditorChip Undo { get; }
    public EditorChip Redo { get; }
    public EditorChip Copy { get; }
    public SizeSlider Columns { get; }
    public SizeSlider Rows { get; }
    public ToolShelf Shelf { get; }

    /// <summary>What the tools leave free of the screen, in its pixels from the lower left.</summary>
    public static Rect FreePixels
    {
        get
        {
            if (!IsWide) return Without(607, 320, 600);
            // Beside the sliders or above them, wherever a map gets larger.
            Rect beside = Without(1050, 670, 40), above = Without(607, 320, 300);
            return Math.Min(beside.Width, beside.Height) > Math.Min(above.Width, above.Height) ? beside : above;
        }
    }

    static Rect Without(float left, float right, float bottom)
    {
        (int width, int height) = QVGame.EffectiveScreen;
        float unit = ScaleFor(width) / PanelSpace.PerPixel;
        return new Rect(left * unit, bottom * unit, width - (left + right) * unit, height - (ToolsTop + bottom) * unit);
    }

    public static float ScaleFor(float screenWidth) => Math.Min(1, ReferenceWidth / Math.Max(1, screenWidth));

    static bool IsWide => QVGame.EffectiveAspect > 1;

    /// <summary>Once a frame.</summary>
    public void Follow()
    {
        if (screen.Changes(QVGame.EffectiveScreen)) Fit();
        toast.Follow();
        if (version.Changes(map.Version))
        {
            gap.Text = QVMapWays.Gap(map.Sim)?.ToUpperInvariant() ?? map.Missing ?? "";
            gap.Shown = gap.Text != "";
        }
        Shelf.Follow();
        if (steps.Changes((history.CanUndo, history.CanRedo)))
        {
            Undo.SetAvailable(history.CanUndo);
            Redo.SetAvailable(history.CanRedo);
        }
        Columns.Follow(map.Cols);
        Rows.Follow(map.Rows);
    }

    /// <summary>Scales the panel, and enlarges it by as much, so that it still covers the screen.</summary>
    void Fit()
    {
        float scale = ScaleFor(QVGame.EffectiveScreen.Width);
        Style.Scale = new Vector2(scale);
        Style.Width = Style.Height = Length.Percent(100 / scale);
        saveCard.Shown = PanelSpace.Width / scale >= RoomForCards;
        if (IsWide) LayOutWide();
        else LayOutHigh(flat: PanelSpace.FullPanelHeight / scale < RoomForTools);
        camera.Show();
    }

    void LayOutHigh(bool flat)
    {
        Shelf.LayOut(flat, Length.Percent(26), bottom: (590, 590));
        Place(Copy, right: Margin, bottom: 302, width: 480, height: 180);
        Place(saveCard, right: 358, bottom: 62, width: 320, height: 120);
    }

    /// <summary>The right column reaches down to the corner, and nothing lies over the middle.</summary>
    void LayOutWide()
    {
        Shelf.LayOut(flat: true, ToolsTop, bottom: (290, Margin));
        Copy.Pin = Pin.FromTop(850, 120, 300, 144);
        Place(saveCard, right: 330, bottom: 62, width: 320, height: 120);
    }

    /// <summary>Gives the board the size that the sliders show.</summary>
    public void ChooseSize()
    {
        history.Begin();
        map.Resize(Columns.Value, Rows.Value);
        history.End();
    }

    static void Place(EditorChip chip, float right, float bottom, float width, float height) =>
        chip.Pin = Pin.Spot(1, 0, width, height, right: -right - width / 2, up: bottom + height / 2);
}
