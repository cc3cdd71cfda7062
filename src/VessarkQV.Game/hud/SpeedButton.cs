namespace VessarkQV.Game;

/// <summary>Makes time fly. It is there only while a wave runs, and the driver answers its presses.</summary>
sealed class SpeedButton : FaceButton
{
    readonly QVGame game;

    public SpeedButton(QVGame game) : base("Speed", "ui_speed")
    {
        this.game = game;
        PressedFace = "ui_speed_pressed";
        (Style.Absolute, Style.Left, Style.Bottom, Style.Width, Style.Height) = (true, 895, 20, 150, 150);
        Reset();
    }

    /// <summary>0: in its place, 1: below the board.</summary>
    public float SpeedRetract { get; private set; }

    /// <summary>Only then does it take presses.</summary>
    public bool IsIn => Shown && SpeedRetract <= 0.001f;

    public void AdvanceSpeedRetract(float dt)
    {
        SpeedRetract = Ease.Toward(SpeedRetract, game.HurryAvailable ? 0 : 1, dt / 0.28f);
        Style.Move = new Vector2(0, 178 * Ease.Smooth(SpeedRetract));
        TakesPointer = IsIn;
    }

    public void Follow() => Face = game.FastForwardOn ? "ui_speed_on" : "ui_speed";

    public void Reset()
    {
        SetFacePressed(false);
        SpeedRetract = 1;
    }
}
