namespace VessarkQV.Game;

/// <summary>
/// A press on the board itself. What it means shows later: a tap selects, a moving finger takes the map along, and one that rests on
/// empty ground during a wave fast-forwards until it lifts.
/// </summary>
sealed class BoardPress(TowerPicker towers, BoardCamera camera, CameraLessons lessons, Selection selection, BattlePace pace)
{
    /// <summary>Pixels that the finger may move during a tap.</summary>
    const float PanSlopPixels = 14;
    const float HurryHoldSeconds = 0.35f;

    Vector2 start, last;
    float heldSeconds;
    bool mayHurry;

    public bool IsActive { get; private set; }
    public bool IsPanning { get; private set; }
    public bool IsHurrying { get; private set; }

    /// <summary>The map goes on behind the HUD's bands, where nobody sees what a press would meet.</summary>
    public void Begin(Vector2 pointer)
    {
        if (camera.IsOverBands(pointer)) return;
        start = pointer;
        last = pointer;
        heldSeconds = 0;
        IsActive = true;
        IsPanning = false;
        IsHurrying = false;
        mayHurry = !towers.IsOnTower(pointer);
    }

    public void Move(Vector2 pointer, float dt)
    {
        Vector2 way = pointer - last;
        last = pointer;
        if (!IsPanning && Vector2.Distance(start, pointer) > PanSlopPixels)
        {
            IsPanning = true;
            mayHurry = false;
        }
        if (mayHurry && !IsHurrying) Hold(dt);
        if (!IsPanning) return;
        lessons.CountPan(way.Length());
        way /= camera.PixelsPerWorldUnit;
        camera.PanBy(-way.X, -way.Y);
    }

    public void End()
    {
        bool tap = IsActive && !IsPanning && !IsHurrying;
        Cancel();
        if (tap) selection.Tap(towers.CellAt(last));
    }

    public void Cancel()
    {
        if (IsPanning) camera.Release();
        if (IsHurrying) pace.SetFastForward(false);
        IsActive = IsPanning = IsHurrying = mayHurry = false;
    }

    void Hold(float dt)
    {
        heldSeconds += dt;
        if (heldSeconds < HurryHoldSeconds) return;
        if (pace.HurryAvailable) pace.SetFastForward(IsHurrying = true);
        else mayHurry = false;
    }
}
