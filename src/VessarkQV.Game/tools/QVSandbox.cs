namespace VessarkQV.Game;

/// <summary>
/// An endless test bed: gold and lives never run short, waves follow each other once the first was started, and a battle that is over
/// begins again with the same towers. "sandbox=1" in the page address.
/// </summary>
/// <param name="ui">The alternative look has none.</param>
sealed class QVSandbox(QVGame game, QVUI? ui) : Component
{
    const int GoldFloor = 50000, LivesFloor = 9999;
    const float AutoWaveDelaySec = 2;

    readonly Written<(int, int, int)> shown = new();
    string title = "";
    double? nextAutoAt;
    bool autoWaves = true, collapsed;

    public static bool IsRequested => App.Switch("sandbox");

    /// <summary>A wave has been seen, so the next ones may come by themselves.</summary>
    public bool Armed { get; private set; }
    public int Loops { get; private set; }

    // Before the rest of the game notices that the battle is over.
    protected override void Added() => game.Stepped += Follow;
    protected override void Destroyed() => game.Stepped -= Follow;

    void Follow()
    {
        QVSim sim = game.Sim;
        if (sim.Gold < GoldFloor) sim.DevGiveGold(GoldFloor - sim.Gold);
        if (sim.Lives < LivesFloor) sim.DevGiveLives(LivesFloor - sim.Lives);
        if (sim.IsOver && sim.DevSandboxRewind())
        {
            Loops++;
            ui?.HideResultOverlay();
        }
        Armed |= sim.Phase == QVPhase.Wave;
        if (sim.Phase != QVPhase.Build || !autoWaves || !Armed) nextAutoAt = null;
        else if (nextAutoAt == null) nextAutoAt = Clock.Real + AutoWaveDelaySec;
        else if (Clock.Real >= nextAutoAt && sim.StartNextWave()) nextAutoAt = null;
    }

    protected override void DrawGui()
    {
        const float edge = 8;
        Gui.Scale = Math.Max(1, Screen.Width / 640f);
        Vector2 screen = new Vector2(Screen.Width, Screen.Height) / Gui.Scale;
        if (collapsed)
        {
            collapsed = !Gui.Button(new Rect(edge, screen.Y - 30 - edge, 86, 30), "SBX");
            return;
        }
        QVSim sim = game.Sim;
        if (shown.Changes((sim.CurrentWaveNumber, sim.WavesTotal, Loops)))
            title = $"<b>SANDBOX</b>  inf gold/lives · wave {sim.CurrentWaveNumber}/{sim.WavesTotal} · loop {Loops}";
        using (Gui.Area(new Rect(edge, screen.Y - 86 - edge, Math.Min(300, screen.X - 2 * edge), 86)))
        {
            using (Gui.Row())
            {
                Gui.Label(title);
                Gui.Spring();
                if (Gui.Button("_", width: 24)) collapsed = true;
            }
            using (Gui.Row())
            {
                if (Gui.Button(autoWaves ? "auto waves: ON" : "auto waves: OFF")) autoWaves = !autoWaves;
                if (Gui.Button("next wave"))
                {
                    sim.StartNextWave();
                    Armed = true;
                }
                if (Gui.Button("clear")) sim.DevSkipWave();
            }
        }
    }
}
