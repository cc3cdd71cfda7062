/*
 * Turns a perk into its display text by trying the cases top down, so the two special wordings
 * must stay above the general one.
 */
namespace VessarkQV.Core;

/// <summary>What a perk does, in the player's language.</summary>
public static class QVPerkText
{
    public static string Effect(QVTowerPerkDef? perk) => perk switch
    {
        { id: "sighting", effect: not "" } => QVLoc.T("perk.effect.sighting"),
        { effect: QVPerkEffect.BurnDuration, value: >= 999 } => QVLoc.T("perk.effect.burnForever"),
        not null when QVPerkEffect.IsKnown(perk.effect) => QVLoc.T($"perk.effect.{perk.effect}"),
        _ => "",
    };
}
