using System.Collections;
using Parvel.Runtime;

namespace VessarkQV.Game;

/// <summary>Puts the battle into a state in which the alternative HUD can be looked at, and checks how it was laid out.</summary>
sealed class AlterStaging(QVGame game, AlterTree tree)
{
    const int Plenty = 5000;

    /// <summary>The wave's first enemy is to be slowed as soon as it is there.</summary>
    bool awaitsEnemy;

    /// <param name="state">An unknown one changes nothing.</param>
    public void ApplyInventoryAuditState(string? state)
    {
        QVSim sim = game.Sim;
        switch (state)
        {
            case "victory": sim.DevSetVictoryForAudit(); break;
            case "defeat": sim.DevSetDefeatForAudit(); break;
            case "speed-2x": game.UserSpeed = 2; break;
            case "blocked-path": Select(sim.IsPathCell); break;
            case "build-choice": Select(sim.CanBuildAt); break;
            case "disabled-unaffordable":
                sim.DevGiveGold(-sim.Gold);
                Select(sim.CanBuildAt);
                break;
            case "tower-selected":
                BuildAuditTower(0);
                break;
            case "max-level":
                if (!BuildAuditTower(0)) break;
                int tower = sim.TowerIndexAt(game.SelX, game.SelY);
                sim.Upgrade(tower);
                sim.Upgrade(tower);
                break;
            case "combat":
                BuildAuditTower(0);
                BuildWhereItFits(1);
                March();
                break;
            case "enemy-slow":
                BuildAuditTower(2, nearRoad: true);
                March();
                awaitsEnemy = true;
                break;
            case "projectile-flight":
                BuildAuditTower(3, nearRoad: true);
                game.HoldProjectilesForAudit = true;
                March();
                break;
            case "combat-build-choice":
                BuildAuditTower(0, nearRoad: true);
                March();
                Select(sim.CanBuildAt);
                break;
            case "combat-tower-selected":
                BuildAuditTower(0, nearRoad: true);
                sim.StartNextWave();
                break;
            default: return;
        }
        // The panel does not know yet what was built or spent after the selection.
        if (game.HasSelection) game.DevSelectCell(game.SelX, game.SelY);
    }

    /// <summary>Once a frame.</summary>
    public void Follow()
    {
        if (!awaitsEnemy) return;
        awaitsEnemy = game.Sim.Phase == QVPhase.Wave;
        if (!awaitsEnemy || game.Sim.Enemies.Find(static enemy => enemy.alive) is not { } first) return;
        first.slowPct = Math.Max(first.slowPct, 0.55);
        first.slowTimer = Math.Max(first.slowTimer, 30);
        awaitsEnemy = false;
    }

    /// <summary>Says in the log whether bars and buttons lie as they should, once they have come to rest.</summary>
    public IEnumerator AuditResolvedLayout()
    {
        for (int i = 0; i < 3; i++) yield return null;
        ConstraintLayoutAudit.Result top = ConstraintLayoutAudit.Inspect(tree.TopHud, Plan("top-hud", "hud-slot", "hud-stat", 3, 24));
        ConstraintAuditPlan crestPlan = Plan("alter-root", "civic-crest", "unused-text-class", 1, 0);
        crestPlan.anchors =
        [
            new()
            {
                sourceName = "civic-crest", sourceAnchor = ConstraintAnchor.CenterX,
                targetName = "top-hud", targetAnchor = ConstraintAnchor.CenterX, tolerance = 1,
            },
        ];
        ConstraintLayoutAudit.Result crest = ConstraintLayoutAudit.Inspect(tree.Root, crestPlan);
        ConstraintLayoutAudit.Result command =
            ConstraintLayoutAudit.Inspect(tree.CommandRow, Plan("command-row", "command-action", FittedLabel.FitClass, 2, 8));
        Log.Info($"[QVAlterLayoutAudit] top={top.Summary} | crest={crest.Summary} | command={command.Summary}");
    }

    static ConstraintAuditPlan Plan(string container, string items, string texts, int count, float gap) => new()
    {
        flowContainerName = container,
        itemClass = items,
        textClass = texts,
        expectedItemCount = count,
        expectedGap = gap,
        tolerance = 1,
    };

    void March()
    {
        game.ClearSelection();
        game.Sim.StartNextWave();
    }

    /// <summary>Grants the gold for it. The tower stays selected.</summary>
    bool BuildAuditTower(int def, bool nearRoad = false)
    {
        game.Sim.DevGiveGold(Plenty);
        return BuildWhereItFits(def, nearRoad);
    }

    bool BuildWhereItFits(int def, bool nearRoad = false)
    {
        QVSim sim = game.Sim;
        return Select((x, y) => sim.CanBuildAt(x, y, def) && (!nearRoad || sim.IsRoadAdjacent(x, y)))
            && sim.Build(def, game.SelX, game.SelY);
    }

    /// <summary>The first cell that suits, row by row from the top.</summary>
    bool Select(Func<int, int, bool> suits)
    {
        for (int y = 0; y < game.Sim.Cfg.gridRows; y++)
            for (int x = 0; x < game.Sim.Cfg.gridCols; x++)
                if (suits(x, y))
                {
                    game.DevSelectCell(x, y);
                    return true;
                }
        return false;
    }
}
