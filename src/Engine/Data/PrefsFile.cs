using System.Text.Json;

namespace Engine;

/// <summary>
/// The preferences on the disk, read and written in the background: the first reading takes 100 ms, a write up to 30. Several games may run
/// at once, and the file may vanish meanwhile or be replaced by another one: of each value the one that was written last counts, and a
/// saved game that the player has not seen, or has put back, is copied before another one takes its place.
/// </summary>
sealed class PrefsFile
{
    /// <summary>Also the name of an entry without a value in the file: its time is when a run of the program last wrote there.</summary>
    public const string FileName = "prefs.json";

    /// <summary>Seconds for which a write waits while another program holds the file.</summary>
    const double WritePatience = 0.5;

    const int MillisecondsBetweenLooks = 1000;

    readonly string folder, path;
    readonly Game[] games;
    readonly Task<Dictionary<string, object>> loading;
    readonly LateWriter writer;

    /// <summary>Takes up what other games write, and tries again what the disk has refused, since the player may have made room.</summary>
    readonly Timer look;

    /// <summary>What the disk does not have yet; null: deleted.</summary>
    readonly Dictionary<string, object?> changes = [];

    /// <summary>The newest of every value that this run has met: what the file should have.</summary>
    Dictionary<string, Pref> seen = [];

    /// <summary>
    /// The saved games that the player has seen in this run, or that have a copy. The time alone does not tell them apart: while two
    /// computers' clocks are behind the file's times, both count on from those.
    /// </summary>
    readonly HashSet<(string Key, long Written, int Hash)> known = [];

    /// <summary>When the file that was read last had been written.</summary>
    DateTime readVersion;

    /// <summary>The disk has refused the latest changes, or would refuse any.</summary>
    bool refused;

    /// <summary>
    /// The saved values could not be read, so the game began without them. It writes nothing, or it would replace them by less.
    /// </summary>
    bool unread;

    /// <param name="patience">Seconds that the start of the game may wait for a file that a virus scanner or a backup holds.</param>
    /// <param name="games">All that keep values in it.</param>
    public PrefsFile(string folder, double patience, params Game[] games)
    {
        this.folder = folder;
        this.games = games;
        path = Path.Combine(folder, FileName);
        writer = new LateWriter(Write);
        loading = Task.Run(() => Load(patience));
        look = new Timer(_ => writer.Ask(), null, MillisecondsBetweenLooks, MillisecondsBetweenLooks);
    }

    /// <summary>As it was at the start. Waits until it is read.</summary>
    public Dictionary<string, object> Content => loading.Result;

    /// <param name="news">Null: deleted.</param>
    public void Save(Dictionary<string, object?> news)
    {
        lock (changes)
            foreach ((string key, object? value) in news) changes[key] = value;
        writer.Ask();
    }

    /// <summary>
    /// Returns when everything is on the disk, also what the file has lost while the game ran, or the disk has refused it once more.
    /// </summary>
    public void Finish()
    {
        look.Change(Timeout.Infinite, Timeout.Infinite);
        writer.Ask();
        writer.Finish();
    }

    /// <summary>Reads without a lock: the file is always whole, and a lock could not be made in a write-protected folder.</summary>
    Dictionary<string, object> Load(double patience)
    {
        try
        {
            seen = Read(patience);
            CheckFolder();
        }
        catch (JsonException)
        {
            Update();
        }
        catch (Exception e) when (SafeFile.IsOfDisk(e))
        {
            unread = true;
            SafeFile.Report(path, kept: false);
            Log.Error($"Cannot read {path}. It stays as it is, and nothing will be kept until the next start: {e.Message}");
        }
        Know(seen);
        Dictionary<string, object> values = [];
        foreach ((string key, Pref pref) in seen)
            if (pref.Value != null) values[key] = pref.Value;
        return values;
    }

    /// <summary>Warns at the start when nothing can be saved, not after an evening's play.</summary>
    void CheckFolder()
    {
        try
        {
            Directory.CreateDirectory(folder);
            string file = Path.Combine(folder, Path.GetRandomFileName());
            using FileStream probe = new(
                file, FileMode.CreateNew, FileAccess.Write, FileShare.None, bufferSize: 0, FileOptions.DeleteOnClose);
            // A full disk still takes empty files.
            probe.Write(new byte[4096]);
        }
        catch (Exception e) when (SafeFile.IsOfDisk(e))
        {
            Log.Warn($"Nothing will be kept, for {folder} cannot be written: {e.Message}");
            Refuse();
        }
    }

    void Refuse()
    {
        refused = true;
        SafeFile.Report(path, kept: false);
    }

    void Write()
    {
        loading.Wait();
        bool hasNews;
        lock (changes) hasNews = changes.Count > 0;
        if (!unread && (hasNews || refused || FindLosses())) Update();
    }

