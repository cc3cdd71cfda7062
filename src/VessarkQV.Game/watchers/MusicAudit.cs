namespace VessarkQV.Game;

/// <summary>What the music does and why, on the screen and in the log: "audioaudit=1" in the page address.</summary>
sealed class MusicAudit(QVGame game) : Component
{
    const double LineEverySeconds = 2;

    double nextLine;

    public static bool IsRequested => App.Switch("audioaudit");

    static float Rest => Math.Max(0, QVAudio.Music.Pacing.RestUntil - (float)Clock.Now);

    /// <summary>A line when the track changes, and every two seconds.</summary>
    /// <param name="track">The track that was chosen; null: silence.</param>
    public void Note(string? track)
    {
        MusicDeck music = QVAudio.Music;
        if (track == music.Current && Clock.Now < nextLine) return;
        nextLine = Clock.Now + LineEverySeconds;
        QVSim sim = game.Sim;
        int alive = sim.Enemies.Count(enemy => enemy.alive), ships = sim.Enemies.Count(enemy => enemy is { alive: true, isShip: true });
        Log.Info($"[AudioAudit] desired={track ?? "silence"} current={music.Current} clip={music.Clip?.Name} playing={music.Playing} "
            + $"loop={music.Loops} volume={music.Volume:F3} time={music.Time:F2} pass={music.Pacing.Pass}/3 rest={Rest:F1} "
            + $"duck={music.Ducking:F3} crowdHeld={music.Pacing.CrowdHolding} musicVoices={(music.Playing ? 1 : 0)} "
            + $"wave={sim.CurrentWaveNumber}/{sim.WavesTotal} phase={sim.Phase} alive={alive} ships={ships}");
    }

    protected override void DrawGui()
    {
        MusicDeck music = QVAudio.Music;
        using (Gui.Area(new Rect(8, 8, 620, 66)))
            Gui.Label($"AUDIO AUDIT | {music.Current ?? "silence"} | clip {music.Clip?.Name} | playing {music.Playing}\n"
                + $"volume {music.Volume:F3} | pass {music.Pacing.Pass}/3 | rest {Rest:F1}s | hold {QVAudio.IsCharging}\n"
                + $"crowd {(music.Pacing.CrowdHolding ? "HELD" : "off")} | loop {music.Loops} "
                + $"| clip t {music.Time:F1}/{music.Clip?.Length ?? 0:F1}s");
    }
}
