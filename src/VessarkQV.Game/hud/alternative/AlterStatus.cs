using Parvel.Runtime;

namespace VessarkQV.Game;

/// <summary>How the battle stands: gold, lives, and how many waves are behind the player.</summary>
sealed class AlterStatus
{
    readonly AlterTree tree;
    readonly Written<int> gold = new(), lives = new(), wave = new();

    public AlterStatus(AlterTree tree)
    {
        this.tree = tree;
        ConstraintLayoutEngine.ApplyWeightedFlow(tree.TopHud, [tree.GoldShell, tree.CrestSpacer, tree.LivesShell], [292, 334, 292],
            new ConstraintFlowSpec { gap = 24, minItemWidth = 180 });
        foreach (Label label in (ReadOnlySpan<Label>)[tree.GoldLabel, tree.LivesLabel])
            FittedLabel.Keep(label, new(24, 40, Inset: 12));
        FittedLabel.Keep(tree.WaveLabel, new(20, 30, Inset: 6));
    }

    /// <summary>The next frame writes every text again.</summary>
    public void Forget()
    {
        gold.Forget();
        lives.Forget();
        wave.Forget();
    }

    public void Follow(QVSim sim)
    {
        if (gold.Changes(sim.Gold)) tree.GoldLabel.Text = $"{sim.Gold}";
        if (lives.Changes(sim.Lives)) tree.LivesLabel.Text = $"{sim.Lives}";
        if (wave.Changes(sim.CurrentWaveNumber)) tree.WaveLabel.Text = $"{QVLoc.T("ui.wave")} {sim.CurrentWaveNumber}/{sim.WavesTotal}";
        RefreshWaveSegments(sim);
    }

    /// <summary>Each stands for an equal share of all waves.</summary>
    void RefreshWaveSegments(QVSim sim)
    {
        if (sim.WavesTotal <= 0) return;
        int count = tree.WaveSegments.Length;
        for (int i = 0; i < count; i++)
        {
            // Counted in waves times segments, where nothing is rounded.
            bool complete = sim.WavesCompleted * count >= (i + 1) * sim.WavesTotal;
            tree.WaveSegments[i].SetClass("is-complete", complete);
            tree.WaveSegments[i].SetClass("is-current", !complete && sim.CurrentWaveNumber * count > i * sim.WavesTotal);
        }
    }
}
