namespace Ostrevan.Tests;

/// <summary>The real game without a window, and a player who reads its texts and taps its buttons.</summary>
sealed class Player : Headless
{
    /// <param name="town">The saved game of an earlier run; null: none.</param>
    public Player(string? town = null, int width = 1080, int height = 1920, string url = "", params string[] args)
        : base(width, height, url, args: args)
    {
        if (town != null) File.WriteAllText(SaveSystem.SavePath, town);
        Entry.Game.Start(Root);
        Wait(0.1f);
    }

    public static GameController Game => Scene.Find<GameController>()!;

    public void Tap(string path, int times)
    {
        for (int i = 0; i < times; i++) Tap(path);
    }

    /// <summary>Closes the window.</summary>
    /// <returns>The town for the next time; null: nothing was saved.</returns>
    public string? Leave()
    {
        App.Quit();
        Step();
        return SaveSystem.HasSave ? File.ReadAllText(SaveSystem.SavePath) : null;
    }
}
