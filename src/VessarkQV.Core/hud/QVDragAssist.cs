namespace VessarkQV.Core;

/// <summary>
/// A dragged tower floats above the finger, which would hide its cell. How far, and how large it is drawn, depends on the real size of the
/// screen. The driver refreshes this once a frame, so that the picture and the search for the cell agree.
/// </summary>
public static class QVDragAssist
{
    public const float LegacyLiftPixels = 64;
    public const float DefaultOffsetCellsUp = 0.85f, DefaultOffsetCellsSide = 0;
    public const float DefaultGhostScale = 1, DefaultGhostMinWidthMm = 4;
    public const float DefaultMinClearanceMm = 0, DefaultMaxClearanceMm = 20;

    const float MmPerInch = 25.4f;

    // --- Settings

    /// <summary>False: always the same few pixels, whatever the screen.</summary>
    public static bool PhysicalLift = true;

    /// <summary>In cells of the board; a negative one to the side goes to the left.</summary>
    public static float OffsetCellsUp = DefaultOffsetCellsUp, OffsetCellsSide = DefaultOffsetCellsSide;
    public static float GhostScale = DefaultGhostScale, GhostMinWidthMm = DefaultGhostMinWidthMm;

    /// <summary>No offset is smaller or larger than this.</summary>
    public static float MinClearanceMm = DefaultMinClearanceMm, MaxClearanceMm = DefaultMaxClearanceMm;

    /// <summary>The offset counts from the edge of what is carried, not from its middle.</summary>
    public static bool AddHalfCarriedHeight;

    /// <summary>Measured by hand; 0: what the screen says of itself, or a guess.</summary>
    public static float PixelsPerMmOverride;

    /// <summary>While a tower is dragged, the road within its range is lit.</summary>
    public static bool RangePathHighlight = true;

    // --- Results of the last refresh

    public static float CurrentLiftPixels { get; private set; } = LegacyLiftPixels;
    public static float CurrentLateralPixels { get; private set; }
    public static float CurrentPixelsPerMm { get; private set; } = 1;
    public static float CurrentCellPx { get; private set; } = 1;
    public static float CurrentGhostScale { get; private set; } = 1;

    public static float CurrentLiftCells => Per(CurrentLiftPixels, CurrentCellPx);
    public static float CurrentLateralCells => Per(CurrentLateralPixels, CurrentCellPx);
    public static float CurrentLiftMm => Per(CurrentLiftPixels, CurrentPixelsPerMm);
    public static float CurrentLateralMm => Per(CurrentLateralPixels, CurrentPixelsPerMm);

    static float Per(float pixels, float unit) => unit > 0.01f ? pixels / unit : 0;

    static (float Dpi, float Aspect)? screen;

    /// <summary>Where the millimetres come from, for the tuning window.</summary>
    public static string LastSource
    {
        get
        {
            if (screen is not var (dpi, aspect)) return "(not resolved yet)";
            if (PixelsPerMmOverride > 0.01f) return $"manual calibration ({PixelsPerMmOverride:0.00} px/mm)";
            if (DpiPlausible(dpi)) return $"reported by the screen ({dpi:0} dpi)";
            return $"assumed width of {AssumedScreenWidthMm(aspect)} mm (the screen reports {dpi:0} dpi)";
        }
    }

    /// <param name="carriedHeightPx">Of the dragged tower on the board; 0: none.</param>
    public static void Refresh(
        float screenDpi, float screenWidthPx, float screenHeightPx, float carriedHeightPx, float carriedWidthPx, float cellPx)
    {
        float aspect = screenHeightPx > 0 ? screenWidthPx / screenHeightPx : 0.5f;
        screen = (screenDpi, aspect);
        CurrentPixelsPerMm = ResolvePixelsPerMm(screenDpi, PixelsPerMmOverride, screenWidthPx, aspect);
        CurrentCellPx = cellPx;
        CurrentGhostScale = ResolveGhostScale(carriedWidthPx, CurrentPixelsPerMm);
        CurrentLiftPixels = ResolveLiftPixels(CurrentPixelsPerMm, carriedHeightPx, cellPx);
        CurrentLateralPixels = ResolveLateralPixels(CurrentPixelsPerMm, carriedWidthPx, cellPx);
    }

    public static float ResolvePixelsPerMm(float screenDpi, float pixelsPerMmOverride, float screenWidthPx, float aspect)
    {
        if (pixelsPerMmOverride > 0.01f) return pixelsPerMmOverride;
        return DpiPlausible(screenDpi) ? screenDpi / MmPerInch : Math.Max(1, screenWidthPx) / AssumedScreenWidthMm(aspect);
    }

    public static bool DpiPlausible(float dpi) => dpi is >= 60 and <= 1200;

    /// <summary>A telephone, or something larger.</summary>
    public static float AssumedScreenWidthMm(float aspect) => aspect <= 0.62f ? 66 : 120;

    public static float ResolveGhostScale(float baseWidthPx, float pixelsPerMm)
    {
        float scale = Math.Max(1, GhostScale);
        return baseWidthPx > 0.01f && GhostMinWidthMm > 0.01f
            ? Math.Max(scale, GhostMinWidthMm * Math.Max(0.01f, pixelsPerMm) / baseWidthPx)
            : scale;
    }

    public static float ClearancePixels(float cells, float cellPx, float pixelsPerMm)
    {
        float distance = Math.Abs(cells) * Math.Max(1, cellPx), pixels = Math.Max(0.01f, pixelsPerMm);
        if (distance < 0.001f) return 0;
        float least = Math.Max(0, MinClearanceMm) * pixels;
        return Math.Clamp(distance, least, Math.Max(least, Math.Max(0, MaxClearanceMm) * pixels));
    }

    public static float ResolveLiftPixels(float pixelsPerMm, float carriedHeightPx, float cellPx) =>
        PhysicalLift
            ? ClearancePixels(Math.Max(0, OffsetCellsUp), cellPx, pixelsPerMm) + HalfOfCarried(carriedHeightPx)
            : LegacyLiftPixels;

    public static float ResolveLateralPixels(float pixelsPerMm, float carriedWidthPx, float cellPx) =>
        PhysicalLift && Math.Abs(OffsetCellsSide) >= 0.001f
            ? Math.Sign(OffsetCellsSide) * (ClearancePixels(OffsetCellsSide, cellPx, pixelsPerMm) + HalfOfCarried(carriedWidthPx))
            : 0;

    static float HalfOfCarried(float sizePx) => AddHalfCarriedHeight ? Math.Max(0, CurrentGhostScale * sizePx / 2) : 0;

    // --- Presets

    /// <summary>The fixed lift in pixels, from before offsets followed the size of the screen.</summary>
    public static void ResetToShipped()
    {
        ResetToExperiment();
        PhysicalLift = RangePathHighlight = false;
        screen = null;
        CurrentGhostScale = CurrentPixelsPerMm = 1;
        CurrentLiftPixels = LegacyLiftPixels;
        CurrentLateralPixels = 0;
    }

    public static void ResetToExperiment()
    {
        PhysicalLift = RangePathHighlight = true;
        OffsetCellsUp = DefaultOffsetCellsUp;
        OffsetCellsSide = DefaultOffsetCellsSide;
        GhostScale = DefaultGhostScale;
        GhostMinWidthMm = DefaultGhostMinWidthMm;
        MinClearanceMm = DefaultMinClearanceMm;
        MaxClearanceMm = DefaultMaxClearanceMm;
        AddHalfCarriedHeight = false;
        PixelsPerMmOverride = 0;
    }
}
