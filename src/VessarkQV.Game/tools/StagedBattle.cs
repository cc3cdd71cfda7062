namespace VessarkQV.Game;

/// <summary>
/// Brings a level that was just opened to a certain moment, to see or to film it, as the page address says:
/// "?level=4&amp;wave=3&amp;at=12&amp;towers=2".
/// <list type="bullet">
/// <item>wave, at: this wave, and the seconds since it began; without them, no wave begins</item>
/// <item>towers: the number of each kind, near the middle of the picture</item>
/// <item>build: these towers, each as id:x:y or id:x:y:perk, with commas between them</item>
/// <item>gold: what is left when all is built; without it, more than enough</item>
/// <item>select: the cell that is selected, as x:y; carry: a tower that is carried over the board, as id:x:y</item>
/// <item>lessons: 1 for those that belong to the level; without it, a staged battle has none</item>
/// <item>look, zoom: the cell in the middle of the picture, as x:y, and how near it is</item>
/// </list>
/// </summary>
public sealed class StagedBattle(QVGame game) : Component
{
    /// <summary>Gold for everything, and lives enough not to lose before the picture is taken.</summary>
    const int Plenty = 1_000_000;

    static readonly string[] switches = ["wave", "at", "towers", "build", "gold", "select", "carry", "lessons", "look", "zoom"];

    /// <summary>The tower in the air, and the cell below it.</summary>
    (int Kind, int X, int Y)? carried;

    public static bool IsRequested => Array.Exists(switches, name => App.Asked(name) != "");
    public static bool WantsLessons => !IsRequested || App.Switch("lessons");

    protected override void Start()
    {
        QVSim sim = game.Sim;
        (int X, int Y) middle = Cell(App.Asked("look")) ?? (sim.PlayX + sim.PlayCols / 2, sim.PlayY + sim.PlayRows / 2);
        if (App.Asked("look") != "" || App.Asked("zoom") != "") LookAt(middle.X, middle.Y, App.Asked("zoom", 1f));
        BuildTowers(middle.X, middle.Y);
        if (App.Asked("wave", 0) is > 0 and var wave) PlayTo(wave, App.Asked("at", 0f));
        if (App.Asked("gold") != "") sim.DevGiveGold(App.Asked("gold", 0) - sim.Gold);
        if (Cell(App.Asked("select")) is { } chosen) game.DevSelectCell(chosen.X, chosen.Y);
        if (App.Asked("carry").Split(':') is [var id, var x, var y] && Cell($"{x}:{y}") is { } below)
            carried = (QVValidate.FindTower(sim.Cfg, id), below.X, below.Y);
    }

    // No finger holds the tower: every frame picks it up, draws it and puts it back.
    protected override void Frame()
    {
        if (carried is { } tower) game.BeginTowerDrag(tower.Kind, game.PointerForDropCell(tower.X, tower.Y));
    }

    protected override void LateFrame()
    {
        if (carried != null) game.CancelTowerDrag();
    }

    void LookAt(int x, int y, float zoom)
    {
        LayoutResult layout = game.Layout;
        zoom = Math.Clamp(zoom, game.ZoomMin, game.ZoomMax);
        float cols = (float)(layout.BoardWpx / layout.CellWpx) / zoom, rows = (float)(layout.BoardHpx / layout.CellHpx) / zoom;
        game.SetCameraView(zoom, x + 0.5f - cols / 2, -(float)game.CellRatio * (y + 0.5f - rows / 2));
    }

    void BuildTowers(int x, int y)
    {
        string[] orders = App.Asked("build").Split(',', StringSplitOptions.RemoveEmptyEntries);
        int each = App.Asked("towers", 0);
        if (orders.Length + each > 0) game.Sim.DevGiveGold(Plenty);
        foreach (string order in orders) Build(order.Split(':'));
        bool hasRoom = true;
        for (int i = 0; i < each && hasRoom; i++)
        {
            hasRoom = false;
            for (int kind = 0; kind < game.Sim.Cfg.towers.Length; kind++) hasRoom |= BuildNear(x, y, kind);
        }
    }

    void Build(string[] order)
    {
        QVSim sim = game.Sim;
        int kind = QVValidate.FindTower(sim.Cfg, order[0]);
        bool built = order.Length >= 3 && Cell($"{order[1]}:{order[2]}") is { } cell && sim.Build(kind, cell.X, cell.Y);
        if (built && order.Length > 3) built = sim.SetPerk(sim.Towers.Count - 1, order[3]);
        if (!built) Log.Warn($"[StagedBattle] \"{string.Join(':', order)}\" cannot be built");
    }

    /// <summary>On the nearest cell that suits it, with some air around it if possible. False: no cell does.</summary>
    bool BuildNear(int x, int y, int kind)
    {
        QVSim sim = game.Sim;
        IEnumerable<(int Col, int Row)> cells =
            from row in Enumerable.Range(0, sim.Cfg.gridRows)
            from col in Enumerable.Range(0, sim.Cfg.gridCols)
            where sim.CanBuildAt(col, row, kind)
            orderby IsCrowded(col, row), (col - x) * (col - x) + (row - y) * (row - y)
            select (col, row);
        foreach ((int col, int row) in cells) return sim.Build(kind, col, row);
        return false;

        bool IsCrowded(int col, int row)
        {
            int side = sim.FootprintOfDef(kind);
            for (int i = -1; i <= side; i++)
                for (int k = -1; k <= side; k++)
                    if (sim.TowerIndexAt(col + i, row + k) >= 0) return true;
            return false;
        }
    }

    /// <summary>Steps the battle itself, so that the waves before take no real time.</summary>
    void PlayTo(int wave, float seconds)
    {
        QVSim sim = game.Sim;
        sim.DevGiveLives(Plenty);
        double since = 0;
        while (!sim.IsOver && (sim.Phase != QVPhase.Wave || sim.CurrentWaveNumber < wave || since < seconds))
        {
            sim.StartNextWave();
            sim.Tick(BattleSteps.SimStep);
            if (sim.CurrentWaveNumber >= wave) since += BattleSteps.SimStep;
        }
    }

    static (int X, int Y)? Cell(string text) =>
        text.Split(':') is [var x, var y] && int.TryParse(x, out int col) && int.TryParse(y, out int row) ? (col, row) : null;
}
