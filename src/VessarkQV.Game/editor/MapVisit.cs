namespace VessarkQV.Game;

/// <summary>What lives from the editor's opening to its closing: the map, its history, the tools, the panel, the pointer.</summary>
sealed class MapVisit : Thing
{
    readonly Element layer;
    readonly EditorCamera camera;
    readonly GoalHandle goal;
    readonly PlayFrame frame;
    readonly float widest = Screen.Widest;

    public MapVisit(QVGame game, QVBoardView board, QVUI hud, BridgeTool.Choice bridge, Action back)
    {
        // The game itself is upright; a map between its tools wants all of a wide window.
        Screen.Widest = float.PositiveInfinity;
        layer = hud.CreateOverlayLayer("QVMapEditorLayer");
        camera = new EditorCamera(game);
        Map = new EditedMap(game, board, camera);
        Map.EnsureTerrain();
        History = new MapHistory(Map);
        Tools = new Toolbox(Map, bridge);
        Panel = new EditorPanel(Map, camera, Tools, History, back);
        layer.Add(Panel);
        goal = new GoalHandle(game, Tools);
        frame = new PlayFrame(game);
        Hand = new EditorHand(game, hud, Tools, History);
        Tools.Explain();
        if (!Map.Sim.IsFlowNav)
            Log.Warn("[QVMapEditor] this config does not use free navigation — the road brush and the exit handle are inert");
    }

    public EditedMap Map { get; }
    public MapHistory History { get; }
    public Toolbox Tools { get; }
    public EditorPanel Panel { get; }
    public EditorHand Hand { get; }

    public void Follow()
    {
        Panel.Follow();
        goal.Follow();
        frame.Follow();
        if (!History.TakeShortcut()) Hand.Follow();
        camera.Follow();
    }

    /// <summary>An edit that is still open counts, and must leave a playable level too.</summary>
    public override void Destroy()
    {
        base.Destroy();
        History.End();
        goal.Destroy();
        frame.Destroy();
        layer.Destroy();
        Screen.Widest = widest;
    }
}
