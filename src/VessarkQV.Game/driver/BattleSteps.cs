using System.Runtime.InteropServices;

namespace VessarkQV.Game;

/// <summary>
/// Lets the battle move on in equal steps, however long the frames are, so that it goes the same way on every machine. Keeps what
/// happened in the steps of a frame until the next one.
/// </summary>
sealed class BattleSteps(Battle battle, Coaching coaching)
{
    /// <summary>Seconds. A float in the rules' double arithmetic: replays depend on its exact value.</summary>
    public const float SimStep = 1 / 60f;

    /// <summary>After a stall the battle does not race to catch up.</summary>
    const int MaxStepsPerFrame = 240;

    readonly List<QVShot> shots = [];
    readonly List<QVHit> hits = [];
    readonly List<QVProjectileEnd> projectileEnds = [];
    readonly List<QVYield> yields = [];

    /// <summary>Battle time that has passed but does not yet fill a step.</summary>
    double owed;

    // What happened in all steps of the frame, in order.
    public ReadOnlySpan<QVShot> Shots => CollectionsMarshal.AsSpan(shots);
    public ReadOnlySpan<QVHit> Hits => CollectionsMarshal.AsSpan(hits);
    public ReadOnlySpan<QVProjectileEnd> ProjectileEnds => CollectionsMarshal.AsSpan(projectileEnds);
    public ReadOnlySpan<QVYield> Yields => CollectionsMarshal.AsSpan(yields);

    public void Begin()
    {
        Forget();
        owed = 0;
    }

    /// <param name="seconds">Battle time.</param>
    public void Run(float seconds)
    {
        Forget();
        owed += seconds;
        for (int steps = 1; owed >= SimStep; steps++)
        {
            Step();
            owed -= SimStep;
            coaching.Follow();
            if (steps < MaxStepsPerFrame && !coaching.HoldsClock) continue;
            owed = 0;
            return;
        }
    }

    void Step()
    {
        QVSim sim = battle.Sim;
        sim.Tick(SimStep);
        shots.AddRange(sim.ShotsThisTick);
        hits.AddRange(sim.HitsThisTick);
        projectileEnds.AddRange(sim.ProjectileEndsThisTick);
        yields.AddRange(sim.YieldsThisTick);
    }

    void Forget()
    {
        shots.Clear();
        hits.Clear();
        projectileEnds.Clear();
        yields.Clear();
    }
}
