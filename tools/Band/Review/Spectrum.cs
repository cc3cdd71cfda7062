using System.Numerics;

namespace Band;

/// <summary>How strong each pitch is in a stretch of sound.</summary>
static class Spectrum
{
    public static double HertzOf(double line, int size) => line * Wave.Rate / size;

    /// <summary>The mean power of 2048 lines over the whole sound.</summary>
    public static double[] Mean(float[] sound)
    {
        const int size = 4096;
        double[] mean = new double[size / 2];
        for (int start = 0; start == 0 || start + size <= sound.Length; start += size / 2)
        {
            double[] power = At(sound, start, size);
            for (int i = 0; i < mean.Length; i++) mean[i] += power[i];
        }
        return mean;
    }

    /// <summary>The part that lies between two pitches, in percent.</summary>
    public static double Share(double[] power, double from, double to)
    {
        double inside = 0;
        for (int i = 0; i < power.Length; i++)
            if (HertzOf(i, power.Length * 2) >= from && HertzOf(i, power.Length * 2) < to)
                inside += power[i];
        return 100 * inside / power.Sum();
    }

    /// <summary>The power of size / 2 lines from 0 to half the rate. The stretch fades in and out; its size is a power of two.</summary>
    public static double[] At(float[] sound, int start, int size)
    {
        Complex[] wave = new Complex[size];
        int bits = BitOperations.Log2((uint)size);
        for (int i = 0; i < size; i++)
        {
            if (start + i < 0 || start + i >= sound.Length) continue;
            wave[Reversed(i, bits)] = sound[start + i] * (0.5 - 0.5 * Math.Cos(Math.Tau * i / size));
        }
        for (int half = 1; half < size; half *= 2) Join(wave, half);
        return [.. wave.Take(size / 2).Select(line => line.Real * line.Real + line.Imaginary * line.Imaginary)];
    }

    /// <summary>Makes the spectra of pairs of short stretches into those of stretches twice as long.</summary>
    static void Join(Complex[] wave, int half)
    {
        for (int k = 0; k < half; k++)
        {
            Complex turn = Complex.FromPolarCoordinates(1, -Math.PI * k / half);
            for (int i = k; i < wave.Length; i += 2 * half)
            {
                Complex first = wave[i], second = wave[i + half] * turn;
                wave[i] = first + second;
                wave[i + half] = first - second;
            }
        }
    }

    static int Reversed(int number, int bits)
    {
        int reversed = 0;
        for (int i = 0; i < bits; i++) reversed |= (number >> i & 1) << bits - 1 - i;
        return reversed;
    }
}
