namespace Ostrevan.Game;

/// <summary>Where industries are bought and managers hired. It can be pushed down until only its head looks out.</summary>
sealed class Drawer
{
    /// <summary>Units that the drawer slides down. Its head stays in sight.</summary>
    const float Way = 598 - 120;
    const float SlideSeconds = 0.34f;

    readonly Shop shop;
    readonly DrawerUi ui;
    readonly IndustryRow[] rows;
    bool open = true;
    float from, passed = SlideSeconds;

    public Drawer(Shop shop, EraLook look, Flights coins)
    {
        this.shop = shop;
        ui = look.Drawer();
        rows = [.. Enumerable.Range(0, GameConfig.IndustryCount).Select(i => new IndustryRow(shop, i, look.Row(i), coins))];
        foreach (IndustryRow row in rows) ui.List.Add(row.Root);
        for (int k = 0; k < ui.Modes.Length; k++)
        {
            int mode = Shop.BuyModes[k];
            ui.Modes[k].Clicked += () => shop.BuyMode = mode;
        }
    }

    public void ToggleDrawer()
    {
        open = !open;
        from = Down;
        passed = 0;
    }

    /// <summary>A new run begins at the top of the list.</summary>
    public void ShowFirst() => ui.List.Offset = default;

    public void Follow()
    {
        for (int k = 0; k < ui.Modes.Length; k++) ui.Modes[k].Chosen = Shop.BuyModes[k] == shop.BuyMode;
        foreach (IndustryRow row in rows) row.Follow();
    }

    public Vector2 TillOf(int industry) => rows[industry].Till;

    public void Tick(float dt)
    {
        foreach (IndustryRow row in rows) row.Tick(dt);
        if (passed >= SlideSeconds) return;
        passed += dt;
        Down = float.Lerp(from, open ? 0 : Way, Ease.Out(passed / SlideSeconds, 3));
        // What lies below the head would look out between the buttons.
        ui.List.Style.Opacity = 1 - Down / Way;
        ui.List.Shown = Down < Way;
    }

    float Down { get => ui.Sheet.Style.Move?.Y ?? 0; set => ui.Sheet.Style.Move = new Vector2(0, value); }
}
