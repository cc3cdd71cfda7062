namespace VessarkQV.Core;

/// <summary>
/// What all farm economies share: defence gets dearer the more of it was bought, and killed enemies pay by their hit points.
/// </summary>
public abstract class FarmEconomy : SimMechanicBase
{
    /// <summary>The price of all defence bought so far, without the tax.</summary>
    public int DefenseNominalSpent { get; private set; }

    protected abstract int DefenseTaxScale { get; }
    protected abstract double BountyRate { get; }

    public int TaxedCost(int nominal) =>
        QVMath.Clamped(nominal + ((long)nominal * DefenseNominalSpent + DefenseTaxScale - 1) / DefenseTaxScale);

    public override int ModifyCost(PurchaseKind kind, int nominal, QVSim sim) => TaxedCost(nominal);

    public override void OnPurchaseCommitted(PurchaseKind kind, int nominal, int paid, QVSim sim) =>
        DefenseNominalSpent = QVMath.AddClamped(DefenseNominalSpent, nominal);

    public override int ModifyBounty(int nominal, QVEnemy enemy, QVSim sim) =>
        BountyRate <= 0 ? nominal : (int)Math.Round(BountyRate * enemy.maxHp, MidpointRounding.AwayFromZero);

    /// <summary>The first building costs the least, each further one a step more; what burned down counts too.</summary>
    protected static int RisingPrice(int first, int step, int bought) => QVMath.Clamped(first + (long)step * bought);

    /// <summary>The first mechanic of this kind in a battle.</summary>
    protected static T? In<T>(QVSim sim) where T : FarmEconomy
    {
        for (int i = 0; i < sim.Mechanics.Count; i++)
            if (sim.Mechanics[i] is T economy)
                return economy;
        return null;
    }
}
