namespace VessarkQV.Game;

/// <summary>Dialogues in the course of a level, and what follows each of them.</summary>
sealed class ScriptedScenes
{
    readonly QVCampaignUI screens;
    Action? afterwards;

    public ScriptedScenes(QVCampaignUI screens)
    {
        this.screens = screens;
        screens.ScriptedDialogueFinished += Finish;
    }

    /// <param name="then">Runs when the last line was read.</param>
    /// <param name="overCurrentScreen">The page stays visible behind the speakers.</param>
    public void Play(QVDialogueLine[] lines, Action then, bool overCurrentScreen)
    {
        afterwards = then;
        screens.ShowScriptedDialogue(lines, overCurrentScreen);
    }

    void Finish()
    {
        Action? then = afterwards;
        afterwards = null; // It may begin the next scene.
        then?.Invoke();
    }
}
