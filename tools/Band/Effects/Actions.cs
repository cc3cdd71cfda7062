using static Band.Channel;
using static Band.Pitches;

namespace Band;

/// <summary>Sounds that answer the player's hand, made of gut, wood, stone, bronze and air.</summary>
static class Actions
{
    /// <summary>A stylus on a writing tablet: its point first.</summary>
    public static float[] Button(Chance chance) => Silence(0.08f)
        .Plus(Body.Ring(new(D7, 0.8f, chance), [new(1, 0.025f, 1), new(1.83f, 0.016f, 0.8f)], 0.0003f), 1.6f)
        .Plus(Struck.Wood(new(D5, 0.6f, chance)), 1)
        .Plus(Struck.Wood(new(A3, 0.4f, chance)), 0.6f, 0.004f);

    /// <summary>The mason's mallet: two blows and a little dust.</summary>
    public static float[] Build(Chance chance) => Silence(0.45f)
        .Plus(Struck.Stone(new(E4, 0.7f, chance)), 1)
        .Plus(Struck.Drum(new(D3, 0.5f, chance)), 0.5f)
        .Plus(Struck.Stone(new(A4, 0.8f, chance)), 1, 0.14f)
        .Plus(Struck.Drum(new(A3, 0.5f, chance)), 0.6f, 0.14f)
        .Plus(Air.Gust(new(0, 0.25f, chance), 0.28f, 1800, 700, 0.6f, 0.2f), 0.5f, 0.15f);

    /// <summary>A barred door: two dull knocks, the second lower.</summary>
    public static float[] Denied(Chance chance) => Silence(0.3f)
        .Plus(Struck.Wood(new(A4 * 1.19f, 0.7f, chance)), 1)
        .Plus(Struck.Wood(new(A4 * 0.84f, 0.8f, chance)), 1.1f, 0.11f)
        .Plus(Struck.Drum(new(D4, 0.6f, chance)), 0.35f, 0.11f);

    /// <summary>Three strings upwards and a touch of bronze.</summary>
    public static float[] Perk(Chance chance) => Silence(0.7f)
        .Plus(Strings.Lyre(new(D5, 0.6f, chance)), 1)
        .Plus(Strings.Lyre(new(A5, 0.65f, chance)), 1, 0.07f)
        .Plus(Strings.Lyre(new(D6, 0.7f, chance, 0.5f)), 1.2f, 0.14f)
        .Plus(Struck.Cymbal(new(D7, 0.25f, chance)), 0.35f, 0.145f);

    /// <summary>A denarius that falls on others, which damp it: up to sixteen a second, so it must not whistle.</summary>
    public static float[] Coin(Chance chance)
    {
        Mode[] damped = [new(1, 0.035f, 1), new(1.37f, 0.03f, 0.8f), new(1.83f, 0.025f, 0.7f), new(2.46f, 0.02f, 0.5f)];
        return Silence(0.1f)
            .Plus(Body.Ring(new(A6, 0.5f, chance), damped, 0.001f), 1)
            .Plus(Body.Ring(new(D7, 0.4f, chance), damped, 0.001f), 0.7f, 0.028f)
            .Plus(Air.Gust(new(0, 0.5f, chance), 0.07f, 3600, 2200, 0.7f), 0.9f)
            .Plus(Struck.Wood(new(D4, 0.3f, chance)), 0.5f, 0.001f);
    }

    /// <summary>A heavy curtain drawn aside: up to the middle, then down, with folds in the cloth.</summary>
    public static float[] Wipe(Chance chance)
    {
        float[] sound = Silence(0.85f)
            .Plus(Air.Gust(new(0, 0.7f, chance), 0.6f, 380, 1900, 0.8f, 0.6f), 1.4f)
            .Plus(Air.Gust(new(0, 0.8f, chance), 0.55f, 1700, 420, 0.8f, 0.3f), 1, 0.3f);
        for (int i = 0; i < sound.Length; i++)
        {
            double time = (double)i / Wave.Rate;
            sound[i] *= 1 + 0.3f * Wave.Sine(16 * time + 2 * time * time);
        }
        return sound;
    }
}
