namespace VessarkQV.Game;

/// <summary>An inked button of the tray. It lights up under the mouse and sinks under a finger.</summary>
class TrayButton : Button
{
    /// <summary>Below the face lies its shadow, where no text belongs.</summary>
    protected const float ShadowDepth = 11;

    readonly QVInkFrame face;

    /// <summary>The mouse is over it.</summary>
    bool isLit;

    public TrayButton(string name, Color fill, QVCampaignMotionDriver motion)
    {
        face = new QVInkFrame(fill, coloredBand: false) { Name = "BasicInkChrome", Style = { Inset = 0 } };
        (Name, Fill) = (name, fill);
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
            ShowFace(isLit);
        }
    }

    void ShowFace(bool lit)
    {
        isLit = lit;
        face.SetFill(lit ? Color.Lerp(Fill, Color.White, 0.15f) : Fill);
    }
}
