using System.Diagnostics;
using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>
/// The preferences on the disk, read and written aside: the first reading takes 100 ms, a write up to 30. A program killed at any moment
/// leaves the old file or the new one. Several games may run at once: each writes only what it changed, one after the other.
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

    readonly string folder, path;
    readonly Task<Dictionary<string, object>> loading;

    /// <summary>What the disk has refused so far goes with the next changes.</summary>
    readonly Dictionary<string, object?> unsaved = [];
    Task work;

    /// <summary>
    /// The saved values could not be read, so the game began without them. It writes nothing, or it would replace them by less.
    /// </summary>
    bool unread;
    bool writeProtected;

    /// <param name="patience">Seconds that the start of the game may wait for a file that a virus scanner or a backup holds.</param>
    public PrefsFile(string folder, double patience)
    {
        (this.folder, path) = (folder, Path.Combine(folder, "prefs.json"));
        work = loading = Task.Run(() => Load(patience));
    }

    /// <summary>As it was at the start. Waits until it is read.</summary>
    public Dictionary<string, object> Content => loading.Result;

    /// <summary>False: what this run saves is lost when it ends. Waits until the file is read.</summary>
    public bool Keeps
    {
        get
        {
            loading.Wait();
            return !unread && !writeProtected;
        }
    }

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
        var waited = Stopwatch.StartNew();
        while (true)
            try
            {
                var values = Read();
                CheckFolder();
                return values;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                if (waited.Elapsed.TotalSeconds < patience)
                {
                    Thread.Sleep(20);
                    continue;
                }
                unread = true;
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
            using var probe = new FileStream(file, FileMode.CreateNew, FileAccess.Write, FileShare.None, bufferSize: 0, FileOptions.DeleteOnClose);
            // A full disk still takes empty files.
            probe.Write(new byte[4096]);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            writeProtected = true;
            Log.Warn($"Nothing will be kept, for {folder} cannot be written: {e.Message}");
        }
    }

    void Change(Dictionary<string, object?> changes)
    {
        bool refused = unsaved.Count > 0;
        foreach (var (key, value) in changes) unsaved[key] = value;
        if (unread || unsaved.Count == 0) return;
        try
        {
            using var turn = TakeTurn();
            var all = Read();
            foreach (var (key, value) in unsaved)
                if (value == null) all.Remove(key);
                else all[key] = value;
            Write(all);
            unsaved.Clear();
        }
        catch (Exception e)
        {
            // All errors are logged here, since nobody looks at the result of this task. One warning is enough.
            if (!refused && !writeProtected) Log.Error($"Cannot write {path}: {e.Message}");
        }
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

    Dictionary<string, object> Read()
    {
        var values = new Dictionary<string, object>();
        try
        {
            var lists = Json.Read<Lists>(ReadText()) ?? throw new JsonException("it is empty");
            foreach (var (key, text) in lists.texts)
                if (text != null) values[key] = text;
            foreach (var (key, number) in lists.floats) values[key] = number;
            foreach (var (key, number) in lists.ints) values[key] = number;
        }
        catch (JsonException e)
        {
            File.Move(path, path + ".bad", true);
            Log.Error($"Cannot read {path}, kept as {path}.bad: {e.Message}");
        }
        return values;
    }

    /// <summary>Only a file that is certainly not there counts as empty. The mapper reads that too, and is warm when the game needs it.</summary>
    string ReadText()
    {
        try
        {
            return File.ReadAllText(path);
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            return "{}";
        }
    }

    /// <summary>The new file must be on the disk before it takes the old one's place, or a power cut leaves an empty one.</summary>
    void Write(Dictionary<string, object> values)
    {
        var lists = new Lists();
        foreach (var (key, value) in values)
            if (value is string text) lists.texts[key] = text;
            else if (value is float number) lists.floats[key] = number;
            else lists.ints[key] = (int)value;
        using (var aside = new FileStream(path + ".new", FileMode.Create))
        {
            aside.Write(Encoding.UTF8.GetBytes(Json.Write(lists, pretty: true)));
            aside.Flush(flushToDisk: true);
        }
        File.Move(path + ".new", path, true);
    }
}
