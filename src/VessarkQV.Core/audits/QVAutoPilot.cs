namespace VessarkQV.Core;

/// <summary>
/// Plays a battle without a player: it works through a plan as fast as the gold allows, with the same actions that players have, and never
/// waits between waves.
/// </summary>
public sealed partial class QVAutoPilot(QVSim sim, IEnumerable<QVPlanStep> plan)
{
    readonly List<QVPlanStep> plan = [.. plan];
    int next;

    public int StepsExecuted => next;
    public int StepsTotal => plan.Count;

    /// <summary>Plays until the battle is won or lost.</summary>
    public static QVPhase RunToEnd(
        QVSim sim, IEnumerable<QVPlanStep> plan, out int waveReached, out int livesLeft, double dt, double maxSimSeconds)
    {
        QVAutoPilot pilot = new(sim, plan);
        double elapsed = 0;
        while (!sim.IsOver)
        {
            pilot.Step();
            sim.Tick(dt);
            elapsed += dt;
            if (elapsed > maxSimSeconds) throw new InvalidOperationException("simulation did not terminate (guard exceeded)");
        }
        waveReached = WaveReached(sim);
        livesLeft = sim.Lives;
        return sim.Phase;
    }

    /// <summary>The wave that is next, is being played or was lost; after a victory the last one.</summary>
    internal static int WaveReached(QVSim sim) => sim.Phase == QVPhase.Victory ? sim.WavesTotal : sim.WavesCompleted + 1;

    /// <summary>Does every step that the gold allows, then starts the next wave. Throws when the plan does not fit the board.</summary>
    public void Step()
    {
        while (next < plan.Count && IsDone(plan[next])) next++;
        sim.StartNextWave();
    }

    /// <summary>False while the step has to wait, for gold as a rule.</summary>
    bool IsDone(QVPlanStep step)
    {
        int tower = sim.TowerIndexAt(step.x, step.y);
        if (step.IsPerk)
        {
            if (tower < 0) throw new InvalidOperationException($"plan perk at ({step.x},{step.y}) but no building there");
            // A perk that this tower does not offer, or no longer offers, is skipped.
            return sim.SetPerk(tower, step.perkId) || !Array.Exists(sim.PerkChoices(tower), perk => perk.id == step.perkId);
        }
        if (step.isUpgrade)
        {
            if (tower < 0) throw new InvalidOperationException($"plan upgrade at ({step.x},{step.y}) but no tower there");
            return sim.Upgrade(tower);
        }

        int def = QVValidate.FindTower(sim.Cfg, step.towerId);
        if (def < 0) throw new InvalidOperationException($"plan references unknown tower '{step.towerId}'");
        if (!sim.CanBuildAt(step.x, step.y, def))
            throw new InvalidOperationException($"plan build at ({step.x},{step.y}) is not buildable (path/occupied/out of bounds)");
        return sim.Build(def, step.x, step.y);
    }
}
