namespace Atelier;

/// <summary>Bodies out of flat colours: a hard-edged light on the side that faces the sun, a hard-edged shade on the other.</summary>
public static class Relief
{
    /// <summary>Where the light falls to: things of the world are lit from the upper left, the interface from straight above.</summary>
    public static readonly SKPoint FromUpperLeft = new(0.75f, 0.66f), FromAbove = new(0, 1);

    /// <param name="light">How many units wide the light is; likewise the shade.</param>
    /// <param name="fall">One of the two directions above.</param>
    public static void Body(this SKCanvas canvas, Shape shape, Tone tone, float light, float shade, SKPoint fall)
    {
        canvas.Within(shape, inside =>
        {
            inside.DrawColor(tone.Base);
            if (light > 0) PaintBeside(inside, shape.Move(fall.X * light, fall.Y * light), tone.Light);
            if (shade > 0) PaintBeside(inside, shape.Move(-fall.X * shade, -fall.Y * shade), tone.Dark);
        });
    }

    /// <summary>Where the body shows beside its own moved outline, it faces the light or turns away from it.</summary>
    static void PaintBeside(SKCanvas canvas, Shape moved, SKColor color) => canvas.Outside(moved, outside => outside.DrawColor(color));
}
