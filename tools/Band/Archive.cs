using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Band;

/// <summary>Keeps the files where the games look for them, and makes only those whose score or code has changed.</summary>
static class Archive
{
    /// <summary>What was made last time: a line for each sound, with the state of its sources and its loudness.</summary>
    const string Ledger = ".made";

    readonly record struct Made(string State, float Loudness);

    /// <param name="sources">The folder of this project.</param>
    public static void BringUpToDate(Recording[] recordings, string folder, string sources)
    {
        string ledger = Path.Combine(Directory.CreateDirectory(folder).FullName, Ledger);
        Dictionary<string, Made> before = ReadLedger(ledger);
        // Should we be interrupted, all is made anew.
        File.Delete(ledger);
        foreach (string gone in before.Keys.Except(recordings.Select(recording => recording.Path))) File.Delete(FileOf(gone, folder));

        var made = new ConcurrentDictionary<string, Made>();
        // Dealt out one by one, so that no core is left with several long ones.
        Parallel.ForEach(Partitioner.Create(recordings, EnumerablePartitionerOptions.NoBuffering), recording =>
        {
            string state = StateOf(recording, sources);
            made[recording.Path] = before.TryGetValue(recording.Path, out Made old) && old.State == state ? old : new(state, Save(recording, folder));
        });
        SaveManifest(recordings, made, folder);
        File.WriteAllLines(ledger, recordings.Select(recording => $"{recording.Path} {made[recording.Path].State} {made[recording.Path].Loudness}"));
    }

    /// <summary>Its loudness comes back.</summary>
    static float Save(Recording recording, string folder)
    {
        Stereo sound = Studio.Record(recording);
        string file = FileOf(recording.Path, folder);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, QoaWriter.Write(sound));
        return Loudness.Of(sound);
    }

    /// <summary>Tells the game how loud to play each: the ids are the names of the files.</summary>
    static void SaveManifest(Recording[] recordings, IReadOnlyDictionary<string, Made> made, string folder)
    {
        var clips = new JsonArray();
        foreach (Recording recording in recordings)
        {
            if (recording.Volume != null) continue;
            float volume = Math.Min(1, Wave.Gain(recording.Heard - made[recording.Path].Loudness));
            clips.Add(new JsonObject { ["id"] = recording.Name, ["volume"] = Math.Round(volume, 3) });
        }
        File.WriteAllText(Path.Combine(folder, "Audio/Review/manifest.json"), new JsonObject { ["clips"] = clips }.ToJsonString());
    }

    static Dictionary<string, Made> ReadLedger(string ledger) => !File.Exists(ledger) ? [] : File.ReadLines(ledger)
        .Select(line => line.Split(' ')).ToDictionary(words => words[0], words => new Made(words[1], float.Parse(words[2])));

    static string FileOf(string path, string folder) => Path.Combine(folder, "Audio", path + ".qoa");

    /// <summary>A sum of all that it is made from.</summary>
    static string StateOf(Recording recording, string sources)
    {
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        sum.AppendData(Encoding.UTF8.GetBytes($"{recording.Loops} {(recording.Volume == null ? 0 : recording.Heard)} {recording.Volume}"));
        foreach (string source in SourcesOf(recording))
        {
            string path = Path.Combine(sources, source);
            string[] files = File.Exists(path) ? [path] : Directory.GetFiles(path);
            foreach (string file in files.Order(StringComparer.Ordinal)) sum.AppendData(File.ReadAllBytes(file));
        }
        return Convert.ToHexString(sum.GetHashAndReset());
    }

    static string[] SourcesOf(Recording recording) => recording.Effect == null
        ? ["Studio.cs", "Kit", "Instruments", "Music", $"Scores/{recording.Name}.txt"]
        : ["Studio.cs", "Kit", "Instruments", "Effects"];
}
