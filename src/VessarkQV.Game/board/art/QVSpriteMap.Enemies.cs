namespace VessarkQV.Game;

// Enemies. They look to the right.
public static partial class QVSpriteMap
{
    public const string EnemyRoot = "AIGenAssets/VessarkQV/Enemies/";
    public const double EnemyWalkFramesPerSecond = 8;

    internal static readonly Dictionary<string, string> EnemyWalkRoots = new()
    {
        ["berserker"] = EnemyRoot + "BerserkerWalk8fps",
        ["grunt"] = EnemyRoot + "GruntWalk8fps",
        ["runner"] = EnemyRoot + "RunnerRun8fps",
        ["armored"] = EnemyRoot + "ArmoredWalk8fps",
        ["boss"] = EnemyRoot + "BossWalk8fps",
        ["druid"] = EnemyRoot + "DruidWalk8fps",
        ["chariot"] = EnemyRoot + "ChariotRide8fps",
        ["drummer"] = EnemyRoot + "DrummerMarch8fps",
    };

    public static IReadOnlyCollection<string> AnimatedEnemyIds => EnemyWalkRoots.Keys;

    /// <summary>The folder of its frames.</summary>
    public static string? EnemyWalkRoot(string? id) => EnemyWalkRoots.GetValueOrDefault(id ?? "");

    public static Sprite EnemySprite(string? id) => EnemyArt(id) ?? Circle;

    /// <summary>False: it is a circle in its <see cref="EnemyColor"/>.</summary>
    public static bool HasEnemyArt(string? id) => EnemyArt(id) != null;

    public static QVFrameAnimationClock? CreateEnemyWalkAnimation(string? id) =>
        Animate(EnemyWalkRoot(id), EnemyWalkFramesPerSecond, loops: true);

    /// <summary>Its width on the board, in cells.</summary>
    public static float EnemyScale(string? id) => id switch
    {
        "boss" => 2.2f,
        "transport" => 3.8f,
        "chariot" => 1.3f,
        "armored" => 1.15f,
        "berserker" => 1.05f,
        "druid" or "drummer" => 0.95f,
        "runner" => 0.85f,
        _ => 1,
    };

    static Sprite? EnemyArt(string? id) => AlterSprite(AlterEnemyId(id)) ?? Painted(EnemyRoot + "enemy_" + id);

    static string AlterEnemyId(string? id) => id switch
    {
        "grunt" => "enemy-infantry",
        "runner" => "enemy-fast",
        "armored" => "enemy-heavy",
        "boss" => "enemy-boss",
        _ => "",
    };
}
