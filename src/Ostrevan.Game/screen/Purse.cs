namespace Ostrevan.Game;

/// <summary>What the player has, what comes in, how many people live off it, and how far the era has come.</summary>
sealed class Purse
{
    readonly GameLogic logic;
    readonly PurseUi ui;
    readonly Written<double> drachma = new(), perSecond = new();
    readonly Written<long> people = new();
    readonly Written<int> era = new();
    readonly Bumps bumps = new();

    public Purse(GameLogic logic, PurseUi ui)
    {
        this.logic = logic;
        this.ui = ui;
        ui.Menu.Clicked += () => MenuPressed?.Invoke();
        // The amount begins at the left, and grows from there.
        ui.Drachma.Style.Origin = new Vector2(0, 0.5f);
    }

    public event Action? MenuPressed;

    /// <summary>Where coins fly, in the panel: to the sign before the amount.</summary>
    public Vector2 Mouth => new(ui.Drachma.Bounds.X + 20, ui.Drachma.Bounds.Center.Y);

    public void TakeCoin() => bumps.Add(ui.Drachma);

    /// <summary>Draws attention to the bar that shows what the run has earned.</summary>
    public void ShowEra() => bumps.Add(ui.EraBar, 0.3f);

    public void Tick(float dt) => bumps.Tick(dt);

    public void Follow()
    {
        GameState state = logic.State;
        if (drachma.Changes(state.drachma)) ui.Drachma.Text = "Δ " + NumberFormat.Format(state.drachma);
        double output = logic.TotalOutputPerSecond();
        if (perSecond.Changes(output)) ui.PerSec.Text = $"▲ +{NumberFormat.Format(output)} 德拉克马 / 秒";
        if (people.Changes(CountPeople())) ui.Pop.Text = $"{CountPeople()}";
        if (era.Changes(state.era)) (ui.Era.Text, ui.EraRight.Text) = state.era == 1 ? ("时代 I · 古希腊", "→ II") : (EraBanner.SecondEra, "");
        ui.EraBar.Follow(state.runLifetimeEarn);
    }

    long CountPeople()
    {
        long sum = 0;
        foreach (IndustryState industry in logic.State.industries) sum += industry.owned;
        return sum;
    }
}
