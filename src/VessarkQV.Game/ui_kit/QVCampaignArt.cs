namespace VessarkQV.Game;

/// <summary>The campaign's pictures. Any of them may be missing: then the answer is null or false, and the caller draws something plainer.</summary>
static class QVCampaignArt
{
    const string Root = "VessarkQVArt/UI/Campaign/", PressedSuffix = "_pressed";

    /// <param name="piece">Its name, perhaps with a folder: "Parallax/parallax_far".</param>
    public static Sprite? Texture(string? piece) => string.IsNullOrEmpty(piece) ? null : Assets.Load<Sprite>(Root + piece);

    public static bool Has(string? piece) => Texture(piece) != null;

    public static Sprite? PressedFace(string? piece) => string.IsNullOrEmpty(piece) ? null : Texture(piece + PressedSuffix);

    /// <summary>In the middle of the element, as large as it fits.</summary>
    public static bool Badge(Element element, string? piece, Color? tint = null)
    {
        if (Texture(piece) is not { } picture) return false;
        (element.Style.Sprite, element.Style.Fit, element.Style.Fill) = (picture, Fit.Inside, null);
        element.Style.SpriteTint = tint ?? Color.White;
        return true;
    }
}
