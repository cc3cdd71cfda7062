namespace VessarkQV.Game;

/// <summary>A painted button. It lights up under the mouse; under a finger it shrinks a little and shows another face.</summary>
class FaceButton : Button
{
    const float PressedFaceScale = 0.95f;
    const string PressedFaceSuffix = "_pressed";

    /// <param name="face">Name of a picture of the HUD. The pressed button shows the one with "_pressed" behind the name.</param>
    public FaceButton(string name, string face, Action? clicked = null) : base(clicked)
    {
        Name = name;
        Face = face;
        Tints = new Tints(Hover: 1.12f, Pressed: 1);
        this.OnPress(SetFacePressed);
    }

    /// <summary>Name of the picture. It changes where one button does two things, like play and pause.</summary>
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

    /// <summary>The pressed picture for all faces; null: each has its own.</summary>
    public string? PressedFace { get; init; }

    public bool FacePressed { get; private set; }

    /// <summary>Call it with false before you hide a button, or it comes back shrunk.</summary>
    public void SetFacePressed(bool down)
    {
        if (FacePressed == down) return;
        FacePressed = down;
        Style.Scale = new Vector2(down ? PressedFaceScale : 1);
        ShowFace();
    }

    void ShowFace() => Style.Sprite = Art.Ui(FacePressed ? PressedFace ?? Face + PressedFaceSuffix : Face);
}
