/*
 * Plays the real game through Player, which taps elements by their path and reads their texts, and
 * compares what the screen shows with the state of the logic. Several tests start from a saved
 * town made by Town, or pass the text returned by Leave to the next Player, as if the program were
 * closed and opened again. Time passes only through Step and Wait, so the waits are game seconds
 * that follow from the test numbers: a bucket fills in 30 seconds, for example.
 */
namespace Ostrevan.Tests;

/// <summary>The game as its player meets it.</summary>
public sealed class ScreenTests
{
    /// <summary>A town with money, as a saved game.</summary>
    static string Town(double money, double earned, params int[] owned)
    {
        GameState state = new() { drachma = money, runLifetimeEarn = earned };
        for (int i = 0; i < owned.Length; i++) state.industries[i].owned = owned[i];
        return SaveSystem.ToJson(state);
    }

    [Test]
    public void A_new_game_shows_what_can_be_done()
    {
        using Player player = new();
        // All the checks run even if one fails, so that a single run shows everything that is
        // wrong on the first screen.
        Assert.Multiple(() =>
        {
            Assert.That(player.Read("Drachma"), Is.EqualTo("Δ 0"));
            Assert.That(player.Read("PerSec"), Is.EqualTo("▲ +0 德拉克马 / 秒"));
            Assert.That(player.Read("EraLeft") + player.Read("EraRight"), Is.EqualTo("时代 I · 古希腊→ II"));
            Assert.That(player.Read("Prestige/LiveLabel"), Is.EqualTo("转生"));
            Assert.That(player.At("Row0/Lock").Shown, Is.False);
            Assert.That(player.At("Row9/Lock").Shown, Is.True);
            Assert.That(player.Read("Row9/Status"), Is.EqualTo("○ 需先经营前置产业"));
            Assert.That(player.Complaints, Is.Empty);
        });

        player.Tap("Seg3");
        string offer = player.Read("Row0/Buy/Label") + player.Read("Row0/Buy/Price");
        // The price is 3.738 and is rounded up, while amounts in the purse are cut; "Δ 3" would
        // promise a purchase that 3 cannot pay. MAX offers one unit even when the purse is empty.
        Assert.That(offer, Is.EqualTo("MAX ×1Δ 4"), "what the first one costs, and never less");
        player.Tap("Row0/Buy");
        player.Tap("Prestige");
        Assert.That((Player.Game.Logic.State.industries[0].owned, Player.Game.PrestigePanelOpen), Is.EqualTo((0, false)));
        // One point needs 1e12 / 150² = 44.4M, and nothing has been earned yet.
        Assert.That(player.Read("Notice/Text"), Is.EqualTo("还不能转生：本局还要再赚 Δ 44.4M"));
    }

