namespace VessarkObrent.Core;

/// <summary>Between waves, or in one.</summary>
public enum Phase { Build, Wave }
