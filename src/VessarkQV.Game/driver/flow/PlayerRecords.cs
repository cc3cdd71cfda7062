namespace VessarkQV.Game;

/// <summary>
/// What the player has achieved: stars, experience with all that it bought, endless records, finished lessons. Only this class saves; after
/// a change of <see cref="Meta"/> elsewhere, call <see cref="SaveMeta"/>.
/// </summary>
public sealed class PlayerRecords
{
    /// <summary>The levels that teach, in the order of their lessons' marks.</summary>
    static readonly string[] teachingLevels = [QVTutorial.TutorialLevelId, QVTutorial.Tutorial2LevelId, QVTutorial.Tutorial3LevelId];

    readonly bool[] lessonMarks = new bool[teachingLevels.Length];

    public QVProgress Progress { get; private set; }
    public QVMetaProgress Meta { get; private set; }
    public QVEndlessProgress Endless { get; private set; }

    public PlayerRecords()
    {
        Load();
        // A player who has won the level of the first lesson needs none.
        if (!lessonMarks[0] && IsTaught(0)) MarkLesson(teachingLevels[0]);
        FillLoadout(always: false);
    }

    /// <summary>Erases everything but the language.</summary>
    public void Wipe()
    {
        QVProgressStore.Wipe();
        Load();
        FillLoadout(always: false);
    }

    [System.Diagnostics.CodeAnalysis.MemberNotNull(nameof(Progress), nameof(Meta), nameof(Endless))]
    void Load()
    {
        Progress = QVProgressStore.Load(QVCampaignConfig.LevelCount);
        Meta = QVProgressStore.LoadMeta();
        Endless = QVProgressStore.LoadEndless(QVCampaignConfig.LevelCount);
        lessonMarks[0] = QVProgressStore.LoadTutorialDone();
        lessonMarks[1] = QVProgressStore.LoadTutorial2Done();
        lessonMarks[2] = QVProgressStore.LoadTutorial3Done();
    }

    /// <summary>A copy in which no level is locked.</summary>
    public QVProgress WithAllOpen()
    {
        QVProgress open = new(Progress.LevelCount);
        for (int i = 0; i < open.LevelCount; i++) open.Record(i, Math.Max(1, Progress.StarsFor(i)));
        return open;
    }

    // --- What a battle brought

    /// <summary>Whether it was better than before.</summary>
    public bool RecordStars(int levelIndex, int stars)
    {
        bool improved = Progress.Record(levelIndex, stars);
        if (improved) QVProgressStore.Save(Progress);
        return improved;
    }

    /// <inheritdoc cref="RecordStars"/>
    public bool RecordEndless(int levelIndex, int kills, int waves)
    {
        bool improved = Endless.Record(levelIndex, kills, waves);
        if (improved) QVProgressStore.SaveEndless(Endless);
        return improved;
    }

    public void AddXp(int amount)
    {
        if (Meta.AddXp(amount)) SaveMeta();
    }

    /// <summary>Every level before this one gets a star, but not the last level.</summary>
    public void OpenLevelsTo(int levelIndex)
    {
        bool changed = false;
        for (int i = 0; i < Math.Min(levelIndex, Progress.LevelCount - 1); i++) changed |= Progress.Record(i, 1);
        if (changed) QVProgressStore.Save(Progress);
    }

    public void SaveMeta() => QVProgressStore.SaveMeta(Meta);

    /// <summary>Fills an empty loadout, so that a battle never begins without towers.</summary>
    /// <param name="always">Also before the first lesson, which has the player fill it himself.</param>
    public void FillLoadout(bool always)
    {
        if (Meta.EnsureNotEmpty(QVConfig.Data, seedWhenEmpty: always || KnowsLesson(teachingLevels[0]))) SaveMeta();
    }

    // --- Lessons. Every level that is not the second or third teaching one counts as the first

    /// <summary>A mark alone does not count: the level that teaches must have been won too.</summary>
    public bool KnowsLesson(string? levelId) => lessonMarks[LessonOf(levelId)] && IsTaught(LessonOf(levelId));

    public void MarkLesson(string? levelId)
    {
        int lesson = LessonOf(levelId);
        lessonMarks[lesson] = true;
        if (lesson == 0) QVProgressStore.SaveTutorialDone(true);
        else if (lesson == 1) QVProgressStore.SaveTutorial2Done(true);
        else QVProgressStore.SaveTutorial3Done(true);
    }

    static int LessonOf(string? levelId) => Math.Max(Array.IndexOf(teachingLevels, levelId), 0);

    /// <summary>The level that gives the lesson is won. Where the campaign lacks it, the one in its usual place counts.</summary>
    bool IsTaught(int lesson)
    {
        int level = QVCampaignConfig.IndexOf(teachingLevels[lesson]);
        return Progress.StarsFor(level < 0 ? lesson : level) > 0;
    }
}
