namespace VessarkQV.Game;

/// <summary>Decides which gesture a pointer belongs to. There is one at a time, and it lasts until the pointer is let go.</summary>
sealed class BoardHand(
    Battle battle, BoardPress press, TowerDrag drag, CameraGestures gestures, DeveloperHand developer, BattlePace pace)
{
    /// <summary>Seconds. Whoever drags the map or turns the wheel again sooner than this is still at it.</summary>
    const float Stroke = 0.5f;

    float rested = Stroke;

    /// <summary>The HUD's answers: which tower's card lies at a pixel, -1 for none, and whether the speed button does.</summary>
    public Func<Vector2, int>? BuildCardAt;
    public Func<Vector2, bool>? FastForwardButtonAt;

    /// <summary>For the event log: what the HUD has at a pixel.</summary>
    public Func<Vector2, string>? DescribePickAt;

    /// <summary>The player neither moves the map nor carries a tower.</summary>
    public bool IsFree => rested >= Stroke && !IsBusy;

    bool IsBusy => drag.IsActive || press.IsActive || Input.Wheel != 0 || Input.Touches.Length > 1;

    public void Tick(float dt)
    {
        rested = IsBusy ? 0 : rested + dt;
        developer.Follow();
        drag.RefreshLift();
        if (gestures.Follow()) press.Cancel();
        else if (drag.IsActive) Carry();
        else if (Input.MouseDown()) Press(Input.Mouse);
        else if (press.IsActive) Hold(dt);
    }

    /// <summary>Lets wheel and two fingers move the map, and nothing else. True while two fingers do.</summary>
    public bool FollowCamera() => gestures.Follow();

    /// <summary>Cancels the gesture in progress.</summary>
    public void LetGo()
    {
        drag.Cancel();
        press.Cancel();
    }

    void Carry()
    {
        bool held = Input.MouseHeld();
        // The map may still be sliding: what is let go without a move lands where the last picture showed it.
        if (held || Input.Mouse != drag.Pointer) drag.Move(Input.Mouse);
        if (!held) drag.Drop();
    }

    void Press(Vector2 pointer)
    {
        press.Cancel();
        if (developer.PaintsRoad(pointer) || Gui.Covers(pointer) || Ui.Under(0) == Ui.Missed) return;
        if (FastForwardButtonAt?.Invoke(pointer) == true) pace.SetFastForward(!pace.FastForwardOn);
        else if (CardAt(pointer) is >= 0 and var card) drag.Begin(card, pointer);
        else if (!OverUi.Mouse) press.Begin(pointer);
    }

    void Hold(float dt)
    {
        press.Move(Input.Mouse, Input.MouseStayed() ? dt : 0);
        if (!Input.MouseHeld()) press.End();
    }

    int CardAt(Vector2 pointer)
    {
        if (BuildCardAt == null) return -1;
        int card = BuildCardAt(pointer);
        if (QVEventLog.Active)
            QVEventLog.Emit(battle.Sim, "input", ("act", "press"), ("card", card), ("touches", Input.Touches.Length),
                ("mouse_x", pointer.X), ("mouse_y", pointer.Y), ("probe", DescribePickAt?.Invoke(pointer)));
        return card;
    }
}
