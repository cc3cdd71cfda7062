/*
 * Shows the current lesson's hint on a panel over the board, with a progress count behind it where
 * the step has something to count. TutorialCoaching calls Follow on its ticks during a lesson.
 * Follow decides whether the plate is seen and has the label reword only when something it prints
 * has changed. The label then gets its words from Describe, which reads game.Tutorial itself.
 */
using static VessarkQV.Core.QVTutorialStep;

namespace VessarkQV.Game;

/// <summary>What the lesson asks for now, and how much of it is done.</summary>
sealed class TutorialPlate : Element
{
    const float Height = 108;

    readonly FittedLabel text;
    readonly Written<(QVTutorialStep Step, string? Hint, int Have, int Want)> written = new();

    public TutorialPlate(QVGame game)
    {
        Name = "TutorialPlate";
        TakesPointer = false;
        Shown = false;
        Pin = Pin.FromTop(44, 72, 480, Height);
        text = new FittedLabel("TutorialText", 34, 22, Face.Body, wrap: true, inset: 6)
        {
            Words = () => Describe(game.Tutorial),
            Pin = Pin.FromTop(24, 0, 432, Height - QVInkFrame.ShadowDepth),
            Style = { TextAlign = Align.Left, TextColor = Palette.TxtMain },
        };
        Children = [new InkPanel("TutorialPlateFace", Palette.SlateFace) { TakesPointer = false, Pin = Pin.Whole() }, text];
    }

    public void Follow(QVTutorial lesson)
    {
        // A hint about a status row belongs to TutorialSpotlight, which has its own plate, so this
        // one gives way.
        Shown = lesson.HintId != null && lesson.HighlightStatus == QVStatusRule.None;
        if (Shown && written.Changes((lesson.Step, lesson.HintId, lesson.Have, lesson.Want))) text.Reword();
    }

    static string Describe(QVTutorial lesson)
    {
        if (lesson.HintId == null) return "";
        string hint = QVLoc.F(lesson.HintId, lesson.Want);
        int goal = lesson.Want - lesson.Baseline;
        if (goal <= 0 || !Counts(lesson.Step)) return hint;
        // Progress is counted from the baseline: Baseline 2, Want 5 and Have 4 give "(2/3)". The
        // clamp keeps the count within 0 and the goal when Have drops below the baseline or passes
        // Want.
        return $"{hint} ({Math.Clamp(lesson.Have - lesson.Baseline, 0, goal)}/{goal})";
    }

    static bool Counts(QVTutorialStep step) => step is PlaceHouse or PlaceArrows or MoreHouses or MoreArrows
        or LookCloser or LookAround or PlaceNightArrows or PlaceCatapultOnShelf;
}
