namespace Band;

/// <summary>A sound for two ears.</summary>
sealed class Stereo(float[] left, float[] right)
{
    public readonly float[] Left = left, Right = right;

    public Stereo(int length) : this(new float[length], new float[length])
    {
    }

    public int Length => Left.Length;
    public float Seconds => (float)Length / Wave.Rate;

    /// <param name="place">-1 left, 0 middle, 1 right.</param>
    public void Add(float[] sound, int start, float level, float place)
    {
        float left = level * MathF.Sqrt((1 - place) / 2), right = level * MathF.Sqrt((1 + place) / 2);
        int count = Math.Min(sound.Length, Length - start);
        for (int i = 0; i < count; i++)
        {
            Left[start + i] += left * sound[i];
            Right[start + i] += right * sound[i];
        }
    }

    public void Add(Stereo sound, float level)
    {
        Left.Plus(sound.Left, level);
        Right.Plus(sound.Right, level);
    }

    /// <summary>
    /// For loops: what rings on after the end is laid over the start. All twice, so that the hall is full when the second round begins;
    /// that one is kept.
    /// </summary>
    public Stereo TwoRounds(int round)
    {
        Stereo rounds = new(2 * round);
        for (int i = 0; i < Length; i++)
            for (int at = i % round; at < rounds.Length; at += round)
            {
                rounds.Left[at] += Left[i];
                rounds.Right[at] += Right[i];
            }
        return rounds;
    }

    public Stereo SecondHalf() => new(Left[(Length / 2)..], Right[(Length / 2)..]);

    public void Fade(float start, float end)
    {
        Left.Faded(start, end);
        Right.Faded(start, end);
    }

    public float[] Mono() => [.. Left.Zip(Right, (left, right) => (left + right) / 2)];
}
