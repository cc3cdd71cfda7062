namespace Engine;

/// <summary>
/// Writes a file in the background, so that a slow disk holds up no frame. However often it is asked, one write waits at most.
/// </summary>
/// <param name="write">Writes what is the latest when it is called.</param>
public sealed class LateWriter(Action write)
{
    /// <summary>Those that have something to write.</summary>
    static readonly HashSet<LateWriter> busy = [];

    readonly Lock door = new();
    Task work = Task.CompletedTask;
    bool waits;

    public void Ask()
    {
        lock (door)
        {
            // The one that waits will write this too.
            if (waits) return;
            waits = true;
            lock (busy) busy.Add(this);
            work = work.ContinueWith(_ => Run(), TaskScheduler.Default);
        }
    }

    /// <summary>Returns when all that was asked for is done.</summary>
    public void Finish()
    {
        Task last;
        lock (door) last = work;
        last.Wait();
    }

    /// <summary>As <see cref="Finish"/>, for all files: before the program dies, or their folder goes.</summary>
    internal static void FinishAll()
    {
        LateWriter[] all;
        lock (busy) all = [.. busy];
        foreach (LateWriter writer in all) writer.Finish();
    }

    void Run()
    {
        lock (door) waits = false;
        write();
        lock (door)
            if (!waits)
                lock (busy) busy.Remove(this);
    }
}
