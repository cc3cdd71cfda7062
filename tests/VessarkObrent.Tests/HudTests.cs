/*
 * Drives the controls of a staged city and checks the texts on the screen and the state of the
 * city behind them. A test opens a Player with a url that sets such things as language, era,
 * buildings and selection, taps buttons by name or cells by column and row, then reads
 * Player.Texts, a named text or Player.City. City, game and texts are static members of Player, so
 * one player is disposed before another is opened. Changes made straight in the city are followed
 * by a short Wait or Step before texts are read.
 */
namespace VessarkObrent.Tests;

/// <summary>What the HUD writes, and what its buttons do.</summary>
public sealed class HudTests
{
    [TestCase("Tab_1", "Tab_3", "StartWave", 1080, 1920, "?lang=en")]
    [TestCase("Tab_1", "Tab_3", "StartWave", 1920, 1080, "?lang=en")]
    [TestCase("TabB_1", "TabB_3", "StartWaveB", 1280, 720, "?lang=en&layout=b169")]
    public void Every_button_does_what_it_says(string economy, string speed, string start, int width, int height, string url)
    {
        using Player player = new(url, width: width, height: height);
        // A new city opens with a gift that lies over the board, so it has to be collected before
        // a cell can be tapped.
        player.Tap("Collect");
        player.Tap("Build_Wall");
        Assert.That(Player.Texts, Does.Contain("First tap a cell, then this"));
        // Build leaves its cell chosen. Manage3 therefore sells this very wall, and the Goldmine
        // and Warehouse buttons below aim at 0,0 without another tap on the board.
        player.Build(BKind.Wall, 0, 0);
        Assert.That(Player.City.OccupantAny(0, 0)?.kind, Is.EqualTo(BKind.Wall));
        player.Tap("Manage3");
        Assert.That(Player.City.OccupantAny(0, 0), Is.Null, "sold");
        player.Tap(economy);
        player.Tap("Build_Goldmine");
        Assert.That(Player.City.OccupantAny(0, 0), Is.Null, "not before era 2");
        player.Tap("Build_Warehouse");
        Assert.That(Player.City.OccupantAny(0, 0)?.kind, Is.EqualTo(BKind.Warehouse));

        Player.City.GrantGold(700);
        player.Tap(3, 5);
        player.Tap("Manage1");
        Assert.That(Player.City.SenateLevel, Is.EqualTo(2));
        player.Tap(8, 0);
        player.Tap(speed);
        player.Tap(start);
        Assert.That((Player.Game.UserSpeed, Player.City.WaveActive), Is.EqualTo((2, true)));

        // The wave has to be running by now. Between waves a repair is done at once, and
        // IsRepairing would be false again before it is asked.
        Player.City.DevDamage(Player.City.OccupantAny(4, 4), 50);
        player.Tap(4, 4);
        player.Tap("Manage2");
        Assert.That(Player.City.IsRepairing(Player.City.OccupantAny(4, 4)));
        Player.City.DevSkipWave();
        // Wave 1 was skipped just before, so two more bring the city to the end of wave 3, where
        // its first stage closes and the banner opens.
        Player.City.Skip(waves: 2);
        player.Wait(0.1f);
        Assert.That(Player.Texts, Does.Contain("Stage held!"));
        player.Tap("Continue");
        Assert.That(Player.Texts, Does.Not.Contain("Stage held!"));
        Assert.That(player.Complaints, Is.Empty);
    }

