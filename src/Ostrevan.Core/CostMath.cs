namespace Ostrevan.Core;

/// <summary>
/// Prices and factors. Amounts grow so fast that they would become infinite after some hours of play: they stop at a limit instead.
/// </summary>
public static class CostMath
{
    const double MostMoney = 1e300, MostPrestigeMult = 1e200;

    /// <summary>The amount, kept within the limit.</summary>
    public static double Money(double amount) => double.IsFinite(amount) ? Math.Min(amount, MostMoney) : MostMoney;

    /// <param name="b">Price of the first unit.</param>
    /// <param name="r">Each costs this many times the one before.</param>
    public static double CostNext(double b, double r, int owned) => b * Math.Pow(r, owned);

    /// <summary>For the next n units.</summary>
    public static double CostBulk(double b, double r, int owned, int n) =>
        n <= 0 ? 0 : CostNext(b, r, owned) * (Math.Pow(r, n) - 1) / (r - 1);

    /// <summary>The most units that cash pays for; the exact price is enough.</summary>
    public static int MaxAffordable(double b, double r, int owned, double cash)
    {
        if (cash <= 0) return 0;
        cash = Money(cash);
        double growth = Math.Min((r - 1) * cash / CostNext(b, r, owned) + 1, double.MaxValue);
        if (!(growth > 1)) return 0;

        // Logarithms are out by a unit now and then, in both directions.
        int most = int.MaxValue - Math.Max(owned, 0), n = (int)Math.Clamp(Math.Log(growth) / Math.Log(r), 0, most);
        while (n > 0 && CostBulk(b, r, owned, n) > cash) n--;
        while (n < most && CostBulk(b, r, owned, n + 1) <= cash) n++;
        return n;
    }

    public static int MilestoneCount(int owned)
    {
        int count = 0;
        foreach (int threshold in GameConfig.MilestoneThresholds)
            if (threshold <= owned) count++;
        return count;
    }

    public static double MilestoneMult(int owned) => Math.Pow(2, MilestoneCount(owned));

    /// <summary>-1: all are reached.</summary>
    public static int NextMilestoneThreshold(int owned)
    {
        foreach (int threshold in GameConfig.MilestoneThresholds)
            if (threshold > owned) return threshold;
        return -1;
    }

    /// <summary>The points for a run that has earned so much.</summary>
    public static int PrestigePoints(double lifetimeEarn)
    {
        if (lifetimeEarn <= 0) return 0;
        double points = GameConfig.PrestigeCoefficient * Math.Sqrt(lifetimeEarn / GameConfig.PrestigeDivisor);
        return (int)Math.Clamp(Math.Floor(points), 0, int.MaxValue);
    }

    /// <summary>What a run has to earn for its first point.</summary>
    public static double FirstPointAt => GameConfig.PrestigeDivisor / Math.Pow(Math.Max(GameConfig.PrestigeCoefficient, 0), 2);

    public static double PrestigeMult(int points) => Math.Min(Math.Pow(GameConfig.PrestigePerPointMult, points), MostPrestigeMult);
}
