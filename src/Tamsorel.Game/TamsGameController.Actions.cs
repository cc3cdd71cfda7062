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

    /// <summary>The nearer the drawer is to its place, the slower it gets. The rows fade, since the closed drawer would cut the first one in two.</summary>
    void UpdateDrawerSlide()
    {
        float target = logic.State.drawerOpen ? 0 : DrawerClosedY;
        ref float y = ref drawer.Pin!.At.Y;
        y += (target - y) * Math.Min(Clock.Delta * 10, 1);
        if (MathF.Abs(target - y) < 0.1f) y = target;
        rowList.Style.Opacity = 1 - y / DrawerClosedY;
        rowList.Shown = y != DrawerClosedY;
    }
}