    // gold, the city, what is tapped in it → the reason
    [TestCase(450, "", "Build_Arrow", "First tap a cell, then this")]
    [TestCase(60, "select=0:0", "Build_Arrow", "40 gold short.")]
    [TestCase(450, "select=0:0", "BuildNext Build_Cannon", "Raise the Senate to L2 first.")]
    [TestCase(450, "select=0:0", "Tab_2 Build_Temple", "Era 2 takes 9 stages and a Senate at L2.\nYou have held 0.")]
    [TestCase(500, "select=3:5", "Manage1", "The treasury holds 500.\nWarehouses make room for more.")]
    [TestCase(500, "build=Arrow:0:0:3&select=0:0", "Manage1", "It does not get any better.")]
    [TestCase(10, "build=Arrow:0:0:0&select=0:0", "Manage1", "8 gold short.")]
    [TestCase(500, "build=Arrow:0:0:0&select=0:0&at=1", "Manage1", "Masons do not work under fire.")]
    public void A_refusal_has_its_reason(int gold, string city, string taps, string reason)
    {
        ObrentConfigData numbers = TestNumbers.City();
        // Without income the gold stays exactly what the row gives, and the shortfall can be named
        // to the coin: 60 gold against a price of 100 is "40 gold short."
        numbers.cityRatePerSec = numbers.farmRatePerSec = 0;
        // A staged city begins with a full treasury.
        numbers.baseCapGold = gold;
        using Player player = new("?lang=en&era=1&" + city, numbers: numbers);
        // The low cap was needed only to set the opening gold. It goes back to 500 before the
        // taps, or a treasury for 10 could never hold the price of 18 and "8 gold short." would
        // not be the fitting refusal.
        ObrentConfig.Data.baseCapGold = 500;
        // The taps run in the order written, so a row can first turn the page or open the tab on
        // which its card lies.
        foreach (string tap in taps.Split(' ')) player.Tap(tap);
        Assert.That(player.Read("Reason"), Is.EqualTo(reason));
        // The note with the refusal must end before the info panel begins, as that panel still
        // tells what the payment would bring.
        if (taps == "Manage1")
            Assert.That(player.At("Note").Bounds.Bottom, Is.LessThan(player.At("InfoSurface").Bounds.Y), "what it brings stays in sight");
        // The reason leaves by itself: four seconds later it is gone, with nothing else tapped.
        player.Wait(4);
        Assert.That(Player.Texts, Has.No.Member(reason));
    }

    // the city, what is pressed five times a second → what the last press leaves
    [TestCase("build=Arrow:0:0:0&select=0:0", "Manage1", 5, "Legion Archer · Lv 1")]
    [TestCase("build=Arrow:0:0:1&select=0:0", "Manage1", 2, "Legion Archer · Lv 3")]
    [TestCase("build=Arrow:0:0&wave=1&at=1&select=0:0", "Manage2", 2, "Repairing")]
    public void Quick_presses_are_all_for_what_the_first_one_found(string city, string button, int times, string text)
    {
        using Player player = new("?lang=en&" + city);
        // Enough gold for the whole series, so that the price is not what stops a press.
        Player.City.GrantGold(500);
        if (button == "Manage2") Player.City.DevDamage(Player.City.OccupantAny(0, 0), 100);
        player.Step(2);
        // A ruin takes four payments and stands again at level 1. The fifth press of the first row
        // finds a standing tower, where the same button would upgrade it to level 2, so "Lv 1"
        // proves that it was dropped. In the second row both presses find an upgrade, and level 1
        // becomes 3.
        player.Drum(button, times);
        Assert.That(Player.Texts, Has.Some.StartsWith(text));
    }

    [Test]
    public void A_start_button_that_comes_back_under_quick_presses_starts_the_next_wave()
    {
        using Player player = new("?lang=en&era=1");
        player.Tap("StartWave");
        player.Wait(1);
        // These presses fall into the running wave and go on, past its end, in the next series.
        // Whatever holds back quick repeats must still let one through once the button is back.
        player.Drum("StartWave", 2);
        Player.City.DevSkipWave();
        player.Drum("StartWave", 4);
        // Wave 2 and not a later one: the four presses have started a single wave.
        Assert.That((Player.City.WaveActive, Player.City.CurrentWave), Is.EqualTo((true, 2)));
    }

