/*
 * Draws a foldable window whose sliders and toggles write straight into the static settings of
 * QVDragAssist, with no separate apply step. The constructor restores the values of the local
 * save, which Saved.Now gathers and TryApply puts back. Sizes start from PixelsPerMm: BaseScale
 * turns it into a drawing scale, FontUnits and SizeAt count in units of that scale, and Scale adds
 * the remote zoom. QVRemoteDragConfig writes the same settings when it applies an answer, and
 * DrawBody tells it when a control was moved by hand.
 */
namespace VessarkQV.Game;

/// <summary>
/// Tunes where a carried tower floats above the finger. It is made for phones, so its letters are measured in millimetres on the screen.
/// </summary>
sealed class QVDragAssistPanel : TuningWindow
{
    const float DefaultTextMm = 3.4f, BuiltinLineUnits = 12, MaxWidthMm = 58;

    readonly LocalSave<Saved> save = new("qv.dragAssist.v9", nameof(QVDragAssistPanel), text => Json.Read<Saved>(text)!);
    readonly QVGame game;
    readonly QVRemoteDragConfig remote;
    Vector2 scroll;

    public QVDragAssistPanel(QVGame game, QVRemoteDragConfig remote) : base(8675311, "Drag assist", "DRAG +", statusSeconds: 2)
    {
        this.game = game;
        this.remote = remote;
        Folded = true; // Open it covers the other tools of the same switch.
        // Loading does not mark a local override, and a snapshot that the service delivers later
        // replaces these values.
        if (save.TryLoad(saved => saved.TryApply())) Say("loaded your saved values");
    }

    /// <summary>The height of the letters on the screen.</summary>
    public static float TextMm { get; set; } = DefaultTextMm;
    public static float RemotePanelZoom { get; set; } = 1;
    public static float RemotePanelHeightMm { get; set; } = 88;

    /// <summary>
    /// Without a usable density the screen counts as 66 mm wide: 1080 pixels give about 16.4 per
    /// mm. The result stays above zero, because other sizes are divided by it.
    /// </summary>
    static float PixelsPerMm => QVDragAssist.CurrentPixelsPerMm > 0.01f ? QVDragAssist.CurrentPixelsPerMm : Math.Max(1, Screen.Width / 66f);
    static float BaseScale => Math.Clamp(PixelsPerMm * DefaultTextMm / BuiltinLineUnits, 1, 9);
    /// <summary>
    /// The letter height in units of BaseScale. At 16 pixels per mm BaseScale is 4.53, so 3.4 mm
    /// gives 12 units and 5 mm about 17.6.
    /// </summary>
    static float FontUnits => Math.Max(6, TextMm * PixelsPerMm / BaseScale);

    /// <summary>Never so large that the window leaves the screen.</summary>
    protected override float Scale
    {
        get
        {
            // Room is how many times the window fits into the screen less 12 pixels. A window 928
            // pixels wide on a screen of 1080 gets 1068 / 928 = 1.15, so a remote zoom of 2 ends
            // at 1.15 or, if the height allows less, below.
            Vector2 size = SizeAt(BaseScale), room = new Vector2(Screen.Width - 12, Screen.Height - 12) / (size * BaseScale);
            return BaseScale * Math.Min(RemotePanelZoom, Math.Max(0.1f, Math.Min(room.X, room.Y)));
        }
    }

    /// <summary>
    /// Measured with BaseScale, not Scale: dividing by the zoomed scale would shrink the window in
    /// units and cancel the zoom.
    /// </summary>
    protected override Vector2 SizeOn(Vector2 screen) => SizeAt(BaseScale);

    /// <summary>On the left: on the right are the menu and the frame times.</summary>
    protected override Rect ButtonOn(Vector2 screen) => new(6, 6, 7 * FontUnits, 2 * FontUnits);

    /// <summary>The map editor has its own buttons there, and nobody carries a tower meanwhile.</summary>
    protected override void DrawGui()
    {
        if (!game.InputSuspended) base.DrawGui();
    }

