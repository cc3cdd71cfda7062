namespace Engine;

/// <summary>A face to write with. Characters that it lacks are drawn from <see cref="Default"/>, then from the system's fonts.</summary>
public sealed class Font : Thing
{
    /// <summary>Latin, Chinese and the signs of the developer windows.</summary>
    public static Font Default => throw new NotImplementedException();
    public string Name { get; }

    /// <summary>Null when the bytes are no font.</summary>
    internal static Font? Decode(byte[] file, string name) => throw new NotImplementedException();

    Font(string name) => Name = name;

    /// <summary>Whether the face itself has the glyph. Halves of a surrogate pair: never.</summary>
    public bool Has(char unit) => throw new NotImplementedException();
}
