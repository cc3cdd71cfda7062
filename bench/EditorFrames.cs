using System.Diagnostics;
using VessarkQV.Game;

namespace Bench;

/// <summary>
/// The map editor at work on the largest board: lines of 30 cells with each brush, one cell in each frame. A frame should take the
/// processor less than 4 ms. What counts is the quickest quarter: other programs on the machine lengthen the rest.
/// </summary>
static class EditorFrames
{
    const int Cells = 30, Lines = 5, FirstRow = 12;

    /// <summary>Terrains by their places on the editor's panel. The first one only gives the compiler time.</summary>
    static readonly (string Name, Action<QVMapEditor> Hold)[] tools =
    [
        ("(warm-up)", editor => editor.SelectTerrain(1)),
        ("sand", editor => editor.SelectTerrain(2)),
        ("scorched", editor => editor.SelectTerrain(3)),
        ("road", editor => editor.SelectTerrain(5)),
        ("grass", editor => editor.SelectTerrain(4)),
        ("sealane", editor => editor.SelectTerrain(6)),
        ("water", editor => editor.SelectTerrain(0)),
        ("wall", editor => editor.SelectWallTool(true)),
    ];

    public static void Run()
    {
        using Headless game = new(url: "?level=12&edit=1", graphics: true);
        game.Root.Add(new QVBootstrap());
        while (game.Root.Get<QVMapEditor>() is not { Active: true }) game.Step();
        game.Step(60);
        QVMapEditor editor = game.Root.Get<QVMapEditor>()!;
        QVGame driver = game.Root.Get<QVGame>()!;
        Console.WriteLine($"{driver.Sim.Cfg.gridCols} × {driver.Sim.Cfg.gridRows} cells");
        foreach ((string name, Action<QVMapEditor> hold) in tools)
        {
            hold(editor);
            game.Step(2);
            List<double> drawing = new();
            DrawLines(game, driver, drawing);
            List<double> idle = new();
            while (idle.Count < drawing.Count) idle.Add(Milliseconds(game));
            Console.WriteLine($"{name,10}: {Quick(drawing):F2} ms a frame, {Quick(idle):F2} when nobody draws");
        }
    }

    static void DrawLines(Headless game, QVGame driver, List<double> frames)
    {
        for (int line = 0; line < Lines; line++)
        {
            for (int x = 1; x <= Cells; x++)
            {
                Vector3 pixel = QVGame.Cam.ToScreen(driver.WorldFromCellCenter(x, FirstRow + line));
                if (x == 1) game.Press(new Vector2(pixel.X, pixel.Y));
                else game.Move(new Vector2(pixel.X, pixel.Y));
                frames.Add(Milliseconds(game));
            }
            game.Release();
            game.Step();
        }
    }

    static double Milliseconds(Headless game)
    {
        long start = Stopwatch.GetTimestamp();
        game.Step();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static double Quick(List<double> frames) => frames.Order().ElementAt(frames.Count / 4);
}
