namespace Tamsorel.Game;

// What the player can do. The rules refuse what is not allowed; the buttons already show it.
partial class TamsGameController
{
    void OnTap(int biz)
    {
        if (logic.TapStart(biz)) Refresh();
    }

    void OnBuy(int biz)
    {
        string quantity = logic.State.mult;
        if (quantity == "MAX" ? logic.TryBuyMax(biz) > 0 : logic.TryBuy(biz, int.Parse(quantity))) SaveAndShow();
    }

    void OnHire(int biz)
    {
        if (logic.TryHire(biz)) SaveAndShow();
    }

    void OnQuantity(string quantity)
    {
        logic.State.mult = quantity;
        SaveAndShow();
    }

    void ToggleDrawer()
    {
        logic.State.drawerOpen = !logic.State.drawerOpen;
        SaveNow();
    }

    void SaveAndShow()
    {
        SaveNow();
        Refresh();
    }

    /// <summary>The nearer the drawer is to its place, the slower it gets.</summary>
    void UpdateDrawerSlide()
    {
        float target = logic.State.drawerOpen ? 0 : DrawerClosedY;
        drawer.Pin!.At.Y += (target - drawer.Pin.At.Y) * Math.Min(Clock.Delta * 10, 1);
    }
}
