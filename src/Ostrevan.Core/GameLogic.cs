namespace Ostrevan.Core;

/// <summary>
/// The rules. A refused operation returns false or 0 and changes nothing. An industry or a wonder is named by its index in the balance.
/// </summary>
public sealed class GameLogic
{
    public readonly GameState State;

    public GameLogic(GameState state)
    {
        State = state;
        // A saved game may hold amounts above today's limit.
        state.drachma = CostMath.Money(state.drachma);
        state.runLifetimeEarn = CostMath.Money(state.runLifetimeEarn);
    }

    /// <summary>1 without a wonder.</summary>
    public double WonderMultFor(int idx)
    {
        int wonder = State.selectedWonder;
        if (wonder < 0 || wonder >= GameConfig.WonderCount) return 1;
        return GameConfig.Wonders[wonder].ClassMult[Def(idx).ClassId - 1];
    }

    public double PrestigeMult() => CostMath.PrestigeMult(State.ownedPrestigePoints);

    /// <summary>A second's output before the prestige factor.</summary>
    public double IndustryRatePreGlobal(int idx)
    {
        int owned = State.industries[idx].owned;
        return owned <= 0 ? 0 : Def(idx).ProdBase * owned * CostMath.MilestoneMult(owned) * WonderMultFor(idx);
    }

    public double IndustryRate(int idx) => IndustryRatePreGlobal(idx) * PrestigeMult();

    public double TotalOutputPerSecond()
    {
        double sum = 0;
        for (int i = 0; i < State.industries.Length; i++) sum += IndustryRatePreGlobal(i);
        return sum * PrestigeMult();
    }

    public bool HasIndustry => Array.Exists(State.industries, static industry => industry.owned > 0);

    /// <summary>There is output to collect, or an industry at work without a manager.</summary>
    public bool HasBuckets => Array.Exists(State.industries, static one => one.bucket > 0 || (one.owned > 0 && !one.hasManager));

    public double CostNext(int idx) => CostMath.CostNext(Def(idx).BaseCost, Def(idx).Rate, State.industries[idx].owned);

    public double CostBulk(int idx, int count) => CostMath.CostBulk(Def(idx).BaseCost, Def(idx).Rate, State.industries[idx].owned, count);

    public int MaxAffordable(int idx) =>
        CostMath.MaxAffordable(Def(idx).BaseCost, Def(idx).Rate, State.industries[idx].owned, State.drachma);

    /// <summary>Buys so many, or as many of them as the purse pays for, and tells how many.</summary>
    public int Buy(int idx, int count)
    {
        int n = Math.Min(count, MaxAffordable(idx));
        if (n <= 0) return 0;
        State.drachma -= CostBulk(idx, n);
        State.industries[idx].stalled = false;
        State.industries[idx].owned += n;
        return n;
    }

    public int BuyMax(int idx) => Buy(idx, MaxAffordable(idx));

    public bool CanHireManager(int idx) => !State.industries[idx].hasManager && State.drachma >= GameConfig.ManagerCost(idx);

    /// <summary>What is in the bucket is paid out with the manager's first earnings.</summary>
    public bool HireManager(int idx)
    {
        if (!CanHireManager(idx)) return false;
        State.drachma -= GameConfig.ManagerCost(idx);
        State.industries[idx].stalled = false;
        State.industries[idx].hasManager = true;
        return true;
    }

    /// <summary>Empties a bucket into the purse and tells what that paid.</summary>
    public double Collect(int idx)
    {
        IndustryState industry = State.industries[idx];
        industry.stalled = false;
        if (industry.bucket <= 0) return 0;
        double amount = industry.bucket * PrestigeMult();
        industry.bucket = 0;
        Bank(amount);
        return amount;
    }

    public double CollectAll()
    {
        double sum = 0;
        for (int i = 0; i < State.industries.Length; i++) sum += Collect(i);
        return sum;
    }

    /// <summary>Adds to the money and to what the run has earned.</summary>
    public void Bank(double amount)
    {
        State.drachma = CostMath.Money(State.drachma + amount);
        State.runLifetimeEarn = CostMath.Money(State.runLifetimeEarn + amount);
    }

    /// <summary>A tap on the town; tells what it paid.</summary>
    public double Click()
    {
        double amount = Math.Max(TotalOutputPerSecond() * GameConfig.ClickFractionOfPerSec, GameConfig.ClickMinimum);
        Bank(amount);
        return amount;
    }

    /// <summary>One step of any length: managers earn for the whole of it.</summary>
    public void Tick(double dt)
    {
        if (dt <= 0) return;
        double mult = PrestigeMult();
        for (int i = 0; i < State.industries.Length; i++)
        {
            IndustryState industry = State.industries[i];
            double rate = IndustryRatePreGlobal(i);
            if (rate <= 0) continue;
            if (industry.hasManager)
            {
                double amount = mult * (rate * dt + industry.bucket);
                industry.bucket = 0;
                industry.stalled = false;
                Bank(amount);
            }
            else if (!industry.stalled) Fill(industry, rate, dt);
        }
    }

    public int PendingPrestigeGain() => CostMath.PrestigePoints(State.runLifetimeEarn);

    /// <summary>Ends the run: units and money go, managers stay. Tells how many points it brought.</summary>
    public int Prestige()
    {
        int gain = PendingPrestigeGain();
        State.ownedPrestigePoints = (int)Math.Min((long)State.ownedPrestigePoints + gain, int.MaxValue);
        foreach (IndustryState industry in State.industries)
        {
            industry.owned = 0;
            industry.bucket = 0;
            industry.stalled = false;
        }
        State.drachma = 0;
        State.runLifetimeEarn = 0;
        State.selectedWonder = -1;
        return gain;
    }

    public void SelectWonder(int wonderIdx)
    {
        if (wonderIdx >= 0 && wonderIdx < GameConfig.WonderCount) State.selectedWonder = wonderIdx;
    }

    public void AdvanceEra() => State.era = Math.Max(State.era, 2);

    static ref readonly GameConfig.IndustryDef Def(int idx) => ref GameConfig.Industries[idx];

    static void Fill(IndustryState industry, double rate, double dt)
    {
        double full = rate * GameConfig.CapWindowSeconds;
        industry.bucket += rate * dt;
        if (industry.bucket < full) return;
        industry.bucket = full;
        industry.stalled = true;
    }
}
