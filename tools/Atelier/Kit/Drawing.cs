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

    /// <summary>An area with a hard-edged light where the light comes from and a hard-edged shade on the other side, each so many units wide.</summary>
    /// <param name="down">Where the light falls to, one unit long.</param>
    public static void Relief(this SKCanvas canvas, Shape shape, Tone tone, float light, float shade, SKPoint down)
    {
        using SKPath path = shape.ToPath();
        canvas.Save();
        canvas.ClipPath(path, SKClipOperation.Intersect, true);
        canvas.DrawColor(tone.Base);
        Edge(tone.Light, light);
        Edge(tone.Dark, -shade);
        canvas.Restore();

        // What the shape, moved by that much, leaves free of itself.
        void Edge(SKColor color, float width)
        {
            if (width == 0) return;
            using SKPath moved = shape.Move(down.X * width, down.Y * width).ToPath();
            canvas.Save();
            canvas.ClipPath(moved, SKClipOperation.Difference, true);
            canvas.DrawColor(color);
            canvas.Restore();
        }
    }

    /// <summary>Paints something that was drawn round (0, 0) at another place, turned clockwise.</summary>
    public static void At(this SKCanvas canvas, float x, float y, float degrees, Action<SKCanvas> paint)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(degrees);
        paint(canvas);
        canvas.Restore();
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
}
