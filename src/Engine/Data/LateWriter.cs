namespace Engine;

/// <summary>
/// Writes a file in the background, so that a slow disk holds up no frame. However often it is asked, one write waits at most.
/// </summary>
/// <param name="write">Writes what is the latest when it is called.</param>
public sealed class LateWriter(Action write)
{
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

    void Run()
    {
        lock (door) waits = false;
        write();
    }
}
