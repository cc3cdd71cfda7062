/*
 * Fixes the greys once as static values and picks those of buildings and enemies by kind or id on
 * each call. Apart from the two made from Color.White, all colours go through G, so one brightness
 * number sets each.
 */
namespace VessarkObrent.Game;

// The greys of the landscape layout, and how wide its lines are.
public static partial class ObrentLayoutB
{
    // Behind everything, and boxes
    public static readonly Color WorldBg = G(0.93f), Structure = G(0.8f), Reading = Color.White, Action = G(0.88f);
    public static readonly Color ActionActive = G(0.97f), ActionDim = G(0.68f), OutlineCol = G(0.4f), OutlineLight = G(0.62f);

    // Texts
    public static readonly Color Ink = G(0.16f), TagInk = G(0.38f);

    // The board
    public static readonly Color TileLight = G(0.845f), TileDark = G(0.815f), GridLine = G(0.63f), KeepRing = G(0.905f), Rail = G(0.55f);
    public static readonly Color GateBand = G(0.45f), GateArrowCol = G(0.22f);
    /// <summary>
    /// Only the alpha is replaced here; RangeTint keeps its brightness of 0.25 at an alpha of 0.9.
    /// </summary>
    public static readonly Color SelectionTint = Color.White with { A = 0.45f }, RangeTint = G(0.25f) with { A = 0.9f };

    // What stands on it
    public static readonly Color HpBack = G(0.22f), HpFill = G(0.92f), HpDamaged = G(0.62f), RuinCol = G(0.26f);
    public static readonly Color ProjectileGray = G(0.3f), BagGray = G(0.5f);

    /// <summary>
    /// A kind without its own arm gets 0.5, the same grey as Arrow, so the two can't be told apart
    /// by colour.
    /// </summary>
    public static Color BuildingGray(BKind kind) => G(kind switch
    {
        BKind.Senate => 0.92f,
        BKind.Wall => 0.72f,
        BKind.Arrow => 0.5f,
        BKind.Cannon => 0.38f,
        BKind.Ice => 0.44f,
        BKind.Ballista => 0.32f,
        BKind.Farm => 0.78f,
        BKind.Goldmine => 0.57f,
        BKind.Temple => 0.86f,
        BKind.Warehouse => 0.64f,
        _ => 0.5f,
    });

    /// <summary>
    /// Ids match exactly, case included: "boss" gives 0.12, but "Boss" falls through to 0.4.
    /// </summary>
    public static Color EnemyGray(string id) => G(id switch { "boss" => 0.12f, "armored" => 0.25f, "runner" => 0.55f, _ => 0.4f });

    static Color G(float v) => new(v, v, v);
}
