/*
 * Plays the real game through its texts and buttons and compares what it shows with a TamsLogic
 * that runs beside it. Tests do the same things to both, so expected prices and incomes come from
 * the rules and not from copied numbers. Time passes only through the player's waits and taps on
 * one side and through Tick on the other. Further tests cover the shipped numbers, legibility,
 * saves that cannot be used, and the layout.
 */
using System.Text.Json.Nodes;

namespace Tamsorel.Tests;

/// <summary>The game as its player meets it.</summary>
public sealed class ScreenTests
{
    /// <summary>A new game without a screen: what its rules say, the screen has to show.</summary>
    static TamsLogic Rules()
    {
        TamsNumbers numbers = TestNumbers.Town();
        return new TamsLogic(numbers, TamsLogic.NewGame(numbers));
    }

    /// <summary>
    /// Formats as the screen does, so amounts are compared with the rounding that the player sees.
    /// </summary>
    static string Price(double amount) => "Δ " + NumFmt.Fmt(amount);

    [Test]
    public void A_new_game_shows_what_can_be_done()
    {
        using Player player = new();
        TamsLogic rules = Rules();
        Assert.Multiple(() =>
        {
            Assert.That(player.Read("money"), Is.EqualTo(Price(rules.State.money)));
            Assert.That(player.Read("rate"), Does.Contain($" {NumFmt.Fmt(rules.HudRatePerSec())} "));
            Assert.That(player.Read("BizRow_pottery/status"), Does.Contain($"{NumFmt.Fmt(rules.RatePerSec(0))}/s"));
            Assert.That(player.Read("BizRow_pottery/buy/label"), Does.EndWith("\n" + Price(rules.CostNext(0, 0))));
            // The pottery already has a manager, so its button is hidden. The harbour's is shown
            // but disabled, since 18330 is more than a new game owns.
            Assert.That(player.At("BizRow_pottery/hire").Shown, Is.False);
            Assert.That(player.Read("BizRow_harbor/hire/label"), Does.EndWith("\n" + Price(rules.MgrCost(2))));
            Assert.That(player.At("BizRow_harbor/hire").Enabled, Is.False);
            Assert.That(player.Read("BizRow_temple/hire/label"), Does.EndWith("\n" + Price(rules.MgrCost(3))));
            Assert.That(player.Complaints, Is.Empty);
        });

        // With MAX chosen and no level within reach, the button still names one level and its
        // price instead of zero.
        player.Tap("seg_MAX");
        Assert.That(player.Read("BizRow_temple/buy/label"), Does.EndWith("×1\n" + Price(rules.CostNext(3, 0))), "what the first one costs");
        Assert.That(player.At("BizRow_temple/buy").Enabled, Is.False);
    }

    [Test]
    public void A_game_goes_on_where_it_was_closed()
    {
        string saved;
        TamsLogic rules = Rules();
        using (Player player = new("?lang=en&dev=1"))
        {
            player.Tap("Block_harbor");
            rules.TapStart(2);
            Assert.That(player.Read("BizRow_harbor/status"), Does.StartWith("Hard at work"));
            player.Wait(4.6f);
            Assert.That(player.Read("BizRow_harbor/status"), Does.StartWith("Leaning"));

            player.Tap("BizRow_olive/buy");
            player.Tap("DevPanel/money");
            player.Tap("BizRow_harbor/hire");
            // The screen waited 4.6 seconds and the rules get 5, yet the income agrees: either way
            // the pottery finishes two cycles of 2.2 seconds and the olive farm three of 1.4. The
            // next payouts would come only at 6.6 and 5.6.
            Live(5);
            rules.TryBuy(1, 1);
            rules.State.money += 100_000;
            rules.TryHire(2);
            player.Tap("seg_10");
            player.Tap("MenuBtn");
            Assert.That(player.At("Notice").Shown, Is.False, "nobody has been away yet");
            saved = Player.Saved;
        }

        // The rules go through a save and a fresh game too, so that they lose whatever the real
        // game does not keep across a restart.
        string left = TamsSave.ToJson(rules.State);
        rules = Rules();
        TamsSave.Apply(left, rules.State);

        using (Player player = new(saved: saved))
        {
            Assert.Multiple(() =>
            {
                Assert.That(player.Read("BizRow_olive/lv"), Is.EqualTo("Lv 7"));
                Assert.That(player.Read("BizRow_harbor/status"), Does.StartWith("Runs itself"));
                Assert.That(player.Read("BizRow_olive/buy/label"), Does.Contain("×10"));
                // With five seconds of income, less a level and a manager.
                Assert.That(player.Read("money"), Is.EqualTo(Price(rules.State.money)));
            });
            Assert.That(player.Read("Notice/text"), Is.EqualTo("The town waited for you and earned nothing."));
            player.Wait(1);
            // A new game has its drawer open at 1113.6. This one was saved after the tap on
            // MenuBtn and must come back with it down at 1750.
            Assert.That(player.At("Drawer").Bounds.Y, Is.EqualTo(1750).Within(0.5), "the drawer stays closed");
            player.Wait(4);
            // Matches the waits of 1 and 4 seconds above. The harbour has its manager now, so its
            // income counts without a tap.
            Live(5);
            Assert.That(player.Read("money"), Is.EqualTo(Price(rules.State.money)), "all three managers work");
        }

        void Live(int seconds)
        {
            // Small ticks are needed: Tick counts no more than half a second at once, so a single
            // call with 5 would lose most of the time.
            for (int i = 0; i < seconds * 10; i++) rules.Tick(0.1, null);
        }
    }

