namespace VessarkObrent.Game;

/// <summary>Where the enemies come from, and the button that calls them.</summary>
sealed class WaveNews
{
    static readonly string[] gateKeys = ["dir.n", "dir.s", "dir.w", "dir.e"];

    readonly ObrentGame game;
    readonly WavesUi ui;
    readonly CityOrders orders;
    readonly Written<int> startWave = new();
    readonly Written<(bool Now, int[]? Gates)> direction = new();

    public WaveNews(ObrentGame game, WavesUi ui, CityOrders orders)
    {
        this.game = game;
        this.ui = ui;
        this.orders = orders;
        ui.Start.Clicked += OnStartWaveClicked;
    }

    public void Follow()
    {
        Sim2 sim = game.Sim;
        bool active = sim.WaveActive;
        ui.Start.Shown = !active;
        if (!active && startWave.Changes(sim.NextWave)) ui.Start.Caption.Text = ObrentLoc.F("ui.startWave", sim.NextWave);

        int[]? gates = active ? sim.CurrentWaveGates() : sim.NextWaveGates();
        if (direction.Changes((active, gates))) ShowDirection(active, DirNames(gates));
    }

    /// <summary>To be called when the language has changed.</summary>
    public void Reword()
    {
        direction.Forget();
        startWave.Forget();
    }

    /// <summary>Each gate once, in the order of the list.</summary>
    public static string DirNames(int[]? gates) => string.Join(ObrentLoc.T("ui.dirSep"),
        (gates ?? []).Where(gate => gate >= 0 && gate < gateKeys.Length).Distinct().Select(gate => ObrentLoc.T(gateKeys[gate])));

    void ShowDirection(bool active, string names)
    {
        ui.Direction.Shown = names != "";
        ui.Direction.Text = ObrentLoc.F(active ? "ui.waveDirNow" : "ui.waveDir", names);
    }

    void OnStartWaveClicked()
    {
        // What is chosen hides the goal and the speed.
        if (orders.StartWave()) game.ClearSelection();
    }
}
