namespace VessarkObrent.Tests;

/// <summary>Cities for tests: with room for gold, but no income.</summary>
static class Cities
{
    /// <summary>An empty board.</summary>
    public static Sim2 Ground(int gold = 0, Action<ObrentConfigData>? change = null, bool persistDamage = true)
    {
        ObrentConfigData numbers = TestNumbers.City();
        numbers.baseCapGold = 100_000;
        numbers.cityRatePerSec = numbers.farmRatePerSec = 0;
        change?.Invoke(numbers);
        ObrentValidate.Validate(numbers);
        return new(numbers, synergy: true, persistDamage, gold);
    }

    public static Sim2 City(int gold = 0, Action<ObrentConfigData>? change = null, bool persistDamage = true)
    {
        Sim2 city = Ground(gold, change, persistDamage);
        city.AddInitialCity();
        return city;
    }

    public static Building2 Built(this Sim2 city, BKind kind, int x, int y)
    {
        Assert.That(city.Build(kind, x, y), Is.True, $"{kind} at {x} {y}");
        return city.Buildings[^1];
    }

    /// <summary>An enemy that a test puts on the board of a running wave.</summary>
    public static Enemy2 Sent(this Sim2 city, string kind, double x, double y, double hp = 1000)
    {
        city.Enemies.Add(new() { defIndex = city.Cfg.FindEnemy(kind), hp = hp, maxHp = hp, x = x, y = y });
        return city.Enemies[^1];
    }

    public static void Live(this Sim2 city, double seconds)
    {
        for (int i = 0; i < Math.Round(seconds * 60); i++) city.Tick(1 / 60.0);
    }

    /// <summary>Wins the next wave at once.</summary>
    public static void Skip(this Sim2 city, int waves = 1)
    {
        for (int i = 0; i < waves; i++)
        {
            city.StartNextWave();
            city.DevSkipWave();
        }
    }
}
