namespace VessarkQV.Game;

/// <summary>Calls out each wave in large letters.</summary>
sealed class WaveAnnouncer(QVGame game) : SlamBanner("WaveAnnouncer")
{
    /// <summary>At the last look; null: there was none yet.</summary>
    (QVPhase Phase, int WavesCompleted)? seen;

    public void Follow(QVSim sim)
    {
        bool begins = seen is { } last && sim.Phase == QVPhase.Wave
            && (last.Phase != QVPhase.Wave || sim.WavesCompleted > last.WavesCompleted);
        seen = (sim.Phase, sim.WavesCompleted);
        if (!begins) return;

        int wave = sim.CurrentWaveNumber;
        QVSceneMood before = wave < 2 ? QVSceneMood.Day : sim.MoodAtWave(wave - 1);
        QVBannerKind now = QVWaveBanner.KindForWaveStart(wave, sim.WavesTotal);
        // Nightfall and dawn are news, and take the second line.
        string below = QVWaveBanner.MoodSubhead(sim.MoodAtWave(wave), before) ?? QVWaveBanner.Subhead(now, wave);
        Call(now, QVWaveBanner.Headline(now, wave), below);
        if (now == QVBannerKind.FinalWave) game.KickScreenShake(1);
    }

    /// <summary>The next look announces nothing: its wave may have begun before.</summary>
    public void Forget()
    {
        seen = null;
        Hide();
    }
}
