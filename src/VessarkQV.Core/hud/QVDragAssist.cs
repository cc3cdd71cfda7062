using System.Globalization;

namespace VessarkQV.Core;

/// <summary>
/// How a tower is carried to the board: so far above the finger and so large that the player sees it, on any screen. The driver works
/// it out once a frame; the first fields are for developers to turn.
/// </summary>
public static class QVDragAssist
{
    public const float LegacyLiftPixels = 64;
    public const float DefaultOffsetCellsUp = 0.85f, DefaultOffsetCellsSide = 0;
    public const float DefaultGhostScale = 1, DefaultGhostMinWidthMm = 4;
    public const float DefaultMinClearanceMm = 0, DefaultMaxClearanceMm = 20;

    const float MmPerInch = 25.4f, Unresolved = 0.01f;
    const string NotResolved = "(not resolved yet)";

    // --- To turn

    /// <summary>False: always <see cref="LegacyLiftPixels"/> above the finger.</summary>
    public static bool PhysicalLift = true;

    /// <summary>Cells of the board. Below 0 sideways is to the left.</summary>
    public static float OffsetCellsUp = DefaultOffsetCellsUp, OffsetCellsSide = DefaultOffsetCellsSide;
    public static float GhostScale = DefaultGhostScale, GhostMinWidthMm = DefaultGhostMinWidthMm;

    /// <summary>No offset is smaller or larger.</summary>
    public static float MinClearanceMm = DefaultMinClearanceMm, MaxClearanceMm = DefaultMaxClearanceMm;

    /// <summary>The offset counts from the edge of what is carried, not from its middle.</summary>
    public static bool AddHalfCarriedHeight;

    /// <summary>Measured by hand; 0: what the screen says of itself.</summary>
    public static float PixelsPerMmOverride;

    /// <summary>The board lights up the road that the carried tower would reach.</summary>
    public static bool RangePathHighlight = true;

    // --- Worked out

    public static float CurrentLiftPixels { get; private set; } = LegacyLiftPixels;
    public static float CurrentLateralPixels { get; private set; }
    public static float CurrentPixelsPerMm { get; private set; } = 1;
    public static float CurrentCellPx { get; private set; } = 1;
    public static float CurrentGhostScale { get; private set; } = 1;

    /// <summary>Where the size of a millimetre comes from.</summary>
    public static string LastSource { get; private set; } = NotResolved;

    public static float CurrentLiftCells => Share(CurrentLiftPixels, CurrentCellPx);
    public static float CurrentLateralCells => Share(CurrentLateralPixels, CurrentCellPx);
    public static float CurrentLiftMm => Share(CurrentLiftPixels, CurrentPixelsPerMm);
    public static float CurrentLateralMm => Share(CurrentLateralPixels, CurrentPixelsPerMm);

    /// <summary>What <see cref="LastSource"/> was written for.</summary>
    static (float Dpi, float Override, float Width, float Aspect) known;

    /// <param name="carriedHeightPx">0 while nothing is carried, like the width.</param>
    public static void Refresh(
        float screenDpi, float screenWidthPx, float screenHeightPx, float carriedHeightPx, float carriedWidthPx, float cellPx)
    {
        float aspect = screenHeightPx > 0 ? screenWidthPx / screenHeightPx : 0.5f;
        if (known != (screenDpi, PixelsPerMmOverride, screenWidthPx, aspect) || LastSource == NotResolved)
        {
            known = (screenDpi, PixelsPerMmOverride, screenWidthPx, aspect);
            CurrentPixelsPerMm = ResolvePixelsPerMm(screenDpi, PixelsPerMmOverride, screenWidthPx, aspect, out string source);
            LastSource = source;
        }
        CurrentCellPx = cellPx;
        CurrentGhostScale = ResolveGhostScale(carriedWidthPx, CurrentPixelsPerMm);
        CurrentLiftPixels = ResolveLiftPixels(CurrentPixelsPerMm, carriedHeightPx, cellPx);
        CurrentLateralPixels = ResolveLateralPixels(CurrentPixelsPerMm, carriedWidthPx, cellPx);
    }

