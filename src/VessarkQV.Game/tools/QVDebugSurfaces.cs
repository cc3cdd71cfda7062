namespace VessarkQV.Game;

/// <summary>
/// Whether the tools show that people use on a phone, where no other switch can be reached: performance overlay, drag assist, map editing in
/// the middle of a battle. "dragtweak=1" in the page address; players never see them.
/// </summary>
public static class QVDebugSurfaces
{
    public static bool Visible => QVUrl.GetParam(App.PageUrl, "dragtweak") == "1";
}
