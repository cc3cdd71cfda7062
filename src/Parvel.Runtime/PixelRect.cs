namespace Parvel.Runtime;

public sealed class PixelSize
{
    public int width;
    public int height;
}

/// <summary>Counted from the top left corner of the canvas, y down.</summary>
public sealed class PixelRect
{
    public int x;
    public int y;
    public int width;
    public int height;

    // Files may hold any number; the sum of two may be more than an int.
    internal long Right => (long)x + width;
    internal long Bottom => (long)y + height;

    public Rect ToRect() => new(x, y, width, height);

    internal bool LiesIn(PixelRect outer) => x >= outer.x && y >= outer.y && Right <= outer.Right && Bottom <= outer.Bottom;
}

public sealed class PixelInsets
{
    public int left;
    public int top;
    public int right;
    public int bottom;
}
