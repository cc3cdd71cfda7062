using SkiaSharp;

namespace Engine;

/// <summary>The box of an element that has a painter, and what that drew on it. Both become one picture.</summary>
sealed class Painting(Element element) : Print
{
    static readonly Painter painter = new();

    SKPicture? shapes;
    Rect covered;
    Vector2 size;
    (float Tint, int Style, int Texture) box;
    SharedImage? image;

    /// <summary>The painter has something new to show.</summary>
    public bool Outdated;

    protected override bool HasPixels => image != null;

    /// <summary>Runs the painter if that is due, and brings the picture up to date.</summary>
    /// <param name="clip">Nothing outside will be seen.</param>
    /// <returns>All pixels that it touches.</returns>
    public SKRectI Refresh(in Look look, Layer layer, SKRectI clip)
    {
        bool changed = Outdated || look.Size != size || (look.Tint, look.Style, look.Texture) != box;
        if (Outdated || look.Size != size) Record(look.Size);
        Rect pixels = Element.RectOf(look.Place, covered);
        // Only a mistake makes it so large, such as a division by almost 0.
        if (!Layer.HasRoomFor(pixels)) return default;
        SKRectI area = Element.Outwards(pixels);
        area.Inflate(1, 1);
        if (!area.IntersectsWith(clip) || !Follow(look.Place) && !changed) return area;

        box = (look.Tint, look.Style, look.Texture);
        Render(look);
        layer.Mark(area);
        return area;
    }

    protected override void Draw(SKCanvas canvas, SKSamplingOptions sampling, SKPaint paint) =>
        canvas.DrawImage(image!.Pixels, Area.Left, Area.Top, sampling, paint);

    protected override void Release()
    {
        image?.Release();
        image = null;
    }

    void Record(Vector2 size)
    {
        shapes?.Dispose();
        shapes = painter.Record(element, size, out covered);
        this.size = size;
        Outdated = false;
    }

    /// <summary>On plain memory: graphics cards are slow at shapes with thousands of corners.</summary>
    void Render(in Look look)
    {
        bool tilted = look.Place.M12 != 0 || look.Place.M21 != 0;
        Matrix3x2 place = Moves && tilted ? Upright(look.Place) : look.Place;
        SKRectI area = Element.Outwards(Element.RectOf(place, covered));
        // A transparent rim gives it smooth edges when it is tilted.
        area.Inflate(1, 1);
        Begin(place, area);

        SKBitmap bitmap = new(area.Width, area.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        using (SKCanvas canvas = new(bitmap))
        {
            canvas.Translate(-area.Left, -area.Top);
            canvas.Concat(Look.Matrix(place));
            BoxPainter.Paint(canvas, look with { Place = place, Opacity = 1 });
            canvas.DrawPicture(shapes);
        }
        SharedImage? old = image;
        image = SharedImage.Of(bitmap);
        old?.Release();
    }

    /// <summary>
    /// The place without its turn and with a rounded scale. So elements that turn and differ a little in size share their pixels.
    /// </summary>
    static Matrix3x2 Upright(in Matrix3x2 place)
    {
        float scale = MathF.Sqrt(MathF.Abs(place.GetDeterminant()));
        return Matrix3x2.CreateScale(MathF.Pow(2, MathF.Round(MathF.Log2(scale) * 2) / 2));
    }
}
