namespace VessarkQV.Game;

/// <summary>
/// Whether the tools for phones are shown, where no other switch can be reached: performance overlay, drag assist, map editing during a
/// battle. "dragtweak=1" in the page address; players never see them.
/// </summary>
public static class QVDebugSurfaces
{
    public static bool Visible => App.Switch("dragtweak");
}
