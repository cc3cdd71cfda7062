namespace VessarkQV.Game;

/// <summary>How a transport ship rows, and how it sinks.</summary>
public static class QVTransportAnimation
{
    public const int FrameCount = 12;
    public const double Fps = 6;
    public const string RowRoot = QVSpriteMap.EnemyRoot + "TransportRow6fps", SinkRoot = QVSpriteMap.EnemyRoot + "TransportSink6fps";

    /// <param name="death">It sinks, once; else it rows on and on.</param>
    public static QVFrameAnimationClock? Create(bool death) =>
        QVSpriteMap.Animate(death ? SinkRoot : RowRoot, Fps, loops: !death) is { FrameCount: FrameCount } clock ? clock : null;

    public static bool ShouldSink(bool isTransport, in QVHit hit) => isTransport && hit.killed;
}
