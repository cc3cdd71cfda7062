namespace Ostrevan.Game;

/// <summary>All that the player can do in a run: earn, collect, buy and hire.</summary>
public sealed class Shop(GameLogic logic)
{
    /// <summary>As many as the purse pays for.</summary>
    public const int Max = -1;

    public static readonly int[] BuyModes = [1, 10, 100, Max];

    public GameLogic Logic => logic;

    /// <summary>Units for each press; <see cref="Max"/> is one of them.</summary>
    public int BuyMode { get; set; } = 1;

    /// <summary>A press has brought in so much.</summary>
    public event Action<double>? Earned;

    /// <summary>Each industry opens the way to the next one.</summary>
    public bool IsUnlocked(int idx) => idx == 0 || logic.State.industries[idx].owned > 0 || logic.State.industries[idx - 1].owned > 0;

    public void OnBuy(int idx)
    {
        if (!IsUnlocked(idx)) return;
        if (BuyMode == Max) logic.BuyMax(idx);
        else logic.Buy(idx, BuyMode);
    }

    public void OnHireManager(int idx)
    {
        if (IsUnlocked(idx)) logic.HireManager(idx);
    }

    public void OnWorldTap() => Show(logic.Click());

    /// <summary>Whoever looks in on a workshop is paid as for a tap on the town.</summary>
    public void OnVisit(int idx)
    {
        if (IsUnlocked(idx)) OnWorldTap();
    }

    public void OnCollect(int idx) => Show(logic.Collect(idx));

    public void OnCollectAll() => Show(logic.CollectAll());

    void Show(double earned)
    {
        if (earned > 0) Earned?.Invoke(earned);
    }
}
