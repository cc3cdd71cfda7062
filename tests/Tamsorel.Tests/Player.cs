namespace Tamsorel.Tests;

/// <summary>The real game without a window, and a player who reads its texts and taps its buttons.</summary>
sealed class Player : Headless
{
    static Player() => Hide("numbers_tamsorel.json");

    /// <param name="saved">The text that an earlier run has left under the game's key.</param>
    public Player(string url = "?lang=en", string saved = "", int width = 1080, int height = 1920) : base(width, height, url)
    {
        if (saved != "") Prefs.Set("tamsorel_a_v1", saved);
        Game.Entry.Game.Start(Root);
        Wait(0.2f);
    }

    public static string Saved => Prefs.Get("tamsorel_a_v1", "");

    public static Element Screen => Scene.Find<Panel>()!.Root;
}
