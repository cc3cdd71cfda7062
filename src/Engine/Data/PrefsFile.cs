using System.Text.Json;

namespace Engine;

/// <summary>
/// A game's preferences on the disk, read and written in the background: the first reading takes 100 ms, a write up to 30. Each write is
/// whole. While the game runs, the file may vanish, or a backup or another computer's may take its place: the game that is played on
/// counts, and a copy is kept of the one that has to give way.
/// </summary>
sealed class PrefsFile
{
    /// <summary>Here all games kept their values once.</summary>
    const string Shared = "prefs.json";

    const int MillisecondsBetweenLooks = 1000;

    static readonly PrefsText none = new([], Writes: -1, []);

    readonly string run = Path.GetRandomFileName();
    readonly string folder;
    readonly Game game;
    readonly double patience;
    readonly Task loading;
    readonly LateWriter writer;

    /// <summary>Brings back a file that has vanished, and tries again what the disk has refused: the player may have made room.</summary>
    readonly Timer look;

    /// <summary>What the file held when this run last read or wrote it, and when this run began.</summary>
    PrefsText known = none, begun = none;

    /// <summary>The time of the file that was there at the last look.</summary>
    DateTime seen;

    /// <summary>What the file should hold. Without news, these are the values of <see cref="known"/>.</summary>
    volatile Dictionary<string, object> latest = none.Values;

    /// <summary>Whether the disk takes what is written. Null: nobody has tried.</summary>
    bool? kept;

    /// <summary>The file could not be read, so the game began without it. It writes nothing, or it would replace it by less.</summary>
    bool unread;

    volatile bool ends;

    /// <param name="patience">Seconds to wait for a file that a virus scanner or a backup holds, also when the game starts or ends.</param>
    public PrefsFile(string folder, Game game, double patience)
    {
        this.folder = folder;
        this.game = game;
        this.patience = patience;
        Place = Path.Combine(folder, game.Prefs);
        loading = Task.Run(() =>
        {
            Load();
            Write();
        });
        writer = new LateWriter(() =>
        {
            loading.Wait();
            Write();
        });
        look = new Timer(_ => writer.Ask(), null, MillisecondsBetweenLooks, MillisecondsBetweenLooks);
    }

    /// <summary>Its path.</summary>
    public string Place { get; }

    /// <summary>A copy. Waits until the file is read.</summary>
    public Dictionary<string, object> Content
    {
        get
        {
            loading.Wait();
            return new(latest);
        }
    }

    /// <param name="values">All of them. They may not change any more.</param>
    public void Save(Dictionary<string, object> values)
    {
        latest = values;
        writer.Ask();
    }

    /// <summary>
    /// The game ends. Returns when everything is on the disk, also what the file has lost meanwhile, or the disk has refused it once more.
    /// </summary>
    public void Close()
    {
        ends = true;
        writer.Ask();
        LetGo();
    }

    /// <summary>Looks no more, and returns when it has written what it was asked to.</summary>
    public void LetGo()
    {
        look.Change(Timeout.Infinite, Timeout.Infinite);
        writer.Finish();
    }

    void Load()
    {
        try
        {
            bool isFirst = game.Saves.Length > 0 && !File.Exists(Place);
            known = ReadOrSetAside(isFirst ? Path.Combine(folder, Shared) : Place);
            if (isFirst) known = known with { Values = new(known.Values.Where(value => game.Saves.Contains(value.Key))) };
            // What an older program wrote counts from now on, and is later than its other files.
            if (known.Writes == 0) known = known with { Writes = 1 };
            begun = known;
            latest = known.Values;
        }
        catch (Exception e) when (SafeFile.IsOfDisk(e))
        {
            unread = true;
            SafeFile.Report(Place, kept: false);
            Log.Error($"Cannot read {Place}. It stays as it is, and nothing will be kept until the next start: {e.Message}");
        }
    }