    public static float ResolvePixelsPerMm(
        float screenDpi, float pixelsPerMmOverride, float screenWidthPx, float aspect, out string source)
    {
        if (pixelsPerMmOverride > Unresolved)
        {
            source = string.Create(CultureInfo.InvariantCulture, $"manual calibration ({pixelsPerMmOverride:0.00} px/mm)");
            return pixelsPerMmOverride;
        }
        string reported = screenDpi.ToString("0", CultureInfo.InvariantCulture);
        if (DpiPlausible(screenDpi))
        {
            source = $"screen reports {reported} dpi";
            return screenDpi / MmPerInch;
        }
        float width = AssumedScreenWidthMm(aspect);
        source = $"assumed {width.ToString("0", CultureInfo.InvariantCulture)} mm wide (screen reports {reported} dpi)";
        return Math.Max(1, screenWidthPx) / width;
    }

    public static bool DpiPlausible(float dpi) => dpi is >= 60 and <= 1200;

    /// <summary>A phone's, or a tablet's.</summary>
    public static float AssumedScreenWidthMm(float aspect) => aspect <= 0.62f ? 66 : 120;

    /// <summary>Small towers grow until they can be seen beside a finger.</summary>
    public static float ResolveGhostScale(float baseWidthPx, float pixelsPerMm)
    {
        float scale = Math.Max(1, GhostScale);
        if (baseWidthPx <= Unresolved || GhostMinWidthMm <= Unresolved) return scale;
        return Math.Max(scale, GhostMinWidthMm * Math.Max(Unresolved, pixelsPerMm) / baseWidthPx);
    }

    public static float ClearancePixels(float cells, float cellPx, float pixelsPerMm)
    {
        float distance = Math.Abs(cells) * Math.Max(1, cellPx);
        if (distance < 0.001f) return 0;
        float mm = Math.Max(Unresolved, pixelsPerMm);
        float least = Math.Max(0, MinClearanceMm) * mm, most = Math.Max(0, MaxClearanceMm) * mm;
        return Math.Clamp(distance, least, Math.Max(least, most));
    }

    public static float ResolveLiftPixels(float pixelsPerMm, float carriedHeightPx, float cellPx) => PhysicalLift
        ? ClearancePixels(Math.Max(0, OffsetCellsUp), cellPx, pixelsPerMm) + HalfCarried(carriedHeightPx)
        : LegacyLiftPixels;

    public static float ResolveLateralPixels(float pixelsPerMm, float carriedWidthPx, float cellPx) =>
        PhysicalLift && Math.Abs(OffsetCellsSide) >= 0.001f
            ? Math.Sign(OffsetCellsSide) * (ClearancePixels(OffsetCellsSide, cellPx, pixelsPerMm) + HalfCarried(carriedWidthPx))
            : 0;

    static float HalfCarried(float px) => AddHalfCarriedHeight ? Math.Max(0, CurrentGhostScale * px) / 2 : 0;

    /// <summary>As the first phones had it.</summary>
    public static void ResetToShipped()
    {
        ResetTunables(assisted: false);
        (CurrentGhostScale, CurrentLiftPixels, CurrentLateralPixels, CurrentPixelsPerMm) = (1, LegacyLiftPixels, 0, 1);
        LastSource = NotResolved;
    }

    /// <summary>As the program starts.</summary>
    public static void ResetToExperiment() => ResetTunables(assisted: true);

    static void ResetTunables(bool assisted)
    {
        PhysicalLift = RangePathHighlight = assisted;
        (OffsetCellsUp, OffsetCellsSide) = (DefaultOffsetCellsUp, DefaultOffsetCellsSide);
        (GhostScale, GhostMinWidthMm) = (DefaultGhostScale, DefaultGhostMinWidthMm);
        (MinClearanceMm, MaxClearanceMm) = (DefaultMinClearanceMm, DefaultMaxClearanceMm);
        (AddHalfCarriedHeight, PixelsPerMmOverride) = (false, 0);
    }

    static float Share(float pixels, float unit) => unit <= Unresolved ? 0 : pixels / unit;
}
