namespace VessarkQV.Game;

/// <summary>The campaign's pictures. Where one is missing the answer is null or false, and the caller draws something plainer.</summary>
static class QVCampaignArt
{
    const string Root = "VessarkQVArt/UI/Campaign/", ManifestPath = Root + "campaign_ui_slices";

    /// <summary>How a frame stretches.</summary>
    /// <param name="Inset">Side of the corners, in the picture's pixels.</param>
    /// <param name="Scale">Units per pixel.</param>
    readonly record struct Slices(float Inset, float Scale);

    static Dictionary<string, Slices>? pieces;

    /// <param name="piece">Its name, perhaps with a folder: "Parallax/parallax_far".</param>
    public static Sprite? Texture(string? piece) => string.IsNullOrEmpty(piece) ? null : Assets.Load<Sprite>(Root + piece);

    public static bool Has(string? piece) => Texture(piece) != null;

    /// <summary>How large the corners of a frame are on the screen: what lies in it keeps clear of them. 0: unknown.</summary>
    public static float CornerUnits(string? piece) => Has(piece) && SlicesOf(piece!) is { } slices ? slices.Inset * slices.Scale : 0;

    /// <summary>How far from the edge of such a panel its contents begin.</summary>
    /// <param name="flat">The same where there is no frame to keep clear of.</param>
    /// <param name="k">Scale of the page, below 1 on a low screen.</param>
    public static float FramePad(string? piece, float authored, float flat, float k) =>
        CornerUnits(piece) is > 0 and var corner ? Math.Max(corner, authored * k) : flat * k;

    /// <summary>Frames the whole element: corners keep their size, edges and middle repeat.</summary>
    public static bool Frame(Element element, string? piece)
    {
        if (Texture(piece) is not { } picture) return false;
        if (SlicesOf(piece!) is not { } slices)
        {
            Log.Warn($"[QVCampaignArt] no slice row for '{piece}' — guessing the inset; rerun scripts/process_vessarkqv_campaign_ui");
            slices = new Slices(MathF.Max(2, MathF.Min(picture.Pixels.Width, picture.Pixels.Height) * 0.125f), 1);
        }
        Show(element, picture, Fit.Stretch);
        element.Style.Slice = MathF.Round(slices.Inset);
        element.Style.SliceScale = slices.Scale;
        element.Style.SliceTiled = true;
        element.Style.Border = 0;
        element.Style.Radius = 0;
        return true;
    }

    /// <summary>Shows a picture in the middle of the element, as large as it fits.</summary>
    public static bool Badge(Element element, string? piece, Color? tint = null)
    {
        if (Texture(piece) is not { } picture) return false;
        Show(element, picture, Fit.Inside);
        element.Style.SpriteTint = tint ?? Color.White;
        return true;
    }

    static void Show(Element element, Sprite picture, Fit fit)
    {
        element.Style.Sprite = picture;
        element.Style.Fit = fit;
        element.Style.Fill = null;
        element.Style.SpriteTint = Color.White;
    }

    static Slices? SlicesOf(string piece) =>
        (pieces ??= ReadManifest()).TryGetValue(piece, out Slices slices) && slices.Inset > 0 ? slices : null;

    static Dictionary<string, Slices> ReadManifest()
    {
        Dictionary<string, Slices> read = new();
        foreach ((string name, string text) in QVMiniJson.Objects(Assets.Load<string>(ManifestPath) ?? "", "pieces"))
        {
            float scale = QVMiniJson.Number(text, "sliceScale", 1);
            read[name] = new Slices(QVMiniJson.Number(text, "slice", 0), scale > 0 ? scale : 1);
        }
        return read;
    }
}
