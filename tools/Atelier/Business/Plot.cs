/*
 * Lets Streets cut a skewed block into ever smaller pieces by shares of its sides instead of by
 * coordinates.
 */
namespace Atelier;

/// <summary>A piece of ground with four corners, anywhere; (0, 0) to (1, 1) lies between them.</summary>
readonly record struct Plot(SKPoint TopLeft, SKPoint TopRight, SKPoint BottomRight, SKPoint BottomLeft)
{
    /// <summary>
    /// Taken from the top edge alone, as Height is from the left one; on a skewed plot the opposite
    /// sides may differ.
    /// </summary>
    public float Width => SKPoint.Distance(TopLeft, TopRight);
    public float Height => SKPoint.Distance(TopLeft, BottomLeft);
    public Shape Outline => new([TopLeft, TopRight, BottomRight, BottomLeft]);

    /// <summary>
    /// Goes x along the top and the bottom edge, then y from one of these points to the other.
    /// </summary>
    public SKPoint At(float x, float y) =>
        Shape.Between(Shape.Between(TopLeft, TopRight, x), Shape.Between(BottomLeft, BottomRight, x), y);

    public Plot Part(float left, float top, float right, float bottom) =>
        new(At(left, top), At(right, top), At(right, bottom), At(left, bottom));

    public Shape Way(float fromX, float fromY, float toX, float toY) => new([At(fromX, fromY), At(toX, toY)], closed: false);
}
