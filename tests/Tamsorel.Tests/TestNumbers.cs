namespace Tamsorel.Tests;

/// <summary>
/// Numbers for tests of rules. They stay as they are when the game's own are tuned: then one test turns red, the one that says what ships.
/// </summary>
static class TestNumbers
{
    /// <summary>A new tree each time.</summary>
    public static TamsNumbers Town() => new()
    {
        startMoney = 3200,
        dtClampSeconds = 0.5,
        mgrCostMult = 14,
        businesses =
        [
            new() { key = "pottery", baseRev = 55, cycle = 2.2, baseCost = 62, growth = 1.12, startLvl = 7, startManager = true },
            new() { key = "olive", baseRev = 20, cycle = 1.4, baseCost = 40, growth = 1.11, startLvl = 6, startManager = true },
            new() { key = "harbor", baseRev = 140, cycle = 4.5, baseCost = 680, growth = 1.14, startLvl = 5 },
            new() { key = "temple", baseRev = 340, cycle = 8.5, baseCost = 2800, growth = 1.15, startLvl = 9 },
        ],
    };
}
