namespace Basics;

/// <summary>
/// A file that ships with the program has a mistake, and nothing can stand in for it. Where nobody catches this, the window shows the
/// message in place of the game.
/// </summary>
public sealed class BrokenDataException(string message, Exception cause) : Exception(message, cause);
