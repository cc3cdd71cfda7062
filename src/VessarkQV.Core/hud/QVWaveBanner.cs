namespace VessarkQV.Core;

public enum QVBannerKind { WaveOpen, FinalWave }

/// <summary>The announcement of a wave: it rushes in, stays for a moment and fades. What it says, and how it looks at a time.</summary>
public static class QVWaveBanner
{
    public const float OpenIn = 0.26f, OpenHold = 0.7f, OpenOut = 0.34f, OpenStartScale = 1.9f;
    public const float FinalIn = 0.42f, FinalHold = 1.3f, FinalOut = 0.52f, FinalStartScale = 3.4f;

    /// <summary>It grows a little while it fades.</summary>
    public const float OutGrowth = 0.1f;

    public static float InSeconds(QVBannerKind kind) => kind == QVBannerKind.FinalWave ? FinalIn : OpenIn;
    public static float HoldSeconds(QVBannerKind kind) => kind == QVBannerKind.FinalWave ? FinalHold : OpenHold;
    public static float OutSeconds(QVBannerKind kind) => kind == QVBannerKind.FinalWave ? FinalOut : OpenOut;
    public static float Duration(QVBannerKind kind) => InSeconds(kind) + HoldSeconds(kind) + OutSeconds(kind);
    public static float StartScale(QVBannerKind kind) => kind == QVBannerKind.FinalWave ? FinalStartScale : OpenStartScale;
    public static float FlashPeak(QVBannerKind kind) => kind == QVBannerKind.FinalWave ? 0.34f : 0.16f;

    /// <param name="t">Seconds since it began.</param>
    public static Frame Sample(QVBannerKind kind, float t)
    {
        float start = StartScale(kind), flash = FlashPeak(kind), fadeAt = InSeconds(kind) + HoldSeconds(kind);
        if (t <= 0) return new(0, start, flash, 0, false);
        if (t >= Duration(kind)) return new(0, 1 + OutGrowth, 0, 1, true);
        if (t < InSeconds(kind))
        {
            float share = t / InSeconds(kind), rush = Ease.Out(share, 5);
            return new(
                Math.Min(2.2f * share, 1), start + (1 - start) * rush, flash * (1 - Ease.Out(share)), Math.Min(1.3f * rush, 1), false);
        }
        float fade = Math.Max(0, (t - fadeAt) / OutSeconds(kind));
        return new(1 - fade * fade, 1 + OutGrowth * fade, 0, 1, false);
    }

    // --- Words

    public static QVBannerKind KindForWaveStart(int waveNumber, int wavesTotal) =>
        waveNumber >= wavesTotal ? QVBannerKind.FinalWave : QVBannerKind.WaveOpen;

    public static string Headline(QVBannerKind kind, int waveNumber) =>
        kind == QVBannerKind.FinalWave ? QVLoc.T("ui.waveFinal") : QVLoc.F("ui.waveOpen", waveNumber);

    public static string Subhead(QVBannerKind kind, int waveNumber) =>
        kind == QVBannerKind.FinalWave ? QVLoc.F("ui.waveFinalSub", waveNumber) : QVLoc.T("ui.waveOpenSub");

    /// <summary>The second line when night or day begins; null while nothing changes.</summary>
    public static string? MoodSubhead(QVSceneMood now, QVSceneMood before)
    {
        if (now == before) return null;
        return QVLoc.T(now == QVSceneMood.Night ? "ui.waveNightSub" : "ui.waveDaySub");
    }

    /// <param name="Flash">Opacity of the light over the whole screen.</param>
    /// <param name="Sweep">How much of its width the band behind the words has.</param>
    /// <param name="Done">It is over.</param>
    public readonly record struct Frame(float Opacity, float Scale, float Flash, float Sweep, bool Done);
}
