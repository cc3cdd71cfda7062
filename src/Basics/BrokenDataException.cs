namespace Basics;

/// <summary>
/// Data that ship with the program have a mistake, and nothing can stand in for them. Where nobody catches this, the window shows the
/// message in place of the game.
/// </summary>
public sealed class BrokenDataException(string message, Exception? cause = null) : Exception(message, cause);
