namespace Ostrevan.Game;

/// <summary>The buttons that collect from all industries, and that end the run once that is worth something.</summary>
sealed class WorldButtons
{
    readonly GameLogic logic;
    readonly ButtonsUi ui;
    readonly Written<int> gain = new();
    readonly Written<bool> collects = new();

    public WorldButtons(Shop shop, ButtonsUi ui)
    {
        logic = shop.Logic;
        this.ui = ui;
        ui.CollectAll.Pressed += shop.OnCollectAll;
        ui.Prestige.Pressed += () => PrestigePressed?.Invoke();
    }

    public event Action? PrestigePressed;

    /// <summary>The run has not earned enough yet to be worth a point.</summary>
    public event Action? PrestigeRefused { add => ui.Prestige.Refused += value; remove => ui.Prestige.Refused -= value; }

    public void Follow()
    {
        bool filling = logic.HasBuckets;
        if (collects.Changes(filling)) ui.CollectAll.Allowed = filling;
        int points = logic.PendingPrestigeGain();
        if (!gain.Changes(points)) return;
        ui.Prestige.Label.Text = points > 0 ? $"转生 +{points}" : "转生";
        ui.Prestige.Allowed = points > 0;
    }
}
