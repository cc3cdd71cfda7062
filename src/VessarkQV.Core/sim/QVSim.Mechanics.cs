namespace VessarkQV.Core;

/// <summary>The rules that experiments add: how the battle asks them, and what it does for them.</summary>
public sealed partial class QVSim
{
    public void AttachMechanic(ISimMechanic? m)
    {
        if (m == null) return;
        mechanics.Add(m);
        m.OnConfigLoaded(Cfg);
    }

    /// <summary>What something costs in the end; each mechanic changes the price that the one before it made.</summary>
    public int PriceOf(PurchaseKind kind, int nominal)
    {
        int price = nominal;
        for (int i = 0; i < mechanics.Count; i++) price = mechanics[i].ModifyCost(kind, price, this);
        return price;
    }

    public bool IsAllowed(SimAction a)
    {
        for (int i = 0; i < mechanics.Count; i++)
            if (!mechanics[i].IsActionAllowed(a, this)) return false;
        return true;
    }

    bool MayOccupy(int x, int y)
    {
        for (int i = 0; i < mechanics.Count; i++)
            if (!mechanics[i].CanOccupyCell(x, y, this)) return false;
        return true;
    }

    /// <summary>Can lose the battle.</summary>
    public void MechDeductLives(int n)
    {
        if (n <= 0) return;
        Lives = QVMath.AddClamped(Lives, -n);
        if (Lives <= 0) Phase = QVPhase.Defeat;
    }

    /// <summary>False, and nothing is taken, when there is not enough.</summary>
    public bool MechSpendGold(int amount)
    {
        if (amount < 0 || Gold < amount) return false;
        Gold -= amount;
        return true;
    }

    /// <summary>Counts as earned, so it becomes experience.</summary>
    public void MechAddGold(int amount)
    {
        if (amount > 0) Earn(amount);
    }

    /// <summary>A building that enemies may attack. It takes the place of an earlier one with the same id.</summary>
    public void RegisterRoadsideTarget(RoadsideTarget t)
    {
        int index = RoadsideIndexOf(t.targetId);
        if (index >= 0) roadsideTargets[index] = t;
        else roadsideTargets.Add(t);
    }

    public void UnregisterRoadsideTarget(int targetId)
    {
        int index = RoadsideIndexOf(targetId);
        if (index >= 0) roadsideTargets.RemoveAt(index);
    }

    public void SetRoadsideFlags(int targetId, bool bitable, bool shootable)
    {
        int index = RoadsideIndexOf(targetId);
        if (index >= 0) roadsideTargets[index] = roadsideTargets[index] with { bitable = bitable, shootable = shootable };
    }

    int RoadsideIndexOf(int targetId) => roadsideTargets.FindIndex(target => target.targetId == targetId);
}
