namespace Ostrevan.Tests;

/// <summary>Somebody who plays the real game, without a window: reads texts and taps what is there.</summary>
sealed class Player : IDisposable
{
    readonly Headless program;

    /// <param name="town">As an earlier run has left it; null: none.</param>
    public Player(string? town = null, int width = 1080, int height = 1920, string url = "", params string[] args)
    {
        program = new Headless(width, height, url, args: args);
        if (town != null) File.WriteAllText(SaveSystem.SavePath, town);
        Entry.Game.Start(program.Root);
        Wait(0.1f);
    }

    public static GameController Game => Scene.Find<GameController>()!;

    public IEnumerable<string> Complaints => program.Lines.Where(line => line.Level != LogLevel.Info).Select(line => line.Line);

    public Element At(string path) => program.At(path);

    public string Read(string path) => ((Label)At(path)).Text;

    public void Tap(string path, int times = 1)
    {
        for (int i = 0; i < times; i++) program.Tap(path);
    }

    public void Wait(float seconds) => program.Step((int)MathF.Round(seconds * 60));

    /// <summary>Closes the window.</summary>
    /// <returns>The town for the next time; null: nothing was saved.</returns>
    public string? Leave()
    {
        App.Quit();
        program.Step();
        return SaveSystem.HasSave ? File.ReadAllText(SaveSystem.SavePath) : null;
    }

    public void Save(string file) => File.WriteAllBytes(file, program.Capture());

    public void Dispose() => program.Dispose();
}
