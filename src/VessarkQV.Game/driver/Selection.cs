namespace VessarkQV.Game;

/// <summary>The cell that the player has tapped, with the tower on it.</summary>
sealed class Selection(Battle battle)
{
    public bool HasSelection { get; private set; }
    public int X { get; private set; }
    public int Y { get; private set; }

    /// <summary>Cells without a tower can be selected too.</summary>
    public bool AllowEmptyCell { get; set; }

    public event Action? Changed;

    public bool HasTower => HasSelection && battle.Sim.TowerIndexAt(X, Y) >= 0;

    /// <summary>A tap beside all towers, or off the board, only clears the selection.</summary>
    public void Tap((int X, int Y) cell)
    {
        if (QVEventLog.Active) Note(cell.X, cell.Y);
        if (cell.X >= 0 && (AllowEmptyCell || battle.Sim.TowerIndexAt(cell.X, cell.Y) >= 0)) Select(cell.X, cell.Y);
        else Clear();
    }

    public void Select(int x, int y)
    {
        HasSelection = true;
        X = x;
        Y = y;
        Changed?.Invoke();
    }

    public void Clear()
    {
        if (!HasSelection) return;
        HasSelection = false;
        Changed?.Invoke();
    }

    void Note(int x, int y)
    {
        (string kind, string? detail) = QVEventLog.Describe(battle.Sim, x, y);
        if (x < 0) QVEventLog.Emit(battle.Sim, "select", ("target", kind));
        else QVEventLog.Emit(battle.Sim, "select", ("x", x), ("y", y), ("target", kind), ("object", detail));
    }
}
