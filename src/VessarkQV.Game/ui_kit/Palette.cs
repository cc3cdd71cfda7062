namespace VessarkQV.Game;

/// <summary>The colours of battle HUD and campaign pages. Some panels are recognised by theirs, so use these, not equal ones.</summary>
static class Palette
{
    public static readonly Color Ink = new(0.1f, 0.08f, 0.09f), Ivory = new(0.96f, 0.92f, 0.82f);
    public static readonly Color Blue = new(0.17f, 0.34f, 0.62f), DeepBlue = new(0.075f, 0.255f, 0.585f);
    public static readonly Color TitleBlue = new(48 / 255f, 115 / 255f, 230 / 255f);
    public static readonly Color Teal = new(0.16f, 0.58f, 0.58f), Coral = new(0.88f, 0.32f, 0.28f), Plum = new(0.48f, 0.28f, 0.43f);
    public static readonly Color Gold = new(0.95f, 0.67f, 0.16f), HoldGold = Gold;
    public static readonly Color Dim = new(0.42f, 0.4f, 0.38f);

    // Texts
    public static readonly Color TxtMain = new(0.96f, 0.92f, 0.83f), TxtDim = new(0.78f, 0.75f, 0.68f);
    public static readonly Color TxtInk = QVTypography.BodyColor, TxtInkDim = TxtInk;
    public static readonly Color CreditsQuietInk = new(0.72f, 0.76f, 0.82f);
    public static readonly Color UnlockedLevelName = new(37 / 255f, 49 / 255f, 84 / 255f);

    // What cannot be used now
    public static readonly Color ArtDisabled = new(0.56f, 0.56f, 0.53f), DragDenied = new(1, 0.42f, 0.38f);
    public static readonly Color SlateFace = new(61 / 255f, 71 / 255f, 92 / 255f), SlateCaption = new(0.62f, 0.66f, 0.74f);
    public static readonly Color PerkOwnedInk = SlateFace, CoronaUnearned = new(0.42f, 0.44f, 0.48f);

    public static readonly Color ArsenalGroundBlue = new(0.145f, 0.325f, 0.595f), ArsenalPatternBlue = new(0.095f, 0.215f, 0.4f);

    /// <summary>Behind the art of the top bar and of the tray.</summary>
    public static readonly Color Band = new(56 / 255f, 96 / 255f, 162 / 255f);
}
