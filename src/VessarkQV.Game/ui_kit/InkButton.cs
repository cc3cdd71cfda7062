namespace VessarkQV.Game;

/// <summary>An inked button with a caption. It sinks while it is pressed.</summary>
sealed class InkButton : Button
{
    readonly InkPanel face;
    readonly QVCampaignMotionDriver motion;
    readonly Color fill;

    /// <param name="size">Of the caption, as designed.</param>
    public InkButton(string name, float size, Color fill, QVCampaignMotionDriver motion, Action? clicked = null) : base(clicked)
    {
        (Name, this.fill, this.motion) = (name, fill, motion);
        face = new InkPanel(name + "Face", fill) { TakesPointer = false, Style = { Inset = 0 } };
        Caption = new SizedLabel(name + "Label", size, Face.Heading) { Style = { Inset = new(Bottom: 11) } };
        Children = [face, Caption];
        motion.Pressable(this);
    }

    /// <summary>Its words, and how they lie on the button.</summary>
    public SizedLabel Caption { get; }

    public Color Fill { get => face.Fill; set => face.Fill = value; }

    public void SetProgress(float share, Color color) => face.SetProgress(share, color);

    /// <summary>How an offer looks: in its colour when the player can have it, in slate when he cannot.</summary>
    /// <param name="pressable">Null: only if he can. A press on what is too dear says why it is.</param>
    public void SetPurchasable(bool can, bool? pressable = null)
    {
        (Enabled, Style.Opacity) = (pressable ?? can, 1);
        face.Fill = can ? fill : Palette.SlateFace;
        Caption.Style.TextColor = can ? Palette.TxtMain : Palette.SlateCaption;
        motion.Rebase(this, Color.White);
    }
}
