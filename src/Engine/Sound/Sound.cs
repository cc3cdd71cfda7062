namespace Engine;

/// <summary>
/// Something to be heard, in blocks of a tenth of a second. Music stays packed and is decoded block by block while it plays:
/// it starts at once and takes 2 MB a minute instead of 11.5.
/// </summary>
public sealed class Sound : Thing
{
    /// <summary>Frames (a left and a right sample) a second.</summary>
    internal const int Rate = 48000;
    internal const int BlockFrames = Qoa.BlockFrames;

    readonly byte[]? packed;
    readonly short[] samples = [];

    /// <summary>The last part of its path.</summary>
    public string Name { get; }

    /// <summary>Seconds.</summary>
    public float Length => (float)Frames / Rate;

    internal int Frames { get; }

    Sound(string name, byte[] packed)
    {
        Name = name;
        this.packed = packed;
        Frames = Qoa.Frames(packed);
    }

    internal Sound(string name, short[] samples)
    {
        Name = name;
        this.samples = samples;
        Frames = samples.Length / 2;
    }

    /// <summary>Null when the bytes are no sound; the ending (".wav", ".ogg", ".qoa") tells the format.</summary>
    internal static Sound? Decode(byte[] file, string ending, string name)
    {
        if (ending == ".qoa") return Qoa.Fits(file) ? new Sound(name, file) : null;
        return Device.Decode(file, ending) is { } samples ? new Sound(name, samples) : null;
    }

    /// <summary>Left and right in turn. The last block is shorter.</summary>
    internal void ReadBlock(int block, Span<short> into)
    {
        int start = block * BlockFrames, count = Math.Min(BlockFrames, Frames - start);
        if (packed != null) Qoa.ReadBlock(packed, block, into[..(count * 2)]);
        else samples.AsSpan(start * 2, count * 2).CopyTo(into);
    }
}
