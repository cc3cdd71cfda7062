/*
 * Checks prices, income and permissions of a city by calling Sim2 directly and comparing its gold
 * before and after. The boards come from Cities, without income and with a large cap, and a test
 * changes only the numbers it is about. Expected amounts follow from the prices in
 * TestNumbers.City(), so a change there moves them. Where a wave matters, the test starts it and,
 * if need be, ends it with DevSkipWave.
 */
namespace VessarkObrent.Tests;

/// <summary>What things cost, what they bring in, and what the player may do.</summary>
public sealed class EconomyTests
{
    [Test]
    public void Some_buildings_wait_for_the_senate_and_for_era_2()
    {
        // The kind stays in the enumeration when its tower is cut from the numbers, so the city
        // itself has to refuse it.
        Sim2 city = Cities.City(gold: 5000, c => c.towers = c.towers[..3]);
        Assert.That(Buildable(), Is.EqualTo("Wall Arrow Ice Farm Warehouse"));
        Assert.That(city.UpgradeSenate(), Is.True);
        Assert.That(Buildable(), Is.EqualTo("Wall Arrow Cannon Ice Farm Warehouse"), "these numbers know no ballista");
        city.DevUnlockEra2();
        Assert.That(Buildable(), Is.EqualTo("Wall Arrow Cannon Ice Farm Goldmine Temple Warehouse"));
        Assert.That(city.CanBuildKind((BKind)10), Is.False);

        // The names come in the order of the enumeration's values, which the expected texts
        // follow.
        string Buildable() => string.Join(' ', Enum.GetValues<BKind>().Where(city.CanBuildKind));
    }

    [Test]
    public void Only_free_cells_are_built_on()
    {
        Sim2 city = Cities.City(gold: 5000);
        city.DevDestroy(city.OccupantAlive(4, 4));
        city.StartNextWave();
        // The place 1.9, 1.1 lies in cell 1, 1. Only that cell is barred, although 2, 1 is a tenth
        // of a cell away.
        city.Sent("grunt", 1.9, 1.1);
        (int X, int Y, bool Free)[] cells =
        [
            (0, 0, true), (8, 12, true), (-1, 0, false), (9, 0, false), (0, 13, false),
            (4, 6, false), // the senate
            (4, 4, false), // a ruin
            (1, 1, false), // the enemy
            (2, 1, true),
        ];
        foreach ((int x, int y, bool free) in cells) Assert.That(city.Build(BKind.Wall, x, y), Is.EqualTo(free), $"{x} {y}");
    }

    [Test]
    public void Building_in_a_wave_costs_more_but_is_worth_no_more()
    {
        // A wall costs 90, and 90 * 1.5 = 135 takes the gold to zero. The building records 90, so
        // the surcharge does not raise what later sums are based on.
        Sim2 city = Cities.City(gold: 135, c => c.combatBuildCostFactor = 1.5);
        city.StartNextWave();
        Building2 wall = city.Built(BKind.Wall, 0, 0);
        Assert.That((city.Gold, wall.basePrice, wall.invested, wall.id), Is.EqualTo((0, 90, 90, "Wall_4")));
        Assert.That(city.Build(BKind.Wall, 1, 0), Is.False);
    }

    [Test]
    public void Towers_and_warehouses_have_three_levels()
    {
        Sim2 city = Cities.City(gold: 5000);
        Building2 arrow = city.Built(BKind.Arrow, 0, 0), warehouse = city.Built(BKind.Warehouse, 0, 2);
        Assert.That(Prices(arrow), Is.EqualTo("150 300"));
        Assert.That(Prices(warehouse), Is.EqualTo("750 1800"));
        Assert.That(city.TowerDamage(arrow), Is.EqualTo(40 * 2.2 * 2.2).Within(1e-9));
        // The base of 100,000 and 8,000 from the warehouse at its third level.
        Assert.That(city.TotalCap(), Is.EqualTo(108_000));
        // Sixty percent of what was put in, upgrades included: 100 + 150 + 300 = 550 gives 330.
        Assert.That(city.SellRefund(arrow), Is.EqualTo(330));
        // The senate has an upgrade method of its own, so the general one refuses it, as it does
        // null.
        Assert.That(city.Upgrade(city.FindSenate()) || city.Upgrade(null), Is.False);

        string Prices(Building2 building)
        {
            List<int> paid = [];
            // Upgrades until the city refuses. The gold is read again after each payment, so the
            // list holds single prices and not a running total.
            for (int before = city.Gold; city.Upgrade(building); before = city.Gold) paid.Add(before - city.Gold);
            return string.Join(' ', paid);
        }
    }

