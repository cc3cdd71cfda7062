namespace VessarkObrent.Tests;

/// <summary>Somebody who plays the real game, without a window: reads texts and taps what is there.</summary>
sealed class Player : IDisposable
{
    static readonly DateTimeOffset morning = new(2026, 3, 1, 8, 0, 0, TimeSpan.FromHours(5.5));

    readonly Headless program;

    /// <param name="saved">The text that an earlier run has left.</param>
    /// <param name="later">Seconds since that run.</param>
    public Player(string url = "?lang=en", string saved = "", double later = 0, int width = 1080, int height = 1920)
    {
        program = new Headless(width, height, url);
        program.SetWall(morning.AddSeconds(later));
        if (saved != "") Prefs.Set(ObrentSaveIO.Key, saved);
        Entry.Game.Start(program.Root);
        program.Step(12);
    }

    public static ObrentGame Game => Scene.Find<ObrentGame>()!;
    public static Sim2 City => Game.Sim;
    public static string Saved => Prefs.Get(ObrentSaveIO.Key, "");

    public IEnumerable<string> Complaints => program.Lines.Where(line => line.Level != LogLevel.Info).Select(line => line.Line);

    public string Read(string path) => ((Label)program.At(path)).Text;

    /// <summary>All that is written on the HUD now, but for the texts that float over the board.</summary>
    public static string[] Texts =>
        [.. Shown(Scene.Find<Panel>()!.Root).OfType<Label>().Where(text => text.Name != "Floater" && text.Text != "").Select(text => text.Text)];

    public void Tap(string path) => program.Tap(path);

    public void Tap(int x, int y)
    {
        Vector3 pixel = Scene.Camera.ToScreen(Game.WorldFromCellCenter(x, y));
        program.Press(new Vector2(pixel.X, pixel.Y));
        program.Step();
        program.Release();
        program.Step();
    }

    public void Build(BKind kind, int x, int y)
    {
        Tap(x, y);
        Tap($"Build_{kind}");
    }

    public void Wait(float seconds) => program.Step((int)MathF.Round(seconds * 60));

    /// <summary>A single frame, however long it lasts.</summary>
    public void Frame(float seconds) => program.Step(1, seconds);

    /// <summary>Closes the window.</summary>
    /// <returns>What the next run finds.</returns>
    public string Leave()
    {
        App.Quit();
        program.Step();
        return Saved;
    }

    public void Dispose() => program.Dispose();

    static IEnumerable<Element> Shown(Element element) => element.Shown ? element.Children.SelectMany(Shown).Prepend(element) : [];
}