    [Test]
    public void What_waits_for_a_tap_moves_and_a_purchase_is_felt_on_the_map()
    {
        using Player player = new();
        // The harbour has no manager and waits for a tap, while the olive farm runs by itself and
        // stays still. Each question takes 0.2 seconds of game time, which adds to the waits
        // around it.
        Assert.That((Swells("Block_harbor"), Swells("BizRow_harbor/avatar"), Swells("Block_olive")), Is.EqualTo((true, true, false)));
        player.Tap("Block_harbor");
        Assert.That(Swells("Block_harbor"), Is.False, "it works now");

        player.Tap("BizRow_olive/buy");
        player.Wait(0.6f);
        Assert.That(Swells("Block_olive"), Is.True, "the coins come in");
        player.Wait(1);
        Assert.That(Swells("Block_olive"), Is.False);

        bool Swells(string path)
        {
            // Any change of scale within the 0.2 seconds counts, whether it grows or shrinks.
            Vector2? before = player.At(path).Style.Scale;
            player.Wait(0.2f);
            return player.At(path).Style.Scale != before;
        }
    }

    /// <summary>
    /// The numbers that ship, and the money and levels to which they lead in ten minutes. A new price changes these golden texts, and fails
    /// no other test.
    /// </summary>
    [TestCase("shipped-numbers", "")]
    [TestCase("shipped-numbers-zero", "&zero=1")]
    public void The_game_ships_with_these_numbers(string name, string start)
    {
        // Without a start parameter null selects the default numbers; otherwise the file for the
        // zero start is read. The choice must match the address given to the player, or the golden
        // text would list numbers that the game did not use.
        string? file = start == "" ? null : Assets.Load<string>("data/numbers_tamsorel_zero");
        TamsNumbers numbers = TamsNumbers.FromJsonOrDefaults(file);
        using Player player = new("?lang=en&dev=1&demo=1" + start, shipped: true);
        JsonNode shipped = JsonNode.Parse(Json.Write(numbers))!;
        // Read before the long wait, so the text holds the checks as they stood at the start.
        shipped["DevPanel.RunChecks"] = player.Read("checks");
        // No tap follows; whatever is bought in these ten minutes, the game buys by itself under
        // demo=1.
        player.Wait(600);
        string levels = string.Join(' ', numbers.businesses.Select(biz => player.Read($"BizRow_{biz.key}/lv")));
        shipped["after ten minutes"] = player.Read("money") + ", " + levels;
        Assert.Multiple(() =>
        {
            Golden.CheckShipped(shipped, name);
            Assert.That(player.Complaints, Is.Empty);
        });
    }

    /// <summary>
    /// Runs for each pairing of language and start. Beginning from a save brings in the notice for
    /// returning players, and texts are examined before each tap and once more after the last,
    /// since every step can make them longer.
    /// </summary>
    [Test]
    public void Every_text_can_be_read([Values("zh-CN", "en")] string language, [Values("", "&zero=1")] string start)
    {
        using Player player = new($"?dev=1&lang={language}{start}", TamsSave.ToJson(Rules().State));
        foreach (string step in (string[])["Block_harbor", "DevPanel/money", "seg_MAX", "BizRow_temple/buy"])
        {
            Assert.That(player.Illegible, Is.Empty, "before " + step);
            player.Tap(step);
        }
        Assert.That(player.Illegible, Is.Empty);
    }

