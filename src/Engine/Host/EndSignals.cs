using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The system or a shell asks the program to end: Ctrl+C, a closed console, a logout. The game ends as if its window had been closed, and
/// saves what that saves.
/// </summary>
sealed class EndSignals : IDisposable
{
    /// <summary>Windows ends the program as soon as it has answered, and waits 5 s for that.</summary>
    const double WindowsSeconds = 4.5;

    /// <summary>A terminal that closes, or a logout, sends several signals at once. They mean the same.</summary>
    const double SecondsOfOneEnd = 1;

    readonly PosixSignalRegistration[] signals;
    readonly ManualResetEventSlim ended = new();
    double cameAt = double.PositiveInfinity;

    public EndSignals() => signals = Array.ConvertAll(
        (PosixSignal[])[PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP, PosixSignal.SIGQUIT],
        signal => PosixSignalRegistration.Create(signal, Answer));

    /// <summary>Look once a frame: the signal arrives on a thread of its own.</summary>
    public bool Came => Volatile.Read(ref cameAt) < double.PositiveInfinity;

    public void Dispose()
    {
        ended.Set();
        foreach (PosixSignalRegistration signal in signals) signal.Dispose();
    }

    /// <summary>False: the system may end the program at once.</summary>
    internal bool Take()
    {
        // A later signal ends a program that hangs.
        if (Came) return Clock.Real < cameAt + SecondsOfOneEnd;
        Volatile.Write(ref cameAt, Clock.Real);
        return true;
    }

    void Answer(PosixSignalContext signal)
    {
        signal.Cancel = Take();
        if (OperatingSystem.IsWindows()) ended.Wait(TimeSpan.FromSeconds(WindowsSeconds));
    }
}
