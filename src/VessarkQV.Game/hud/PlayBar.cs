namespace VessarkQV.Game;

/// <summary>The button that starts the next wave, and pauses it. During a wave it lies a little lower.</summary>
sealed class PlayBar : Element
{
    readonly QVGame game;

    public PlayBar(QVGame game)
    {
        this.game = game;
        (Name, TakesPointer, Style.Inset) = ("WaveBridge", false, 0);
        Button = new FaceButton("StartWave", "ui_play", OnStartWaveClicked) { Style = { Box = new(447, 228, 186, 196) } };
        Children = [Button];
    }

    public FaceButton Button { get; }

    /// <summary>So far it sinks.</summary>
    public const float Travel = 43.4f;

    /// <summary>0: up, 1: sunk. It moves evenly; <see cref="Sink"/> says where the bar is.</summary>
    public float Retract { get; private set; }

    /// <summary>0 to 1, for all that sinks along.</summary>
    public float Sink => Ease.Out(Retract);

    public void AdvancePlayBarRetract(float dt)
    {
        Retract = Ease.Toward(Retract, game.WaveRunning && !game.WavePaused ? 1 : 0, dt / 0.26f);
        Style.Move = new Vector2(0, Travel * Sink);
    }

    public void Follow(QVSim sim) => Button.Face = sim.Phase == QVPhase.Wave && !game.WavePaused ? "ui_pause" : "ui_play";

    public void Reset() => Retract = 0;

    void OnStartWaveClicked()
    {
        if (!game.ToggleWavePause()) game.Sim.StartNextWave();
    }
}
