namespace Atelier;

/// <summary>Flat areas, and where they go.</summary>
public static class Drawing
{
    public static void Fill(this SKCanvas canvas, Shape shape, SKColor color)
    {
        using SKPath path = shape.ToPath();
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawPath(path, paint);
    }

    /// <summary>Nothing of what is painted leaves the shape.</summary>
    public static void Within(this SKCanvas canvas, Shape shape, Action<SKCanvas> paint)
    {
        using SKPath path = shape.ToPath();
        canvas.Save();
        canvas.ClipPath(path, SKClipOperation.Intersect, true);
        paint(canvas);
        canvas.Restore();
    }

    /// <summary>Paints something that is drawn round (0, 0) at another place.</summary>
    /// <param name="turn">Degrees, clockwise.</param>
    public static void At(this SKCanvas canvas, float x, float y, Action<SKCanvas> paint, float turn = 0, float scale = 1)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        canvas.Scale(scale);
        paint(canvas);
        canvas.Restore();
    }
}
