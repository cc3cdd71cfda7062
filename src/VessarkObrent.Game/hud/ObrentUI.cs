namespace VessarkObrent.Game;

/// <summary>
/// All that the player reads and presses. A layout builds the elements of each part, in one of two ways; the parts make them follow the
/// city. Later ones lie on top.
/// </summary>
public sealed class ObrentUI : Component
{
    readonly ObrentGame game;
    readonly Panel panel = new() { Order = 100 };
    readonly CityGauges gauges;
    readonly WaveNews waves;
    readonly BuildTray tray;
    readonly SelectionPanel selection;
    readonly HarvestPanel harvest;
    readonly SegmentBanner segment;
    readonly CityFloaters floaters;
    readonly CoinFlights coins;
    readonly Refusals refusals;

    public ObrentUI(ObrentGame game, ObrentAnalytics analytics)
    {
        this.game = game;
        panel.Root.Style.Font = ObrentBootstrap.Font;
        CityLayout layout = ObrentLayoutB.Active ? new LandscapeLayout(panel) : new PortraitLayout(panel);
        CityOrders orders = new(game, analytics);
        gauges = new CityGauges(game, layout.Gauges());
        waves = new WaveNews(game, layout.Waves(), orders);
        refusals = new Refusals(panel);
        tray = new BuildTray(game, layout, orders, refusals);
        selection = new SelectionPanel(game, layout.Selection(), tray, orders, refusals);
        // Below the windows: no number drifts over them.
        floaters = new CityFloaters(game, panel, quiet: IsWindowOpen);
        harvest = new HarvestPanel(game, layout.Harvest(), analytics);
        segment = new SegmentBanner(game, layout.Segment(), analytics);
        coins = new CoinFlights(panel, layout.Coin, gauges.GoldPlace);

        selection.Sold += floaters.Gained;
        harvest.Collected += coins.SpawnCoinFly;
        Listen();
        selection.Refresh();
    }

    bool IsWindowOpen() => harvest.Open || segment.Open;

    /// <summary>Offers the first gift, or what the city earned during the player's absence.</summary>
    public void ShowBootHarvest() => harvest.ShowBootHarvest();

    protected override void Added()
    {
        Node.Add(panel);
        if (ObrentLayoutB.Active && LayoutDump.DumpRequested) Run(LayoutDump.DumpNextFrame(panel.Root));
    }

    protected override void Frame()
    {
        float dt = Clock.Delta;
        game.IsCovered = IsWindowOpen();
        gauges.Follow();
        waves.Follow();
        selection.Follow();
        tray.Follow();
        floaters.TickFloaters(dt);
        coins.TickCoins(dt);
        refusals.Tick(dt);
    }

    protected override void Destroyed()
    {
        ObrentLoc.LanguageChanged -= Reword;
        panel.Destroy();
    }

    void Listen()
    {
        game.SelectionChanged += selection.Refresh;
        game.BoardDirty += selection.Refresh;
        game.FarmTapped += floaters.OnFarmTapped;
        game.SegmentClosed += segment.OnSegmentClosed;
        game.Returned += harvest.ShowOfflineHarvest;
        game.GameReset += Restart;
        ObrentLoc.LanguageChanged += Reword;
        Attach(game.Sim);
    }

    /// <summary>To be called for each new city.</summary>
    void Attach(Sim2 city)
    {
        floaters.Attach(city);
        city.WaveRewarded += gold =>
        {
            // A segment's last reward is part of its banner.
            if (gold <= 0 || city.SegmentJustClosed) return;
            floaters.Rewarded(gold);
            coins.SpawnCoinFly(gold);
        };
    }

    void Restart()
    {
        harvest.Hide();
        segment.Hide();
        Attach(game.Sim);
        selection.Refresh();
        harvest.ShowBootHarvest();
    }

    void Reword()
    {
        panel.Root.Reword();
        gauges.Reword();
        waves.Reword();
        selection.Refresh();
    }
}
