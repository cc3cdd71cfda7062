namespace Band.Tests;

public class InstrumentTests
{
    static IEnumerable<string> Pitched => ["lyre", "cithara", "aulos", "syrinx", "cornu", "bucina", "choir"];

    /// <summary>Strings are tuned by fractions of a sample, and winds slide into their notes: both go wrong easily.</summary>
    [TestCaseSource(nameof(Pitched))]
    public void Instruments_are_in_tune(string name)
    {
        foreach (float hertz in new[] { 110f, 220, 440, 880 })
        {
            float[] sound = Instrument.All[name].Play(new Note(hertz, 0.6f, new Chance(name), 1.2f));
            Assert.That(CentsOff(sound, hertz), Is.EqualTo(0).Within(8), $"{hertz} Hz");
        }
    }

    /// <summary>The wave is most like itself after a whole number of turns.</summary>
    static double CentsOff(float[] sound, float hertz)
    {
        int turns = (int)(hertz / 25), expected = (int)MathF.Round(turns * Wave.Rate / hertz), spread = (int)(0.3f * Wave.Rate / hertz);
        int best = Enumerable.Range(expected - spread, 2 * spread).MaxBy(Likeness);
        double before = Likeness(best - 1), top = Likeness(best), after = Likeness(best + 1);
        double period = best + (before - after) / (2 * (before - 2 * top + after));
        return 1200 * Math.Log2(turns * Wave.Rate / period / hertz);

        double Likeness(int later)
        {
            double sum = 0;
            for (int i = Wave.Rate / 2; i < Wave.Rate / 2 + 6000; i++) sum += sound[i] * sound[i + later];
            return sum;
        }
    }
}
