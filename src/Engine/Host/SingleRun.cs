using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Lets each game run only once at a time, since two runs would overwrite each other's progress. A second start brings the first one's
/// window to the front.
/// </summary>
sealed class SingleRun : IDisposable
{
    const double SecondsBetweenLooks = 0.5;

    readonly string path, call;

    /// <summary>The lock, and those of folders that have vanished while the game ran: one that was moved away may come back.</summary>
    readonly List<FileStream> held = [];
    double nextLook;

    public SingleRun(string folder, string game)
    {
        path = Path.Combine(folder, game + ".running");
        call = Path.Combine(folder, game + ".call");
        try
        {
            IsSecond = !BecomeFirst();
        }
        catch (Exception e) when (SafeFile.IsOfDisk(e))
        {
            // In a write-protected folder two runs cannot overwrite each other's progress.
        }
    }

    /// <summary>The game was running already when this run began.</summary>
    public bool IsSecond { get; }

    /// <summary>False: the game still runs. A run that was the second may find later that the first one has ended.</summary>
    public bool BecomeFirst()
    {
        try
        {
            Hold();
            // The clock will start anew with the game.
            nextLook = 0;
            return true;
        }
        catch (IOException) when (File.Exists(path))
        {
            return false;
        }
    }

    /// <summary>The first run has ended since the last look, and this one has taken its place.</summary>
    public bool TakeEnd() => IsTimeToLook() && BecomeFirst();

    /// <summary>The second run asks the first one to show itself.</summary>
    public void CallFirst()
    {
        // Windows lets only the program that was just started bring a window to the front, or another that it allows to.
        const int anybody = -1;
        if (OperatingSystem.IsWindows()) _ = AllowSetForegroundWindow(anybody);
        try
        {
            File.Create(call).Dispose();
        }
        catch (Exception e) when (SafeFile.IsOfDisk(e))
        {
            Console.Error.WriteLine($"Its window could not be called: {e.Message}");
        }
    }

    /// <summary>The game was started again since the last look.</summary>
    public bool TakeCall()
    {
        if (!IsTimeToLook()) return false;
        try
        {
            Hold();
            if (!File.Exists(call)) return false;
            File.Delete(call);
            return true;
        }
        catch (Exception e) when (SafeFile.IsOfDisk(e))
        {
            // The second run still writes it, or the folder cannot be made: the next look will do.
            return false;
        }
    }

    public void Dispose() => held.ForEach(one => one.Dispose());

    /// <summary>The lock vanishes with the save folder, and another start would run beside this one.</summary>
    void Hold()
    {
        if (held.Count == 0 || !File.Exists(path)) held.Add(SafeFile.Lock(path));
    }

    bool IsTimeToLook()
    {
        if (Clock.Real < nextLook) return false;
        nextLook = Clock.Real + SecondsBetweenLooks;
        return true;
    }

    [DllImport("user32.dll")] static extern int AllowSetForegroundWindow(int process);
}
