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

    /// <summary>Stands for the whole town where an industry's index is expected.</summary>
    public const int Town = -1;

    /// <summary>A press has brought in so much, from this industry or from the <see cref="Town"/>.</summary>
    public event Action<double, int>? Earned;

    /// <summary>Each industry opens the way to the next one.</summary>
    public bool IsUnlocked(int idx) => idx == 0 || logic.State.industries[idx].owned > 0 || logic.State.industries[idx - 1].owned > 0;

    /// <summary>False: refused.</summary>
    public bool OnBuy(int idx) => IsUnlocked(idx) && (BuyMode == Max ? logic.BuyMax(idx) : logic.Buy(idx, BuyMode)) > 0;

    /// <inheritdoc cref="OnBuy"/>
    public bool OnHireManager(int idx) => IsUnlocked(idx) && logic.HireManager(idx);

    public void OnWorldTap() => Tell(logic.Click(), Town);

    /// <summary>A tap on an industry's picture, which pays as much as one on the town. While the industry is full, it collects.</summary>
    public void OnVisit(int idx)
    {
        if (logic.State.industries[idx].stalled) OnCollect(idx);
        else if (IsUnlocked(idx)) Tell(logic.Click(), idx);
    }

    public void OnCollect(int idx) => Tell(logic.Collect(idx), idx);

    public void OnCollectAll() => Tell(logic.CollectAll(), Town);

    void Tell(double earned, int source)
    {
        if (earned > 0) Earned?.Invoke(earned, source);
    }
}
