namespace Engine;

/// <summary>
/// A small window that tells the player that the game is running already. When it is closed, the game comes to the front. It closes by
/// itself soon after the game has ended; before that, the button starts the game anew.
/// </summary>
sealed class SecondStart : Component
{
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
        // The game that would choose the letterforms has not started.
        Font.Traditional = language == "zh-TW";
        panel.Root.Style.Font = OwnLook.Font;
        panel.Root.Style.Fill = OwnLook.Paper;
        panel.Root.Add(new Caption("News", 28, OwnLook.Ink) { Text = news, Pin = Pin.TopBand(30, 60) });
        panel.Root.Add(OwnLook.MakeButton("Back", button, GoBack));
    }

    /// <summary>The player wants to play, and not only to close the window.</summary>
    public bool WantsGame { get; private set; }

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
