namespace VessarkQV.Core;

/// <summary>The rules of a battle that have an info card of their own.</summary>
public enum QVStatusRule { None, Night, Rain, Ship }
