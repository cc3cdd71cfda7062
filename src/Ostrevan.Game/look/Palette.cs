/*
 * Keeps the colours that both looks share, so that a change here reaches each place that names
 * one. Where a colour has to be translucent, the user copies it with another alpha.
 */
namespace Ostrevan.Game;

/// <summary>The colours of the game.</summary>
static class Palette
{
    public static readonly Color
        APP_BG = Color.Parse("#E7E1D3"), WORLD_BG = Color.Parse("#E4D9C0"),
        CREAM = Color.Parse("#FBF6EA"), CREAM2 = Color.Parse("#F7F1E3"), CREAM3 = Color.Parse("#F2EBDB"), INK = Color.Parse("#241F1B"),
        RED = Color.Parse("#C24A33"), RED_HI = Color.Parse("#E07A5F"), RED_SH = Color.Parse("#7E2A1B"),
        GOLD_BR = Color.Parse("#E3C66B"), GOLD = Color.Parse("#C79A3F"), GOLD_DK = Color.Parse("#A8915A"), GOLD_SH = Color.Parse("#8A6A26"),
        GOLD_TX = Color.Parse("#5A4A22"), GREEN = Color.Parse("#4E6B3C"), GREEN2 = Color.Parse("#5C7A45"),
        BLUE_LT = Color.Parse("#7FB0CE"), BLUE_PALE = Color.Parse("#CADAE6"),
        DIS_BG = Color.Parse("#CBBEA2"), DIS_SH = Color.Parse("#9C8E70"), DIS_FG = Color.Parse("#F0E8D6"),
        LOCK = Color.Parse("#B6AC93"), TXT2 = Color.Parse("#8C8270"), SLOT = Color.Parse("#E4DAC4"),
        SEA = Color.Parse("#143F59"), SAND = Color.Parse("#D8CDB4");

    /// <summary>
    /// The last arm takes 0 and also any number outside 1 to 4, so an unknown class gets a colour
    /// and no exception.
    /// </summary>
    public static Color ClassColor(int classId) => classId switch { 1 => GREEN2, 2 => GOLD_DK, 3 => BLUE_LT, 4 => RED_HI, _ => GOLD_TX };
}
