using System.Reflection;

namespace VessarkQV.Game;

/// <summary>
/// The map that is edited. It exists three times: in the level's record, in the running battle and on the screen. This file handles it as a
/// whole, the other one layer by layer. Arrays of the record are replaced, never written into, so that its copies stay as they were.
/// </summary>
sealed partial class EditedMap(QVGame game, QVBoardView board, EditorCamera camera)
{
    const float RefusalSeconds = 8;

    static readonly FieldInfo[] fields = typeof(QVLevelDef).GetFields();

    /// <summary>Replaced by each <see cref="Restore"/> and <see cref="Resize"/>.</summary>
    public QVSim Sim => game.Sim;
    public QVLevelDef Level => game.Level!;
    public int Cols => Sim.Cfg.gridCols;
    public int Rows => Sim.Cfg.gridRows;

    /// <summary>Grows with every change.</summary>
    public int Version { get; private set; }

    /// <summary>What the level's waves ask for and its board does not have yet; null: nothing.</summary>
    public string? Missing { get; private set; } = MissingIn(game);

    /// <summary>A message for the panel, with the seconds for which it is shown.</summary>
    public event Action<string, float>? Said;

    public void Say(string what, float seconds = 4) => Said?.Invoke(what, seconds);

    // --- The whole map

    public QVMapDoc Read()
    {
        EnsureTerrain();
        return QVLevelMap.Read(Level, Sim);
    }

    /// <summary>Differs for different maps. Unlike an export it also works while a map breaks a rule, as with half a sea route.</summary>
    public string DraftText => QVMapCodec.DraftText(Read());

    public string LastExport { get; private set; } = "";

    /// <summary>Copies the map to the clipboard, for a level's file.</summary>
    /// <returns>The text; empty when it could not be imported again.</returns>
    public string Export()
    {
        QVMapDoc map = Read();
        string copied;
        try
        {
            copied = QVMapCodec.Encode(map);
        }
        catch (ArgumentException error)
        {
            Log.Error($"[QVMapEditor] refusing to export a map that cannot be imported: {error.Message}");
            Say("EXPORT FAILED - see console");
            return "";
        }
        Log.Info($"[QVMapEditor] {copied}");
        App.Copy(copied);
        Say($"COPIED {copied.Length} chars - {map.Describe()}");
        return LastExport = copied;
    }

    public QVLevelDef Copy() => Level.CloneShallow();

    /// <summary>Puts the map back as it was then and restarts the battle. The camera stays where it is.</summary>
    public void Restore(QVLevelDef then)
    {
        PutBack(then);
        BeginAnew();
        camera.Show();
    }

    /// <summary>
    /// After an edit: the running battle takes over the changed level. False: the level was invalid, so it is as before, and the panel says
    /// why.
    /// </summary>
    public bool Settle(QVLevelDef before)
    {
        Level.playRect = QVLevelMap.PlayRect(Read());
        if (TryConfig() is { } cfg)
        {
            Sim.TakeBoard(cfg);
            Version++;
            return true;
        }
        Restore(before);
        return false;
    }

    /// <summary>Makes the board larger or smaller and restarts the battle. False: nothing has changed.</summary>
    public bool Resize(int cols, int rows)
    {
        cols = QVMapSize.ClampCols(cols);
        rows = QVMapSize.ClampRows(rows);
        if ((cols, rows) == (Cols, Rows)) return false;
        QVMapDoc map = Read();
        if (QVMapResize.To(map, cols, rows, out string? refusal) is not { } resized)
        {
            Say(refusal!);
            return false;
        }
        QVLevelDef before = Copy();
        QVLevelMap.Write(resized, Level);
        int[] waves = QVLevelMap.RenumberEntrances(Level, Flat(Sim.SpawnCells));
        if (TryConfig() == null)
        {
            PutBack(before);
            return false;
        }
        BeginAnew();
        camera.ShowWhole();
        Say($"MAP IS NOW {cols} x {rows}");
        TellOfEntrances(waves);
        return true;
    }

    /// <summary>What a map's text does not hold, its author must write down himself.</summary>
    /// <param name="waves">Those that name other entrances than before.</param>
    void TellOfEntrances(int[] waves)
    {
        if (waves.Length == 0) return;
        Say($"ENTRANCES HAVE OTHER NUMBERS NOW - CHANGE THEM FOR WAVE {string.Join(", ", waves)} IN THE LEVEL'S FILE TOO", RefusalSeconds);
    }

    /// <summary>Null: the level is invalid as it is, and the panel says why.</summary>
    QVConfigData? TryConfig()
    {
        try
        {
            QVConfigData cfg = game.DraftConfig(out string? missing);
            // What the waves have, no edit may take from them: this may be a battle that goes on.
            if (Missing == null && missing != null) throw new ArgumentException(missing);
            Missing = missing;
            return cfg;
        }
        catch (ArgumentException refusal)
        {
            Say(refusal.Message, RefusalSeconds);
            return null;
        }
    }

    void PutBack(QVLevelDef then)
    {
        foreach (FieldInfo field in fields) field.SetValue(Level, field.GetValue(then));
    }

    void BeginAnew()
    {
        game.ResetGame();
        Version++;
        Missing = MissingIn(game);
    }

    static string? MissingIn(QVGame game)
    {
        game.DraftConfig(out string? missing);
        return missing;
    }

    static int[] Flat(IEnumerable<(int X, int Y)> cells) => [.. cells.SelectMany(static cell => new[] { cell.X, cell.Y })];
}
