using System.Text.Json;

namespace Ostrevan.Game;

/// <summary>The player's game as a file.</summary>
public static class SaveSystem
{
    public const string FileName = "ostrevan_save.json";

    /// <summary>The file could not be read, so a new game began. That one is not saved: it would overwrite the player's own.</summary>
    static bool unread;

    public static string SavePath => Path.Combine(App.SaveFolder, FileName);
    public static bool HasSave => File.Exists(SavePath);

    static string Aside => SavePath + ".tmp";

    public static string ToJson(GameState state) => Json.Write(state, pretty: true);

    public static GameState? FromJson(string text) => Json.Read<GameState>(text);

    /// <summary>False: the game stays in memory only, and the log has a warning.</summary>
    public static bool Save(GameState state)
    {
        state.lastSaveUnixSeconds = Clock.Wall.ToUnixTimeSeconds();
        if (unread) return false;
        try
        {
            SafeFile.Write(SavePath, Aside, ToJson(state), into: true);
            SafeFile.Report(SavePath, kept: true);
            return true;
        }
        catch (Exception e) when (SafeFile.IsOfDisk(e))
        {
            SafeFile.Report(SavePath, kept: false);
            Log.Warn("[SaveSystem] Save failed (progress kept in memory): " + e.Message);
            return false;
        }
    }

    /// <summary>Null: there is no saved game, or none that can be read.</summary>
    /// <param name="patience">Seconds to wait for a file that a virus scanner or a backup holds.</param>
    public static GameState? Load(double patience = 2)
    {
        unread = false;
        try
        {
            if (SafeFile.Read(SavePath, patience) is not { } text) return null;
            return (Parse(text) ?? Recover()) is { } saved ? Mended(saved) : null;
        }
        catch (Exception e) when (SafeFile.IsOfDisk(e))
        {
            unread = true;
            SafeFile.Report(SavePath, kept: false);
            Log.Warn($"[SaveSystem] Load failed: {e.Message} The file stays as it is, and nothing will be kept until the next start.");
            return null;
        }
    }

    public static void Delete()
    {
        try
        {
            File.Delete(SavePath);
        }
        catch (Exception e) when (SafeFile.IsOfDisk(e))
        {
            Log.Warn($"[SaveSystem] {SavePath} stays: {e.Message}");
        }
    }

    static GameState? Parse(string text)
    {
        try
        {
            return FromJson(text);
        }
        catch (JsonException e)
        {
            Log.Warn("[SaveSystem] Load failed: " + e.Message);
            return null;
        }
    }

    /// <summary>
    /// The damaged file is kept, since it may be all that is left of the game. If the program ended while it wrote into the file, the whole
    /// text still lies beside it.
    /// </summary>
    static GameState? Recover()
    {
        GameState? whole = SafeFile.Read(Aside, patience: 0) is { } text ? Parse(text) : null;
        Log.Info($"[SaveSystem] The damaged file is kept as {SafeFile.SetAside(SavePath)}");
        if (whole == null) return null;
        File.Move(Aside, SavePath);
        Log.Info($"[SaveSystem] The game goes on from {Aside}");
        return whole;
    }

    /// <summary>A file from a balance with more or fewer industries keeps what has a place here.</summary>
    static GameState Mended(GameState saved)
    {
        GameState whole = saved;
        if (saved.industries.Length != GameConfig.IndustryCount)
            whole = new GameState
            {
                era = saved.era,
                drachma = saved.drachma,
                runLifetimeEarn = saved.runLifetimeEarn,
                ownedPrestigePoints = saved.ownedPrestigePoints,
                selectedWonder = saved.selectedWonder,
            };
        for (int i = 0; i < whole.industries.Length; i++)
            whole.industries[i] = saved.industries.ElementAtOrDefault(i) ?? new IndustryState();
        return whole;
    }
}
