/*
 * Shortens an amount by dividing it by the largest fitting power of 1000, which also picks the
 * suffix.
 */
using System.Globalization;

namespace Ostrevan.Core;

/// <summary>Amounts as short texts: three digits and a suffix.</summary>
public static class NumberFormat
{
    /// <summary>By the power of 1000.</summary>
    public static readonly string[] Suffixes =
    [
        "", "K", "M", "B", "T", "Qa", "Qi", "Sx", "Sp", "Oc", "No", "Dc", "UDc", "DDc", "TDc",
        "QaDc", "QiDc", "SxDc", "SpDc", "OcDc", "NoDc", "Vg",
    ];

    public static string Format(double value)
    {
        double a = Math.Abs(value);
        // NaN ends here too, and the sign is dropped.
        if (!double.IsFinite(a)) return "∞";
        string sign = value < 0 ? "-" : "";
        if (a < 1000) return sign + Math.Floor(a).ToString("0");
        int power = (int)Math.Floor(Math.Log10(a) / 3);
        // The 22 suffixes reach up to 1e66; from there on the exponent is written out.
        if (power >= Suffixes.Length) return sign + a.ToString("0.00E+0", CultureInfo.InvariantCulture);
        double mantissa = a / Math.Pow(1000, power);
        // 12345 has power 1 and mantissa 12.345, which gives 12.3K.
        return sign + mantissa.ToString(mantissa < 10 ? "0.00" : mantissa < 100 ? "0.0" : "0") + Suffixes[power];
    }
}
