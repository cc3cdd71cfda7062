using VessarkQV.Core;
using VessarkQV.Game;

namespace Bench;

/// <summary>
/// The main game's own board, with a swarm of all kinds under fire. Frames in which nobody is born, hit or shot at should allocate
/// nothing; the others only what is new.
/// </summary>
static class SwarmFrames
{
    const int Rounds = 600;

    public static void Run()
    {
        QVSwarm.Count = 90;
        foreach (string towers in (string[])["", "&towers=2"])
        {
            using var game = new Headless(url: "?wave=1&at=24" + towers, graphics: true);
            var driver = game.Root.Add(new QVGame());
            driver.LoadLevel(3, QVCampaignConfig.Level(3));
            game.Root.Add(new QVBoardView(driver, null));
            game.Root.Add(new StagedBattle(driver));
            game.Step(200);

            long most = 0, sum = 0;
            int calls = 0, quiet = 0;
            for (int i = 0; i < Rounds; i++)
            {
                long before = GC.GetAllocatedBytesForCurrentThread();
                game.Step();
                long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
                (most, sum, calls) = (Math.Max(most, bytes), sum + bytes, Math.Max(calls, Board.Current!.Batch.Calls));
                if (bytes == 0) quiet++;
            }
            Console.WriteLine($"{driver.Sim.Enemies.Count} enemies, {driver.Sim.Towers.Count} towers: up to {calls} draw calls; "
                + $"{sum / Rounds} bytes a frame, {most} at most, none in {quiet} of {Rounds} frames");
        }
    }
}
