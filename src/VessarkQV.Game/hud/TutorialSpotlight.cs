namespace VessarkQV.Game;

/// <summary>Darkens everything but one row of the status strip, until that was tapped.</summary>
sealed class TutorialSpotlight : Element
{
    readonly StatusStrip strip;
    readonly StatusInfoCard card;

    public TutorialSpotlight(StatusStrip strip, StatusInfoCard card)
    {
        (this.strip, this.card) = (strip, card);
        (Name, Shown, Style.Inset, Style.Fill) = ("TutorialSpotlight", false, 0, new Color(0, 0, 0, 0.72f));
    }

    /// <param name="rule">None: everything is lit.</param>
    public void SyncTutorialSpotlight(QVStatusRule rule, string? hint) =>
        Shown = rule != QVStatusRule.None && card.Rule == QVStatusRule.None && strip.RowOf(rule).Shown && hint != null;
}
