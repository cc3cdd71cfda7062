namespace VessarkQV.Game;

/// <summary>
/// Keeps the record of the level that is played, and reports it when the level is over. Meanwhile a copy is saved: if the program is
/// killed, the next start reports that copy.
/// </summary>
public sealed class QVLevelRecorder : Component
{
    const string StorageKey = "qv_level_run", PlayerActionEvent = "player_action";

    /// <summary>Seconds of play that a killed program may lose.</summary>
    const float ClockFlushSeconds = 5;

    readonly QVGame game;
    readonly Func<bool> playing;
    QVLevelRunRecord? record;
    QVSim? recordedSim;
    float sinceClockFlush;

    /// <param name="playing">Whether the player is in the battle, and not in a scene before it.</param>
    public QVLevelRecorder(QVGame game, Func<bool> playing)
    {
        this.game = game;
        this.playing = playing;
        ReportInterrupted();
    }

    public bool Recording => record != null;
    public double PlaySeconds => record?.Seconds ?? 0;
    public int ActionCount => record?.Actions.Count ?? 0;

    /// <summary>A run that is still open was interrupted.</summary>
    public void BeginLevel(string levelId, int levelIndex, bool endless)
    {
        Finish(QVLevelRunRecord.OutcomeInterrupted);
        recordedSim = game.Sim;
        record = new QVLevelRunRecord
        {
            AppVersion = App.Version,
            LevelId = levelId,
            LevelIndex = levelIndex,
            Endless = endless,
            StartedAtMs = Clock.Wall.ToUnixTimeMilliseconds(),
            Outcome = QVLevelRunRecord.OutcomeInterrupted,
        };
        Persist(record);
    }

    /// <param name="outcome">One of those in <see cref="QVLevelRunRecord"/>.</param>
    public void Finish(string outcome)
    {
        if (record is not { } finished) return;
        Snapshot(finished);
        finished.Outcome = outcome;
        finished.EndT = finished.Seconds;
        record = null;
        recordedSim = null;
        QVSaveIO.DeleteKey(StorageKey);
        QVAnalytics.TrackRaw(QVLevelRunRecord.EventName, finished.ToPropertiesJson());
    }

    protected override void Added() => QVSim.PlayerAction += OnSimAction;

    protected override void Frame()
    {
        if (record == null || game.IsPaused || !playing()) return;
        record.Seconds += Clock.Delta;
        sinceClockFlush += Clock.Delta;
        if (sinceClockFlush >= ClockFlushSeconds) Persist(record);
    }

    protected override void Destroyed() => QVSim.PlayerAction -= OnSimAction;

    static void ReportInterrupted()
    {
        string left = QVSaveIO.GetString(StorageKey, "");
        if (left == "") return;
        QVSaveIO.DeleteKey(StorageKey);
        QVAnalytics.TrackRaw(QVLevelRunRecord.EventName, left);
    }

    /// <summary>Forecasts play battles of their own, which are not recorded.</summary>
    void OnSimAction(QVSim sim, QVSimPlayerAction action)
    {
        if (record == null || sim != recordedSim) return;
        record.Add(new(record.Seconds, sim.Time, action.act, action.x, action.y, action.towerId,
            action.act == QVLevelRunRecord.ActBuild ? 0 : action.level, action.perkId, sim.CurrentWaveNumber));
        Persist(record);
        QVAnalytics.Track(PlayerActionEvent, new Dictionary<string, object?>
        {
            ["game"] = "VessarkQV",
            ["level_id"] = record.LevelId,
            ["level_index"] = record.LevelIndex,
            ["endless"] = record.Endless,
            ["act"] = action.act,
            ["tower"] = action.towerId,
            ["tower_level"] = action.level,
            ["perk"] = string.IsNullOrEmpty(action.perkId) ? null : action.perkId,
            ["x"] = action.x,
            ["y"] = action.y,
            ["wave"] = sim.CurrentWaveNumber,
            ["gold_delta"] = action.goldDelta,
            ["gold_after"] = sim.Gold,
            ["lives"] = sim.Lives,
            ["t_play"] = Math.Round(record.Seconds, 2),
            ["ts"] = Math.Round(sim.Time, 2),
        });
    }

    void Persist(QVLevelRunRecord run)
    {
        sinceClockFlush = 0;
        Snapshot(run);
        QVSaveIO.SetString(StorageKey, run.ToPropertiesJson());
    }

    void Snapshot(QVLevelRunRecord run)
    {
        if (recordedSim is not { } sim) return;
        run.Wave = sim.CurrentWaveNumber;
        run.Lives = sim.Lives;
        run.Gold = sim.Gold;
    }
}
