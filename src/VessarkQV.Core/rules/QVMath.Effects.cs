namespace VessarkQV.Core;

/// <summary>How big the traces of a hit are, and how they move. Nothing here touches the battle.</summary>
public static partial class QVMath
{
    /// <summary>A damage number bounces for this share of its flight, and drifts on by this share of its spread.</summary>
    public const double PopupBounceTimeFraction = 0.34, PopupBounceDrift = 0.16;

    /// <summary>Damage numbers fly at least this far aside, as a share of the spread: none goes straight up.</summary>
    public const double PopupMinArcDirection = 0.3;

    public static double PopupSizeMult(QVDamagePopupParams? p, double amount) =>
        p == null ? 1 : Within(SizeCurve(amount, p.sizeRefDamage, p.sizeExponent), p.sizeMultMin, p.sizeMultMax);

    public static double BloodSizeMult(QVBloodParams? p, double amount, int seed)
    {
        if (p == null) return 1;
        double size = SizeCurve(amount, p.sizeRefDamage, p.sizeExponent);
        if (p.sizeJitter > 0) size *= 1 + (Scramble(seed) % 1000 / 999.0 * 2 - 1) * p.sizeJitter;
        return Within(size, p.sizeMultMin, p.sizeMultMax);
    }

    /// <summary>1 at the reference damage, also without a reference or an exponent.</summary>
    static double SizeCurve(double amount, double refDamage, double exponent) =>
        exponent > 0 && refDamage > 0 ? Math.Pow(Math.Max(amount, 0) / refDamage, exponent) : 1;

    /// <summary>A limit of 0 is no limit below 1; the upper one never undercuts the lower.</summary>
    static double Within(double size, double min, double max)
    {
        double low = min > 0 ? min : 1;
        return Math.Clamp(size, low, max > low ? max : low);
    }

    /// <summary>To which side and how far a damage number flies, -1 to 1, by its running number.</summary>
    public static double PopupArcDirection(int seq)
    {
        uint hash = unchecked(Scramble(seq) * 0x85EBCA77);
        double share = ((hash & 0xFFFFFF) ^ (hash >> 13)) / (double)(1 << 24);
        double size = PopupMinArcDirection + (1 - PopupMinArcDirection) * share;
        return (hash & 0x2000000) != 0 ? -size : size;
    }

    /// <summary>Multiplicative hashing with the golden ratio.</summary>
    static uint Scramble(int seed)
    {
        uint hash = unchecked((uint)seed * 0x9E3779B1);
        return hash ^ hash >> 15;
    }

    /// <summary>
    /// Where a damage number is at <paramref name="t"/> (0 to 1) of its life: thrown up and aside for the share <paramref name="flight"/>,
    /// down on <paramref name="landY"/> (0 or below), perhaps one bounce, then at rest.
    /// </summary>
    public static void PopupArcOffset(double t, double flight, double rise, double spread, double dir, double bounce, double landY,
        out double ox, out double oy)
    {
        ox = oy = 0;
        if (double.IsNaN(t)) return;

        // Comparisons are written so that what is no number counts as 0.
        t = Math.Clamp(t, 0, 1);
        flight = Math.Clamp(flight, 0.05, 1);
        rise = rise > 0 ? rise : 0;
        landY = landY < 0 ? landY : 0;
        spread = (spread > 0 ? spread : 0) * (double.IsNaN(dir) ? 0 : Math.Clamp(dir, -1, 1));
        double bounceHeight = (bounce > 0 ? Math.Min(bounce, 1) : 0) * rise;
        double bounceTime = bounceHeight > 0 ? Math.Min(flight * PopupBounceTimeFraction, 1 - flight) : 0;

        if (t <= flight)
        {
            double way = t / flight;
            ox = way * spread;
            oy = ThrowHeight(way, rise, landY);
        }
        else if (bounceTime > 0 && t <= flight + bounceTime)
        {
            double way = (t - flight) / bounceTime;
            ox = spread * (1 + PopupBounceDrift * way);
            oy = landY + 4 * bounceHeight * way * (1 - way);
        }
        else
        {
            ox = bounceTime > 0 ? spread * (1 + PopupBounceDrift) : spread;
            oy = landY;
        }
    }

    /// <summary>The parabola from 0 over its top, <paramref name="rise"/>, down to <paramref name="landY"/>.</summary>
    static double ThrowHeight(double way, double rise, double landY)
    {
        double bend = 2 * rise - landY + 2 * Math.Sqrt(rise * (rise - landY));
        return way * (landY + bend) - way * way * bend;
    }

    /// <summary>How far a shake moves the camera, in cells. The time is counted in seconds from its start.</summary>
    public static void ScreenShakeOffset(QVScreenShakeParams? s, double trauma, double time, out double ox, out double oy)
    {
        ox = oy = 0;
        if (s is not { enabled: true } || trauma <= 0) return;
        double angle = s.frequency * 2 * Math.PI * time, strength = Math.Min(trauma, 1);
        double amplitude = strength * strength * s.critAmplitude;
        ox = amplitude * Math.Sin(angle);
        oy = 0.75 * amplitude * Math.Sin(1.37 * angle + 1.7);
    }

    /// <summary>The trauma whose shake reaches the given number of cells.</summary>
    public static double TraumaForAmplitude(QVScreenShakeParams? s, double cells) =>
        s is { critAmplitude: > 0 } && cells > 0 ? Math.Min(Math.Sqrt(cells / s.critAmplitude), 1) : 0;
}
