namespace VessarkQV.Game;

/// <summary>A painted button. It lights up under the mouse; under a finger it shrinks a little and shows another face.</summary>
class FaceButton : Button
{
    const float PressedFaceScale = 0.95f;
    const string PressedFaceSuffix = "_pressed";

    /// <param name="face">The picture's name below the HUD's; with "_pressed" behind it, that of the pressed one.</param>
    public FaceButton(string name, string face, Action? clicked = null) : base(clicked)
    {
        (Name, Face) = (name, face);
        Tints = new Tints(Hover: 1.12f, Pressed: 1);
        this.OnPress(SetFacePressed);
    }

    /// <summary>Which button it is now: play or pause, say.</summary>
    public string Face
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            ShowFace();
        }
    }

    /// <summary>Where all faces look the same when pressed; null: each has its own.</summary>
    public string? PressedFace { get; init; }

    public bool FacePressed { get; private set; }

    /// <summary>Whoever hides a button lets go of it first, or it comes back shrunk.</summary>
    public void SetFacePressed(bool down)
    {
        if (FacePressed == down) return;
        FacePressed = down;
        Style.Scale = new Vector2(down ? PressedFaceScale : 1);
        ShowFace();
    }

    void ShowFace() => Style.Sprite = Art.Ui(FacePressed ? PressedFace ?? Face + PressedFaceSuffix : Face);
}
