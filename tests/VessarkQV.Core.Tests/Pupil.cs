/*
 * Plays a campaign level by following QVTutorial step by step, so that a test can compare the
 * whole lesson as text. Learn repeats two moves: Listen syncs the coach with the battle and writes
 * down what it asks, then Obey does just that in Sim or on the coach. Obey relies on the state
 * that the latest Sync left in Coach, so Listen has to come first.
 */
namespace VessarkQV.Core.Tests;

/// <summary>A simulated player that does what the lesson of a level asks, and nothing else.</summary>
sealed class Pupil
{
    public readonly QVSim Sim;
    public readonly QVTutorial Coach = new();
    /// <summary>
    /// Indexes into the towers of the battle's numbers, in the order of the slots that
    /// Coach.HighlightSlot counts.
    /// </summary>
    readonly int[] tray;
    readonly bool borrows;

    /// <summary>Gold that the lesson did not leave him.</summary>
    public int Borrowed { get; private set; }

    /// <param name="shipped">With the numbers that the game ships with. What he cannot pay for, he borrows.</param>
    public Pupil(string levelId, string tray = "house arrow brazier cannon", Action<QVConfigData>? change = null, bool shipped = false)
    {
        QVLevelDef level = QVCampaignConfig.Data.levels.First(level => level.id == levelId);
        // The perks are granted before the caller's change runs, so the change has the last word
        // before the simulation is made.
        QVConfigData numbers = QVMeta.GrantAllPerks(QVCampaign.BuildConfig(shipped ? QVDefaults.Create() : TestNumbers.Battle(), level));
        change?.Invoke(numbers);
        Sim = new(numbers);
        Coach.LevelId = levelId;
        borrows = shipped;
        this.tray = [.. tray.Split(' ').Select(id => QVValidate.FindTower(numbers, id))];
    }

    /// <summary>What was asked, a line each, until the lesson ends or so many steps are done.</summary>
    public string Learn(int steps = 30)
    {
        List<string> asked = [];
        // The limit on steps ends a lesson that gets stuck; its last request then shows up again
        // and again in the text.
        while (asked.Count < steps && !Coach.Completed)
        {
            asked.Add(Listen());
            Obey();
        }
        return string.Join('\n', asked);
    }

    /// <summary>What the coach says now; missing gold is granted.</summary>
    public string Listen()
    {
        Coach.Sync(Sim, tray, tray.Length);
        List<string> said = [$"{Sim.Phase} {Sim.CurrentWaveNumber}: {Coach.Step}"];
        if (Coach.HintId != null) said.Add(Coach.HintId);
        // Progress counts from where the step began: with a baseline of 2, 3 done and 4 wanted it
        // reads 1/2.
        if (Coach.Want > 0) said.Add($"{Coach.Have - Coach.Baseline}/{Coach.Want - Coach.Baseline}");
        if (Coach.HighlightSlot >= 0) said.Add($"slot {Coach.HighlightSlot}");
        said.AddRange(Coach.RequiredCells.Select(cell => $"at {cell.X},{cell.Y}"));
        if (Coach.GoldShortfall > 0) said.Add($"with {Coach.GoldShortfall} gold");
        // This gold is part of the lesson's text and does not count as Borrowed.
        Sim.MechAddGold(Coach.GoldShortfall);
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        // The second Sync lets the coach see the new gold before its blocks are read. It is also
        // the measured one: the first has already done any work that is needed only once, so this
        // one must allocate nothing.
        Coach.Sync(Sim, tray, tray.Length);
        Assert.That(GC.GetAllocatedBytesForCurrentThread(), Is.EqualTo(allocated), "it runs in every frame");
        if (Coach.BlocksPlay) said.Add("before the wave");
        if (Coach.BlocksClock) said.Add("while time stands");
        if (Coach.Completed) said.Add("learned");
        return string.Join(", ", said);
    }

    void Obey()
    {
        switch (Coach.Step)
        {
            // The guard makes the order matter: without a request, a running wave is skipped, and
            // in any other phase the next one is started.
            case QVTutorialStep.None when Sim.Phase == QVPhase.Wave: Sim.DevSkipWave(); break;
            case QVTutorialStep.None or QVTutorialStep.Launch: Sim.StartNextWave(); break;
            case QVTutorialStep.LookCloser: Coach.MapZoomed = true; break;
            case QVTutorialStep.LookAround: Coach.MapPanned = true; break;
            case QVTutorialStep.ReadNightRule: Coach.NightRuleRead = true; break;
            case QVTutorialStep.FitLevy: Sim.SetPerk(Sim.TowerIndexAt(Coach.RequiredCellX, Coach.RequiredCellY), "levy"); break;
            // Other steps are taken as a request to build, so the coach must highlight a slot;
            // with -1 the lookup would throw.
            default: Build(tray[Coach.HighlightSlot]); break;
        }
    }

    void Build(int tower)
    {
        int missing = Sim.Cfg.towers[tower].cost - Sim.Gold;
        if (borrows && missing > 0)
        {
            Borrowed += missing;
            Sim.MechAddGold(missing);
        }
        // Cells are tried row by row, and the first that suits both the coach and the simulation
        // is taken. If none does, nothing is built and the coach will ask again.
        for (int y = 0; y < Sim.Cfg.gridRows; y++)
            for (int x = 0; x < Sim.Cfg.gridCols; x++)
                if (Coach.AcceptsCell(x, y) && Sim.Build(tower, x, y)) return;
    }
}
