namespace VessarkObrent.Core;

// Repairs, which are paid by the hit point, and ruins, which are rebuilt in a few equal payments.
partial class Sim2
{
    public double RepairCostPerHp(Building2 building) => Cfg.repairCostFactor * building.basePrice / building.maxHp;

    /// <summary>For the price tag; what is really paid is counted while the repair runs.</summary>
    public int RepairCostToFull(Building2? building) =>
        building is { Damaged: true } ? Math.Max(1, Rounded((building.maxHp - building.hp) * RepairCostPerHp(building))) : 0;

    public bool IsRepairing(Building2? building) => building is { repairing: true };

    public bool StartRepair(Building2? building)
    {
        if (building is not { Damaged: true, repairing: false }) return false;
        building.repairing = true;
        return true;
    }

    public void StopRepair(Building2? building)
    {
        if (building != null) building.repairing = false;
    }

    /// <summary>True: a repair runs now.</summary>
    public bool ToggleRepair(Building2? building)
    {
        if (!IsRepairing(building)) return StartRepair(building);
        StopRepair(building);
        return false;
    }

    void TickRepairs(double dt)
    {
        // Between waves the gold alone sets the pace.
        double allowance = WaveActive ? Cfg.repairHpPerSec * dt : double.PositiveInfinity;
        foreach (Building2 building in Buildings)
            if (building.repairing) TickRepair(building, allowance);
    }

    void TickRepair(Building2 building, double allowance)
    {
        double perHp = RepairCostPerHp(building);
        // A building that cost nothing is repaired for free.
        double affordable = perHp > 0 ? (Gold - building.repairDebt) / perHp : double.PositiveInfinity;
        if (!building.Damaged || affordable <= 0)
        {
            building.repairing = false;
            return;
        }

        double healed = Math.Min(Math.Min(allowance, building.maxHp - building.hp), affordable);
        building.hp += healed;
        building.repairDebt += perHp * healed;
        int charge = (int)Math.Min(Math.Floor(building.repairDebt), Gold);
        if (charge >= 1)
        {
            Gold -= charge;
            building.repairDebt -= charge;
        }

        if (building.hp < building.maxHp - Slack) return;
        building.hp = building.maxHp;
        building.repairing = false;
    }

    /// <summary>The senate is rebuilt at any time, everything else between waves.</summary>
    public bool CanRebuildNow(Building2? building) => building is { Ruined: true } && (building.kind == BKind.Senate || !WaveActive);

    /// <summary>The last payment is whatever is left.</summary>
    public int RebuildNextTrancheCost(Building2? building)
    {
        if (building is not { Ruined: true }) return 0;
        bool last = building.rebuildPaidTranches + 1 == Cfg.rebuildTranches;
        return last ? building.rebuildTotal - building.rebuildPaid : Rounded(building.rebuildTotal * (1.0 / Cfg.rebuildTranches));
    }

    /// <summary>Pays the next part; with the last one the building stands again. Ask <see cref="CanRebuildNow"/> first.</summary>
    public bool RebuildTranche(Building2? building)
    {
        int cost = RebuildNextTrancheCost(building);
        if (building is not { Ruined: true } || !Pay(cost)) return false;
        building.rebuildPaid += cost;
        building.rebuildPaidTranches++;
        if (building.rebuildPaidTranches >= Cfg.rebuildTranches) Rise(building);
        return true;
    }

    void Rise(Building2 building)
    {
        building.level = 1;
        building.hp = building.maxHp;
        building.invested = building.basePrice;
        if (building.kind == BKind.Senate)
        {
            building.invested = Cfg.senateValue;
            SenateDown = false;
        }

        ForgetRebuild(building);
        RecomputeSynergy();
    }

    static void ForgetRebuild(Building2 building) =>
        building.rebuildTotal = building.rebuildPaid = building.rebuildPaidTranches = 0;
}
