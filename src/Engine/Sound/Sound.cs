namespace Engine;

/// <summary>A decoded sound.</summary>
public sealed class Sound : Thing
{
    /// <summary>The last part of its path.</summary>
    public string Name { get; }

    /// <summary>Seconds.</summary>
    public float Length => throw new NotImplementedException();

    internal Sound(string name) => Name = name;

    /// <summary>Null when the bytes are no sound; the ending (".wav", ".ogg", ".qoa") tells the format.</summary>
    internal static Sound? Decode(byte[] file, string ending, string name) => throw new NotImplementedException();
}
