/*
 * Drives the developer panel by pointer and keyboard, and lets the game play and film itself. The
 * first test presses at fixed places on the screen, so its presses depend on the scrolling before
 * them; the second looks only at what the run leaves in the save folder.
 */
namespace Ostrevan.Tests;

/// <summary>What only developers see: the panel with the numbers, and the runs that film themselves.</summary>
public sealed class DeveloperTests
{
    [Test]
    public void Numbers_that_are_typed_in_take_effect_at_once()
    {
        using Headless program = new(url: "?dev=1");
        Entry.Game.Start(program.Root);
        program.Step(5);
        Press(310, 668);                                             // edit balance
        // The wheel scrolls the panel, and the steps let it come to rest; the places pressed below
        // hold only after that.
        program.Move(new Vector2(300, 900));
        program.Wheel(-100);
        program.Step(60);

        Press(560, 745);                                             // milestones, behind the last one
        // The entry that is no number and the empty one are dropped: seven thresholds and 600 make
        // eight.
        program.Type(", x,,600");
        program.Step();
        Press(153, 1801);                                            // apply
        Assert.That(GameConfig.MilestoneThresholds, Has.Length.EqualTo(8).And.ItemAt(7).EqualTo(600));
        Assert.That(GameConfig.Source, Is.EqualTo("dev-panel edit"));

        Press(282, 709);                                             // cap window, before its number
        // This turns 30 into -30, which breaks the rule that the window must be above 0.
        program.Type("-");
        program.Step();
        Press(300, 1838);                                            // export
        Assert.That(program.Copied, Is.Empty, "the balance was refused");
        Assert.That(GameConfig.CapWindowSeconds, Is.EqualTo(30));

        void Press(float x, float down)
        {
            // Places are given from the top, while the pointer counts from the bottom.
            program.Press(new Vector2(x, 1920 - down));
            program.Step();
            program.Release();
            program.Step(2);
        }
    }

    [Test]
    public void The_game_films_itself_from_the_first_olive_to_the_second_era()
    {
        using Player player = new(SaveSystem.ToJson(new GameState { drachma = 1e9 }), args: "-autoplay");
        // The saved town with 1e9 lies ready on the disk, and the film must not start from it.
        Assert.That(Player.Game.Logic.State.drachma, Is.LessThan(10), "it begins with nothing");
        player.Wait(32);
        string[] pictures = [.. Directory.GetFiles(Path.Combine(App.SaveFolder, "autoplay")).Select(Path.GetFileName).Order()!];
        Assert.That(pictures, Has.Member("f_0000.png").And.Member("f_0058.png").And.Member("stage_01_first_olive.png"));
        Assert.That(pictures.Count(name => name.StartsWith("stage_")), Is.EqualTo(8));
        Assert.That(SaveSystem.Load()!.industries[6].owned, Is.EqualTo(1));
    }
}
