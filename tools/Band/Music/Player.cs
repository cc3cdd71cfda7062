/*
 * Turns the marks of one part into sound, one mark behind the reading. Play walks through the form
 * and gives each mark to Read, which either prolongs or slurs the note in held, or has Finish
 * strike it and then holds the next one. Finish chooses the way of striking, and each way ends in
 * Strike, which mixes into the one sound. That sound is kept and added to, so an instance serves
 * for one call of Play.
 */
namespace Band;

/// <summary>Plays one part as a musician would: never twice the same, leaning on the strong beats, breathing with the phrase.</summary>
sealed class Player
{
    const float NeighbourSeconds = 0.075f;

    readonly Score score;
    readonly Part part;
    readonly Chance chance;
    readonly Stereo sound;

    Held? held;

    /// <param name="length">Of the whole piece with its echo, in samples.</param>
    public Player(Score score, Part part, int length)
    {
        this.score = score;
        this.part = part;
        sound = new Stereo(length);
        chance = new Chance(score.Name + " " + part.Name);
    }

    public Stereo Play()
    {
        double start = score.Lead;
        foreach (Section section in score.Form)
        {
            // A part that has no line in a section is passed over there, while start still moves
            // on by the section's length.
            if (section.Lines.TryGetValue(part.Name, out List<Mark[]>? bars))
                for (int bar = 0; bar < section.Bars; bar++)
                    foreach (Mark mark in bars[bar % bars.Count])
                        Read(mark, section, start, bar * score.BeatsPerBar + mark.Start);
            start += score.SecondsOf(section);
        }
        // The last note has no mark after it that would strike it.
        Finish();
        return sound;
    }

    void Read(Mark mark, Section section, double sectionStart, double beat)
    {
        double start = sectionStart + score.SecondsUntil(section, beat);
        // The end comes from its own beat, not from a fixed length, since beats grow in a slower
        // section. With 16 beats at 60 a minute, beat 8 falls at 9.12 s and beat 16 at 20.48 s.
        double end = sectionStart + score.SecondsUntil(section, beat + mark.Beats);
        if (mark.Sign == Sign.Hold)
        {
            // After a rest nothing is held, and the sign does nothing.
            held?.End = end;
        }
        else if (LeadsOn(mark))
        {
            // The degree joins the held note instead of being struck, so the instrument gets the
            // whole breath as one note.
            held!.Slurs.Add((start, mark.Sign.Degrees[0]));
            held.End = end;
        }
        else
        {
            Finish();
            if (mark.Sign != Sign.Rest) held = new Held(mark.Sign, start, end, ForceAt(section, beat, mark.Start));
        }
    }

    /// <summary>Steps and thirds are slurred. Leaps, repeated notes, accents and the first note of a bar have a tongue.</summary>
    bool LeadsOn(Mark mark) => part.Instrument.Slurs && mark.Start > 0 && mark.Sign.IsPlain
        && held is { Sign: { Degrees.Length: 1, Maybe: false } } && Math.Abs(mark.Sign.Degrees[0].Step - held.Last.Step) is 1 or 2;

    /// <summary>
    /// Multiplies three things: the section's way from one force to the other, the weight of the
    /// beat, and an arch that begins anew every four bars. In a bar of four, beat 0 weighs 1.08,
    /// beat 2 1.03, beats 1 and 3 0.96, and anything between them 0.86. Halfway from 0.48 to 0.82
    /// the section gives 0.65.
    /// </summary>
    float ForceAt(Section section, double beat, double inBar)
    {
        double way = beat / (section.Bars * score.BeatsPerBar), phrase = beat / (4 * score.BeatsPerBar);
        float lean = inBar == 0 ? 1.08f : 2 * inBar == score.BeatsPerBar ? 1.03f : inBar == Math.Floor(inBar) ? 0.96f : 0.86f;
        float arch = 0.92f + 0.14f * Wave.Sine((phrase - Math.Floor(phrase)) / 2);
        return (section.From + (section.To - section.From) * (float)way) * lean * arch;
    }

    /// <summary>
    /// Empties held before it strikes, so a further call finds nothing to do.
    /// </summary>
    void Finish()
    {
        if (held is not { } note) return;
        held = null;
        Sign sign = note.Sign;
        if (sign.Maybe && chance.Unit() < 0.4f) return;
        float force = note.Force * sign.Force;
        if (sign.Degrees.Length == 0) Strike(note, default, note.Start, note.End, force);
        else if (sign.Neighbour != 0) StrikeWithNeighbour(note, force);
        else if (sign.Degrees.Length == 1) Strike(note, sign.Degrees[0], note.Start, note.End, force);
        else Roll(note, force * 0.85f);
    }

    /// <summary>
    /// Each degree starts about 18 ms after the one before, but all share the note's end.
    /// </summary>
    void Roll(Held note, float force)
    {
        double start = note.Start;
        foreach (Degree degree in note.Sign.Degrees)
        {
            Strike(note, degree, start, note.End, force);
            start += 0.018 + chance.Near(0.006f);
        }
    }

    /// <summary>On one breath, or with two strokes.</summary>
    void StrikeWithNeighbour(Held note, float force)
    {
        Degree main = note.Sign.Degrees[0], neighbour = main with { Step = main.Step + note.Sign.Neighbour };
        double then = note.Start + NeighbourSeconds;
        if (part.Instrument.Slurs)
        {
            // The main note goes to the front, because slurs already gathered come later in time.
            note.Slurs.Insert(0, (then, main));
            Strike(note, neighbour, note.Start, note.End, force);
        }
        else
        {
            Strike(note, neighbour, note.Start, then, force * 0.7f);
            Strike(note, main, then, note.End, force);
        }
    }

    /// <summary>Several players are never quite together, nor quite in tune.</summary>
    void Strike(Held held, Degree degree, double start, double end, float force)
    {
        int players = part.Instrument.Players;
        bool several = players > 1;
        for (int i = 0; i < players; i++)
        {
            float tuned = 1 + chance.Near(several ? 0.0035f : 0.0008f), late = chance.Near(0.01f) + (several ? chance.Unit() * 0.02f : 0);
            // Three players get -0.5, 0 and 0.5, which moves them by -0.35, 0 and 0.35 from the
            // part's place. A single player must skip this division, as players - 1 is then zero.
            float touch = Math.Clamp(force * (1 + chance.Near(0.12f)), 0.05f, 1), apart = several ? i / (players - 1f) - 0.5f : 0;
            Note note = new(Hertz(degree) * tuned, touch, chance.Next(), (float)(end - start), held.Sign.OnRim)
            {
                Slurs = [.. held.Slurs.Select(slur => new Slur((float)(slur.Start - start), Hertz(slur.Degree) * tuned))],
            };
            // Chance can put a note at the very start before sample 0.
            int at = Math.Max(0, Wave.Samples(start + late));
            sound.Add(part.Instrument.Play(note), at, 1, Math.Clamp(part.Place + 0.7f * apart, -1, 1));
        }
    }

    float Hertz(Degree degree) => score.Scale.Hertz(degree, part.Octave);
}