    /// <summary>
    /// The first text breaks off and is no JSON; the second can be parsed, but its amount is
    /// refused. Both must end alike: a new game is saved under the usual key, the old text is kept
    /// unchanged under the key for rejected saves, and there is exactly one complaint.
    /// </summary>
    [Test]
    public void A_save_that_cannot_be_used_is_kept_and_a_new_game_begins([Values("{\"money\":8", "{\"money\":-1e308}")] string broken)
    {
        using Player player = new(saved: broken);
        player.Wait(3);
        Assert.That(Player.Saved, Does.Contain($"\"lvl\":{Rules().State.biz[0].lvl}"));
        Assert.That(Prefs.Get("tamsorel_a_v1.rejected", ""), Is.EqualTo(broken));
        Assert.That(player.Complaints.Count(), Is.EqualTo(1));
    }

    [TestCase(540, 960)]
    [TestCase(1080, 2340, TestName = "A long phone")]
    [TestCase(1600, 900, TestName = "A wide window")]
    public void Nothing_covers_anything_else(int width, int height)
    {
        using Player player = new(width: width, height: height);
        // Gathers the parts of all rows in one list, so that parts of neighbouring rows are
        // compared as well.
        Element[] parts = [.. player.At("Rows").Children.SelectMany(row => row.Children)];
        foreach (Element a in parts)
            foreach (Element b in parts.TakeWhile(other => other != a))
            {
                // TakeWhile stops at a itself, so each pair is met once and nothing is compared
                // with itself. Parts overlap only if their common area has both width and height;
                // edges that merely touch pass.
                Rect common = Rect.Common(a.Bounds, b.Bounds);
                Assert.That(MathF.Min(common.Width, common.Height), Is.LessThan(0.01f), $"{a.Name} and {b.Name}");
            }
    }

    // In the 1080 × 1920 units of the layout, from the top left.
    [TestCase("WorldLayer", 0, 0, 1080, 1113.6)]
    [TestCase("Block_pottery", 177.4, 439.5, 250, 190)]
    [TestCase("Block_pottery/lv", 232.4, 383.5, 140, 44)]
    [TestCase("HudBar", 0, 0, 1080, 120)]
    [TestCase("MenuBtn", 14, 12, 96, 96)]
    [TestCase("money", 151.2, 0, 734.4, 78)]
    [TestCase("EraBar", 0, 124, 1080, 56)]
    [TestCase("EraBar/track", 324, 145, 561.6, 14)]
    [TestCase("EraBar/fill", 324, 145, 314.5, 14)]
    [TestCase("DevPanel", 10, 196, 330, 320)]
    [TestCase("DevPanel/money", 22, 308, 306, 56)]
    [TestCase("Drawer", 0, 1113.6, 1080, 806.4)]
    [TestCase("Handle", 430, 1115.6, 220, 44)]
    [TestCase("Header", 0, 1163.6, 1080, 90)]
    [TestCase("BuyControls", 453.6, 1171.6, 602.4, 74)]
    [TestCase("seg_10", 604.2, 1171.6, 144.6, 74)]
    [TestCase("BizRow_pottery", 16, 1258.6, 1048, 153.8)]
    [TestCase("BizRow_olive", 16, 1421.7, 1048, 153.8)]
    [TestCase("BizRow_pottery/avatar", 36, 1283.5, 104, 104)]
    [TestCase("BizRow_pottery/prog", 152.2, 1372.4, 450.6, 21.5)]
    [TestCase("BizRow_pottery/hire", 623.8, 1277.5, 200, 116)]
    [TestCase("BizRow_pottery/buy", 841, 1277.5, 210, 116)]
    public void Everything_has_its_place(string path, double x, double y, double width, double height)
    {
        using Player player = new("?dev=1");
        Rect box = player.At(path).Bounds;
        // The expected numbers are rounded to a tenth, and the tolerance leaves room for that.
        Assert.That(new[] { box.X, box.Y, box.Width, box.Height }, Is.EqualTo(new[] { x, y, width, height }).Within(0.11));
    }
}
