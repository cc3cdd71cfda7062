namespace VessarkQV.Game;

/// <summary>The button that starts the next wave, and pauses it. During a wave it lies a little lower.</summary>
sealed class PlayBar : Element
{
    /// <summary>How far the bar sinks, in the tray's units.</summary>
    public const float Travel = 43.4f;

    const float PlayRetractSeconds = 0.26f, DisabledOpacity = 0.38f;

    readonly QVGame game;
    readonly BattleOrders orders;
    readonly Slide retract = new(QVUrl.ParseSecondsParam(App.PageUrl, "playbar") is >= 0 and var seconds ? seconds : PlayRetractSeconds);

    public PlayBar(QVGame game)
    {
        this.game = game;
        orders = new BattleOrders(game);
        Name = "WaveBridge";
        TakesPointer = false;
        Pin = Pin.Whole();
        Button = new FaceButton("StartWave", "ui_play", OnStartWaveClicked) { Pin = Pin.FromTop(447, 228, 186, 196) };
        Children = [Button];
    }

    public FaceButton Button { get; }

    /// <summary>0: up, 1: sunk. It moves evenly; <see cref="Sink"/> says where the bar is.</summary>
    public float Retract => retract.Value;

    /// <summary>0 to 1, also for what sinks along with the bar.</summary>
    public float Sink => Ease.Out(Retract);

    public void Tick(float dt)
    {
        retract.Advance(dt);
        Style.Move = new Vector2(0, Travel * Sink);
    }

    /// <summary>What the button does now, and whether it may.</summary>
    public void Follow(QVSim sim)
    {
        bool canStart = sim.Phase == QVPhase.Build && sim.WavesCompleted < sim.WavesTotal;
        bool blocked = game.TutorialPaused || game.TutorialEnabled && game.Tutorial.BlocksPlay;
        Button.Enabled = (canStart || game.WaveRunning) && !blocked;
        Button.Style.Opacity = Button.Enabled ? 1 : DisabledOpacity;
        Button.Purpose = game.WaveRunning && !game.WavePaused ? "pause" : "play";
        retract.Go(!canStart && !game.WavePaused && !game.TutorialPaused);
        Button.Face = Retract >= 0.5f && !game.WavePaused ? "ui_pause" : "ui_play";
    }

    public void Reset()
    {
        retract.Go(false, atOnce: true);
        Style.Move = default(Vector2);
    }

    void OnStartWaveClicked()
    {
        if (game.ToggleWavePause()) return;
        bool first = game.Sim.WavesCompleted == 0;
        if (orders.StartWave() && first) QVAudio.PlayBattleHorn();
    }
}
