namespace VessarkQV.Game;

/// <summary>The screen in the units of HUD and pages: always 1080 wide, as high as its shape makes it.</summary>
static class PanelSpace
{
    public const float Width = QVCampaignLayout.RefWidth;

    public static float FullPanelHeight => QVBoardMetrics.ReferenceHeightPx(QVGame.EffectiveAspect);

    /// <summary>Height of the phone's notches at the top (X) and at the bottom (Y).</summary>
    public static Vector2 Insets
    {
        get
        {
            (float top, float bottom) = QVGame.SafeInsetsPanelUnits;
            return new Vector2(top, bottom);
        }
    }

    /// <summary>Between the notches: the room that a page has.</summary>
    public static float PanelHeight => Math.Max(1, FullPanelHeight - Insets.X - Insets.Y);

    /// <summary>Units for each pixel of the screen.</summary>
    public static float PerPixel => Width / QVGame.EffectiveScreen.Width;
}