    [Test]
    public void Gold_above_the_cap_is_wasted_but_never_taken()
    {
        Sim2 city = Cities.City(gold: 450, c => c.baseCapGold = 500);
        int overflow = 0;
        city.GoldOverflow += gold => overflow += gold;
        // Of 100 only 50 fit under the cap of 500. The other 50 are reported by the event and
        // added to the waste, and the return value is what really came in.
        Assert.That((city.GrantGold(100), city.Gold, overflow, city.GoldWasted), Is.EqualTo((50, 500, 50, 50)));
        Assert.That(city.GrantGold(-5), Is.Zero);

        Building2 warehouse = city.Built(BKind.Warehouse, 0, 0);
        city.GrantGold(2000);
        // 500 - 300 + 2000 = 2200 is in store, and 180 comes back for the warehouse. If its room
        // were taken away before the refund, the 180 would be lost above the cap of 500.
        Assert.That(city.Sell(warehouse), Is.EqualTo(180), "while it still holds the gold");
        Assert.That((city.Gold, city.TotalCap(), city.GrantGold(1)), Is.EqualTo((2380, 500, 0)));
        // A refusal is -1, which cannot be mistaken for a refund of nothing.
        Assert.That(city.Sell(city.FindSenate()), Is.EqualTo(-1));
    }

    // farms' hit points → gold per second
    [TestCase(150, 4.5)]
    [TestCase(75, 3.5)]
    [TestCase(0, 2.5)]
    public void A_damaged_farm_yields_less(double hp, double rate)
    {
        Sim2 city = Cities.City(change: c =>
        {
            c.cityRatePerSec = 2.5;
            c.farmRatePerSec = 2;
        });
        Building2 farm = city.OccupantAlive(5, 7)!;
        farm.hp = hp;
        // The farm's share follows its hit points: at 75 of 150 it gives 1 of its 2, and with the
        // city's 2.5 that makes 3.5. The city's own part does not suffer.
        Assert.That(city.EngineRatePerSec(), Is.EqualTo(rate));
        Assert.That(city.HarvestIncome(10_000), Is.EqualTo((int)(3600 * rate)), "an hour at most");
        Assert.That(city.ClickFarm(farm), Is.EqualTo(hp > 0 ? 1 : 0));
        // Read after the click, which may have brought a piece of its own.
        int before = city.Gold;
        city.Live(1);
        Assert.That(city.Gold - before, Is.EqualTo((int)rate), "whole pieces");
    }

    // gold, whether a wave runs → hit points after a second, gold left, whether it goes on
    [TestCase(100, false, 200, 89, false)]
    [TestCase(100, true, 104, 100, true, Description = "four hit points a second; less than a piece is owed")]
    [TestCase(5, false, 144.444, 0, false, Description = "as far as the gold goes")]
    [TestCase(0, false, 100, 0, false)]
    public void Repairs_are_paid_by_the_hit_point(int gold, bool wave, double hp, int left, bool goesOn)
    {
        Sim2 city = Cities.City(gold);
        Building2 wall = city.OccupantAlive(4, 8)!;
        Assert.That(city.ToggleRepair(wall), Is.False, "it is whole");
        city.DevDamage(wall, 100);
        // A hit point costs 0.1125 gold, so 100 of them come to 11.25 and 11 is asked. With 5
        // gold, 5 / 0.1125 = 44.444 points are restored and the work stops. Four points in a wave
        // cost 0.45, which takes no whole piece yet.
        Assert.That((city.ToggleRepair(wall), city.RepairCostToFull(wall)), Is.EqualTo((true, 11)));
        // The repair is begun before the wave, which slows it but does not end it.
        if (wave) city.StartNextWave();
        city.Live(1);
        Assert.That(wall.hp, Is.EqualTo(hp).Within(0.001));
        Assert.That((city.Gold, wall.repairing), Is.EqualTo((left, goesOn)));
    }

