using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// What landscapes are put together from, seen from the front and far away. x is always the middle of a thing, y its foot. Right sides lie
/// in shade.
/// </summary>
sealed partial class Vista(Cutout cutout)
{
    public static readonly Tone Earth = new(0xE0BD84, 0xBF9461, 0x8A6448);
    public static readonly Tone Rock = new(0xCFCBC4, 0xA39E9C, 0x706C78);
    public static readonly Tone Water = new(0x9AD6E4, 0x4FA6C9, 0x2F729F);
    public static readonly Tone Snow = new(0xFFFFFF, 0xF2F2F0, 0xB9C6DA);
    public static readonly Tone Brick = new(0xEFB98A, 0xD3895E, 0x9B5A48);

    public Cutout Cutout => cutout;

    /// <param name="right">How many units of its right side lie in shade; <paramref name="below"/> the same for its lower edge.</param>
    public void Add(
        Shape shape, Tone tone, float right = 0, float below = 0, float light = 0, float? line = null, Action<SKCanvas>? inside = null) =>
        cutout.Add(shape, tone, light, line: line, inside: canvas =>
        {
            if (right != 0 || below != 0) canvas.Outside(shape.Move(-right, -below), outside => outside.DrawColor(tone.Dark));
            inside?.Invoke(canvas);
        });

    /// <summary>The ground that a landmark stands on. Both ends dive behind the plaque below, so that no cut edge ever shows.</summary>
    public void Ground(float y, Tone tone, float rise = 10) => Add(Island(y, rise), tone, below: 5);

    public static Shape Island(float y, float rise) => Drawn(
        $"M20 250 C18 {y + 14} 30 {y + 4} 51 {y} C98 {y - rise} 202 {y - rise} 249 {y} C270 {y + 4} 282 {y + 14} 280 250 Z");

    public void Sea(float y)
    {
        Shape sea = Island(y, 0);
        Add(sea, Water, below: 4, inside: canvas =>
        {
            for (int row = 0; y + 9 + row * 11 < 225; row++)
                for (float x = row % 2 * 19; x < 300; x += 44)
                    canvas.Pen(Curve(x, y + 9 + row * 11, x + 8, y + 5 + row * 11, x + 16, y + 9 + row * 11, x + 24, y + 6 + row * 11),
                        Water.Light, 2.4f);
        });
    }

    /// <summary>A mountain with snow on its head.</summary>
    public void Peak(float x, float y, float width, float height, uint seed)
    {
        float Across(float share) => x + width * share;
        float Up(float share) => y - height * share;
        float tip = x + Noise.Of(1, seed) * width * 0.08f;
        Shape rock = Poly(Across(-0.5f), y, Across(-0.34f), Up(0.38f), Across(-0.25f), Up(0.42f), Across(-0.12f), Up(0.78f), tip, Up(1),
            Across(0.12f), Up(0.72f), Across(0.2f), Up(0.62f), Across(0.33f), Up(0.3f), Across(0.5f), y);
        Shape snow = Poly(tip - width * 0.3f, Up(1) - 9, tip + width * 0.3f, Up(1) - 9, Across(0.22f), Up(0.6f), Across(0.12f), Up(0.66f),
            Across(0.07f), Up(0.52f), Across(-0.01f), Up(0.64f), Across(-0.07f), Up(0.5f), Across(-0.13f), Up(0.62f),
            Across(-0.25f), Up(0.5f));
        Shape shade = Poly(tip, Up(1), Across(0.05f), Up(0.7f), Across(-0.02f), Up(0.52f), Across(0.08f), Up(0.3f), Across(0.02f), y,
            Across(0.6f), y, Across(0.6f), Up(1));
        cutout.Add(rock, Rock.Base, inside: canvas =>
        {
            canvas.Fill(shade, Rock.Dark);
            canvas.Fill(snow, Snow.Base);
            canvas.Within(snow, inside => inside.Fill(shade, Snow.Dark));
        });
    }
}
