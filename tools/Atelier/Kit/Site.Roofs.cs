/*
 * Works out each pitched slope and gable in site coordinates and passes it to Face, which drops
 * those turned from the viewer and picks light or shade from the direction. Parts go into the
 * cut-out from back to front, so reordering the calls would let hidden slopes cover near ones.
 * Cone skips Face and paints in picture points. Only the two ridge roofs add eaves; the others
 * fill exactly the size given.
 */
using System.Numerics;

namespace Atelier;

// Roofs: they stick out beyond the walls by their eaves.
public sealed partial class Site
{
    /// <summary>Two slopes whose ridge runs from left to right.</summary>
    public void RidgeAcross(float x, float y, float z, float width, float height, float depth, Tone roof, Tone wall, float eave = 4)
    {
        float half = depth / 2, left = x - width / 2, end = x + width / 2, drop = eave * height / half;
        // The eave continues the slope's own pitch, so the ridge stays at y + height. With depth
        // 40, height 15 and eave 4, half is 20, drop 3 and slope 25 * 1.2 = 30, which climbs 18
        // from y - 3 to y + 15. Depth must be above 0.
        float slope = MathF.Sqrt(height * height + half * half) * (1 + eave / half), length = width + 2 * eave;
        Shape gable = Shape.Poly(0, 0, depth, 0, half, height), tiled = Shape.Box(0, 0, length, slope);
        Action<SKCanvas> tiles = canvas => Surface.Tiles(canvas, length, slope, roof);
        // The far slope; unturned, it shows only where height is below 0.55 of half.
        Face(new(end + eave, y - drop, z + half + eave), -right, Vector3.Normalize(new(0, height, -half)), tiled, roof, tiles);
        Face(new(end, y, z - half), away, up, gable, wall);
        Face(new(left, y, z + half), -away, up, gable, wall);
        // The slope towards the viewer would be light too, and nothing would be left for its ridges.
        Face(new(left - eave, y - drop, z - half - eave), right, Vector3.Normalize(new(0, height, half)), tiled, roof.Base, tiles);
    }

    /// <summary>Two slopes whose ridge runs away from the viewer, over a pediment.</summary>
    public void RidgeAway(float x, float y, float z, float width, float height, float depth, Tone roof, Tone wall, float eave = 4,
        Action<SKCanvas>? pediment = null)
    {
        float half = width / 2, left = x - half, end = x + half, near = z - depth / 2, far = z + depth / 2, drop = eave * height / half;
        // One eave, not two: the roof overhangs the pediment but ends flush at the far side.
        float slope = MathF.Sqrt(height * height + half * half) * (1 + eave / half), length = depth + eave;
        Shape tiled = Shape.Box(0, 0, length, slope);
        Action<SKCanvas> tiles = canvas => Surface.Tiles(canvas, length, slope, roof, depth > 100 ? 15 : 11.5f);
        Face(new(left, y, near), right, up, Shape.Poly(0, 0, width, 0, half, height), wall, pediment);
        Face(new(left - eave, y - drop, far), -away, Vector3.Normalize(new(half, height, 0)), tiled, roof.Light, tiles);
        Face(new(end + eave, y - drop, near - eave), away, Vector3.Normalize(new(-half, height, 0)), tiled, roof.Base, tiles);
    }

    /// <summary>Four slopes that meet in a point: hip roofs, spires.</summary>
    /// <param name="inside">Gets the width and the length of the slope.</param>
    public void Pyramid(
        float x, float y, float z, float width, float height, float depth, Tone tone, Action<SKCanvas, float, float>? inside = null)
    {
        Vector3 top = new(x, y + height, z);
        float left = x - width / 2, end = x + width / 2, near = z - depth / 2, far = z + depth / 2;
        // Each foot runs from left to right as seen from outside; swapped ends would make Face
        // drop the slope.
        Slope(new(end, y, far), new(left, y, far));
        Slope(new(left, y, far), new(left, y, near));
        Slope(new(end, y, near), new(end, y, far));
        Slope(new(left, y, near), new(end, y, near));

        void Slope(Vector3 from, Vector3 to)
        {
            float foot = Vector3.Distance(from, to), length = Vector3.Distance(top, (from + to) / 2);
            Face(from, (to - from) / foot, (top - (from + to) / 2) / length, Shape.Poly(0, 0, foot, 0, foot / 2, length), tone,
                inside == null ? null : canvas => inside(canvas, foot, length));
        }
    }

    /// <summary>A round, pointed roof.</summary>
    public void Cone(float x, float y, float z, float radius, float height, Tone tone)
    {
        // Only the near half of the rim, from right to left: 22 points, so last is 21.
        SKPoint[] rim = Hoop(x, y, z, radius).Points;
        SKPoint top = At(x, y + height, z);
        int last = rim.Length - 1;
        cutout.Add(new Shape([.. rim, top]), tone.Base, inside: canvas =>
        {
            // Points 0 to 7, the right 60 degrees, are dark; the light wedge spans points 14 to
            // 18.
            canvas.Fill(new Shape([.. rim[..(last / 3 + 1)], top]), tone.Dark);
            canvas.Fill(new Shape([rim[last * 7 / 10], rim[last * 9 / 10], top]), tone.Light);
            for (int i = 2; i < last; i += 3)
                canvas.Pen(new Shape([rim[i], Shape.Between(rim[i], top, 0.86f)], closed: false), tone.Dark, 1.3f);
        });
    }
}
