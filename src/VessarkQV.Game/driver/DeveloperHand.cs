namespace VessarkQV.Game;

/// <summary>
/// What developers do to a running battle with keys: Space sends an enemy, and a press with Control or Command turns a cell into road
/// and back. Players would hit these keys too, so they work only where developer tools were asked for.
/// </summary>
sealed class DeveloperHand(Battle battle, BoardCamera camera, bool awake)
{
    const int DebugSpawnDefIndex = 0;

    public void Follow()
    {
        if (!awake || !Input.KeyDown(Key.Space)) return;
        QVSim sim = battle.Sim;
        bool sent = sim.DebugSpawn(DebugSpawnDefIndex, out string? refusal);
        QVEventLog.Emit(sim, "debug_spawn", ("def", DebugSpawnDefIndex), ("ok", sent), ("why", refusal));
        if (sent) Log.Info($"[QVGame] space spawn -> {sim.Enemies.Count} on the board");
        else Log.Info($"[QVGame] space spawn refused: {refusal}");
    }

    /// <summary>True: the press was meant for the road, whether it has changed or not.</summary>
    public bool PaintsRoad(Vector2 pointer)
    {
        if (!awake || !battle.Sim.IsFlowNav || !IsPainting || OverUi.Mouse || camera.IsOverBands(pointer)) return false;
        (int x, int y) = camera.CellAt(pointer);
        if (x < 0) return false;
        string wanted = battle.Sim.IsPathCell(x, y) ? "ground" : "road";
        bool painted = battle.Sim.ToggleRoadCell(x, y);
        QVEventLog.Emit(battle.Sim, "paint", ("x", x), ("y", y), ("to", wanted), ("ok", painted));
        if (!painted)
            Log.Info($"[QVGame] terrain paint refused at ({x},{y}) — "
                + "entrance/exit, occupied, or it would cut the last route to the exit");
        return true;
    }

    static bool IsPainting => Input.KeyHeld(Key.LeftControl) || Input.KeyHeld(Key.RightControl)
        || Input.KeyHeld(Key.LeftCommand) || Input.KeyHeld(Key.RightCommand);
}
