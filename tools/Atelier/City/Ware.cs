using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// What plates of the smaller games are made of: slabs with a thick black edge below, wells sunk into them, a clay band with the key.
/// </summary>
static class Ware
{
    public static readonly Tone Parchment = new(0xFFFBEE, 0xF6EBD2, 0xD8C29A);
    public static readonly Tone Clay = new(0xDD7C50, 0xBC5A34, 0x8A3B24);
    public static readonly Tone Glaze = new(0x5E3A30, 0x432822, 0x2A1815);
    public static readonly Tone Sand = new(0xF5E2BA, 0xE8CE9B, 0xC7A468);
    public static readonly Tone Wine = new(0xA8413A, 0x7C2428, 0x541820);
    public static readonly Tone Azure = new(0x7FB4E6, 0x3F7FC4, 0x27528F);

    /// <summary>All that lies on it shares one contour.</summary>
    public static Action<SKCanvas> Plate(Action<Cutout> add, float outer, float inner) => canvas =>
    {
        Cutout plate = new(outer, inner) { Fall = Relief.FromAbove };
        add(plate);
        plate.Paint(canvas);
    };

    /// <param name="drop">How thick its edge is.</param>
    public static void Slab(Cutout plate, Shape shape, Tone tone, float drop = 5, float shade = 4, float light = 2.4f,
        Action<SKCanvas>? inside = null)
    {
        if (drop > 0) plate.Add(shape.Move(0, drop), Palette.Ink, line: 0);
        plate.Add(shape, tone, light, shade, inside: inside);
    }

    /// <summary>A sunk field in one flat colour, so that text is easy to read; its upper edge casts a shadow.</summary>
    public static void Well(Cutout plate, Shape shape, SKColor color, float depth = 4) => plate.AddDetail(canvas =>
    {
        canvas.Within(shape, inside =>
        {
            inside.DrawColor(Palette.Ink);
            inside.Fill(shape.Move(0, depth), color);
        });
        canvas.Stroke(shape, Palette.Ink, 2.4f);
    });

    /// <summary>The mark of the city game, at the foot of every frame.</summary>
    public static void Band(Cutout plate, float x, float y, float width, float height)
    {
        float step = height / 11;
        int cells = (int)((width - 10) / (8 * step));
        plate.Add(Box(x, y, width, height), Clay, line: 2, inside: canvas =>
            Meander.Paint(canvas, x + (width - cells * 8 * step) / 2, y + 2 * step, step, cells, Parchment.Base));
    }

    public static void Coin(Cutout plate, float x, float y, float radius) => Ornament.Coin(plate, x, y, radius, radius, 2);
}
