using static Band.Channel;
using static Band.Pitches;

namespace Band;

/// <summary>What is heard while the player holds a button down, and when he has held it long enough.</summary>
static class Winch
{
    const int Tones = 6, Teeth = 10;
    const float RoundSeconds = 1.2f;

    /// <summary>
    /// It tightens for ever: tones an octave apart climb one octave in each round. The lowest fades in, the highest fades out, and each
    /// ends with the pitch and the phase at which the next began, so the round closes without a seam.
    /// </summary>
    public static float[] Tighten(Chance chance)
    {
        const double lowest = 55, ln2 = 0.6931471805599453;
        float[] sound = Silence(RoundSeconds);
        double phase = 0;
        for (int tone = 0; tone < Tones; tone++)
        {
            double turns = lowest * (1 << tone) * RoundSeconds / ln2;
            AddClimb(sound, tone, phase, turns);
            phase += turns;
        }
        for (int tooth = 0; tooth < Teeth; tooth++)
            sound.Plus(Struck.Wood(new(A3, 0.3f, chance)), 0.35f, tooth * RoundSeconds / Teeth + 0.004f);
        return sound;
    }

    static void AddClimb(float[] sound, int tone, double phase, double turns)
    {
        for (int i = 0; i < sound.Length; i++)
        {
            double part = (double)i / sound.Length, now = phase + turns * (Wave.PowerOfTwo(part) - 1);
            float click = 1 + 0.45f * Wave.Sine(Teeth * part), height = Wave.Sine((tone + part) / Tones / 2);
            sound[i] += 0.2f * click * height * height * (Wave.Sine(now) + 0.3f * Wave.Sine(2 * now) + 0.15f * Wave.Sine(3 * now));
        }
    }

    /// <summary>An open chord and a drum.</summary>
    public static float[] LetGo(Chance chance) => Silence(0.5f)
        .Plus(Strings.Cithara(new(D3, 0.9f, chance)), 0.9f)
        .Plus(Strings.Cithara(new(A3, 0.9f, chance)), 0.8f, 0.012f)
        .Plus(Strings.Lyre(new(D5, 0.9f, chance)), 0.8f, 0.024f)
        .Plus(Struck.Drum(new(A2, 0.7f, chance)), 0.8f)
        .Faded(0, 0.35f);
}