    [Test]
    public void From_the_first_tap_to_the_second_era_with_the_window_closed_in_between()
    {
        string town;
        using (Player player = new())
        {
            // Four taps pay 1 each, just enough for the first olive at 3.738.
            player.Tap("WorldTap", times: 4);
            player.Tap("Row0/Buy");
            Assert.That(player.Read("Row0/BadgeText"), Is.EqualTo("Lv 1"));
            // The bucket is full after 30 seconds with 30 * 1.67 = 50.1. With the 0.26 left from
            // the purchase this makes the 50 shown below.
            player.Wait(31);
            Assert.That(player.Read("Row0/Status"), Is.EqualTo("● 已满! 点击收取"));
            player.Tap("CollectAll");
            Assert.That(player.Read("Drachma"), Is.EqualTo("Δ 50"));
            player.Tap("Row0/Mgr");
            Assert.That(player.At("Row0/Mgr").Shown, Is.False);
            // About 12.4 remain after paying the manager, and he brings in some 50 more. Ten
            // further units cost 55.3 and eleven 63.1, so MAX buys ten, which makes 11 in all.
            player.Wait(30);
            player.Tap("Seg3");
            player.Tap("Row0/Buy");
            town = player.Leave()!;
        }

        GameState rich = SaveSystem.FromJson(town)!;
        Assert.That((rich.industries[0].owned, rich.industries[0].hasManager), Is.EqualTo((11, true)));
        rich.runLifetimeEarn = 1e12;
        // An hour of absence brings up the notice that the town has waited; the test needs it
        // further down.
        rich.lastSaveUnixSeconds -= 3600;
        using (Player player = new(SaveSystem.ToJson(rich)))
        {
            Assert.That(player.Read("Row0/BadgeText"), Is.EqualTo("Lv 11"), "the town is as it was left");
            Assert.That(player.Read("Prestige/LiveLabel"), Is.EqualTo("转生 +150"));
            player.Tap("Prestige");
            player.Tap("Cancel");
            Assert.That(player.Read("Row0/BadgeText"), Is.EqualTo("Lv 11"), "thought better of it");
            // The notice from the start is still there, so cancelling has not put up a refusal in
            // its place.
            Assert.That(player.Read("Notice/Text"), Does.StartWith("全城一直等着你"), "nothing was refused");
            player.Tap("Prestige");
            player.Tap("Confirm");
            Assert.That(Player.Game.WonderPanelOpen, Is.True);
            // The window is closed with the choice of a wonder still open: the prestige has been
            // carried out, the new era has not begun.
            town = player.Leave()!;
        }

        using (Player player = new(town))
        {
            GameState state = Player.Game.Logic.State;
            Assert.That((state.ownedPrestigePoints, state.industries[0].owned, state.industries[0].hasManager), Is.EqualTo((150, 0, true)));
            // The open choice is not saved. The town stays in era 1 without a wonder, and another
            // prestige is needed to be asked again.
            Assert.That((state.era, state.selectedWonder, Player.Game.WonderPanelOpen), Is.EqualTo((1, -1, false)));
            Assert.That(player.At("Notice").Shown, Is.False, "nobody waited for long");
            player.Tap("WorldTap", times: 4);
            // Points multiply the output, but no industry is owned, so each tap pays the minimum
            // of 1.
            Assert.That(state.drachma, Is.EqualTo(4));
            state.runLifetimeEarn = 1e12;
            // The earnings were changed behind the screen's back; the wait lets it notice them
            // before the tap.
            player.Wait(0.1f);
            player.Tap("Prestige");
            player.Tap("Confirm");
            player.Tap("Wonder1/Pick");
            Assert.That(player.Read("EraBanner/Text"), Is.EqualTo("时代 II · 希腊-维萨克\n\n奇观: 阿戈拉广场"));
            // The banner must still stand after 2.4 seconds and be gone 0.2 later.
            player.Wait(2.4f);
            Assert.That(player.At("EraBanner").Shown, Is.True);
            player.Wait(0.2f);
            Assert.That(player.At("EraBanner").Shown, Is.False);
            Assert.That(player.Read("Row1/Name"), Is.EqualTo("奥斯蒂亚渔港"));
            town = player.Leave()!;
        }

        using (Player player = new(town))
            Assert.That((Player.Game.Logic.State.era, Player.Game.Logic.State.selectedWonder), Is.EqualTo((2, 1)));
    }

    [TestCase("Status")]
    [TestCase("Av")]
    [TestCase("Mgr", Description = "too dear")]
    public void A_first_player_is_led_from_the_town_to_a_full_workshop(string part)
    {
        using Player player = new();
        // At first the screen invites a tap on the town, and there is nothing to collect. The
        // first purchase turns both round.
        Assert.That((player.At("Invitation").Shown, player.At("CollectAll/LiveLabel").Parent!.Enabled), Is.EqualTo((true, false)));
        player.Tap("WorldTap", times: 4);
        player.Tap("Row0/Buy");
        Assert.That((player.At("Invitation").Shown, player.At("CollectAll/LiveLabel").Parent!.Enabled), Is.EqualTo((false, true)));
        player.Wait(31);
        Assert.That(player.Read("Row0/Status"), Is.EqualTo("● 已满! 点击收取"));
        // Each of these parts collects when the bucket is full. The manager costs 38 and only 0.26
        // is in the purse, so a press on his button collects as well instead of being refused.
        player.Tap("Row0/" + part);
        Assert.That(player.Read("Drachma") + player.Read("TapReward/LiveReward"), Is.EqualTo("Δ 50+50"));
    }

