namespace VessarkQV.Core;

/// <summary>
/// Gold that was earned is shown when the coins that carry it arrive. Gold without coins shows once none have been in the air for a moment.
/// </summary>
public sealed class QVGoldArrivalLedger
{
    public const float OrphanGraceSeconds = 0.35f;

    bool initialized;
    int simGold;
    float orphanSeconds;

    /// <summary>Earned, but not shown yet.</summary>
    public int Withheld { get; private set; }

    public int DisplayTarget => simGold - Withheld;

    public void Reset()
    {
        initialized = false;
        simGold = Withheld = 0;
        orphanSeconds = 0;
    }

    /// <summary>The first sum shows at once, and so does what is left after spending.</summary>
    public void ObserveSimGold(int value)
    {
        int earned = value - simGold;
        simGold = value;
        if (!initialized || earned < 0) Withheld = 0;
        else Withheld += earned;
        if (earned != 0) orphanSeconds = 0;
        initialized = true;
    }

    public void Deliver(int amount)
    {
        if (amount <= 0 || Withheld == 0) return;
        Withheld = Math.Max(0, Withheld - amount);
        orphanSeconds = 0;
    }

    public void Advance(float deltaSeconds, bool coinsInFlight)
    {
        orphanSeconds = Withheld == 0 || coinsInFlight ? 0 : orphanSeconds + Math.Max(deltaSeconds, 0);
        if (orphanSeconds >= OrphanGraceSeconds) Withheld = 0;
    }

    /// <summary>One coin's share of gold that several carry. The last one takes the remainder too.</summary>
    public static int ShareForCoin(int total, int index, int count)
    {
        if (total <= 0 || index < 0 || index >= count) return 0;
        return index < count - 1 ? total / count : total - total / count * (count - 1);
    }
}
