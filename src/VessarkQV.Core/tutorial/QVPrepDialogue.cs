namespace VessarkQV.Core;

/// <summary>What the legate and the scout say while the player prepares for the first three levels.</summary>
public static class QVPrepDialogue
{
    public static readonly QVDialogueLine[]
        FirstLines = [Legate("dlg.tut1.prep.1"), Scout("dlg.tut1.prep.2"), Legate("dlg.tut1.prep.3")],
        SecondLines = [Legate("dlg.tut2.prep.1")],
        ThirdLines = [Scout("dlg.tut3.prep.1")];

    public static QVDialogueLine[]? For(string? levelId) => levelId switch
    {
        QVPrepTutorial.FirstLevelId => FirstLines,
        QVPrepTutorial.SecondLevelId => SecondLines,
        QVPrepTutorial.ThirdLevelId => ThirdLines,
        _ => null,
    };

    /// <summary>The third level's scene when the arsenal opens: the legate answers with what has to be done next.</summary>
    public static QVDialogueLine[] ThirdSceneFor(int step) => (QVPrepTutorialStep)step switch
    {
        QVPrepTutorialStep.UnlockCatapult => [.. ThirdLines, Legate("dlg.tut3.prep.unlock")],
        QVPrepTutorialStep.BuySlot => [.. ThirdLines, Legate("dlg.tut3.prep.slot")],
        QVPrepTutorialStep.CarryCatapult => [.. ThirdLines, Legate("dlg.tut3.prep.carry")],
        _ => ThirdLines,
    };

    static QVDialogueLine Legate(string text) => new() { speaker = "char.legate", portrait = "legate", text = text };

    static QVDialogueLine Scout(string text) => new() { speaker = "char.scout", portrait = "scout", text = text, right = true };
}