    [Test]
    public void A_reason_goes_with_the_card_that_it_points_at()
    {
        using Player player = new("?lang=en&era=1&select=0:0");
        player.Tap("BuildNext");
        player.Tap("Build_Ballista");
        Assert.That(Player.Texts, Has.Member("Raise the Senate to L2 first."));
        // Nothing waits between the two checks, so it is the change of tab that removes the
        // reason, and not its time running out.
        player.Tap("Tab_1");
        Assert.That(Player.Texts, Has.No.Member("Raise the Senate to L2 first."));
    }

    [Test]
    public void A_repair_without_gold_says_what_it_waits_for()
    {
        ObrentConfigData numbers = TestNumbers.City();
        numbers.cityRatePerSec = numbers.farmRatePerSec = 0;
        // The treasury begins full, with just the price of one wall. Building it leaves exactly 0
        // gold, and with both rates at zero nothing comes in before the repair is asked for.
        numbers.baseCapGold = numbers.wallPrice;
        using Player player = new("?lang=en&era=1&select=0:0", numbers: numbers);
        player.Tap("Build_Wall");
        Player.City.DevDamage(Player.City.OccupantAny(0, 0), 50);
        player.Wait(0.1f);
        player.Tap("Manage2");
        Assert.That(player.Read("Reason"), Is.EqualTo("The treasury is empty."));
    }

    /// <summary>
    /// Era 2 asks for nine stages and a Senate at L2. After 30 waves the stages are held, so the
    /// second row drops "at stage 9". The Senate of era 2 is tapped at 7,11 because the larger
    /// board moves the old cells by 4 columns and 6 rows, from 3,5. A standing archer has no
    /// advice, hence the empty text.
    /// </summary>
    [TestCase("select=3:5", "L2: Siege Onager, Ballista, \nera 2 at stage 9")]
    [TestCase("select=3:5", "L2: Siege Onager, Ballista, era 2", 30)]
    [TestCase("era=2&select=7:11", "L3 brings nothing but its price")]
    [TestCase("build=Arrow:0:0:0&select=0:0", "Payment 1 of 4: the last one raises it.\nIt comes back at level 1.")]
    [TestCase("build=Wall:0:0:0&select=0:0", "Payment 1 of 4: the last one raises it.")]
    [TestCase("build=Arrow:0:0&select=0:0", "")]
    [TestCase("build=Ice:0:0:2&select=0:0", "Slows 50% → 60%, hurries neighbours 15%")]
    [TestCase("era=2&build=Temple:0:0&select=0:0", "All towers hit 10% harder")]
    [TestCase("select=5:7", "Earns 2 gold a second")]
    public void What_a_payment_brings_or_a_building_does_is_said_beside_it(string city, string advice, int waves = 0)
    {
        using Player player = new("?lang=en&" + city);
        // The waves pass one by one with a moment for the screen after each, so the advice is
        // followed through the stages and not just drawn once at the end.
        for (int i = 0; i < waves; i++)
        {
            Player.City.Skip();
            player.Wait(0.05f);
        }
        Assert.That(player.Read("Advice"), Is.EqualTo(advice));
        Assert.That(player.Illegible, Is.Empty);
    }

    [TestCase(0, 0, "Build here")]
    [TestCase(1, 0, "Legion Archer · Lv 1\nDMG 40 → 88 · Range 2.5 · 1/s")]
    public void A_fallen_senate_is_told_beside_what_is_chosen(int x, int y, string info)
    {
        using Player player = new("?lang=en&build=Arrow:1:0");
        // The wave starts before the cell is tapped, since a beginning wave puts its goal in the
        // place of what was chosen.
        player.Tap("StartWave");
        player.Tap(x, y);
        // The advice is empty while the Senate stands. This makes sure that the later text comes
        // from its fall, while the info beside it stays the same.
        Assert.That((player.Read("Info"), player.Read("Advice")), Is.EqualTo((info, "")));
        Player.City.DevDestroy(Player.City.FindSenate());
        player.Wait(0.1f);
        Assert.That((player.Read("Info"), player.Read("Advice")), Is.EqualTo((info, "Without its Senate the city earns less")));
    }

