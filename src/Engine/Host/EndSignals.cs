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

    readonly PosixSignalRegistration[] signals;
    readonly ManualResetEventSlim ended = new();
    volatile bool came;

    public EndSignals() => signals = Array.ConvertAll(
        (PosixSignal[])[PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP, PosixSignal.SIGQUIT],
        signal => PosixSignalRegistration.Create(signal, Take));

    /// <summary>Look once a frame: the signal arrives on a thread of its own.</summary>
    public bool Came => came;

    public void Dispose()
    {
        ended.Set();
        foreach (PosixSignalRegistration signal in signals) signal.Dispose();
    }

    void Take(PosixSignalContext signal)
    {
        // A second signal ends a program that hangs.
        signal.Cancel = !came;
        came = true;
        if (OperatingSystem.IsWindows()) ended.Wait(TimeSpan.FromSeconds(WindowsSeconds));
    }
}
