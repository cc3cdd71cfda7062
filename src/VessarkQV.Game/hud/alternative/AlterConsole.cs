/*
 * Decides what is seen under the board for the selected cell, and passes the work on to the build
 * cards, the tower row and the commands. RefreshSelectionPanel picks the rows and the info text,
 * and has to run after the selection or the cell has changed. Follow is the cheaper step for each
 * frame: it updates the visible rows but does not choose them again. Orders go to BattleOrders,
 * and a build or upgrade that succeeds refreshes the panel.
 */
namespace VessarkQV.Game;

/// <summary>Under the board: what the selected cell is, what can be done there, and the wave to come.</summary>
sealed class AlterConsole
{
    readonly QVGame game;
    readonly AlterTree tree;
    readonly AlterBuildRow builds;
    readonly AlterTowerRow tower;
    readonly AlterCommands commands;

    public AlterConsole(QVGame game, AlterTree tree, BattleOrders orders)
    {
        this.game = game;
        this.tree = tree;
        builds = new AlterBuildRow(tree.BuildRow, def => RefreshAfter(orders.Build(def)));
        tower = new AlterTowerRow(tree);
        tree.UpgradeButton.Clicked += () => RefreshAfter(orders.Upgrade());
        tree.SellButton.Clicked += () => orders.Sell();
        commands = new AlterCommands(game, tree, orders);
        FittedLabel.Keep(tree.InfoLabel, new(11, 13, Inset: 3));
    }

    /// <summary>For a new battle.</summary>
    public void Rebuild()
    {
        // The cards come first, since AlterBuildRow.Follow does nothing while their number differs
        // from the config's towers. The refresh at the end can then update them at once.
        builds.Fill(game.Sim.Cfg);
        commands.Forget();
        RefreshSelectionPanel();
    }

    public void Reword()
    {
        builds.Reword(game.Sim);
        tower.Forget();
        commands.Forget();
        RefreshSelectionPanel();
    }

    /// <summary>Shows what suits the selected cell.</summary>
    public void RefreshSelectionPanel()
    {
        QVSim sim = game.Sim;
        int selected = game.HasSelection ? sim.TowerIndexAt(game.SelX, game.SelY) : -1;
        bool buildable = game.HasSelection && selected < 0 && sim.CanBuildAt(game.SelX, game.SelY);
        // No selection shows cards and commands, a free cell only the cards, a tower only its own
        // row, and a road or blocked cell only the commands. Without a selection the cards are
        // visible but disabled, because Follow gives them no cell.
        tree.BuildRow.Shown = buildable || !game.HasSelection;
        tree.TowerRow.Shown = selected >= 0;
        tree.CommandRow.Shown = !game.HasSelection || !buildable && selected < 0;
        tree.InfoLabel.Text = selected >= 0 ? AlterTowerRow.Describe(sim, selected) : QVLoc.T(TextKeyForCell(sim, buildable));
        // Fills the rows that have just appeared, so that they do not show old prices until the
        // next frame.
        Follow();
    }

    /// <summary>Once a frame: what the gold is enough for.</summary>
    public void Follow()
    {
        QVSim sim = game.Sim;
        if (tree.BuildRow.Shown) builds.Follow(sim, game.HasSelection ? (game.SelX, game.SelY) : null);
        // The index is looked up again here and not kept from the last refresh, as towers can come
        // and go in between.
        if (tree.TowerRow.Shown) tower.Follow(sim, sim.TowerIndexAt(game.SelX, game.SelY));
        commands.Follow();
    }

    string TextKeyForCell(QVSim sim, bool buildable)
    {
        // This check comes first because SelX and SelY mean something only with a selection. The
        // caller has already dealt with a tower, so a road or a blocked cell is what remains at
        // the end.
        if (!game.HasSelection) return "ui.pickSpot";
        if (buildable) return "ui.buildHere";
        return sim.IsPathCell(game.SelX, game.SelY) ? "ui.pathCell" : "ui.cellBlocked";
    }

    /// <summary>A refusal changes nothing.</summary>
    void RefreshAfter(bool done)
    {
        if (done) RefreshSelectionPanel();
    }
}
