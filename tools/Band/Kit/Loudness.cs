namespace Band;

/// <summary>How loud a sound seems, in LUFS.</summary>
static class Loudness
{
    public static float Decibels(double level) => (float)(20 * Math.Log10(Math.Max(level, 1e-7)));

    public static float Peak(Stereo sound) => Math.Max(sound.Left.Max(Math.Abs), sound.Right.Max(Math.Abs));

    /// <summary>The peak of the wave that a loudspeaker makes, which may swing higher between two samples than at either.</summary>
    public static float TruePeak(Stereo sound)
    {
        const int parts = 4, reach = 12;
        float highest = Peak(sound);
        for (int part = 1; part < parts; part++)
        {
            double[] weights = [.. Enumerable.Range(1 - reach, 2 * reach).Select(i => Weight(i - (double)part / parts))];
            foreach (float[] channel in new[] { sound.Left, sound.Right })
                for (int i = reach; i < channel.Length - reach; i++)
                {
                    double between = 0;
                    for (int j = 0; j < weights.Length; j++) between += weights[j] * channel[i + j + 1 - reach];
                    highest = Math.Max(highest, (float)Math.Abs(between));
                }
        }
        return highest;

        // Every sample rings like this; far from it the ringing is faded out.
        static double Weight(double away) =>
            Math.Sin(Math.PI * away) / (Math.PI * away) * (0.5 + 0.5 * Math.Cos(Math.PI * away / reach));
    }

    /// <summary>
    /// As broadcasters measure it: highs lifted and lows cut as the head does, then the mean power of blocks of 0.4 s, of which the quiet
    /// ones do not count. A shorter sound fills one block with silence, as the ear does.
    /// </summary>
    public static float Of(Stereo sound)
    {
        int hop = Wave.Samples(0.1);
        double[] power = new double[Math.Max(4, (sound.Length + hop - 1) / hop)];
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
