/*
 * Finds the frames of towers that move and builds their clocks. The tower's TowerLook decides the
 * kind: Flame gives an endless loop, Weapon a run that does not repeat, Rise the frames of a trap.
 * A weapon that Turns is left out of the body methods, and the ballista's head has a method of its
 * own. A perk's Art, where there is one, replaces the tower's folder. Clocks come from Animate,
 * which gives null outside the usual look.
 */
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

    /// <summary>
    /// These tables are filled from TowerLook once, when the class is initialised. They list what a
    /// row names, not what could be loaded, so an id in them can still yield no clock.
    /// </summary>
    internal static readonly Dictionary<string, BodyLoop> TowerBodyLoopRoots = Column(look => look.Flame);
    internal static readonly Dictionary<string, OneShotBody> TowerBodyOneShotRoots = Column(look => look.Turns ? null : look.Weapon);
    static readonly Dictionary<string, string> trapRiseRoots = Column(look => look.Rise), dousedBodyResources = Column(look => look.Doused);

    public static IReadOnlyCollection<string> AnimatedTowerBodyIds => TowerBodyLoopRoots.Keys;
    public static IReadOnlyCollection<string> OneShotTowerBodyIds => TowerBodyOneShotRoots.Keys;
    public static IReadOnlyCollection<string> AnimatedTrapIds => trapRiseRoots.Keys;
    public static IReadOnlyCollection<string> DousableTowerIds => dousedBodyResources.Keys;

    /// <summary>
    /// A perk's Art counts only on a tower that has a Flame; without one the result is null,
    /// whatever the perk.
    /// </summary>
    public static string? TowerBodyAnimationRoot(string? id, string? perkId) =>
        TowerLook.Of(id) is { Flame: { } flame } look ? look.PerkOf(perkId)?.Art ?? flame.Root : null;

    /// <summary>0 for a body that does not always move.</summary>
    public static double TowerBodyAnimationFps(string? id) => TowerLook.Of(id).Flame?.FramesPerSecond ?? 0;

    /// <summary>
    /// For a tower without a Flame the rate is 0, but its folder is then null too, so Animate
    /// returns before the rate is used.
    /// </summary>
    public static QVFrameAnimationClock? CreateTowerBodyAnimation(string? id, string? perkId) =>
        Animate(TowerBodyAnimationRoot(id, perkId), TowerBodyAnimationFps(id), loops: true);

    /// <summary>A level's own braziers.</summary>
    public static QVFrameAnimationClock? CreateBrazierPropAnimation() => CreateTowerBodyAnimation(BrazierTowerId, null);

    public static string? TowerBodyFireAnimationRoot(string? id, string? perkId) =>
        TowerLook.Of(id) is { Weapon: { } weapon, Turns: false } look ? look.PerkOf(perkId)?.Art ?? weapon.Root : null;

    /// <summary>Throws, reloads and rests on its last frame.</summary>
    public static QVFrameAnimationClock? CreateTowerBodyFireAnimation(string? id, string? perkId) =>
        TowerLook.Of(id) is { Turns: false } look ? AnimateWeapon(look, perkId) : null;

    /// <summary>
    /// Animate has already cut off the held frames but keeps at least one. Six frames with five
    /// held leave one, which shows no movement, so the result is null.
    /// </summary>
    public static QVFrameAnimationClock? CreateBallistaHeadFireAnimation(string? perkId) =>
        UsesBallistaSplitBody && AnimateWeapon(TowerLook.Of("ballista"), perkId) is { FrameCount: > 1 } shot ? shot : null;

    public static int CatapultLoadedHoldFrames(string? perkId) => LoadedHoldFrames(TowerLook.Of("cannon"), perkId);

    public static int BallistaLoadedHoldFrames(string? perkId) => LoadedHoldFrames(TowerLook.Of("ballista"), perkId);

    /// <summary>From flat to fully up.</summary>
    public static IReadOnlyList<Sprite>? TrapRiseFrames(string? id, string? perkId)
    {
        // These frames do not pass through Animate, so the look has to be checked here.
        if (!IsUsualLook || TowerLook.Of(id) is not { Rise: { } rise } look) return null;
        IReadOnlyList<Sprite> frames = Assets.All<Sprite>(look.PerkOf(perkId)?.Art ?? rise);
        // A single picture counts as no movement. The last frame must be the raised one, because
        // TowerPortraitSprite shows it.
        return frames.Count > 1 ? frames : null;
    }

    /// <summary>
    /// A perk can change the frames and how many are held, but the speed stays the weapon's.
    /// </summary>
    static QVFrameAnimationClock? AnimateWeapon(TowerLook look, string? perkId) => look.Weapon is { } weapon
        ? Animate(look.PerkOf(perkId)?.Art ?? weapon.Root, weapon.FramesPerSecond, loops: false, LoadedHoldFrames(look, perkId))
        : null;

    /// <summary>
    /// A perk's number wins even when it is 0; next comes the weapon's, and 0 if there is no
    /// weapon.
    /// </summary>
    static int LoadedHoldFrames(TowerLook look, string? perkId) =>
        look.PerkOf(perkId)?.LoadedHoldFrames ?? look.Weapon?.LoadedHoldFrames ?? 0;

    /// <summary>
    /// For a row that is kept, part runs twice and must give the same answer both times; the !
    /// relies on that.
    /// </summary>
    static Dictionary<string, T> Column<T>(Func<TowerLook, T?> part) where T : class =>
        TowerLook.Rows.Where(row => part(row.Value) != null).ToDictionary(row => row.Key, row => part(row.Value)!);
}
