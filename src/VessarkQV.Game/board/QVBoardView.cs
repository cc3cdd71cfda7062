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

    /// <summary>Null until it is needed: the menu opens sooner without a board behind it.</summary>
    BattleBoard? made;

    /// <summary>Before its first frame a board is not complete, and its pictures have no room on the graphics card yet.</summary>
    bool started;

    /// <param name="font">For numbers on the board; null: the usual one.</param>
    public QVBoardView(QVGame game, Font? font)
    {
        this.game = game;
        this.font = font;
        game.GameReset += BeginBattle;
        game.SelectionChanged += RefreshSelectionMarkers;
    }

    BattleBoard Board => made ??= MakeBoard();

    /// <summary>Once shown, a board follows the battle even while it is hidden.</summary>
    public void SetVisible(bool visible)
    {
        wishes.Visible = visible;
        if (visible || made != null) Board.Root.Active = visible && started;
    }

    /// <summary>Celebrates a victory. Each call lets the towers jump.</summary>
    public void Rejoice() => Board.Rejoice();

    // --- For the map editor: a layer has changed

    public void RepaintAuthoredTerrain() => Board.RefreshGround();
    public void RefreshWalls() => Board.Walls.Refresh();
    public void RebuildBridges() => Board.Bridges.Rebuild();
    public void RebuildMapDecorations() => Board.Decorations.Rebuild();
    public void RebuildVegetation() => Board.Vegetation.Rebuild();

    /// <summary>Entrances, landings or the goal have moved.</summary>
    public void PlaceEndpointGates() => Board.Endpoints.Place();

    public bool GridLinesVisible => Board.Ground.GridLinesVisible;
    public bool GridLinesForcedVisible { get => wishes.GridLinesForced; set => wishes.GridLinesForced = value; }

    public bool EndpointMarkersForcedVisible
    {
        get => wishes.EndpointMarkersForced;
        set
        {
            wishes.EndpointMarkersForced = value;
            Board.Endpoints.Place();
        }
    }

    // --- For the HUD: where it points to the entrances of the next wave

    /// <summary>Read it after the board's late frame.</summary>
    public ReadOnlySpan<AlertMarker> AlertMarkers => made == null ? default : made.Alerts.Markers;

    /// <summary>The HUD draws them; the board then does not.</summary>
    public bool AlertsDrawnByUi { get => wishes.AlertsDrawnByUi; set => wishes.AlertsDrawnByUi = value; }

    protected override void Added() => SetVisible(wishes.Visible);

    protected override void Start()
    {
        started = true;
        SetVisible(wishes.Visible);
    }

    protected override void LateFrame()
    {
        if (made == null) return;
        // A window of another shape changes the shape of every cell, and the map editor lays ground where a level had none.
        if (made.CellRatio != (float)game.CellRatio || made.Ground.IsOutdated)
        {
            BattleBoard old = made;
            made = MakeBoard();
            made.TakeOver(old);
            old.Root.Destroy();
        }
        made.Follow();
    }

    protected override void Destroyed()
    {
        game.GameReset -= BeginBattle;
        game.SelectionChanged -= RefreshSelectionMarkers;
        made?.Root.Destroy();
    }

    /// <summary>A hidden board is made when it is shown: until then, another battle may take its place.</summary>
    void BeginBattle()
    {
        if (made == null) return;
        made.Root.Destroy();
        made = wishes.Visible ? MakeBoard() : null;
    }

    BattleBoard MakeBoard() => new(game, wishes, font) { Root = { Active = wishes.Visible && started } };

    /// <summary>In the middle of a reset the board is still that of the old battle, and has nothing to show any more.</summary>
    void RefreshSelectionMarkers()
    {
        if (made?.Sim == game.Sim) made.Selection.Tick(0);
    }
}
