namespace VessarkQV.Game;

/// <summary>An inked button of the tray. It lights up under the mouse and sinks under a finger.</summary>
class TrayButton : Button
{
    /// <summary>Below the face lies its shadow, where no text belongs.</summary>
    protected const float ShadowDepth = 11;

    readonly InkPanel face;

    public TrayButton(string name, Color fill, QVCampaignMotionDriver motion)
    {
        (Name, Fill) = (name, fill);
        face = new InkPanel("BasicInkChrome", fill) { TakesPointer = false, Style = { Inset = 0 } };
        Children = [face];
        motion.Pressable(this);
        On(Pointing.Move, _ => ShowFace(lit: true));
        On(Pointing.Leave, _ => ShowFace(lit: false));
    }

    public Color Fill
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (face != null) ShowFace(lit: false);
        }
    }

    void ShowFace(bool lit) => face.Fill = lit ? Color.Lerp(Fill, Color.White, 0.15f) : Fill;
}
