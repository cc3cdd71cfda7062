namespace Endurance;

/// <summary>A game that is played for a very long time, without a window.</summary>
abstract class Life : IDisposable
{
    /// <summary>Game time so far.</summary>
    public double Hours { get; protected set; }

    /// <summary>How far the game has come, as a text.</summary>
    public abstract string Progress { get; }

    /// <summary>All lines of the log.</summary>
    public abstract IEnumerable<string> Said { get; }

    /// <summary>Warnings and errors among them.</summary>
    public abstract IEnumerable<string> Complaints { get; }

    /// <summary>Plays for some minutes, and ends where the next call can go on.</summary>
    public abstract void LiveOn();

    public abstract void Dispose();
}
