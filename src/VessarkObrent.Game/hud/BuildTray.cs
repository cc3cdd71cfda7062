namespace VessarkObrent.Game;

/// <summary>What can be built, a tab for each purpose; beside them the speed of the game.</summary>
sealed class BuildTray
{
    public static readonly BKind[]
        DefenseKinds = [BKind.Wall, BKind.Arrow, BKind.Ice, BKind.Cannon, BKind.Ballista],
        ResourceKinds = [BKind.Farm, BKind.Warehouse, BKind.Goldmine],
        CivicKinds = [BKind.Temple];
    static readonly string[] tabKeys = ["tab.defense", "tab.resource", "tab.civic"];

    readonly ObrentGame game;
    readonly CityLayout layout;
    readonly TrayUi ui;
    readonly CityOrders orders;
    readonly Refusals refusals;
    readonly List<(CardUi Ui, int Price)> buildCells = [];
    readonly Written<int> speed = new();
    int activeTab, buildPage;

    /// <summary>The gold and the era that the cards were last painted for.</summary>
    int shownGold, shownEra;

    public BuildTray(ObrentGame game, CityLayout layout, CityOrders orders, Refusals refusals)
    {
        this.game = game;
        this.layout = layout;
        this.orders = orders;
        this.refusals = refusals;
        ui = layout.Tray();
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

    /// <summary>False: the buttons of the chosen building take its place.</summary>
    public bool Shown { set => ui.Show(value); }

    public void Follow()
    {
        if (speed.Changes(game.UserSpeed)) SpeedTab.Reword();
        // When the senate falls, the buildings of era 2 are locked again.
        if (game.Sim.Era != shownEra) RebuildBuildGrid();
        if (game.Sim.Gold != shownGold) FollowGold(game.Sim.Gold);
    }

    /// <summary>All cards anew: price, language or what is allowed may have changed.</summary>
    public void RebuildBuildGrid()
    {
        for (int i = 0; i < ui.Tabs.Length; i++) layout.PaintTab(ui.Tabs[i], on: i == activeTab || ui.Tabs[i] == SpeedTab);
        // It may point at a card that goes now.
        refusals.Withdraw();
        foreach ((CardUi card, _) in buildCells) card.Button.Destroy();
        buildCells.Clear();
        shownGold = game.Sim.Gold;
        shownEra = game.Sim.Era;

        BKind[] kinds = [.. KindsFor(activeTab).Where(game.Sim.Knows)];
        int size = layout.CardsOnPage, last = (kinds.Length - 1) / size;
        buildPage = Math.Clamp(buildPage, 0, last);
        ui.Previous.Shown = buildPage > 0;
        ui.Next.Shown = buildPage < last;
        for (int i = buildPage * size; i < Math.Min(kinds.Length, (buildPage + 1) * size); i++) buildCells.Add(NewCard(i % size, kinds[i]));
    }

    static BKind[] KindsFor(int tab) => tab switch { 0 => DefenseKinds, 1 => ResourceKinds, _ => CivicKinds };

    /// <summary>Cards are repainted, not replaced: a finger may be on one.</summary>
    void FollowGold(int gold)
    {
        foreach ((CardUi card, int price) in buildCells)
            if (gold >= price != shownGold >= price) card.ShowAffordable?.Invoke(gold >= price);
        shownGold = gold;
    }

    (CardUi, int Price) NewCard(int place, BKind kind)
    {
        bool open = KindUnlocked(kind, out string locked);
        int price = game.Sim.BuildCost(kind);
        CardUi card = layout.Card(place, new CardFacts(kind, BuildingTexts.Name(kind), price, locked, open && shownGold >= price));
        card.Button.Clicked += () =>
        {
            if (open) OnBuildClicked(kind, card.Button);
            else refusals.Refuse(card.Button, Reasons.Locked(game.Sim, kind));
        };
        return (card, open ? price : int.MaxValue);
    }

    /// <param name="locked">What has to come first; empty: nothing.</param>
    bool KindUnlocked(BKind kind, out string locked)
    {
        Sim2 sim = game.Sim;
        bool open = sim.CanBuildKind(kind);
        int tower = sim.TowerDefIndex(kind);
        locked = open ? "" : tower < 0 ? ObrentLoc.T("ui.lockedEra2") : ObrentLoc.F("ui.locked", sim.Cfg.towers[tower].minSenateLevel);
        return open;
    }

    /// <param name="card">Gone, with the whole row, when the building stands.</param>
    void OnBuildClicked(BKind kind, CityButton card)
    {
        if (!orders.Build(kind)) refusals.Refuse(card, Reasons.Unbuilt(game, kind));
    }

    void OpenTab(int tab)
    {
        activeTab = tab;
        buildPage = 0;
        RebuildBuildGrid();
    }

    void Turn(int pages)
    {
        buildPage += pages;
        RebuildBuildGrid();
    }
}
