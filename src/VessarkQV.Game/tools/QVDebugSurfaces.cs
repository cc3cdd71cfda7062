namespace VessarkQV.Game;

/// <summary>
/// Whether the tools for phones are shown, where no other switch can be reached: performance overlay, drag assist, map editing during a
/// battle. "dragtweak=1" in the page address; players never see them.
/// </summary>
public static class QVDebugSurfaces
{
    static string? readFrom;

    /// <summary>Read once for each start of the program, because it is needed in every frame.</summary>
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
