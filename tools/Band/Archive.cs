using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Band;

/// <summary>Keeps the files where the games look for them, and makes only those whose score or code has changed.</summary>
/// <param name="sources">The folder of this project.</param>
sealed class Archive(string folder, string sources)
{
    /// <summary>What was made: a line for each sound, with the state of its sources and its loudness.</summary>
    readonly string ledger = Path.Combine(folder, ".made");
    readonly ConcurrentDictionary<string, Made> made = new();

    readonly record struct Made(string State, float Loudness);

    public void BringUpToDate(Recording[] recordings)
    {
        Directory.CreateDirectory(Path.Combine(folder, "Audio", "Review"));
        ReadLedger();
        // A run that is killed leaves no ledger, and the next one makes everything anew. A mistake in one score costs the others nothing.
        File.Delete(ledger);
        try
        {
            Forget(made.Keys.Except(recordings.Select(recording => recording.Path)));
            // Dealt out one by one, so that no core is left with several long ones.
            Parallel.ForEach(Partitioner.Create(recordings, EnumerablePartitionerOptions.NoBuffering), BringUpToDate);
        }
        finally
        {
            File.WriteAllLines(ledger, made.Select(entry => $"{entry.Key} {entry.Value.State} {entry.Value.Loudness}"));
        }
        SaveManifest(recordings);
    }

    void ReadLedger()
    {
        if (!File.Exists(ledger)) return;
        foreach (string[] words in File.ReadLines(ledger).Select(line => line.Split(' ')))
            made[words[0]] = new Made(words[1], float.Parse(words[2]));
    }

    void Forget(IEnumerable<string> gone)
    {
        foreach (string path in gone)
        {
            File.Delete(FileOf(path));
            made.Remove(path, out _);
        }
    }

    void BringUpToDate(Recording recording)
    {
        string state = StateOf(recording);
        if (made.TryGetValue(recording.Path, out Made old) && old.State == state) return;
        made[recording.Path] = new Made(state, Make(recording));
    }

    /// <summary>Writes the file, and returns the loudness.</summary>
    float Make(Recording recording)
    {
        Stereo sound = Studio.Record(recording);
        File.WriteAllBytes(FileOf(recording.Path), QoaWriter.Write(sound));
        return Loudness.Of(sound);
    }

    /// <summary>Tells the game how loud to play each: the ids are the names of the files.</summary>
    void SaveManifest(Recording[] recordings)
    {
        JsonArray clips = new();
        foreach (Recording recording in recordings)
        {
            if (recording.Volume != null) continue;
            float volume = Math.Min(1, Wave.Gain(recording.Heard - made[recording.Path].Loudness));
            clips.Add(new JsonObject { ["id"] = recording.Name, ["volume"] = Math.Round(volume, 3) });
        }
        File.WriteAllText(Path.Combine(folder, "Audio/Review/manifest.json"), new JsonObject { ["clips"] = clips }.ToJsonString());
    }

    string FileOf(string path) => Path.Combine(folder, "Audio", path + ".qoa");

    /// <summary>A hash of everything that a sound is made from.</summary>
    string StateOf(Recording recording)
    {
        using IncrementalHash sum = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        string own = recording.Volume == null ? "" : $"{recording.Volume} {recording.Heard}";
        sum.AppendData(Encoding.UTF8.GetBytes($"{recording.Loops} {own}"));
        foreach (string source in SourcesOf(recording))
        {
            string path = Path.Combine(sources, source);
            string[] files = Directory.Exists(path) ? Directory.GetFiles(path) : [path];
            // A missing score is reported when it is played.
            foreach (string file in files.Where(File.Exists).Order(StringComparer.Ordinal)) sum.AppendData(File.ReadAllBytes(file));
        }
        return Convert.ToHexString(sum.GetHashAndReset());
    }

    static string[] SourcesOf(Recording recording) => recording.Effect == null
        ? ["Studio.cs", "Kit", "Instruments", "Music", $"Scores/{recording.Name}.txt"]
        : ["Studio.cs", "Kit", "Instruments", "Effects"];
}
