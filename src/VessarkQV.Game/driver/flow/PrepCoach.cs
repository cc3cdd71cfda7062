namespace VessarkQV.Game;

/// <summary>Teaches how to prepare for the first three levels: gives the experience that a lesson costs, and starts its dialogue.</summary>
sealed class PrepCoach
{
    readonly QVCampaignUI screens;
    readonly PlayerRecords records;
    readonly ScriptedScenes scenes;
    QVLevelDef? level;
    QVPrepTutorial? lesson;

    public PrepCoach(QVCampaignUI screens, PlayerRecords records, ScriptedScenes scenes)
    {
        this.screens = screens;
        this.records = records;
        this.scenes = scenes;
        screens.ArsenalOpened += ExplainThirdLesson;
    }

    /// <summary>Before the prep page of the level is shown.</summary>
    /// <param name="level">Null: there is nothing to teach.</param>
    public void Arm(QVLevelDef? level)
    {
        this.level = level;
        lesson = LessonFor(level);
        screens.SetPrepTutorial(lesson);
    }

    /// <summary>Once the page is there. The third lesson begins when the player opens the arsenal himself.</summary>
    public void Speak()
    {
        if (lesson is not { DialoguePending: true, LevelId: not QVPrepTutorial.ThirdLevelId }) return;
        if (QVPrepDialogue.For(lesson.LevelId) is not { Length: > 0 } lines) return;
        lesson.AcknowledgeDialogue();
        screens.OpenArsenalScreen();
        scenes.Play(lines, screens.RefreshPrepInPlace, overCurrentScreen: true);
    }

    QVPrepTutorial? LessonFor(QVLevelDef? level)
    {
        if (!QVPrepTutorial.ShouldRun(level, endless: false, records.KnowsLesson(level?.id))) return null;
        QVPrepTutorial lesson = new(level?.id);
        lesson.Sync(QVConfig.Data, records.Meta);
        if (lesson.XpShortfall > 0)
        {
            records.AddXp(lesson.XpShortfall);
            lesson.Sync(QVConfig.Data, records.Meta);
        }
        if (lesson.Completed) return null;
        lesson.QueueDialogue();
        return lesson;
    }

    void ExplainThirdLesson()
    {
        if (level?.id != QVPrepTutorial.ThirdLevelId || records.KnowsLesson(level.id)) return;
        lesson?.AcknowledgeDialogue();
        scenes.Play(QVPrepDialogue.ThirdSceneFor((int)(lesson?.Step ?? 0)), screens.RefreshPrepInPlace, overCurrentScreen: true);
    }
}