    [Test]
    public void A_wave_that_begins_shows_its_goal_instead_of_what_was_chosen()
    {
        using Player player = new("?lang=en&build=Arrow:0:0&select=0:0");
        player.Tap("StartWave");
        Assert.That(Player.Texts, Has.Member("Stage 1 of 9 to era 2 ends with wave 3").And.Member("Speed ×1"));
    }

    [Test]
    public void A_tower_that_the_numbers_lack_is_not_offered()
    {
        ObrentConfigData numbers = TestNumbers.City();
        // Keeps arrow, cannon and ice and cuts off what follows, Ballista among it. Siege Onager
        // is looked for as well, to show that the right page is open.
        numbers.towers = numbers.towers[..3];
        using Player player = new("?lang=en&era=2", numbers: numbers);
        player.Tap("BuildNext");
        Assert.That(Player.Texts, Has.Member("Siege Onager").And.None.Contains("Ballista"));
    }

    [Test]
    public void What_falls_takes_its_benefits_off_the_screen()
    {
        using Player player = new("?lang=en&era=2&build=Arrow:0:0,Ice:1:0");
        player.Tap("Tab_2");
        // On an array this asks for a text that is "Temple" and nothing more. A locked card
        // carries its reason in the same text after a line break, and would not match.
        Assert.That(Player.Texts, Does.Contain("Temple"));
        Player.City.DevDestroy(Player.City.FindSenate());
        player.Wait(0.1f);
        Assert.That(Player.Texts, Does.Contain("Temple\n" + ObrentLoc.T("ui.lockedEra2")));

        player.Tap(0, 0);
        // The archer shoots once a second and the altar beside it adds 15%: 1 × 1.15. The tower
        // stays chosen, so its text has to change without a tap when the altar falls.
        Assert.That(Player.Texts, Has.Some.Contains("1.15"), "shots a second beside a frost altar");
        Player.City.DevDestroy(Player.City.OccupantAlive(1, 0));
        player.Wait(0.1f);
        Assert.That(Player.Texts, Has.None.Contains("1.15"));
    }

    [Test]
    public void The_second_era_leads_its_banner_and_the_land_opens_when_that_is_closed()
    {
        using Player player = new();
        player.Tap("Collect");
        float near = Scene.Camera.Size;
        for (int i = 0; i < 30; i++)
        {
            // Thirty waves make the nine stages that era 2 needs, and the Senate must reach L2
            // besides. The upgrade is tried after every wave because gold may be short at first;
            // its result is not looked at.
            Player.City.Skip();
            Player.City.UpgradeSenate();
            player.Wait(0.05f);
        }
        Assert.That(player.Read("SegBanner/Title"), Is.EqualTo("Your civilization enters the Vessark era — expand!"));
        Assert.That(player.Read("SegBanner/Detail"), Does.StartWith("Stage held!\nWave reward"));
        // The board has already grown, but the camera keeps its old view as long as the banner is
        // open.
        Assert.That(Scene.Camera.Size, Is.EqualTo(near));
        player.Tap("Continue");
        player.Wait(2);
        Assert.That(Scene.Camera.Size, Is.GreaterThan(1.5f * near));
    }

    [Test]
    public void The_second_era_is_told_also_when_the_senate_has_fallen()
    {
        using Player player = new();
        player.Tap("Collect");
        Player.City.GrantGold(500);
        Player.City.Skip(waves: 29);
        Player.City.UpgradeSenate();
        Player.City.StartNextWave();
        // The order matters: the Senate gets its L2 while it stands, and falls within wave 30, the
        // one that completes the ninth stage. The banner then has both a loss and a new era to
        // tell, and the loss takes the title.
        Player.City.DevDestroy(Player.City.FindSenate());
        Player.City.DevSkipWave();
        player.Wait(0.1f);
        Assert.That(player.Read("SegBanner/Title"), Does.StartWith("The Senate was stormed"));
        Assert.That(player.Read("SegBanner/Detail"), Does.StartWith("Era 2 begins all the same."));
    }

