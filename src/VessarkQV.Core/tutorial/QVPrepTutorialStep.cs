namespace VessarkQV.Core;

/// <summary>What the coaching before a battle asks for.</summary>
public enum QVPrepTutorialStep
{
    None,
    CarryHouse,
    CarryArrow,
    SelectCatapult,
    UnlockCatapult,
    BuySlot,
    CarryCatapult,
    SelectHouse,
    UnlockLevy,
    March,
}
