namespace Player;

/// <summary>How a battle ended.</summary>
/// <param name="Lives">Those that were left; 0: it was lost.</param>
/// <param name="Waves">Survived, in an endless battle.</param>
/// <param name="Seconds">How long the player took.</param>
public readonly record struct Outcome(bool Won, int Lives, int Waves, float Seconds);

/// <summary>
/// What a player does in the game, from his first level to the wiping of his record. Each method begins and ends in the menu.
/// </summary>
public sealed class Career(Campaigner player)
{
    /// <summary>A little less than a level really brings.</summary>
    const int ExperienceOfALevel = 700;

    readonly Board board = new(player);

    /// <summary>The save of a player who has won all levels before this one, and has bought nothing yet.</summary>
    public static (string Key, string Text)[] Before(int level)
    {
        if (level == 0) return [];
        QVProgress progress = new(QVCampaignConfig.LevelCount);
        for (int i = 0; i < level; i++) progress.Record(i, QVCampaign.MaxStars);
        QVMetaProgress meta = new();
        meta.AddXp(level * ExperienceOfALevel);
        return [("vessarkqv.progress.v1", progress.Serialize()), ("vessarkqv.meta.v1", meta.Serialize())];
    }

    public Outcome Play(int level)
    {
        GoTo("Start", level);
        // The third lesson asks for two catapults, and leaves the rest to the player.
        bool onlyCoached = QVCampaignConfig.Level(level)!.id is QVTutorial.TutorialLevelId or QVTutorial.Tutorial2LevelId;
        Outcome outcome = Fight(PlanFor(level), onlyCoached);
        player.Tap("ResultToLevels");
        player.Tap("SelectBack");
        return outcome;
    }

    /// <summary>Loses an undefended level, and tries again at once.</summary>
    public Outcome LoseAndRetry(int level)
    {
        GoTo("Start", level);
        Outcome outcome = Fight([]);
        player.Tap("ResultRetry");
        March();
        player.WaitUntil(() => player.Sees("StartWave"), "the second attempt");
        LeaveBattle();
        return outcome;
    }

    /// <summary>With few towers, so that the battle ends.</summary>
    public Outcome PlayEndless(int level)
    {
        const int Steps = 30;
        GoTo("Endless", level);
        List<QVPlanStep> plan = PlanFor(level);
        Outcome outcome = Fight(plan[..Math.Min(Steps, plan.Count)]);
        player.Tap("ResultToLevels");
        player.Tap("SelectBack");
        return outcome;
    }

    /// <summary>Returns what the first button of the menu says in that language.</summary>
    public string ChangeLanguage(string code)
    {
        player.Tap("MenuSettings");
        player.Tap("SettingsLanguage");
        player.Tap("SettingsLanguage_" + code);
        player.Tap("SettingsClose");
        player.WaitFor("Start");
        return player.Read("StartLabel");
    }

    /// <summary>Returns whether everything that was won is gone.</summary>
    public bool Wipe()
    {
        player.Tap("Wipe");
        player.Hold("WipeConfirm", seconds: 1.5f);
        player.WaitFor("Start");
        return !player.Sees("MenuStars") && !player.Sees("Endless") && !player.Sees("Wipe");
    }

    // --- Steps of the above

    void GoTo(string list, int level)
    {
        player.Tap(list);
        player.Tap($"LevelCard{level}");
        March();
    }

    /// <summary>From the preparation into the battle. Some lessons open the arsenal themselves.</summary>
    void March()
    {
        player.WaitFor("PrepScreen");
        while (player.Sees("DialogueScreen")) player.Tap("DialogueSkip");
        if (!player.Sees("ArsenalScreen")) player.Tap("PrepReady");
        new Outfitter(player).Prepare();
        player.Tap("PrepStart");
        player.WaitUntil(() => !player.Sees("ArsenalScreen"), "the battle");
        while (player.Sees("DialogueScreen")) player.Tap("DialogueSkip");
    }

    List<QVPlanStep> PlanFor(int level) => BattlePlan.For(QVCampaignConfig.Level(level)!, board.Has(BattlePlan.Ballista));

    Outcome Fight(List<QVPlanStep> plan, bool onlyCoached = false)
    {
        float begun = player.Seconds;
        new Fight(player, board, plan, onlyCoached).PlayToTheEnd();
        float seconds = player.Seconds - begun;
        player.WaitFor("ResultDetail");
        int[] numbers = player.ReadNumbers("ResultDetail");
        bool endless = player.Read("ResultToLevelsLabel") == QVLoc.T("endless.toLevels");
        // "Lives left 18/20", but "Fell on wave 3".
        bool won = !endless && numbers.Length == 2;
        return new Outcome(won, won ? numbers[0] : 0, endless ? numbers[0] : 0, seconds);
    }

    void LeaveBattle()
    {
        player.Tap("SettingsShield");
        player.Tap("SettingsAbandon");
        player.WaitFor("Start");
    }
}
