namespace VessarkQV.Game;

/// <summary>
/// How the main game's texts are set. English needs other sizes than Chinese, so screens say how large a text was designed, and call
/// <see cref="RefreshSizes"/> when the language changes.
/// </summary>
public static partial class QVTypography
{
    public const string BodyClass = "qv-body-text", SubheadingClass = "qv-subheading-text";

    /// <summary>Factors from designed sizes to those that can be read on a phone.</summary>
    public const float ReadabilityScale = 1.3f, EnglishReadabilityScale = 1.17f, EnglishHeadingScale = 0.836f;

    /// <summary>Space between the parts of a campaign screen.</summary>
    public const float ContentGap = 18, SectionGap = 16;

    public static readonly Color BodyColor = new(33 / 255f, 44 / 255f, 70 / 255f);

    static bool IsEnglish => QVLoc.Lang == QVLoc.En;

    public static Font? BodyFont => Assets.Need<Font>(IsEnglish ? "Fonts/QVFont-Bold-Eroded" : "Fonts/QVFont-Medium-Eroded");
    public static Font? SubheadingFont => Assets.Need<Font>(IsEnglish ? "Fonts/GlowSansSC-Normal-Heavy" : "Fonts/QVFont-Heavy-Eroded");

    /// <summary>For texts round the battle, in every language.</summary>
    public static float Size(float authored) => authored * ReadabilityScale;

    /// <summary>For texts of the campaign screens.</summary>
    public static float CampaignSize(float authored, bool heading)
    {
        if (!IsEnglish) return authored * ReadabilityScale;
        return authored * (heading ? EnglishHeadingScale : EnglishReadabilityScale);
    }

    /// <summary>Remembers the designed size, for other languages and for fitting.</summary>
    public static void SetSize(Label label, float authored)
    {
        label.DesignedSize = authored;
        TakeTargetSize(label);
    }

    public static void Body(Label label)
    {
        label.SetClass(BodyClass);
        label.Style.Font = BodyFont;
        label.Style.Bold = false;
        label.Style.TextColor = BodyColor;
    }

    public static void Subheading(Label label)
    {
        label.SetClass(SubheadingClass);
        label.Style.Font = SubheadingFont;
        label.Style.Bold = false;
        HeadingLineSpacing(label);
        TakeTargetSize(label);
    }

    /// <summary>Sets everything below anew, for a language that has just changed.</summary>
    public static void RefreshSizes(Element root)
    {
        foreach (Label label in root.All<Label>())
        {
            if (label.HasClass(SubheadingClass)) Subheading(label);
            else TakeTargetSize(label);
            if (label.HasClass(BodyClass)) label.Style.Font = BodyFont;
        }
    }

    static void TakeTargetSize(Label label)
    {
        if (TargetSize(label) is not { } size) return;
        label.Style.FontSize = size;
        label.BestFit = label.BestFit?.For(size);
    }

    /// <summary>The size of the text where there is room enough; null: it has no designed size.</summary>
    static float? TargetSize(Label label)
    {
        bool heading = label.HasClass(SubheadingClass);
        return label.DesignedSize is { } size ? CampaignSize(size, heading) * (heading ? HeadingFill(label) : 1) : null;
    }
}
