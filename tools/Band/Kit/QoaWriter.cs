using System.Buffers.Binary;

namespace Band;

/// <summary>
/// Packs a sound as QOA: twenty samples of one channel share 64 bits. Four choose a step, three each say by how many steps a sample
/// misses its prediction. The engine reads it while it plays.
/// </summary>
static class QoaWriter
{
    public const int SliceSamples = 20;
    const int BlockSamples = 256 * SliceSamples;

    public static byte[] Write(Stereo sound)
    {
        short[][] channels = [Whole(sound.Left), Whole(sound.Right)];
        SlicePacker[] packers = [new(), new()];
        using MemoryStream file = new();
        file.Write("qoaf"u8);
        Put(file, sound.Length, 4);
        for (int start = 0; start < sound.Length; start += BlockSamples)
        {
            int end = Math.Min(sound.Length, start + BlockSamples);
            WriteBlockHead(file, end - start, packers);
            for (int at = start; at < end; at += SliceSamples)
                for (int i = 0; i < channels.Length; i++)
                    Put(file, packers[i].Pack(channels[i].AsSpan(at, Math.Min(SliceSamples, end - at))), 8);
        }
        return file.ToArray();
    }

    /// <summary>As 16 bits.</summary>
    public static short[] Whole(float[] channel) => [.. channel.Select(x => (short)MathF.Round(x * 32767))];

    static void WriteBlockHead(Stream file, int samples, SlicePacker[] packers)
    {
        int slices = (samples + SliceSamples - 1) / SliceSamples;
        Put(file, packers.Length, 1);
        Put(file, Wave.Rate, 3);
        Put(file, samples, 2);
        Put(file, 8 + packers.Length * (16 + 8 * slices), 2);
        foreach (SlicePacker packer in packers)
            foreach (int number in packer.State)
                Put(file, number, 2);
    }

    static void Put(Stream file, long value, int bytes)
    {
        Span<byte> all = stackalloc byte[8];
        BinaryPrimitives.WriteInt64BigEndian(all, value);
        file.Write(all[(8 - bytes)..]);
    }
}
