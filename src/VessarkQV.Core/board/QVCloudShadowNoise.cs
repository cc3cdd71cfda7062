namespace VessarkQV.Core;

/// <summary>A grey, cloudy pattern that repeats without seams.</summary>
public static class QVCloudShadowNoise
{
    /// <param name="size">Pixels along one side.</param>
    /// <param name="baseCells">Clouds across the pattern; each octave has twice as many, and fainter ones.</param>
    /// <returns>Row by row, a byte for each pixel. The same arguments always give the same bytes.</returns>
    public static byte[] Generate(int size, int seed, int baseCells, int octaves, int blurRadius)
    {
        if (size < 8) throw new ArgumentOutOfRangeException(nameof(size), size, "at least 8 pixels");
        if (baseCells < 1) throw new ArgumentOutOfRangeException(nameof(baseCells), baseCells, "at least one cell");
        if (octaves is < 1 or > 8) throw new ArgumentOutOfRangeException(nameof(octaves), octaves, "1 to 8");
        if (blurRadius < 0 || blurRadius > size / 4)
            throw new ArgumentOutOfRangeException(nameof(blurRadius), blurRadius, "at most a quarter of the size");

        float[] field = new float[size * size];
        float amplitude = 1, total = 0;
        for (int octave = 0; octave < octaves; octave++)
        {
            AddOctave(field, size, seed, octave, baseCells << octave, amplitude);
            total += amplitude;
            amplitude *= 0.45f;
        }
        for (int i = 0; i < field.Length; i++) field[i] /= total;
        if (blurRadius > 0) field = BlurWrapped(field, size, blurRadius);
        return Array.ConvertAll(field, value => (byte)MathF.Round(Math.Clamp(value, 0, 1) * 255));
    }

    static void AddOctave(float[] field, int size, int seed, int octave, int cells, float amplitude)
    {
        for (int y = 0; y < size; y++)
        {
            (int top, int bottom, float down) = Between(y);
            for (int x = 0; x < size; x++)
            {
                (int left, int right, float along) = Between(x);
                float above = Lerp(Lattice(seed, octave, left, top), Lattice(seed, octave, right, top), along);
                float below = Lerp(Lattice(seed, octave, left, bottom), Lattice(seed, octave, right, bottom), along);
                field[y * size + x] += amplitude * Lerp(above, below, down);
            }
        }

        // The lattice points on both sides of a pixel, the last one beside the first, and how far it is from the one to the other.
        (int From, int To, float Share) Between(int pixel)
        {
            float place = (float)cells * pixel / size;
            int from = (int)place;
            return (from % cells, (from + 1) % cells, Ease.Smooth(place - from));
        }
    }

    static float Lerp(float a, float b, float t) => a + (b - a) * t;

    /// <summary>A pseudo-random value from 0 to 1, always the same for the same arguments.</summary>
    static float Lattice(int seed, int octave, int x, int y)
    {
        unchecked
        {
            uint h = (uint)seed ^ ((uint)x * 0x9E3779B9) ^ ((uint)y * 0x85EBCA6B) ^ ((uint)octave * 0xC2B2AE35);
            h = (h ^ (h >> 16)) * 0x7FEB352D;
            h = (h ^ (h >> 15)) * 0x846CA68B;
            return ((h ^ (h >> 16)) & 0xFFFFFF) / 16777215f;
        }
    }

    /// <summary>Along the rows, then along the columns.</summary>
    static float[] BlurWrapped(float[] values, int size, int radius)
    {
        float[] weights = GaussianWeights(radius);
        return BlurRows(BlurRows(values, size, weights), size, weights);
    }

    /// <summary>The result is transposed; the second call turns it back.</summary>
    static float[] BlurRows(float[] values, int size, float[] weights)
    {
        int radius = weights.Length / 2;
        float[] result = new float[values.Length];
        float[] row = new float[size + 2 * radius];
        for (int y = 0; y < size; y++)
        {
            // The pattern repeats, so the row continues at each end with its own other end.
            for (int i = 0; i < row.Length; i++) row[i] = values[y * size + (i - radius + size) % size];
            for (int x = 0; x < size; x++)
            {
                float sum = 0;
                for (int i = 0; i < weights.Length; i++) sum += weights[i] * row[x + i];
                result[x * size + y] = sum;
            }
        }
        return result;
    }

    static float[] GaussianWeights(int radius)
    {
        double sigma = Math.Max(0.75, 0.48 * radius);
        float[] weights = new float[2 * radius + 1];
        for (int i = 0; i < weights.Length; i++) weights[i] = (float)Math.Exp(-(i - radius) * (i - radius) / (2 * sigma * sigma));
        float sum = weights.Sum();
        for (int i = 0; i < weights.Length; i++) weights[i] /= sum;
        return weights;
    }
}
