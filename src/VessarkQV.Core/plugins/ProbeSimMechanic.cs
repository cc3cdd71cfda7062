/*
 * Counts the calls it receives in public fields and shifts a few answers by fixed amounts, so its
 * influence shows in the results. OnConfigLoaded must run before CanOccupyCell can refuse a cell
 * on the board, because it sets the coordinates. Hooks not overridden here keep the neutral
 * answers of SimMechanicBase.
 */
namespace VessarkQV.Core;

/// <summary>
/// Shows that the battle asks its mechanics: it counts the questions, makes everything one gold dearer and each reward one gold higher,
/// and keeps the bottom left cell free.
/// </summary>
public sealed class ProbeSimMechanic : SimMechanicBase
{
    public const string MechId = "probe";

    public int CostCalls;
    public int Commits;
    public int CellChecks;
    public int ActionChecks;
    public int Leaks;
    public int BountyCalls;
    public int WaveRewards;
    public int WavesResolved;
    public int Clones;

    public int VetoX { get; private set; }
    public int VetoY { get; private set; } = -1;

    public override string Id => MechId;

    public override void OnConfigLoaded(QVConfigData cfg)
    {
        VetoX = 0;
        // Rows count from 0, so with 10 rows the refused cell is (0, 9).
        VetoY = cfg.gridRows - 1;
    }

    public override int ModifyCost(PurchaseKind kind, int nominal, QVSim sim)
    {
        CostCalls++;
        return nominal + 1;
    }

    public override void OnPurchaseCommitted(PurchaseKind kind, int nominal, int paid, QVSim sim) => Commits++;

    public override bool CanOccupyCell(int x, int y, QVSim sim)
    {
        CellChecks++;
        return (x, y) != (VetoX, VetoY);
    }

    public override bool IsActionAllowed(SimAction kind, QVSim sim)
    {
        ActionChecks++;
        return true;
    }

    public override bool OnEnemyLeaked(QVSim sim, QVEnemy enemy)
    {
        Leaks++;
        return false;
    }

    public override int ModifyBounty(int nominal, QVEnemy enemy, QVSim sim)
    {
        BountyCalls++;
        // Bounties pass through unchanged; only the wave reward is raised.
        return nominal;
    }

    public override int OnWaveReward(int nominal, QVSim sim)
    {
        WaveRewards++;
        return nominal + 1;
    }

    public override void OnWaveResolved(QVSim sim, WaveResult r) => WavesResolved++;

    public override ISimMechanic CloneForForecast()
    {
        // Counted before copying, so the copy starts with the raised number; after that the two
        // count separately.
        Clones++;
        return base.CloneForForecast();
    }
}
