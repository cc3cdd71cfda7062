using static VessarkQV.Core.QVTutorialStep;

namespace VessarkQV.Core;

/// <summary>
/// Teaches the first three levels while they are played. It keeps no plan: <see cref="Sync"/> finds the step anew in the battle as it is,
/// so the advice fits whatever the player has done. It changes nothing: the driver grants gold and stops the clock, the HUD shows the rest.
/// </summary>
public sealed partial class QVTutorial
{
    public const string TutorialLevelId = "palatine", Tutorial2LevelId = "capitoline", Tutorial3LevelId = "ostia";

    // --- Set by the callers
    public string? LevelId { get; set; }
    public bool NightRuleRead { get; set; }
    public bool MapZoomed { get; set; }
    public bool MapPanned { get; set; }

    // --- The step, and how far the player is
    Row row;
    public QVTutorialStep Step => row.Step;

    /// <summary>A text key; <see cref="Want"/> is its argument.</summary>
    public string? HintId => row.HintId;
    public int Have => row.Have;
    public int Want => row.Want;

    /// <summary>Where the counter begins: of 4 towers, 3 may be there from earlier steps.</summary>
    public int Baseline => row.Baseline;

    /// <summary>No lesson lists tasks so far.</summary>
    public IReadOnlyList<QVTutorialTask> Tasks => [];

    /// <summary>Over all steps; stays until <see cref="Reset"/>.</summary>
    public bool Completed { get; private set; }

    // --- What the player is shown and may touch meanwhile
    readonly List<(int X, int Y)> requiredCells = [];

    /// <summary>Where to build, or which tower to choose; none: anywhere.</summary>
    public IReadOnlyList<(int X, int Y)> RequiredCells => requiredCells;
    public int RequiredCellX => requiredCells.Count > 0 ? requiredCells[0].X : -1;
    public int RequiredCellY => requiredCells.Count > 0 ? requiredCells[0].Y : -1;

    /// <summary>The side of the tower that belongs on each of them.</summary>
    public int RequiredFootprint { get; private set; } = 1;

    /// <summary>The slot of the tray to point at, or -1.</summary>
    public int HighlightSlot => row.Ware?.Slot ?? -1;

    /// <summary>A bit for each slot of the tray that may be used.</summary>
    public int AllowedSlotMask => HighlightSlot < 0 ? 0 : 1 << HighlightSlot;
    public bool DimOtherCards => Step is not (None or Launch or ReadNightRule);
    public bool HidesTray => Step is LookCloser or LookAround;
    public QVStatusRule HighlightStatus => BlocksScreen ? QVStatusRule.Night : QVStatusRule.None;
    public bool BlocksScreen => Step == ReadNightRule;
    public bool LocksUpgradeToRequiredCell => Step == FitLevy;

    // --- What waits for the player
    public bool BlocksPlay { get; private set; }
    public bool BlocksClock { get; private set; }

    /// <summary>Gold that the driver has to grant, so that the player can go on.</summary>
    public int GoldShortfall { get; private set; }

    public static bool AppliesTo(QVLevelDef? level, bool endless) =>
        !endless && level?.id is TutorialLevelId or Tutorial2LevelId or Tutorial3LevelId;

    public static bool ShouldRun(QVLevelDef? level, bool endless, bool completed) => !completed && AppliesTo(level, endless);

    /// <summary>At the start of every frame and after every step of the battle. The loadout is the tower in each slot.</summary>
    public void Sync(QVSim? sim, int[]? loadout, int slotsLive)
    {
        if (sim == null)
        {
            Reset();
            return;
        }
        row = FindRow(sim, loadout.AsSpan(0, Math.Min(slotsLive, loadout?.Length ?? 0)));
        Completed |= row.EndsLesson;
        MarkCells(sim);
        HoldBattle(sim);
        QueueDialogue();
    }

    void MarkCells(QVSim sim)
    {
        requiredCells.Clear();
        if (row.Cell is { } cell) requiredCells.Add(cell);
        if (row.OtherCell is { } other) requiredCells.Add(other);
        RequiredFootprint = sim.FootprintOfDef(row.Ware?.DefIndex ?? -1);
    }

    /// <summary>
    /// Before the first wave no gold is granted: a player without enough may start it. Later on the missing gold is granted.
    /// </summary>
    void HoldBattle(QVSim sim)
    {
        int missing = Math.Max((row.Ware?.Price ?? 0) - sim.Gold, 0);
        GoldShortfall = sim.WavesCompleted > 0 ? missing : 0;
        BlocksClock = sim.Phase == QVPhase.Wave && Step != None;
        BlocksPlay = sim.Phase == QVPhase.Build && Step is not (None or Launch) && missing == 0;
    }

    public bool AcceptsCell(int x, int y) => requiredCells.Count == 0 || requiredCells.Contains((x, y));

    /// <summary>For the next battle. What the callers set stays.</summary>
    public void Reset()
    {
        row = nothing;
        requiredCells.Clear();
        RequiredFootprint = 1;
        GoldShortfall = 0;
        BlocksPlay = BlocksClock = Completed = false;
        ClearPendingDialogue();
        acknowledgedDialogues.Clear();
    }
}
