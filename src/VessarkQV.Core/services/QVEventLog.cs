using System.Text;

namespace VessarkQV.Core;

/// <summary>
/// What players do in a battle and why something was refused, a line each, for later study. Off while there is no <see cref="LineSink"/>.
/// </summary>
public static class QVEventLog
{
    static int seq;

    /// <summary>Takes each finished line.</summary>
    public static Action<string>? LineSink { get; set; }

    /// <summary>Ask before putting a line's fields together.</summary>
    public static bool Active => LineSink != null;

    /// <summary>The next line is number 1.</summary>
    public static void ResetSeq() => seq = 0;

    /// <param name="sim">The battle that it happened in, if any.</param>
    /// <param name="fields">Written in this order; those without a value are left out.</param>
    public static void Emit(QVSim? sim, string ev, params ReadOnlySpan<(string Name, object? Value)> fields)
    {
        if (LineSink is not { } sink) return;
        StringBuilder line = new($"{{\"seq\":{++seq}", 192);
        Add(line, "ev", ev);
        if (sim != null)
        {
            Add(line, "sim_time", sim.Time);
            Add(line, "phase", sim.Phase);
            Add(line, "wave", sim.CurrentWaveNumber);
            Add(line, "gold", sim.Gold);
            Add(line, "lives", sim.Lives);
        }
        foreach ((string name, object? value) in fields) Add(line, name, value);
        sink(line.Append('}').ToString());
    }

    static void Add(StringBuilder line, string name, object? value)
    {
        if (value == null) return;
        line.Append(",\"").AppendEscaped(name, withLetters: false).Append("\":");
        switch (value)
        {
            case bool yes: line.Append(yes ? "true" : "false"); break;
            case int or long: line.Append(value); break;
            case float number when float.IsFinite(number): line.Append(number.ToString("0.###")); break;
            case double number when double.IsFinite(number): line.Append(number.ToString("0.###")); break;
            default: line.Append('"').AppendEscaped(value.ToString(), withLetters: false).Append('"'); break;
        }
    }

    /// <summary>What a player sees in a cell: "tower" and "arrow:lv2", "farm" and "farm#3", or "path" alone.</summary>
    public static (string Kind, string? Detail) Describe(QVSim sim, int x, int y)
    {
        if (x < 0 || y < 0) return ("outside", null);
        if (sim.TowerIndexAt(x, y) is >= 0 and var index)
        {
            QVTower tower = sim.Towers[index];
            return ("tower", $"{sim.Cfg.towers[tower.defIndex].id}:lv{tower.level}");
        }
        foreach (RoadsideTarget building in sim.RoadsideTargets)
        {
            if (building.cellX != x || building.cellY != y) continue;
            string kind = building.kind switch { 0 => "farm", 1 => "workshop", _ => $"roadside_{building.kind}" };
            return (kind, $"{kind}#{building.createdOrder}");
        }
        return (sim.IsPathCell(x, y) ? "path" : "empty", null);
    }

    // --- Why an action would fail now, in one word. What no rule explains is "unknown"

    public static string BuildDeny(QVSim sim, int defIndex, int x, int y) =>
        (uint)defIndex < (uint)sim.Cfg.towers.Length ? Token(sim.BuildRefusal(defIndex, x, y)) : "bad_def";

    public static string UpgradeDeny(QVSim sim, int towerIndex)
    {
        if (TowerDeny(sim, towerIndex, SimAction.Upgrade) is { } reason) return reason;
        QVTower tower = sim.Towers[towerIndex];
        QVTowerDef def = sim.Cfg.towers[tower.defIndex];
        if (tower.level >= QVMath.MaxLevelOf(def)) return "max_level";
        int price = sim.PriceOf(PurchaseKind.Upgrade, QVMath.UpgradeCost(sim.Cfg, def, tower.level + 1));
        return sim.Gold < price ? "gold" : "unknown";
    }

    public static string SellDeny(QVSim sim, int towerIndex) => TowerDeny(sim, towerIndex, SimAction.Sell) ?? "unknown";

    static string? TowerDeny(QVSim sim, int towerIndex, SimAction action)
    {
        if (sim.Phase is QVPhase.Victory or QVPhase.Defeat) return "phase_over";
        if (!sim.IsAllowed(action)) return "action_locked";
        return (uint)towerIndex < (uint)sim.Towers.Count ? null : "no_tower";
    }

    public static string StartWaveDeny(QVSim sim)
    {
        if (sim.Phase != QVPhase.Build) return "not_build_phase";
        return sim.WavesCompleted >= sim.WavesTotal ? "no_more_waves" : "unknown";
    }

    public static string Token(QVBuildBlock block) => block switch
    {
        QVBuildBlock.None => "none",
        QVBuildBlock.OffGrid => "off_grid",
        QVBuildBlock.Occupied => "occupied",
        QVBuildBlock.Road => "path_cell",
        QVBuildBlock.NeedsRoad => "needs_road",
        QVBuildBlock.RoadEndpoint => "road_endpoint",
        QVBuildBlock.GoalBuilding => "goal_building",
        QVBuildBlock.Swamp => "swamp",
        QVBuildBlock.Desert => "desert",
        QVBuildBlock.Water => "water",
        QVBuildBlock.Tree => "tree",
        QVBuildBlock.Bush => "bush",
        QVBuildBlock.Wall => "wall",
        QVBuildBlock.Mechanic => "cell_blocked",
        QVBuildBlock.NoGold => "gold",
        QVBuildBlock.PhaseOver => "phase_over",
        QVBuildBlock.ActionLocked => "action_locked",
        _ => "unknown",
    };
}
