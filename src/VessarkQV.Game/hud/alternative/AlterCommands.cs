/*
 * Runs the command row below the board: the button that starts a wave, the speed button, and the
 * line that tells what comes next. The constructor wires the clicks, and Follow brings texts and
 * visibility in line with the battle. Clicks do not touch the labels; the next Follow sees the
 * changed state. The Written fields hold what was last printed, so a text is rebuilt only when its
 * value changes or after Forget.
 */
using System.Text;
using Parvel.Runtime;

namespace VessarkQV.Game;

/// <summary>Starts the next wave, names its enemies, and doubles the speed.</summary>
sealed class AlterCommands
{
    readonly QVGame game;
    readonly AlterTree tree;
    readonly Written<int> startWave = new(), speed = new();
    readonly Written<(QVPhase, int)> preview = new();

    public AlterCommands(QVGame game, AlterTree tree, BattleOrders orders)
    {
        this.game = game;
        this.tree = tree;
        tree.StartWaveButton.Clicked += () => orders.StartWave();
        tree.SpeedButton.Clicked += OnSpeedClicked;
        ConstraintLayoutEngine.ApplyWeightedFlow(tree.CommandRow, [tree.StartWaveButton, tree.SpeedButton], [1.55f, 0.7f],
            new ConstraintFlowSpec { gap = 8, minItemWidth = 72, minItemHeight = 76 });
        FittedLabel.Keep(tree.StartWaveButton, new(14, 18, Lines: true, Inset: 6));
        FittedLabel.Keep(tree.SpeedButton, new(14, 18, Inset: 6));
        FittedLabel.Keep(tree.PreviewLabel, new(10, 12, Inset: 2));
    }

    /// <summary>The next frame writes every text again.</summary>
    public void Forget()
    {
        startWave.Forget();
        speed.Forget();
        preview.Forget();
    }

    public void Follow()
    {
        QVSim sim = game.Sim;
        // The button is offered only between waves and while some remain: with 10 of 10 completed
        // it stays hidden even in the build phase.
        tree.StartWaveButton.Shown = sim.Phase == QVPhase.Build && sim.WavesCompleted < sim.WavesTotal;
        // The number is compared only while the button is seen, so a change during a wave is
        // written when the button returns. After 4 completed waves it names wave 5.
        if (tree.StartWaveButton.Shown && startWave.Changes(sim.WavesCompleted + 1))
            tree.StartWaveButton.Text = QVLoc.F("ui.startWave", sim.WavesCompleted + 1);
        if (speed.Changes(game.UserSpeed)) tree.SpeedButton.Text = QVLoc.F("ui.speed", game.UserSpeed);

        tree.PreviewLabel.Shown = !game.HasSelection;
        // Phase and wave number together are the key, because the same wave reads differently
        // before and after its start. The enemy list is therefore not put together anew in each
        // frame.
        if (tree.PreviewLabel.Shown && preview.Changes((sim.Phase, sim.CurrentWaveNumber))) tree.PreviewLabel.Text = sim.Phase switch
        {
            QVPhase.Build => QVLoc.F("ui.nextWave", NextWaveSummary(sim)),
            QVPhase.Wave => QVLoc.F("ui.waveRunning", sim.WavesCompleted + 1),
            _ => "",
        };
    }

    string NextWaveSummary(QVSim sim)
    {
        StringBuilder summary = new();
        foreach ((int enemy, int count) in sim.NextWavePreview())
        {
            // The gap goes in front of all entries but the first, so two kinds read like "A×8
            // B×3".
            if (summary.Length > 0) summary.Append("  ");
            summary.Append(QVLoc.EnemyName(game.Level?.enemyNameSet ?? "", sim.Cfg.enemies[enemy].id)).Append('×').Append(count);
        }
        return summary.ToString();
    }

    void OnSpeedClicked()
    {
        // A speed other than 1 goes back to 1, so the button only ever sets 1 or 2. The log entry
        // below comes after the change and carries the new speed.
        game.UserSpeed = game.UserSpeed == 1 ? 2 : 1;
        QVEventLog.Emit(game.Sim, "action", ("act", "speed"), ("ok", true), ("speed", game.UserSpeed));
    }
}
