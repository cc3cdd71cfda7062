namespace Tamsorel.Core;

/// <summary>
/// The rules. A refused operation returns false or 0 and changes nothing. A business is named by its index in the numbers.
/// </summary>
public sealed class TamsLogic(TamsNumbers numbers, TamsState state)
{
    public readonly TamsNumbers Numbers = numbers;
    public readonly TamsState State = state;

    public static TamsState NewGame(TamsNumbers numbers)
    {
        TamsState state = new() { money = numbers.startMoney, biz = new BizState[numbers.businesses.Length] };
        for (int i = 0; i < state.biz.Length; i++)
            state.biz[i] = new BizState { lvl = numbers.businesses[i].startLvl, manager = numbers.businesses[i].startManager };
        return state;
    }

    /// <summary>What a cycle pays at its end.</summary>
    public double Payout(int i) => Finite(Numbers.businesses[i].baseRev * State.biz[i].lvl);

    public double RatePerSec(int i) => Payout(i) / Numbers.businesses[i].cycle;

    /// <summary>Income of all businesses with a manager.</summary>
    public double HudRatePerSec()
    {
        double sum = 0;
        for (int i = 0; i < State.biz.Length; i++)
            if (State.biz[i].manager)
                sum += RatePerSec(i);
        return sum;
    }

    /// <param name="lvlOffset">0: the next level, 1: the one after it.</param>
    public double CostNext(int i, int lvlOffset)
    {
        BizDef biz = Numbers.businesses[i];
        return biz.baseCost * Math.Pow(biz.growth, State.biz[i].lvl + lvlOffset);
    }

    public double CostBulk(int i, int n)
    {
        double sum = 0;
        for (int k = 0; k < n; k++) sum += CostNext(i, k);
        return sum;
    }

    public int MaxAffordable(int i, out double totalCost)
    {
        totalCost = 0;
        int n = 0;
        while (n < Numbers.maxBuyCap)
        {
            double withNext = totalCost + CostNext(i, n);
            if (withNext > State.money) break;
            totalCost = withNext;
            n++;
        }

        return n;
    }

    public double MgrCost(int i)
    {
        double level = Numbers.mgrCostAtBase ? Numbers.businesses[i].baseCost : CostNext(i, 0);
        return Math.Round(level * Numbers.mgrCostMult, MidpointRounding.AwayFromZero);
    }

    /// <summary>It is built and stands idle until the player starts it.</summary>
    public bool Waits(int i) => State.biz[i] is { lvl: > 0, manager: false, running: false };

    /// <summary>Starts one cycle by hand.</summary>
    public bool TapStart(int i)
    {
        if (!Waits(i)) return false;
        State.biz[i].running = true;
        return true;
    }

    /// <summary>All n levels or none.</summary>
    public bool TryBuy(int i, int n)
    {
        double cost = CostBulk(i, n);
        if (n <= 0 || cost > State.money) return false;
        State.money -= cost;
        State.biz[i].lvl += n;
        return true;
    }

    /// <summary>How many levels it bought.</summary>
    public int TryBuyMax(int i)
    {
        int n = MaxAffordable(i, out double cost);
        State.money -= cost;
        State.biz[i].lvl += n;
        return n;
    }

    /// <summary>A cycle under way goes on under the manager.</summary>
    public bool TryHire(int i)
    {
        BizState biz = State.biz[i];
        double cost = MgrCost(i);
        if (biz.manager || biz.lvl <= 0 || cost > State.money) return false;
        biz.running = false;
        biz.manager = true;
        State.money -= cost;
        return true;
    }

    /// <summary>Time passes. A business pays once at most, however long the step.</summary>
    /// <param name="outPayouts">Gets the payouts of this step added at its end; null: they are not listed.</param>
    public void Tick(double rawDt, List<PayoutEvent>? outPayouts)
    {
        double step = Math.Min(rawDt, Numbers.dtClampSeconds) * State.gameSpeed;
        for (int i = 0; i < State.biz.Length; i++)
        {
            BizState biz = State.biz[i];
            if (!biz.manager && !biz.running) continue;
            biz.prog += step / Numbers.businesses[i].cycle;
            if (biz.prog < 1) continue;

            double payout = Payout(i);
            State.money = Finite(State.money + payout);
            State.totalEarned = Finite(State.totalEarned + payout);
            outPayouts?.Add(new PayoutEvent(i, payout));
            // A manager keeps what the frame ran over, so that the income does not depend on the frame rate.
            biz.prog = biz.manager && biz.prog <= 2 ? biz.prog - 1 : 0;
            biz.running = false;
        }
    }

    /// <summary>Stops at the largest number: a game with infinite money could not be saved.</summary>
    static double Finite(double amount) => Math.Min(amount, double.MaxValue);
}
