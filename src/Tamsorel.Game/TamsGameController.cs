namespace Tamsorel.Game;

/// <summary>Runs one game: steps the rules, shows the state, and owns all parts of the screen.</summary>
sealed class TamsGameController : Component
{
    readonly TamsLogic logic;
    readonly SavedGame save;
    readonly Panel panel = new() { FitsReference = true };
    readonly TopBar topBar;
    readonly CityMap map;
    readonly Drawer drawer;
    readonly Demo? demo;
    readonly Flights earned = new(NewCoin), spent = new(NewCoin, most: 12);
    readonly Bumps bumps = new();
    readonly Notice notice = new(new Caption("text", 30, Palette.TxtMain) { Pin = Pin.Whole() })
    {
        Pin = Pin.Spot(0.5f, 0.42f, 760, 60, up: 52),
        Style = { Sprite = Assets.Need<Sprite>("Tamsorel/bar"), SpriteTint = Palette.BgPanel },
    };
    readonly Interval refresh = new(0.1f), autosave = new(2);

    /// <summary>The payouts of this frame.</summary>
    readonly List<PayoutEvent> payouts = new(8);

    /// <summary>The saved game is gone, and this one is over.</summary>
    public event Action? StartedOver;

    public TamsGameController(TamsLogic logic, TamsStrings strings, SavedGame save, TamsSwitches asked)
    {
        this.logic = logic;
        this.save = save;
        PlayerOrders orders = new(logic, save);
        orders.Done += Refresh;
        orders.Bought += ShowBought;
        if (asked.Demo) demo = new Demo(logic);

        panel.Root.Style.Font = Assets.Need<Font>("Fonts/TamsorelFont");
        // Seen under the map while the drawer is closed.
        Scene.Camera.Clear = Palette.BgWorld;
        map = new CityMap(logic, strings, orders);
        topBar = new TopBar(logic, strings, orders);
        drawer = new Drawer(logic, strings, orders);
        // Later ones lie on top. Without the plate, specks of the map would show in the gap between the bars.
        Plate gap = new("Gap", Palette.BgWorld) { Pin = Pin.TopBand(120, 4) };
        panel.Root.Add(map, topBar, gap, new EraBar(strings), drawer, earned, spent, notice);
        if (save.IsReturn) notice.Say(strings.S("returned"));
        if (asked.Dev) panel.Root.Add(new DevPanel(logic, strings, asked.Zero, changed: Refresh, startOver: StartOver));
        map.Fit(panel.Size);
        Refresh();
    }

    protected override void Added() => Node.Add(panel);

    protected override void Frame()
    {
        float dt = Clock.Delta;
        map.Fit(panel.Size);
        payouts.Clear();
        logic.Tick(dt, payouts);
        map.Tick(dt);
        foreach (PayoutEvent payout in payouts) ShowPayout(payout);
        earned.Tick(dt);
        spent.Tick(dt);
        drawer.Tick(dt);
        bumps.Tick(dt);
        notice.Tick(dt);
        demo?.Tick(dt);
        if (refresh.Due(dt)) Refresh();
        if (autosave.Due(dt)) save.SaveNow(logic.State);
    }

    protected override void Destroyed() => panel.Destroy();

    /// <summary>The screen follows the state, ten times a second and after everything that the player does.</summary>
    void Refresh()
    {
        topBar.Refresh();
        map.Refresh();
        drawer.Refresh();
    }

    /// <summary>More coins for more money, and never too many.</summary>
    void ShowPayout(PayoutEvent payout)
    {
        map.SpawnFloater(payout.bizIndex, payout.amount);
        int count = (int)Math.Clamp(Math.Log10(Math.Max(payout.amount, 1)), 3, 6);
        earned.Send(map.BlockOf(payout.bizIndex).Bounds.Center, topBar.Money.Bounds.Center, count, TakeCoin);
    }

    void TakeCoin() => bumps.Add(topBar.Money, 0.1f);

    /// <summary>The coins fly to the business on the map, which grows and shines as they come in.</summary>
    void ShowBought(int biz, bool manager)
    {
        BlockUi block = map.BlockOf(biz);
        spent.Send(topBar.Money.Bounds.Center, block.Bounds.Center, 6, () =>
        {
            bumps.Add(block, 0.15f);
            block.Glow();
        });
        bumps.Add(block, 0.08f);
        bumps.Add(drawer.RowOf(biz).Bought(manager));
    }

    static Element NewCoin() => new()
    {
        Name = "coin",
        Pin = Pin.FromTop(0, 0, 44, 44),
        TakesPointer = false,
        Style = { Sprite = Assets.Need<Sprite>("Tamsorel/coin"), SpriteTint = Palette.SegOn },
    };

    void StartOver()
    {
        save.Delete();
        StartedOver?.Invoke();
    }
}
