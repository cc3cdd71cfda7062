/*
 * Plays small cities through their waves and checks when segments close, what they pay and
 * restore, when the board grows for era 2, and what a save keeps. The tests drive a Sim2 directly,
 * without window or HUD: Skip and the Dev methods bring about a state quickly, while Tick and Live
 * let time pass. Reloaded sends a city through its JSON text and back, and Places puts board size
 * and buildings into one line, so that two cities can be compared as strings.
 */
namespace VessarkObrent.Tests;

/// <summary>Segments, the two eras, and what survives a restart.</summary>
public sealed class SegmentTests : LoggedTests
{
    /// <summary>
    /// The gaps between closings are 3, 3 and 4 waves, ten in a loop: 3, 6, 10, then 13, 16, 20,
    /// then 23. That makes seven segments in 23 waves. The flag holds for a single tick, so the
    /// second tick of each round must find it lowered.
    /// </summary>
    [Test]
    public void Segments_close_at_the_same_places_in_every_loop()
    {
        Sim2 city = Cities.City();
        List<int> closing = [];
        for (int wave = 1; wave <= 23; wave++)
        {
            city.Skip();
            city.Tick(1 / 60.0);
            if (city.SegmentJustClosed) closing.Add(city.LastSegmentCloseWave);
            city.Tick(1 / 60.0);
            Assert.That(city.SegmentJustClosed, Is.False, "it is told once");
        }

        Assert.That(string.Join(' ', closing), Is.EqualTo("3 6 10 13 16 20 23"));
        Assert.That((city.SegmentsSurvived, city.NextWave), Is.EqualTo((7, 24)));
    }

    /// <summary>
    /// Gold starts at its cap of 500, so what the waves bring finds no room, yet the segment still
    /// counts it: 240 for waves and 110 for kills make 350. Skipping the third wave closes the
    /// segment and lifts gold from 500 to 600.
    /// </summary>
    [Test]
    public void A_segment_counts_what_it_brought_even_if_there_was_no_room()
    {
        Sim2 city = Cities.City(gold: 500, c =>
        {
            c.baseCapGold = 500;
            c.enemies[0].speed = 3;
        });
        // With a million hit points nothing falls, so losses cannot disturb the sums.
        foreach (Building2 building in city.Buildings) building.hp = building.maxHp = 1e6;
        city.GrantGold(500);
        for (int y = 1; y <= 3; y++) city.AddBuilding(new() { kind = BKind.Arrow, cellX = 4, cellY = y, hp = 1e6, maxHp = 1e6, level = 3 });
        for (int wave = 1; wave <= 2; wave++)
        {
            city.StartNextWave();
            while (city.WaveActive) city.Tick(1 / 60.0);
        }

        city.Skip();
        Assert.That((city.LastSegmentWaveReward, city.LastSegmentBounty, city.LastSegmentTotalReward), Is.EqualTo((240, 110, 350)));
        Assert.That(city.Gold, Is.EqualTo(600), "only skipping pays beyond the cap");
    }

    /// <summary>
    /// Skip(3) closes the first segment. With persistent damage the senate remains a ruin with
    /// nothing invested; without it both buildings are whole again and the senate's 1000 are back.
    /// </summary>
    [TestCase(true, "ruin, half")]
    [TestCase(false, "whole, whole")]
    public void A_closed_segment_restores_the_city_unless_damage_persists(bool persistDamage, string state)
    {
        Sim2 city = Cities.City(persistDamage: persistDamage);
        Building2 senate = city.FindSenate()!, wall = city.OccupantAlive(4, 4)!;
        city.DevDestroy(senate);
        city.DevDamage(wall, 100);
        Assert.That((city.SenateDown, city.EpochRegressions, senate.rebuildTotal), Is.EqualTo((true, 1, 500)));
        city.Skip(3);
        Assert.That($"{State(senate)}, {State(wall)}", Is.EqualTo(state));
        Assert.That((city.SenateDown, senate.invested), Is.EqualTo((persistDamage, persistDamage ? 0 : 1000)));

        // Ruin is asked first, so a building that counts as both is told as a ruin.
        static string State(Building2 building) => building.Ruined ? "ruin" : building.Damaged ? "half" : "whole";
    }

    /// <summary>
    /// Thirty skipped waves close nine segments, three for every ten, but the era stays 1 until the
    /// senate is upgraded. An upgrade during a wave succeeds at once, while the board grows only
    /// when that wave is over.
    /// </summary>
    [Test]
    public void Era_2_needs_nine_segments_and_a_better_senate()
    {
        Sim2 city = Cities.City(gold: 5000);
        int unlocked = 0;
        city.Era2Unlocked += () => unlocked++;
        city.Skip(30);
        Assert.That((city.SegmentsSurvived, city.Era), Is.EqualTo((9, 1)));
        city.StartNextWave();
        Assert.That(city.UpgradeSenate(), Is.True);
        Assert.That((city.Era, city.Cols), Is.EqualTo((1, 9)), "not while the wave runs");

        // Saved in the middle of the wave. A loaded city stands between waves, so it has already
        // grown, whereas the first city needs DevSkipWave to get there.
        Sim2 loaded = Reloaded(city);
        city.DevSkipWave();
        foreach (Sim2 grown in (Sim2[])[city, loaded])
        {
            Assert.That((grown.Era, Places(grown)), Is.EqualTo((2, "18 x 26: Senate 7 11, Farm 9 13, Wall 8 10, Wall 8 14")));
            // Gates lie at cell centres: 9.5, 25.5 is column 9 in the last row, 25.
            Assert.That(grown.GatePos, Is.EqualTo(((double, double)[])[(9.5, 0.5), (9.5, 25.5), (0.5, 13.5), (17.5, 13.5)]));
        }

        // The handler hangs on the first city only, so growth of the loaded one is not counted.
        Assert.That(unlocked, Is.EqualTo(1));
    }

