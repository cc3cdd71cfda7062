namespace VessarkQV.Game;

/// <summary>Whether what a pointer does is for a screen or a developer's window, and not for the board.</summary>
static class OverUi
{
    /// <summary>Also a finger that speaks for the mouse.</summary>
    public static bool Mouse => Ui.Under(0) != null || Gui.Covers(Input.Mouse);

    public static bool Finger(Touch touch) => Ui.Under(touch.Id) != null || Gui.Covers(touch.Position);
}
