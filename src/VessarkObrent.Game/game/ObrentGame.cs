namespace VessarkObrent.Game;

/// <summary>
/// Runs the city: feeds it steps of equal length, keeps it saved, and does what the player asks for. Read <see cref="Sim"/> anew each
/// time, since a reset replaces it.
/// </summary>
public sealed class ObrentGame : Component
{
    /// <summary>Seconds. Single precision is part of the rules: six of them are longer than a tenth.</summary>
    public const float SimStep = 1f / 60;

    /// <summary>The most steps in one frame. What remains of a longer pause is dropped.</summary>
    const int MostSteps = 480;

    const float SaveSeconds = 5;

    readonly bool isSaved;
    readonly CityCamera camera = new();
    readonly Interval autosave = new(SaveSeconds);

    /// <summary>Seconds that have passed, but not in the city yet.</summary>
    double accum;
    Phase lastSavedPhase;

    /// <summary>The player does not see the city.</summary>
    bool playerAway;

    /// <summary>Length of an absence whose gold is not collected yet.</summary>
    long heldMs;

    public Sim2 Sim { get; private set; }

    /// <summary>The player's choice: 1 or 2.</summary>
    public int UserSpeed = 1;

    /// <summary>The developer's speed, which multiplies the player's.</summary>
    public float DevSpeed = 1;

    /// <summary>A window lies over the board: whatever the player should not miss there waits until it is closed.</summary>
    public bool IsCovered;

    /// <summary>False for developers, whose panel lies over the gold that is offered: the city lives on behind both.</summary>
    public bool WaitsForCollect = true;

    /// <summary>The gift to a new city has been collected.</summary>
    public bool FirstOpenDone { get; private set; }

    public bool HasSelection { get; private set; }
    public int SelX { get; private set; }
    public int SelY { get; private set; }

    /// <summary>Unix milliseconds: from here on the gold of an absence is counted.</summary>
    public long HarvestAnchorMs { get; private set; }

    public event Action? SelectionChanged;

    /// <summary>The gold that the farm gave, and its cell.</summary>
    public event Action<int, int, int>? FarmTapped;

    /// <summary>There is a new city in <see cref="Sim"/>; listen to that one.</summary>
    public event Action? GameReset;

    /// <summary>Something was built or sold, or the city has grown.</summary>
    public event Action? BoardDirty;
    public event Action? SegmentClosed;

    /// <summary>
    /// The machine has slept in the middle of the game. What the city earned meanwhile must be offered now: the save that follows ends the
    /// absence.
    /// </summary>
    public event Action? Returned;

    /// <param name="isSaved">False for a city that was only staged: the player's own stays as it is.</param>
    public ObrentGame(Sim2 sim, long harvestAnchorMs, bool firstOpenDone, bool isSaved = true)
    {
        this.isSaved = isSaved;
        Sim = sim;
        HarvestAnchorMs = harvestAnchorMs;
        FirstOpenDone = firstOpenDone;
        lastSavedPhase = sim.Phase;
        sim.Era2Unlocked += OnEra2;
        FitCamera();
    }

    /// <summary>
    /// Seconds in the city for each second of the player's, at least 0. A new city waits for its first gold, for which its treasury has to
    /// keep room. No battle goes on behind a minimised window, nor under the gold of an absence.
    /// </summary>
    public float Speed => IsStill ? 0 : UserSpeed * Math.Max(DevSpeed, 0);

    bool IsStill => WaitsForCollect && (!FirstOpenDone || Sim.WaveActive && heldMs > 0) || Sim.WaveActive && playerAway;

    protected override void Frame()
    {
        camera.Tick(Sim, IsCovered ? 0 : Clock.Delta);
        if (WasAway)
        {
            Returned?.Invoke();
            SaveNow();
        }
        if (RunSteps())
        {
            SaveNow();
            SegmentClosed?.Invoke();
        }
        else if (Sim.Phase != lastSavedPhase) SaveNow();
        if (autosave.Due(Clock.Delta)) SaveNow();
        if (BoardTaps.Next(Sim, out (int X, int Y)? cell)) HandleClick(cell);
    }

    protected override void Away(bool away)
    {
        playerAway = away;
        if (away) SaveNow();
    }

    protected override void Focus(bool has)
    {
        if (!has) SaveNow();
    }

    protected override void Quitting() => SaveNow();

