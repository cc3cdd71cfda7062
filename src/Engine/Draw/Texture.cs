using SkiaSharp;

namespace Engine;

/// <summary>A picture, its first row at the bottom. Colours are plain for whoever writes and reads them, premultiplied inside.</summary>
public sealed class Texture : Thing
{
    public string Name = "";
    public int Width { get; }
    public int Height { get; }
    public bool Smooth { get; set; } = true;
    public bool Repeat { get; set; }

    public Texture(int width, int height, string name = "") => (Width, Height, Name) = (width, height, name);

    /// <summary>Null when the bytes are no picture.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> png, string name = "") => throw new NotImplementedException();

    public void Write(ReadOnlySpan<Color> pixels) => throw new NotImplementedException();
    public void Write(ReadOnlySpan<byte> rgba) => throw new NotImplementedException();
    public byte[] Read() => throw new NotImplementedException();

    /// <summary>For the user interface; top row first, as the painting library has it.</summary>
    internal SKImage Image => throw new NotImplementedException();

    /// <summary>Grows with every change of the pixels, so that whoever shows them knows to paint again.</summary>
    internal int Version { get; private set; }
}
