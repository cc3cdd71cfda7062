namespace Player;

/// <summary>
/// What to build where, found on the map before the battle: two arrow towers, then houses while little happens, then one weapon after the
/// other with its perk. Houses pay for themselves within half a minute, so the last waves meet more towers than savings would pay for.
/// </summary>
static class BattlePlan
{
    public const string House = "house", Arrow = "arrow", Ballista = "ballista", Guard = "guard";

    const int Opening = 2, Houses = 20, BesideTheRoad = 40, Later = 60;

    /// <summary>Ballistas are dear: arrow towers hold the first waves, then every third weapon is one.</summary>
    const int FirstBallista = 12, BallistaEvery = 3;

    public static List<QVPlanStep> For(QVLevelDef level, bool hasBallista)
    {
        QVConfigData numbers = QVCampaign.BuildConfig(QVConfig.Data, level);
        QVSim map = new(numbers);
        List<(int X, int Y)> weapons = Best(BesideTheRoad, map.CanBuildAt);
        int side = map.FootprintOfDef(QVValidate.FindTower(numbers, House));
        List<(int X, int Y)> houses = QVAutoPilot.PickHouseCells(
            numbers.gridCols, numbers.gridRows, map.CanBuildAt, map.IsWalkSurface, Houses, weapons, side);
        weapons.AddRange(Best(Later, IsLeft));

        List<QVPlanStep> plan = [.. weapons.Take(Opening).Select(cell => QVPlanStep.Build(Arrow, cell.X, cell.Y))];
        plan.AddRange(houses.Select(cell => QVPlanStep.Build(House, cell.X, cell.Y)));
        for (int i = Opening; i < weapons.Count; i++)
        {
            (int x, int y) = weapons[i];
            bool ballista = hasBallista && i >= FirstBallista && i % BallistaEvery == 0;
            plan.Add(QVPlanStep.Build(ballista ? Ballista : Arrow, x, y));
            if (!ballista) plan.Add(QVPlanStep.Perk(x, y, Guard));
        }
        return plan;

        List<(int X, int Y)> Best(int count, Func<int, int, bool> isFree) => QVAutoPilot.PickCells(
            numbers.gridCols, numbers.gridRows, isFree, map.IsWalkSurface, count, worstCells: false, minSeparation: 1);

        bool IsLeft(int x, int y) => map.CanBuildAt(x, y) && !weapons.Contains((x, y))
            && !houses.Exists(house => x >= house.X && x < house.X + side && y >= house.Y && y < house.Y + side);
    }
}
