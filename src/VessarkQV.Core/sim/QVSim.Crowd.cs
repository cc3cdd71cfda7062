namespace VessarkQV.Core;

/// <summary>
/// How enemies move as a crowd. Before the walk everybody learns how far or how fast he may go, after it neighbours make room for each
/// other. The sums depend on the order of the bodies, so it is always the same: from the front to the back.
/// </summary>
public sealed partial class QVSim
{
    void SolveCrowdSteps(double dt)
    {
        BuildCrowdOrder();
        SolveDrumAuras();
        RefreshMireIndex();
        if (IsFlowNav) SolveFlowSteps(dt);
        else SolveLaneSteps(dt);
    }

    void SolveCrowdLateral(double dt)
    {
        BuildCrowdOrder();
        if (IsFlowNav) SolveFlowSeparation(dt);
        else if (Cfg.crowd is { enabled: true } numbers) SolveLanes(numbers, dt);
    }

    /// <summary>Those who came late are mostly at the back, so the search for a place begins there.</summary>
    void BuildCrowdOrder()
    {
        crowdOrder.Clear();
        foreach (QVEnemy enemy in Enemies)
        {
            if (!enemy.alive) continue;
            int place = crowdOrder.Count;
            while (place > 0 && crowdOrder[place - 1].dist < enemy.dist) place--;
            crowdOrder.Insert(place, enemy);
        }
    }

    double TakeWantedSpeed(QVEnemy enemy, double dt)
    {
        if (enemy.slowTimer > 0 && (enemy.slowTimer -= dt) <= 0) enemy.slowPct = enemy.slowTimer = 0;
        return WantedSpeed(enemy, Cfg.enemies[enemy.defIndex]);
    }
}
