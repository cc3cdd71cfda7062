using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// Small things on the ground, without ink. A tile is 100 units wide; whatever lies on it stays 12 away from the border, because the next
/// tile knows nothing of it. Of each list all tiles are equally frequent: the empty ones make the others rare.
/// </summary>
sealed class Litter(SKCanvas canvas, SKColor ground)
{
    readonly SKColor dark = ground.Times(0.9f), light = ground.Times(1.07f);

    public static readonly Action<Litter>[] OnGrass =
    [
        _ => { },
        litter =>
        {
            litter.DarkTuft(67, 22);
            litter.DarkTuft(36, 68);
            litter.LightTuft(22, 30);
        },
        litter =>
        {
            litter.DarkTuft(30, 34);
            litter.Flower(66, 62, 0xE8B7A0, 0xC9785E);
            litter.Flower(74, 56, 0xE8B7A0, 0xC9785E);
        },
        litter =>
        {
            litter.DarkTuft(64, 40);
            foreach ((int x, int y) in new[] { (34, 30), (42, 37), (30, 41) }) litter.Flower(x, y, 0xF3ECD2, 0xF1C232);
        },
        litter =>
        {
            litter.Patch(Blob(24, 54, 36, 38, 60, 34, 78, 46, 74, 62, 52, 70, 32, 68));
            litter.DarkTuft(58, 56);
        },
        litter =>
        {
            litter.DarkTuft(56, 20);
            litter.LightTuft(70, 24);
        },
        _ => { },
        litter => litter.LightTuft(44, 74),
        litter =>
        {
            litter.DarkTuft(76, 70);
            litter.LightTuft(28, 58);
        },
    ];

    public static readonly Action<Litter>[] OnDirt =
    [
        litter => litter.Pebble(36, 54, 2.8f),
        litter =>
        {
            litter.Pebble(24, 24, 2.4f);
            litter.Pebble(62, 30, 3);
            litter.Pebble(76, 28, 2.2f);
        },
        litter => litter.Pebble(58, 72, 3.2f),
        litter =>
        {
            litter.Pebble(72, 40, 3);
            litter.Pebble(44, 78, 2.4f);
        },
    ];

    public static readonly Action<Litter>[] OnSand =
    [
        _ => { },
        litter => litter.Pebble(62, 36, 2.8f),
        litter =>
        {
            litter.Pebble(28, 60, 3);
            litter.Pebble(36, 64, 2);
        },
    ];

    public static readonly Action<Litter>[] OnPaving =
    [
        _ => { },
        _ => { },
        litter => litter.Crack(Line(38, 30, 44, 37, 42, 45, 47, 52)),
        litter => litter.Pebble(66, 62, 2.2f),
    ];

    public static readonly Action<Litter>[] OnSlabs =
    [
        _ => { },
        _ => { },
        litter => litter.Crack(Line(54, 26, 60, 33, 58, 40, 64, 49)),
    ];

    public static readonly Action<Litter>[] OnGravel =
    [
        _ => { },
        litter => litter.Pebble(58, 40, 3.4f),
        litter =>
        {
            litter.Pebble(30, 66, 3.2f);
            litter.Pebble(70, 28, 2.6f);
        },
    ];

    public void Patch(Shape shape) => canvas.Fill(shape, ground.Times(1.03f));

    public void DarkTuft(float x, float y) => Tuft(x, y, dark);

    public void LightTuft(float x, float y) => Tuft(x, y, light);

    public void Flower(float x, float y, uint petals, uint heart)
    {
        canvas.Fill(Oval(x, y, 2.6f, 2.4f), Palette.Rgb(petals));
        canvas.Fill(Oval(x, y, 1, 1), Palette.Rgb(heart));
    }

    public void Pebble(float x, float y, float radius)
    {
        canvas.Fill(Oval(x, y + 1.2f, radius + 0.6f, radius * 0.7f), dark);
        canvas.Fill(Oval(x, y, radius, radius * 0.7f), light);
    }

    public void Crack(Shape line) => canvas.Pen(line, dark, 1.2f);

    void Tuft(float x, float y, SKColor color)
    {
        canvas.Pen(Line(x - 4, y - 4, x - 1.4f, y), color, 2);
        canvas.Pen(Line(x, y - 6, x, y), color, 2);
        canvas.Pen(Line(x + 4, y - 4, x + 1.4f, y), color, 2);
    }
}
