using SkiaSharp;

namespace Engine;

/// <summary>
/// Pixels that are painted for one place and shown at others too: a little soft while they move, exact soon after they have come to rest.
/// So motion paints nothing anew.
/// </summary>
abstract class Print
{
    /// <summary>Frames without motion. With fewer, what moves at a low rate would be painted anew between two of its steps.</summary>
    const int Rest = 5;

    static readonly List<Print> all = [];
    static readonly SKPaint paint = new();
    static readonly SKSamplingOptions exact = SKSamplingOptions.Default, smooth = new(SKFilterMode.Linear);

    Matrix3x2 last;
    int still;
    bool used;

    /// <summary>From the element's own space to the pixels as they were painted.</summary>
    protected Matrix3x2 Place { get; private set; }

    /// <summary>The part of them that is kept.</summary>
    protected SKRectI Area { get; private set; }

    /// <summary>Whether it has moved lately.</summary>
    protected bool Moves => still < Rest;

    /// <summary>Gives back the memory of all that was not shown since the last call.</summary>
    public static void ReleaseUnused()
    {
        for (int i = all.Count - 1; i >= 0; i--)
        {
            bool goesOn = all[i].used;
            all[i].used = false;
            if (!goesOn) Release(i);
        }
    }

    public static void ReleaseAll()
    {
        for (int i = all.Count - 1; i >= 0; i--) Release(i);
    }

    /// <summary>All pixels that it touches at this place.</summary>
    public SKRectI AreaAt(in Matrix3x2 place) => AreaAt(place, Area);

    protected SKRectI AreaAt(in Matrix3x2 place, SKRectI part) =>
        Element.Outwards(Element.RectOf(Way(place), new Rect(part.Left, part.Top, part.Width, part.Height)));

    public void Draw(SKCanvas canvas, in Matrix3x2 place, float opacity)
    {
        // None of it is in sight, only other parts of the same element are.
        if (!HasPixels) return;
        paint.Color = SKColors.White.WithAlpha(BoxPainter.Byte(opacity));
        canvas.Save();
        canvas.Concat(Look.Matrix(Way(place)));
        Draw(canvas, IsExact(place) ? exact : smooth, paint);
        canvas.Restore();
    }

    /// <summary>Draws the pixels where they were painted.</summary>
    protected abstract void Draw(SKCanvas canvas, SKSamplingOptions sampling, SKPaint paint);

    protected abstract bool HasPixels { get; }

    protected abstract void Release();

    /// <summary>To be asked in every frame that shows it. True: the pixels are missing, or no longer good enough for this place.</summary>
    protected bool Follow(in Matrix3x2 place)
    {
        still = HasPixels && place == last ? still + 1 : 0;
        last = place;
        used = true;
        return !HasPixels || !IsExact(place) && !(Moves && IsLike(place));
    }

    /// <summary>The pixels are about to be painted.</summary>
    protected void Begin(in Matrix3x2 place, SKRectI area)
    {
        if (!HasPixels) all.Add(this);
        Place = place;
        Area = area;
    }

    static void Release(int index)
    {
        all[index].Release();
        all.RemoveAt(index);
    }

    /// <summary>Moved by whole pixels, if at all.</summary>
    bool IsExact(in Matrix3x2 place)
    {
        Vector2 way = place.Translation - Place.Translation;
        return HasShapeOf(place) && Vector2.Distance(way, Vector2.Round(way)) < 0.01f;
    }

    /// <summary>Neither much larger nor much smaller.</summary>
    bool IsLike(in Matrix3x2 place) => MathF.Abs(place.GetDeterminant() / Place.GetDeterminant()) is > 0.6f and < 1.6f;

    bool HasShapeOf(in Matrix3x2 place) => place with { Translation = Place.Translation } == Place;

    /// <summary>From the pixels as they were painted to those of another place.</summary>
    Matrix3x2 Way(in Matrix3x2 place)
    {
        if (HasShapeOf(place)) return Matrix3x2.CreateTranslation(place.Translation - Place.Translation);
        return Matrix3x2.Invert(Place, out Matrix3x2 back) ? back * place : default;
    }
}
