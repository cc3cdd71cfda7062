namespace VessarkQV.Game;

/// <summary>A tower on its way from the tray to the board: above a finger, which would hide it, or right under a mouse.</summary>
sealed class TowerDrag(Battle battle, BoardCamera camera, Coaching coaching, Selection selection)
{
    static readonly (int X, int Y) nowhere = (-1, -1);

    /// <summary>The tower's body, in world units.</summary>
    Vector2 size;

    public bool IsActive => DefIndex >= 0;

    /// <summary>-1: none.</summary>
    public int DefIndex { get; private set; } = -1;

    /// <summary>The upper left cell of where it would stand; (-1, -1): nowhere.</summary>
    public (int X, int Y) Cell { get; private set; } = nowhere;

    /// <summary>Where the finger or the mouse is.</summary>
    public Vector2 Pointer { get; private set; }

    /// <summary>The pixel that chooses the cell.</summary>
    public Vector2 Aim => Pointer + Lift;

    /// <summary>The carried tower was built.</summary>
    public event Action? Placed;

    /// <summary>Dropped on the board and not built, with the pixel. <c>None</c>: only the tutorial refuses the cell.</summary>
    public event Action<QVBuildBlock, Vector2>? Refused;

    /// <summary>Why a release here would be refused. <c>OffGrid</c>: the tower goes back to the tray.</summary>
    public QVBuildBlock Block => Cell.X < 0 ? QVBuildBlock.OffGrid : battle.Sim.BuildRefusal(DefIndex, Cell.X, Cell.Y);

    public bool IsDropAllowed => IsActive && Block == QVBuildBlock.None && !coaching.RefusesCell(Cell.X, Cell.Y);

    public void Begin(int defIndex, Vector2 pointer)
    {
        if (defIndex < 0 || defIndex >= battle.Sim.Cfg.towers.Length) return;
        DefIndex = defIndex;
        size = TowerArt.TowerBodyWorldSize(battle.Sim.Cfg.towers[defIndex], camera.CellRatio);
        Move(pointer);
        selection.Clear();
        QVEventLog.Emit(battle.Sim, "action", ("act", "drag_begin"), ("def", IdOf(defIndex)), ("ok", true));
    }

    public void Move(Vector2 pointer)
    {
        Pointer = pointer;
        Cell = DropCellAt(pointer);
    }

    /// <summary>False: it was not built. A drop beside the board is a change of mind, and raises no event.</summary>
    public bool Drop()
    {
        if (!IsActive) return false;
        int defIndex = DefIndex;
        (int x, int y) = Cell;
        QVBuildBlock block = Block;
        bool built = x >= 0 && !coaching.RefusesCell(x, y) && battle.Sim.Build(defIndex, x, y);
        QVEventLog.Emit(battle.Sim, "action", ("act", "build_tower"), ("via", "drag"), ("def", IdOf(defIndex)), ("x", x), ("y", y),
            ("ok", built), ("fail", built ? null : QVEventLog.Token(block)));
        End();
        if (built) Placed?.Invoke();
        else if (block != QVBuildBlock.OffGrid) Refused?.Invoke(block, Pointer);
        return built;
    }

    public void Cancel()
    {
        if (!IsActive) return;
        QVEventLog.Emit(battle.Sim, "action", ("act", "drag_cancel"), ("ok", true));
        End();
    }

    string IdOf(int defIndex) => battle.Sim.Cfg.towers[defIndex].id;

    void End()
    {
        DefIndex = -1;
        Cell = nowhere;
    }

    (int X, int Y) DropCellAt(Vector2 pointer)
    {
        Vector2 aim = pointer + Lift;
        if (camera.IsOverBands(aim)) return nowhere;
        (int x, int y) = camera.CellAt(aim);
        if (x < 0) return nowhere;
        if (!Input.ByFinger) return AnchorAround(camera.WorldAt(aim), x, y);
        (int X, int Y) anchor = AnchorFor(x, y, DefIndex);
        return anchor.X >= 0 ? anchor : (x, y);
    }

    /// <summary>
    /// The upper left cell of a tower that covers this one and has its middle as near to that place as it can stand. Where it can stand
    /// nowhere, it hangs there all the same.
    /// </summary>
    (int X, int Y) AnchorAround(Vector2 place, int x, int y)
    {
        // In cells: from the middle of a cell, all ways are equally long.
        const float refused = 100, even = 0.001f;
        int side = battle.Sim.FootprintOfDef(DefIndex);
        (int X, int Y) nearest = (x, y);
        float least = float.PositiveInfinity;
        for (int up = 0; up < Math.Min(side, y + 1); up++)
            for (int left = 0; left < Math.Min(side, x + 1); left++)
            {
                Vector3 middle = camera.WorldFromGrid(x - left + side / 2.0, y - up + side / 2.0);
                float way = Vector2.Distance(new Vector2(middle.X, middle.Y), place) + (Fits(x - left, y - up, DefIndex) ? 0 : refused);
                if (way > least - even) continue;
                least = way;
                nearest = (x - left, y - up);
            }
        return nearest;
    }

    /// <summary>
    /// The upper left cell from which the tower would cover this one: in the same row if possible, and as near as possible.
    /// (-1, -1): it fits nowhere.
    /// </summary>
    public (int X, int Y) AnchorFor(int x, int y, int defIndex)
    {
        int side = battle.Sim.FootprintOfDef(defIndex);
        for (int up = 0; up < side; up++)
            for (int left = 0; left < side; left++)
                if (Fits(x - left, y - up, defIndex)) return (x - left, y - up);
        return nowhere;
    }

    bool Fits(int x, int y, int defIndex) => !coaching.RefusesCell(x, y) && battle.Sim.CanBuildAt(x, y, defIndex);

    /// <summary>Where the pointer has to be for the tower to land on this cell.</summary>
    public Vector2 PointerFor(int cellX, int cellY) => camera.PixelOf(cellX, cellY) - Lift;

    /// <summary>A finger would hide the cell that it touches, so it aims above itself.</summary>
    static Vector2 Lift => Input.ByFinger ? new(QVDragAssist.CurrentLateralPixels, QVDragAssist.CurrentLiftPixels) : default;

    /// <summary>How high a finger carries it depends on its size and on the screen.</summary>
    public void RefreshLift()
    {
        float pixels = camera.PixelsPerWorldUnit;
        Vector2 carried = IsActive ? size * pixels : Vector2.Zero;
        (int width, int height) = BoardCamera.EffectiveScreen;
        QVDragAssist.Refresh(Screen.Dpi, width, height, carried.Y, carried.X, pixels);
    }
}
