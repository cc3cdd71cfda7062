namespace Tamsorel.Tests;

/// <summary>The real game without a window, and a player who reads its texts and taps its buttons.</summary>
sealed class Player : Headless
{
    /// <param name="saved">The text that an earlier run has left under the game's key.</param>
    /// <param name="shipped">With the numbers that the game ships with, not with those of the tests.</param>
    public Player(string url = "?lang=en", string saved = "", int width = 1080, int height = 1920, bool shipped = false)
        : base(width, height, url)
    {
        Pretend("numbers_tamsorel.json", shipped ? null : Json.Write(TestNumbers.Town()));
        if (saved != "") Prefs.Set("tamsorel_a_v1", saved);
        Game.Entry.Game.Start(Root);
        Wait(0.2f);
    }

    public static string Saved => Prefs.Get("tamsorel_a_v1", "");

    public static Element Screen => Scene.Find<Panel>()!.Root;
}
