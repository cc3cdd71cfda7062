namespace Atelier;

/// <summary>
/// One thing put together from inked shapes, back to front, and painted in two passes: first every contour in thick ink, then every
/// colour with a thin line. What remains of the first pass is one heavy contour round the whole thing, whatever it is made of.
/// </summary>
/// <param name="outer">Units that the heavy contour reaches out of the thing; 0: every part has its own line alone.</param>
/// <param name="inner">Width of the line round each part.</param>
public sealed class Cutout(float outer, float inner)
{
    /// <param name="Contour">Where the heavy contour runs; null: it has none.</param>
    sealed record Part(Shape? Contour, Action<SKCanvas> Paint);

    readonly List<Part> parts = [];
    SKMatrix place = SKMatrix.Identity;

    public SKColor Ink = Palette.Ink;

    /// <summary>Where the light falls to: one of the two of <see cref="Relief"/>.</summary>
    public SKPoint Fall = Relief.FromUpperLeft;

    /// <summary>For the interface: every part has its own heavy line, and the light comes straight from above.</summary>
    public static Cutout OfPlates(float line = 5) => new(0, line) { Fall = Relief.FromAbove };

    /// <summary>A body: see <see cref="Relief.Body"/>. One colour instead of a material gives a flat one.</summary>
    /// <param name="line">Another width for the line round it; 0: none.</param>
    /// <param name="inside">Paints on the body and never beyond it.</param>
    public void Add(Shape shape, Tone tone, float light = 0, float shade = 0, float? line = null, Action<SKCanvas>? inside = null)
    {
        uint seed = NextSeed;
        SKMatrix here = place;
        Shape drawn = Atelier.Ink.ByHand(shape.Placed(here), seed);
        float size = Size(here);
        parts.Add(new Part(drawn, canvas =>
        {
            canvas.Body(drawn, tone, light * size, shade * size, Fall);
            if (inside != null) canvas.Within(drawn, within => Paint(within, here, inside));
            if (line != 0) canvas.Stroke(drawn, Ink, line ?? inner, seed + 1);
        }));
    }

    /// <summary>Colour without any ink.</summary>
    public void AddSpot(Shape shape, SKColor color)
    {
        Shape placed = shape.Placed(place);
        parts.Add(new Part(null, canvas => canvas.Fill(placed, color)));
    }

    /// <summary>A brush line: a stalk, a rope, a fold.</summary>
    /// <param name="taper">How much of its width the ends lose, 0 to 1.</param>
    public void AddLine(Shape line, float width, SKColor? color = null, float taper = 0)
    {
        uint seed = NextSeed;
        Shape placed = line.Placed(place);
        float size = Size(place);
        parts.Add(new Part(null, canvas => canvas.Stroke(placed, color ?? Ink, width * size, seed, taper)));
    }

    /// <summary>The hard black shadow straight below a plate or a button; the plate itself comes after it.</summary>
    public void AddShadow(Shape shape, float depth) => AddDetail(canvas =>
    {
        for (float down = depth; down > 0; down -= 2)
        {
            Shape lower = shape.Move(0, down);
            canvas.Fill(lower, Ink);
            canvas.Pen(lower, Ink, inner);
        }
    });

    /// <summary>Free painting over what is there so far: eyes, glows, dust.</summary>
    public void AddDetail(Action<SKCanvas> paint)
    {
        SKMatrix here = place;
        parts.Add(new Part(null, canvas => Paint(canvas, here, paint)));
    }

    /// <summary>Whatever <paramref name="add"/> adds round (0, 0) lands at another place.</summary>
    /// <param name="turn">Degrees, clockwise.</param>
    public void At(float x, float y, Action add, float turn = 0, float scale = 1) =>
        At(SKMatrix.CreateTranslation(x, y)
            .PreConcat(SKMatrix.CreateRotationDegrees(turn)).PreConcat(SKMatrix.CreateScale(scale, scale)), add);

    /// <summary>The same, left and right exchanged.</summary>
    public void Mirrored(Action add, float x = 0) => At(new SKMatrix(-1, 0, x, 0, 1, 0, 0, 0, 1), add);

    /// <summary>Once on the left, and once more on the right of something that is so wide.</summary>
    public void OnBothSides(float width, Action add)
    {
        add();
        Mirrored(add, width);
    }

    public void At(SKMatrix within, Action add)
    {
        SKMatrix before = place;
        place = place.PreConcat(within);
        add();
        place = before;
    }

    /// <summary>The contours of all parts that have a heavy one.</summary>
    public IEnumerable<Shape> Contours => parts.Select(part => part.Contour).OfType<Shape>();

    public void Paint(SKCanvas canvas)
    {
        uint seed = 31;
        foreach (Part part in parts)
        {
            if (part.Contour == null || outer <= 0) continue;
            canvas.Stroke(part.Contour, Ink, outer * 2, seed);
            // Once more, a little away from the light, where a contour is heavier.
            canvas.Stroke(part.Contour.Move(outer * 0.22f, outer * 0.38f), Ink, outer * 2, seed);
            seed += 5;
        }
        foreach (Part part in parts) part.Paint(canvas);
    }

    /// <summary>Each part trembles in its own way, the same in every frame of an animation.</summary>
    uint NextSeed => (uint)parts.Count * 7 + 17;

    static void Paint(SKCanvas canvas, in SKMatrix place, Action<SKCanvas> paint)
    {
        canvas.Save();
        canvas.Concat(place);
        paint(canvas);
        canvas.Restore();
    }

    static float Size(in SKMatrix place) => MathF.Sqrt(MathF.Abs(place.ScaleX * place.ScaleY - place.SkewX * place.SkewY));
}
