namespace Band;

/// <summary>Wind, breath, dust: noise through a filter that moves from one pitch to another.</summary>
static class Air
{
    /// <param name="note">Only its force counts.</param>
    /// <param name="from">Hertz at the start.</param>
    /// <param name="rise">The share of the time until it is loudest.</param>
    public static float[] Gust(Note note, float seconds, float from, float to, float sharpness, float rise = 0.03f)
    {
        float[] sound = Channel.Silence(seconds);
        Filter mouth = new(from, sharpness), throat = new(from, sharpness);
        for (int i = 0; i < sound.Length; i++)
        {
            float part = (float)i / sound.Length, left = 1 - part;
            if (i % 16 == 0)
            {
                mouth.Tune(from + (to - from) * part, sharpness);
                throat.Tune(from + (to - from) * part, sharpness);
            }
            float air = throat.Feed(mouth.Feed(note.Chance.Noise()).Band).Band;
            sound[i] = 1.6f * note.Force * Math.Min(1, part / rise) * left * left * air;
        }
        return sound;
    }
}
