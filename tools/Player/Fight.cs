namespace Player;

/// <summary>One battle: he does what the coach asks for, then what he has planned, and lets time fly as long as there is nothing to do.</summary>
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

    /// <param name="plan">Empty: he looks on.</param>
    /// <param name="onlyCoached">From the plan he takes only where to build what the coach asks for.</param>
    public Fight(Campaigner player, Board board, List<QVPlanStep> plan, bool onlyCoached)
    {
        (this.player, this.board, this.plan, this.onlyCoached) = (player, board, plan, onlyCoached);
        pupil = new Pupil(player, board, plan);
    }

    public void PlayToTheEnd()
    {
        float begun = player.Seconds;
        while (!IsOver)
        {
            if (player.Seconds - begun > LongestBattle) throw new TimeoutException($"this battle never ends. The coach: {player.Read("TutorialText")}");
            if (player.Sees("DialogueScreen")) player.Tap("DialogueSkip");
            else if (board.ShowsTower) board.LeaveTower(); // The map may still have moved under his finger.
            else if (!pupil.Obeys() && !TakesStep() && !Presses("StartWave", "ui_play") && !Presses("Speed", "ui_speed")) player.Wait(0.2f);
        }
    }

    bool IsOver => player.Sees("ResultScreen");

    /// <summary>False: nothing is planned any more, or he is short of gold.</summary>
    bool TakesStep()
    {
        while (plan is [{ IsPerk: false } done, ..] && Board.IsTaken(done.x, done.y)) plan.RemoveAt(0);
        if (onlyCoached || plan is not [var step, ..]) return false;
        if (step.IsPerk) return Teaches(step);
        if (board.CardOf(step.towerId!) is not { } card) return false;
        if (board.Build(card, step.x, step.y))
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
            if (IsOver) return true;
            throw new InvalidOperationException($"the tower at {step.x},{step.y} cannot be tapped");
        }
        if (board.PerkButton(QVLoc.T("perk.name." + step.perkId)) is { } button) player.Press(button.Bounds.Center);
        plan.RemoveAt(0);
        board.LeaveTower();
        return true;
    }

    static int PriceOf(string perk) =>
        QVConfig.Data.towers.SelectMany(tower => QVMeta.PerksOf(QVConfig.Data, tower.id)).First(other => other.id == perk).goldCost;

    /// <summary>A button is another one with another picture: what starts a wave pauses it later.</summary>
    bool Presses(string name, string picture)
    {
        if (player.Look(name) is not { EnabledInTree: true, TakesPointer: true } button || button.Style.Sprite?.Name != picture) return false;
        player.Press(button.Bounds.Center);
        player.Wait(0.3f);
        return true;
    }
}
