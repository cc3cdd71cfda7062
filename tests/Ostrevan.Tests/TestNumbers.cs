namespace Ostrevan.Tests;

/// <summary>
/// Numbers for tests of rules and screens. They stay as they are when the game's own are tuned: then one test turns red, the one that says
/// what ships.
/// </summary>
static class TestNumbers
{
    /// <summary>Output of one unit a second, factor from one price to the next, first price.</summary>
    static readonly (double Output, double Rate, double Price)[] industries =
    [
        (1.67, 1.07, 3.738), (20, 1.15, 60), (90, 1.14, 720), (360, 1.13, 8640), (2160, 1.12, 103_680), (6480, 1.11, 1_244_160),
        (19_440, 1.1, 14_929_920), (58_320, 1.09, 179_159_040), (174_960, 1.08, 2_149_908_480), (349_920, 1.07, 25_798_901_760),
    ];

    /// <summary>Output factors of the five classes.</summary>
    static readonly double[][] wonders = [[1.1, 0.9, 1.8, 0.8, 0.7], [0.7, 0.9, 0.8, 2.5, 0.8], [1.15, 1.1, 0.8, 0.7, 1.4]];

    /// <summary>Puts them in force. Names and classes are the game's own.</summary>
    public static void Apply()
    {
        BalanceConfig balance = GameConfig.Default();
        balance.milestoneThresholds = [25, 50, 100, 200, 300, 400, 500];
        balance.managerCostMultiplier = 10;
        balance.prestigePerPointMult = 1.02;
        balance.prestigeCoefficient = 150;
        balance.prestigeDivisor = 1e12;
        balance.clickFractionOfPerSec = 0.1;
        balance.clickMinimum = 1;
        balance.capWindowSeconds = 30;
        for (int i = 0; i < industries.Length; i++)
        {
            IndustryConfig industry = balance.industries[i];
            industry.prodBase = industries[i].Output;
            industry.rate = industries[i].Rate;
            industry.baseCost = industries[i].Price;
        }
        for (int i = 0; i < wonders.Length; i++) balance.wonders[i].classMult = [.. wonders[i]];
        GameConfig.Apply(balance, "numbers of the tests");
    }
}