    [Test]
    public void A_price_that_cannot_be_paid_answers_a_press_and_no_swipe()
    {
        using Player player = new(Town(0, 0, 1));
        Element price = player.At("Row0/Mgr/Price"), button = player.At("Row0/Mgr/Fill");
        // The element knows its place in units of the panel, the pointer needs pixels of the
        // screen.
        Vector2 at = price.Panel!.ToScreen(price.Bounds.Center);
        player.Press(at);
        player.Step();
        // Moving 60 while pressed makes it a swipe, so letting go over the same button must not
        // count as a press; no scale means that the price did not answer.
        player.Move(at - new Vector2(0, 60));
        player.Step();
        player.Release();
        player.Step();
        Assert.That(price.Style.Scale, Is.Null);
        player.Wait(0.5f);
        player.Tap("Row0/Mgr");
        Assert.That(price.Style.Scale, Is.Not.Null);
        Assert.That(price.Bounds.Right, Is.LessThan(button.Bounds.Right), "it swells inside the button");

        Color? grey = button.Style.Fill;
        // This is more than the 38 the manager costs, so the colour must change without any press.
        Player.Game.Logic.Bank(1000);
        player.Step();
        Assert.That(button.Style.Fill, Is.Not.EqualTo(grey), "now it can be paid");
    }

    /// <summary>
    /// In the second case the first press hires the manager, his button disappears and the buy
    /// button takes over its place. Two presses are swallowed until the player can have seen that,
    /// and the other 37 buy: 1 + 37 = 38. The first case loses none of its 300.
    /// </summary>
    [TestCase("Row0/Buy", 300, 301, Description = "a minute")]
    [TestCase("Row0/Mgr", 40, 38, Description = "it makes room for the other button")]
    public void Quick_presses_buy_once_the_player_sees_what(string button, int times, int owned)
    {
        using Player player = new(Town(1e300, 0, 1));
        player.Drum(button, times);
        Assert.That(player.Read("Row0/BadgeText"), Is.EqualTo($"Lv {owned}"));
    }

    [Test]
    public void Rewards_rise_side_by_side_and_the_drawer_makes_room()
    {
        using Player player = new();
        player.Tap("WorldTap", times: 3);
        Element[] rewards = [.. player.At("World").All<Element>().Where(element => element.Name == "TapReward")];
        // The three stand 120 apart around 540, the middle of the screen, so that none covers
        // another.
        Assert.That(string.Join(' ', rewards.Select(reward => reward.Bounds.Center.X)), Is.EqualTo("420 540 660"));
        player.Wait(1);
        Assert.That(player.At("World").Find<Element>("TapReward"), Is.Null);

        float open = player.At("Drawer").Bounds.Y;
        player.Tap("ProfileMenuHit");
        // A tenth of a second later the drawer must be on its way, neither at its start nor at the
        // 478 of its end.
        player.Wait(0.1f);
        float half = player.At("Drawer").Bounds.Y;
        Assert.That(half, Is.InRange(open + 100, open + 470));
        player.Tap("ProfileMenuHit");
        // Within the steps of one tap it may move a little further, but it must not jump to its
        // end before it turns.
        Assert.That(player.At("Drawer").Bounds.Y, Is.LessThan(half + 60), "it turns round where it is");
        player.Wait(0.4f);
        Assert.That(player.At("Drawer").Bounds.Y, Is.EqualTo(open));
        player.Tap("ProfileMenuHit");
        player.Wait(0.4f);
        Assert.That(player.At("Drawer").Bounds.Y, Is.EqualTo(open + 478).Within(0.01));
    }

    // owned → share of the bar
    [TestCase(24, 24 / 25f)]
    [TestCase(25, 0)]
    [TestCase(75, 0.5f)]
    [TestCase(500, 1)]
    public void The_bar_of_an_industry_shows_the_way_to_the_next_milestone(int owned, float share)
    {
        using Player player = new(Town(0, 4e15, owned));
        // The share counts from the last threshold: 75 lies halfway between 50 and 100, and 25
        // starts again at 0. Past the last threshold the bar stays full.
        Assert.That(player.At("Row0/ProgFill").Style.Amount, Is.EqualTo(share).Within(1e-6));
        Assert.That(player.At("EraFill").Style.Amount, Is.EqualTo(1).Within(1e-6));
    }

    [Test]
    public void Earnings_too_small_to_be_seen_leave_the_bar_of_the_era_alone()
    {
        using Player player = new(Town(0, 6e7, 50));
        float? before = player.At("EraFill").Style.Amount;
        // This is a 60000th of what was earned. The amount must stay exactly the same, not merely
        // close, because a new value would count as a change to the picture.
        Player.Game.Logic.Bank(1000);
        player.Step();
        Assert.That(player.At("EraFill").Style.Amount, Is.EqualTo(before), "or all of the picture is painted anew");
    }

