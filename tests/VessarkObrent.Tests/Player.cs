namespace VessarkObrent.Tests;

/// <summary>The real game without a window, and a player who reads its texts and taps its buttons.</summary>
sealed class Player : Headless
{
    static readonly DateTimeOffset morning = new(2026, 3, 1, 8, 0, 0, TimeSpan.FromHours(5.5));

    /// <param name="saved">The text that an earlier run has left.</param>
    /// <param name="later">Seconds since that run.</param>
    /// <param name="numbers">Null: those for tests.</param>
    public Player(string url = "?lang=en", string saved = "", double later = 0, int width = 1080, int height = 1920,
        ObrentConfigData? numbers = null)
        : base(width, height, url)
    {
        ObrentConfig.ApplyJson(Json.Write(numbers ?? TestNumbers.City()));
        SetWall(morning.AddSeconds(later));
        if (saved != "") Prefs.Set(ObrentSaveIO.Key, saved);
        Entry.Game.Start(Root);
        Step(12);
    }

    public static ObrentGame Game => Scene.Find<ObrentGame>()!;
    public static Sim2 City => Game.Sim;
    public static string Saved => Prefs.Get(ObrentSaveIO.Key, "");

    /// <summary>All that is written on the HUD now, but for the texts that float over the board.</summary>
    public static string[] Texts =>
    [
        .. Shown(Scene.Find<Panel>()!.Root).OfType<Label>().Where(text => text.Name != "Floater" && text.Text != "")
            .Select(text => text.Text),
    ];

    /// <summary>Where such texts float over the board, in units of the HUD.</summary>
    public static Vector2[] Floating(string words) =>
    [
        .. Shown(Scene.Find<Panel>()!.Root).OfType<Label>().Where(text => text.Name == "Floater" && text.Text == words)
            .Select(text => text.Style.Move!.Value),
    ];

    public void Tap(int x, int y)
    {
        Vector3 pixel = Scene.Camera.ToScreen(Game.WorldFromCellCenter(x, y));
        Press(new Vector2(pixel.X, pixel.Y));
        Step();
        Release();
        Step();
    }

    public void Build(BKind kind, int x, int y)
    {
        Tap(x, y);
        Tap($"Build_{kind}");
    }

    /// <summary>The machine sleeps: its clock goes on, the game does not.</summary>
    public void Sleep(float seconds) => SetWall(morning.AddSeconds(seconds));

    /// <summary>A single frame, however long it lasts.</summary>
    public void Frame(float seconds) => Step(1, seconds);

    /// <summary>Closes the window.</summary>
    /// <returns>What the next run finds.</returns>
    public string Leave()
    {
        App.Quit();
        Step();
        return Saved;
    }

    static IEnumerable<Element> Shown(Element element) => element.Shown ? element.Children.SelectMany(Shown).Prepend(element) : [];
}
