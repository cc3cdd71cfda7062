namespace VessarkQV.Game;

// Shapes drawn in code, each when it is first wanted. Most are white and one cell wide: whoever shows them gives the colour.
public static partial class QVSpriteMap
{
    public const int RangeRingTextureSize = 512, SmokePuffVariants = 4, BloodSplatVariants = 4;

    static readonly Sprite?[] smokePuffs = new Sprite?[SmokePuffVariants], iceMistPuffs = new Sprite?[SmokePuffVariants];
    static readonly Dictionary<int, Sprite> decks = [];

    public static Sprite Circle => field ??= DrawnShapes.Disc(64);
    public static Sprite Square => field ??= DrawnShapes.Solid();
    public static Sprite Solid => field ??= DrawnShapes.Solid();
    public static Sprite Diamond => field ??= DrawnShapes.Diamond(64);
    public static Sprite Donut => field ??= DrawnShapes.Donut(128);
    public static Sprite GlowSprite => field ??= DrawnShapes.Glow(128);
    public static Sprite AimReticle => field ??= DrawnShapes.Reticle(128);

    public static Sprite Ring => field ??= DrawnShapes.Ring(RangeRingTextureSize, rim: 14, dashes: 24, filled: 0.58f);
    public static Sprite RingOutline => field ??= DrawnShapes.Ring(RangeRingTextureSize, rim: 26, dashes: 24, filled: 0.68f);
    public static Sprite AuraRing => field ??= DrawnShapes.Ring(RangeRingTextureSize, rim: 5, dashes: 96, filled: 0.5f);

    public static Sprite FirePoolSprite => field ??= DrawnShapes.FirePool(96);

    /// <summary>Held near its lower end.</summary>
    public static Sprite FlameSprite => field ??= DrawnShapes.Flame(64);
    public static Sprite MirePatchSprite => field ??= DrawnShapes.MirePatch(96);

    // In their own colours.
    public static Sprite AlertBadge => field ??= DrawnShapes.AlertBadge(128);
    public static Sprite AlertArrow => field ??= DrawnShapes.AlertArrow(64);
    public static Sprite BuffArrow => field ??= DrawnShapes.BuffArrow(96);

    /// <summary>Four splats, two by two.</summary>
    public static Texture BloodSplatAtlas => field ??= DrawnShapes.SplatAtlas(64);

    static Sprite Torch => field ??= DrawnShapes.Torch(128);

    /// <param name="variant">Any number. The icy puff has the same outline.</param>
    public static Sprite SmokePuffSprite(int variant) =>
        smokePuffs[variant & 3] ??= DrawnShapes.SmokePuff(64, PuffSeed(variant & 3), ice: false);

    public static Sprite IceMistPuffSprite(int variant) =>
        iceMistPuffs[variant & 3] ??= DrawnShapes.SmokePuff(64, PuffSeed(variant & 3), ice: true);

    /// <summary>A splat's place in the atlas: width, height, left, bottom, as shares of the whole.</summary>
    public static Vector4 BloodSplatUvRect(int variant) => new(0.5f, 0.5f, 0.5f * (variant & 1), 0.5f * (variant >> 1 & 1));

    /// <summary>Planks over a bridge of that many cells.</summary>
    public static Sprite GeneratedDeck(int length)
    {
        if (!decks.GetValueOrDefault(length).Exists()) decks[length] = DrawnShapes.Deck(length);
        return decks[length];
    }

    static int PuffSeed(int variant) => 271 * variant + 5309;
}
