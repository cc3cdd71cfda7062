/*
 * Maps a pair of tower and perk to the place and size of its badge. PlacementFor looks the pair up
 * in a fixed table and falls back to a shared default, so a new perk gets a usable badge before it
 * has a row of its own. The Crown, FootRight and FootLeft helpers build both the rows and the
 * default.
 */
namespace VessarkQV.Core;

/// <summary>The part of a tower's body at which a badge sits.</summary>
public enum QVPerkAnchor { Crown, FootRight, FootLeft }

/// <param name="heightCells">The badge's height, in cell widths like the nudges.</param>
/// <param name="nudgeX">How far the badge is moved away from the anchor.</param>
public readonly record struct QVPerkBadgePlacement(QVPerkAnchor anchor, float heightCells, float nudgeX = 0, float nudgeY = 0);

/// <summary>Where a tower wears the badge of its perk, and how large.</summary>
public static class QVPerkBadgeArt
{
    /// <summary>
    /// At the right foot, one cell width high, without a nudge.
    /// </summary>
    public static readonly QVPerkBadgePlacement Default = FootRight(1);

    /// <summary>
    /// Ids must match exactly, including case. A repeated pair would not throw: the later row
    /// silently replaces the earlier one. The two cannon badges have equal and opposite nudges of
    /// 0.625, so consider them together when moving either.
    /// </summary>
    static readonly Dictionary<(string Tower, string Perk), QVPerkBadgePlacement> table = new()
    {
        [("arrow", "eagle")] = Crown(1.1f, nudgeY: -0.04f),
        [("arrow", "guard")] = FootRight(0.95f),
        [("cannon", "ballistics")] = FootRight(0.95f, nudgeX: -0.625f),
        [("cannon", "grapeshot")] = FootLeft(0.85f, nudgeX: 0.625f),
        [("ice", "calibration")] = FootRight(1.2f),
        [("ice", "deepfreeze")] = FootLeft(0.95f),
        [("ballista", "heavybolt")] = FootRight(1.2f),
        [("ballista", "siegebolt")] = FootLeft(1.35f),
        [("greekfire", "naphtha")] = FootRight(0.95f),
        [("greekfire", "sacredfire")] = FootLeft(0.95f),
        [("spikes", "forge")] = FootRight(0.85f, nudgeY: 0.06f),
        [("spikes", "mechanism")] = FootLeft(0.8f, nudgeY: 0.06f),
        [("mudpit", "slimetrail")] = FootRight(0.78f, nudgeY: 0.06f),
        [("mudpit", "slime")] = FootLeft(0.78f, nudgeY: 0.06f),
        [("house", "market")] = FootRight(1.05f),
        [("house", "levy")] = FootLeft(1.3f),
        [("brazier", "sighting")] = FootRight(0.95f),
        [("brazier", "sacredflame")] = FootLeft(0.78f),
    };

    /// <summary>
    /// Tells a row of the table from the fallback, which the placement returned by PlacementFor
    /// does not reveal by itself.
    /// </summary>
    public static bool HasAuthoredPlacement(string? towerId, string? perkId) => table.ContainsKey((towerId ?? "", perkId ?? ""));

    /// <summary>
    /// A null id finds no row, so the result is Default rather than an exception.
    /// </summary>
    public static QVPerkBadgePlacement PlacementFor(string? towerId, string? perkId) =>
        table.TryGetValue((towerId ?? "", perkId ?? ""), out QVPerkBadgePlacement placement) ? placement : Default;

    /// <summary>
    /// Lets a row name its anchor and give only the nudge it needs: Crown(1.1f, nudgeY: -0.04f)
    /// leaves nudgeX at 0.
    /// </summary>
    static QVPerkBadgePlacement Crown(float height, float nudgeX = 0, float nudgeY = 0) => new(QVPerkAnchor.Crown, height, nudgeX, nudgeY);

    static QVPerkBadgePlacement FootRight(float height, float nudgeX = 0, float nudgeY = 0) =>
        new(QVPerkAnchor.FootRight, height, nudgeX, nudgeY);

    static QVPerkBadgePlacement FootLeft(float height, float nudgeX = 0, float nudgeY = 0) =>
        new(QVPerkAnchor.FootLeft, height, nudgeX, nudgeY);
}
