namespace VessarkQV.Game;

/// <summary>
/// Edits the level that is being played, in place: what is drawn here stays for the rest of the run, and COPY MAP takes it out of the game.
/// This class opens and closes the editor; what belongs to one visit is in <see cref="MapVisit"/>.
/// </summary>
public sealed partial class QVMapEditor : Component
{
    readonly QVGame game;
    readonly QVUI hud;
    readonly QVBoardView board;
    readonly Element battleLayer;
    readonly EditorChip battleButton;
    readonly BridgeTool.Choice bridge = new();

    /// <summary>Only where developers' tools may be seen.</summary>
    readonly bool opensFromBattle = QVDebugSurfaces.Visible;

    /// <summary>Null: the editor is closed.</summary>
    MapVisit? visit;

    public QVMapEditor(QVGame game, QVUI hud, QVBoardView board)
    {
        this.game = game;
        this.hud = hud;
        this.board = board;
        battleButton = new EditorChip("EDIT MAP", EditorChip.LiveBorder, () => Enter(fromBattle: true));
        Style place = battleButton.Style;
        place.Absolute = true;
        place.Top = 590; // Below the open frame times.
        place.Right = EditorPanel.Margin;
        place.Width = 330;
        place.Height = 132;
        battleLayer = hud.CreateOverlayLayer("QVMapEditorButtonLayer");
        battleLayer.Add(battleButton);
        battleLayer.Shown = false;
    }

    /// <summary>The player wants to leave. The listener closes the editor and chooses the next screen.</summary>
    public event Action? BackRequested;

    /// <summary>Whether the page address asks for the editor.</summary>
    public static bool IsRequested(string url) => QVUrl.GetParam(url, "edit") == "1";

    public bool Active => visit != null;

    /// <summary>The battle goes on afterwards.</summary>
    public bool OpenedFromBattle { get; set; }

    /// <summary>Never over the editor itself.</summary>
    public void SetBattleButtonVisible(bool visible) => battleLayer.Shown = visible && !Active && opensFromBattle;

    public void Enter(bool fromBattle)
    {
        if (game.Level == null)
        {
            Log.Warn("[QVMapEditor] no campaign level loaded — nothing to edit");
            return;
        }
        visit?.Destroy();
        OpenedFromBattle = fromBattle;
        battleLayer.Shown = false;
        game.InputSuspended = true;
        game.ClearSelection();
        hud.SetVisible(false);
        visit = new MapVisit(game, board, hud, bridge, () => BackRequested?.Invoke());
        board.GridLinesForcedVisible = board.EndpointMarkersForcedVisible = true;
    }

    public void Exit()
    {
        if (visit == null) return;
        visit.Destroy();
        visit = null;
        game.InputSuspended = false;
        board.GridLinesForcedVisible = board.EndpointMarkersForcedVisible = false;
        game.SetEditorFraming(false);
        hud.SetVisible(true);
    }

    protected override void Frame() => visit?.Follow();

    protected override void Destroyed() => visit?.Destroy();
}
