/*
 * Drives the editor as a pointer and its buttons would, and reads back what a visit shows. A press
 * goes to the chip or size slider under the pixel, otherwise to the visit's EditorHand; a drag and
 * a release then follow the slider for as long as one is remembered. Tools are chosen by row
 * through Select and looked up again by RowOf. Members that go through visit find null while the
 * editor is closed: actions then do nothing, and queries return a fallback such as -1, false or an
 * empty rectangle. The bridge choice and the battle button outlive a visit and answer without one.
 */
namespace VessarkQV.Game;

/// <summary>
/// For programs that drive the editor from outside, by pixels of the screen or by names. In this repository these are mostly tests.
/// </summary>
public sealed partial class QVMapEditor
{
    const int MiddleButton = 2;

    /// <summary>
    /// Set by each press and cleared by Release; while it is set, DragTo moves this slider and the
    /// map gets no moves.
    /// </summary>
    SizeSlider? dragged;

    // --- The pointer

    public void PressAt(Vector2 pixel, int button)
    {
        // The topmost element may be a label or a track inside a control, so the walk goes up
        // through the holders to the nearest chip or slider. Null at the end means that neither
        // was hit and the press belongs to the map.
        Element? hit = Ui.At(pixel);
        while (hit is not (null or EditorChip or SizeSlider)) hit = hit.Holder;
        dragged = hit as SizeSlider;
        if (button != MiddleButton && hit is EditorChip chip) chip.Press();
        else if (button != MiddleButton && dragged != null) DragTo(pixel);
        else visit?.Hand.Press(pixel, button);
    }

    public void DragTo(Vector2 pixel)
    {
        if (dragged != null) dragged.DragTo(hud.PanelPointFromScreen(pixel));
        else visit?.Hand.Move(pixel);
    }

    public void Release()
    {
        // Commit comes before the field is cleared, since it is what makes the slider announce its
        // new size. The hand is released in either case.
        dragged?.Commit();
        dragged = null;
        visit?.Hand.Release();
    }

    public void BeginPan(Vector2 pixel, int button) => visit?.Hand.BeginPan(pixel, button);

    // --- The tools, by their rows on the panel; -1: none

    public void SelectTerrain(int row) => Select(row, tools => tools.Terrain);
    public void SelectPlant(int row) => Select(row, tools => tools.Plants);
    public void SelectDecoration(int row) => Select(row, tools => tools.Decorations);
    public void SelectBridge(int row) => Select(row, tools => tools.Bridges);
    /// <summary>
    /// A single tool is wrapped as a list of one, so that on becomes row 0 and off becomes -1.
    /// </summary>
    public void SelectEntranceTool(bool on) => Select(on ? 0 : -1, tools => [tools.Entrance]);
    public void SelectSeaEntranceTool(bool on) => Select(on ? 0 : -1, tools => [tools.SeaEntrance]);
    public void SelectLandingTool(bool on) => Select(on ? 0 : -1, tools => [tools.Landing]);
    public void SelectWallTool(bool on) => Select(on ? 0 : -1, tools => [tools.Wall]);

    public void ClearTools() => visit?.Tools.Hold(null);

    public void SetBridgeVertical(bool vertical)
    {
        if (visit != null) visit.Tools.BridgesAreVertical = vertical;
    }

    public int SelectedTerrainBrush => RowOf(tools => tools.Terrain);
    public int SelectedPlantBrush => RowOf(tools => tools.Plants);
    public int DecorationButtonCount => visit?.Tools.Decorations.Count ?? 0;
    public int SelectedDecoration => RowOf(tools => tools.Decorations);
    /// <summary>
    /// As a row: size 1 gives 0, size 2 gives 1, and no bridge gives -1.
    /// </summary>
    public int SelectedBridgeSpec => bridge.Size - 1;

    /// <summary>0: no bridge is held.</summary>
    public int SelectedBridgeSize => bridge.Size;
    public bool BridgeIsVertical => bridge.Vertical;
    public bool WallToolHeld => visit?.Tools.Held is WallTool;
    public bool NoToolHeld => visit?.Tools.Held == null;

    // --- What the buttons do