    /// <summary>True: the last step closed a segment, and time stands until the next frame.</summary>
    bool RunSteps()
    {
        accum += Clock.Delta * Speed;
        int steps = 0;
        for (; accum >= SimStep && steps < MostSteps; steps++)
        {
            Sim.Tick(SimStep);
            accum -= SimStep;
            if (!Sim.SegmentJustClosed) continue;
            accum = 0;
            return true;
        }
        if (steps == MostSteps) accum = 0;
        return false;
    }

    /// <param name="cell">Null: beside the city.</param>
    void HandleClick((int X, int Y)? cell)
    {
        if (cell is not var (x, y))
        {
            ClearSelection();
            return;
        }

        if (Sim.OccupantAlive(x, y) is { kind: BKind.Farm } farm)
        {
            FarmTapped?.Invoke(Sim.ClickFarm(farm), x, y);
            if (HasSelection && (SelX, SelY) == (x, y)) return;
        }
        Select(x, y);
    }

    public void Select(int x, int y)
    {
        HasSelection = true;
        SelX = x;
        SelY = y;
        SelectionChanged?.Invoke();
    }

    public void ClearSelection()
    {
        if (!HasSelection) return;
        HasSelection = false;
        SelectionChanged?.Invoke();
    }

    public bool TryBuild(BKind kind, int x, int y)
    {
        if (!Sim.Build(kind, x, y)) return false;
        BoardDirty?.Invoke();
        SaveNow();
        return true;
    }

    /// <summary>What it paid; -1: there is nothing that can be sold.</summary>
    public int TrySell(int x, int y)
    {
        if (Sim.OccupantAny(x, y) is not { } building || Sim.Sell(building) is not (>= 0 and var refund)) return -1;
        BoardDirty?.Invoke();
        SaveNow();
        return refund;
    }

    /// <summary>Never below 0, however the machine's clock was set.</summary>
    public long MsSinceHarvest => Math.Max(0, ObrentSaveIO.NowMs - HarvestAnchorMs);

    /// <summary>
    /// The last save is older than any can be while the game runs, so the machine has slept: the city has earned something that is not in
    /// its treasury yet. Before the first gift is taken there is nothing to come back to.
    /// </summary>
    bool WasAway => isSaved && FirstOpenDone && MsSinceHarvest - heldMs > 2000 * SaveSeconds;

    /// <summary>
    /// The gold of an absence is offered to the player. Until <see cref="CollectHarvest"/> every save remembers the absence, so that the
    /// gold is offered again when the game is closed before.
    /// </summary>
    public void HoldHarvest() => heldMs = MsSinceHarvest;

    public void CollectHarvest(int amount)
    {
        heldMs = 0;
        Sim.GrantGold(amount);
        SaveNow();
    }

    public void MarkFirstOpenDone() => FirstOpenDone = true;

    public void SaveNow()
    {
        autosave.Restart();
        HarvestAnchorMs = ObrentSaveIO.NowMs - heldMs;
        lastSavedPhase = Sim.Phase;
        if (isSaved) ObrentSaveIO.SaveRaw(ObrentSave.ToJson(Sim.ToSave(HarvestAnchorMs, FirstOpenDone)));
    }

    /// <summary>The saved city is gone, and a new one begins with the numbers now in force.</summary>
    public void ResetRun()
    {
        Sim.Era2Unlocked -= OnEra2;
        if (isSaved) ObrentSaveIO.Delete();
        ObrentConfigData numbers = ObrentConfig.Data;
        Sim = new Sim2(numbers, numbers.synergyEnabled, numbers.persistDamage, 0);
        Sim.AddInitialCity();
        Sim.Era2Unlocked += OnEra2;
        FirstOpenDone = false;
        HarvestAnchorMs = ObrentSaveIO.NowMs;
        heldMs = 0;
        ClearSelection();
        accum = 0;
        lastSavedPhase = Sim.Phase;
        autosave.Restart();
        FitCamera();
        GameReset?.Invoke();
        BoardDirty?.Invoke();
    }

    public void FitCamera() => camera.Fit(Sim);

    /// <summary>The city has columns and rows from its upper left corner; in the world y grows upward.</summary>
    public Vector3 WorldFromGrid(double gx, double gy) => new((float)gx, (float)(Sim.Rows - gy), 0);

    public Vector3 WorldFromCellCenter(int x, int y) => WorldFromGrid(x + 0.5, y + 0.5);

    /// <summary>The city has moved to the middle of a larger board, so the chosen cell holds something else now.</summary>
    void OnEra2()
    {
        ClearSelection();
        FitCamera();
        BoardDirty?.Invoke();
    }
}
