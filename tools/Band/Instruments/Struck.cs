namespace Band;

/// <summary>All that is struck or shaken.</summary>
static class Struck
{
    // A round skin rings at 1, 1.59, 2.14, 2.3 ... times its lowest note. The middle wakes the first, the rim the others.
    static readonly Mode[] skinMiddle = [new(1, 0.3f, 0.6f), new(1.59f, 0.26f, 0.65f), new(2.3f, 0.2f, 0.6f), new(3.6f, 0.11f, 0.35f)];
    static readonly Mode[] skinRim =
        [new(1.59f, 0.16f, 0.35f), new(2.14f, 0.15f, 0.5f), new(2.92f, 0.11f, 0.45f), new(4.06f, 0.08f, 0.3f), new(5.4f, 0.05f, 0.2f)];
    static readonly Mode[] bronze = [new(1, 0.9f, 0.6f), new(1.006f, 0.8f, 0.5f), new(2.71f, 0.5f, 0.28f), new(5.2f, 0.25f, 0.1f)];
    static readonly Mode[] block = [new(1, 0.07f, 1), new(2.57f, 0.04f, 0.4f), new(4.2f, 0.025f, 0.2f)];
    static readonly Mode[] ground = [new(1, 0.34f, 1)];
    static readonly Mode[] slab = [new(1, 0.1f, 1), new(1.47f, 0.08f, 0.6f), new(2.26f, 0.06f, 0.5f), new(3.31f, 0.04f, 0.3f)];

    public static float[] Drum(Note note) => note.OnRim
        ? Body.Ring(note, skinRim, 0.001f, bend: 0.05f).Plus(Air.Gust(note, 0.06f, 1900, 1100, 0.8f), 0.3f)
        : Body.Ring(note, skinMiddle, 0.0025f, bend: 0.22f).Plus(Air.Gust(note, 0.05f, 700, 300, 0.7f), 0.35f);

    public static float[] Cymbal(Note note) => Body.Ring(note, bronze, 0.002f);

    public static float[] Wood(Note note) =>
        Body.Ring(note, block, 0.0012f, bend: 0.02f).Plus(Air.Gust(note, 0.02f, 1500, 900, 0.8f), 0.25f);

    public static float[] Stone(Note note) =>
        Body.Ring(note, slab, 0.0015f, bend: 0.03f).Plus(Air.Gust(note, 0.07f, 1600, 500, 0.6f), 0.5f);

    /// <summary>Earth under something heavy: felt more than heard.</summary>
    public static float[] Thump(Note note) => Body.Ring(note, ground, 0.004f, bend: 0.5f);

    /// <summary>Two palms never meet at once: three short gusts.</summary>
    public static float[] Clap(Note note)
    {
        float[] sound = Air.Gust(note, 0.11f, 1250, 1000, 1.3f);
        for (int i = 1; i < 3; i++) sound.Plus(Air.Gust(note, 0.03f, 1400, 1100, 1.2f), 0.7f, i * note.Chance.Between(0.006f, 0.011f));
        return sound;
    }

    /// <summary>Loose rods in a frame: a handful of small bright grains.</summary>
    public static float[] Sistrum(Note note)
    {
        Chance chance = note.Chance;
        float[] sound = Channel.Silence(0.22f);
        for (int i = 0; i < 14; i++)
        {
            Note rod = note with { Hertz = chance.Between(5400, 8800), Force = note.Force * chance.Between(0.1f, 0.3f) };
            sound.Plus(Body.Ring(rod, [new(1, chance.Between(0.03f, 0.09f), 1)], 0.002f), 1, Math.Abs(chance.Near(0.11f)));
        }
        return sound;
    }
}
