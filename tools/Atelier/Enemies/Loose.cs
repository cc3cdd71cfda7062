namespace Atelier;

/// <summary>Something that a falling enemy loses: it flies in an arc, and stays where it lands.</summary>
/// <param name="Add">Adds it round (0, 0).</param>
/// <param name="From">The first frame in which it is no longer his.</param>
/// <param name="Until">The frame in which it comes to rest.</param>
sealed record Loose(Action<Cutout> Add, int From, int Until)
{
    public required SKPoint Start { get; init; }
    public required SKPoint End { get; init; }

    /// <summary>Units above the straight way, in its middle.</summary>
    public float Arc { get; init; } = 20;

    // Degrees at both ends of the way.
    public float Turn { get; init; }
    public float EndTurn { get; init; }

    public float Size { get; init; } = 1;

    /// <summary>How high it still looks when it lies, for flat things: 1 is as high as before.</summary>
    public float Flat { get; init; } = 1;

    public bool InFront { get; init; }

    public void AddTo(Cutout cutout, int frame)
    {
        if (frame < From) return;
        float way = Math.Min(1, (frame - From + 1f) / (Until - From + 1));
        SKPoint place = Shape.Between(Start, End, way);
        place.Y -= 4 * Arc * way * (1 - way);
        SKMatrix there = SKMatrix.CreateTranslation(place.X, place.Y)
            .PreConcat(SKMatrix.CreateScale(Size, Size * (1 + (Flat - 1) * way)))
            .PreConcat(SKMatrix.CreateRotationDegrees(Turn + (EndTurn - Turn) * way));
        cutout.At(there, () => Add(cutout));
    }
}
