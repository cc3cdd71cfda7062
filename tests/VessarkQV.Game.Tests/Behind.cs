using Player;

namespace VessarkQV.Game.Tests;

/// <summary>What lies behind the screen: tests may look there, the player does not.</summary>
static class Behind
{
    public static QVFlow Flow => Scene.Find<QVFlow>()!;
    public static QVGame Driver => Scene.Find<QVGame>()!;
    public static QVSim Sim => Driver.Sim;

    public static void Reach(this Campaigner player, QVFlow.State state) => player.WaitUntil(() => Flow.Current == state, state.ToString());
}
