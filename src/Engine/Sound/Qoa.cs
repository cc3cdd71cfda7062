using System.Buffers.Binary;

namespace Engine;

/// <summary>
/// Reads QOA, the packed format of the shipped sounds. Each block stands for itself: it starts with the last four samples and their
/// weights. Then 64 bits hold twenty samples of one channel: four choose a step, three each say how far a sample lies from its prediction.
/// </summary>
static class Qoa
{
    public const int BlockFrames = 256 * SliceFrames;
    const int SliceFrames = 20, FileHead = 8, BlockHead = 8 + 2 * 16;

    /// <summary>Sixteen steps, and eight distances for each.</summary>
    static readonly int[] errors = MakeErrors();

    public static int Frames(byte[] file) => (int)BinaryPrimitives.ReadUInt32BigEndian(file.AsSpan(4));

    /// <summary>Whether it is complete, and as the mixer wants it: stereo, 48,000 frames a second.</summary>
    public static bool Fits(byte[] file)
    {
        if (file.Length < FileHead + BlockHead || !file.AsSpan(0, 4).SequenceEqual("qoaf"u8)) return false;
        long frames = BinaryPrimitives.ReadUInt32BigEndian(file.AsSpan(4));
        long blocks = (frames + BlockFrames - 1) / BlockFrames, slices = (frames + SliceFrames - 1) / SliceFrames;
        return frames > 0 && BinaryPrimitives.ReadUInt32BigEndian(file.AsSpan(FileHead)) == (2 << 24 | Sound.Rate)
            && file.Length == FileHead + blocks * BlockHead + slices * 16;
    }

    public static void ReadBlock(byte[] file, int block, Span<short> into)
    {
        ReadOnlySpan<byte> rest = file.AsSpan(FileHead + block * (BlockHead + BlockFrames / SliceFrames * 16));
        for (int channel = 0; channel < 2; channel++)
            ReadChannel(rest[(8 + 16 * channel)..], rest[(BlockHead + 8 * channel)..], into[channel..]);
    }

    static void ReadChannel(ReadOnlySpan<byte> start, ReadOnlySpan<byte> slices, Span<short> into)
    {
        int h0 = Short(start, 0), h1 = Short(start, 1), h2 = Short(start, 2), h3 = Short(start, 3);
        int w0 = Short(start, 4), w1 = Short(start, 5), w2 = Short(start, 6), w3 = Short(start, 7);
        for (int at = 0; at < into.Length; slices = slices[Math.Min(16, slices.Length)..])
        {
            ulong slice = BinaryPrimitives.ReadUInt64BigEndian(slices);
            int step = (int)(slice >> 60) * 8;
            for (int shift = 57; shift >= 0 && at < into.Length; shift -= 3, at += 2)
            {
                int error = errors[step + (int)(slice >> shift & 7)];
                int sample = Math.Clamp((h0 * w0 + h1 * w1 + h2 * w2 + h3 * w3 >> 13) + error, short.MinValue, short.MaxValue);
                into[at] = (short)sample;

                int delta = error >> 4;
                w0 += h0 < 0 ? -delta : delta;
                w1 += h1 < 0 ? -delta : delta;
                w2 += h2 < 0 ? -delta : delta;
                w3 += h3 < 0 ? -delta : delta;
                h0 = h1;
                h1 = h2;
                h2 = h3;
                h3 = sample;
            }
        }
    }

    static int Short(ReadOnlySpan<byte> from, int index) => BinaryPrimitives.ReadInt16BigEndian(from[(index * 2)..]);

    static int[] MakeErrors()
    {
        int[] steps = [1, 7, 21, 45, 84, 138, 211, 304, 421, 562, 731, 928, 1157, 1419, 1715, 2048];
        double[] distances = [0.75, -0.75, 2.5, -2.5, 4.5, -4.5, 7, -7];
        return [.. steps.SelectMany(step => distances.Select(distance => (int)Math.Round(step * distance, MidpointRounding.AwayFromZero)))];
    }
}
