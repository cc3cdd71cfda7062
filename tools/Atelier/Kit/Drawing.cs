namespace Atelier;

/// <summary>Plain areas without ink, for what is cut in stone or lies inside an inked shape.</summary>
public static class Drawing
{
    public static void Fill(this SKCanvas canvas, Shape shape, SKColor color)
    {
        using SKPath path = shape.ToPath();
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawPath(path, paint);
    }
}
