/*
 * Works out from the config and the player's progress which preparation step comes next and what
 * it demands. FindRow picks a lesson by level id, the lesson walks its conditions to a Row, then
 * adds the march block and the experience needed. Sync stores that row, and the rest of the class
 * reads it. Nothing is remembered here, so a tower that is unpacked again brings its step back at
 * the next Sync.
 */
using static VessarkQV.Core.QVPrepTutorialStep;

namespace VessarkQV.Core;

/// <summary>The lessons, a table for each. The first row that fits the player's progress holds.</summary>
public sealed partial class QVPrepTutorial
{
    public const string HouseId = QVTutorial.HouseId, CatapultId = QVTutorial.CatapultId, LevyPerkId = QVTutorial.LevyPerkId;
    const string ArrowId = QVTutorial.ArrowId;

    /// <summary>One for the catapult, beside those of house and arrow tower.</summary>
    public const int SlotsWantedByThirdLevel = 3;

    static readonly Row ready = new(March, "tut.prepMarchFirst");

    Row FindRow(QVConfigData cfg, QVMetaProgress meta) => LevelId switch
    {
        FirstLevelId => PackStarters(cfg, meta),
        SecondLevelId => LearnLevy(cfg, meta),
        ThirdLevelId => BringCatapult(cfg, meta),
        _ => default,
    };

    static Row PackStarters(QVConfigData cfg, QVMetaProgress meta)
    {
        Row row =
            CanPack(HouseId) ? new(CarryHouse, "tut.prepCarryHouse", "tut.arsenalCarryHouse", HouseId) :
            CanPack(ArrowId) ? new(CarryArrow, "tut.prepCarryArrow", "tut.arsenalCarryArrow", ArrowId) :
            ready;
        // Blocks the march only while a slot is free. With all slots taken the hint stays, but the
        // player may leave without a swap.
        return row with { BlocksMarch = row != ready && meta.HasFreeSlot(cfg) };

        bool CanPack(string towerId) =>
            QVMeta.TowerIndexOf(cfg, towerId) >= 0 && meta.IsTowerUnlocked(cfg, towerId) && !meta.IsCarried(towerId);
    }

    Row LearnLevy(QVConfigData cfg, QVMetaProgress meta)
    {
        QVTowerPerkDef? levy = QVMeta.PerkOf(cfg, HouseId, LevyPerkId);
        // With no levy in the config, the house still locked or the perk already unlocked, there
        // is nothing to teach here, so the packing lesson takes over.
        if (levy == null || !meta.IsTowerUnlocked(cfg, HouseId) || meta.IsPerkUnlocked(HouseId, LevyPerkId)) return PackStarters(cfg, meta);
        Row row =
            PickedTowerId != HouseId ? new(SelectHouse, "tut.prepSelectHouse", "tut.arsenalSelectHouse", HouseId) :
            new(UnlockLevy, "tut.prepUnlockLevy", "tut.arsenalUnlockLevy", HouseId);
        return row with { BlocksMarch = true, XpNeeded = levy.unlockCost };
    }

    Row BringCatapult(QVConfigData cfg, QVMetaProgress meta)
    {
        if (QVMeta.TowerIndexOf(cfg, CatapultId) < 0) return ready;
        bool picked = PickedTowerId == CatapultId, packed = meta.IsCarried(CatapultId), room = meta.HasFreeSlot(cfg);
        int towerPrice = meta.IsTowerUnlocked(cfg, CatapultId) ? 0 : QVMeta.MetaOf(cfg, CatapultId)!.unlockCost;
        // A negative slot cost becomes 0, which skips the BuySlot row instead of lowering
        // XpNeeded.
        int slotPrice = meta.SlotsUnlocked(cfg) < SlotsWantedByThirdLevel ? Math.Max(meta.NextSlotCost(cfg), 0) : 0;
        Row row =
            towerPrice > 0 && !picked ? new(SelectCatapult, "tut.prepSelectCatapult", "tut.arsenalSelectCatapult", CatapultId) :
            towerPrice > 0 ? new(UnlockCatapult, "tut.prepUnlockCatapult", "tut.arsenalUnlockCatapult", CatapultId) :
            slotPrice > 0 ? new(BuySlot, "tut.prepUnlockSlot3", "tut.arsenalUnlockSlot3") :
            !packed && room ? new(CarryCatapult, "tut.prepCarryCatapult", "tut.arsenalCarryCatapult", CatapultId) :
            !packed ? new(CarryCatapult, "tut.prepSwapForCatapult", "tut.arsenalCarryCatapult", CatapultId) :
            ready;
        // Both prices are asked for from the start: with 30 for the tower and 20 for the slot, 50
        // is needed until the tower is unlocked, then 20. A packed catapult lifts the block even
        // while a slot is still to be bought.
        return row with { BlocksMarch = !packed, XpNeeded = towerPrice + slotPrice, WantsSlot = slotPrice > 0 };
    }

    readonly record struct Row(QVPrepTutorialStep Step, string HintId, string? ArsenalHintId = null, string? TowerId = null)
    {
        public bool BlocksMarch { get; init; }

        /// <summary>For this step and the ones that follow.</summary>
        public int XpNeeded { get; init; }
        public bool WantsSlot { get; init; }
    }
}
