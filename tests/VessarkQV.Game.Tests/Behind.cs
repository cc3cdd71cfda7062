using Player;

namespace VessarkQV.Game.Tests;

/// <summary>What lies behind the screen: tests may look there, the player does not.</summary>
static class Behind
{
    public static QVFlow Flow => Scene.Find<QVFlow>()!;
    public static QVGame Driver => Scene.Find<QVGame>()!;
    public static QVSim Sim => Driver.Sim;

    public static void Reach(this Campaigner player, QVFlow.State state) => player.WaitUntil(() => Flow.Current == state, state.ToString());

    /// <summary>Taps one button after the other, and goes on five times a second where the last one is, whatever comes there.</summary>
    public static void Drum(this Campaigner player, string way, int times)
    {
        string[] buttons = way.Split(' ');
        foreach (string button in buttons[..^1]) player.Tap(button);
        player.WaitFor(buttons[^1]);
        Vector2 at = player.Look(buttons[^1])!.Bounds.Center;
        for (int i = 0; i < times; i++)
        {
            player.Press(at);
            player.Wait(10 / 60f);
        }
    }
}
