namespace VessarkQV.Core;

/// <summary>
/// How enemies move as a crowd. Before the walk each gets its speed, after it neighbours make room for each other. The sums depend on the
/// order of the bodies, so it is always the same: from the front to the back.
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

    /// <summary>Small keys are sorted twice as fast as the bodies themselves.</summary>
    void BuildCrowdOrder()
    {
        crowdSorting.Clear();
        for (int i = 0; i < Enemies.Count; i++)
            if (Enemies[i].alive) crowdSorting.Add(new(Enemies[i].dist, i));
        crowdSorting.Sort();
        crowdOrder.Clear();
        foreach (Progress progress in crowdSorting) crowdOrder.Add(Enemies[progress.Index]);
    }

    /// <summary>The furthest comes first; bodies that are level keep their order.</summary>
    readonly record struct Progress(double Dist, int Index) : IComparable<Progress>
    {
        public int CompareTo(Progress other) => Dist > other.Dist ? -1 : Dist < other.Dist ? 1 : Index - other.Index;
    }

    /// <summary>How bodies react to those in front.</summary>
    /// <param name="Sight">Bodies further away than this do not matter.</param>
    /// <param name="Clearance">Distance that a body keeps to the one in front.</param>
    /// <param name="ReactionTime">Seconds of walking that it keeps to the one in front on top of that.</param>
    /// <param name="Grip">The share of a change of speed that takes effect in one step.</param>
    readonly record struct Manners(double Sight, double Clearance, double ReactionTime, double Grip);

    static double ClearanceOf(QVCrowdParams numbers) => 2 * numbers.bodyRadius * numbers.yieldMargin;

    double TakeWantedSpeed(QVEnemy enemy, double dt)
    {
        if (enemy.slowTimer > 0 && (enemy.slowTimer -= dt) <= 0) enemy.slowPct = enemy.slowTimer = 0;
        return WantedSpeed(enemy, DefOf(enemy));
    }
}
