namespace Tamsorel.Game;

/// <summary>What the player can do. The rules refuse what is not allowed; the buttons already show it.</summary>
sealed class PlayerOrders(TamsLogic logic, SavedGame save)
{
    /// <summary>The state has changed.</summary>
    public event Action? Done;

    /// <summary>A business has more levels now, or a manager.</summary>
    public event Action<int, bool>? Bought;

    public void OnTap(int biz)
    {
        if (logic.TapStart(biz)) Done?.Invoke();
    }

    public void OnBuy(int biz)
    {
        string quantity = logic.State.mult;
        if (quantity == "MAX" ? logic.TryBuyMax(biz) > 0 : logic.TryBuy(biz, int.Parse(quantity))) Celebrate(biz, manager: false);
    }

    public void OnHire(int biz)
    {
        if (logic.TryHire(biz)) Celebrate(biz, manager: true);
    }

    public void OnQuantity(string quantity)
    {
        logic.State.mult = quantity;
        SaveAndShow();
    }

    public void ToggleDrawer()
    {
        logic.State.drawerOpen = !logic.State.drawerOpen;
        save.SaveNow(logic.State);
    }

    void Celebrate(int biz, bool manager)
    {
        SaveAndShow();
        Bought?.Invoke(biz, manager);
    }

    void SaveAndShow()
    {
        save.SaveNow(logic.State);
        Done?.Invoke();
    }
}
