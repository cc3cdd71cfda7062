namespace Band;

/// <summary>What is heard round the players: water, fire, ice, people.</summary>
static class Scenery
{
    /// <summary>Drops: each a short tone whose pitch climbs while the bubble closes.</summary>
    public static float[] Water(Note note)
    {
        Chance chance = note.Chance;
        float[] sound = Air.Gust(note with { Force = 0.1f * note.Force }, note.Seconds, 900, 700, 0.6f, 0.4f);
        for (float at = 0; at < note.Seconds; at += chance.Between(0.01f, 0.16f))
        {
            Note drop = note with { Hertz = chance.Between(600, 1900), Force = note.Force * chance.Unit() * 0.3f };
            sound.Plus(Body.Ring(drop, [new(1, chance.Between(0.03f, 0.09f), 1)], 0.003f, bend: -0.3f), 1, at);
        }
        return sound;
    }

    /// <summary>A rush of air with sparks in it.</summary>
    public static float[] Fire(Note note)
    {
        Chance chance = note.Chance;
        float[] sound = Air.Gust(note, note.Seconds, 1000, 240, 0.7f, 0.12f);
        for (float at = 0.02f; at < note.Seconds * 0.8f; at += chance.Between(0.004f, 0.045f))
        {
            Note spark = note with { Force = note.Force * chance.Unit() };
            sound.Plus(Air.Gust(spark, 0.012f, chance.Between(800, 2000), 800, 1.8f), 0.7f, at);
        }
        return sound;
    }

    /// <summary>Thin glass breaking up: small clear notes in quick disorder, high ones first.</summary>
    public static float[] Ice(Note note)
    {
        Chance chance = note.Chance;
        float[] sound = Channel.Silence(note.Seconds + 0.15f);
        for (float at = 0; at < note.Seconds; at += chance.Between(0.008f, 0.04f))
        {
            Note splinter = note with
            {
                Hertz = note.Hertz * chance.Between(0.9f, 2.4f) * (1.3f - at),
                Force = note.Force * chance.Between(0.15f, 0.5f) * (1 - at / note.Seconds / 1.4f),
            };
            sound.Plus(Body.Ring(splinter, [new(1, 0.09f, 1), new(2.76f, 0.05f, 0.25f)], 0.0015f), 1, at);
        }
        return sound;
    }

    /// <summary>A city that is glad: throats and hands, each when it likes.</summary>
    public static float[] Crowd(Note note)
    {
        Chance chance = note.Chance;
        float[] sound = Channel.Silence(note.Seconds * 1.3f + 1.2f);
        for (int i = 0; i < 40; i++) sound.Plus(Cheer(note), 0.2f, Math.Abs(chance.Near(0.9f)));
        for (int i = 0; i < 90; i++)
        {
            Note hands = note with { Force = note.Force * chance.Between(0.2f, 0.6f) };
            sound.Plus(Struck.Clap(hands), 0.25f, 0.2f + note.Seconds * chance.Between(0, 1.1f));
        }
        return sound;
    }

    /// <summary>One throat: it climbs above its pitch and falls below it.</summary>
    static float[] Cheer(Note note)
    {
        Chance chance = note.Chance;
        float hertz = chance.Between(170, 460), seconds = note.Seconds * chance.Between(0.5f, 1.1f);
        float top = hertz * chance.Between(1.1f, 1.4f), end = hertz * chance.Between(0.6f, 0.9f);
        return Winds.Shout(new Note(hertz, note.Force * chance.Between(0.5f, 1), chance.Next(), seconds)
        {
            Slurs = [new(0.1f, top), new(seconds * 0.6f, end)],
        });
    }
}
