using System.Diagnostics;
using System.Text;

namespace Engine;

/// <summary>Files that hold what the player has achieved. A program killed at any moment leaves the old text or the new one.</summary>
public static class SafeFile
{
    /// <summary>The end of the name of a copy that <see cref="KeepCopy"/> made.</summary>
    internal const string Late = ".late";

    /// <summary>Files whose latest text is not on the disk.</summary>
    static readonly HashSet<string> refused = [];

    /// <summary>False: some of what the player does now will be forgotten when the program ends. The window's title says so.</summary>
    internal static bool AllKept { get; private set; } = true;

    /// <summary>Null: there is certainly no such file. Throws when it exists and cannot be read.</summary>
    /// <param name="patience">Seconds to wait for a file that a virus scanner or a backup holds.</param>
    public static string? Read(string path, double patience)
    {
        try
        {
            string text = "";
            Insist(() => text = File.ReadAllText(path), patience);
            return text;
        }
        catch (Exception e) when (IsGone(e))
        {
            return null;
        }
    }

    /// <summary>
    /// Where the file itself lies, which a link may keep in another folder, and the player wants it there. Otherwise the path as it is.
    /// </summary>
    public static string Follow(string path) =>
        new FileInfo(path).LinkTarget == null ? path : File.ResolveLinkTarget(path, returnFinalTarget: true)!.FullName;

    /// <summary>
    /// Holds a lock until the result is disposed or the program dies. Throws when another program has it. Reading is enough for a lock, so
    /// there can be one in a write-protected folder.
    /// </summary>
    internal static FileStream Lock(string path)
    {
        MakeFolder(path);
        LeaveWord(path);
        return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
    }

    /// <summary>Some cleaners remove empty files, and the lock with them.</summary>
    static void LeaveWord(string path)
    {
        try
        {
            if (new FileInfo(path) is { Exists: true, Length: > 0 }) return;
            File.WriteAllText(path, "A game of Vessark that runs holds this file.\n");
        }
        catch (Exception e) when (IsOfDisk(e))
        {
            // An empty file holds as well, or another program has the lock.
        }
    }

    /// <summary>
    /// The folder may have vanished while the game ran. One that a link leads to is left alone: it may lie on a drive that comes back.
    /// </summary>
    static void MakeFolder(string path) => Directory.CreateDirectory(Path.GetDirectoryName(path)!);

    /// <summary>Throws when the disk refuses; the old text stays then.</summary>
    /// <param name="asideEnd">
    /// Ends the name of a second file. That one holds the new text until all of it is on the disk: otherwise a power cut could leave an
    /// empty file.
    /// </param>
    /// <param name="into">
    /// When the file cannot be replaced, because another program reads it, writes into it. A power cut may then leave half a text, so the
    /// reader must also try the second file.
    /// </param>
    /// <param name="patience">As for <see cref="Read"/>.</param>
    public static void Write(string path, string asideEnd, string text, bool into = false, double patience = 0)
    {
        MakeFolder(path);
        path = Follow(path);
        string aside = path + asideEnd;
        using (FileStream file = new(aside, FileMode.Create))
        {
            file.Write(Encoding.UTF8.GetBytes(text));
            file.Flush(flushToDisk: true);
        }
        try
        {
            Insist(() => File.Move(aside, path, overwrite: true), patience);
        }
        catch (Exception e) when (into && IsOfDisk(e))
        {
            File.WriteAllText(path, text);
            Drop(aside);
        }
    }

    /// <summary>Takes the step again and again while another program holds the file, for so many seconds at most.</summary>
    static void Insist(Action step, double patience)
    {
        Stopwatch waited = Stopwatch.StartNew();
        while (true)
            try
            {
                step();
                return;
            }
            catch (Exception e) when (IsOfDisk(e) && !IsGone(e) && waited.Elapsed.TotalSeconds < patience)
            {
                Thread.Sleep(20);
            }
    }

    static bool IsGone(Exception e) => e is FileNotFoundException or DirectoryNotFoundException;

    static void Drop(string aside)
    {
        try
        {
            File.Delete(aside);
        }
        catch (Exception e) when (IsOfDisk(e))
        {
            // It does no harm: the next write replaces it.
        }
    }

    /// <summary>Moves a damaged file out of the way, so that it can still be mended, and returns its new path.</summary>
    public static string SetAside(string path)
    {
        path = Follow(path);
        string first = path + ".bad", kept = first;
        for (int i = 2; File.Exists(kept); i++) kept = first + i;
        File.Move(path, kept);
        return kept;
    }

    /// <summary>Keeps a text that has lost its place in that file to another one, and returns the copy's path.</summary>
    public static string KeepCopy(string path, string text)
    {
        string first = Follow(path) + Late, kept = first;
        // One text needs one copy. The last name is used again: two computers that play in one folder would go on for ever.
        for (int i = 2; i < 10 && File.Exists(kept) && File.ReadAllText(kept) != text; i++) kept = first + i;
        Write(kept, ".new", text);
        return kept;
    }

    /// <summary>Notes whether the file holds everything that should be in it. Any thread may call it.</summary>
    public static void Report(string path, bool kept)
    {
        lock (refused)
        {
            if (kept) refused.Remove(path);
            else refused.Add(path);
            AllKept = refused.Count == 0;
        }
    }

    /// <summary>The disk or the system refused: full, write-protected, or in use by another program.</summary>
    public static bool IsOfDisk(Exception e) => e is IOException or UnauthorizedAccessException;

    internal static void Reset()
    {
        lock (refused) refused.Clear();
        AllKept = true;
    }
}
