namespace Ostrevan.Game;

/// <summary>One industry in the drawer: how it does, and what can be done for it.</summary>
sealed class IndustryRow
{
    /// <summary>All that the row shows, but for how full its ring is.</summary>
    readonly record struct Facts(
        string Name, double Wonder, int Owned, float Progress, double Rate, bool Unlocked, bool Manager, bool Stalled,
        int Mode, int Units, double Price, bool CanBuy, double ManagerCost, bool CanHire);

    readonly Shop shop;
    readonly int idx;
    readonly RowUi ui;
    readonly Flights coins;
    readonly Written<Facts> written = new();
    readonly Bumps bumps = new();

    /// <summary>Places of the buy button: above the other one, and alone once there is a manager.</summary>
    readonly Pin upper = Pin.Part(0.66f, 0.53f, 0.985f, 0.95f), whole = Pin.Part(0.66f, 0.06f, 0.985f, 0.95f);

    public IndustryRow(Shop shop, int idx, RowUi ui, Flights coins)
    {
        this.shop = shop;
        this.idx = idx;
        this.ui = ui;
        this.coins = coins;
        ui.Hire.Pin = Pin.Part(0.66f, 0.06f, 0.985f, 0.48f);
        ui.Root.TakesPointer = true;
        ui.Status.Style.Origin = new Vector2(0, 0.5f);
        ui.Root.Clicked += () => shop.OnCollect(idx);
        ui.Avatar.Clicked += () => shop.OnVisit(idx);
        ui.Buy.Pressed += Buy;
        ui.Buy.Refused += () => Refuse(ui.Buy);
        ui.Hire.Refused += () => Refuse(ui.Hire);
        ui.Hire.Pressed += () =>
        {
            if (shop.OnHireManager(idx)) bumps.Add(ui.Ring);
        };
    }

    public Element Root => ui.Root;

    /// <summary>Where its coins come from, in the panel.</summary>
    public Vector2 Till => ui.Ring.Bounds.Center;

    public void Tick(float dt) => bumps.Tick(dt);

    void Buy()
    {
        int before = CostMath.MilestoneCount(shop.Logic.State.industries[idx].owned);
        if (!shop.OnBuy(idx)) return;
        bumps.Add(ui.Level.Parent!);
        if (CostMath.MilestoneCount(shop.Logic.State.industries[idx].owned) == before) return;
        // The output has doubled: coins burst out of the industry and gather where it is written.
        bumps.Add(ui.Ring, 0.4f);
        coins.Send(Till, new Vector2(ui.Status.Bounds.X + 90, ui.Status.Bounds.Center.Y), 12, () => bumps.Add(ui.Status, 0.4f));
    }

    /// <summary>
    /// Draws attention to the reason: the price, or the industry that has to come first. A full industry asks for a tap wherever it is.
    /// </summary>
    void Refuse(PriceButton button)
    {
        if (shop.Logic.State.industries[idx].stalled) shop.OnCollect(idx);
        else bumps.Add(shop.IsUnlocked(idx) ? button.Price : ui.Status);
    }

    public void Follow()
    {
        ui.Filling.Style.Amount = Filled(shop.Logic.State.industries[idx]);
        Facts now = Read();
        if (written.Changes(now)) Write(now);
    }

    Facts Read()
    {
        GameLogic logic = shop.Logic;
        IndustryState state = logic.State.industries[idx];
        ref readonly GameConfig.IndustryDef industry = ref GameConfig.Industries[idx];
        int affordable = logic.MaxAffordable(idx);
        // When not even one can be paid, the row shows the price of one.
        int units = shop.BuyMode == Shop.Max ? Math.Max(1, affordable) : shop.BuyMode;
        bool unlocked = shop.IsUnlocked(idx);
        return new Facts(
            logic.State.era == 2 ? industry.NameEra2 : industry.Name, logic.WonderMultFor(idx),
            state.owned, Progress(state.owned), logic.IndustryRate(idx), unlocked, state.hasManager, state.stalled,
            shop.BuyMode, units, logic.CostBulk(idx, units), unlocked && affordable >= units,
            GameConfig.ManagerCost(idx), unlocked && logic.CanHireManager(idx));
    }

    /// <summary>Rounded to steps that can be seen: else every frame would paint the ring anew.</summary>
    float Filled(IndustryState state)
    {
        double full = shop.Logic.IndustryRatePreGlobal(idx) * GameConfig.CapWindowSeconds;
        return state.hasManager || state.stalled || full <= 0 ? 0 : (float)Math.Round(Math.Min(state.bucket / full, 1) * 60) / 60;
    }

    /// <summary>The way from the last milestone to the next one.</summary>
    static float Progress(int owned)
    {
        int next = CostMath.NextMilestoneThreshold(owned), last = 0;
        if (next == -1) return 1;
        foreach (int threshold in GameConfig.MilestoneThresholds)
            if (threshold <= owned) last = threshold;
        return next == last ? 0 : Math.Clamp((owned - last) / (float)(next - last), 0, 1);
    }

    void Write(in Facts now)
    {
        ui.Name.Text = now.Name;
        ui.Name.Style.TextColor = now.Unlocked ? Palette.INK : Palette.TXT2;
        (string sign, Color ink) = ClassTable.Verdict(now.Wonder);
        ui.Class.Text = ClassTable.Names[GameConfig.Industries[idx].ClassId - 1] + sign;
        ui.Class.Style.TextColor = ink;
        ui.Level.Text = $"Lv {now.Owned}";
        ui.Ring.Style.Fill = !now.Unlocked ? Palette.LOCK : now.Manager ? Palette.GOLD : now.Stalled ? Palette.RED : Palette.LOCK;
        ui.LockOverlay.Shown = !now.Unlocked;
        (ui.Status.Text, ui.Status.Style.TextColor) = Status(now);
        ui.Progress.Style.Amount = now.Progress;
        int next = CostMath.NextMilestoneThreshold(now.Owned);
        ui.Next.Text = now.Unlocked && next > 0 ? $"→ Lv {next} ×2" : "";

        ui.Buy.Pin = now.Manager ? whole : upper;
        ui.Buy.IsTall = now.Manager;
        ui.Buy.Label.Text = now.Mode == Shop.Max ? $"MAX ×{now.Units}" : $"+买 ×{now.Units}";
        // Rounded up: 3 drachmas do not pay a price of 3.7.
        ui.Buy.Price.Text = "Δ " + NumberFormat.Format(Math.Ceiling(now.Price));
        ui.Buy.Allowed = now.CanBuy;

        ui.Hire.Shown = now.Unlocked && !now.Manager;
        ui.Hire.Label.Text = "雇经理";
        ui.Hire.Price.Text = "Δ " + NumberFormat.Format(now.ManagerCost);
        ui.Hire.Allowed = now.CanHire;
    }

    static (string, Color) Status(in Facts now)
    {
        if (!now.Unlocked) return ("○ 需先经营前置产业", Palette.TXT2);
        if (now.Manager) return ($"▲ +{NumberFormat.Format(now.Rate)} / 秒", Palette.RED);
        return now.Stalled ? ("● 已满! 点击收取", Palette.GREEN) : ($"○ 自动产出 {NumberFormat.Format(now.Rate)} / 秒", Palette.TXT2);
    }
}
