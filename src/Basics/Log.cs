namespace Basics;

public enum LogLevel
{
    /// <summary>For whoever opens the log's file: the console stays without it.</summary>
    Detail,
    Info, Warning, Error,
}

/// <summary>The log of the whole program. The listeners of <see cref="Written"/> decide where its lines go.</summary>
public static class Log
{
    public static event Action<LogLevel, string>? Written;

    public static void Detail(string line) => Written?.Invoke(LogLevel.Detail, line);

    public static void Info(string line) => Written?.Invoke(LogLevel.Info, line);

    public static void Warn(string line) => Written?.Invoke(LogLevel.Warning, line);

    /// <summary>The cause is written with its stack, below the line.</summary>
    public static void Error(string line, Exception? cause = null) =>
        Written?.Invoke(LogLevel.Error, cause == null ? line : line + "\n" + cause);
}
