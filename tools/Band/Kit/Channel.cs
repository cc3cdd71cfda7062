namespace Band;

/// <summary>What can be done with the samples for one ear. All of it changes them in place.</summary>
static class Channel
{
    public static float[] Silence(float seconds) => new float[Wave.Samples(seconds)];

    /// <summary>Adds another sound, later by some seconds. What does not fit is dropped.</summary>
    public static float[] Plus(this float[] sound, float[] other, float level, float later = 0)
    {
        int start = Wave.Samples(later), count = Math.Min(sound.Length - start, other.Length);
        for (int i = 0; i < count; i++) sound[start + i] += level * other[i];
        return sound;
    }

    /// <summary>Like a hand on a string: from one moment on the sound falls by 60 dB in so many seconds.</summary>
    public static float[] Damped(this float[] sound, float from, float seconds)
    {
        float level = 1, fall = Wave.Fall(seconds);
        for (int i = Wave.Samples(from); i < sound.Length; i++)
        {
            level *= fall;
            sound[i] *= level;
        }
        return sound;
    }

    /// <summary>Fades the two ends, in seconds, so that nothing clicks.</summary>
    public static float[] Faded(this float[] sound, float start, float end)
    {
        int first = Math.Min(Wave.Samples(start), sound.Length), last = Math.Min(Wave.Samples(end), sound.Length);
        for (int i = 0; i < first; i++) sound[i] *= (float)i / first;
        for (int i = 0; i < last; i++) sound[^(i + 1)] *= (float)i / last;
        return sound;
    }
}
