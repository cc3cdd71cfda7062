namespace VessarkQV.Core;

/// <summary>How many equal tiles make one side of a frame, between its corners. The last one may be cut.</summary>
public static class QVTiledFrameLayout
{
    /// <summary>A remainder this close to nothing or to a whole tile counts as that.</summary>
    const float Tolerance = 0.001f;

    /// <param name="outerLength">With both corners.</param>
    public static QVTileRun Solve(float outerLength, float cornerSize, float tileLength)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(cornerSize);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(tileLength);
        float span = Math.Max(0, outerLength - 2 * cornerSize);
        int full = (int)MathF.Floor(span / tileLength);
        float rest = span - full * tileLength;
        if (tileLength - rest < Tolerance) return new(full + 1, 0);
        return new(full, rest < Tolerance ? 0 : rest);
    }
}

/// <param name="Remainder">Length of the last, cut tile; 0: there is none.</param>
public readonly record struct QVTileRun(int FullTiles, float Remainder)
{
    public int VisibleTileCount => Remainder > 0 ? FullTiles + 1 : FullTiles;
}
