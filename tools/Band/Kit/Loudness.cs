namespace Band;

/// <summary>How loud a sound seems, in LUFS.</summary>
static class Loudness
{
    public static float Decibels(double level) => (float)(20 * Math.Log10(Math.Max(level, 1e-7)));

    public static float Peak(Stereo sound) => Math.Max(sound.Left.Max(Math.Abs), sound.Right.Max(Math.Abs));

    /// <summary>
    /// As broadcasters measure it: highs lifted and lows cut as the head does, then the mean power of blocks of 0.4 s, of which the quiet
    /// ones do not count. A shorter sound fills one block with silence, as the ear does.
    /// </summary>
    public static float Of(Stereo sound)
    {
        int hop = Wave.Samples(0.1);
        var power = new double[Math.Max(4, (sound.Length + hop - 1) / hop)];
        AddPower(sound.Left, power, hop);
        AddPower(sound.Right, power, hop);

        double[] blocks = [.. Enumerable.Range(0, power.Length - 3).Select(i => power[i..(i + 4)].Average())];
        double gate = blocks.Average() / 10;
        // Rounded, so that the last digit of the machine's logarithm cannot reach the files.
        return (float)Math.Round(Decibels(Math.Sqrt(blocks.Where(block => block >= gate).Average())) - 0.691, 2);
    }

    static void AddPower(float[] channel, double[] power, int hop)
    {
        Filter head = new(1682), low = new(38, 0.5f);
        for (int i = 0; i < channel.Length; i++)
        {
            head.Feed(channel[i]);
            float x = low.Feed(head.Low + 1.259f * head.Band + 1.585f * head.High).High;
            power[i / hop] += x * x / hop;
        }
    }
}
