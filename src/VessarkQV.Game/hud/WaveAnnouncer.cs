namespace VessarkQV.Game;

/// <summary>Calls out each wave in large letters.</summary>
sealed class WaveAnnouncer : Element
{
    readonly QVGame game;
    readonly Written<int> announced = new();

    public WaveAnnouncer(QVGame game)
    {
        this.game = game;
        (Name, TakesPointer, Shown, Style.Inset) = ("WaveAnnouncer", false, false, 0);
    }

    public void PollWaveAnnouncements(QVSim sim)
    {
        if (!game.WaveRunning || !announced.Changes(sim.CurrentWaveNumber)) return;
        if (QVWaveBanner.KindForWaveStart(sim.CurrentWaveNumber, sim.WavesTotal) == QVBannerKind.FinalWave) game.KickScreenShake(1);
    }

    public void AdvanceWaveAnnouncement(float dt) { }

    /// <summary>The next wave that it sees may have begun before: it is not called out.</summary>
    public void Forget() => Shown = false;
}
