using System.Text.Json;

namespace Ostrevan.Game;

/// <summary>The player's game as a file.</summary>
public static class SaveSystem
{
    public const string FileName = "ostrevan_save.json";

    /// <summary>Ends the name of the file that holds a new text until it has taken the old one's place.</summary>
    const string AsideEnd = ".tmp";

    /// <summary>Seconds for which a write waits while another program holds the file.</summary>
    const double Patience = 0.5;

    /// <summary>The file could not be read, so a new game began. That one is not saved: it would overwrite the player's own.</summary>
    static bool unread;

    /// <summary>What the file held when this run read or wrote it. Null: there was none.</summary>
    static string? known;

    static readonly LateWriter writer = new(Write);
    static volatile string latest = "";

    /// <summary>The last write reached the disk.</summary>
    static volatile bool kept;

    public static string SavePath => Path.Combine(App.SaveFolder, FileName);
    public static bool HasSave => File.Exists(SavePath);

    /// <summary>Where the file itself lies, should the save be a link.</summary>
    static string Place => SafeFile.Follow(SavePath);
    static string Aside => Place + AsideEnd;

    public static string ToJson(GameState state) => Json.Write(state, pretty: true);

    public static GameState? FromJson(string text) => Json.Read<GameState>(text);

    /// <summary>False: the game stays in memory only, and the log has a warning.</summary>
    public static bool Save(GameState state)
    {
        SaveSoon(state);
        writer.Finish();
        return kept;
    }

    /// <summary>Writes the game as it is now in the background: a slow disk would hold up the frame.</summary>
    public static void SaveSoon(GameState state)
    {
        state.lastSaveUnixSeconds = Clock.Wall.ToUnixTimeSeconds();
        latest = ToJson(state);
        writer.Ask();
    }

    static void Write()
    {
        kept = false;
        if (unread) return;
        try
        {
            string text = latest;
            if (SafeFile.Read(SavePath, Patience) is { } there && there != known)
            {
                // It has come since: from a backup, a drive, another computer. A damaged one held nothing that this run lacks.
                if (Parse(there) == null) SetAside();
                else KeptCopy.TellOnce(SafeFile.KeepCopy(SavePath, there));
            }
            SafeFile.Write(SavePath, AsideEnd, text, into: true, Patience);
            known = text;
            kept = true;
        }
        catch (Exception e) when (SafeFile.IsOfDisk(e))
        {
            Log.Warn("[SaveSystem] Save failed (progress kept in memory): " + e.Message);
        }
        SafeFile.Report(SavePath, kept);
    }

    /// <summary>Null: there is no saved game, or none that can be read.</summary>
    /// <param name="patience">Seconds to wait for a file that a virus scanner or a backup holds.</param>
    public static GameState? Load(double patience = 2) => Load(patience, static _ => true);

    /// <summary>Null also for a game that nobody could play on. It is kept like a damaged one.</summary>
    public static GameState? LoadPlayable() => Load(patience: 2, IsPlayable);

    static GameState? Load(double patience, Predicate<GameState> accepts)
    {
        writer.Finish();
        unread = false;
        try
        {
            known = SafeFile.Read(SavePath, patience);
            if (known == null) return null;
            if ((Parse(known) ?? Recover()) is { saveVersion: <= GameState.CurrentVersion } saved
                && Mended(saved) is var mended && accepts(mended)) return mended;
            if (HasSave) KeptCopy.Tell(SetAside());
            return null;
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
        writer.Finish();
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

    /// <summary>If the program ended while it wrote into the file, the whole text still lies beside it.</summary>
    static GameState? Recover()
    {
        if (SafeFile.Read(Aside, patience: 0) is not { } text || Parse(text) is not { } whole) return null;
        SetAside();
        File.Move(Aside, Place);
        known = text;
        Log.Info($"[SaveSystem] The game goes on from {Aside}");
        return whole;
    }

    /// <summary>What cannot be played is kept, since it may be all that is left of the game, or a newer program's.</summary>
    static string SetAside()
    {
        string copy = SafeFile.SetAside(SavePath);
        known = null;
        Log.Info($"[SaveSystem] The old file is kept as {copy}");
        return copy;
    }

    /// <summary>
    /// No debt can be paid off. There is no upper limit: after some hours a fortune reaches the end of what a double can hold.
    /// </summary>
    static bool IsPlayable(GameState saved) =>
        !(saved.drachma < 0 || saved.runLifetimeEarn < 0) && saved.ownedPrestigePoints >= 0
        && Array.TrueForAll(saved.industries, industry => industry.owned >= 0 && !(industry.bucket < 0));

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
