namespace VessarkQV.Core;

/// <summary>Each step is introduced once in a battle, by its hint. What was not shown yet waits, as long as the step lasts.</summary>
public sealed partial class QVTutorial
{
    readonly HashSet<QVTutorialStep> acknowledgedDialogues = [];
    QVTutorialStep dialogueStep;
    public bool DialoguePending => dialogueStep != QVTutorialStep.None;
    public string? DialogueHintId { get; private set; }
    public int DialogueWant { get; private set; }

    void QueueDialogue()
    {
        if (dialogueStep != Step) ClearPendingDialogue();
        if (HintId == null || DialoguePending || acknowledgedDialogues.Contains(Step)) return;
        dialogueStep = Step;
        DialogueHintId = HintId;
        DialogueWant = Want;
    }

    public void AcknowledgeDialogue()
    {
        if (DialoguePending) acknowledgedDialogues.Add(dialogueStep);
        ClearPendingDialogue();
    }

    public void ClearPendingDialogue()
    {
        dialogueStep = QVTutorialStep.None;
        DialogueHintId = null;
        DialogueWant = 0;
    }
}
