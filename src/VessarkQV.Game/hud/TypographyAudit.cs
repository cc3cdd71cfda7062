/*
 * Brings the running battle into a named state so that its texts can be judged by eye.
 * ApplyTypographyAuditState first sets the language from the name's ending, then Stage builds a
 * tower, changes the gold or opens an overlay, and last the tray is refreshed. The changes are
 * made to the live game.Sim and are not undone here. A name that Stage does not know still sets
 * the language and refreshes the tray.
 */
namespace VessarkQV.Game;

/// <summary>Stages moments with very long or very short texts, for people to look at.</summary>
sealed class TypographyAudit(QVGame game, Tray tray, ResultOverlay result, SettingsOverlay settings)
{
    const int CellX = 2, CellY = 3, Plenty = 5000;

    QVSim Sim => game.Sim;

    /// <param name="state">As the page address names it: "long-en", "numbers".</param>
    public void ApplyTypographyAuditState(string state)
    {
        if (string.IsNullOrEmpty(state)) return;
        // The language comes before Stage, so that overlays filled there already use it:
        // "defeat-zh" switches to zh-CN and then fills the result.
        if (state.EndsWith("-en")) QVLoc.SetLanguage(QVLoc.En);
        if (state.EndsWith("-zh")) QVLoc.SetLanguage("zh-CN");
        Stage(state);
        tray.RefreshSelectionPanel(); // It asks for a layout audit, too.
    }

    void Stage(string state)
    {
        switch (state)
        {
            case "max-en":
                ShowTower(AuditTowerDef("arrow"), withPerk: true);
                break;
            case "long-en":
                ShowTower(AuditTowerDef("ballista"));
                break;
            case "long-zh":
                ShowTower(AuditTowerDef("cannon"));
                break;
            case "actions-sell-max-en":
                // This is a tower index and not an id, so which tower appears depends on the order
                // in the config.
                ShowTower(3, withPerk: true);
                break;
            case "actions-upgrade-max-en":
                ShowTower(3);
                break;
            case "unaffordable-zh":
                ShowTowerWithoutGold();
                break;
            case "numbers":
                // Gives just the difference: with 150 gold it adds 999,849, which makes 999,999.
                Sim.DevGiveGold(999_999 - Sim.Gold);
                break;
            case "defeat-en" or "defeat-zh":
                // The outcome is set before the overlay is filled, so that there is a finished
                // battle to describe.
                Sim.DevSetDefeatForAudit();
                ShowResult();
                break;
            case "victory-en" or "victory-zh":
                Sim.DevSetVictoryForAudit();
                ShowResult();
                break;
            case "settings-en" or "settings-zh":
                settings.Show();
                break;
        }
    }

    void ShowTower(int kind, bool withPerk = false)
    {
        Sim.DevGiveGold(Plenty);
        // The gold is granted first so that the price is no obstacle. If the build is still
        // refused, nothing is selected.
        if (!Sim.Build(kind, CellX, CellY)) return;
        if (withPerk) DevFitFirstPerk(Sim.TowerIndexAt(CellX, CellY));
        game.DevSelectCell(CellX, CellY);
    }

    /// <summary>Selects a tower whose perks the player cannot afford.</summary>
    void ShowTowerWithoutGold()
    {
        int arrow = AuditTowerDef("arrow");
        // The purse is emptied before the first try. If that is refused, 100 gold is lent for a
        // second one and the rest is taken back, so the gold ends at zero on both ways.
        Sim.DevGiveGold(-Sim.Gold);
        if (!Sim.Build(arrow, CellX, CellY))
        {
            Sim.DevGiveGold(100);
            Sim.Build(arrow, CellX, CellY);
            Sim.DevGiveGold(-Sim.Gold);
        }
        game.DevSelectCell(CellX, CellY);
    }

    void ShowResult()
    {
        result.Shown = true;
        result.FillOverlay();
    }

    void DevFitFirstPerk(int tower)
    {
        // Does nothing when the cell holds no tower (a negative index) or the tower has no perk to
        // choose.
        if (tower >= 0 && Sim.PerkChoices(tower) is [var first, ..]) Sim.SetPerk(tower, first.id);
    }

    /// <summary>
    /// A negative result of the search becomes 0, so an id that is not found falls back to the
    /// first tower.
    /// </summary>
    int AuditTowerDef(string id) => Math.Max(QVValidate.FindTower(Sim.Cfg, id), 0);
}
