using static Band.Channel;
using static Band.Pitches;

namespace Band;

/// <summary>
/// The battle, up to ten a second: so they are short, start softly, and each has a place of its own between 100 Hz and 3 kHz.
/// </summary>
static class Weapons
{
    /// <summary>A small string and a short breath of air. A row of towers shoots all the time: a longer string would drone.</summary>
    public static float[] Arrow(Chance chance) => Silence(0.18f)
        .Plus(Strings.Bow(new(A3, 0.8f, chance, 0.1f)).Damped(0.01f, 0.06f), 0.7f)
        .Plus(Air.Gust(new(0, 0.5f, chance), 0.17f, 2300, 1100, 1.1f, 0.25f), 1.3f, 0.008f)
        .Faded(0.005f, 0.05f);

    /// <summary>The latch, then two thick sinews, and something long that leaves.</summary>
    public static float[] Ballista(Chance chance) => Silence(0.42f)
        .Plus(Struck.Wood(new(E4, 0.8f, chance)), 0.9f)
        .Plus(Strings.Bow(new(D3, 1, chance, 0.25f)), 0.7f, 0.028f)
        .Plus(Strings.Bow(new(A3, 0.9f, chance, 0.25f)), 0.8f, 0.034f)
        .Plus(Air.Gust(new(0, 0.8f, chance), 0.36f, 2000, 650, 1.3f, 0.25f), 1.3f, 0.04f)
        .Faded(0.004f, 0.1f);

    /// <summary>A boulder that hits the road; earth rumbles, pebbles follow.</summary>
    public static float[] Heavy(Chance chance)
    {
        float[] sound = Silence(0.5f)
            .Plus(Struck.Thump(new(D2, 1, chance)), 1)
            .Plus(Struck.Drum(new(A2, 1, chance)), 0.8f)
            .Plus(Struck.Stone(new(D3 * 1.3f, 0.9f, chance)), 1.4f, 0.003f)
            .Plus(Air.Gust(new(0, 0.8f, chance), 0.46f, 420, 160, 0.7f, 0.06f), 2.4f);
        for (int i = 0; i < 7; i++)
        {
            Note pebble = new(chance.Between(500, 1100), chance.Between(0.2f, 0.4f), chance);
            sound.Plus(Struck.Stone(pebble), 0.8f, chance.Between(0.1f, 0.36f));
        }
        return sound.Faded(0.005f, 0.1f);
    }

    public static float[] Ice(Chance chance) => Silence(0.36f)
        .Plus(Scenery.Ice(new(D6, 0.8f, chance, 0.24f)), 1)
        .Plus(Air.Gust(new(0, 0.3f, chance), 0.3f, 2600, 1400, 0.8f, 0.15f), 0.35f)
        .Faded(0.006f, 0.08f);

    public static float[] Fire(Chance chance) => Silence(0.48f)
        .Plus(Scenery.Fire(new(0, 0.8f, chance, 0.46f)), 1)
        .Plus(Air.Gust(new(0, 0.9f, chance), 0.3f, 420, 140, 0.8f, 0.1f), 1.1f);

    /// <summary>The watchman's bell, struck twice in haste; two bells that do not agree.</summary>
    public static float[] Leak(Chance chance) => Silence(0.6f)
        .Plus(Struck.Cymbal(new(D5, 0.8f, chance)), 1)
        .Plus(Struck.Cymbal(new(D5 * 1.067f, 0.7f, chance)), 0.7f)
        .Plus(Struck.Cymbal(new(D5, 0.9f, chance)), 1, 0.16f)
        .Plus(Struck.Cymbal(new(D5 * 1.067f, 0.8f, chance)), 0.7f, 0.16f)
        .Plus(Struck.Drum(new(D3, 0.7f, chance)), 0.4f, 0.16f);
}
