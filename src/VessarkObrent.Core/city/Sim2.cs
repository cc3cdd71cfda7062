namespace VessarkObrent.Core;

/// <summary>
/// The city, its purse and the waves against it. It draws nothing, reads no clock and rolls no dice, so the same steps and actions always
/// give the same city, to the last bit. A refused operation returns false, 0, -1 or null and changes nothing.
/// All state stands in this file; the other files of the class hold its operations, one concern each.
/// </summary>
public sealed partial class Sim2
{
    /// <summary>Distances and times that differ by less are equal.</summary>
    const double Slack = 1e-9;

    public ObrentConfigData Cfg { get; }

    /// <summary>Towers help their neighbours. Call <see cref="RecomputeSynergy"/> after a change.</summary>
    public bool SynergyEnabled;

    /// <summary>Damage outlasts a segment, and plunderers carry gold.</summary>
    public bool PersistDamage;
    public int Gold { get; private set; }

    /// <summary>Seconds of battle; it stands still between waves.</summary>
    public double Time { get; private set; }

    // --- What is on the board. Earlier ones win every tie, so the order is part of the rules
    /// <summary>Standing or in ruins, in the order of building.</summary>
    public List<Building2> Buildings { get; } = [];

    /// <summary>In the order of spawning.</summary>
    public List<Enemy2> Enemies { get; } = [];
    public int Cols { get; private set; }
    public int Rows { get; private set; }

    /// <summary>Where enemies come in: north, south, west, east.</summary>
    public (double X, double Y)[] GatePos { get; } = new (double, double)[4];

    // --- How far the city has come
    /// <summary>1 or 2.</summary>
    public int Era { get; private set; } = 1;
    public int SenateLevel { get; private set; } = 1;
    public bool SenateDown { get; private set; }

    /// <summary>How often the senate has fallen.</summary>
    public int EpochRegressions { get; private set; }
    public Phase Phase { get; private set; }

    /// <summary>The running or last wave; 0 before the first.</summary>
    public int CurrentWave { get; private set; }
    public int NextWave { get; private set; } = 1;
    public int SegmentsSurvived { get; private set; }

    /// <summary>The last step closed a segment.</summary>
    public bool SegmentJustClosed { get; private set; }
    public int LastSegmentCloseWave { get; private set; }
    int segWaveRewardAccum, segBountyAccum;
    public int LastSegmentWaveReward { get; private set; }
    public int LastSegmentBounty { get; private set; }

    // --- What happened in the last step; the next one empties these lists
    public List<Shot2> ShotsThisTick { get; } = [];
    public List<BuildingHit2> BuildingHitsThisTick { get; } = [];

    // --- Events, raised in the middle of the operation that causes them
    /// <summary>A plunderer left the city with so much gold.</summary>
    public event Action<int>? PlunderLost;

    /// <summary>A plunderer died with so much gold in its bag.</summary>
    public event Action<int>? PlunderSaved;
    public event Action<int>? EconomyIncome;

    /// <summary>A wave is over, and so much of its reward found room.</summary>
    public event Action<int>? WaveRewarded;

    /// <summary>So much gold found no room.</summary>
    public event Action<int>? GoldOverflow;
    public event Action? Era2Unlocked;

    /// <summary>All gold that found no room.</summary>
    public int GoldWasted { get; private set; }

    // --- The running wave
    double waveTime, nextSpawnAt;

    /// <summary>All enemies of the wave, made when it starts: no step allocates. The first <see cref="spawned"/> have come in.</summary>
    readonly List<(Enemy2 Enemy, int Gate)> queue = [];
    int spawned, nextSpawnId;

    /// <summary>The gold when the wave began, and how much plunderers have put into their bags since.</summary>
    int waveGoldStart, waveGrabbed;

    /// <summary>Income that does not make a whole gold piece yet.</summary>
    double goldCarry;

    /// <summary>Era 2 begins when the wave is over.</summary>
    bool era2Pending;

    /// <summary>A segment was closed between two steps: the next one reports it.</summary>
    bool segmentSkipped;

    public bool WaveActive => Phase == Phase.Wave;
    public int LastSegmentTotalReward => LastSegmentWaveReward + LastSegmentBounty;

    /// <summary>An empty board of era 1: <see cref="AddInitialCity"/> founds a new city on it.</summary>
    public Sim2(ObrentConfigData cfg, bool synergy, bool persistDamage, int startGold)
    {
        Cfg = cfg;
        SynergyEnabled = synergy;
        PersistDamage = persistDamage;
        Gold = startGold;
        SizeBoard(cfg.gridColsEra1, cfg.gridRowsEra1);
    }

    /// <summary>One step of so many seconds. The order is part of the rules.</summary>
    public void Tick(double dt)
    {
        ShotsThisTick.Clear();
        BuildingHitsThisTick.Clear();
        SegmentJustClosed = segmentSkipped;
        segmentSkipped = false;

        EngineTick(dt);
        TickRepairs(dt);
        if (Phase == Phase.Build) return;

        Time += dt;
        waveTime += dt;
        SpawnDueEnemies();
        for (int i = 0; i < Enemies.Count; i++)
            if (Enemies[i].alive) StepEnemy(Enemies[i], dt);
        foreach (Building2 building in Buildings)
            if (building.IsTower && building.Alive) StepTower(building, dt);
        Enemies.RemoveAll(static enemy => !enemy.alive);
        EndWaveWhenOver();
    }
}
