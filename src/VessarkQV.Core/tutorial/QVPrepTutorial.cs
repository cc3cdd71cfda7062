using static VessarkQV.Core.QVPrepTutorialStep;

namespace VessarkQV.Core;

/// <summary>
/// Coaches the preparations for the first three levels: what to unlock and what to pack. It keeps no plan: <see cref="Sync"/> finds the
/// step anew in the player's progress. It changes nothing: the screens show the step and grant the experience that is missing.
/// </summary>
public sealed partial class QVPrepTutorial(string? levelId)
{
    public const string FirstLevelId = QVTutorial.TutorialLevelId;
    public const string SecondLevelId = QVTutorial.Tutorial2LevelId;
    public const string ThirdLevelId = QVTutorial.Tutorial3LevelId;

    public string? LevelId => levelId;

    /// <summary>The tower selected in the arsenal; the screens set it.</summary>
    public string PickedTowerId { get; set; } = "";

    // --- The step, with text keys for the prep screen and the arsenal, and what they point at
    Row row;
    public QVPrepTutorialStep Step => row.Step;
    public string? HintId => row.HintId;
    public string? ArsenalHintId => row.ArsenalHintId;
    public string FocusTowerId => row.TowerId ?? "";
    public string FocusPerkId => WantsLevy ? LevyPerkId : "";
    public int FocusSlot { get; private set; } = -1;
    public bool ShowsCarrySwipe { get; private set; }

    /// <summary>Stays until <see cref="Reset"/>.</summary>
    public bool Completed { get; private set; }

    /// <summary>Experience that the screens have to grant, so that the player can go on.</summary>
    public int XpShortfall { get; private set; }

    public bool BlocksMarch => row.BlocksMarch;
    public string? MarchBlockedHintId => Step switch
    {
        None or March => null,
        CarryHouse or CarryArrow => "tut.marchNeedsStarters",
        SelectHouse or UnlockLevy => "tut.marchNeedsLevy",
        _ => "tut.marchNeedsCatapult",
    };

    /// <summary>The level's scene waits to be played.</summary>
    public bool DialoguePending { get; private set; }

    public void QueueDialogue() => DialoguePending = true;

    public void AcknowledgeDialogue() => DialoguePending = false;

    public static bool AppliesTo(QVLevelDef? level, bool endless) => QVTutorial.AppliesTo(level, endless);

    public static bool ShouldRun(QVLevelDef? level, bool endless, bool completed) => QVTutorial.ShouldRun(level, endless, completed);

    /// <summary>After every change of the progress and of the tower that is picked.</summary>
    public void Sync(QVConfigData? cfg, QVMetaProgress? meta)
    {
        row = cfg == null || meta == null ? default : FindRow(cfg, meta);
        Completed |= Step == March;
        XpShortfall = Math.Max(row.XpNeeded - (meta?.XpAvailable ?? 0), 0);
        FocusSlot = Step == BuySlot ? meta!.CheapestLockedSlot(cfg) : -1;
        ShowsCarrySwipe = Step == CarryCatapult && meta!.HasFreeSlot(cfg);
    }

    public void Reset()
    {
        Sync(null, null);
        Completed = DialoguePending = false;
    }
}
