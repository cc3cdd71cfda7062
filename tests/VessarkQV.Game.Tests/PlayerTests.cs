/*
 * Plays early levels through a Campaigner and checks both the outcome and the complaints gathered
 * on the way. Career leads the player through a level or a change of language, PageTurner through
 * repeated changes of page. Each test has a Campaigner of its own and disposes it.
 */
using Player;

namespace VessarkQV.Game.Tests;

/// <summary>The player of tools/Player in the first levels; the tool itself plays all of them.</summary>
public sealed class PlayerTests
{
    [Test]
    public void A_new_player_wins_his_first_level_by_doing_what_the_coach_shows()
    {
        using Campaigner player = new() { Touches = true };
        Outcome end = new Career(player).Play(level: 0);
        Assert.That((end.Won, end.Lives), Is.EqualTo((true, 20)));
        Assert.That(player.Complaints, Is.Empty);
    }

    [TestCase(1)]
    [TestCase(2)]
    public void Who_lets_go_with_a_mouse_exactly_on_the_marks_wins_the_lesson(int level)
    {
        using Campaigner player = new("?lang=en", Career.Before(level));
        // The player was given Career.Before(level) at its start, so this test plays only the
        // level it is about.
        Assert.That(new Career(player).Play(level).Won);
        Assert.That(player.Complaints, Is.Empty);
    }

    [Test]
    public void Pages_that_were_left_take_no_memory()
    {
        using Campaigner player = new("?lang=en", Career.Before(level: 1));
        Assert.That(new PageTurner(player).Measure(changes: 80));
    }

    [Test]
    public void The_menu_changes_the_language()
    {
        using Campaigner player = new();
        Assert.That(new Career(player).ChangeLanguage(QVLoc.ZhTW), Is.EqualTo("開始"));
    }
}
