namespace VessarkQV.Game;

/// <summary>The eagle with the wave, the way to the settings, the lives.</summary>
sealed class TopBar : Element
{
    public const float DesignWidth = 1080, DesignHeight = 303.6802f;

    /// <summary>The band's pictures are painted 1451 pixels wide for 1080 units.</summary>
    const float Unit = DesignWidth / 1451;

    readonly FittedLabel wave = new("BannerWave", 124, 104, readable: false) { Loud = 5, Style = { Box = new(280, 107.5f, 520, 170) } };
    readonly LifeBar lives = new();
    readonly Written<(int Wave, int Total)> shown = new();

    public TopBar(Action openSettings, Action escape)
    {
        (Name, TakesPointer) = ("HudContent", false);
        Children =
        [
            new Picture("ImperialEagle", Art.Ui("ui_topbar_crest")) { Style = { Box = new(181.98f, 17.6f, 962 * Unit, 481 * Unit) } },
            new FittedLabel("BannerWaveWord", 46, 40) { Text = "WAVE", Loud = 3, Style = { Box = new(380, 81, 320, 60) } },
            wave,
            new FaceButton("SettingsShield", "ui_topbar_menu", openSettings) { Escape = escape, Style = { Box = new(913, 95.2f, 115 * Unit, 125 * Unit) } },
            lives,
        ];
    }

    public void Follow(QVSim sim)
    {
        lives.Follow(sim);
        if (!shown.Changes((sim.CurrentWaveNumber, sim.WavesTotal))) return;
        wave.Text = sim.Cfg.endlessRun ? $"{sim.CurrentWaveNumber}" : $"{sim.CurrentWaveNumber}/{sim.WavesTotal}";
    }

    /// <summary>The next frame writes everything anew.</summary>
    public void Forget()
    {
        shown.Forget();
        lives.Forget();
    }

    /// <summary>A row of cells, cut off from the right as lives go.</summary>
    sealed class LifeBar : Element
    {
        const float CellsWidth = 741 * Unit, CellsHeight = 35 * Unit;

        readonly Element cells = new()
        {
            Name = "LifeSegments",
            TakesPointer = false,
            Style = { Box = new(137 * Unit, 38 * Unit, CellsWidth, CellsHeight), Clip = true },
            Children = [new Picture("LifeCells", Art.Ui("ui_hp_cells")) { Style = { Box = new(0, 0, CellsWidth, CellsHeight) } }],
        };
        readonly Written<float> shown = new();

        public LifeBar()
        {
            (Name, TakesPointer, Style.Box) = ("SegmentedLife", false, new(199.1f, 265.1f, 916 * Unit, 117 * Unit));
            Children =
            [
                new Picture("LifeTrack", Art.Ui("ui_hp_track")) { Style = { Box = new(130 * Unit, 34 * Unit, 755 * Unit, 47 * Unit) } },
                cells,
                new Picture("LifeFrame", Art.Ui("ui_hp_frame")) { Style = { Inset = 0 } },
            ];
        }

        public void Follow(QVSim sim)
        {
            float left = Math.Clamp((float)sim.Lives / Math.Max(1, sim.Cfg.startLives), 0, 1);
            if (shown.Changes(left)) cells.Style.Width = left * CellsWidth;
        }

        public void Forget() => shown.Forget();
    }
}
