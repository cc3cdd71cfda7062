using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>
/// The preferences on the disk, read and written aside: the first reading takes 100 ms, a write up to 30. A program killed at any moment
/// leaves the old file or the new one. Several programs may run at once: each writes only what it changed, one after the other.
/// </summary>
sealed class PrefsFile
{
    /// <summary>One list for each kind: the number 1 alone would not say whether it was a float.</summary>
    sealed class Lists
    {
        public Dictionary<string, string> texts = [];
        public Dictionary<string, float> floats = [];
        public Dictionary<string, int> ints = [];
    }

    readonly string folder, path;
    readonly Task<Dictionary<string, object>> loading;

    /// <summary>What the disk has refused so far goes with the next changes.</summary>
    readonly Dictionary<string, object?> unsaved = [];
    Task work;

    public PrefsFile(string folder)
    {
        (this.folder, path) = (folder, Path.Combine(folder, "prefs.json"));
        work = loading = Task.Run(Load);
    }

    /// <summary>As it was at the start. Waits until it is read.</summary>
    public Dictionary<string, object> Content => loading.Result;

    /// <param name="changes">Null: deleted.</param>
    public void Save(Dictionary<string, object?> changes) => work = work.ContinueWith(_ => Change(changes), TaskScheduler.Default);

    public void Finish() => work.Wait();

    Dictionary<string, object> Load()
    {
        try
        {
            using var turn = TakeTurn();
            return Read();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Cannot read {path}: {e.Message}");
            return [];
        }
    }

    void Change(Dictionary<string, object?> changes)
    {
        bool refused = unsaved.Count > 0;
        foreach (var (key, value) in changes) unsaved[key] = value;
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
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!refused) Log.Error($"Cannot write {path}: {e.Message}");
        }
    }

    /// <summary>Waits half a second at most while another program reads or writes. The turn of one that dies ends with it.</summary>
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
            // Without a file there is nothing to read, but the mapper is warm when the game needs it.
            var lists = Json.Read<Lists>(File.Exists(path) ? File.ReadAllText(path) : "{}") ?? throw new JsonException("it is empty");
            foreach (var (key, text) in lists.texts) values[key] = text;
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
