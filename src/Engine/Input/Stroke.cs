namespace Engine;

/// <summary>A key that went down, or the letters that came of it.</summary>
internal readonly record struct Stroke(Key? Key, string Letters = "");
