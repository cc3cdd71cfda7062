namespace VessarkQV.Core;

/// <summary>What experience unlocks: towers, their perks, and slots of the loadout.</summary>
public static partial class QVMeta
{
    /// <summary>Slots of the loadout.</summary>
    public const int SlotCount = 6;
}
