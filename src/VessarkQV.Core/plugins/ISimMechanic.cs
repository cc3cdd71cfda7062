namespace VessarkQV.Core;

public enum PurchaseKind { Tower, Upgrade }

/// <summary>What a player may do; perks count as upgrades, the mechanics' own offers as <see cref="MechanicAction"/>.</summary>
public enum SimAction { Build, Upgrade, Sell, MechanicAction }

/// <summary>
/// Rules that an experiment adds to the battle. All attached mechanics are asked in the order of attaching:
/// prices and rewards pass through each of them, the first veto counts, the first taker takes.
/// </summary>
public interface ISimMechanic
{
    string Id { get; }
    void OnConfigLoaded(QVConfigData cfg);
    void OnPrepPhase(QVSim sim);

    /// <summary>Asked for every price that is shown or paid, so it must not change anything.</summary>
    int ModifyCost(PurchaseKind kind, int nominal, QVSim sim);
    void OnPurchaseCommitted(PurchaseKind kind, int nominal, int paid, QVSim sim);
    bool CanOccupyCell(int x, int y, QVSim sim);
    bool IsActionAllowed(SimAction kind, QVSim sim);

    /// <summary>True: this mechanic takes the leak, and no lives are lost for it.</summary>
    bool OnEnemyLeaked(QVSim sim, QVEnemy enemy);
    int ModifyBounty(int nominal, QVEnemy enemy, QVSim sim);
    int OnWaveReward(int nominal, QVSim sim);
    void OnWaveResolved(QVSim sim, WaveResult r);

    /// <summary>A mechanic for a copy of the battle. It must not share anything that changes with this one.</summary>
    ISimMechanic CloneForForecast();
    void OnTick(QVSim sim, double dt);
    void OnWaveStarted(QVSim sim);
    void OnRoadsideHit(QVSim sim, int targetId, double damage);
}

/// <summary>How a wave went.</summary>
public struct WaveResult
{
    /// <summary>Waves completed, this one included.</summary>
    public int waveNumber;
    public int killed;
    public int leaked;

    /// <summary>The kind of each enemy that got through, in their order.</summary>
    public List<int> leakedDefIndices;
}

/// <summary>A building beside the road that enemies may bite or shoot at.</summary>
public struct RoadsideTarget
{
    public int targetId;

    /// <summary>The mechanic's own code.</summary>
    public byte kind;
    public int cellX;
    public int cellY;

    /// <summary>Older buildings (lower numbers) are attacked first.</summary>
    public int createdOrder;
    public bool bitable;
    public bool shootable;
}
