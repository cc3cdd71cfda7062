namespace VessarkQV.Game;

/// <summary>
/// Drives the battle: advances it, handles pointer and camera, and reports what happened. It comes first in every frame, because all that
/// shows the battle reads it afterwards. This file is its table of contents; each concern is a class of its own.
/// </summary>
public sealed partial class QVGame : Component
{
    readonly Battle battle;
    readonly CameraLessons lessons = new();
    readonly BoardCamera camera;
    readonly Coaching coaching;
    readonly Selection selection;
    readonly TowerDrag drag;
    readonly BattlePace pace;
    readonly BattleSteps steps;
    readonly TowerPicker towers;
    readonly BoardPress press;
    readonly BoardHand hand;
    QVPhase lastPhase;

    public event Action<QVHit>? EnemyKilled;
    public event Action<QVYield>? GoldYielded;

    /// <summary>A new battle is in place: all that shows the old one starts anew.</summary>
    public event Action? GameReset;

    /// <summary>Raised after the steps of a frame, before the events about what happened in them. For the battle's sounds.</summary>
    public event Action? Stepped;

    /// <summary>True while the map editor uses the board.</summary>
    public bool InputSuspended { get; set; }

    /// <param name="experiment">Null: the game as it is.</param>
    /// <param name="developerKeys">Players would hit them too: they work only where developer tools were asked for.</param>
    public QVGame(ExperimentDef? experiment = null, bool developerKeys = false)
    {
        Experiment = experiment ?? ExperimentRegistry.Get(null);
        battle = new Battle(Experiment);
        camera = new BoardCamera(battle, lessons);
        coaching = new Coaching(battle, camera, lessons);
        selection = new Selection(battle);
        drag = new TowerDrag(battle, camera, coaching, selection);
        pace = new BattlePace(battle, selection, drag, coaching);
        steps = new BattleSteps(battle, coaching);
        towers = new TowerPicker(battle, camera, selection);
        press = new BoardPress(towers, camera, lessons, selection, pace);
        DeveloperHand developer = new(battle, camera, awake: developerKeys);
        hand = new BoardHand(battle, press, drag, new CameraGestures(camera), developer, pace);
        lastPhase = battle.Sim.Phase;
    }

    public void LoadLevel(int levelIndex, QVLevelDef? level, bool endless = false, bool tutorialEnabled = false)
    {
        battle.Choose(levelIndex, level, endless);
        coaching.Choose(tutorialEnabled);
        ResetGame();
    }

    /// <summary>The same level from the beginning.</summary>
    public void ResetGame()
    {
        TelemetrySystem.RecordRestart();
        battle.RollWeather();
        battle.Begin();
        lastPhase = battle.Sim.Phase;
        camera.Reset();
        coaching.Begin();
        selection.Clear();
        hand.LetGo();
        pace.Begin();
        steps.Begin();
        QVEventLog.Emit(battle.Sim, "action", ("act", "restart"), ("ok", true));
        GameReset?.Invoke();
    }

    protected override void Frame()
    {
        float dt = Clock.Delta;
        coaching.Follow();
        camera.Tick(dt);
        steps.Run(dt * ClockScale);
        Stepped?.Invoke();
        TellNews();
        FollowPhase();
        if (InputSuspended) drag.Cancel();
        else hand.Tick(dt);
    }

    /// <summary>Must be the first late step: drawing and conversions afterwards need the camera's final place.</summary>
    protected override void LateFrame() => camera.LateTick(Clock.Delta);

    // The finger may lift over another program, and on return the carried tower would be built.
    protected override void Focus(bool has) => hand.LetGo();

    protected override void Away(bool away)
    {
        hand.LetGo();
        pace.PlayerAway = away;
    }

    /// <summary>Listeners must not load a level: the lists are being read.</summary>
    void TellNews()
    {
        bool crit = false;
        foreach (QVHit hit in steps.Hits)
        {
            crit |= hit.crit;
            if (hit.killed) EnemyKilled?.Invoke(hit);
        }
        foreach (QVYield paid in steps.Yields) GoldYielded?.Invoke(paid);
        if (crit) camera.Kick(1);
    }

    void FollowPhase()
    {
        QVSim sim = battle.Sim;
        if (sim.Phase != lastPhase)
        {
            QVEventLog.Emit(sim, "phase", ("from", lastPhase), ("to", sim.Phase), ("leaked_wave", sim.LeakedThisWave));
            lastPhase = sim.Phase;
            if (sim.Phase == QVPhase.Defeat) TelemetrySystem.RecordResult("loss", sim.CurrentWaveNumber, Clock.Wall.UtcDateTime);
            if (sim.Phase == QVPhase.Victory) TelemetrySystem.RecordResult("win", sim.WavesTotal, Clock.Wall.UtcDateTime);
        }
        if (sim.Phase != QVPhase.Wave) pace.SetFastForward(false);
    }
}
