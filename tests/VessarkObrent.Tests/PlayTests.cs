/*
 * Plays whole stretches of the game through taps, time and sleep, and checks what a player would
 * notice: building, battle, repair, income during absence, and saves. A Player opened without a
 * save starts a new city, whose first gift is collected before play; Leave returns the save, and a
 * second Player opened with it must show the same city or the gold earned meanwhile. The income
 * checks rest on 4.5 gold a second. Sleep and the later argument stand for time away, while Wait
 * is time in the game.
 */
using System.Text.RegularExpressions;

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
            // Read right before the sale, because income goes on; the tolerance of 1 covers what
            // arrives in between.
            int gold = Player.City.Gold;
            player.Tap("Manage3");
            Assert.That(Player.City.Gold, Is.EqualTo(gold + 60).Within(1));
            Assert.That(Player.City.OccupantAny(3, 9), Is.Null);
            Assert.That(player.Complaints, Is.Empty);

            player.Wait(1);
            saved = player.Leave();
            // Described after Leave, with no time passing between, so that it is the state the
            // save holds.
            standing = Describe(Player.City);
        }

        using (Player player = new(saved: saved)) Assert.That(Describe(Player.City), Is.EqualTo(standing));
    }

    [Test]
    public void A_finger_leads_a_city_from_its_first_gift_to_the_second_era()
    {
        // A cell and what is tapped then, again and again until there is gold for it
        (int X, int Y, string[] Taps)[] plan =
        [
            (3, 3, ["Build_Arrow"]), (5, 6, ["Tab_1", "Build_Warehouse"]), (4, 3, ["Tab_0", "Build_Arrow"]), (3, 8, ["Build_Arrow"]),
            (3, 5, ["Manage1"]), (3, 3, ["Manage1"]), (2, 3, ["Build_Ice"]), (5, 3, ["BuildNext", "Build_Cannon"]),
            (2, 5, ["Build_Ballista"]),
        ];
        string saved, standing;
        // Runs on the shipped numbers in a small window, so a change of prices or waves can fail
        // this test.
        using (Player player = new(width: 270, height: 480, numbers: ObrentDefaults.Create()))
        {
            player.Tap("Collect");
            // Starts as true, so the check further down also fails if the event is never raised.
            // The handler looks at the very moment era 2 opens.
            bool isChosen = true;
            Player.City.Era2Unlocked += () => isChosen = Player.Game.HasSelection;
            int done = 0;
            for (int round = 0; Player.City.Era == 1; round++)
            {
                Assert.That(round, Is.LessThan(1000), $"ObrentDefaults.cs is too hard: still in wave {Player.City.NextWave}");
                if (Player.Texts.Contains("Continue")) player.Tap("Continue");
                MendAll(player);
                // A ruin on the planned cell is raised first, as its buttons would pay for the
                // rebuilding. A free cell gives null, which passes this pattern.
                if (done < plan.Length && Player.City.OccupantAny(plan[done].X, plan[done].Y) is not { Ruined: true })
                {
                    (int x, int y, string[] taps) = plan[done];
                    int before = Levels();
                    player.Tap(x, y);
                    foreach (string button in taps) player.Tap(button);
                    // A tap without enough gold changes no level, so the step stays and is tried
                    // again next round. A new building adds its own level to the sum and an
                    // upgrade adds one.
                    if (Levels() > before) done++;
                }
                // Ruins are raised before the next wave, or every 15th round.
                if (!Player.City.WaveActive && (round % 15 == 0 || Player.City.Buildings.All(b => b.Alive))) player.Tap("StartWave");
                player.Frame(4);
            }

            Assert.That(done, Is.EqualTo(plan.Length));
            player.Wait(0.1f);
            Assert.That(Player.City.Cols, Is.EqualTo(18));
            Assert.That(isChosen, Is.False, "on the large board the cell would be another");
            player.Tap("Continue");
            player.Tap("Tab_2");
            Assert.That(Player.Texts, Does.Contain("Temple"), "without the reason why it is locked");
            Assert.That(player.Complaints, Is.Empty);
            saved = player.Leave();
            standing = Describe(Player.City);
        }

        using (Player player = new(saved: saved)) Assert.That(Describe(Player.City), Is.EqualTo(standing));

        static void MendAll(Player player)
        {
            // The list is copied first, since the taps inside the loop act on the same city. A
            // building already under repair is left out.
            foreach (Building2 building in Player.City.Buildings.Where(b => b.hp < b.maxHp * 0.7 && !Player.City.IsRepairing(b)).ToArray())
            {
                player.Tap(building.cellX, building.cellY);
                player.Tap(building.Ruined ? "Manage1" : "Manage2");
            }
        }

        static int Levels() => Player.City.SenateLevel + Player.City.Buildings.Sum(building => building.level);
    }

    /// <summary>
    /// One line that makes two cities comparable. Hit points are written in full, and a change in
    /// the order of buildings shows as well.
    /// </summary>
    static string Describe(Sim2 city) =>
        $"{city.Gold} gold, wave {city.NextWave}: " + string.Join(", ", city.Buildings.Select(b => $"{b.kind} {b.cellX} {b.cellY} {b.hp}"));

    // While the banner is open the city earns as always. What it earns while the machine sleeps is offered in a window.
    [TestCase(4, false)]
    [TestCase(60, true)]
    public void After_a_segment_only_an_absence_pays_extra(float seconds, bool pays)
    {
        using Player player = new();
        player.Tap("Collect");
        player.Build(BKind.Arrow, 4, 3);
        player.Build(BKind.Arrow, 3, 3);
        // The third wave ends the first segment, so the machine goes to sleep with the banner
        // still open.
        Player.City.Skip(waves: 3);
        player.Wait(0.1f);
        player.Sleep(seconds);
        player.Tap("Continue");
        Assert.That(Player.Texts.Contains("Collect"), Is.EqualTo(pays));
    }

    [Test]
    public void A_machine_that_slept_finds_what_the_city_earned()
    {
        using Player player = new();
        player.Tap("Collect");
        player.Build(BKind.Arrow, 4, 3);
        player.Build(BKind.Ice, 3, 3);
        player.Wait(1);
        player.Sleep(60);
        player.Wait(6);
        // 60 seconds × 4.5 = 270, give or take a little. The six seconds before it must not
        // replace the offer with a smaller one.
        Assert.That(player.Read("Total"), Does.Match(@"\+2[67]\d gold"), "a minute at 4.5 a second, also after the next save");
        player.Tap("Collect");
        player.Wait(6);
        Assert.That(Player.Texts, Does.Not.Contain("Collect"), "once");
    }

    // hit points of its two farms → what the harvest says of them
    [TestCase(150, 150, "Field income +N")]
    [TestCase(60, 150, "Field income +N (damaged)")]
    [TestCase(150, 0, "Field income +N (damaged)")]
    [TestCase(0, 150, "Field income +N (damaged)")]
    [TestCase(0, 0, "Field income +0 (in ruins)")]
    public void The_harvest_names_what_each_part_of_the_city_has_earned(int first, int second, string line)
    {
        using Player player = new();
        player.Tap("Collect");
        Player.City.Built(BKind.Farm, 0, 0);
        // Takes off what is missing from 150, so the row's number is what remains; a row with 150
        // does no damage.
        Player.City.DevDamage(Player.City.OccupantAny(5, 7), 150 - first);
        Player.City.DevDamage(Player.City.OccupantAny(0, 0), 150 - second);
        player.Sleep(120);
        player.Wait(0.1f);
        // Numbers that do not begin with zero become N, whatever the amount. A plain 0 stays,
        // which tells the farms in ruins from those that still earn.
        Assert.That(Regex.Replace(player.Read("Farm"), @"[1-9]\d*", "N"), Is.EqualTo(line));
        Assert.That(Gold("City") + Gold("Farm"), Is.EqualTo(Gold("Total")));

        int Gold(string text) => int.Parse(Regex.Match(player.Read(text), @"\d+").Value);
    }

    [Test]
    public void A_battle_waits_until_the_gold_of_an_absence_is_collected()
    {
        using Player player = new();
        player.Tap("Collect");
        player.Build(BKind.Arrow, 4, 3);
        player.Build(BKind.Ice, 3, 3);
        Player.City.StartNextWave();
        player.Wait(1);
        player.Sleep(60);
        player.Wait(0.1f);
        double time = Player.City.Time;
        player.Wait(5);
        // The open window holds the battle: five seconds pass and the city's clock stands still.
        Assert.That(Player.City.Time, Is.EqualTo(time));
        player.Tap("Collect");
        player.Wait(1);
        Assert.That(Player.City.Time, Is.EqualTo(time + 1).Within(0.1));
    }

    [Test]
    public void A_tap_beside_the_city_chooses_nothing_and_a_farm_pays_for_each()
    {
        using Player player = new();
        player.Tap(4, 3);
        Assert.That(Player.Game.HasSelection, Is.False, "the first gift lies over the board");
        player.Tap("Collect");

        int selections = 0, harvests = 0;
        Player.Game.SelectionChanged += () => selections++;
        Player.Game.FarmTapped += (_, _, _) => harvests++;
        player.Tap(5, 7);
        player.Tap(5, 7);
        // The second tap finds the farm already chosen, so it harvests again but raises no second
        // SelectionChanged.
        Assert.That((selections, harvests), Is.EqualTo((1, 2)));
        // Column -1 lies off the board. The first tap there clears the choice, which is the second
        // change; the next has nothing left to clear.
        player.Tap(-1, 7);
        player.Tap(-1, 7);
        Assert.That((selections, Player.Game.HasSelection), Is.EqualTo((2, false)));
    }

    [Test]
    public void A_founder_may_read_the_welcome_and_leave_for_a_moment()
    {
        string saved;
        int gold;
        using (Player player = new())
        {
            player.Wait(20);
            player.Tap("Collect");
            player.Wait(5);
            // The city starts with 450 of 500 gold. Had it earned during the 20 seconds of
            // welcome, 25 × 4.5 = 112 would have overflowed the treasury; the 5 seconds after it
            // bring about 22.
            Assert.That(Player.City.GoldWasted, Is.Zero);
            gold = Player.City.Gold;
            saved = player.Leave();
        }

        // The 25 seconds already played count towards the 29, which leaves an absence of 4. So
        // short a one goes straight into the treasury, without a window.
        using (Player player = new(saved: saved, later: 29))
        {
            Assert.That(Player.Texts, Has.No.Member("Collect"));
            Assert.That(Player.City.Gold, Is.EqualTo(gold + 18).Within(1), "4 seconds at 4.5");
        }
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

        // The second visit starts from the save of the first, left without collecting. It begins a
        // second after that one ended, at 65, so the offer grows to about 274 and is neither lost
        // nor paid twice.
        foreach (int later in new[] { 60, 66 })
        {
            using Player player = new(saved: saved, later: later);
            Assert.That(player.Read("Total"), Does.Match(@"\+2(69|7\d) gold"), "a minute at 4.5 a second");
            player.Wait(5);
            saved = player.Leave();
        }
    }

    [TestCase("""{"version":2""")]
    [TestCase("""{"version":3,"buildings":[]}""")]
    [TestCase("""{"version":2,"buildings":[{"kind":1,"x":-2147483648,"y":3}]}""")]
    [TestCase("""{"version":2,"buildings":[{"kind":1,"x":2,"y":3,"h":2147483647}]}""")]
    [TestCase("""{"version":2,"nextWave":2147483647,"buildings":[]}""")]
    public void A_save_that_cannot_be_used_is_put_aside(string broken)
    {
        using Player player = new(saved: broken);
        Assert.That(ObrentSave.FromJson(Player.Saved), Is.Not.Null, "a new city has its place");
        Assert.That(Prefs.Get("obrent_save_v2.rejected", ""), Is.EqualTo(broken));
        // The first place is taken by the broken save, so another text gets the next one. The same
        // text again is given the place it already has.
        Assert.That((ObrentSaveIO.SetAside("another"), ObrentSaveIO.SetAside(broken)),
            Is.EqualTo(("obrent_save_v2.rejected2", "obrent_save_v2.rejected")), "none takes another's place");
    }
}
