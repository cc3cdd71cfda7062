namespace Band;

/// <summary>
/// One breath of one player, over one note or several: a wave that grows brighter as it grows louder, with air in it, a wavering hand and
/// a slide into the first note.
/// </summary>
sealed class Breath
{
    static readonly float slow = Wave.Follow(2), slideFall = Wave.Fall(0.25);

    readonly Pipe pipe;
    readonly Note note;
    readonly Chance chance;
    readonly Filter air;
    readonly int held;
    readonly float shakesPerSecond;

    // The pitch at hand and the one before, and how far the way from one to the other has been gone.
    Timbre timbre, last;
    float hertz, lastHertz, way = 1;
    int slurs;

    /// <summary>The pressure follows the will to blow, the sound follows the pressure.</summary>
    float pressure, swell;
    float drift, below, phase;

    public static float[] Play(Note note, Pipe pipe) => new Breath(note, pipe).Play();

    Breath(Note note, Pipe pipe)
    {
        this.note = note;
        this.pipe = pipe;
        chance = note.Chance.Next();
        held = Wave.Samples(note.Seconds - Math.Min(pipe.Tongue, note.Seconds / 3));
        air = new Filter(pipe.Air, 1.2f);
        shakesPerSecond = 4.9f + chance.Near(0.7f);
        below = pipe.Below;
        phase = chance.Unit();
        hertz = lastHertz = note.Hertz;
        timbre = last = new Timbre(pipe, hertz, note.Chance);
    }

    float[] Play()
    {
        float[] sound = new float[held + Wave.Samples(pipe.Release * 4)];
        for (int i = 0; i < sound.Length; i++)
        {
            if (slurs < note.Slurs.Length && i >= Wave.Samples(note.Slurs[slurs].After)) MoveOn(note.Slurs[slurs++].Hertz);
            Blow(i < held);
            sound[i] = Sample((float)i / Wave.Rate, (float)i / sound.Length);
        }
        return sound.Faded(0, 0.02f);
    }

    void MoveOn(float next)
    {
        last = timbre;
        lastHertz = hertz;
        hertz = next;
        way = 0;
        timbre = new Timbre(pipe, next, note.Chance);
    }

    void Blow(bool on)
    {
        float rate = 3 / ((on ? pipe.Attack : pipe.Release) * Wave.Rate);
        pressure += rate * ((on ? 1 : 0) - pressure);
        swell += rate * (pressure - swell);
        drift += slow * (chance.Noise() * 75 - drift);
        below *= slideFall;
        way = Math.Min(1, way + 1 / (pipe.Glide * Wave.Rate));
    }

    float Sample(float time, float part)
    {
        const float cent = 0.000578f;
        float shake = pipe.Shake * Math.Min(1, time * time * 3) * Wave.Sine(shakesPerSecond * time);
        float pitch = lastHertz + way * (hertz - lastHertz);
        phase += pitch * (1 + (shake - below + 3 * drift) * cent) / Wave.Rate;
        phase -= (int)phase;

        // The breath gives way for a moment while the fingers move.
        float dip = 1 - 0.6f * way * (1 - way);
        float force = note.Force * swell * dip * (0.86f + 0.18f * Wave.Sine(part / 2) + 0.06f * drift + 0.006f * shake);
        float brightness = Math.Min(1, force * force * 1.3f);
        float tone = timbre.At(phase, brightness);
        if (way < 1) tone = way * tone + (1 - way) * last.At(phase, brightness);
        float hiss = pipe.Breath * air.Feed(chance.Noise()).Band * (1 + 3 * (pressure - swell));
        return pipe.Level * force * (tone + hiss);
    }
}
