namespace VessarkQV.Game;

/// <summary>An inked button with a caption.</summary>
sealed class InkButton : PlateButton
{
    const float SideMargin = 14;

    readonly Color fill;

    /// <param name="size">Designed size of the caption.</param>
    public InkButton(string name, float size, Color fill, QVCampaignMotionDriver motion, Action? clicked = null)
        : base(name, fill, motion, clicked)
    {
        this.fill = fill;
        Caption = new SizedLabel(name + "Label", size, Face.Heading)
        {
            EnglishFill = 1.45f,
            LeastWidth = 0.6f,
            Inked = true,
            Pin = Pin.Whole(new(SideMargin, 0, SideMargin, ShadowDepth)),
        };
        Add(Caption);
    }

    public SizedLabel Caption { get; }

    /// <summary>False: the button turns to slate. It can still be pressed, and the page then says what is missing.</summary>
    public void SetPurchasable(bool can)
    {
        Fill = can ? fill : Palette.SlateFace;
        Caption.Style.TextColor = can ? Palette.TxtMain : Palette.SlateCaption;
        Caption.Inked = can;
    }
}
