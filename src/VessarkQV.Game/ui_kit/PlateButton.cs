namespace VessarkQV.Game;

/// <summary>
/// A button in the game's hand-inked look. It lights up under the mouse; under a finger it gets darker and sinks into its shadow, with all
/// that lies on it.
/// </summary>
class PlateButton : Button
{
    /// <summary>Below the face lies its shadow, where no text belongs.</summary>
    protected const float ShadowDepth = QVInkFrame.ShadowDepth;

    readonly QVInkFrame face;
    readonly QVCampaignMotionDriver motion;

    public PlateButton(string name, Color fill, QVCampaignMotionDriver motion, Action? clicked = null) : base(clicked)
    {
        face = new QVInkFrame(fill, coloredBand: false) { Name = "BasicInkChrome", Pin = Pin.Whole() };
        this.motion = motion;
        Name = name;
        Tints = new Tints(Pressed: 1, Sink: QVInkFrame.PressTravel, Fade: 0.04f);
        Children = [face];
        motion.Pressable(this);
        this.OnTouch(face.SetTouch);
    }

    public Color Fill { get => face.FillColor; set => face.SetFill(value); }

    /// <summary>Fills up from the left, while it is held.</summary>
    /// <param name="share">0 to 1.</param>
    public void SetProgress(float share, Color color) => face.SetProgress(share, color);

    /// <summary>Shakes the button: the player cannot have what it offers.</summary>
    public void Refuse() => motion.Refuse(this);
}
