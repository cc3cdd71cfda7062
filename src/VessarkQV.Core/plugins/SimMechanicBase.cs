namespace VessarkQV.Core;

/// <summary>A mechanic that changes nothing: override what yours does.</summary>
public abstract class SimMechanicBase : ISimMechanic
{
    public abstract string Id { get; }
    public virtual void OnConfigLoaded(QVConfigData cfg) { }
    public virtual void OnPrepPhase(QVSim sim) { }
    public virtual int ModifyCost(PurchaseKind kind, int nominal, QVSim sim) => nominal;
    public virtual void OnPurchaseCommitted(PurchaseKind kind, int nominal, int paid, QVSim sim) { }
    public virtual bool CanOccupyCell(int x, int y, QVSim sim) => true;
    public virtual bool IsActionAllowed(SimAction kind, QVSim sim) => true;
    public virtual bool OnEnemyLeaked(QVSim sim, QVEnemy enemy) => false;
    public virtual int ModifyBounty(int nominal, QVEnemy enemy, QVSim sim) => nominal;
    public virtual int OnWaveReward(int nominal, QVSim sim) => nominal;
    public virtual void OnWaveResolved(QVSim sim, WaveResult r) { }

    /// <summary>Lists and records stay shared with the copy: a mechanic that changes its own has to copy them too.</summary>
    public virtual ISimMechanic CloneForForecast() => (ISimMechanic)MemberwiseClone();
    public virtual void OnTick(QVSim sim, double dt) { }
    public virtual void OnWaveStarted(QVSim sim) { }
    public virtual void OnRoadsideHit(QVSim sim, int targetId, double damage) { }
}
