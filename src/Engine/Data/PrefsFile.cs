using System.Text.Json;

namespace Engine;

/// <summary>
/// The preferences on the disk, read and written in the background: the first reading takes 100 ms, a write up to 30. Several games may run
/// at once, and the file may vanish meanwhile or be replaced by an older one: of each value the one that was written last counts.
/// </summary>
sealed class PrefsFile
{
    /// <summary>One list for each kind: the number 1 alone would not say whether it was a float.</summary>
    sealed class Lists
    {
        public Dictionary<string, string?> texts = [];
        public Dictionary<string, float> floats = [];
        public Dictionary<string, int> ints = [];

        /// <summary>When each value was written, in Unix milliseconds. One that has a time and no value was deleted.</summary>
        public Dictionary<string, long> written = [];
    }

    /// <param name="Value">Null: deleted.</param>
    readonly record struct Entry(object? Value, long Written);

    public const string FileName = "prefs.json";

    /// <summary>Seconds for which a write waits while another program holds the file.</summary>
    const double WritePatience = 0.5;

    const int MillisecondsToNextTry = 2000;

    readonly string folder, path;
    readonly Task<Dictionary<string, object>> loading;
    readonly LateWriter writer;

    /// <summary>Tries again what the disk has refused, since the player may have made room.</summary>
    readonly Timer nextTry;

    /// <summary>What the disk does not have yet; null: deleted.</summary>
    readonly Dictionary<string, object?> changes = [];

    /// <summary>The whole file as this run last saw it.</summary>
    Dictionary<string, Entry> seen = [];

    /// <summary>The disk has refused the latest changes, or would refuse any.</summary>
    bool refused;

    /// <summary>
    /// The saved values could not be read, so the game began without them. It writes nothing, or it would replace them by less.
    /// </summary>
    bool unread;

    /// <param name="patience">Seconds that the start of the game may wait for a file that a virus scanner or a backup holds.</param>
    public PrefsFile(string folder, double patience)
    {
        this.folder = folder;
        path = Path.Combine(folder, FileName);
        writer = new LateWriter(Write);
        nextTry = new Timer(_ => writer.Ask());
        loading = Task.Run(() => Load(patience));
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
        writer.Ask();
        writer.Finish();
        nextTry.Change(Timeout.Infinite, Timeout.Infinite);
    }

    /// <summary>Reads without a lock: the file is always whole, and a lock could not be made in a write-protected folder.</summary>
    Dictionary<string, object> Load(double patience)
    {
        try
        {
            seen = Read(patience, copy => DamagedSave.Tell(copy));
            CheckFolder();
        }
        catch (Exception e) when (SafeFile.IsOfDisk(e))
        {
            unread = true;
            SafeFile.Report(path, kept: false);
            Log.Error($"Cannot read {path}. It stays as it is, and nothing will be kept until the next start: {e.Message}");
        }
        Dictionary<string, object> values = [];
        foreach ((string key, Entry entry) in seen)
            if (entry.Value != null) values[key] = entry.Value;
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
        nextTry.Change(MillisecondsToNextTry, Timeout.Infinite);
    }

    void Write()
    {
        loading.Wait();
        Dictionary<string, object?> news;
        lock (changes) news = new(changes);
        if (unread || news.Count == 0 && !refused && !HasLost()) return;
        try
        {
            using FileStream turn = TakeTurn();
            Dictionary<string, Entry> all = Join(Read(WritePatience), news);
            Write(all);
            seen = all;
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
                if (Equals(changes[key], value)) changes.Remove(key);
        refused = false;
        SafeFile.Report(path, kept: true);
    }

    /// <summary>The file lacks something that this run has seen in it, or has an older value.</summary>
    bool HasLost()
    {
        try
        {
            Dictionary<string, Entry> file = Read(patience: 0);
            return seen.Any(entry => !file.TryGetValue(entry.Key, out Entry now) || now.Written < entry.Value.Written);
        }
        catch (Exception e) when (SafeFile.IsOfDisk(e))
        {
            // Another program holds it, so it is there.
            return false;
        }
    }

    /// <summary>What the file has, what it should have, and what is new.</summary>
    Dictionary<string, Entry> Join(Dictionary<string, Entry> file, Dictionary<string, object?> news)
    {
        long now = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();
        foreach ((string key, Entry entry) in seen)
            if (!file.TryGetValue(key, out Entry other) || other.Written < entry.Written) file[key] = entry;
        // The clock may have been set back since the last write.
        foreach ((string key, object? value) in news)
            file[key] = new Entry(value, Math.Max(now, file.GetValueOrDefault(key).Written + 1));
        return file;
    }

    /// <summary>Waits half a second at most while another game writes. When a game dies, the system releases its lock.</summary>
    FileStream TakeTurn()
    {
        Directory.CreateDirectory(folder);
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

    /// <summary>Empty: there is no file, or a damaged one, which is put aside.</summary>
    /// <param name="damaged">Gets the path of its copy. Once this run has seen the values, nothing is lost with the file.</param>
    Dictionary<string, Entry> Read(double patience, Action<string>? damaged = null)
    {
        string? text = SafeFile.Read(path, patience);
        try
        {
            // Without a file the mapper reads too, and is warm when the game needs it.
            return Entries(Json.Read<Lists>(text ?? "{}") ?? throw new JsonException("it is empty"));
        }
        catch (JsonException e)
        {
            string copy = SafeFile.SetAside(path);
            Log.Error($"Cannot read {path}, kept as {copy}: {e.Message}");
            damaged?.Invoke(copy);
            return [];
        }
    }

    Dictionary<string, Entry> Entries(Lists lists)
    {
        // A program that notes no times wrote all of the file at once.
        long otherwise = lists.written.Count > 0 ? 0 : new DateTimeOffset(File.GetLastWriteTimeUtc(path)).ToUnixTimeMilliseconds();
        Dictionary<string, Entry> entries = [];
        foreach ((string key, long written) in lists.written) entries[key] = new Entry(null, written);
        foreach ((string key, string? text) in lists.texts)
            if (text != null) Add(key, text);
        foreach ((string key, float number) in lists.floats) Add(key, number);
        foreach ((string key, int number) in lists.ints) Add(key, number);
        return entries;

        void Add(string key, object value) => entries[key] = new Entry(value, lists.written.GetValueOrDefault(key, otherwise));
    }

    void Write(Dictionary<string, Entry> entries)
    {
        Lists lists = new();
        foreach ((string key, Entry entry) in entries)
        {
            lists.written[key] = entry.Written;
            if (entry.Value is string text) lists.texts[key] = text;
            else if (entry.Value is float number) lists.floats[key] = number;
            else if (entry.Value is int count) lists.ints[key] = count;
        }
        string place = SafeFile.Follow(path);
        SafeFile.Write(place, place + ".new", Json.Write(lists, pretty: true), patience: WritePatience);
    }
}
