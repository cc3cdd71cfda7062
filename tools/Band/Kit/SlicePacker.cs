namespace Band;

/// <summary>
/// Packs one channel, twenty samples at a time. Like the reader it predicts each sample from the last four, and learns from every error.
/// </summary>
sealed class SlicePacker
{
    static readonly int[] steps = [1, 7, 21, 45, 84, 138, 211, 304, 421, 562, 731, 928, 1157, 1419, 1715, 2048];
    static readonly double[] distances = [0.75, -0.75, 2.5, -2.5, 4.5, -4.5, 7, -7];

    /// <summary>By step and distance.</summary>
    static readonly int[][] errors = [.. steps.Select(step =>
        distances.Select(distance => (int)Math.Round(step * distance, MidpointRounding.AwayFromZero)).ToArray())];

    Prediction prediction = new() { W2 = -(1 << 13), W3 = 1 << 14 };
    int lastStep;

    /// <summary>What the reader must know at the start of a block.</summary>
    public int[] State =>
    [
        prediction.H0, prediction.H1, prediction.H2, prediction.H3,
        prediction.W0, prediction.W1, prediction.W2, prediction.W3,
    ];

    /// <summary>Tries all sixteen steps, the last one first since it mostly wins, and keeps the one with the smallest error.</summary>
    public long Pack(ReadOnlySpan<short> samples)
    {
        Prediction best = prediction;
        long least = long.MaxValue, packed = 0;
        int first = lastStep;
        for (int i = 0; i < steps.Length; i++)
        {
            int step = (first + i) % steps.Length;
            Prediction attempt = prediction;
            long sum = Try(samples, step, least, ref attempt, out long bits);
            if (sum >= least || !attempt.Fits) continue;
            best = attempt;
            least = sum;
            packed = bits;
            lastStep = step;
        }
        prediction = best;
        return packed << 3 * (QoaWriter.SliceSamples - samples.Length);
    }

    /// <summary>The sum of the squared errors. It gives up once that is no better than the least so far.</summary>
    static long Try(ReadOnlySpan<short> samples, int step, long least, ref Prediction prediction, out long bits)
    {
        bits = step;
        long sum = 0;
        int[] error = errors[step];
        foreach (short sample in samples)
        {
            int guess = prediction.Next, code = Nearest(sample - guess, steps[step]);
            int heard = Math.Clamp(guess + error[code], short.MinValue, short.MaxValue);
            sum += (long)(sample - heard) * (sample - heard);
            if (sum >= least) return sum;
            prediction.Learn(heard, error[code]);
            bits = bits << 3 | (long)code;
        }
        return sum;
    }

    /// <summary>The marks lie half-way between 0.75, 2.5, 4.5 and 7 steps.</summary>
    static int Nearest(int error, int step)
    {
        int size = Math.Abs(error) * 8;
        int code = size < 13 * step ? 0 : size < 28 * step ? 2 : size < 46 * step ? 4 : 6;
        return error < 0 ? code + 1 : code;
    }

    /// <summary>The last four samples, and how much each counts.</summary>
    struct Prediction
    {
        public int H0, H1, H2, H3, W0, W1, W2, W3;

        public readonly int Next => (H0 * W0 + H1 * W1 + H2 * W2 + H3 * W3) >> 13;

        /// <summary>The file keeps weights in 16 bits: a choice that leads beyond is none.</summary>
        public readonly bool Fits => Math.Max(Math.Max(Math.Abs(W0), Math.Abs(W1)), Math.Max(Math.Abs(W2), Math.Abs(W3))) < 32768;

        public void Learn(int sample, int error)
        {
            int delta = error >> 4;
            W0 += H0 < 0 ? -delta : delta;
            W1 += H1 < 0 ? -delta : delta;
            W2 += H2 < 0 ? -delta : delta;
            W3 += H3 < 0 ? -delta : delta;
            H0 = H1;
            H1 = H2;
            H2 = H3;
            H3 = sample;
        }
    }
}