    /// <summary>
    /// The height follows the text within limits: 7 mm letters are 2.06 times the default, held to
    /// 1.6, so 88 mm become 140.8, or 90% of the screen if that is less.
    /// </summary>
    static Vector2 SizeAt(float scale) => new(
        Math.Min(Screen.Width / scale - 12, PixelsPerMm / scale * MaxWidthMm),
        Math.Min(PixelsPerMm / scale * RemotePanelHeightMm * Math.Clamp(TextMm / DefaultTextMm, 0.7f, 1.6f), Screen.Height / scale * 0.9f));

    protected override void DrawBody()
    {
        Gui.FontSize = MathF.Round(FontUnits);
        // Cleared so that the test below sees only the controls drawn in between; the earlier
        // value is merged back afterwards, so that code outside does not lose it.
        bool before = Gui.Changed;
        Gui.Changed = false;
        QVDragAssist.PhysicalLift = Gui.Toggle(QVDragAssist.PhysicalLift, " offset on");
        QVDragAssist.RangePathHighlight = Gui.Toggle(QVDragAssist.RangePathHighlight, " light the road");
        using (Gui.Scroll(ref scroll, Math.Max(2 * FontUnits, Height - 9 * FontUnits)))
        {
            DrawRemote();
            DrawOffsets();
            DrawScreen();
        }
        if (Gui.Changed) remote.MarkLocalOverride();
        Gui.Changed |= before;
        DrawButtons();
    }

    void DrawRemote()
    {
        Gui.Label($"remote v{remote.AppliedRevision}{(remote.LocalOverride ? " (local override)" : "")}");
        Gui.Label(remote.Status);
        // Takes even the revision already applied, so it can bring the service's values back over
        // changes made by hand, once no finger is down.
        if (Gui.Button("refresh remote")) remote.Refresh();
        TextMm = Turn($"TEXT SIZE  {TextMm:0.0} mm", TextMm, 2.2f, 7);
    }

    static void DrawOffsets()
    {
        float side = QVDragAssist.OffsetCellsSide;
        string where = side > 0.01f ? "  (right)" : side < -0.01f ? "  (left)" : "  (straight up)";
        QVDragAssist.OffsetCellsUp = Turn($"move UP  {QVDragAssist.OffsetCellsUp:0.00} cells", QVDragAssist.OffsetCellsUp, 0, 2.5f);
        QVDragAssist.OffsetCellsSide = Turn($"move SIDE  {side:+0.00;-0.00;0.00} cells{where}", side, -2.5f, 2.5f);
        QVDragAssist.GhostScale = Turn($"ghost SCALE  {QVDragAssist.GhostScale:0.00}x", QVDragAssist.GhostScale, 1, 3);
        float width = QVDragAssist.GhostMinWidthMm;
        QVDragAssist.GhostMinWidthMm = Turn($"ghost MIN WIDTH  {width:0.0} mm (0 = off)", width, 0, 24);
        Gui.Label($"drawn scale  {QVDragAssist.CurrentGhostScale:0.00}x");
        QVDragAssist.AddHalfCarriedHeight = Gui.Toggle(QVDragAssist.AddHalfCarriedHeight, " + half the building");
        Gui.Label($"now {QVDragAssist.CurrentLiftCells:0.00} up / {QVDragAssist.CurrentLateralCells:+0.00;-0.00;0.00} side cells");
        Gui.Label($"= {QVDragAssist.CurrentLiftMm:0.0} / {QVDragAssist.CurrentLateralMm:0.0} mm  " +
            $"(1 cell = {QVDragAssist.CurrentCellPx / PixelsPerMm:0.0} mm)");
    }

    static void DrawScreen()
    {
        float least = QVDragAssist.MinClearanceMm, most = QVDragAssist.MaxClearanceMm, known = QVDragAssist.PixelsPerMmOverride;
        QVDragAssist.MinClearanceMm = Turn($"guard rails  {least:0} - {most:0} mm", least, 0, 20);
        QVDragAssist.MaxClearanceMm = Gui.Slider(most, 0, 20);
        Gui.Label(QVDragAssist.LastSource);
        Gui.Label("this bar = 50 mm:");
        // Divided by the scale in force, not BaseScale, so that the zoom does not stretch the
        // ruler: at 16 pixels per mm and scale 4 it is 200 units, or 800 pixels.
        Gui.Box(50 * PixelsPerMm / Gui.Scale, 0.8f * FontUnits);
        QVDragAssist.PixelsPerMmOverride = Turn(known > 0.01f ? $"override {known:0.00} px/mm" : "override off (0 = auto)", known, 0, 40);
    }

