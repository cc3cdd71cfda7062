namespace VessarkObrent.Game;

/// <summary>Pays what the city earned during the player's absence, and the first gold of a new city.</summary>
sealed class HarvestPanel
{
    /// <summary>Seconds. What a shorter absence earned goes into the treasury without a window.</summary>
    const double LeastAbsence = 30;

    readonly ObrentGame game;
    readonly HarvestUi ui;
    readonly ObrentAnalytics analytics;

    /// <summary>While the panel is open: what it will pay, and whether that is the first gold.</summary>
    int pendingHarvest;
    bool pendingFirstOpen;

    /// <summary>The player has collected so much gold.</summary>
    public event Action<int>? Collected;

    public HarvestPanel(ObrentGame game, HarvestUi ui, ObrentAnalytics analytics)
    {
        this.game = game;
        this.ui = ui;
        this.analytics = analytics;
        ui.Collect.Clicked += OnHarvestCollect;
    }

    public bool Open => ui.Panel.Shown;

    /// <summary>The first gift, or what was earned since the last save.</summary>
    public void ShowBootHarvest()
    {
        if (game.FirstOpenDone) ShowOfflineHarvest();
        else Show(firstOpen: true, game.Sim.Cfg.startGold, fields: 0);
    }

    public void ShowOfflineHarvest()
    {
        Sim2 sim = game.Sim;
        double seconds = game.MsSinceHarvest / 1000.0;
        (int city, int fields) = Split(sim.HarvestIncome(seconds), sim.HarvestBaseIncome(seconds), sim.TotalCap() - sim.Gold);
        if (city + fields <= 0) return;
        if (seconds < LeastAbsence)
        {
            Collect(city + fields);
            return;
        }
        game.HoldHarvest();
        Show(firstOpen: false, city, fields);
    }

    public void Hide() => ui.Panel.Shown = false;

    /// <summary>The treasury takes no more than it has room for. What the city itself earned goes first.</summary>
    public static (int City, int Fields) Split(int income, int city, int room)
    {
        room = Math.Max(room, 0);
        if (room >= income) return (city, Math.Max(income - city, 0));
        city = Math.Min(city, room);
        return (city, room - city);
    }

    void Show(bool firstOpen, int city, int fields)
    {
        pendingFirstOpen = firstOpen;
        pendingHarvest = city + fields;
        ui.Title.Text = firstOpen ? ObrentAdvice.Say("advice.welcome") : ObrentLoc.T("harvest.title");
        ui.Subtitle.Text = firstOpen ? ObrentAdvice.Say("advice.gift") : ObrentLoc.T("harvest.firstOpen");
        ui.City.Text = firstOpen ? ObrentAdvice.Say("advice.founded", city) : ObrentLoc.F("harvest.city", city);
        ui.Total.Text = ObrentLoc.F("harvest.total", city + fields);
        double? health = firstOpen ? null : HealthOfFields();
        ui.Fields.Alarm = health < 1;
        ui.Fields.Text = health switch
        {
            null => firstOpen ? ObrentAdvice.Say("advice.firstStep") : "",
            <= 0 => ObrentLoc.T("harvest.farmRuined"),
            < 1 => ObrentLoc.F("harvest.farmDamaged", fields),
            _ => ObrentLoc.F("harvest.farm", fields),
        };
        ui.Panel.Shown = true;
        analytics.Track("harvest_open", 0);
    }

    /// <summary>The share of their hit points that farms and mines have left: 0 when all lie in ruins. Null: there is none.</summary>
    double? HealthOfFields()
    {
        double hp = 0, maxHp = 0;
        foreach (Building2 building in game.Sim.Buildings)
        {
            if (building.kind is not (BKind.Farm or BKind.Goldmine)) continue;
            hp += building.hp;
            maxHp += building.maxHp;
        }
        return maxHp > 0 ? hp / maxHp : null;
    }

    void OnHarvestCollect()
    {
        Hide();
        // Before the gold comes in and is saved: else the saved game would hold the gift and offer it again.
        if (pendingFirstOpen) game.MarkFirstOpenDone();
        Collect(pendingHarvest);
    }

    void Collect(int gold)
    {
        Collected?.Invoke(gold);
        game.CollectHarvest(gold);
    }
}
