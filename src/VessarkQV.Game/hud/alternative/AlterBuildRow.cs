using Parvel.Runtime;

namespace VessarkQV.Game;

/// <summary>A card for each tower. There are more than fit side by side, so the row moves under the finger.</summary>
sealed class AlterBuildRow
{
    readonly Scroll row;
    readonly Action<int> build;
    AlterBuildCard[] cards = [];

    /// <param name="build">Builds this tower on the selected cell.</param>
    public AlterBuildRow(Scroll row, Action<int> build)
    {
        this.row = row;
        this.build = build;
        row.Viewport.Style.Row = row.Content.Style.Row = true;
        row.Content.Style.Grow = 1;
    }

    public void Fill(QVConfigData cfg)
    {
        foreach (AlterBuildCard card in cards) card.Destroy();
        cards = [.. cfg.towers.Select((tower, i) => new AlterBuildCard(i, tower.id, () => build(i)))];
        row.Add(cards);
        row.Offset = default;
        ConstraintLayoutEngine.ApplyFlow(row, cards, new ConstraintFlowSpec
        {
            itemSizing = ConstraintItemSizing.Equal, gap = 13, minItemWidth = 150, minItemHeight = 104,
        });
    }

    public void Reword(QVSim sim)
    {
        foreach (AlterBuildCard card in cards) card.Reword(sim);
    }

    /// <param name="cell">Null: nothing is selected, so nothing can be built.</param>
    public void Follow(QVSim sim, (int X, int Y)? cell)
    {
        // In the middle of a reset the numbers are those of the next battle, and the cards still those of the last one.
        if (cards.Length != sim.Cfg.towers.Length) return;
        bool allowed = cell != null && sim.IsAllowed(SimAction.Build);
        foreach (AlterBuildCard card in cards) card.Follow(sim, allowed ? cell : null);
    }
}
