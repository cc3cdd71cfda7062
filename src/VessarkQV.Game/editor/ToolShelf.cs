/*
 * Builds the columns of tool chips from the Toolbox and keeps their highlights in step with it.
 * Chips only change the Toolbox when pressed; Follow later compares its state with what was last
 * shown and relights them. The chips dictionary, filled while the columns are built, links each
 * tool to its chip for both Follow and the indexer.
 */
namespace VessarkQV.Game;

/// <summary>A chip for each tool, in columns at both sides of the map.</summary>
sealed class ToolShelf : Element
{
    const float SecondColumn = 307;

    readonly Toolbox tools;
    /// <summary>
    /// Filled by Chip as a side effect, so each tool must pass through it once: a second chip for
    /// the same tool would replace the first here, and the first would no longer be relit.
    /// </summary>
    readonly Dictionary<MapTool, EditorChip> chips = [];
    readonly EditorChip across, down;
    readonly ToolColumn terrain, decorations, others;
    readonly Written<(MapTool?, bool)> held = new();

    public ToolShelf(Toolbox tools)
    {
        this.tools = tools;
        Name = "ToolShelf";
        TakesPointer = false;
        Pin = Pin.Whole();
        across = new EditorChip("H", Color.Clear, () => tools.BridgesAreVertical = false);
        down = new EditorChip("V", Color.Clear, () => tools.BridgesAreVertical = true);
        terrain = new ToolColumn("TerrainColumn", left: EditorPanel.Margin)
        {
            Children = [ToolColumn.Header("TERRAIN"), .. tools.Terrain.Select(Chip)],
        };
        decorations = new ToolColumn("DecorationColumn", left: SecondColumn)
        {
            Children = [ToolColumn.Header("DECOR"), .. tools.Decorations.Select(Chip)],
        };
        others = new ToolColumn("PlantColumn", right: EditorPanel.Margin)
        {
            Children =
            [
                ToolColumn.Header("PROPS"), .. tools.Plants.Select(Chip),
                ToolColumn.Header("BRIDGE"), ToolColumn.Pair(Chip(tools.Bridges[0]), Chip(tools.Bridges[1])), ToolColumn.Pair(across, down),
                ToolColumn.Header("ENEMY IN"), Chip(tools.Entrance),
                ToolColumn.Header("SEA ROUTE"), Chip(tools.SeaEntrance), Chip(tools.Landing),
                ToolColumn.Header("WALL"), Chip(tools.Wall),
            ],
        };
        Children = [terrain, decorations, others];
    }

    /// <summary>
    /// Throws for a tool without a chip, such as the one that moves the goal.
    /// </summary>
    public EditorChip this[MapTool tool] => chips[tool];

    /// <summary>Shows what is held, and how a bridge would lie.</summary>
    public void Follow()
    {
        // Both values are compared as one pair, so a change of either relights everything, and an
        // unchanged frame stops here.
        if (!held.Changes((tools.Held, tools.BridgesAreVertical))) return;
        foreach ((MapTool tool, EditorChip chip) in chips) chip.SetLive(tool == tools.Held);
        // One of these two is lit even when no bridge is held, since the direction is kept apart
        // from the held tool.
        across.SetLive(!tools.BridgesAreVertical);
        down.SetLive(tools.BridgesAreVertical);
    }

    /// <param name="flat">Low chips, for a low screen.</param>
    /// <param name="bottom">How far above the screen's lower edge the left columns end, and the right one.</param>
    public void LayOut(bool flat, Length top, (float Left, float Right) bottom)
    {
        terrain.LayOut(flat, top, bottom.Left);
        decorations.LayOut(flat, top, bottom.Left);
        others.LayOut(flat, top, bottom.Right);
    }

    /// <summary>
    /// Pressing the chip of the held tool lets go of it, through Toggle.
    /// </summary>
    EditorChip Chip(MapTool tool) => chips[tool] = new EditorChip(tool.Caption, tool.Swatch, () => tools.Toggle(tool));
}
