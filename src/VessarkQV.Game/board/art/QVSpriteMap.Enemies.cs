namespace VessarkQV.Game;

// Enemies. They look to the right.
public static partial class QVSpriteMap
{
    public const string EnemyRoot = "AIGenAssets/VessarkQV/Enemies/";
    public const double EnemyWalkFramesPerSecond = 8;

    public static IReadOnlyCollection<string> AnimatedEnemyIds { get; } =
        [.. EnemyLook.Rows.Where(row => row.Value.Walk != null).Select(row => row.Key)];

    /// <summary>The folder of its frames.</summary>
    public static string? EnemyWalkRoot(string? id) => EnemyLook.Of(id).Walk;

    public static Sprite EnemySprite(string? id) => EnemyArt(id) ?? Circle;

    /// <summary>False: it is a circle in its <see cref="EnemyColor"/>.</summary>
    public static bool HasEnemyArt(string? id) => EnemyArt(id) != null;

    public static QVFrameAnimationClock? CreateEnemyWalkAnimation(string? id) =>
        Animate(EnemyWalkRoot(id), EnemyWalkFramesPerSecond, loops: true);

    /// <summary>Its width on the board, in cells.</summary>
    public static float EnemyScale(string? id) => EnemyLook.Of(id).Width;

    static Sprite? EnemyArt(string? id) => AlterSprite(EnemyLook.Of(id).AlterBody) ?? Painted(EnemyRoot + "enemy_" + id);
}
