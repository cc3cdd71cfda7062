namespace VessarkQV.Game;

/// <summary>Stages moments with very long or very short texts, for people to look at.</summary>
sealed class TypographyAudit(QVGame game, Tray tray, ResultOverlay result, SettingsOverlay settings)
{
    /// <param name="state">As the page address names it: "long-en", "numbers".</param>
    public void ApplyTypographyAuditState(string state)
    {
        if (state == "numbers") game.Sim.DevGiveGold(999_999 - game.Sim.Gold);
        if (state.StartsWith("settings-")) settings.SetSettingsVisible(true);
        if (state.StartsWith("defeat-") || state.StartsWith("victory-"))
        {
            result.Shown = true;
            result.FillOverlay();
        }
        tray.RefreshSelectionPanel();
    }
}
