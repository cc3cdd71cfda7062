namespace VessarkObrent.Game;

/// <summary>Where the one saved city lies, and the clock by which it counts the player's absence.</summary>
public static class ObrentSaveIO
{
    public const string Key = "obrent_save_v2";

    static readonly SavedText saved = new(Key);

    /// <summary>UTC, as Unix milliseconds.</summary>
    public static long NowMs => Clock.Wall.ToUnixTimeMilliseconds();

    /// <inheritdoc cref="SavedText.Load"/>
    public static string? LoadRaw() => saved.Load();
    public static void SaveRaw(string text) => saved.Save(text);
    public static void Delete() => saved.Delete();

    /// <inheritdoc cref="SavedText.SetAside"/>
    public static string SetAside(string text) => saved.SetAside(text);
}
