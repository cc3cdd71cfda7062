using System.Diagnostics;
using VessarkQV.Core;
using VessarkQV.Game;

namespace Bench;

/// <summary>
/// The frames that players have: each level late in its battle, with towers and HUD, and each page; 1080 × 1920, brought into a window. On
/// eight idle cores, software drawing should need less than 33 ms for a battle and 16 for a page. The limit is one opaque picture of the
/// window's size: no frame can be quicker.
/// </summary>
static class PlayerFrames
{
    /// <summary>Frames. A battle's camera has reached the board after the first ones.</summary>
    const int WarmUp = 30, Rounds = 40;

    /// <param name="only">A part of the names of those to measure; none: all.</param>
    public static void Run(string only = "")
    {
        Console.WriteLine("     least  median  processor   (ms a frame)");
        MeasureLimit();
        for (int level = 1; level <= QVCampaignConfig.LevelCount; level++) Measure($"level {level}", LateIn(level), only);
        int moves = 0;
        Measure("level 7 while a finger moves the map", LateIn(7), only, game =>
        {
            Vector2 finger = new(Screen.Width / 2f + 3 * moves, Screen.Height / 2f);
            if (moves++ == 0) game.Press(finger);
            else game.Move(finger);
        });
        foreach (string page in StagedScreen.Pages) Measure(page, $"?page={page}&level=3", only);
    }

    /// <summary>The address of a battle's last wave.</summary>
    static string LateIn(int level)
    {
        int last = QVCampaign.BuildConfig(QVDefaults.Create(), QVCampaignConfig.Level(level - 1)).waves.Length;
        return $"?level={level}&towers=1&wave={last}&at=12";
    }

    /// <param name="play">What the player does before each frame.</param>
    static void Measure(string name, string url, string only, Action<Headless>? play = null)
    {
        if (!name.Contains(only)) return;
        using Headless game = new(url: url, graphics: true);
        game.Root.Add(new QVBootstrap());
        while (game.Root.Get<StagedBattle>() == null && game.Root.Get<StagedScreen>() == null) game.Step();
        Framebuffer window = new(Screen.Width, Screen.Height);
        OffscreenStage.Monitor = window;
        Screen.DrawnByProcessor = Gl.IsSoftware;
        Time(name, () =>
        {
            play?.Invoke(game);
            game.Step();
        });
        OffscreenStage.Monitor = null;
        window.Dispose();
    }

    static void MeasureLimit()
    {
        using Headless game = new(graphics: true);
        Texture white = new(Screen.Width, Screen.Height);
        white.Write([.. Enumerable.Repeat(Color.White, white.Width * white.Height)]);
        SpriteView picture = game.Root.Add(new SpriteView { Sprite = white });
        picture.Node.Scale = new Vector2(2 * Scene.Camera.Size / picture.Sprite!.Bounds.Height);
        Time("one opaque picture", () =>
        {
            // What stays as it is would not be drawn.
            picture.FlipX = !picture.FlipX;
            game.Step();
        });
    }

    /// <summary>The processor's time counts all cores. It grows less than the others when the machine is busy.</summary>
    static unsafe void Time(string name, Action frame)
    {
        for (int i = 0; i < WarmUp; i++) frame();
        Gl.Finish();
        double[] times = new double[Rounds];
        TimeSpan before = Process.GetCurrentProcess().TotalProcessorTime;
        for (int i = 0; i < Rounds; i++)
        {
            long start = Stopwatch.GetTimestamp();
            frame();
            Gl.Finish();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        double used = (Process.GetCurrentProcess().TotalProcessorTime - before).TotalMilliseconds / Rounds;
        Array.Sort(times);
        Console.WriteLine($"{times[0],10:F1} {times[Rounds / 2],7:F1} {used,10:F1}   {name}");
    }
}
