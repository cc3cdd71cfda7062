namespace Band;

/// <summary>One way in which a body rings.</summary>
/// <param name="Ratio">Its pitch as a multiple of the note.</param>
/// <param name="Seconds">Until it has fallen by 60 dB.</param>
readonly record struct Mode(float Ratio, float Seconds, float Level);

/// <summary>Skin, wood, stone, bronze: whatever rings when it is struck.</summary>
static class Body
{
    /// <param name="attack">Seconds.</param>
    /// <param name="bend">How far the pitch starts above its rest: a struck skin is tight for a moment.</param>
    public static float[] Ring(Note note, Mode[] modes, float attack, float bend = 0)
    {
        float[] sound = Channel.Silence(modes.Max(mode => mode.Seconds) * 1.1f);
        foreach (Mode mode in modes) AddMode(sound, note, mode, bend);
        return sound.Faded(attack, 0.01f);
    }

    static void AddMode(float[] sound, Note note, Mode mode, float bend)
    {
        const float inaudible = 0.00002f;
        float hertz = note.Hertz * mode.Ratio * (1 + note.Chance.Near(0.008f));
        float level = note.Force * mode.Level * note.Chance.Between(0.8f, 1.1f);
        // A firm blow wakes the higher ones.
        if (mode.Ratio > 1.5f) level *= 0.5f + 0.6f * note.Force;
        float fall = Wave.Fall(mode.Seconds), calm = Wave.Fall(0.12);
        double phase = 0;
        for (int i = 0; i < sound.Length && level > inaudible; i++)
        {
            sound[i] += level * Wave.Sine(phase);
            phase += hertz * (1 + bend) / Wave.Rate;
            level *= fall;
            bend *= calm;
        }
    }
}
