namespace VessarkQV.Game;

/// <summary>Everything that stops the battle's clock or changes its speed, in one factor on the frame's time.</summary>
sealed class BattlePace(Battle battle, Selection selection, TowerDrag drag, Coaching coaching)
{
    const int FastForwardSpeed = 3;
    const float AuditSlowMo = 0.08f;

    /// <summary>Waves completed before the one that the player has paused; -1: none. The pause ends with its wave.</summary>
    int pausedWaveIndex = -1;

    public int UserSpeed { get; set; } = 1;

    /// <summary>A developer's factor on top; below 0 it counts as 0.</summary>
    public float DevSpeed { get; set; } = 1;
    public bool FastForwardOn { get; private set; }
    public bool MenuPaused { get; private set; }
    public bool InfoPaused { get; private set; }

    /// <summary>No screen shows the battle, so it stands still.</summary>
    public bool BattleHidden { get; set; }

    /// <summary>The player does not see the battle, which must not be lost meanwhile.</summary>
    public bool PlayerAway { get; set; }

    /// <summary>Slow enough to see shots fly.</summary>
    public bool HoldProjectilesForAudit { get; set; }

    public bool WaveRunning => battle.Sim.Phase == QVPhase.Wave;

    /// <summary>The battle waits while the player carries a tower or has one selected.</summary>
    public bool AutoPaused => drag.IsActive || selection.HasTower;
    public bool WavePaused => WaveRunning && pausedWaveIndex == battle.Sim.WavesCompleted;
    public bool IsPaused => IsHeld || UserSpeed == 0 || DevSpeed <= 0;
    public bool HurryAvailable => WaveRunning && !IsPaused;

    bool IsHeld => AutoPaused || WavePaused || MenuPaused || InfoPaused || coaching.HoldsClock || BattleHidden || PlayerAway;

    public float Scale
    {
        get
        {
            int speed = IsHeld ? 0 : (FastForwardOn ? FastForwardSpeed : 1) * UserSpeed;
            return speed * MathF.Max(DevSpeed, 0) * (HoldProjectilesForAudit ? AuditSlowMo : 1);
        }
    }

    public void Begin()
    {
        pausedWaveIndex = -1;
        SetFastForward(false);
        HoldProjectilesForAudit = false;
    }

    /// <summary>False: no wave runs that could be paused.</summary>
    public bool ToggleWavePause()
    {
        if (!WaveRunning) return false;
        pausedWaveIndex = WavePaused ? -1 : battle.Sim.WavesCompleted;
        Note(WavePaused ? "pause_wave" : "resume_wave");
        return true;
    }

    public void SetMenuPaused(bool paused)
    {
        if (paused == MenuPaused) return;
        MenuPaused = paused;
        Note(paused ? "pause_menu" : "resume_menu");
    }

    public void SetInfoPaused(bool paused)
    {
        if (paused == InfoPaused) return;
        InfoPaused = paused;
        Note(paused ? "pause_info" : "resume_info");
    }

    public void SetFastForward(bool on)
    {
        if (on == FastForwardOn) return;
        FastForwardOn = on;
        QVEventLog.Emit(battle.Sim, "action", ("act", "fast_forward"), ("ok", true), ("on", on));
    }

    void Note(string act) => QVEventLog.Emit(battle.Sim, "action", ("act", act), ("ok", true));
}
