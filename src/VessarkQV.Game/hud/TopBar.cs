namespace VessarkQV.Game;

/// <summary>The eagle with the wave's number, the settings button and the lives.</summary>
sealed class TopBar : Element
{
    public const float DesignWidth = 1080, DesignHeight = 303.6802f;

    /// <summary>The band's pictures are painted 1451 pixels wide for 1080 units.</summary>
    const float Unit = DesignWidth / 1451;

    readonly FittedLabel wave = new("BannerWave", 124, 104, readable: false) { Loud = 5, Pin = Pin.FromTop(280, 107.5f, 520, 170) };
    readonly LifeBar lives = new();
    readonly Written<(int Wave, int Total)> shown = new();

    public TopBar(Action openSettings, Action escape)
    {
        Name = "HudContent";
        TakesPointer = false;
        Children =
        [
            new Picture("ImperialEagle", Art.Ui("ui_topbar_crest")) { Pin = Pin.FromTop(181.98f, 17.6f, 962 * Unit, 481 * Unit) },
            new FittedLabel("BannerWaveWord", 46, 40) { Text = "WAVE", Loud = 3, Pin = Pin.FromTop(380, 81, 320, 60) },
            wave,
            new FaceButton("SettingsShield", "ui_topbar_menu", openSettings)
            {
                Escape = escape,
                Pin = Pin.FromTop(913, 95.2f, 115 * Unit, 125 * Unit),
            },
            lives,
        ];
    }

    public void Tick(float dt, QVSim sim)
    {
        lives.Tick(dt, sim);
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
        const float CellsWidth = 741 * Unit, CellsHeight = 35 * Unit, CellsLeft = 137 * Unit, CellsTop = 38 * Unit;

        /// <summary>How long a loss is shown, and how the bar swells and shakes meanwhile.</summary>
        const float WoundSeconds = 0.8f, Swell = 0.09f, ShakeUnits = 9, Shakes = 5;

        static readonly Color hot = new(1, 0.93f, 0.72f);

        readonly Element cells = new()
        {
            Name = "LifeSegments",
            TakesPointer = false,
            Pin = Pin.FromTop(CellsLeft, CellsTop, CellsWidth, CellsHeight),
            Style = { Clip = true },
            Children = [new Picture("LifeCells", Art.Ui("ui_hp_cells")) { Pin = Pin.FromTop(0, 0, CellsWidth, CellsHeight) }],
        };

        /// <summary>Holds all parts, so that they can shake while the bar's own place stays.</summary>
        readonly Element body = new() { Name = "LifeBody", TakesPointer = false, Pin = Pin.Whole() };

        /// <summary>The lives that were just lost: they glow for a moment before they are gone.</summary>
        readonly Element wound = new() { Name = "LifeWound", TakesPointer = false, Shown = false, Style = { Fill = hot } };

        /// <summary>How many lives there were at the last look, as a share of all; null: there was none yet.</summary>
        float? shown;

        /// <summary>Seconds for which the loss still shows, and where it ends, as a share of all lives.</summary>
        float woundLeft, woundTo;

        public LifeBar()
        {
            Name = "SegmentedLife";
            TakesPointer = false;
            Pin = Pin.FromTop(199.1f, 265.1f, 916 * Unit, 117 * Unit);
            body.Add(new Picture("LifeTrack", Art.Ui("ui_hp_track")) { Pin = Pin.FromTop(130 * Unit, 34 * Unit, 755 * Unit, 47 * Unit) });
            body.Add(cells);
            body.Add(wound);
            body.Add(new Picture("LifeFrame", Art.Ui("ui_hp_frame")) { Pin = Pin.Whole() });
            Children = [body];
        }

        public void Tick(float dt, QVSim sim)
        {
            float left = Math.Clamp((float)sim.Lives / Math.Max(1, sim.Cfg.startLives), 0, 1);
            if (left != shown)
            {
                if (left < shown) Hurt(left, shown.Value);
                shown = left;
                cells.Pin = Pin.FromTop(cells.Box with { Width = left * CellsWidth });
            }
            if (woundLeft > 0) Heal(dt);
        }

        public void Forget()
        {
            shown = null;
            woundLeft = 0;
            Rest();
        }

        void Hurt(float left, float before)
        {
            // A second loss while the first still shows extends it.
            if (woundLeft <= 0) woundTo = before;
            wound.Pin = Pin.FromTop(CellsLeft + left * CellsWidth, CellsTop, (woundTo - left) * CellsWidth, CellsHeight);
            wound.Shown = true;
            woundLeft = WoundSeconds;
        }

        void Heal(float dt)
        {
            woundLeft -= dt;
            if (woundLeft <= 0)
            {
                Rest();
                return;
            }
            float pain = Ease.In(woundLeft / WoundSeconds);
            wound.Style.Opacity = Math.Min(2 * woundLeft / WoundSeconds, 1);
            body.Style.Scale = new Vector2(1 + Swell * pain);
            body.Style.Move = new Vector2(ShakeUnits * pain * MathF.Sin(MathF.Tau * Shakes * woundLeft / WoundSeconds), 0);
        }

        void Rest()
        {
            wound.Shown = false;
            body.Style.Scale = null;
            body.Style.Move = null;
        }
    }
}
