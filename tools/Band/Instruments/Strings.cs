namespace Band;

/// <summary>Gut strings: one turn of the wave runs round a loop and loses a little each time, the high partials first.</summary>
static class Strings
{
    /// <param name="Spot">Where it is plucked, as a share of the string.</param>
    /// <param name="Ring">Seconds until a low a has fallen by 60 dB.</param>
    /// <param name="Shine">The same for a partial at 2 kHz.</param>
    /// <param name="Nail">How hard the finger is, in hertz that it lets through.</param>
    /// <param name="Box">The lowest note of the sound box.</param>
    sealed record Gut(float Spot, float Ring, float Shine, float Nail, float Box);

    static readonly Gut lyre = new(0.21f, 3.6f, 0.9f, 11000, 196);
    static readonly Gut cithara = new(0.14f, 4.2f, 0.7f, 8000, 118);
    static readonly Gut sinew = new(0.3f, 0.22f, 0.07f, 3000, 240);

    public static float[] Lyre(Note note) => Pluck(note, lyre, 0.9f);
    public static float[] Cithara(Note note) => Pluck(note, cithara, 1);

    /// <summary>The string of a weapon, which sounds for a moment only.</summary>
    public static float[] Bow(Note note) => Pluck(note, sinew, 1.2f);

    static float[] Pluck(Note note, Gut gut, float level)
    {
        float ring = gut.Ring * MathF.Sqrt(220 / note.Hertz);
        float[] sound = Channel.Silence(Math.Min(ring, note.Seconds + 1.6f));
        // A string swings in two planes which differ a little in pitch and fall: hence the slow beating.
        AddSwing(sound, note, gut, ring, 0.62f * level);
        Note other = note with { Hertz = note.Hertz * (1.0004f + note.Chance.Unit() * 0.0006f) };
        AddSwing(sound, other, gut, ring * 0.45f, 0.38f * level);
        AddBox(sound, gut.Box);
        return sound.Damped(note.Seconds + 0.25f, 1.2f).Faded(0.0015f, 0.03f);
    }

    static void AddSwing(float[] sound, Note note, Gut gut, float ring, float level)
    {
        float period = Wave.Rate / note.Hertz, soft = Softness(gut, note.Hertz), kept = Wave.Fall(ring, period);
        int length = (int)(period - soft - 0.2f);
        // What is left of the period is no whole sample: an all-pass waits for it.
        float rest = period - soft - length, bridge = (1 - rest) / (1 + rest);

        float[] loop = Touch(note, gut, length);
        float last = 0, before = 0, returned = 0;
        for (int i = 0, at = 0; i < sound.Length; i++)
        {
            float x = loop[at], damped = kept * ((1 - soft) * x + soft * last);
            sound[i] += level * x;
            last = x;
            returned = bridge * (damped - returned) + before;
            before = damped;
            loop[at] = returned;
            if (++at == length) at = 0;
        }
    }

    /// <summary>How much each sample leans on the one before, so that a partial at 2 kHz falls as fast as the gut says.</summary>
    static float Softness(Gut gut, float hertz)
    {
        float angle = MathF.Tau * 2000 / Wave.Rate, dull = 13.8f / (gut.Shine * hertz * angle * angle);
        return dull < 0.25f ? (1 - MathF.Sqrt(1 - 4 * dull)) / 2 : 0.5f;
    }

    /// <summary>The string as it is let go. A firm touch is louder and brighter.</summary>
    static float[] Touch(Note note, Gut gut, int length)
    {
        float[] loop = new float[length];
        float spot = gut.Spot + note.Chance.Near(0.03f), grit = 0.12f + 0.1f * note.Force;
        for (int i = 0; i < length; i++) loop[i] = (i < spot * length ? 1 - spot : -spot) + grit * note.Chance.Noise();

        // Three rounds, so that end and start meet.
        float through = Wave.Follow(gut.Nail * (0.1f + note.Force)), low = 0, lower = 0;
        for (int i = 0; i < 3 * length; i++)
        {
            low += through * (loop[i % length] - low);
            lower += through * (low - lower);
            if (i >= 2 * length) loop[i - 2 * length] = lower;
        }
        float mean = loop.Average();
        for (int i = 0; i < length; i++) loop[i] = (loop[i] - mean) * note.Force;
        return loop;
    }

    /// <summary>A box of wood with a thin skin, which throws the high partials further.</summary>
    static void AddBox(float[] sound, float hertz)
    {
        Filter box = new(hertz, 2.5f), lid = new(hertz * 2.3f, 3), skin = new(1300);
        for (int i = 0; i < sound.Length; i++)
        {
            float x = sound[i];
            sound[i] = x + 0.3f * box.Feed(x).Band + 0.35f * lid.Feed(x).Band + 1.3f * skin.Feed(x).High;
        }
    }
}
