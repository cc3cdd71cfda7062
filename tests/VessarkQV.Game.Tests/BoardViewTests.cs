/*
 * Checks that a board view keeps at most one root node in the scene, and that restarting a battle
 * again and again piles up neither graphics objects nor managed memory. The first test takes the
 * view through a reset, a resize, hiding, a level change and its destruction, and looks the root
 * up by name after each. The second measures before and after a run of restarts and asks the
 * OpenGL library itself what exists.
 */
using System.Runtime.InteropServices;

namespace VessarkQV.Game.Tests;

public sealed class BoardViewTests
{
    [Test]
    public void There_is_one_board_whatever_happens_to_the_battle_and_the_window()
    {
        using Table table = new();
        QVBoardView view = table.Root.Add(new QVBoardView(table.Driver, font: null));
        Node first = Board();

        table.Driver.ResetGame();
        Assert.That(Board(), Is.Not.SameAs(first));
        table.Resize(1080, 2300);
        Assert.That(Board().Active);

        view.SetVisible(false);
        table.Driver.LoadLevel(4, QVCampaignConfig.Level(4));
        Assert.That(Scene.Roots.Any(IsBoard), Is.False, "nobody would see it");
        view.SetVisible(true);
        Assert.That(Board().Active);

        view.Destroy();
        Assert.That(Scene.Roots.Any(IsBoard), Is.False);
        table.Driver.ResetGame();
        Assert.That(Scene.Roots.Any(IsBoard), Is.False);

        // Single throws when no root or more than one matches, so each call also asserts that
        // exactly one board stands.
        static Node Board() => Scene.Roots.Single(IsBoard);
        static bool IsBoard(Node node) => node.Name == "BoardRoot";
    }

    [Test, Platform("Linux", Reason = "It asks the graphics driver by the name that it has there")]
    public void Restarts_leave_nothing_behind()
    {
        using Headless game = new(270, 480, graphics: true);
        QVGame driver = game.Root.Add(new QVGame());
        driver.LoadLevel(2, QVCampaignConfig.Level(2));
        game.Root.Add(new QVBoardView(driver, null));
        // Two restarts come first, so that what is made once and then kept is already part of the
        // baseline.
        Restart(2);
        int objects = GraphicsObjects();
        long memory = GC.GetTotalMemory(forceFullCollection: true);
        Restart(48);
        Assert.That(GraphicsObjects(), Is.EqualTo(objects));
        // Spread over 48 restarts this allows about 20 kB each; a board kept alive by every
        // restart would have to be smaller to pass.
        Assert.That(GC.GetTotalMemory(forceFullCollection: true) - memory, Is.LessThan(1_000_000));

        void Restart(int times)
        {
            for (int i = 0; i < times; i++)
            {
                driver.ResetGame();
                driver.Sim.StartNextWave();
                game.Step(5);
            }
        }
    }

    /// <summary>The graphics driver numbers its objects from 1 and uses free numbers again.</summary>
    static int GraphicsObjects() => Enumerable.Range(1, 10_000).Sum(name => glIsTexture(name) + glIsBuffer(name) + glIsFramebuffer(name));

    /// <summary>
    /// OpenGL answers with a one-byte 0 or 1, so the answers can be added up as a count.
    /// </summary>
    [DllImport("libGL.so.1")] static extern byte glIsTexture(int name);
    [DllImport("libGL.so.1")] static extern byte glIsBuffer(int name);
    [DllImport("libGL.so.1")] static extern byte glIsFramebuffer(int name);
}
