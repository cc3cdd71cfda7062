namespace Tamsorel.Core;

/// <summary>Amounts of money as short texts of at most three digits. Never rounded up: that would show money that is not there.</summary>
public static class NumFmt
{
    /// <summary>Thousands, millions, billions and so on.</summary>
    internal static readonly string[] Units = ["K", "M", "B", "T", "Qa", "Qi", "Sx"];

    public static string Fmt(double v)
    {
        if (v < 0) return "-" + Fmt(-v);
        if (double.IsInfinity(v)) return "∞";
        if (v < 1000) return Math.Floor(v).ToString("0");

        int unit = -1;
        while (v >= 1000 && unit < Units.Length - 1)
        {
            v /= 1000;
            unit++;
        }

        (double scale, string format) = v >= 100 ? (1, "0") : v >= 10 ? (10, "0.#") : (100, "0.##");
        // 1150 is 1.1499999999999999 thousands here; the small addition keeps it from reading 1.14K.
        return (Math.Floor(v * scale + 1e-9) / scale).ToString(format) + Units[unit];
    }
}
