namespace VessarkQV.Game;

// Shapes drawn in code, each when it is first wanted. Most are white and one cell wide, to be tinted and scaled.
public static partial class QVSpriteMap
{
    public const int RangeRingTextureSize = 512, SmokePuffVariants = 4, BloodSplatVariants = 4;

    static readonly Sprite?[] smokePuffs = new Sprite?[SmokePuffVariants], iceMistPuffs = new Sprite?[SmokePuffVariants];
    static readonly Dictionary<int, Sprite> decks = [];

    public static Sprite Circle => field ??= DrawnShapes.MakeCircle(64);
    public static Sprite Square => field ??= DrawnShapes.MakeSolid();
    public static Sprite Solid => field ??= DrawnShapes.MakeSolid();
    public static Sprite Diamond => field ??= DrawnShapes.MakeDiamond(64);
    public static Sprite Donut => field ??= DrawnShapes.MakeDonut(128);
    public static Sprite GlowSprite => field ??= DrawnShapes.MakeGlow(128);
    public static Sprite FireLight => field ??= DrawnShapes.MakeFireLight();
    public static Sprite AimReticle => field ??= DrawnShapes.MakeReticle(128);

    public static Sprite Ring => field ??= DrawnShapes.MakeRing(RangeRingTextureSize, rim: 14, dashes: 24, filled: 0.58f);
    public static Sprite RingOutline => field ??= DrawnShapes.MakeRing(RangeRingTextureSize, rim: 26, dashes: 24, filled: 0.68f);
    public static Sprite AuraRing => field ??= DrawnShapes.MakeRing(RangeRingTextureSize, rim: 5, dashes: 96, filled: 0.5f);

    // Around a single cell the lines of the large rings would be too fine to see.
    public static Sprite CellRing => field ??= DrawnShapes.MakeRing(256, rim: 20, dashes: 10, filled: 0.6f);
    public static Sprite CellRingOutline => field ??= DrawnShapes.MakeRing(256, rim: 38, dashes: 10, filled: 0.74f);

    public static Sprite FirePoolSprite => field ??= DrawnShapes.MakeFirePool(96);

    /// <summary>Its pivot is near its lower end.</summary>
    public static Sprite FlameSprite => field ??= DrawnShapes.MakeFlame(64);
    public static Sprite MirePatchSprite => field ??= DrawnShapes.MakeMirePatch(96);

    // In their own colours.
    public static Sprite AlertBadge => field ??= DrawnShapes.MakeAlertBadge(128);
    public static Sprite AlertArrow => field ??= DrawnShapes.MakeAlertArrow(64);
    public static Sprite Brackets => field ??= DrawnShapes.MakeBrackets(192);
    public static Sprite BuffArrow => field ??= DrawnShapes.MakeBuffArrow(96);

    /// <summary>Four splats, two by two.</summary>
    public static Texture BloodSplatAtlas => field ??= DrawnShapes.MakeSplatAtlas(64);

    static Sprite Torch => field ??= DrawnShapes.MakeTorch(128);

    /// <param name="variant">Any number. The icy puff has the same outline.</param>
    public static Sprite SmokePuffSprite(int variant) =>
        smokePuffs[variant & 3] ??= DrawnShapes.MakeSmokePuff(64, PuffSeed(variant & 3), ice: false);

    public static Sprite IceMistPuffSprite(int variant) =>
        iceMistPuffs[variant & 3] ??= DrawnShapes.MakeSmokePuff(64, PuffSeed(variant & 3), ice: true);

    /// <summary>A splat's place in the atlas: width, height, left, bottom, as shares of the whole.</summary>
    public static Vector4 BloodSplatUvRect(int variant) => new(0.5f, 0.5f, 0.5f * (variant & 1), 0.5f * (variant >> 1 & 1));

    /// <summary>Planks over a bridge of that many cells.</summary>
    public static Sprite GeneratedDeck(int length)
    {
        if (!decks.GetValueOrDefault(length).Exists()) decks[length] = DrawnShapes.MakeDeck(length);
        return decks[length];
    }

    static int PuffSeed(int variant) => 271 * variant + 5309;
}
