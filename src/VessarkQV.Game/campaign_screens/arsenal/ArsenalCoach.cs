namespace VessarkQV.Game;

/// <summary>What the lesson of the first levels wants in the arsenal, and what it does not let the player buy meanwhile.</summary>
sealed class ArsenalCoach(CampaignRecords records)
{
    /// <summary>Null: there is none now, or this is the endless mode.</summary>
    public QVPrepTutorial? Lesson => records.IsEndless ? null : records.Coach;

    public bool BlocksMarch => Lesson is { BlocksMarch: true };

    /// <summary>Null: nothing to say.</summary>
    public string? HintId => Lesson?.ArsenalHintId is { Length: > 0 } id ? id : null;

    public bool CoachAllowsTower(string tower) => Lesson?.AllowsTowerUnlock(tower) != false;
    public bool CoachAllowsPerk(string tower, string perk) => Lesson?.AllowsPerkUnlock(tower, perk) != false;
    public bool CoachAllowsSlot(int slot) => Lesson?.AllowsSlotUnlock(slot) != false;

    /// <summary>Why something cannot be bought now.</summary>
    public string CoachHoldToast => QVLoc.T(Lesson?.PurseHeldHintId is { Length: > 0 } id ? id : "arsenal.catapultFirst");

    /// <summary>The same, short enough for a button.</summary>
    public string CoachHoldShort => QVLoc.T(Lesson?.PurseHeldShortHintId is { Length: > 0 } id ? id : "arsenal.catapultFirstShort");

    /// <summary>Follows the records, and grants the experience that the lesson still lacks. True: it has granted some.</summary>
    /// <param name="picked">Id of the selected tower.</param>
    public bool Sync(string picked)
    {
        if (records.Coach is not { } coach) return false;
        coach.PickedTowerId = picked;
        coach.Sync(QVConfig.Data, records.Meta);
        if (coach.XpShortfall <= 0 || !records.Meta.AddXp(coach.XpShortfall)) return false;
        coach.Sync(QVConfig.Data, records.Meta);
        return true;
    }
}
