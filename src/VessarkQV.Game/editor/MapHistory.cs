namespace VessarkQV.Game;

/// <summary>
/// Steps back and forth through the edits. A step is the level as it was before a press or a whole stroke, also while the map could not be
/// exported: a sea route is drawn in several strokes, and each of them can be undone.
/// </summary>
sealed class MapHistory(EditedMap map)
{
    const int HistoryLimit = 64;

    /// <summary>Oldest first.</summary>
    readonly List<QVLevelDef> past = [], future = [];

    /// <summary>The open edit; null: there is none.</summary>
    QVLevelDef? before;
    string textBefore = "";
    int versionBefore;

    public bool CanUndo => past.Count > 0;
    public bool CanRedo => future.Count > 0;

    /// <summary>An edit that two fingers have interrupted is still open, and goes on.</summary>
    public void Begin()
    {
        if (before != null) return;
        before = map.Copy();
        textBefore = map.DraftText;
        versionBefore = map.Version;
    }

    public void End()
    {
        if (before is not { } then) return;
        before = null;
        if (map.Version == versionBefore || !map.Settle(then) || textBefore == map.DraftText) return;
        past.Add(then);
        if (past.Count > HistoryLimit) past.RemoveAt(0);
        future.Clear();
    }

    public bool Undo() => Step(past, future, "UNDONE");
    public bool Redo() => Step(future, past, "REDONE");

    bool Step(List<QVLevelDef> from, List<QVLevelDef> to, string said)
    {
        End();
        if (from.Count == 0) return false;
        to.Add(map.Copy());
        QVLevelDef wanted = from[^1];
        from.RemoveAt(from.Count - 1);
        map.Restore(wanted);
        map.Say(said);
        return true;
    }

    /// <summary>True: the keys for undo or redo were pressed, even if there was no step.</summary>
    public bool TakeShortcut()
    {
        if (!IsHeld(Key.LeftControl, Key.RightControl) && !IsHeld(Key.LeftCommand, Key.RightCommand)) return false;
        bool back = Input.KeyDown(Key.Z), forth = Input.KeyDown(Key.Y);
        if (back && !IsHeld(Key.LeftShift, Key.RightShift)) Undo();
        else if (back || forth) Redo();
        return back || forth;

        static bool IsHeld(Key left, Key right) => Input.KeyHeld(left) || Input.KeyHeld(right);
    }
}
