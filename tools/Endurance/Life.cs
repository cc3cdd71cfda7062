namespace Endurance;

/// <summary>A game that somebody plays for a very long time, without a window.</summary>
abstract class Life : IDisposable
{
    /// <summary>Of the game's own time.</summary>
    public double Hours { get; protected set; }

    /// <summary>How far the game has come, for people.</summary>
    public abstract string Progress { get; }

    /// <summary>All that the log holds.</summary>
    public abstract IEnumerable<string> Said { get; }

    /// <summary>What of it is no mere news.</summary>
    public abstract IEnumerable<string> Complaints { get; }

    /// <summary>Some minutes. It ends where one like it can begin.</summary>
    public abstract void LiveOn();

    public abstract void Dispose();
}
