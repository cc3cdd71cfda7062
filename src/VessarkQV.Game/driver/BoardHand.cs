namespace VessarkQV.Game;

/// <summary>Decides which gesture a pointer belongs to. There is one at a time, and it lasts until the pointer is let go.</summary>
sealed class BoardHand(BoardPress press, TowerDrag drag, CameraGestures gestures, DeveloperHand developer, BattlePace pace)
{
    /// <summary>The HUD's answers: which tower's card lies at a pixel, -1 for none, and whether the speed button does.</summary>
    public Func<Vector2, int>? BuildCardAt;
    public Func<Vector2, bool>? FastForwardButtonAt;

    public void Follow()
    {
        developer.Follow();
        drag.RefreshLift();
        if (gestures.Follow()) press.Cancel();
        else if (drag.IsActive) Carry();
        else if (Input.MouseDown()) Press(Input.Mouse);
        else if (!press.IsActive) return;
        else if (Input.MouseHeld()) press.Move(Input.Mouse, Clock.Delta);
        else press.End();
    }

    /// <summary>Only the map is moved. True while two fingers have it.</summary>
    public bool FollowCamera() => gestures.Follow();

    /// <summary>Whatever was going on leads to nothing.</summary>
    public void LetGo()
    {
        drag.Cancel();
        press.Cancel();
    }

    void Carry()
    {
        if (Input.MouseHeld()) drag.Move(Input.Mouse);
        else drag.Drop();
    }

    void Press(Vector2 pointer)
    {
        press.Cancel();
        if (developer.PaintsRoad(pointer) || Gui.Covers(pointer)) return;
        if (FastForwardButtonAt?.Invoke(pointer) == true) pace.SetFastForward(!pace.FastForwardOn);
        else if (BuildCardAt?.Invoke(pointer) is { } card and >= 0) drag.Begin(card, pointer);
        else if (!OverUi.Mouse) press.Begin(pointer);
    }
}
