namespace Band;

/// <summary>One turn of a wave, played softly and loudly. Both always have the same power.</summary>
sealed class Timbre
{
    const int Size = 1024;

    readonly float[] soft, loud;

    /// <param name="chance">Says where each partial starts. All turns of one player must agree, or they cancel; two players must not,
    /// or they sweep like one in a tube.</param>
    public Timbre(Pipe pipe, float hertz, Chance chance)
    {
        soft = Turn(hertz, pipe.Soft, chance.Again());
        loud = Turn(hertz, pipe.Loud, chance.Again());
    }

    /// <param name="phase">0 to 1.</param>
    public float At(float phase, float brightness)
    {
        float place = phase * Size;
        int cell = (int)place;
        float part = place - cell;
        float quiet = soft[cell] + part * (soft[cell + 1] - soft[cell]);
        return quiet + brightness * (loud[cell] + part * (loud[cell + 1] - loud[cell]) - quiet);
    }

    static float[] Turn(float hertz, Func<int, float, float> strength, Chance chance)
    {
        // The first sample once more at the end, and one for a phase that is rounded up to 1.
        float[] turn = new float[Size + 2];
        float power = 0;
        for (int n = 1; n * hertz < 7000; n++)
        {
            float level = strength(n, n * hertz), start = chance.Unit();
            if (level < 0.002f) continue;
            power += level * level / 2;
            for (int i = 0; i < turn.Length; i++) turn[i] += level * Wave.Sine(start + n * i / (double)Size);
        }
        float scale = 1 / MathF.Sqrt(power);
        for (int i = 0; i < turn.Length; i++) turn[i] *= scale;
        return turn;
    }
}
