using System.Text;

namespace Engine;

/// <summary>Writes the log to the console and to a file, and a crash's report to where the player finds it.</summary>
sealed class LogFile : IDisposable
{
    public const string CrashReport = "Vessark crash.txt";
    const int LinesInCrash = 100;

    /// <summary>Half a character, as a damaged file may hold it, becomes a question mark. By default a writer throws.</summary>
    static readonly UTF8Encoding lenient = new(encoderShouldEmitUTF8Identifier: false);

    readonly Queue<string> last = new();
    readonly string folder, desktop;
    readonly TextWriter? file;

    /// <param name="name">The game's: others may run at the same time.</param>
    /// <param name="desktop">Empty: there is none.</param>
    public LogFile(string folder, string name, string desktop)
    {
        this.folder = folder;
        this.desktop = desktop;
        try
        {
            Directory.CreateDirectory(folder);
            // Without a buffer, what a full disk refuses is not tried again.
            FileStream stream = new(Path.Combine(folder, name + ".log"), FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0);
            file = new StreamWriter(stream, lenient) { AutoFlush = true };
        }
        catch (Exception e) when (SafeFile.IsOfDisk(e))
        {
            Write(LogLevel.Warning, $"There is no log file: {e.Message}");
        }
        Log.Written += Write;
    }

    /// <summary>On the desktop; in the save folder where there is none, or none that we may write to.</summary>
    public void Crash(Exception error)
    {
        string lines;
        lock (last) lines = string.Join("\n", last);
        Write(LogLevel.Error, $"Vessark has crashed: {error}");
        string report = $"Vessark {App.Version}, {App.Platform}\n\n{error}\n\nThe last lines of the log:\n{lines}\n";
        if (desktop == "" || !Save(desktop, report)) Save(folder, report);
    }

    public void Dispose()
    {
        Log.Written -= Write;
        file?.Dispose();
    }

    /// <summary>Any thread may log: one line at a time.</summary>
    void Write(LogLevel level, string line)
    {
        lock (last)
        {
            if (last.Count == LinesInCrash) last.Dequeue();
            last.Enqueue(line);
            if (level != LogLevel.Detail) Write(line, level == LogLevel.Info ? Console.Out : Console.Error);
            if (file != null) Write(line, file);
        }
    }

    static void Write(string line, TextWriter to)
    {
        try
        {
            to.WriteLine(line);
        }
        catch (IOException)
        {
            // The disk is full, or the terminal was closed. The other one has the line, and the game goes on.
        }
    }

    bool Save(string place, string report)
    {
        string path = Path.Combine(place, CrashReport);
        try
        {
            File.WriteAllText(path, report, lenient);
        }
        catch (Exception e) when (SafeFile.IsOfDisk(e))
        {
            return false;
        }
        Write(LogLevel.Info, $"The same, with what came before it, is in \"{path}\".");
        return true;
    }
}
