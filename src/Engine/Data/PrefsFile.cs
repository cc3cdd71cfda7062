using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>
/// The preferences on the disk. A program killed at any moment leaves the old file or the new one. Several programs may run at once:
/// each writes only the keys that it changed, and one after the other.
/// </summary>
sealed class PrefsFile(string folder)
{
    /// <summary>One list for each kind: the number 1 alone would not say whether it was a float.</summary>
    sealed class Content
    {
        public Dictionary<string, string> texts = [];
        public Dictionary<string, float> floats = [];
        public Dictionary<string, int> ints = [];
    }

    readonly string path = Path.Combine(folder, "prefs.json");

    public void Load(Dictionary<string, object> values)
    {
        try
        {
            using var turn = TakeTurn();
            Read(values);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Cannot read {path}: {e.Message}");
        }
    }

    /// <summary>False when the disk refused; the old file is then still whole.</summary>
    public bool Save(Dictionary<string, object> values, IEnumerable<string> changed)
    {
        try
        {
            using var turn = TakeTurn();
            var all = new Dictionary<string, object>();
            Read(all);
            foreach (string key in changed)
                if (values.TryGetValue(key, out object? value)) all[key] = value;
                else all.Remove(key);
            Write(all);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Cannot write {path}: {e.Message}");
            return false;
        }
    }

    /// <summary>Waits until no other program reads or writes. The system ends the turn of a program that dies.</summary>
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

    void Read(Dictionary<string, object> values)
    {
        if (!File.Exists(path)) return;
        try
        {
            var content = Json.Read<Content>(File.ReadAllText(path)) ?? throw new JsonException("The file is empty.");
            foreach (var (key, text) in content.texts) values[key] = text;
            foreach (var (key, number) in content.floats) values[key] = number;
            foreach (var (key, number) in content.ints) values[key] = number;
        }
        catch (JsonException e)
        {
            File.Move(path, path + ".bad", true);
            Log.Error($"Cannot read {path}, kept as {path}.bad: {e.Message}");
        }
    }

    /// <summary>The new file must be on the disk before it takes the old one's place, or a power cut leaves an empty one.</summary>
    void Write(Dictionary<string, object> values)
    {
        var content = new Content();
        foreach (var (key, value) in values)
            if (value is string text) content.texts[key] = text;
            else if (value is float number) content.floats[key] = number;
            else content.ints[key] = (int)value;
        using (var aside = new FileStream(path + ".new", FileMode.Create))
        {
            aside.Write(Encoding.UTF8.GetBytes(Json.Write(content, true)));
            aside.Flush(true);
        }
        File.Move(path + ".new", path, true);
    }
}
