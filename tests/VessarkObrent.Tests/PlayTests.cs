namespace VessarkObrent.Tests;

/// <summary>The game as its player meets it.</summary>
public sealed class PlayTests
{
    [Test]
    public void A_city_is_built_attacked_repaired_and_found_again()
    {
        string saved, standing;
        using (Player player = new())
        {
            player.Tap("Collect");
            player.Build(BKind.Arrow, 4, 3);
            player.Build(BKind.Arrow, 3, 9);
            player.Build(BKind.Wall, 4, 2);
            Assert.That(Player.City.Gold, Is.InRange(160, 162), "450 less 290, and the first income");

            player.Tap(8, 12);
            player.Tap("StartWave");
            player.Wait(25);
            Assert.That(Player.City.WaveActive, Is.False, "one tower is enough for the first wave");
            Building2 wall = Player.City.OccupantAny(4, 2)!;
            Assert.That(wall.Damaged, Is.True);

            player.Tap(4, 2);
            player.Tap("Manage2");
            player.Wait(0.1f);
            Assert.That(wall.Damaged, Is.False, "between waves a repair is done at once");

            player.Tap(3, 9);
            int gold = Player.City.Gold;
            player.Tap("Manage3");
            Assert.That(Player.City.Gold, Is.EqualTo(gold + 60).Within(1));
            Assert.That(Player.City.OccupantAny(3, 9), Is.Null);
            Assert.That(player.Complaints, Is.Empty);

            player.Wait(1);
            saved = player.Leave();
            standing = Describe(Player.City);
        }

        using (Player player = new(saved: saved)) Assert.That(Describe(Player.City), Is.EqualTo(standing));

        static string Describe(Sim2 city) =>
            $"{city.Gold} gold, wave {city.NextWave}: " + string.Join(", ", city.Buildings.Select(b => $"{b.kind} {b.cellX} {b.cellY} {b.hp}"));
    }

    [Test]
    public void A_tap_beside_the_city_chooses_nothing_and_a_farm_pays_for_each()
    {
        using Player player = new();
        player.Tap(4, 3);
        Assert.That(Player.Game.HasSelection, Is.False, "the first gift lies over the board");
        player.Tap("Collect");

        (int selections, int harvests) = (0, 0);
        Player.Game.SelectionChanged += () => selections++;
        Player.Game.FarmTapped += (_, _, _) => harvests++;
        player.Tap(5, 7);
        player.Tap(5, 7);
        Assert.That((selections, harvests), Is.EqualTo((1, 2)));
        player.Tap(-1, 7);
        player.Tap(-1, 7);
        Assert.That((selections, Player.Game.HasSelection), Is.EqualTo((2, false)));
    }

    [Test]
    public void What_an_absence_has_earned_waits_until_it_is_collected()
    {
        string saved;
        using (Player player = new())
        {
            player.Tap("Collect");
            player.Build(BKind.Arrow, 4, 3);
            player.Build(BKind.Ice, 3, 3);
            saved = player.Leave();
        }

        foreach (int later in new[] { 60, 66 })
        {
            using Player player = new(saved: saved, later: later);
            Assert.That(player.Read("Total"), Does.Match(@"\+2(69|7\d) gold"), "a minute at 4.5 a second");
            player.Wait(5);
            saved = player.Leave();
        }
    }

    [Test]
    public void A_save_that_cannot_be_used_is_put_aside([Values("{\"version\":2", "{\"version\":3,\"buildings\":[]}")] string broken)
    {
        using Player player = new(saved: broken);
        Assert.That(ObrentSave.FromJson(Player.Saved), Is.Not.Null, "a new city has its place");
        Assert.That(Prefs.Get("obrent_save_v2.rejected", ""), Is.EqualTo(broken));
        Assert.That((ObrentSaveIO.SetAside("another"), ObrentSaveIO.SetAside(broken)),
            Is.EqualTo(("obrent_save_v2.rejected2", "obrent_save_v2.rejected")), "none takes another's place");
    }
}
