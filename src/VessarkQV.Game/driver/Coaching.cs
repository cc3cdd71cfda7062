namespace VessarkQV.Game;

/// <summary>The lessons of the first levels in a running battle: grants the gold they need, holds the clock, says where to build.</summary>
sealed class Coaching(Battle battle, BoardCamera camera, CameraLessons lessons)
{
    bool completionTold;

    /// <summary>What the event log was told last.</summary>
    (QVTutorialStep Step, bool Holds)? noted;

    public QVTutorial Tutorial { get; } = new();
    public bool Enabled { get; set; }
    public bool HoldsClock => Enabled && Tutorial.BlocksClock;

    /// <summary>Once in a battle at most.</summary>
    public event Action? Completed;

    public void Choose(bool wanted)
    {
        Enabled = wanted && QVTutorial.AppliesTo(battle.Level, battle.Endless);
        Tutorial.LevelId = battle.Level?.id;
    }

    public void Begin()
    {
        Tutorial.Reset();
        lessons.Begin();
        completionTold = false;
        noted = null;
        Follow();
    }

    /// <summary>At the start of a frame, after each step of the battle, and when a dialogue was read.</summary>
    public void Follow()
    {
        if (!Enabled)
        {
            Tutorial.Reset();
            lessons.Listen(zoom: true, pan: true);
            return;
        }
        // A map that cannot be zoomed teaches nothing.
        Tutorial.MapZoomed = lessons.MapZoomedByPlayer || camera.ZoomMax - camera.ZoomMin < 0.001f;
        Tutorial.MapPanned = lessons.MapPannedByPlayer;
        Sync();
        if (Tutorial.GoldShortfall > 0)
        {
            QVEventLog.Emit(battle.Sim, "tutorial", ("act", "subsidy"), ("gold", Tutorial.GoldShortfall), ("step", Tutorial.Step));
            battle.Sim.MechAddGold(Tutorial.GoldShortfall);
            Sync();
        }
        if (QVEventLog.Active) NoteStep();
        TellCompletion();
        lessons.Listen(zoom: Tutorial.Step == QVTutorialStep.LookCloser, pan: Tutorial.Step == QVTutorialStep.LookAround);
    }

    public bool RefusesCell(int x, int y) => Enabled && !Tutorial.AcceptsCell(x, y);

    public bool RefusesUpgradeAt(int x, int y)
    {
        if (!Enabled || !Tutorial.LocksUpgradeToRequiredCell) return false;
        int tower = battle.Sim.TowerIndexAt(x, y);
        return tower < 0 || !Tutorial.AcceptsCell(battle.Sim.Towers[tower].cellX, battle.Sim.Towers[tower].cellY);
    }

    void Sync() => Tutorial.Sync(battle.Sim, battle.Loadout, QVMeta.SlotCount);

    void NoteStep()
    {
        if (noted == (Tutorial.Step, HoldsClock)) return;
        noted = (Tutorial.Step, HoldsClock);
        QVEventLog.Emit(battle.Sim, "tutorial", ("step", Tutorial.Step), ("paused", HoldsClock), ("completed", Tutorial.Completed));
    }

    void TellCompletion()
    {
        if (!Tutorial.Completed || completionTold) return;
        completionTold = true;
        Completed?.Invoke();
    }
}