    [Test]
    public void A_city_that_loses_era_2_keeps_its_ground()
    {
        Sim2 city = Cities.City(gold: 50_000);
        city.DevUnlockEra2();
        city.Skip(30);
        // Column 17, row 25 is the far corner of the 18 x 26 board, well beyond the nine columns
        // of the small one.
        city.Built(BKind.Goldmine, 17, 25);
        string places = Places(city);
        city.DevDestroy(city.FindSenate());
        Assert.That((city.Era, city.CanBuildKind(BKind.Goldmine), Places(city)), Is.EqualTo((1, false, places)));

        Sim2 loaded = Reloaded(city);
        Assert.That((loaded.Era, Places(loaded)), Is.EqualTo((1, places)));
        // With the goldmine gone, the width of 18 can no longer be inferred from it and must come
        // from the save itself.
        loaded.Sell(loaded.OccupantAlive(17, 25));
        Assert.That(Reloaded(loaded).Cols, Is.EqualTo(18), "also when nothing stands beyond the small board");
        // Winning the era again must not move the buildings a second time.
        city.DevUnlockEra2();
        Assert.That((city.Era, Places(city)), Is.EqualTo((2, places)));
    }

    static string Places(Sim2 city) => $"{city.Cols} x {city.Rows}: " +
        string.Join(", ", city.Buildings.Select(building => $"{building.kind} {building.cellX} {building.cellY}"));

    /// <summary>
    /// Goes through text, not just through the save object, so only what is written as JSON
    /// survives.
    /// </summary>
    static Sim2 Reloaded(Sim2 city) =>
        Sim2.FromSave(city.Cfg, ObrentSave.FromJson(ObrentSave.ToJson(city.ToSave(0, true))), synergy: true, persistDamage: true)!;

    [Test]
    public void A_saved_city_comes_back_between_two_waves()
    {
        Sim2 city = Cities.City(gold: 3000);
        city.Upgrade(city.Built(BKind.Arrow, 1, 1));
        city.DevDamage(city.OccupantAlive(1, 1), 0.1);
        city.DevDestroy(city.OccupantAlive(4, 4));
        city.RebuildTranche(city.OccupantAny(4, 4));
        city.Skip(3);
        city.StartNextWave();
        city.Live(3);
        string saved = ObrentSave.ToJson(city.ToSave(1234, firstOpenDone: true));
        Sim2 loaded = Sim2.FromSave(city.Cfg, ObrentSave.FromJson(saved), synergy: true, persistDamage: true)!;
        Assert.That((loaded.WaveActive, loaded.NextWave, loaded.Buildings[^1].id), Is.EqualTo((false, 4, "b4")));
        // Equal text means that loading and saving again loses nothing, not even a tenth of a hit
        // point or a half-paid rebuild. The running wave leaves no trace in it.
        Assert.That(ObrentSave.ToJson(loaded.ToSave(1234, firstOpenDone: true)), Is.EqualTo(saved));
    }

    /// <summary>
    /// Only text that cannot be read into a save is logged, such as 1.5 for whole gold. An absent
    /// text, an old version or missing buildings give no city silently.
    /// </summary>
    [TestCase(null, false)]
    [TestCase("", false)]
    [TestCase("""{"version":1,"buildings":[]}""", false)]
    [TestCase("""{"version":2}""", false)]
    [TestCase("""{"version":2,"buildings":null}""", false)]
    [TestCase("""{"version":2,"buildings":[null]}""", false)]
    [TestCase("""{"version":2,"gold":1.5,"buildings":[]}""", true)]
    [TestCase("no city", true)]
    public void A_broken_save_holds_no_city(string? text, bool logged)
    {
        Assert.That(Sim2.FromSave(TestNumbers.City(), ObrentSave.FromJson(text), synergy: true, persistDamage: true), Is.Null);
        Assert.That(log.Count(line => line.StartsWith("[ObrentSave] save blob rejected (discarding): ")), Is.EqualTo(logged ? 1 : 0));
    }

    /// <summary>
    /// Values out of range are pulled to the nearest allowed one: wave 0 to 1, segments -1 to 0,
    /// senate level 7 to 4, era 3 to 2. Era 2 also brings the 18 columns, which this save does not
    /// mention.
    /// </summary>
    [Test]
    public void Odd_values_of_a_save_are_put_right()
    {
        const string Odd = """
            {"version":2,"gold":900,"nextWave":0,"segmentsSurvived":-1,"senateLevel":7,"era":3,
            "buildings":[{"kind":1,"x":2,"y":3,"w":0,"h":-1,"hp":10,"maxHp":0,"level":0}]}
            """;
        Sim2 city = Sim2.FromSave(TestNumbers.City(), ObrentSave.FromJson(Odd), synergy: true, persistDamage: true)!;
        Assert.That((city.Gold, city.NextWave, city.SegmentsSurvived, city.SenateLevel, city.Era, city.Cols),
            Is.EqualTo((900, 1, 0, 4, 2, 18)));
        Building2 wall = city.Buildings[0];
        Assert.That((wall.w, wall.h, wall.maxHp, wall.level), Is.EqualTo((1, 1, 200, 1)));
        // Nothing is asserted after this: the repaired city has only to live through 20 seconds of
        // a wave without throwing, though it has no senate.
        city.StartNextWave();
        city.Live(20);
    }
}
