namespace VessarkQV.Core;

/// <summary>The measures of the cards that explain a rule, in units of a panel 1080 wide.</summary>
public static class QVStatusInfoLayout
{
    /// <summary>How long an unread card has to be held before it closes.</summary>
    public const float HoldSeconds = 1.1f;
    public const int MaxRows = 3;

    public const float PlateWidth = 940, SidePad = 56;
    public const float TitleTop = 26, TitleHeight = 168;

    /// <summary>Where the rows begin.</summary>
    public const float TopInset = 208;
    public const float RowHeight = 152, RowGap = 16, IconSize = 76, RowIconGap = 16;
    public const float AckHeight = 118, BottomInset = 80;

    public static float PlateHeight(int rows) => TopInset + Math.Max(rows, 1) * (RowHeight + RowGap) + AckHeight + BottomInset;
}
