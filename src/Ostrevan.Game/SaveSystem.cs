using System.Text;
using System.Text.Json;

namespace Ostrevan.Game;

/// <summary>The player's game as a file. A program that dies while it writes leaves the old file or the new one.</summary>
public static class SaveSystem
{
    public const string FileName = "ostrevan_save.json";

    /// <summary>
    /// The file that lies there could not be read. It may be all that is left of a town, so the next save moves it aside first.
    /// </summary>
    static bool refused;

    public static string SavePath => Path.Combine(App.SaveFolder, FileName);
    public static bool HasSave => File.Exists(SavePath);

    static string Aside => SavePath + ".tmp";

    public static string ToJson(GameState state) => Json.Write(state, pretty: true);

    public static GameState? FromJson(string text) => Json.Read<GameState>(text);

    /// <summary>False: it stays in memory only, which costs one warning.</summary>
    public static bool Save(GameState state)
    {
        state.lastSaveUnixSeconds = Clock.Wall.ToUnixTimeSeconds();
        string text = ToJson(state);
        try
        {
            KeepRefused();
            using (var aside = new FileStream(Aside, FileMode.Create))
            {
                aside.Write(Encoding.UTF8.GetBytes(text));
                // Else a power cut leaves an empty file in the old one's place.
                aside.Flush(flushToDisk: true);
            }
            Replace(text);
            return true;
        }
        catch (Exception e) when (IsOfDisk(e))
        {
            Log.Warn("[SaveSystem] Save failed (progress kept in memory): " + e.Message);
            return false;
        }
    }

    /// <summary>Null: there is no saved game, or none that can be read.</summary>
    public static GameState? Load()
    {
        refused = false;
        if (!HasSave) return null;
        try
        {
            return FromJson(ReadPatiently()) is { } saved ? Mended(saved) : null;
        }
        catch (Exception e) when (e is JsonException || IsOfDisk(e))
        {
            refused = true;
            Log.Warn("[SaveSystem] Load failed: " + e.Message);
            return LoadAside();
        }
    }

    public static void Delete() => Drop(SavePath);

    /// <summary>A virus scanner or a backup may hold the file for a moment. Nobody shall find an empty town for that.</summary>
    static string ReadPatiently()
    {
        for (int attempt = 1; ; attempt++)
            try
            {
                return File.ReadAllText(SavePath);
            }
            catch (IOException) when (attempt < 100)
            {
                Thread.Sleep(20);
            }
    }

    /// <summary>Some systems do not replace a file that another program looks at, but write into it.</summary>
    static void Replace(string text)
    {
        try
        {
            File.Move(Aside, SavePath, overwrite: true);
        }
        catch (Exception e) when (IsOfDisk(e))
        {
            File.WriteAllText(SavePath, text);
            Drop(Aside);
        }
    }

    /// <summary>Who dies while he writes into the file itself leaves the whole text beside it.</summary>
    static GameState? LoadAside()
    {
        try
        {
            if (!File.Exists(Aside) || FromJson(File.ReadAllText(Aside)) is not { } saved) return null;
            KeepRefused();
            File.Move(Aside, SavePath);
            Log.Info($"[SaveSystem] The game goes on from {Aside}");
            return Mended(saved);
        }
        catch (Exception e) when (e is JsonException || IsOfDisk(e))
        {
            return null;
        }
    }

    static void Drop(string file)
    {
        try
        {
            File.Delete(file);
        }
        catch (Exception e) when (IsOfDisk(e))
        {
            Log.Warn($"[SaveSystem] {file} stays: {e.Message}");
        }
    }

    static void KeepRefused()
    {
        if (refused && HasSave) File.Move(SavePath, SavePath + ".bad", overwrite: true);
        refused = false;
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

    static bool IsOfDisk(Exception e) => e is IOException or UnauthorizedAccessException;
}
