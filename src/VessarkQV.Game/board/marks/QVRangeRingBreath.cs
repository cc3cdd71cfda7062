namespace VessarkQV.Game;

/// <summary>Lets a range ring breathe: as many pixels for a small one as for a large one.</summary>
sealed class QVRangeRingBreath(Node node)
{
    const float PeriodSeconds = 1.8f;

    /// <summary>Difference between the smallest and the largest diameter, where a cell has <see cref="PixelsPerCell"/>.</summary>
    const float Pixels = 9, PixelsPerCell = 128;

    float phase;

    public float DiameterCells { get; set; } = 1;

    public void Tick(float dt)
    {
        phase = (phase + dt / PeriodSeconds) % 1;
        node.Scale = new Vector2(1 + MathF.Sin(MathF.Tau * phase) * Pixels / 2 / (MathF.Max(DiameterCells, 0.001f) * PixelsPerCell));
    }
}
