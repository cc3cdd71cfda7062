using System.Numerics;

namespace Atelier;

/// <summary>
/// A piece of ground that solid things stand on, in the one perspective of all architecture: heights 1:1, depth x 0.55, no vanishing
/// point. x to the right, y up, z away from the viewer, in hundredths of a cell. Tops are light, fronts have their own colour, right sides
/// are dark. Everything lands in the cut-out, so whatever stands behind has to come first.
/// </summary>
/// <param name="x">Where the ground's origin lies in the picture; likewise <paramref name="y"/>.</param>
/// <param name="yaw">Degrees that the things are turned: free-standing ones by -25, what follows the board's grid not at all.</param>
public sealed partial class Site(Cutout cutout, float x, float y, float yaw = 0)
{
    const float Depth = 0.55f;

    static readonly Vector3 sun = Vector3.Normalize(new(-0.50f, 0.78f, -0.42f));
    static readonly Vector3 right = Vector3.UnitX, up = Vector3.UnitY, away = Vector3.UnitZ;

    readonly float sin = MathF.Sin(yaw * MathF.PI / 180), cos = MathF.Cos(yaw * MathF.PI / 180);

    /// <summary>A place on the site as a point of the picture.</summary>
    public SKPoint At(float right, float up, float away) =>
        new(x + right * cos - away * sin, y - up - (right * sin + away * cos) * Depth);

    SKPoint At(Vector3 place) => At(place.X, place.Y, place.Z);

    /// <summary>A flat face; drawn only if it looks at the viewer.</summary>
    /// <param name="corner">The lower left one, as one looks at it.</param>
    /// <param name="across">A unit vector along its foot; <paramref name="rise"/> the one up its side.</param>
    /// <param name="shape">In the face's own units, y upwards from the corner.</param>
    /// <param name="inside">Paints in the same units.</param>
    public void Face(Vector3 corner, Vector3 across, Vector3 rise, Shape shape, Tone tone, Action<SKCanvas>? inside = null)
    {
        SKPoint origin = At(corner), a = At(corner + across), b = At(corner + rise);
        SKMatrix onFace = new(a.X - origin.X, b.X - origin.X, origin.X, a.Y - origin.Y, b.Y - origin.Y, origin.Y, 0, 0, 1);
        // Seen from behind, left and right are exchanged.
        if (onFace.ScaleX * onFace.ScaleY - onFace.SkewX * onFace.SkewY > -0.001f) return;
        cutout.Add(shape.Placed(onFace), Lit(tone, Vector3.Cross(rise, across)), inside: inside == null ? null : canvas =>
        {
            canvas.Concat(onFace);
            inside(canvas);
        });
    }

    /// <summary>Stands on the middle of its foot.</summary>
    public void Box(float x, float y, float z, float width, float height, float depth, Tone tone,
        Action<SKCanvas>? front = null, Action<SKCanvas>? top = null, Action<SKCanvas>? side = null)
    {
        float left = x - width / 2, end = x + width / 2, near = z - depth / 2, far = z + depth / 2;
        Shape broad = Shape.Box(0, 0, width, height), narrow = Shape.Box(0, 0, depth, height);
        Face(new(end, y, far), -right, up, broad, tone, side);
        Face(new(left, y, far), -away, up, narrow, tone, side);
        Face(new(end, y, near), away, up, narrow, tone, side);
        Face(new(left, y, near), right, up, broad, tone, front);
        Face(new(left, y + height, near), right, away, Shape.Box(0, 0, width, depth), tone, top);
    }

    /// <summary>Upright and round; the light leaves a stripe on its left, the right side is dark.</summary>
    /// <param name="foot">Radius at the bottom; <paramref name="rim"/> at the top.</param>
    /// <param name="lid">Of what is seen from above; null: nothing is, because something stands on it.</param>
    /// <param name="inside">Paints on its side, in the picture's units.</param>
    public void Drum(float x, float y, float z, float foot, float rim, float height, Tone tone, SKColor? lid = null,
        Action<SKCanvas>? inside = null, Action<SKCanvas>? onLid = null)
    {
        float middle = At(x, y, z).X, low = At(x, y, z).Y + foot, high = At(x, y + height, z).Y - rim;
        SKPoint[] edge = Hoop(x, y + height, z, rim, lid == null ? 180 : -180, 0).Points;
        Shape side = new([.. Hoop(x, y, z, foot).Points, .. edge]);
        cutout.Add(side, tone.Base, inside: canvas =>
        {
            canvas.Fill(Stripe(0.42f, 1.2f), tone.Dark);
            canvas.Fill(Stripe(-0.82f, -0.52f), tone.Light);
            inside?.Invoke(canvas);
        });
        if (lid is { } color) cutout.Add(Shape.Oval(middle, At(x, y + height, z).Y, rim, rim * Depth), color, inside: onLid);

        // From a share of the radius to another one.
        Shape Stripe(float from, float to) =>
            Shape.Poly(middle + foot * from, low, middle + rim * from, high, middle + rim * to, high, middle + foot * to, low);
    }

    /// <summary>The line round a drum at some height: courses, hoops, bands. Degrees run clockwise from its right end.</summary>
    public Shape Hoop(float x, float y, float z, float radius, float from = 0, float to = 180)
    {
        SKPoint middle = At(x, y, z);
        return Shape.Arc(middle.X, middle.Y, radius, radius * Depth, from, to);
    }

    /// <summary>
    /// The shade under a rectangular foot: a little wider, and pushed away from the light. It is painted before the cut-out.
    /// </summary>
    public void Shadow(SKCanvas canvas, float x, float z, float width, float depth, float wider = 5, float push = 9)
    {
        float left = x - width / 2 - wider, end = x + width / 2 + wider, near = z - depth / 2 - wider, far = z + depth / 2 + wider;
        Shape foot = new([At(left, 0, near), At(end, 0, near), At(end, 0, far), At(left, 0, far)]);
        canvas.Fill(foot.And(foot.Move(push, 2)), Palette.Shadow);
    }

    SKColor Lit(Tone tone, Vector3 normal)
    {
        Vector3 turned = new(normal.X * cos - normal.Z * sin, normal.Y, normal.X * sin + normal.Z * cos);
        float light = Vector3.Dot(Vector3.Normalize(turned), sun);
        return light > 0.72f ? tone.Light : light > 0.05f ? tone.Base : tone.Dark;
    }
}