    /// <summary>
    /// The text is built before the slider runs, so the label shows the value from before this
    /// pass. The caller has to store the result.
    /// </summary>
    static float Turn(string text, float value, float min, float max)
    {
        Gui.Label(text);
        return Gui.Slider(value, min, max);
    }

    void DrawButtons()
    {
        using (Gui.Row())
        {
            if (Gui.Button("all on"))
            {
                QVDragAssist.ResetToExperiment();
                // The buttons are drawn after DrawBody has tested Gui.Changed, so this one reports
                // its change itself.
                remote.MarkLocalOverride();
                Say("restored defaults");
            }
            if (Gui.Button("legacy"))
            {
                QVDragAssist.ResetToShipped();
                Say("shipped 64 px, drag only");
            }
            if (Gui.Button("save"))
            {
                save.Save(Json.Write(Saved.Now()));
                Say("saved on this machine");
            }
            if (save.Exists && Gui.Button("clr"))
            {
                // Only the stored copy goes; the live settings stay.
                save.Clear();
                Say("cleared");
            }
        }
    }

    /// <summary>What the window keeps between two runs.</summary>
    public sealed class Saved
    {
        public bool physicalLift;
        public bool rangePath;
        public bool addHalf;
        public float cellsUp;
        public float cellsSide;
        public float minMm;
        public float maxMm;
        public float pxPerMmOverride;
        public float textMm;
        /// <summary>
        /// Starts at 1 because a 0 left by a save without this field would fail the range in
        /// TryApply, and all other values would be refused with it.
        /// </summary>
        public float ghostScale = 1;
        public float ghostMinWidthMm = 4;

        public static Saved Now() => new()
        {
            physicalLift = QVDragAssist.PhysicalLift,
            rangePath = QVDragAssist.RangePathHighlight,
            addHalf = QVDragAssist.AddHalfCarriedHeight,
            cellsUp = QVDragAssist.OffsetCellsUp,
            cellsSide = QVDragAssist.OffsetCellsSide,
            minMm = QVDragAssist.MinClearanceMm,
            maxMm = QVDragAssist.MaxClearanceMm,
            pxPerMmOverride = QVDragAssist.PixelsPerMmOverride,
            textMm = TextMm,
            ghostScale = QVDragAssist.GhostScale,
            ghostMinWidthMm = QVDragAssist.GhostMinWidthMm,
        };

        /// <summary>Applies all values, or none if one of them is beyond its slider.</summary>
        public bool TryApply()
        {
            // Tested before the first assignment, so a refusal changes nothing; NaN fails too.
            // textMm is not tested, because it is mended below: 9 becomes 7, and 0 keeps the
            // current size.
            bool fits = ghostScale is >= 1 and <= 3 && ghostMinWidthMm is >= 0 and <= 24
                && cellsUp is >= 0 and <= 2.5f && cellsSide is >= -2.5f and <= 2.5f
                && minMm is >= 0 and <= 20 && maxMm is >= 0 and <= 20 && pxPerMmOverride is >= 0 and <= 40;
            if (!fits) return false;
            QVDragAssist.PhysicalLift = physicalLift;
            QVDragAssist.RangePathHighlight = rangePath;
            QVDragAssist.AddHalfCarriedHeight = addHalf;
            QVDragAssist.OffsetCellsUp = cellsUp;
            QVDragAssist.OffsetCellsSide = cellsSide;
            QVDragAssist.MinClearanceMm = minMm;
            QVDragAssist.MaxClearanceMm = maxMm;
            QVDragAssist.GhostScale = ghostScale;
            QVDragAssist.GhostMinWidthMm = ghostMinWidthMm;
            QVDragAssist.PixelsPerMmOverride = pxPerMmOverride;
            if (textMm > 0.01f) TextMm = Math.Clamp(textMm, 2.2f, 7);
            return true;
        }
    }
}
