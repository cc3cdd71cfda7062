namespace Band;

/// <summary>Which notes the degrees of a piece are.</summary>
/// <param name="Steps">Half tones above the tonic.</param>
/// <param name="Tonic">Half tones above c.</param>
sealed record Scale(int[] Steps, int Tonic)
{
    const double LowestC = 16.3516;

    /// <summary>By the Greeks' own names, which the Middle Ages shuffled.</summary>
    public static readonly Dictionary<string, int[]> Modes = new()
    {
        ["dorian"] = [0, 1, 3, 5, 7, 8, 10],
        ["phrygian"] = [0, 2, 3, 5, 7, 9, 10],
        ["lydian"] = [0, 2, 4, 5, 7, 9, 11],
        ["hypodorian"] = [0, 2, 3, 5, 7, 8, 10],
        ["hypophrygian"] = [0, 2, 4, 5, 7, 9, 10],
    };

    /// <summary>Pure fifths stacked on the tonic: open strings and drones stand still instead of beating.</summary>
    static readonly double[] cents = [0, 90.2, 203.9, 294.1, 407.8, 498.0, 611.7, 702.0, 792.2, 905.9, 996.1, 1109.8];

    public float Hertz(Degree degree, int octave)
    {
        (int octaves, int step) = Split(degree.Step, 7);
        (int more, int halfTone) = Split(Steps[step] + degree.Sharp, 12);
        return (float)(LowestC * Wave.PowerOfTwo(octave + octaves + more + Tonic / 12.0 + cents[halfTone] / 1200));
    }

    static (int Times, int Left) Split(int number, int size)
    {
        int left = (number % size + size) % size;
        return ((number - left) / size, left);
    }
}
