namespace Engine;

/// <summary>A key that went down, or the letters that came of it.</summary>
readonly record struct Stroke(Key? Key, string Letters = "");
