namespace VessarkQV.Game;

// Towers in movement: flames that never rest, weapons that fire, spikes that rise.
public static partial class QVSpriteMap
{
    public const string
        BrazierUpgradedFireRoot = PropRoot + "BrazierFire8fps",
        BallistaHeadFireRoot = FormalTowerRoot + "BallistaHeadFire6fps";
    public const double
        GreekfireFlameFramesPerSecond = 12,
        BrazierFireFramesPerSecond = 8,
        CatapultFireReloadFramesPerSecond = 6,
        BallistaHeadFireFramesPerSecond = 6;
    public const int CatapultFireReloadLoadedHoldFrames = 5;

    /// <summary>A body that always moves.</summary>
    /// <param name="Root">The folder of its frames.</param>
    public sealed record BodyLoop(string Root, double FramesPerSecond);

    /// <summary>A body that moves when it fires.</summary>
    /// <param name="LoadedHoldFrames">Frames at the start that only show the loaded weapon.</param>
    public sealed record OneShotBody(string Root, double FramesPerSecond, int LoadedHoldFrames);

    static readonly Dictionary<string, BodyLoop> TowerBodyLoopRoots = new()
    {
        ["greekfire"] = new(FormalTowerRoot + "GreekfireFlame12fps", GreekfireFlameFramesPerSecond),
        [BrazierTowerId] = new(PropRoot + "BrazierGrayFire8fps", BrazierFireFramesPerSecond),
    };

    static readonly Dictionary<string, OneShotBody> TowerBodyOneShotRoots = new()
    {
        ["cannon"] = new(FormalTowerRoot + "CatapultFireReload6fps", CatapultFireReloadFramesPerSecond, CatapultFireReloadLoadedHoldFrames),
    };

    public static IReadOnlyCollection<string> AnimatedTowerBodyIds => TowerBodyLoopRoots.Keys;
    public static IReadOnlyCollection<string> OneShotTowerBodyIds => TowerBodyOneShotRoots.Keys;
    public static IReadOnlyCollection<string> AnimatedTrapIds { get; } = ["spikes"];

    public static string? TowerBodyAnimationRoot(string? id, string? perkId) =>
        id == BrazierTowerId && UsesGoldBrazier(perkId) ? BrazierUpgradedFireRoot : TowerBodyLoopRoots.GetValueOrDefault(id ?? "")?.Root;

    /// <summary>0 for a body that does not always move.</summary>
    public static double TowerBodyAnimationFps(string? id) => TowerBodyLoopRoots.GetValueOrDefault(id ?? "")?.FramesPerSecond ?? 0;

    public static QVFrameAnimationClock? CreateTowerBodyAnimation(string? id, string? perkId) =>
        Animate(TowerBodyAnimationRoot(id, perkId), TowerBodyAnimationFps(id), loops: true);

    /// <summary>A level's own braziers.</summary>
    public static QVFrameAnimationClock? CreateBrazierPropAnimation() => CreateTowerBodyAnimation(BrazierTowerId, null);

    public static string? TowerBodyFireAnimationRoot(string? id, string? perkId) => (id, perkId) switch
    {
        ("cannon", "ballistics") => FormalTowerRoot + "CatapultBallistics6fps",
        ("cannon", "grapeshot") => FormalTowerRoot + "CatapultGrapeshot6fps",
        _ => TowerBodyOneShotRoots.GetValueOrDefault(id ?? "")?.Root,
    };

    /// <summary>Throws, reloads and rests on its last frame.</summary>
    public static QVFrameAnimationClock? CreateTowerBodyFireAnimation(string? id, string? perkId)
    {
        if (TowerBodyOneShotRoots.GetValueOrDefault(id ?? "") is not { } body) return null;
        int held = id == "cannon" ? CatapultLoadedHoldFrames(perkId) : body.LoadedHoldFrames;
        return Animate(TowerBodyFireAnimationRoot(id, perkId), body.FramesPerSecond, loops: false, held);
    }

    public static int CatapultLoadedHoldFrames(string? perkId) => perkId switch
    {
        "ballistics" => 2,
        "grapeshot" => 6,
        _ => CatapultFireReloadLoadedHoldFrames,
    };

    public static QVFrameAnimationClock? CreateBallistaHeadFireAnimation(string? perkId)
    {
        if (!UsesBallistaSplitBody) return null;
        string folder = perkId switch
        {
            "heavybolt" => FormalTowerRoot + "BallistaHeavyboltFire6fps",
            "siegebolt" => FormalTowerRoot + "BallistaSiegeboltFire6fps",
            _ => BallistaHeadFireRoot,
        };
        QVFrameAnimationClock? shot = Animate(folder, BallistaHeadFireFramesPerSecond, loops: false, BallistaLoadedHoldFrames(perkId));
        return shot is { FrameCount: > 1 } ? shot : null;
    }

    public static int BallistaLoadedHoldFrames(string? perkId) => perkId is "heavybolt" or "siegebolt" ? 1 : 3;

    /// <summary>From flat to fully up.</summary>
    public static IReadOnlyList<Sprite>? TrapRiseFrames(string? id, string? perkId)
    {
        if (!IsUsualLook || id != "spikes") return null;
        IReadOnlyList<Sprite> frames = Assets.All<Sprite>(FormalTowerRoot + perkId switch
        {
            "forge" => "SpikesRiseForge",
            "mechanism" => "SpikesRiseMechanism",
            _ => "SpikesRise",
        });
        return frames.Count > 1 ? frames : null;
    }
}
