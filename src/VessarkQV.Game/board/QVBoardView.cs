namespace VessarkQV.Game;

/// <summary>
/// Shows the battle. This is the door for all others; behind it stands a <see cref="BattleBoard"/>, which is thrown away and made anew for
/// every battle. Add it after the driver: it shows what that has moved.
/// </summary>
public sealed class QVBoardView : Component
{
    readonly QVGame game;
    readonly Font? font;
    readonly BoardWishes wishes = new();
    BattleBoard board;

    /// <summary>Before its first frame a board is not complete, and its pictures have no room on the graphics card yet.</summary>
    bool started;

    /// <param name="font">For numbers on the board; null: the usual one.</param>
    public QVBoardView(QVGame game, Font? font)
    {
        (this.game, this.font) = (game, font);
        board = MakeBoard();
        game.GameReset += RebuildBoard;
        game.SelectionChanged += RefreshSelectionMarkers;
    }

    /// <summary>A hidden board goes on following the battle.</summary>
    public void SetVisible(bool visible)
    {
        wishes.Visible = visible;
        board.Root.Active = visible && started;
    }

    /// <summary>Once, for a victory.</summary>
    public void Rejoice() => board.Rejoice();

    // --- For the map editor: a layer has changed

    public void RepaintAuthoredTerrain() => board.RefreshGround();
    public void RefreshWalls() => board.Walls.Refresh();
    public void RebuildBridges() => board.Bridges.Rebuild();
    public void RebuildMapDecorations() => board.Decorations.Rebuild();
    public void RebuildVegetation() => board.Vegetation.Rebuild();

    /// <summary>Entrances, landings or the goal have moved.</summary>
    public void PlaceEndpointGates() => board.Endpoints.Place();

    public bool GridLinesVisible => board.Ground.GridLinesVisible;
    public bool GridLinesForcedVisible { get => wishes.GridLinesForced; set => wishes.GridLinesForced = value; }

    public bool EndpointMarkersForcedVisible
    {
        get => wishes.EndpointMarkersForced;
        set
        {
            wishes.EndpointMarkersForced = value;
            board.Endpoints.Place();
        }
    }

    // --- For the HUD: where it points to the entrances of the next wave

    /// <summary>Read it after the board's late frame.</summary>
    public ReadOnlySpan<AlertMarker> AlertMarkers => board.Alerts.Markers;

    /// <summary>The HUD draws them; the board then does not.</summary>
    public bool AlertsDrawnByUi { get => wishes.AlertsDrawnByUi; set => wishes.AlertsDrawnByUi = value; }

    protected override void Start() => (started, board.Root.Active) = (true, wishes.Visible);

    protected override void LateFrame()
    {
        // The window has another shape, and with it every cell.
        if (board.CellRatio != (float)game.CellRatio)
        {
            RebuildBoard();
            board.TakeOver();
        }
        board.Follow();
    }

    protected override void Destroyed()
    {
        game.GameReset -= RebuildBoard;
        game.SelectionChanged -= RefreshSelectionMarkers;
        board.Root.Destroy();
    }

    void RebuildBoard()
    {
        board.Root.Destroy();
        board = MakeBoard();
    }

    BattleBoard MakeBoard() => new(game, wishes, font) { Root = { Active = wishes.Visible && started } };

    /// <summary>In the middle of a reset the board is still that of the old battle, and has nothing to show any more.</summary>
    void RefreshSelectionMarkers()
    {
        if (board.Sim == game.Sim) board.Selection.Tick(0);
    }
}
