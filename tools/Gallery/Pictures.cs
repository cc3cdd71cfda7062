/*
 * Computes small sprites pixel by pixel when the class is first used, so that no picture files are
 * needed. Draw turns a list of shapes into a colour for each point, and Paint evaluates such a
 * function over a texture.
 */
namespace Gallery;

/// <summary>Simple stand-ins for the games' pictures: a few round shapes in ink.</summary>
static class Pictures
{
    /// <summary>An ellipse, or a box with round corners, in pixels from the bottom left.</summary>
    readonly record struct Shape(float X, float Y, float HalfWidth, float HalfHeight, float Round, string Color)
    {
        /// <summary>Below 0 inside.</summary>
        public float Distance(Vector2 at)
        {
            // Measures from a box smaller by Round on each side, then takes Round off again, which
            // rounds the corners. For the tree's trunk, a point 12 right of its centre gives off.X
            // = 12 - 8 + 4 = 8, and 8 - 4 = 4 pixels outside.
            Vector2 off = Vector2.Abs(at - new Vector2(X, Y)) - new Vector2(HalfWidth, HalfHeight) + new Vector2(Round);
            return Vector2.Max(off, Vector2.Zero).Length() + MathF.Min(MathF.Max(off.X, off.Y), 0) - Round;
        }
    }

    /// <summary>
    /// Must stay above the sprites: static fields are set in the order of the text, and Draw reads
    /// this colour while they are made.
    /// </summary>
    static readonly Color ink = Color.Parse("#1a1417");

    public static readonly Sprite White = Paint(1, 1, _ => Color.White);

    public static readonly Sprite Tree = Draw(110, 170,
        new(55, 30, 8, 30, 4, "#7a5234"), new(55, 105, 46, 42, 36, "#4f8a3c"), new(44, 122, 26, 22, 20, "#65a34c"));

    public static readonly Sprite Tower = Draw(110, 190,
        new(55, 16, 44, 12, 6, "#857e78"), new(55, 80, 34, 66, 6, "#f4ead0"), new(66, 80, 22, 62, 4, "#dccfae"),
        new(55, 150, 44, 16, 5, "#a8683a"), new(55, 178, 14, 14, 14, "#d5453a"), new(55, 62, 10, 18, 9, "#4d3326"));

    public static readonly Sprite Soldier = Draw(80, 100,
        new(28, 12, 9, 10, 5, "#4d3326"), new(50, 12, 9, 10, 5, "#4d3326"), new(39, 36, 22, 22, 12, "#6a8cab"),
        new(39, 70, 20, 19, 18, "#f0c39a"), new(39, 82, 22, 11, 9, "#9aa7b5"), new(58, 36, 15, 15, 15, "#a8683a"), new(58, 36, 5, 5, 5, "#e9b23f"));

    /// <summary>A spot of light.</summary>
    public static readonly Sprite Glow = Paint(128, 128, at =>
    {
        // Capped at 1, because the square would make the corners bright again. Halfway out the
        // alpha is 0.75 squared, about 0.56.
        float away = MathF.Min(1, Vector2.Distance(at, new Vector2(64)) / 64);
        return new Color(1, 1, 1, MathF.Pow(1 - away * away, 2));
    });

    /// <summary>Held in the middle of its lower edge; 100 pixels are a cell.</summary>
    static Sprite Draw(int width, int height, params Shape[] shapes) => Paint(width, height, at =>
    {
        Color color = Color.Clear;
        // The outer contour comes first, 3.2 pixels wide round all shapes together, so the shapes
        // then paint over whatever of it lies inside them.
        if (shapes.Any(shape => shape.Distance(at) < 3.2f)) color = ink;
        foreach (Shape shape in shapes)
        {
            float distance = shape.Distance(at);
            // Later shapes cover earlier ones. A distance of -1 gives the shape's colour, 1 its
            // ink edge, and 2 leaves what is already there.
            if (distance < 1.5f) color = distance < 0 ? Color.Parse(shape.Color) : ink;
        }
        return color;
    });

    public static Sprite Paint(int width, int height, Func<Vector2, Color> color)
    {
        var texture = new Texture(width, height);
        texture.Write([.. Enumerable.Range(0, width * height).Select(i => color(new Vector2(i % width + 0.5f, i / width + 0.5f)))]);
        // The single white pixel becomes one unit wide, so its scale is its size; the 110 pixels
        // of the tree become 1.1 units.
        return new Sprite(texture, new Rect(0, 0, width, height), new Vector2(0.5f, 0), perUnit: width == 1 ? 1 : 100);
    }
}