    /// <summary>
    /// The showcase can be asked for in the address, where capitals do not matter, or by an option.
    /// </summary>
    [TestCase("", "-art-era2")]
    [TestCase("?ART=ERA2", "")]
    public void The_showcase_is_never_saved(string url, string option)
    {
        using Player player = new(url: url, args: option);
        Assert.That(player.Read("Pop"), Is.EqualTo("76"));
        // Long enough for the regular save, which comes within about 10 seconds; Leave then covers
        // the one on closing.
        player.Wait(11);
        Assert.That(player.Leave(), Is.Null);
    }

    [Test]
    public void Time_that_stands_still_is_saved_all_the_same()
    {
        using Player player = new(Town(0, 0, 50));
        Player.Game.DevTimeScale = 0;
        player.Wait(10.1f);
        // Fifty groves with their milestones make 334 a second, so less than 100 means that
        // production stopped after the short start, although ten seconds went by. The save must
        // follow real time.
        Assert.That(Player.Game.Logic.State.industries[0].bucket, Is.LessThan(100));
        Assert.That(SaveSystem.Load()!.lastSaveUnixSeconds, Is.GreaterThan(0));
    }

    [Test]
    public void Every_text_can_be_read_from_a_rich_town_to_the_next_one()
    {
        using Player player = new(Town(4e12, 1e12, 499, 99, 24, 1));
        // The steps pass the prestige panel, the choice of wonders, the banner and the new town,
        // and after each one all the texts are checked. The 1e12 earned make the prestige
        // possible.
        foreach (string step in (string[])["Seg3", "Prestige", "Confirm", "Wonder1/Pick", "WorldTap"])
        {
            player.Tap(step);
            Assert.That(player.Illegible, Is.Empty, "after " + step);
        }
    }

    [TestCase(1080, 2340, TestName = "A long phone")]
    [TestCase(1600, 900, TestName = "A wide window")]
    public void All_of_the_screen_is_seen(int width, int height)
    {
        using Player player = new(width: width, height: height);
        // One shape is narrower and the other wider than the usual 1080 by 1920, so space is left
        // over in one direction each time, and the canvas must stay inside the background.
        Element root = player.At("Background"), canvas = player.At("Canvas");
        Assert.That(canvas.Bounds.X, Is.GreaterThanOrEqualTo(root.Bounds.X));
        Assert.That(player.At("World").Bounds.Y, Is.GreaterThanOrEqualTo(root.Bounds.Y));
        Assert.That(canvas.Bounds.Right, Is.LessThanOrEqualTo(root.Bounds.Right + 0.01f));
    }

    [TestCase(0)]
    [TestCase(7)]
    public void The_town_moves_only_while_it_is_seen(int days)
    {
        using Player player = new(Town(0, 1e12, 1));
        // A single step of up to 604800 seconds. A float of that size can only move on by
        // sixteenths of a second, so small movements could get stuck after a week.
        player.Step(1, days * 86400f);
        Assert.That(HasMoved(), Is.True);
        player.Tap("Prestige");
        Assert.That(HasMoved(), Is.False, "or all that lies under the panel is painted for nobody");
        player.Tap("Cancel");
        Assert.That(HasMoved(), Is.True);

        // Smoke stands for all that moves in the town; a pause of 0.3 seconds is enough to see
        // whether its offset changes.
        bool HasMoved()
        {
            Vector2? before = player.At("Smoke").Style.Move;
            player.Wait(0.3f);
            return player.At("Smoke").Style.Move != before;
        }
    }

    [TestCase(10, Description = "the rings fill")]
    [TestCase(40, Description = "they are full")]
    public void Nothing_is_made_while_nothing_changes(int seconds)
    {
        using Player player = new(Town(1e300, 1e300, 499, 20));
        // With MAX and a huge purse the offer has to be worked out on a large scale, which must
        // not create objects either.
        player.Tap("Seg3");
        player.Wait(seconds);
        // This counter only grows and is not lowered by a collection, so the difference is all
        // that this thread allocated in five seconds of play.
        long before = GC.GetAllocatedBytesForCurrentThread();
        player.Wait(5);
        Assert.That(GC.GetAllocatedBytesForCurrentThread() - before, Is.LessThan(1000));
    }
}
