namespace VessarkQV.Game;

// Captions on pictures: inked round, with a hard shadow below.
public static partial class QVTypography
{
    /// <summary>The gold readout sets the measure: captions have the same ratio of outline to size.</summary>
    public const float GoldReadoutSize = 62, GoldReadoutOutlineWidth = 5;

    /// <summary>Designed size of the build row's captions.</summary>
    public const float BuildRowNameSize = 62;
    public const float BuildRowTextScale = 2 / 3f;

    /// <summary>English names of towers are long: together these two make them smaller.</summary>
    public const float EnglishBuildRowNameScale = 1.197f, EnglishSmallHeadingFaceScale = 0.76f;
    public const float EnglishArsenalNameSize = 32;

    public static float RackCaptionHeightScale => IsEnglish ? 1.6f : 1;

    /// <summary>An outline of this width outside the letters. The engine centres it on their edge, under the face.</summary>
    public static void OuterOutline(Label label, Color ink, float width)
    {
        label.Style.OutlineColor = ink;
        label.Style.Outline = width * 2;
    }

    /// <param name="depth">As a share of the size.</param>
    public static void DownShadow(Label label, float size, Color ink, float depth)
    {
        label.Style.Clip = false;
        label.Style.Shadow = new Vector2(0, size * depth);
        label.Style.ShadowColor = ink;
    }

    /// <summary>The look of captions on coloured plates. Large letters have a thicker outline.</summary>
    public static void InkLetters(Label label, float size)
    {
        OuterOutline(label, Palette.Ink, size < 50 ? 3 : 5);
        DownShadow(label, size, Palette.Ink, 0.12f);
    }

    public static void BuildRow(Label label, float size, Color ink, bool isTowerName)
    {
        Subheading(label);
        bool smaller = isTowerName && IsEnglish;
        if (smaller) size *= EnglishBuildRowNameScale * EnglishSmallHeadingFaceScale;
        label.Style.Wrap = smaller;
        label.Style.FontSize = size * BuildRowTextScale;
        OuterOutline(label, ink, size * GoldReadoutOutlineWidth / GoldReadoutSize);
        DownShadow(label, size, ink, 0.2f);
    }
}
