namespace VessarkQV.Game;

/// <summary>
/// Whether the tools show that people use on a phone, where no other switch can be reached: performance overlay, drag assist, map editing in
/// the middle of a battle. "dragtweak=1" in the page address; players never see them.
/// </summary>
public static class QVDebugSurfaces
{
    static string? readFrom;

    /// <summary>Asked for in every frame, read once for each start of the program.</summary>
    public static bool Visible
    {
        get
        {
            if (readFrom != App.PageUrl)
            {
                readFrom = App.PageUrl;
                field = App.Switch("dragtweak");
            }
            return field;
        }
    }
}
