namespace Band;

/// <summary>The last step of every sound.</summary>
static class Master
{
    /// <summary>-1 dB: decoders may overshoot a little.</summary>
    const float Highest = 0.89f;

    /// <summary>Removes what lies below the ear, brings the sound to a loudness, rounds it off and keeps every peak in bounds.</summary>
    /// <param name="loudness">In LUFS.</param>
    public static void Finish(Stereo sound, float loudness)
    {
        CutLows(sound.Left);
        CutLows(sound.Right);
        float gain = Wave.Gain(loudness - Loudness.Of(sound));
        Amplify(sound.Left, gain);
        Amplify(sound.Right, gain);
        Limit(sound);
    }

    /// <summary>As loud as it can be while only its highest peak is touched.</summary>
    public static void FinishLoudly(Stereo sound) =>
        Finish(sound, Loudness.Of(sound) - Loudness.Decibels(Loudness.Peak(sound)) + 1);

    /// <summary>
    /// Lifts what lies above 2 kHz. Soft strings and reeds, in a hall that swallows the highs, would sound as if from the next room.
    /// </summary>
    public static void Brighten(Stereo sound, float decibels)
    {
        float high = Wave.Gain(decibels), middle = MathF.Sqrt(high);
        foreach (float[] channel in new[] { sound.Left, sound.Right })
        {
            Filter edge = new(1500);
            for (int i = 0; i < channel.Length; i++)
            {
                edge.Feed(channel[i]);
                channel[i] = edge.Low + middle * edge.Band + high * edge.High;
            }
        }
    }

    static void CutLows(float[] channel)
    {
        Filter low = new(38);
        for (int i = 0; i < channel.Length; i++) channel[i] = low.Feed(channel[i]).High;
    }

    static void Amplify(float[] channel, float gain)
    {
        for (int i = 0; i < channel.Length; i++) channel[i] = 1.6f * Wave.Rounded(gain * channel[i] / 1.6f);
    }

    /// <summary>Turns down before a peak comes (4 ms) and slowly up again after it (120 ms).</summary>
    static void Limit(Stereo sound)
    {
        float down = 1f / Wave.Samples(0.004), up = 1f / Wave.Samples(0.12);
        float[] gain = new float[sound.Length];
        for (int i = 0; i < gain.Length; i++)
        {
            gain[i] = Math.Min(1, Highest / Math.Max(Math.Abs(sound.Left[i]), Math.Abs(sound.Right[i])));
            if (i > 0) gain[i] = Math.Min(gain[i], gain[i - 1] + up);
        }
        for (int i = gain.Length - 2; i >= 0; i--) gain[i] = Math.Min(gain[i], gain[i + 1] + down);
        for (int i = 0; i < gain.Length; i++)
        {
            sound.Left[i] *= gain[i];
            sound.Right[i] *= gain[i];
        }
    }
}
