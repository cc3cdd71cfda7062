using SkiaSharp;

namespace Engine;

/// <summary>
/// Draws shapes over an element's box, and beyond it if need be: lines from point to point, then filled or stroked.
/// Units are the panel's, from the box's top left. See <see cref="Element.Paint"/>.
/// </summary>
#pragma warning disable CA1001 // There is one for the whole run.
public sealed class Painter
#pragma warning restore CA1001
{
    const float Anywhere = 1e9f;

    readonly SKPictureRecorder recorder = new();
    readonly SKPathBuilder path = new();
    readonly SKPaint paint = new() { IsAntialias = true };
    SKCanvas canvas = null!;
    SKRect bounds;

    internal Painter() { }

    /// <summary>The size of the element's box.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>For the fills and strokes to come.</summary>
    public Color Color = Color.Black;

    /// <summary>For the strokes to come. Their corners are pointed.</summary>
    public float Width = 1;

    /// <summary>Forgets the lines so far. Until then they can be filled and stroked again.</summary>
    public void Begin() => path.Reset();

    /// <summary>Starts another line. All those since <see cref="Begin"/> are one shape.</summary>
    public void MoveTo(Vector2 p) => path.MoveTo(p.X, p.Y);

    public void LineTo(Vector2 p) => path.LineTo(p.X, p.Y);

    /// <summary>Back to where the line started.</summary>
    public void Close() => path.Close();

    /// <param name="evenOdd">A closed line inside another one leaves a hole. Otherwise that depends on the way it goes round.</param>
    public void Fill(bool evenOdd = false) => Draw(evenOdd ? SKPathFillType.EvenOdd : SKPathFillType.Winding, SKPaintStyle.Fill);

    public void Stroke() => Draw(SKPathFillType.Winding, SKPaintStyle.Stroke);

    /// <summary>What the element's own painter draws in a box of this size.</summary>
    /// <param name="covered">The box and all that they touch.</param>
    internal SKPicture Record(Element element, Vector2 size, out Rect covered)
    {
        Size = size;
        Color = Color.Black;
        Width = 1;
        bounds = new SKRect(0, 0, size.X, size.Y);
        path.Reset();
        // Larger than any drawing, yet finite after scaling: shapes in infinite bounds are not drawn at all.
        canvas = recorder.BeginRecording(new SKRect(-Anywhere, -Anywhere, Anywhere, Anywhere));
        try
        {
            element.Paint?.Invoke(this);
        }
        catch (Exception error)
        {
            Errors.Report($"Paint of '{element.Name}'", error);
        }
        covered = new Rect(bounds.Left, bounds.Top, bounds.Width, bounds.Height);
        return recorder.EndRecording();
    }

    void Draw(SKPathFillType rule, SKPaintStyle style)
    {
        path.FillType = rule;
        using SKPath shape = path.Snapshot();
        paint.Style = style;
        paint.StrokeWidth = Width;
        paint.ColorF = new SKColorF(Color.R, Color.G, Color.B, Color.A);
        canvas.DrawPath(shape, paint);

        SKRect touched = shape.Bounds;
        // As far as the point of a sharp corner can reach.
        if (style == SKPaintStyle.Stroke) touched.Inflate(Width / 2 * paint.StrokeMiter, Width / 2 * paint.StrokeMiter);
        bounds.Union(touched);
    }
}
