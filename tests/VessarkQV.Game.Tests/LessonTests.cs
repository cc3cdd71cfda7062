/*
 * Takes the tutorial through its steps with real input and checks what it does to the driver. Each
 * step has its words first: the tests acknowledge them, have the driver refresh the lesson, and
 * then make the movement it asks for. Two tests do this at a Table, while the one about the card
 * steps a Headless game itself.
 */
using static VessarkQV.Core.QVTutorialStep;

namespace VessarkQV.Game.Tests;

/// <summary>The lessons of the first levels, where they touch the driver: the map, the gold and the clock.</summary>
public sealed class LessonTests
{
    [Test]
    public void Only_the_movement_that_is_asked_for_counts()
    {
        using Table table = new(lessons: true);
        QVTutorial lesson = table.Driver.Tutorial;
        Learn(LookCloser);
        // The lesson asks for zooming, so moving the map must leave the step where it is. The same
        // Drag counts later, once LookAround is reached.
        Drag();
        Assert.That(lesson.Step, Is.EqualTo(LookCloser), "the map was moved, not zoomed");
        table.Roll(1);
        table.Wait(0.1f);
        Learn(LookAround);
        Drag();
        Assert.That(lesson.Step, Is.EqualTo(PlaceHouse));

        // A new battle begins with the first lesson.
        table.Driver.ResetGame();
        Learn(LookCloser);

        void Learn(QVTutorialStep step)
        {
            Assert.That(lesson.Step, Is.EqualTo(step));
            Assert.That(lesson.DialogueHintId, Is.EqualTo(lesson.HintId), "its words come first");
            lesson.AcknowledgeDialogue();
            table.Driver.RefreshTutorial();
        }

        void Drag()
        {
            Vector2 ground = new(540, 960);
            table.Press(ground);
            // A hundred pixels are enough to count as moving the map, and the wait after the
            // release lets the driver take notice.
            table.Move(ground + new Vector2(0, 100));
            table.Release();
            table.Wait(0.1f);
        }
    }

    [Test]
    public void A_tower_hops_out_of_a_card_that_is_only_tapped()
    {
        using Headless game = new();
        (QVGame driver, _) = game.OpenBattle(level: 1, lessons: true);
        game.Step();
        // Zooming and moving have to be learnt first, since the lesson about the house comes only
        // after them.
        Learn();
        game.Move(new Vector2(540, 960));
        game.Wheel(1);
        game.Step();
        Learn();
        Press(new(540, 960), way: new(0, 100));
        Learn();
        game.Wait(1);
        Element house = game.At("Build_0/ModelArtSlot");
        // Y grows downwards, so a hop makes it smaller and the difference below positive.
        float height = house.Bounds.Y;
        // Bounds are in panel units, but a press wants a place on the screen.
        Press(house.Panel!.ToScreen(house.Bounds.Center), way: default);
        game.Wait(0.25f);
        Assert.That(height - house.Bounds.Y, Is.GreaterThan(50));
        // Three quarters of a second after the tap the picture is back in its card, within one
        // unit.
        game.Wait(0.5f);
        Assert.That(house.Bounds.Y, Is.EqualTo(height).Within(1));

        void Learn()
        {
            driver.Tutorial.AcknowledgeDialogue();
            driver.RefreshTutorial();
            game.Step();
        }

        // Each part gets a frame of its own, so the game sees press, movement and release one
        // after the other. Without a way it is a mere tap.
        void Press(Vector2 at, Vector2 way)
        {
            game.Press(at);
            game.Step();
            game.Move(at + way);
            game.Step();
            game.Release();
            game.Step();
        }
    }

    [Test]
    public void A_lesson_in_the_middle_of_a_wave_stops_the_clock_and_pays_what_it_asks_for()
    {
        using Table table = new(lessons: true);
        QVSim sim = table.Sim;
        // Takes the gold away to the last coin. Without a gift the player might not afford the
        // tower that the lesson asks for.
        sim.DevGiveGold(-sim.Gold);
        // The wave must not end the battle before the lesson comes up.
        sim.DevGiveLives(1000);
        sim.StartNextWave();
        while (!table.Driver.TutorialPaused) table.Wait(4);

        double stopped = sim.Time;
        Assert.That(sim.Gold, Is.GreaterThanOrEqualTo(sim.Cfg.towers[QVValidate.FindTower(sim.Cfg, "arrow")].cost));
        table.Wait(1);
        // Compared exactly: during the lesson the simulation may not take even one step.
        Assert.That(sim.Time, Is.EqualTo(stopped));
    }
}
