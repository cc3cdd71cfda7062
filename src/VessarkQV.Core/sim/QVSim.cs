namespace VessarkQV.Core;

public enum QVPhase { Build, Wave, Victory, Defeat }

/// <summary>
/// The battle of one level: board, economy, towers, enemies and the wave clock. It draws nothing, reads no clock and rolls no dice,
/// so the same steps and actions always give the same battle, to the last bit. That holds only while all sums run in the written order.
/// All state stands in this file; the other files of the class hold its operations, one concern each.
/// </summary>
public sealed partial class QVSim
{
    /// <summary>Stretches into which the road is divided.</summary>
    public const int Segments = 6;

    /// <summary>A body with no more hit points than this is dead.</summary>
    const double DeadEnough = 1e-9;

    internal static readonly QVNavParams DefaultNav = new();
    internal static readonly QVCombatParams DefaultCombat = new();
    internal static readonly QVFireParams DefaultFire = new();

    // --- Numbers and score
    public QVConfigData Cfg { get; private set; }
    public QVPhase Phase { get; private set; }
    public int Gold { get; private set; }
    public int Lives { get; private set; }

    /// <summary>All gold that the battle itself brought; spending does not lower it. It becomes experience.</summary>
    public int GoldEarned { get; private set; }
    public int WavesCompleted { get; private set; }
    public int Killed { get; private set; }

    /// <summary>Seconds of battle; it stands still between waves.</summary>
    public double Time { get; private set; }

    // --- What lives on the board
    /// <summary>In the order of building; the place in this list is how actions name a tower.</summary>
    public List<QVTower> Towers { get; } = [];

    /// <summary>In the order of spawning.</summary>
    public List<QVEnemy> Enemies { get; } = [];
    public List<QVProjectile> Projectiles { get; } = [];
    public List<QVFirePatch> FirePatches { get; } = [];

    // --- What happened in the last step; the next one empties these lists
    public List<QVShot> ShotsThisTick { get; } = [];
    public List<QVHit> HitsThisTick { get; } = [];
    public List<QVYield> YieldsThisTick { get; } = [];
    public List<QVProjectileEnd> ProjectileEndsThisTick { get; } = [];

    /// <summary>Raised after every successful action of a player, also in copies of the battle: compare the first argument.</summary>
    public static event Action<QVSim, QVSimPlayerAction>? PlayerAction;

    // --- Rule plug-ins
    readonly List<ISimMechanic> mechanics = [];
    readonly List<RoadsideTarget> roadsideTargets = [];
    public IReadOnlyList<ISimMechanic> Mechanics => mechanics;
    public IReadOnlyList<RoadsideTarget> RoadsideTargets => roadsideTargets;

    // --- The board. A cell's key is x + y * gridCols
    double[] wpX = [], wpY = [], cumLen = [];

    /// <summary>What lies on each cell, by key.</summary>
    readonly Ground[] ground;
    QVBuildBlock[]? terrainBlock, plantBlock, wallBlock, obstacleBlock;
    readonly List<int> spawnCellKeys = [];
    readonly List<int> goalCellKeys = [];
    readonly List<QVBridgeDef> bridges = [];
    readonly List<int> seaSpawnCellKeys = [];
    readonly List<int> landingCellKeys = [];
    readonly List<int> shipGoalCellKeys = [];

    /// <summary>Land and sea as fields of costs towards the goal; null where nothing steers by one.</summary>
    QVNavField? nav, shipNav;

    /// <summary>By cell key the stretch of the road that it belongs to or borders; -1 elsewhere.</summary>
    readonly sbyte[] segByCell;

    /// <summary>Road cells at the beginning.</summary>
    int pathCellCount;
    public bool IsFlowNav { get; private set; }
    public double PathLength { get; private set; }
    public double SeaPathLength { get; private set; } = 1;
    public bool HasSeaRoute { get; private set; }

    /// <summary>Grows with every change of the board, so that views know when to draw it anew.</summary>
    public int RoadVersion { get; private set; }
    public int PlayX { get; private set; }
    public int PlayY { get; private set; }
    public int PlayCols { get; private set; }
    public int PlayRows { get; private set; }
    public int GoalCenterX { get; private set; } = -1;
    public int GoalCenterY { get; private set; } = -1;

    // --- The wave

    /// <summary>The kind of each body of the wave, in the order of spawning.</summary>
    int[] spawnQueue = [];
    int spawnedCount;
    double waveTime, nextSpawnAt;

    /// <summary>Wave time of the last spawn; -1 while enemies are still to come.</summary>
    double waveSpawnsDoneAt = -1;
    int killedThisWave, leakedThisWave, maxLeakedLivesCostThisWave;
    readonly List<int> leakedDefIndicesThisWave = [];
    public int LeakedThisWave => leakedThisWave;
    public int MaxLeakedLivesCostThisWave => maxLeakedLivesCostThisWave;
    public IReadOnlyList<int> LeakedDefIndicesThisWave => leakedDefIndicesThisWave;

    /// <summary>How often enemies entered each stretch of the road during this wave, and during the last one.</summary>
    public int[] SegmentPassCounts { get; } = new int[Segments];
    public int[] LastWaveSegmentPassCounts { get; } = new int[Segments];
    double goalYieldTimer;

