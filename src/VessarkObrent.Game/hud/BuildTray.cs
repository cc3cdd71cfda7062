namespace VessarkObrent.Game;

/// <summary>What can be built, a tab for each purpose; beside them the speed of the game.</summary>
sealed class BuildTray
{
    static readonly BKind[][] kindsOfTab =
    [
        [BKind.Wall, BKind.Arrow, BKind.Ice, BKind.Cannon, BKind.Ballista],
        [BKind.Farm, BKind.Warehouse, BKind.Goldmine],
        [BKind.Temple],
    ];
    static readonly string[] tabKeys = ["tab.defense", "tab.resource", "tab.civic"];

    readonly ObrentGame game;
    readonly CityLayout layout;
    readonly TrayUi ui;
    readonly ObrentAnalytics analytics;
    readonly Flock<Element> refused;
    readonly List<(CardUi Ui, int Price)> cards = [];
    readonly Written<int> speed = new();
    int activeTab, page;

    /// <summary>The gold that the cards were last painted for.</summary>
    int shownGold;

    /// <param name="refused">Shakes what it gets.</param>
    public BuildTray(ObrentGame game, CityLayout layout, ObrentAnalytics analytics, Flock<Element> refused)
    {
        (this.game, this.layout, this.analytics, this.refused, ui) = (game, layout, analytics, refused, layout.Tray());
        for (int i = 0; i < tabKeys.Length; i++)
        {
            int tab = i;
            ui.Tabs[i].Caption.Words = () => ObrentLoc.T(tabKeys[tab]);
            ui.Tabs[i].Clicked += () => OpenTab(tab);
        }
        SpeedTab.Caption.Words = () => ObrentLoc.F("ui.speed", game.UserSpeed);
        SpeedTab.Clicked += () => game.UserSpeed = game.UserSpeed == 1 ? 2 : 1;
        ui.Previous.Clicked += () => Turn(-1);
        ui.Next.Clicked += () => Turn(1);
    }

    CityButton SpeedTab => ui.Tabs[3];

    /// <summary>False: a building's buttons take the place.</summary>
    public bool Shown { set => ui.Show(value); }

    public void Follow()
    {
        if (speed.Changes(game.UserSpeed)) SpeedTab.Reword();
        if (game.Sim.Gold != shownGold) FollowGold(game.Sim.Gold);
    }

    /// <summary>All cards anew: price, language or what is allowed may have changed.</summary>
    public void Refresh()
    {
        for (int i = 0; i < ui.Tabs.Length; i++) layout.PaintTab(ui.Tabs[i], on: i == activeTab || ui.Tabs[i] == SpeedTab);
        foreach ((CardUi card, _) in cards) card.Button.Destroy();
        cards.Clear();
        shownGold = game.Sim.Gold;

        BKind[] kinds = kindsOfTab[activeTab];
        int size = layout.CardsOnPage, last = (kinds.Length - 1) / size;
        page = Math.Clamp(page, 0, last);
        (ui.Previous.Shown, ui.Next.Shown) = (page > 0, page < last);
        for (int i = page * size; i < Math.Min(kinds.Length, (page + 1) * size); i++) cards.Add(NewCard(i % size, kinds[i]));
    }

    /// <summary>Cards are repainted, not replaced: a finger may be on one.</summary>
    void FollowGold(int gold)
    {
        foreach ((CardUi card, int price) in cards)
            if (gold >= price != shownGold >= price) card.ShowAffordable?.Invoke(gold >= price);
        shownGold = gold;
    }

    (CardUi, int Price) NewCard(int place, BKind kind)
    {
        string locked = LockOf(kind);
        int price = game.Sim.BuildCost(kind);
        bool open = locked == "";
        CardUi card = layout.Card(place, new CardFacts(kind, BuildingTexts.Name(kind), price, locked, open && shownGold >= price));
        card.Button.Clicked += () =>
        {
            if (!open || !TryBuild(kind)) refused.Add(card.Button);
        };
        return (card, open ? price : int.MaxValue);
    }

    string LockOf(BKind kind)
    {
        Sim2 sim = game.Sim;
        if (sim.CanBuildKind(kind)) return "";
        int tower = sim.TowerDefIndex(kind);
        return tower < 0 ? ObrentLoc.T("ui.lockedEra2") : ObrentLoc.F("ui.locked", sim.Cfg.towers[tower].minSenateLevel);
    }

    /// <summary>When it succeeds, the card that was pressed is gone.</summary>
    bool TryBuild(BKind kind)
    {
        bool inWave = game.Sim.WaveActive;
        if (!game.HasSelection || !game.TryBuild(kind, game.SelX, game.SelY)) return false;
        analytics.Track("build", 0);
        if (inWave) analytics.Track("build_in_combat", 0);
        return true;
    }

    void OpenTab(int tab)
    {
        (activeTab, page) = (tab, 0);
        Refresh();
    }

    void Turn(int pages)
    {
        page += pages;
        Refresh();
    }
}
