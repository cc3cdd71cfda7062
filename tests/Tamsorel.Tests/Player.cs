namespace Tamsorel.Tests;

/// <summary>Somebody who plays the real game, without a window: reads texts and taps what is there.</summary>
sealed class Player : IDisposable
{
    readonly Headless program;

    /// <param name="saved">The text that an earlier run has left under the game's key.</param>
    public Player(string url = "?lang=en", string saved = "", int width = 1080, int height = 1920)
    {
        program = new Headless(width, height, url);
        if (saved != "") Prefs.Set("tamsorel_a_v1", saved);
        Game.Entry.Game.Start(program.Root);
        Wait(0.2f);
    }

    public static string Saved => Prefs.Get("tamsorel_a_v1", "");

    public Element Screen => Scene.Find<Panel>()!.Root;

    public IEnumerable<string> Complaints => program.Lines.Where(line => line.Level != LogLevel.Info).Select(line => line.Line);

    public Element At(string path) => program.At(path);

    public string Read(string path) => ((Label)At(path)).Text;

    public void Tap(string path) => program.Tap(path);

    public void Wait(float seconds) => program.Step((int)MathF.Round(seconds * 60));

    public void Save(string file) => File.WriteAllBytes(file, program.Capture());

    public void Dispose() => program.Dispose();
}
