namespace VessarkQV.Game;

/// <summary>Fast-forwards the battle. It is there only while a wave runs, and the driver handles its presses.</summary>
sealed class SpeedButton : FaceButton
{
    /// <summary>How far it slides down to hide behind the board's edge, in panel units.</summary>
    const float SpeedRetractTravel = 178;

    /// <summary>From the board's right and lower edges.</summary>
    public const float FromRight = 35, FromBottom = 20;

    const float Side = 150;

    readonly QVGame game;
    readonly Slide retract = new(seconds: 0.28f, on: true);

    public SpeedButton(QVGame game) : base("Speed", "ui_speed")
    {
        this.game = game;
        PressedFace = "ui_speed_pressed";
        Pin = Pin.FromBottom(PanelSpace.Width - FromRight - Side, FromBottom, Side, Side);
        ApplySpeedRetract();
    }

    /// <summary>0: in its place, 1: below the board.</summary>
    public float SpeedRetract => retract.Value;

    /// <summary>How far it has gone down.</summary>
    public float Sunk => SpeedRetractTravel * Ease.Smooth(SpeedRetract);

    /// <summary>Only then does it take presses.</summary>
    public bool IsIn => Shown && SpeedRetract <= 0.001f;

    public void Tick(float dt)
    {
        if (retract.Advance(dt)) ApplySpeedRetract();
    }

    public void Follow()
    {
        // Otherwise it would still look pressed when it comes back.
        if (!game.HurryAvailable) SetFacePressed(false);
        retract.Go(!game.HurryAvailable);
        Face = game.FastForwardOn ? "ui_speed_on" : "ui_speed";
    }

    public void Reset()
    {
        SetFacePressed(false);
        retract.Go(true, atOnce: true);
        ApplySpeedRetract();
    }

    void ApplySpeedRetract()
    {
        Style.Move = new Vector2(0, Sunk);
        TakesPointer = IsIn;
    }
}
