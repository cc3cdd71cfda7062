namespace Atelier;

/// <summary>Flat areas and even lines, and where they go.</summary>
public static class Drawing
{
    public static void Fill(this SKCanvas canvas, Shape shape, SKColor color)
    {
        using SKPath path = shape.ToPath();
        using SKPaint paint = new() { IsAntialias = true, Color = color };
        canvas.DrawPath(path, paint);
    }

    /// <summary>An even line with round ends, for details; what has a contour is drawn with the brush of <see cref="Ink"/>.</summary>
    public static void Pen(this SKCanvas canvas, Shape shape, SKColor color, float width)
    {
        using SKPath path = shape.ToPath();
        using SKPaint paint = new()
        {
            IsAntialias = true, Color = color, Style = SKPaintStyle.Stroke, StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(path, paint);
    }

    /// <summary>The ground's own shade under something that stands on it: flat, without a soft edge.</summary>
    public static void Shadow(this SKCanvas canvas, float x, float y, float radiusX, float radiusY) =>
        canvas.Fill(Shape.Oval(x, y, radiusX, radiusY), Palette.Shadow);

    /// <summary>Nothing of what is painted leaves the shape.</summary>
    public static void Within(this SKCanvas canvas, Shape shape, Action<SKCanvas> paint) =>
        Clipped(canvas, shape, SKClipOperation.Intersect, paint);

    /// <summary>Nothing of what is painted enters the shape.</summary>
    public static void Outside(this SKCanvas canvas, Shape shape, Action<SKCanvas> paint) =>
        Clipped(canvas, shape, SKClipOperation.Difference, paint);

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

    /// <summary>Everything painted at once is that much transparent, whatever lies over what.</summary>
    public static void Faded(this SKCanvas canvas, float opacity, Action<SKCanvas> paint)
    {
        using SKPaint layer = new() { Color = SKColors.White.WithAlpha((byte)MathF.Round(opacity * 255)) };
        canvas.SaveLayer(layer);
        paint(canvas);
        canvas.Restore();
    }

    static void Clipped(SKCanvas canvas, Shape shape, SKClipOperation operation, Action<SKCanvas> paint)
    {
        using SKPath path = shape.ToPath();
        canvas.Save();
        canvas.ClipPath(path, operation, true);
        paint(canvas);
        canvas.Restore();
    }
}