    [Test]
    public void Numbers_keep_apart_and_stay_over_their_building_when_the_city_grows()
    {
        using Player player = new();
        player.Tap("Collect");
        for (int i = 0; i < 3; i++) player.Tap(5, 7);
        // Pairs every place with the one after it. Three numbers give two gaps, and both must be
        // 26, so that numbers from quick taps do not cover each other.
        Assert.That(Player.Floating("+1").Select(place => place.Y).Zip(Player.Floating("+1").Skip(1), (above, next) => next.Y - above),
            Is.EqualTo((float[])[26, 26]).Within(0.01));

        Player.City.DevUnlockEra2();
        player.Step();
        // The farm at 5,7 now lies at 9,13. The three numbers already in flight must have moved
        // along with it.
        Vector2 farm = Scene.Find<Panel>()!.FromWorld(Player.Game.WorldFromCellCenter(5 + 4, 7 + 6));
        Assert.That(Player.Floating("+1").Select(place => place.X), Is.All.EqualTo(farm.X).Within(0.01).And.Exactly(3).Items);
    }

    [Test]
    public void Another_language_changes_every_text()
    {
        string[] changed;
        using (Player player = new())
        {
            player.Tap("Collect");
            ObrentLoc.SetLanguage("zh-CN");
            player.Wait(0.1f);
            // Taken before this player is disposed, since Player.Texts tells of the current one. A
            // text that did not follow the change of language differs from those of a city opened
            // in zh-CN.
            changed = Player.Texts;
        }

        using (Player player = new("?lang=zh-CN"))
        {
            player.Tap("Collect");
            player.Wait(0.1f);
            Assert.That(changed, Is.EqualTo(Player.Texts));
        }
    }

    [TestCase("en")]
    [TestCase("zh-CN")]
    public void Texts_of_a_city(string language)
    {
        using Player player = new("?lang=" + language);
        Seen seen = new("Coin", "Floater");
        Write("first visit");
        player.Tap("Collect");
        Write("nothing selected");
        player.Tap("BuildNext");
        Player.City.GrantGold(50);
        Write("other page, full treasury");

        Player.City.AddBuilding(new() { kind = BKind.Ice, cellX = 6, cellY = 4, hp = 100, maxHp = 200, basePrice = 150, invested = 150 });
        // Half a hit point and a level above the first bring rounding and level into the golden
        // text.
        Player.City.AddBuilding(new() { kind = BKind.Warehouse, cellX = 0, cellY = 0, hp = 150.5, maxHp = 200, level = 3 });
        Player.City.StartNextWave();
        Player.City.DevDestroy(Player.City.OccupantAny(5, 7));
        (string, int, int)[] cells = [("free cell", 0, 1), ("tower", 6, 4), ("warehouse", 0, 0), ("senate", 4, 6), ("ruin", 5, 7)];
        foreach ((string what, int x, int y) in cells)
        {
            player.Tap(x, y);
            Write(what);
        }

        Player.City.DevDestroy(Player.City.FindSenate());
        Player.City.DevSkipWave();
        // The wave with the fall and these two end the first stage, which opens the banner that
        // Continue closes.
        Player.City.Skip(waves: 2);
        Write("senate fell");
        player.Tap("Continue");
        player.Sleep(3600);
        player.Wait(6);
        Write("after an hour");
        player.Resize(1920, 1080);
        Write("in a wide window");
        Golden.Check("hud-" + language, seen.ToString());

        // Lets the screen catch up, then records it under the name of the state. That name is also
        // the message if something cannot be read.
        void Write(string what)
        {
            player.Wait(0.05f);
            Assert.That(player.Illegible, Is.Empty, what);
            seen.Note(what);
        }
    }
}
