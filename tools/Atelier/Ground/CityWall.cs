using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// A city's wall, cell by cell: its ground plan, lifted. It reaches out of the picture on the sides where the next cell goes on with it.
/// </summary>
sealed class CityWall(Sides joined)
{
    const float Half = 23, Height = 32;

    /// <summary>Of the wooden way between the merlons. Where the wall runs up the board, they leave less of it to be seen.</summary>
    const float HalfWalk = 11, HalfSteepWalk = 6.5f;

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
        var cutout = new Cutout(3.2f, 1.5f);
        cutout.Add(plan.And(top), stone.Base, inside: PaintFronts);
        cutout.Add(top, Palette.Stone.Base);
        cutout.Add(joined.Plan(HalfSteepWalk, Arm, HalfWalk).Move(0, Middle - Height), Palette.Wood.Base, inside: PaintWalk);
        foreach (SKPoint place in Merlons().Distinct().OrderBy(place => place.Y)) AddMerlon(cutout, place);
        cutout.Paint(canvas);
    }

    void PaintFronts(SKCanvas canvas)
    {
        canvas.At(-50, Middle + Half - Height, front => Surface.Courses(front, 100, Height, stone.Dark, 10, 20, 9, -0.1f));
        if (!joined.South && !joined.East) canvas.Fill(Box(Half - 7, Middle - Half, 7, 2 * Half), stone.Dark);
    }

    /// <summary>Boards, laid across the way.</summary>
    void PaintWalk(SKCanvas canvas)
    {
        const float board = 100 / 6f;
        for (int i = -5; i < 6; i++)
        {
            float at = i * board, level = Middle - Height;
            if (joined.East || joined.West) canvas.Pen(Line(at, level - HalfWalk, at, level + HalfWalk), Palette.Wood.Dark, 1.4f);
            if (MathF.Abs(at) > HalfWalk) canvas.Pen(Line(-HalfSteepWalk, level + at, HalfSteepWalk, level + at), Palette.Wood.Dark, 1.4f);
        }
    }

    /// <summary>Three to a cell along every open edge. Those on the border of two cells are painted by both.</summary>
    IEnumerable<SKPoint> Merlons()
    {
        foreach (float along in new[] { -50, -16.7f, 16.7f, 50 })
        {
            bool isOnArm = MathF.Abs(along) > Half;
            if (!isOnArm || (along < 0 ? joined.West : joined.East))
            {
                if (!joined.North || isOnArm) yield return new(along, Middle - Half - Height + 5);
                if (!joined.South || isOnArm) yield return new(along, Middle + Half - Height - 6);
            }
            if (!isOnArm || (along < 0 ? joined.North : joined.South))
            {
                if (!joined.West || isOnArm) yield return new(7 - Half, Middle + along - Height);
                if (!joined.East || isOnArm) yield return new(Half - 7, Middle + along - Height);
            }
        }
    }

    static void AddMerlon(Cutout cutout, SKPoint place)
    {
        cutout.Add(Box(place.X - 8, place.Y - 13, 16, 7), stone.Light);
        cutout.Add(Box(place.X - 8, place.Y - 6, 16, 12), stone.Base);
    }
}
