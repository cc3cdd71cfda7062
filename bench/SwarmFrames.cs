using System.Diagnostics;
using VessarkQV.Core;
using VessarkQV.Game;

namespace Bench;

/// <summary>
/// The whole main game at its hardest: the largest board, in rain at night, with 90 enemies of all kinds under the fire of 40 towers. A
/// frame should take the processor less than 6 ms with the HUD, and 120 draw calls. Only what is new may allocate: an enemy that enters, a
/// sum of gold not shown before, and the record of the battle that goes to the disk every 5 s. Other frames allocate nothing.
/// </summary>
static class SwarmFrames
{
    const int Enemies = 90, Towers = 40, WarmUp = 900, Rounds = 600;
    const double Health = 1e6;

    static int moves;

    public static void Run()
    {
        using Headless game = new(url: $"?level=12&scene=night&rain=1&swarm={Enemies}&wave=1&at=0", graphics: true);
        game.Root.Add(new QVBootstrap());
        while (game.Root.Get<StagedBattle>() == null) game.Step();
        game.Step(2);
        QVSim sim = game.Root.Get<QVGame>()!.Sim;
        Fortify(sim);
        int[] road = [.. sim.RoadCellKeys];
        while (sim.Enemies.Count < Enemies) Frame(game, sim, road);
        for (int i = 0; i < WarmUp; i++) Frame(game, sim, road);

        Console.WriteLine($"{sim.Enemies.Count} enemies, {sim.Towers.Count} towers, {sim.PlayCols} × {sim.PlayRows} cells, "
            + $"{(sim.IsNight ? "night" : "day")}{(sim.IsRaining ? ", rain" : "")}");
        QVUI hud = game.Root.Get<QVUI>()!;
        Measure("With the HUD", () => Frame(game, sim, road));
        hud.SetVisible(false);
        Measure("Without it", () => Frame(game, sim, road));
        hud.SetVisible(true);
        game.Root.Get<QVGame>()!.SetMenuPaused(true);
        Measure("Paused, with the HUD", () => game.Step());
    }

    static void Measure(string what, Action frame)
    {
        // What has just appeared or gone may allocate.
        for (int i = 0; i < 60; i++) frame();
        List<double> times = new(Rounds);
        List<long> allocated = new(Rounds);
        int calls = 0;
        for (int i = 0; i < Rounds; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
            frame();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            allocated.Add(GC.GetAllocatedBytesForCurrentThread() - before);
            calls = Math.Max(calls, Renderer.Current!.Batch.Calls);
        }
        times.Sort();
        Console.WriteLine(what);
        int free = allocated.Count(bytes => bytes == 0);
        Console.WriteLine($"  {times[Rounds / 2]:F2} ms a frame, {times[Rounds * 95 / 100]:F2} in the slowest of 20; "
            + $"up to {calls} draw calls");
        Console.WriteLine($"  {allocated.Average():F0} bytes a frame, {allocated.Max()} at most, none in {free} of {Rounds}");
    }

    /// <summary>
    /// No enemy dies or arrives: one that has just entered or is close to the goal goes on from another cell of the road. So all frames
    /// have the same work, and the entrances are free for the next enemies.
    /// </summary>
    static void Frame(Headless game, QVSim sim, int[] road)
    {
        foreach (QVEnemy enemy in sim.Enemies)
        {
            enemy.hp = Health / 2;
            enemy.maxHp = Health;
            int x = (int)enemy.posX, y = (int)enemy.posY;
            if (!sim.IsSpawnCell(x, y) && Math.Abs(x - sim.GoalCenterX) + Math.Abs(y - sim.GoalCenterY) > 4) continue;
            int cell = road[(enemy.spawnId * 31 + moves++) % road.Length];
            enemy.posX = cell % sim.Cfg.gridCols + 0.5;
            enemy.posY = cell / sim.Cfg.gridCols + 0.5;
        }
        game.Step();
    }

    /// <summary>All kinds in turn, spread over the board.</summary>
    static void Fortify(QVSim sim)
    {
        sim.DevGiveGold(1_000_000);
        sim.DevGiveLives(1_000_000);
        for (int i = 0; sim.Towers.Count < Towers; i++)
        {
            int cell = i * 37 % (sim.PlayCols * sim.PlayRows);
            sim.Build(sim.Towers.Count % sim.Cfg.towers.Length, sim.PlayX + cell % sim.PlayCols, sim.PlayY + cell / sim.PlayCols);
        }
    }
}
