namespace VessarkQV.Game;

/// <summary>How enemies fall. Ships sink instead: see <see cref="QVTransportAnimation"/>.</summary>
public static class QVEnemyDeathAnimation
{
    public const int FrameCount = 12;
    public const double Fps = 8;

    /// <summary>Width of the pictures against those of the walk: a fallen enemy needs more room.</summary>
    public const float CanvasWidthMultiplier = 2;

    public static IReadOnlyCollection<string> Ids => QVSpriteMap.AnimatedEnemyIds;

    /// <summary>The folder of its frames.</summary>
    public static string? Root(string? id) => EnemyLook.Of(id).Fall;

    public static bool ShouldPlay(in QVHit hit) => hit is { killed: true, displayVictimIsShip: false } && Root(hit.displayVictimId) != null;

    /// <summary>Plays after a <see cref="QVFrameAnimationClock.Restart"/>, and then stays on its last frame.</summary>
    public static QVFrameAnimationClock? Create(string? id) =>
        QVSpriteMap.Animate(Root(id), Fps, loops: false) is { FrameCount: FrameCount } clock ? clock : null;
}
