namespace VessarkQV.Game;

/// <summary>Badges with arrows at the entrances through which the next wave will come.</summary>
sealed class EntranceAlerts : Element
{
    public EntranceAlerts() => (Name, TakesPointer, Style.Inset) = ("EntranceAlerts", false, 0);

    /// <summary>After the board has moved. Set <see cref="QVBoardView.AlertsDrawnByUi"/> once they are drawn here.</summary>
    public void SyncEntranceAlerts(QVBoardView board) => Shown = board.AlertMarkers.Length > 0;
}
