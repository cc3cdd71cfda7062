namespace Ostrevan.Game;

/// <summary>To collect what waits in all industries, and to end the run once that is worth something.</summary>
sealed class WorldButtons
{
    readonly GameLogic logic;
    readonly ButtonsUi ui;
    readonly Written<int> gain = new();

    public WorldButtons(GameLogic logic, ButtonsUi ui)
    {
        (this.logic, this.ui) = (logic, ui);
        ui.CollectAll.Pressed += () => logic.CollectAll();
        ui.Prestige.Pressed += () => PrestigePressed?.Invoke();
    }

    public event Action? PrestigePressed;

    public void Follow()
    {
        int points = logic.PendingPrestigeGain();
        if (!gain.Changes(points)) return;
        ui.Prestige.Label.Text = points > 0 ? $"转生 +{points}" : "转生";
        ui.Prestige.Allowed = points > 0;
    }
}
