/*
 * Builds sound files in memory and decodes them with Sound.Decode: packed noise is compared sample
 * by sample with what Device.Decode makes of it, a mono WAV file of another rate must keep its
 * length, and broken bytes must give null. Noise writes the packed files, seeded by their length,
 * so a failing case can be repeated.
 */
using System.Buffers.Binary;
using System.Text;

namespace Engine.Tests;

/// <summary>Sound files, read in blocks.</summary>
public class SoundTests
{
    /// <summary>Random bits decode to some noise: our decoder and the one of the sound library must give the same samples.</summary>
    [TestCase(1)]
    [TestCase(20)]
    [TestCase(5120)]
    [TestCase(12345)]
    public void Packed_sounds_are_read_as_others_read_them(int frames)
    {
        byte[] file = Noise(frames);
        Sound sound = Sound.Decode(file, ".qoa", "noise")!;
        List<short> heard = new();
        short[] block = new short[Sound.BlockFrames * 2];
        for (int i = 0; i * Sound.BlockFrames < frames; i++)
        {
            sound.ReadBlock(i, block);
            // The last block may be shorter, and the buffer still holds older samples behind its
            // end, so only the valid frames are taken, two samples each.
            heard.AddRange(block[..(Math.Min(Sound.BlockFrames, frames - i * Sound.BlockFrames) * 2)]);
        }
        Assert.That(sound.Length, Is.EqualTo(frames / 48000f));
        Assert.That(heard, Is.EqualTo(Device.Decode(file, ".qoa")));
    }

    [Test]
    public void Other_rates_and_one_channel_are_converted()
    {
        // A header of 44 bytes, then 22050 silent samples of two bytes: one second in one channel.
        byte[] file = new byte[44 + 2 * 22050];
        Encoding.ASCII.GetBytes("RIFF....WAVEfmt ").CopyTo(file, 0);
        Encoding.ASCII.GetBytes("data").CopyTo(file, 36);
        void Put(int at, int value) => BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(at), value);
        Put(4, file.Length - 8);
        Put(16, 16);
        // Two 16-bit fields in one number: format 1, plain samples, in the lower half and one
        // channel in the upper.
        Put(20, 1 << 16 | 1);
        Put(24, 22050);
        Put(28, 44100);
        // Again two fields: 2 bytes per frame below, 16 bits per sample above.
        Put(32, 16 << 16 | 2);
        Put(40, file.Length - 44);
        Assert.That(Sound.Decode(file, ".wav", "second")?.Length, Is.EqualTo(1).Within(0.001));
    }

    [TestCase(".qoa", 0)]
    [TestCase(".qoa", 100)]
    [TestCase(".ogg", 100)]
    [TestCase(".wav", 100)]
    public void Bytes_that_are_no_sound_give_null(string ending, int length) =>
        Assert.That(Sound.Decode(new byte[length], ending, "broken"), Is.Null);

    /// <summary>
    /// With 5120 frames to a block, the first ends at byte 8 + 40 + 256 * 16 = 4144, so the cut
    /// falls into the second.
    /// </summary>
    [Test]
    public void A_cut_off_sound_gives_null() => Assert.That(Sound.Decode(Noise(9999)[..4200], ".qoa", "cut"), Is.Null);

    static byte[] Noise(int frames)
    {
        Random random = new(frames);
        using MemoryStream file = new();
        // Writes the highest byte first, as the format wants: 48000 in three bytes becomes 00 BB
        // 80.
        void Put(long value, int bytes)
        {
            while (bytes-- > 0) file.WriteByte((byte)(value >> 8 * bytes));
        }

        file.Write("qoaf"u8);
        Put(frames, 4);
        for (int left = frames; left > 0; left -= Sound.BlockFrames)
        {
            int count = Math.Min(left, Sound.BlockFrames), slices = (count + 19) / 20;
            Put(2, 1);
            Put(48000, 3);
            Put(count, 2);
            // The size counts its own header of 8 bytes, 16 bytes of decoder state for each of two
            // channels, and 8 bytes per slice and channel: 56 for 20 frames.
            Put(8 + 2 * 16 + slices * 16, 2);
            for (int i = 0; i < 16; i++) Put(random.Next(-8000, 8000), 2);
            for (int i = 0; i < slices * 2; i++) Put(random.NextInt64(), 8);
        }
        return file.ToArray();
    }
}
