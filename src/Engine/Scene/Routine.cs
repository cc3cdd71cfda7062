using System.Collections;

namespace Engine;

/// <summary>
/// Long work in steps, resumed by the frame, in the order in which the routines were started. It ends with its component.
/// However it ends, its enumerators are disposed, so that a <c>finally</c> can release what they hold.
/// </summary>
public sealed class Routine
{
    static readonly List<Routine> all = [];

    readonly Component? owner;

    /// <summary>The innermost enumerator on top; those below wait for it.</summary>
    readonly Stack<IEnumerator> steps = new();
    object? awaited;

    /// <summary>The frame that yielded.</summary>
    int askedIn;
    double due;
    bool running;

    public bool Done { get; private set; }

    /// <summary>A bare handle, for work that other code drives and that <see cref="Stop"/> ends.</summary>
    internal Routine() { }

    internal Routine(Component owner, IEnumerator work)
    {
        this.owner = owner;
        steps.Push(work);
        all.Add(this);
        Advance();
    }

    public void Stop()
    {
        Done = true;
        // An enumerator cannot be disposed from inside itself: Advance does it at the next wait.
        if (!running) Release();
    }

    /// <summary>Goes on with all whose wait is over: those that wait for the frame's end, or all others.</summary>
    internal static void RunDue(bool frameEnd)
    {
        int count = all.Count;
        for (int i = 0; i < count; i++)
            if (all[i] is { Done: false } routine && routine.IsDue(frameEnd)) routine.Advance();
        all.RemoveAll(static routine => routine.Done);
    }

    internal static void StopAll(Component owner)
    {
        for (int i = 0; i < all.Count; i++)
            if (all[i].owner == owner) all[i].Stop();
    }

    bool IsDue(bool frameEnd)
    {
        if (frameEnd != (awaited == Wait.FrameEnd)) return false;
        return awaited switch
        {
            null => Clock.Frame > askedIn,
            Pause => Clock.Real >= due,
            Routine other => other.Done,
            Request request => request.Done,
            _ => true,
        };
    }

    /// <summary>Runs to the next wait or to the end.</summary>
    void Advance()
    {
        running = true;
        while (!Done && !Step()) { }
        running = false;
        if (Done) Release();
    }

    /// <summary>One step of the innermost enumerator. True: now there is something to wait for.</summary>
    bool Step()
    {
        IEnumerator inner = steps.Peek();
        try
        {
            if (inner.MoveNext()) return Await(inner.Current);
        }
        catch (Exception e)
        {
            // The enumerator that waits for the broken one goes on without it, so that no start-up hangs.
            Errors.Report($"Routine of {owner!.GetType().Name}", e);
        }
        Leave();
        Done |= steps.Count == 0;
        return false;
    }

    bool Await(object? next)
    {
        awaited = next;
        askedIn = Clock.Frame;
        switch (next)
        {
            case IEnumerator inner:
                steps.Push(inner);
                return false;
            case Routine { Done: true } or Request { Done: true }:
                return false;
            case Pause pause:
                due = Clock.Real + pause.Seconds;
                return true;
            case null or Routine or Request:
                return true;
            default:
                if (next == Wait.FrameEnd) return true;
                throw new InvalidOperationException($"a routine cannot wait for a value of type {next.GetType().Name}; see {nameof(Wait)}");
        }
    }

    void Release()
    {
        while (steps.Count > 0) Leave();
    }

    void Leave()
    {
        try
        {
            (steps.Pop() as IDisposable)?.Dispose();
        }
        catch (Exception e)
        {
            Errors.Report($"End of a routine of {owner!.GetType().Name}", e);
        }
    }
}

/// <summary>What a routine may yield besides null (the next frame), another enumerator, a routine or a request.</summary>
public static class Wait
{
    /// <summary>Measured by <see cref="Clock.Real"/>.</summary>
    public static object Seconds(double seconds) => new Pause(seconds);

    /// <summary>Until the picture of this frame is drawn.</summary>
    public static object FrameEnd { get; } = new();
}

sealed record Pause(double Seconds);
