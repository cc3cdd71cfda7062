namespace Engine;

/// <summary>
/// A small window that tells the player that the game is running already. When it is closed, the game comes to the front. Should it have
/// ended meanwhile, the button starts it.
/// </summary>
sealed class SecondStart : Component
{
    public static readonly Color Paper = Color.Parse("#F4E7C8"), Ink = Color.Parse("#3B2A1A");
    static readonly Color red = Color.Parse("#8C2F23");

    readonly Panel panel = new() { Reference = new(500, 200) };

    /// <param name="language">As <see cref="Game.Speaks"/> tells it.</param>
    public SecondStart(string title, string language)
    {
        (string news, string button) = language switch
        {
            "zh-CN" => ($"{title} 已经在运行。", "回到游戏"),
            "zh-TW" => ($"{title} 已經在執行。", "回到遊戲"),
            _ => ($"{title} is running already.", "Back to the game"),
        };
        panel.Root.Style.Fill = Paper;
        panel.Root.Add(new Caption("News", 28, Ink) { Text = news, Pin = Pin.TopBand(30, 60) });
        panel.Root.Add(MakeButton("Back", button, GoBack));
    }

    /// <summary>The player wants to play, and not only to close the window.</summary>
    public bool WantsGame { get; private set; }

    /// <summary>In the middle of the lower edge.</summary>
    public static Button MakeButton(string name, string text, Action pressed) => new(pressed)
    {
        Name = name,
        Text = text,
        Pin = Pin.Spot(0.5f, 0, 240, 56, up: 58),
        Tints = new Tints(Hover: 1.15f, Pressed: 0.85f),
        Style =
        {
            Fill = red,
            Radius = 8,
            FontSize = 22,
            TextAlign = Align.Middle,
            TextColor = Paper,
        },
    };

    protected override void Added() => Node.Add(panel);

    protected override void Frame()
    {
        if (Input.KeyDown(Key.Enter)) GoBack();
        if (Input.KeyDown(Key.Escape)) App.Quit();
    }

    void GoBack()
    {
        WantsGame = true;
        App.Quit();
    }
}
