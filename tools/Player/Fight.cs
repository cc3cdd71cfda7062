namespace Player;

/// <summary>
/// One battle: the player does what the coach asks for, then what is planned, and speeds time up while there is nothing to do.
/// </summary>
sealed class Fight
{
    const int MostAttempts = 6;

    /// <summary>Seconds. The longest of the campaign takes five minutes at full speed.</summary>
    const float LongestBattle = 900;

    readonly Campaigner player;
    readonly Board board;
    readonly Pupil pupil;
    readonly List<QVPlanStep> plan;
    readonly bool onlyCoached;
    int attempts;

    /// <param name="plan">Empty: nothing is built.</param>
    /// <param name="onlyCoached">The plan only tells where to build what the coach asks for.</param>
    public Fight(Campaigner player, Board board, List<QVPlanStep> plan, bool onlyCoached)
    {
        this.player = player;
        this.board = board;
        this.plan = plan;
        this.onlyCoached = onlyCoached;
        pupil = new Pupil(player, board, plan);
    }

    public void PlayToTheEnd()
    {
        float begun = player.Seconds;
        while (!IsOver)
        {
            if (player.Seconds - begun > LongestBattle)
                throw new TimeoutException($"this battle never ends. The coach: {player.Read("TutorialText")}");
            if (player.Sees("DialogueScreen")) player.Tap("DialogueSkip");
            else if (!board.AnswersTaps) player.Wait(0.2f);
            else if (board.ShowsTower) board.LeaveTower(); // A tap on the moving map may have met a tower.
            else if (!pupil.Obeys() && !TakesStep() && !Presses("StartWave", "ui_play") && !Presses("Speed", "ui_speed")) player.Wait(0.2f);
        }
    }

    bool IsOver => player.Sees("ResultScreen");

    /// <summary>False: the plan is done, or gold is short.</summary>
    bool TakesStep()
    {
        while (plan is [{ IsPerk: false } done, ..] && Board.IsTaken(done.x, done.y)) plan.RemoveAt(0);
        if (onlyCoached || plan is not [var step, ..]) return false;
        if (step.IsPerk) return Teaches(step);
        if (board.CardOf(step.towerId!) is not { } card) return false;
        if (board.Build(card, step.towerId!, step.x, step.y))
        {
            attempts = 0;
            return true;
        }
        // The battle may be over: then the result comes in a moment.
        if (++attempts == MostAttempts) throw new InvalidOperationException($"{step.towerId} cannot be built at {step.x},{step.y}");
        player.Wait(1);
        return true;
    }

    bool Teaches(QVPlanStep step)
    {
        if (player.ReadNumbers("Gold") is not [var gold, ..] || gold < PriceOf(step.perkId!)) return false;
        if (!board.Select(step.x, step.y))
        {
            if (IsOver || !board.AnswersTaps) return true;
            throw new InvalidOperationException($"the tower at {step.x},{step.y} cannot be tapped");
        }
        if (board.PerkButton(QVLoc.T("perk.name." + step.perkId)) is { } button) player.Press(button.Bounds.Center);
        plan.RemoveAt(0);
        board.LeaveTower();
        return true;
    }

    static int PriceOf(string perk) =>
        QVConfig.Data.towers.SelectMany(tower => QVMeta.PerksOf(QVConfig.Data, tower.id)).First(other => other.id == perk).goldCost;

    /// <summary>Presses a button only while it shows this picture: the one that starts a wave pauses it later.</summary>
    bool Presses(string name, string picture)
    {
        if (player.Look(name) is not { EnabledInTree: true, TakesPointer: true } button) return false;
        if (button.Style.Sprite?.Name != picture) return false;
        player.Press(button.Bounds.Center);
        player.Wait(0.3f);
        return true;
    }
}
