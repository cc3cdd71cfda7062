using System.Reflection;

namespace VessarkQV.Game;

/// <summary>
/// The map under the editor's hand. It lies in three places: in the level's record, in the running battle and on the screen. Here it is taken
/// as a whole; its layers are in the other file. Arrays of the record are replaced and never written into: so a copy of it stays as it was.
/// </summary>
sealed partial class EditedMap(QVGame game, QVBoardView board)
{
    const float RefusalSeconds = 8;

    static readonly FieldInfo[] fields = typeof(QVLevelDef).GetFields();

    /// <summary>Another one after each <see cref="Restore"/> and <see cref="Resize"/>.</summary>
    public QVSim Sim => game.Sim;
    public QVLevelDef Level => game.Level!;
    public int Cols => Sim.Cfg.gridCols;
    public int Rows => Sim.Cfg.gridRows;

    /// <summary>Grows with every change.</summary>
    public int Version { get; private set; }

    /// <summary>Why something was refused, what was done, or what can be done. With the seconds for which it is shown.</summary>
    public event Action<string, float>? Said;

    public void Say(string what, float seconds = 4) => Said?.Invoke(what, seconds);

    // --- The whole map

    public QVMapDoc Read()
    {
        EnsureTerrain();
        return QVLevelMap.Read(Level, Sim);
    }

    /// <summary>Another one for each other map, also while it breaks a rule for maps: a sea route that is half drawn does.</summary>
    public string DraftText => QVMapCodec.DraftText(Read());

    public string LastExport { get; private set; } = "";

    /// <summary>To the clipboard, for a level's file.</summary>
    /// <returns>The text; empty when nobody could read it back.</returns>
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

    /// <summary>The battle begins anew on the map as it was then. The camera stays where it is.</summary>
    public void Restore(QVLevelDef then)
    {
        (float zoom, Vector2 pan) = (game.Zoom, game.Pan);
        PutBack(then);
        BeginAnew();
        game.SetCameraView(zoom, pan.X, pan.Y);
    }

    /// <summary>
    /// After an edit: the battle goes on by what the level says now. False: no battle could, so the level is as it was before, and the panel
    /// says why.
    /// </summary>
    public bool Settle(QVLevelDef before)
    {
        Level.playRect = QVLevelMap.PlayRect(Read());
        if (TryConfig() is { } cfg)
        {
            Sim.TakeBoard(cfg);
            return true;
        }
        Restore(before);
        return false;
    }

    /// <summary>The battle begins anew on a larger or smaller board.</summary>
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
        QVLevelMap.RenumberEntrances(Level, Flat(Sim.SpawnCells));
        if (TryConfig() == null)
        {
            PutBack(before);
            return false;
        }
        BeginAnew();
        Say($"MAP IS NOW {cols} x {rows}");
        return true;
    }

    /// <summary>Null: no battle can be fought in the level as it is. The panel says why.</summary>
    QVConfigData? TryConfig()
    {
        try
        {
            return game.ActiveConfig;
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
        ShowWhole();
    }

    /// <summary>The board fills what the tools leave free of the screen.</summary>
    public void ShowWhole()
    {
        game.SetEditorFraming(true);
        Rect free = EditorPanel.FreePixels;
        game.SetZoom((float)Math.Min(free.Width / (Cols * game.Layout.CellWpx), free.Height / (Rows * game.Layout.CellHpx)));
        Vector3 middle = QVGame.Cam.ToScreen(game.WorldFromGrid(Cols / 2.0, Rows / 2.0));
        game.PanBy((middle.X - free.Center.X) / game.ScreenPixelsPerWorldUnit, (middle.Y - free.Center.Y) / game.ScreenPixelsPerWorldUnit);
        game.ReleasePan();
    }

    static int[] Flat(IEnumerable<(int X, int Y)> cells) => [.. cells.SelectMany(static cell => new[] { cell.X, cell.Y })];
}
