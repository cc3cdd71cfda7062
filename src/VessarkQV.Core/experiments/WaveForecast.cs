namespace VessarkQV.Core;

/// <summary>Finds out what a wave would do by playing it on a copy of the battle.</summary>
public static class WaveForecast
{
    /// <summary>A wave that takes longer than four minutes counts as one that never ends.</summary>
    public const int MaxTicks = 14400;
    public const double Step = 1 / 60.0;

    /// <summary>The battle as it stands after its next wave, or null when none can come. The one given stays as it is.</summary>
    public static QVSim? Of(QVSim sim)
    {
        if (sim.Phase != QVPhase.Build || sim.WavesCompleted >= sim.WavesTotal) return null;
        QVSim copy = sim.Clone();
        return TryPlay(copy) ? copy : null;
    }

    /// <summary>Plays the next wave of this very battle. False when it cannot begin.</summary>
    public static bool TryPlay(QVSim sim)
    {
        if (!sim.StartNextWave()) return false;
        for (int tick = 0; tick < MaxTicks && sim.Phase == QVPhase.Wave; tick++) sim.Tick(Step);
        return true;
    }

    /// <summary>The wave was fought to its end, and the battle was not lost in it.</summary>
    public static bool IsSettled(QVSim played) => played.Phase is QVPhase.Build or QVPhase.Victory;

    /// <summary>How often each stretch of the road was entered in the wave just played.</summary>
    public static int[] SegmentPasses(QVSim played) =>
        [.. IsSettled(played) ? played.LastWaveSegmentPassCounts : played.SegmentPassCounts];
}