    void Write()
    {
        if (unread) return;
        try
        {
            if (kept != true) TryFolder();
            else if (latest == known.Values && !ends && FileTime == seen) return;
            Update();
            kept = true;
        }
        catch (Exception e)
        {
            // All errors are logged here, since nothing reads this task's result. One warning is enough.
            if (kept != false) Log.Error($"Nothing will be kept, for {Place} cannot be written: {e.Message}");
            kept = false;
        }
        SafeFile.Report(Place, kept == true);
    }

    /// <summary>Throws when nothing can be saved: the player hears of it at the start, not after an evening's play.</summary>
    void TryFolder()
    {
        Directory.CreateDirectory(folder);
        string file = Path.Combine(folder, Path.GetRandomFileName());
        using FileStream probe = new(file, FileMode.CreateNew, FileAccess.Write, FileShare.None, bufferSize: 0, FileOptions.DeleteOnClose);
        // A full disk still takes empty files.
        probe.Write(new byte[4096]);
    }

    /// <summary>Who plays on writes all that he has. Who does not replaces only an older file, or none.</summary>
    void Update()
    {
        Dictionary<string, object> values = latest;
        seen = FileTime;
        PrefsText there = ReadOrSetAside(Place);
        if (values != known.Values) Replace(there, Next(values, Math.Max(1, Math.Max(known.Writes, there.Writes) + 1)));
        // An older program's other games write there too, and one may still run: its file stays if it has all that this run has.
        else if (there.Writes < known.Writes && (there.Writes != 0 || HasOther(known, there))) Replace(there, known);
        // What has been saved meanwhile is written next.
        else if (ends && latest == values) GiveWay(there);
    }

    /// <summary>What this run writes. It names only the latest runs, so that the file stays small.</summary>
    PrefsText Next(Dictionary<string, object> values, long writes) =>
        new(values, writes, new(known.Runs.OrderBy(old => old.Value).TakeLast(8)) { [run] = writes });

    void Replace(PrefsText there, PrefsText news)
    {
        if (HasOther(there, known, news)) KeptCopy.TellOnce(SafeFile.KeepCopy(Place, File.ReadAllText(Place)));
        SafeFile.Write(Place, ".new", news.Write(), patience: patience);
        known = news;
        seen = FileTime;
    }

    /// <summary>The game ends, and the later file stays.</summary>
    void GiveWay(PrefsText there)
    {
        if (!there.Follows(known) && HasOther(known, there))
        {
            string copy = SafeFile.KeepCopy(Place, known.Write());
            // What this run has only read, an older program has most likely played on, and that leaves no marks.
            if (HasOther(known, begun)) KeptCopy.Tell(copy);
        }
        known = there;
        latest = there.Values;
    }

    /// <summary>It has a saved game that none of the others has. Settings do not count: they differ between two computers.</summary>
    bool HasOther(PrefsText one, params PrefsText[] others) => game.Saves.Any(key =>
        one.Values.TryGetValue(key, out object? save) && !others.Any(other => save.Equals(other.Values.GetValueOrDefault(key))));

    /// <summary>The player hears of a damaged file, unless this run has all that was in it.</summary>
    PrefsText ReadOrSetAside(string file)
    {
        try
        {
            // Without a file the mapper works too, and is warm when the game needs it.
            return PrefsText.Read(SafeFile.Read(file, patience) ?? none.Write());
        }
        catch (JsonException e)
        {
            // The one that all games shared belongs to another one now.
            string copy = file == Place ? SafeFile.SetAside(file) : file;
            Log.Error($"Cannot read {file}, kept as {copy}: {e.Message}");
            if (known.Writes < 0) KeptCopy.Tell(copy);
            return none;
        }
    }

    /// <summary>When it was written, UTC; long ago: there is none.</summary>
    DateTime FileTime => File.GetLastWriteTimeUtc(SafeFile.Follow(Place));
}
