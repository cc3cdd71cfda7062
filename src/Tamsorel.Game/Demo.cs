namespace Tamsorel.Game;

/// <summary>The game plays itself, by the player's rules.</summary>
sealed class Demo(TamsLogic logic)
{
    readonly Interval step = new(0.7f);

    public void Tick(float dt)
    {
        if (step.Due(dt)) DemoStep();
    }

    /// <summary>One action: start a business, else hire the cheapest manager, else buy the cheapest level.</summary>
    void DemoStep()
    {
        TamsState state = logic.State;
        for (int i = 0; i < state.biz.Length; i++)
            if (logic.TapStart(i))
                return;

        int hire = -1, buy = -1;
        for (int i = 0; i < state.biz.Length; i++)
        {
            bool canHire = state.biz[i] is { manager: false, lvl: > 0 } && logic.MgrCost(i) <= state.money;
            if (canHire && (hire < 0 || logic.MgrCost(i) < logic.MgrCost(hire))) hire = i;
            bool canBuy = logic.CostNext(i, 0) <= state.money;
            if (canBuy && (buy < 0 || logic.CostNext(i, 0) < logic.CostNext(buy, 0))) buy = i;
        }

        if (hire >= 0) logic.TryHire(hire);
        else if (buy >= 0) logic.TryBuy(buy, 1);
    }
}
