namespace VessarkQV.Game;

/// <summary>Chooses the music by what goes on: where the player is, which enemies are on the board, and for how long.</summary>
/// <param name="flow">Null: a battle without menus.</param>
sealed class BattleMusic(QVGame game, QVFlow? flow) : Component
{
    const string Menu = "menu", Ship = "ship";

    /// <summary>Enemies that make a crowd, and fewer than which end it, if that lasts for so many seconds.</summary>
    const int CrowdEnter = 12, CrowdExit = 5;
    const float CrowdEnterSeconds = 1.5f, CrowdExitSeconds = 2;

    const float ShipCueSeconds = 12, FinalIntroSeconds = 8;

    /// <summary>Share of the usual volume during a dialogue.</summary>
    const float DialogueLevel = 0.45f;

    MusicAudit? audit;
    QVSim? sim;

    // Since when there is a crowd, there are few enemies, the last wave runs; infinite: it is not so. Pauses do not stop this clock.
    float crowdedSince, clearSince, finalSince;
    bool hadShips;

    protected override void Added()
    {
        game.Stepped += Choose;
        if (MusicAudit.IsRequested) audit = Node.Add(new MusicAudit(game));
    }

    protected override void Destroyed() => game.Stepped -= Choose;

    void Choose()
    {
        string? track = Menu;
        if (flow is { LeavingBattle: false }) sim = null;
        else
        {
            if (sim != game.Sim) Begin(game.Sim);
            track = Observe(game.Sim, (float)Clock.Now).Track;
        }
        audit?.Note(track);
        QVAudio.Music.Want(track, flow?.Current == QVFlow.State.Dialogue ? DialogueLevel : 1);
    }

    void Begin(QVSim battle)
    {
        sim = battle;
        crowdedSince = clearSince = finalSince = float.PositiveInfinity;
        hadShips = false;
        QVAudio.Music.BeginBattle();
    }

    MusicMoment Observe(QVSim battle, float now)
    {
        (int alive, bool ships, bool boss) = Count(battle);
        bool final = battle.Phase == QVPhase.Wave && battle.CurrentWaveNumber == battle.WavesTotal;
        finalSince = Since(final, finalSince, now);
        crowdedSince = Since(alive >= CrowdEnter, crowdedSince, now);
        clearSince = Since(alive < CrowdExit, clearSince, now);

        QVMusicPacing pacing = QVAudio.Music.Pacing;
        ships |= ShipIsDue(battle);
        if (ships && !hadShips && !final && !boss) pacing.TryCue(Ship, now, ShipCueSeconds);
        hadShips = ships;
        pacing.ObserveCrowd(now - crowdedSince >= CrowdEnterSeconds, now - clearSince >= CrowdExitSeconds, final || boss, now);

        return new MusicMoment
        {
            Level = game.LevelIndex,
            IsNight = QVNightSceneEffect.MoodFor(game) == QVSceneMood.Night,
            Rains = QVRainSceneEffect.RainingNow(game),
            Cue = pacing.CueAt(now),
            IsFinal = final,
            FinalBegins = final && now - finalSince < FinalIntroSeconds,
            HasBoss = boss,
            IsOver = battle.IsOver,
        };
    }

    static (int Alive, bool Ships, bool Boss) Count(QVSim battle)
    {
        int alive = 0;
        bool ships = false, boss = false;
        foreach (QVEnemy enemy in battle.Enemies)
        {
            if (!enemy.alive) continue;
            alive++;
            ships |= enemy.isShip;
            boss |= battle.Cfg.enemies[enemy.defIndex].id == "boss";
        }
        return (alive, ships, boss);
    }

    /// <summary>A ship comes so soon that its music has to begin now.</summary>
    bool ShipIsDue(QVSim battle) =>
        game.ClockScale > 0 && battle.ScheduledShipInSeconds / game.ClockScale <= QVAudio.Music.SecondsToFadeOut + 1;

    static float Since(bool isSo, float before, float now) => isSo ? Math.Min(before, now) : float.PositiveInfinity;
}
