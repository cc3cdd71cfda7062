/*
 * Derives from the current row which purchases in the arsenal are allowed and which hint explains
 * a refusal. The answers change only when Sync finds another row; with no row, or at March,
 * everything is allowed.
 */
using static VessarkQV.Core.QVPrepTutorialStep;

namespace VessarkQV.Core;

/// <summary>While a lesson needs the player's experience, nothing else can be bought with it.</summary>
public sealed partial class QVPrepTutorial
{
    public bool WantsLevy => Step is SelectHouse or UnlockLevy;
    public bool WantsCatapult => Step is SelectCatapult or UnlockCatapult;
    public bool WantsMoreSockets => row.WantsSlot;
    public bool PurseHeld => WantsLevy || WantsCatapult || WantsMoreSockets;

    /// <summary>
    /// The levy lesson refuses every tower. The other holds let only the catapult through, even at
    /// the BuySlot step.
    /// </summary>
    public bool AllowsTowerUnlock(string towerId) => !PurseHeld || !WantsLevy && towerId == CatapultId;

    /// <summary>
    /// Needs both ids to match, so the same perk id on another tower is refused.
    /// </summary>
    public bool AllowsPerkUnlock(string towerId, string perkId) => !PurseHeld || WantsLevy && towerId == HouseId && perkId == LevyPerkId;

    /// <summary>Any slot will do.</summary>
    public bool AllowsSlotUnlock(int slotIndex) => !PurseHeld || WantsMoreSockets;

    /// <summary>Why something was refused.</summary>
    public string? PurseHeldHintId => PurseHeldHints.Long;
    public string? PurseHeldShortHintId => PurseHeldHints.Short;

    (string? Long, string? Short) PurseHeldHints =>
        WantsLevy ? ("arsenal.levyFirst", "arsenal.levyFirstShort")
        : WantsCatapult ? ("arsenal.catapultFirst", "arsenal.catapultFirstShort")
        : WantsMoreSockets ? ("arsenal.slotFirst", "arsenal.slotFirstShort")
        : (null, null);
}
