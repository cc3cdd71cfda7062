namespace VessarkQV.Game;

/// <summary>Which cards of the tray the tutorial allows.</summary>
/// <param name="Allowed">Bit n stands for slot n; it counts only while others are dimmed.</param>
/// <param name="FocusSlot">The one that the hand points at, -1 for none.</param>
readonly record struct CoachMask(bool DimsOthers, int Allowed, int FocusSlot)
{
    public static readonly CoachMask None = new(false, 0, -1);

    public bool Refuses(int slot) => slot is >= 0 and < 31 && DimsOthers && (Allowed >> slot & 1) == 0;
}