    public bool Undo() => visit?.History.Undo() == true;
    public bool Redo() => visit?.History.Redo() == true;
    public bool CanUndo => visit?.History.CanUndo == true;
    public bool CanRedo => visit?.History.CanRedo == true;

    /// <returns>The text of the map; empty when it has none.</returns>
    public string ExportToClipboard() => visit?.Map.Export() ?? "";

    /// <summary>What was copied last in this visit.</summary>
    public string LastExport => visit?.Map.LastExport ?? "";

    /// <summary>What the size sliders show.</summary>
    public int PendingCols => visit?.Panel.Columns.Value ?? QVMapSize.MinCols;
    public int PendingRows => visit?.Panel.Rows.Value ?? QVMapSize.MinRows;
    public void CommitPendingSize() => visit?.Panel.ChooseSize();

    // --- Where they are, in the panel

    public Rect BackButtonRect => BoundsOf(panel => panel.Back);
    public Rect UndoButtonRect => BoundsOf(panel => panel.Undo);
    public Rect RedoButtonRect => BoundsOf(panel => panel.Redo);
    public Rect CopyButtonRect => BoundsOf(panel => panel.Copy);
    public Rect EditorLayerRect => BoundsOf(panel => panel);
    public Rect SizeWidthTrackRect => visit?.Panel.Columns.TrackBounds ?? default;
    public Rect SizeHeightTrackRect => visit?.Panel.Rows.TrackBounds ?? default;
    /// <summary>
    /// The visit! in these lambdas holds because BoundsOf calls them only when a visit is open.
    /// </summary>
    public Rect EntranceButtonRect => BoundsOf(panel => panel.Shelf[visit!.Tools.Entrance]);
    public Rect SeaEntranceButtonRect => BoundsOf(panel => panel.Shelf[visit!.Tools.SeaEntrance]);
    public Rect LandingButtonRect => BoundsOf(panel => panel.Shelf[visit!.Tools.Landing]);
    public Rect TerrainButtonRect(int row) => BoundsOf(panel => panel.Shelf[visit!.Tools.Terrain[row]]);
    public Rect PlantButtonRect(int row) => BoundsOf(panel => panel.Shelf[visit!.Tools.Plants[row]]);
    public Rect DecorationButtonRect(int row) => BoundsOf(panel => panel.Shelf[visit!.Tools.Decorations[row]]);
    public Rect BattleButtonRect => battleButton.Bounds;
    public bool BattleButtonShown => battleLayer.Shown;

    public static float EditorUiScaleForScreenWidth(float pixels) => EditorPanel.ScaleFor(pixels);
    public float AppliedEditorUiScale => visit?.Panel.Style.Scale?.X ?? float.NaN;

    /// <summary>
    /// Panel points run down from the top edge, screen pixels up from the bottom. With 2 panel
    /// units per pixel and a screen 1000 pixels high, (200, 100) becomes (100, 950).
    /// </summary>
    public static Vector2 ScreenPointFromPanel(Vector2 point) =>
        new(point.X / PanelSpace.PerPixel, QVGame.EffectiveScreen.Height - point.Y / PanelSpace.PerPixel);

    /// <summary>
    /// A row of 0 or more is held and must exist in the list. A negative row lets go only of a tool
    /// of this kind: SelectWallTool(false) leaves a held bridge in the hand.
    /// </summary>
    void Select(int row, Func<Toolbox, IReadOnlyList<MapTool>> kind)
    {
        if (visit == null) return;
        if (row >= 0) visit.Tools.Hold(kind(visit.Tools)[row]);
        else if (kind(visit.Tools).Contains(visit.Tools.Held)) visit.Tools.Hold(null);
    }

    int RowOf(Func<Toolbox, IReadOnlyList<MapTool>> kind)
    {
        if (visit == null) return -1;
        IReadOnlyList<MapTool> tools = kind(visit.Tools);
        for (int row = 0; row < tools.Count; row++)
            if (tools[row] == visit.Tools.Held) return row;
        return -1;
    }

    /// <summary>
    /// The visit is tested before the lambda runs; closed gives an empty rectangle.
    /// </summary>
    Rect BoundsOf(Func<EditorPanel, Element> element) => visit == null ? default : element(visit.Panel).Bounds;
}
