namespace Player;

/// <summary>Does in a battle what the coach of the first levels asks for.</summary>
sealed class Pupil(Campaigner player, Board board, List<QVPlanStep> plan)
{
    /// <summary>False: the coach is silent, or wants what cannot be paid yet.</summary>
    public bool Obeys()
    {
        if (player.Sees("TutorialSpotlight")) player.Tap("SpotlightBadge");
        else if (player.Sees("StatusInfoOverlay")) player.Hold("StatusInfoAck", seconds: 2);
        else if (!player.Sees("TutorialPlate")) return false;
        else if (Says("tut.lookCloser")) board.Zoom(1);
        else if (Says("tut.lookAround")) board.Pan(new Vector2(60, 0));
        else if (player.Sees("TutorialPointer")) return Touches(UnderFingertip());
        else if (Board.Marks is [var (x, y), ..]) Improves(x, y);
        else return false;
        return true;
    }

    bool Says(string text) => player.Read("TutorialText").StartsWith(QVLoc.F(text, 1));

    /// <summary>The hand points from above: the nearest button is meant.</summary>
    Element UnderFingertip()
    {
        Vector2 tip = player.FingertipOf("TutorialPointer");
        IEnumerable<string> names = [.. Enumerable.Range(0, QVMeta.SlotCount).Select(slot => $"Build_{slot}"), "StartWave"];
        return names.Select(player.Look).OfType<Element>().MinBy(element => Vector2.Distance(element.Bounds.Center, tip))!;
    }

    bool Touches(Element shown)
    {
        if (shown.Name == "StartWave") return false; // It is pressed anyway.
        if (shown.Holder!.Style.SpriteTint != Color.White) return false;
        if (Board.Marks.Count > 0) return board.BuildOnMark(shown);
        QVPlanStep step = plan.Find(step => step.towerId != null && board.CardOf(step.towerId) == shown && !Board.IsTaken(step.x, step.y));
        return board.Build(shown, step.towerId!, step.x, step.y);
    }

    /// <summary>Buys the perk that the coach names for a marked tower.</summary>
    void Improves(int x, int y)
    {
        string words = player.Read("TutorialText");
        board.Select(x, y);
        IEnumerable<string> perks = QVMeta.PerksOf(QVConfig.Data, "house").Select(perk => QVLoc.T("perk.name." + perk.id));
        if (perks.FirstOrDefault(words.Contains) is { } named && board.PerkButton(named) is { } button) player.Press(button.Bounds.Center);
        board.LeaveTower();
    }
}