    /// <summary>Brings the file up to date.</summary>
    void Update()
    {
        Dictionary<string, object?> news;
        try
        {
            using FileStream turn = TakeTurn();
            Dictionary<string, Pref> file = ReadOrSetAside();
            lock (changes) news = new(changes) { [FileName] = null };
            Dictionary<string, Pref> all = Join(file, news);
            string? late = WouldLoseSave(file, all) ? SafeFile.KeepCopy(path) : null;
            SafeFile.Write(path, ".new", PrefsText.Write(all), patience: WritePatience);
            seen = all;
            Know(all.Where(pref => late != null || news.ContainsKey(pref.Key)));
            if (late != null) KeptCopy.Tell(late);
        }
        catch (Exception e)
        {
            // All errors are logged here, since nothing reads this task's result. One warning is enough.
            if (!refused) Log.Error($"Cannot write {path}: {e.Message}");
            Refuse();
            return;
        }
        lock (changes)
            foreach ((string key, object? value) in news)
                if (Equals(changes.GetValueOrDefault(key), value)) changes.Remove(key);
        refused = false;
        SafeFile.Report(path, kept: true);
    }

    /// <summary>
    /// Takes up what other games have written. True: the file lacks something that this run has seen in it, or has an older value.
    /// </summary>
    bool FindLosses()
    {
        try
        {
            if (FileVersion == readVersion) return false;
            Dictionary<string, Pref> file = Read(patience: 0);
            if (seen.Any(pref => IsNewer(pref, file))) return true;
            seen = file;
            return false;
        }
        catch (JsonException)
        {
            return true;
        }
        catch (Exception e) when (SafeFile.IsOfDisk(e))
        {
            // Another program holds it, so it is there.
            return false;
        }
    }

    /// <summary>What the file has, what it should have, and what is new.</summary>
    Dictionary<string, Pref> Join(Dictionary<string, Pref> file, Dictionary<string, object?> news)
    {
        Dictionary<string, Pref> all = new(file);
        long now = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();
        foreach ((string key, Pref pref) in seen)
            if (!all.TryGetValue(key, out Pref other) || other.Written < pref.Written) all[key] = pref;
        // The clock may have been set back since the last write.
        foreach ((string key, object? value) in news)
            all[key] = new Pref(value, Math.Max(now, all.GetValueOrDefault(key).Written + 1));
        return all;
    }

    /// <summary>
    /// The file has a saved game that the player has not seen, or that he has put there again: a late drive, a backup that was moved back,
    /// another computer's game. What he plays now takes its place.
    /// </summary>
    bool WouldLoseSave(Dictionary<string, Pref> file, Dictionary<string, Pref> all)
    {
        // Every run notes when it writes the file. An older one than the last was put there, though this run may know all that is in it.
        // When something in it is new, another computer wrote it, which plays another game and has yet to learn how this one went on.
        bool putBack = file.GetValueOrDefault(FileName).Written < seen.GetValueOrDefault(FileName).Written
            && !file.Any(pref => IsNewer(pref, seen));
        return games.SelectMany(game => game.Saves).Any(key => file.GetValueOrDefault(key) is { Value: { } save, Written: var written }
            && !save.Equals(all[key].Value) && (putBack || !known.Contains((key, written, save.GetHashCode()))));
    }

    static bool IsNewer(KeyValuePair<string, Pref> pref, Dictionary<string, Pref> others) =>
        !others.TryGetValue(pref.Key, out Pref other) || other.Written < pref.Value.Written;

    void Know(IEnumerable<KeyValuePair<string, Pref>> prefs)
    {
        foreach ((string key, Pref pref) in prefs)
            if (Array.Exists(games, game => game.Saves.Contains(key))) known.Add((key, pref.Written, pref.Value?.GetHashCode() ?? 0));
    }

    /// <summary>Waits half a second at most while another game writes. When a game dies, the system releases its lock.</summary>
    FileStream TakeTurn()
    {
        for (int attempt = 1; ; attempt++)
            try
            {
                return SafeFile.Lock(path + ".lock");
            }
            catch (IOException) when (attempt < 100)
            {
                Thread.Sleep(5);
            }
    }

    /// <summary>Only in this game's turn: two that find a damaged file at once would put aside what the other one has written.</summary>
    Dictionary<string, Pref> ReadOrSetAside()
    {
        try
        {
            return Read(WritePatience);
        }
        catch (JsonException e)
        {
            string copy = SafeFile.SetAside(path);
            Log.Error($"Cannot read {path}, kept as {copy}: {e.Message}");
            NoteLosses(copy);
            return [];
        }
    }

    /// <summary>Each game that has lost its saves with the file tells so when it starts.</summary>
    void NoteLosses(string copy)
    {
        string text = File.ReadAllText(copy);
        lock (changes)
            foreach (Game game in games)
                if (game.Saves.Any(key => PrefsText.MayHaveHeld(text, key)) && !game.Saves.Any(seen.ContainsKey))
                    changes[KeptCopy.KeyOf(game)] = copy;
    }

    /// <summary>Empty: there is no file.</summary>
    Dictionary<string, Pref> Read(double patience)
    {
        DateTime version = FileVersion;
        // Without a file the mapper reads too, and is warm when the game needs it.
        string text = SafeFile.Read(path, patience) ?? "{}";
        Dictionary<string, Pref> prefs = PrefsText.Read(text, new DateTimeOffset(version).ToUnixTimeMilliseconds());
        readVersion = version;
        return prefs;
    }

    /// <summary>When it was written, UTC; long ago: there is none.</summary>
    DateTime FileVersion => File.GetLastWriteTimeUtc(SafeFile.Follow(path));
}
