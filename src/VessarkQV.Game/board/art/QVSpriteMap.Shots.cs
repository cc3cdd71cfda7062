namespace VessarkQV.Game;

// What flies, strikes and burns.
public static partial class QVSpriteMap
{
    public const string FxRoot = "AIGenAssets/VessarkQV/FX/";
    public const int FireFrameCount = 4;

    static readonly FireFrames firePool = new("fx_fire_pool_"), burn = new("fx_burn_"), greekFirePot = new("fx_greekfire_pot_");

    public static Sprite? HitSprite => AlterSprite("vfx-hit-impact") ?? Painted(FxRoot + "fx_hit");

    // Null unless there are all four.
    public static IReadOnlyList<Sprite>? FirePoolFrames => firePool.Get();
    public static IReadOnlyList<Sprite>? BurnFrames => burn.Get();
    public static IReadOnlyList<Sprite>? GreekFirePotFrames => greekFirePot.Get();

    /// <summary>It flies to the right.</summary>
    public static Sprite? ProjectileSprite(string? towerId) =>
        TowerLook.Of(towerId) is { Shot: { } shot } look ? AlterSprite(look.AlterShot) ?? Painted(shot) : null;

    public static bool HasProjectileArt(string? towerId) => ProjectileSprite(towerId) != null;

    /// <summary>Four pictures with a number each. They are asked for in every frame, so they are gathered once.</summary>
    sealed class FireFrames(string name)
    {
        Sprite[]? frames;

        public Sprite[]? Get()
        {
            if (ForceGraybox) return null;
            frames ??= [.. Enumerable.Range(0, FireFrameCount).Select(i => Assets.Load<Sprite>(FxRoot + name + i)).OfType<Sprite>()];
            return frames.Length == FireFrameCount ? frames : null;
        }
    }
}