    /// <summary>Dead carriers whose cargo appears at the end of the step.</summary>
    readonly List<Reinforcement> pendingReinforcements = [];
    int nextSpawnId, nextShotId, nextProjectileId, nextFirePatchId;

    // --- Rebuilt when needed, or scratch that is kept to spare the garbage collector
    /// <summary>By kind of enemy.</summary>
    Behavior[] behaviorByDef = [];
    readonly Dictionary<int, Mire> mireByCell = [];

    /// <summary>The living, the furthest first; of those that are level, the one that came first.</summary>
    readonly List<QVEnemy> crowdOrder = [];
    readonly List<Progress> crowdSorting = [];

    /// <summary>For each of them the speed it wants, the lane it had before the step, and what the field asks of it.</summary>
    readonly List<double> crowdWant = [], crowdLat0 = [];
    readonly List<Course> crowdCourses = [];

    /// <summary>Filled anew by each rule that searches for neighbours, with the bodies that it searches.</summary>
    readonly Places places = new();

    /// <summary>The walkers around another one, by cell; a later enemy has the smaller number.</summary>
    readonly List<(int Cell, int Recent)> company = [];

    /// <summary>How often an enemy was kept from walking into another.</summary>
    public int CrowdCapHits { get; private set; }
    readonly List<(double Along, QVEnemy Enemy)> pierceOrder = [];

    /// <summary>Projectiles whose flight is over, for reuse: a battle shoots many times a second.</summary>
    readonly Stack<QVProjectile> spentProjectiles = [];

    public int WavesTotal => Cfg.waves.Length;

    /// <summary>Counted from 1; after a victory it stays at the last one.</summary>
    public int CurrentWaveNumber => Phase == QVPhase.Wave ? WavesCompleted + 1 : Math.Min(WavesCompleted + 1, WavesTotal);

    /// <summary>Throws the message of the first rule that the numbers break. Mechanics are attached afterwards.</summary>
    public QVSim(QVConfigData cfg)
    {
        QVValidate.Validate(cfg);
        Cfg = cfg;
        Gold = cfg.startGold;
        Lives = cfg.startLives;
        ground = new Ground[cfg.gridCols * cfg.gridRows];
        segByCell = new sbyte[ground.Length];
        LayWaypoints();
        LaySurfaces();
        LayPlayArea();
        LayRoad();
        LayEntrancesAndGoal();
        LayBridges();
        LayLandNav();
        LaySea();
        PlaceAuthoredBuildings();
        RebuildBehaviorCache();
    }

    /// <summary>
    /// A copy for forecasts: with the same steps and actions it goes on like this battle, and never changes it. Entrances and goal stand
    /// where the numbers have them, also when they were moved since.
    /// </summary>
    public QVSim Clone() => new(this);

    /// <summary>Every field above has its place here, unless the numbers decide it or each step makes it anew.</summary>
    QVSim(QVSim source) : this(source.Cfg)
    {
        Phase = source.Phase;
        Gold = source.Gold;
        Lives = source.Lives;
        GoldEarned = source.GoldEarned;
        WavesCompleted = source.WavesCompleted;
        Killed = source.Killed;
        Time = source.Time;

        // Buildings that the numbers place may have been sold.
        Towers.Clear();
        foreach (QVTower tower in source.Towers) Towers.Add(tower.Copy());
        foreach (QVEnemy enemy in source.Enemies) Enemies.Add(enemy.Copy());
        foreach (QVProjectile projectile in source.Projectiles) Projectiles.Add(projectile.Copy());
        foreach (QVFirePatch patch in source.FirePatches) FirePatches.Add(patch.Copy());
        foreach (ISimMechanic mechanic in source.mechanics) mechanics.Add(mechanic.CloneForForecast());
        roadsideTargets.AddRange(source.roadsideTargets);
        TakeBoardEdits(source);

        spawnQueue = source.spawnQueue;
        spawnedCount = source.spawnedCount;
        waveTime = source.waveTime;
        nextSpawnAt = source.nextSpawnAt;
        waveSpawnsDoneAt = source.waveSpawnsDoneAt;
        killedThisWave = source.killedThisWave;
        leakedThisWave = source.leakedThisWave;
        maxLeakedLivesCostThisWave = source.maxLeakedLivesCostThisWave;
        leakedDefIndicesThisWave.AddRange(source.leakedDefIndicesThisWave);
        source.SegmentPassCounts.CopyTo(SegmentPassCounts, 0);
        source.LastWaveSegmentPassCounts.CopyTo(LastWaveSegmentPassCounts, 0);
        goalYieldTimer = source.goalYieldTimer;
        pendingReinforcements.AddRange(source.pendingReinforcements);
        nextSpawnId = source.nextSpawnId;
        nextShotId = source.nextShotId;
        nextProjectileId = source.nextProjectileId;
        nextFirePatchId = source.nextFirePatchId;
    }

    readonly record struct Reinforcement(int DefIndex, double X, double Y, bool DebugSpawn, int SpawnWave);

    /// <summary>What an enemy does to the buildings beside its way.</summary>
    enum Behavior : byte { WalksOn, Bites, Shoots }

    [Flags]
    enum Ground : byte
    {
        None = 0,
        Road = 1,

        /// <summary>Painted as road; enemies do not walk there.</summary>
        PaintedRoad = 2,
        Bridge = 4,
        SeaLane = 8,
        WalkSurface = Road | Bridge,
    }
}
