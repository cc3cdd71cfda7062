using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// A city's wall, cell by cell: its ground plan, lifted. It reaches out of the picture on the sides where the next cell goes on with it.
/// </summary>
sealed class CityWall(Sides joined)
{
    const float Half = 23, Height = 32;

    /// <summary>Half the width of the paved way between the battlements.</summary>
    const float HalfWalk = 11;

    /// <summary>
    /// From one merlon to the next where the wall runs up the board. Closer together, they would look like the holes in a film.
    /// </summary>
    const float SteepPitch = 50;

    /// <summary>The middle of the cell; y = 0 is its lower edge.</summary>
    const float Middle = -50;

    /// <summary>Far enough for the contour at the end of an arm to lie outside.</summary>
    const float Arm = 92;

    static readonly SKRect box = new(-50, -132, 50, 0);
    static readonly Tone stone = Palette.Plaster;

    public static IEnumerable<Picture> All => Sides.All.Select(Of);

    static Picture Of(Sides joined) =>
        Picture.OfThing($"VessarkQVArt/Terrain/Wall/wall_{joined}", box, new CityWall(joined).Paint) with { Bleeds = true };

    void Paint(SKCanvas canvas)
    {
        Shape plan = joined.Plan(Half, Arm).Move(0, Middle), top = plan.Move(0, -Height);
        canvas.Fill(plan.Move(7, 3), Palette.Shadow);
        Cutout cutout = new(3.2f, 1.5f);
        cutout.Add(plan.And(top), stone.Base, inside: PaintFronts);
        cutout.Add(top, stone.Base);
        cutout.Add(joined.Plan(HalfWalk, Arm).Move(0, Middle - Height), Palette.Stone.Base, inside: PaintWalk);
        foreach (SKPoint place in Merlons().Distinct().OrderBy(place => place.Y)) AddMerlon(cutout, place);
        foreach (SKPoint place in SteepMerlons()) AddSteepMerlon(cutout, place);
        cutout.Paint(canvas);
    }

    void PaintFronts(SKCanvas canvas)
    {
        canvas.At(-50, Middle + Half - Height, front => Surface.Courses(front, 100, Height, stone.Dark, 10, 20, 9, -0.1f));
        if (!joined.South && !joined.East) canvas.Fill(Box(Half - 7, Middle - Half, 7, 2 * Half), stone.Dark);
    }

    /// <summary>The battlement on the left keeps the sun off, and here and there a joint shows.</summary>
    void PaintWalk(SKCanvas canvas)
    {
        float level = Middle - Height;
        if (joined.North || joined.South)
        {
            float top = joined.North ? -Arm : -HalfWalk, bottom = joined.South ? Arm : HalfWalk;
            canvas.Fill(Box(-HalfWalk, level + top, 5, bottom - top), Palette.Stone.Dark.WithAlpha(110));
        }
        foreach (float at in new[] { -75f, -25, 25, 75 })
        {
            if (joined.East || joined.West) canvas.Pen(Line(at, level - HalfWalk, at, level + HalfWalk), Palette.Stone.Dark, 1.5f);
            if (joined.North || joined.South) canvas.Pen(Line(-HalfWalk, level + at, HalfWalk, level + at), Palette.Stone.Dark, 1.5f);
        }
    }

    /// <summary>
    /// Three to a cell along every open edge that runs across the board. Those on the border of two cells are painted by both.
    /// </summary>
    IEnumerable<SKPoint> Merlons()
    {
        foreach (float along in new[] { -50, -16.7f, 16.7f, 50 })
        {
            bool isOnArm = MathF.Abs(along) > Half;
            if (isOnArm && !(along < 0 ? joined.West : joined.East)) continue;
            if (!joined.North || isOnArm) yield return new(along, Middle - Half - Height + 5);
            if (!joined.South || isOnArm) yield return new(along, Middle + Half - Height - 6);
        }
    }

    /// <summary>The middles of those on the sides of a wall that runs up the board.</summary>
    IEnumerable<SKPoint> SteepMerlons()
    {
        for (float along = -1.5f * SteepPitch; along < 100; along += SteepPitch)
        {
            if (!(along < 0 ? joined.North : joined.South)) continue;
            yield return new(6 - Half, Middle - Height + along);
            yield return new(Half - 6, Middle - Height + along);
        }
    }

    static void AddMerlon(Cutout cutout, SKPoint place)
    {
        cutout.Add(Box(place.X - 8, place.Y - 13, 16, 7), stone.Light);
        cutout.Add(Box(place.X - 8, place.Y - 6, 16, 12), stone.Base);
    }

    /// <summary>Seen along the wall it is long, and shows its short side.</summary>
    static void AddSteepMerlon(Cutout cutout, SKPoint place)
    {
        cutout.Add(Box(place.X - 6, place.Y - 20, 12, 28), stone.Light);
        cutout.Add(Box(place.X - 6, place.Y + 8, 12, 8), Palette.Stone.Base);
    }
}
