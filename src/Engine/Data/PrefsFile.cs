using System.Text.Json;

namespace Engine;

/// <summary>
/// The preferences on the disk, read and written in the background: the first reading takes 100 ms, a write up to 30. Several games may run
/// at once: each writes only what it changed, one after the other.
/// </summary>
sealed class PrefsFile
{
    /// <summary>One list for each kind: the number 1 alone would not say whether it was a float.</summary>
    sealed class Lists
    {
        public Dictionary<string, string?> texts = [];
        public Dictionary<string, float> floats = [];
        public Dictionary<string, int> ints = [];
    }

    /// <summary>Seconds for which a write waits while another program holds the file.</summary>
    const double WritePatience = 0.5;

    readonly string folder, path;
    readonly Task<Dictionary<string, object>> loading;

    /// <summary>
    /// All that this run has changed; null: deleted. Every write contains all of it, since the file may have been replaced by an older one.
    /// </summary>
    readonly Dictionary<string, object?> changed = [];

    /// <summary>The whole file as this run last saw it. It takes the place of one that is lost or damaged while the game runs.</summary>
    Dictionary<string, object> seen = [];
    Task work;

    /// <summary>The disk has not taken the latest changes yet.</summary>
    bool waits;

    /// <summary>The log says already that the disk takes nothing.</summary>
    bool warned;

    /// <summary>
    /// The saved values could not be read, so the game began without them. It writes nothing, or it would replace them by less.
    /// </summary>
    bool unread;

    /// <param name="patience">Seconds that the start of the game may wait for a file that a virus scanner or a backup holds.</param>
    public PrefsFile(string folder, double patience)
    {
        this.folder = folder;
        path = Path.Combine(folder, "prefs.json");
        work = loading = Task.Run(() => Load(patience));
    }

    /// <summary>As it was at the start. Waits until it is read.</summary>
    public Dictionary<string, object> Content => loading.Result;

    /// <param name="changes">Null: deleted.</param>
    public void Save(Dictionary<string, object?> changes) => work = work.ContinueWith(_ => Change(changes), TaskScheduler.Default);

    /// <summary>Returns when everything is on the disk, or the disk has refused it once more.</summary>
    public void Finish()
    {
        Save([]);
        work.Wait();
    }

    /// <summary>Reads without a lock: the file is always whole, and a lock could not be made in a write-protected folder.</summary>
    Dictionary<string, object> Load(double patience)
    {
        try
        {
            Dictionary<string, object> values = Read(patience) ?? [];
            seen = new(values);
            CheckFolder();
            return values;
        }
        catch (Exception e) when (SafeFile.IsOfDisk(e))
        {
            unread = true;
            SafeFile.Report(path, kept: false);
            Log.Error($"Cannot read {path}. It stays as it is, and nothing will be kept until the next start: {e.Message}");
            return [];
        }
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
            warned = true;
            SafeFile.Report(path, kept: false);
            Log.Warn($"Nothing will be kept, for {folder} cannot be written: {e.Message}");
        }
    }

    void Change(Dictionary<string, object?> changes)
    {
        foreach ((string key, object? value) in changes) changed[key] = value;
        waits |= changes.Count > 0;
        if (unread || !waits) return;
        try
        {
            using FileStream turn = TakeTurn();
            Dictionary<string, object> all = Read(WritePatience) ?? new(seen);
            foreach ((string key, object? value) in changed)
                if (value == null) all.Remove(key);
                else all[key] = value;
            Write(all);
            seen = all;
            waits = false;
            warned = false;
        }
        catch (Exception e)
        {
            // All errors are logged here, since nothing reads this task's result. One warning is enough.
            if (!warned) Log.Error($"Cannot write {path}: {e.Message}");
            warned = true;
        }
        SafeFile.Report(path, kept: !waits);
    }

    /// <summary>Waits half a second at most while another game writes. When a game dies, the system releases its lock.</summary>
    FileStream TakeTurn()
    {
        Directory.CreateDirectory(folder);
        for (int attempt = 1; ; attempt++)
            try
            {
                return new FileStream(path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (attempt < 100)
            {
                Thread.Sleep(5);
            }
    }

    /// <summary>Null: there is no file, or a damaged one, which is put aside.</summary>
    Dictionary<string, object>? Read(double patience)
    {
        string? text = SafeFile.Read(path, patience);
        try
        {
            // Without a file the mapper reads too, and is warm when the game needs it.
            Lists lists = Json.Read<Lists>(text ?? "{}") ?? throw new JsonException("it is empty");
            return text == null ? null : Join(lists);
        }
        catch (JsonException e)
        {
            Log.Error($"Cannot read {path}, kept as {SafeFile.SetAside(path)}: {e.Message}");
            return null;
        }
    }

    static Dictionary<string, object> Join(Lists lists)
    {
        Dictionary<string, object> values = new();
        foreach ((string key, string? text) in lists.texts)
            if (text != null) values[key] = text;
        foreach ((string key, float number) in lists.floats) values[key] = number;
        foreach ((string key, int number) in lists.ints) values[key] = number;
        return values;
    }

    void Write(Dictionary<string, object> values)
    {
        Lists lists = new();
        foreach ((string key, object value) in values)
            if (value is string text) lists.texts[key] = text;
            else if (value is float number) lists.floats[key] = number;
            else lists.ints[key] = (int)value;
        SafeFile.Write(path, path + ".new", Json.Write(lists, pretty: true), patience: WritePatience);
    }
}
