namespace VessarkQV.Game;

/// <summary>Whether a pointer is over the user interface or a developer's window, and not over the board.</summary>
static class OverUi
{
    /// <summary>Also true for a finger that acts as the mouse.</summary>
    public static bool Mouse => Ui.Under(0) != null || Gui.Covers(Input.Mouse);

    public static bool Finger(Touch touch) => Ui.Under(touch.Id) != null || Gui.Covers(touch.Position);
}
