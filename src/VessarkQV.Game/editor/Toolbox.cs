/*
 * Creates the tools for one visit and keeps track of which is held. Changes go through Hold, which
 * also records a bridge's size in the shared Choice and shows a hint. That Choice outlives the
 * visit, so the next Toolbox can start with the same bridge in hand and lying the same way. The
 * goal tool is in none of the lists and is handed out by GoalAt alone.
 */
namespace VessarkQV.Game;

/// <summary>All tools, and the one that is held. Without one, the pointer moves the goal and the map.</summary>
sealed class Toolbox
{
    const float HintSeconds = 3, GoalHintSeconds = 2.5f;

    readonly EditedMap map;
    /// <summary>
    /// The same object is given to both bridge tools, which read the direction from it at each
    /// press.
    /// </summary>
    readonly BridgeTool.Choice bridge;
    readonly GoalTool goal;

    /// <param name="bridge">From the last visit: a bridge is the only tool that stays held.</param>
    public Toolbox(EditedMap map, BridgeTool.Choice bridge)
    {
        this.map = map;
        this.bridge = bridge;
        // The position in the list is the row by which callers choose a brush: 0 is WATER, 5 is
        // ROAD. Reordering changes what those numbers select, as well as the order of the chips.
        Terrain =
        [
            new TerrainBrush(map, QVMapBrushKind.Water, "WATER", new Color(0.29f, 0.53f, 0.72f)),
            new TerrainBrush(map, QVMapBrushKind.Dirt, "DIRT", new Color(0.51f, 0.38f, 0.25f)),
            new TerrainBrush(map, QVMapBrushKind.Sand, "SAND", new Color(0.85f, 0.74f, 0.47f)),
            new TerrainBrush(map, QVMapBrushKind.Swamp, "SCORCHED", new Color(0.30f, 0.13f, 0.07f)),
            new TerrainBrush(map, QVMapBrushKind.Grass, "GRASS", new Color(0.38f, 0.60f, 0.29f)),
            new TerrainBrush(map, QVMapBrushKind.Road, "ROAD", new Color(0.66f, 0.56f, 0.41f)),
            new TerrainBrush(map, QVMapBrushKind.Sealane, "SEALANE", new Color(0.16f, 0.34f, 0.55f)),
            new TerrainBrush(map, QVMapBrushKind.City, "CITY", new Color(0.78f, 0.76f, 0.70f)),
            new TerrainBrush(map, QVMapBrushKind.Gravel, "GRAVEL", new Color(0.65f, 0.62f, 0.53f)),
        ];
        // The row handed to each tool is its index in Families, so both lists keep the same order.
        Plants = [.. PlantTool.Families.Select((family, row) => new PlantTool(map, row, family.Caption))];
        Decorations =
        [
            new DecorationTool(map, QVMapDecoration.Aqueduct4x1, "AQUEDUCT"),
            new DecorationTool(map, QVMapDecoration.Rock1x1, "ROCK 1x1"),
            new DecorationTool(map, QVMapDecoration.Torch1x1, "TORCH"),
            new DecorationTool(map, QVMapDecoration.Fence1x1, "FENCE"),
            new DecorationTool(map, QVMapDecoration.GrainStack1x1, "GRAIN"),
            new DecorationTool(map, QVMapDecoration.GrapeTrellis2x1, "TRELLIS"),
            new DecorationTool(map, QVMapDecoration.Rock2x2, "ROCK 2x2"),
        ];
        Bridges = [new BridgeTool(map, bridge, 1), new BridgeTool(map, bridge, 2)];
        Entrance = new EntranceTool(map);
        SeaEntrance = new SeaEntranceTool(map);
        Landing = new LandingTool(map);
        Wall = new WallTool(map);
        goal = new GoalTool(map);
        // Size 2 takes Bridges[1], so the bridges must exist by now. Held is set directly, without
        // Hold, and no hint is shown until Explain is called.
        Held = bridge.Size > 0 ? Bridges[bridge.Size - 1] : null;
    }

    public IReadOnlyList<MapTool> Terrain { get; }
    public IReadOnlyList<MapTool> Plants { get; }
    public IReadOnlyList<MapTool> Decorations { get; }

    /// <summary>The short one and the long one.</summary>
    public IReadOnlyList<MapTool> Bridges { get; }
    public MapTool Entrance { get; }
    public MapTool SeaEntrance { get; }
    public MapTool Landing { get; }
    public MapTool Wall { get; }

    public MapTool? Held { get; private set; }

    public bool BridgesAreVertical
    {
        get => bridge.Vertical;
        set
        {
            bridge.Vertical = value;
            if (Held == null) Explain();
        }
    }

    /// <summary>
    /// Choosing the held tool again lets go of it; another tool replaces it.
    /// </summary>
    public void Toggle(MapTool tool) => Hold(Held == tool ? null : tool);

    /// <param name="tool">Null: none.</param>
    public void Hold(MapTool? tool)
    {
        Held = tool;
        // Any other tool, or none, writes 0, so the next visit then starts without a tool.
        bridge.Size = tool is BridgeTool { Size: var size } ? size : 0;
        Explain();
    }

    /// <summary>What can be done now.</summary>
    public void Explain()
    {
        // Held must already be up to date here. A tool whose Hint is null says nothing, and the
        // previous message stays until its time is over.
        if (Held == null) map.Say("DRAG THE YELLOW SQUARE TO MOVE THE EXIT", GoalHintSeconds);
        else if (Held.Hint is { } hint) map.Say(hint, HintSeconds);
    }

    /// <summary>The tool that moves the goal, if this is the goal's middle cell.</summary>
    public MapTool? GoalAt(int x, int y) =>
        map.Sim.TryGetGoalCell(out int goalX, out int goalY) && (x, y) == (goalX, goalY) ? goal : null;
}
