namespace VessarkQV.Game;

/// <summary>One level from the first step to the result, with its dialogues and the celebration of a victory.</summary>
/// <param name="hasScenes">Only the campaign tells the story.</param>
sealed class LevelRun(QVGame game, QVUI hud, QVCampaignUI screens, ScriptedScenes scenes, Triumph triumph, bool hasScenes)
{
    const float VictoryHoldSeconds = 3;

    /// <summary>Null: nobody has won yet.</summary>
    float? victoryHoldRemaining;
    bool dawnShown, rainShown;

    /// <summary>The result comes at once.</summary>
    public void SkipVictoryHold() => victoryHoldRemaining = 0;

    /// <summary>True: it is over, and time for the result.</summary>
    /// <param name="dt">Real time: a pause does not delay the end.</param>
    public bool Tick(float dt)
    {
        TellLesson();
        TellOfDawn();
        TellOfRain();
        switch (game.Sim.Phase)
        {
            case QVPhase.Defeat: return true;
            case QVPhase.Victory:
                // The frame that brought the victory may have been a long one.
                float left = victoryHoldRemaining - dt ?? VictoryHoldSeconds;
                victoryHoldRemaining = left;
                if (left <= 0) return true;
                triumph.Tick(VictoryHoldSeconds - left, dt);
                return false;
            default:
                victoryHoldRemaining = null;
                return false;
        }
    }

    void TellLesson()
    {
        QVTutorial tutorial = game.Tutorial;
        if (IsQuiet && game.TutorialEnabled && tutorial.DialoguePending)
            screens.ShowTutorialDialogue(tutorial.DialogueHintId!, tutorial.DialogueWant);
    }

    void TellOfDawn()
    {
        QVSim sim = game.Sim;
        if (dawnShown || !MayPlay(game.Level?.dawnDialogue)) return;
        if (sim.CurrentWaveNumber < game.Level!.sceneFlipWave || sim.MoodAtWave(sim.CurrentWaveNumber) != QVSceneMood.Day) return;
        dawnShown = true;
        Play(game.Level.dawnDialogue!);
    }

    void TellOfRain()
    {
        if (rainShown || !MayPlay(game.Level?.rainDialogue) || !game.Sim.IsRainingAtWave(game.Sim.CurrentWaveNumber)) return;
        rainShown = true;
        Play(game.Level!.rainDialogue!);
    }

    /// <summary>
    /// Nobody speaks over another page or while a wave is called out, nor into the player's hand: the next press would skip the speech
    /// instead.
    /// </summary>
    bool IsQuiet => screens.Current == QVCampaignUI.ScreenId.None && !hud.IsAnnouncing && game.IsHandFree;

    bool MayPlay(QVDialogueLine[]? lines) => hasScenes && IsQuiet && lines is { Length: > 0 } && game.Sim.Phase == QVPhase.Wave;

    void Play(QVDialogueLine[] lines)
    {
        game.SetMenuPaused(true);
        scenes.Play(lines, () => game.SetMenuPaused(false), overCurrentScreen: false);
    }
}
