namespace Band;

/// <summary>
/// Time, sines and powers. The machine's own differ in the last digit from system to system, and with them the files would.
/// </summary>
static class Wave
{
    /// <summary>Samples a second: the rate at which the games mix. Converting on loading would put a click into every loop.</summary>
    public const int Rate = 48000;

    const double Ln2 = 0.6931471805599453;

    /// <summary>As an exponent of two.</summary>
    const double SixtyDecibels = -9.965784;

    public static int Samples(double seconds) => (int)(seconds * Rate);

    /// <summary>The sine of an angle in turns; wrong by less than 0.000004.</summary>
    public static float Sine(double turns)
    {
        float turn = (float)(turns - Math.Floor(turns + 0.5));
        if (turn > 0.25f) turn = 0.5f - turn;
        else if (turn < -0.25f) turn = -0.5f - turn;
        float x = turn * MathF.Tau, square = x * x;
        return x * (1 - square / 6 * (1 - square / 20 * (1 - square / 42 * (1 - square / 72))));
    }

    public static double PowerOfTwo(double exponent)
    {
        double whole = Math.Floor(exponent + 0.5), rest = (exponent - whole) * Ln2, sum = 1;
        for (int n = 12; n > 0; n--) sum = 1 + rest / n * sum;
        return Math.ScaleB(sum, (int)whole);
    }

    /// <summary>What a number of decibels multiplies a wave by.</summary>
    public static float Gain(double decibels) => (float)PowerOfTwo(decibels / 6.0206);

    /// <summary>The factor by which a sound becomes softer in one sample, or several, when it falls 60 dB in so many seconds.</summary>
    public static float Fall(double seconds, double samples = 1) => (float)PowerOfTwo(SixtyDecibels * samples / (seconds * Rate));

    /// <summary>The share of the way to its target that a value goes each sample, to follow nothing faster than so many hertz.</summary>
    public static float Follow(double hertz) => 1 - (float)PowerOfTwo(-9.0647 * hertz / Rate);

    /// <summary>Rounds off what is loud and leaves alone what is soft.</summary>
    public static float Rounded(float x)
    {
        x = Math.Clamp(x, -3, 3);
        return x * (27 + x * x) / (27 + 9 * x * x);
    }
}