    [Test]
    public void What_cost_nothing_is_repaired_for_nothing()
    {
        Sim2 city = Cities.City(change: c => c.templePrice = 0);
        city.DevUnlockEra2();
        Building2 temple = city.Built(BKind.Temple, 0, 0);
        city.DevDamage(temple, 50);
        // There is no gold at all. A wall in that state gets no repair, so a price of zero must
        // not be treated like an empty purse.
        city.StartRepair(temple);
        city.Live(0.1);
        Assert.That((temple.hp, city.Gold), Is.EqualTo((200, 0)));
    }

    [TestCase(BKind.Arrow, 1000, "175 175 175 175")]
    [TestCase(BKind.Wall, 357, "62 62 62 64")]
    public void A_ruin_is_rebuilt_in_four_payments(BKind kind, int price, string payments)
    {
        Sim2 city = Cities.City(gold: 2000, c =>
        {
            c.towers[0].cost = price;
            c.wallPrice = price;
        });
        Building2 building = city.Built(kind, 0, 0);
        city.Upgrade(building);
        city.DevDestroy(building);
        // The ruin keeps its cell but loses its level and what was invested in it.
        Assert.That((building.hp, building.level, building.invested, city.OccupantAny(0, 0)), Is.EqualTo((0, 1, 0, building)));
        city.StartNextWave();
        Assert.That(city.CanRebuildNow(building), Is.False);
        city.DevSkipWave();
        Assert.That(city.CanRebuildNow(building), Is.True);

        List<int> paid = [];
        for (int before = city.Gold; city.RebuildTranche(building); before = city.Gold) paid.Add(before - city.Gold);
        // Rebuilding costs seventy percent of the price: 700 makes four times 175. For 357 it is
        // 250, and since 62.5 is not a whole number, three payments of 62 leave 64 for the last.
        Assert.That(string.Join(' ', paid), Is.EqualTo(payments));
        // The building stands again only with the last payment, and it then counts as worth its
        // full price, not the smaller sum paid.
        Assert.That((building.hp, building.invested, building.rebuildTotal), Is.EqualTo((building.maxHp, price, 0)));
    }

    // kind of tower, its neighbours → factors of its speed and its damage
    [TestCase(BKind.Arrow, "Ice", 1.15, 1)]
    [TestCase(BKind.Arrow, "Arrow Ice Arrow", 1.15, 1.2)]
    [TestCase(BKind.Ice, "Ice Ice Ice Arrow", 1.3, 1)]
    [TestCase(BKind.Arrow, "Wall Farm", 1, 1)]
    public void Towers_help_their_neighbours(BKind kind, string neighbours, double speed, double damage)
    {
        Sim2 city = Cities.City(gold: 5000);
        Building2 tower = city.Built(kind, 1, 1);
        (int, int)[] places = [(1, 0), (0, 1), (2, 1), (1, 2)];
        // Zip ends with the shorter list, so a row names up to four neighbours, which take the
        // cells above, left, right and below in that order.
        foreach ((string name, (int x, int y)) in neighbours.Split(' ').Zip(places)) city.Built(Enum.Parse<BKind>(name), x, y);
        // This one touches the tower only at a corner and must not count. The speed factor also
        // has a limit: three ice towers give 1.3 and not 1.45.
        city.Built(BKind.Ice, 0, 0);
        Assert.That((tower.atkSpdMult, tower.dmgMult), Is.EqualTo((speed, damage)));

        city.SynergyEnabled = false;
        // The factors are stored in the building, so they are worked out again after the switch.
        city.RecomputeSynergy();
        Assert.That((tower.atkSpdMult, tower.dmgMult), Is.EqualTo((1, 1)));
    }
}
