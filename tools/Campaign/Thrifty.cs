using static VessarkQV.Core.QVCampaignGuarantee;

namespace Campaign;

/// <summary>
/// A player who saves first: two arrow towers, then all his houses, then one arrow tower after the other up to its last level and with its
/// perk. So anybody can play who has learned that houses pay, and the campaign must let him win.
/// </summary>
static class Thrifty
{
    const int Opening = 2, Houses = 6, Towers = 10;

    public static Result Play(QVConfigData battle)
    {
        QVConfigData numbers = QVMeta.GrantAllPerks(battle);
        QVPhase end = QVAutoPilot.RunToEnd(new(numbers), Plan(numbers), out int wave, out int lives, 1 / 60.0, LongestBattle);
        return new() { phase = end, waveReached = wave, livesLeft = lives };
    }

    static List<QVPlanStep> Plan(QVConfigData numbers)
    {
        QVSim board = new(numbers);
        int cols = numbers.gridCols, rows = numbers.gridRows;
        var cells = QVAutoPilot.PickCells(cols, rows, board.CanBuildAt, board.IsWalkSurface, Towers, worstCells: false, minSeparation: 1);
        var houses = QVAutoPilot.PickHouseCells(cols, rows, board.CanBuildAt, board.IsWalkSurface, Houses, cells,
            QVAutoPilot.DefaultHouseFootprint);

        List<QVPlanStep> plan = [.. cells[..Opening].Select(Arrow), .. houses.Select(house => QVPlanStep.Build("house", house.X, house.Y))];
        for (int i = 0; i < cells.Count; i++)
        {
            (int x, int y) = cells[i];
            if (i >= Opening) plan.Add(Arrow(cells[i]));
            plan.AddRange([QVPlanStep.Upgrade(x, y), QVPlanStep.Upgrade(x, y), QVPlanStep.Perk(x, y, "guard")]);
        }
        return plan;
    }

    static QVPlanStep Arrow((int X, int Y) cell) => QVPlanStep.Build("arrow", cell.X, cell.Y);
}
