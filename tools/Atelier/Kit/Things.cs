using static Atelier.Shape;

namespace Atelier;

/// <summary>Small things that many pictures share.</summary>
public static class Things
{
    /// <summary>Hanging cloth with a gold head band, its hem cut like a swallow's tail. (0, 0) is the middle of its upper edge.</summary>
    /// <param name="sign">Painted on the cloth.</param>
    public static void Banner(Cutout cutout, float width, float height, Tone cloth, Action<SKCanvas>? sign = null, float sway = 0)
    {
        float half = width / 2;
        Shape hanging = Poly(-half, 0, half, 0, half + sway, height, sway, height - width * 0.3f, -half + sway, height);
        cutout.Add(hanging, cloth, 1.4f, 3, inside: canvas =>
        {
            canvas.Fill(Box(-width, 0, 2 * width, 4), Palette.Gold.Base);
            sign?.Invoke(canvas);
        });
    }

    /// <summary>The legion's sign, planted on (0, 0): a banner below a bar, with the eagle on top.</summary>
    /// <param name="height">Of the bar.</param>
    /// <param name="sign">Painted on the cloth.</param>
    public static void Standard(Cutout cutout, float height, float width, Action<SKCanvas>? sign = null)
    {
        cutout.Add(Rod(0, 0, 0, -height, 4.8f), Palette.Wood, 1, 1.5f);
        cutout.At(0, 7 - height, () => Banner(cutout, width, width * 1.4f, Palette.Red, sign));
        cutout.Add(RoundBox(-width * 0.64f, -height, width * 1.28f, 6.5f, 2), Palette.Gold, 1.3f, 2.1f);
        cutout.At(0, -height, () => Eagle(cutout), scale: 0.5f + width * 0.02f);
    }

    /// <summary>Held or leaning at (0, 0).</summary>
    /// <param name="above">Length of the shaft from there to its point; <paramref name="below"/>: to its other end.</param>
    public static void Spear(Cutout cutout, float above, float below = 0)
    {
        cutout.Add(Rod(0, below, 0, -above, 3.6f), Palette.Wood, 0, 1.2f, 1.1f);
        cutout.Add(Poly(0, -16, 5.2f, -3, 2, 2, -2, 2, -5.2f, -3).Move(0, -above), Palette.Steel, 1.4f, 2.4f, 1.2f);
    }

    /// <summary>A legionary's shield, round its middle.</summary>
    public static void LegionShield(Cutout cutout) => cutout.Add(RoundBox(-10, -17, 21, 35, 7), Palette.Red, 2, 4, inside: face =>
    {
        face.Pen(RoundBox(-7, -14, 15, 29, 5), Palette.Gold.Base, 2.4f);
        face.Fill(Oval(0.5f, 0.5f, 5, 5), Palette.Gold.Light);
    });

    /// <summary>A pennant that flies to the right from a pole on (0, 0).</summary>
    public static void Pennant(Cutout cutout, float pole, float length, Tone cloth, float wave = 0)
    {
        cutout.Add(Rod(0, 0, 0, -pole, 2.6f), Palette.Wood, 0, 1, 1.1f);
        cutout.Add(Oval(0, -pole - 1.5f, 2.4f, 2.4f), Palette.Gold, 0.8f, 1, 1.1f);
        float top = 2 - pole;
        Shape flag = Blob(1, top, length * 0.4f, top + 2 + wave, length, top + 5 - wave, length, top + 5.5f - wave,
            length * 0.45f, top + 10 + wave, 1, top + 12, 1, top + 11);
        cutout.Add(flag, cloth, 1.2f, 2.4f, 1.3f);
    }

    /// <summary>A six-sided needle: one face light, one dark, one hard glint.</summary>
    public static void Crystal(Cutout cutout, float x, float y, float tipX, float tipY, float width, Tone tone)
    {
        float length = SKPoint.Distance(new(x, y), new(tipX, tipY));
        // Drawn upright round its foot, then leaned over.
        float lean = MathF.Atan2(tipX - x, y - tipY) * 180 / MathF.PI;
        cutout.At(x, y, () => cutout.Add(Facet(-0.34f, 0, -0.5f, 0.62f, 0, 1, 0.5f, 0.68f, 0.34f, 0), tone.Base, inside: canvas =>
        {
            canvas.Fill(Facet(-0.6f, -0.1f, -0.6f, 0.62f, 0, 1, -0.12f, 0.58f, -0.1f, -0.1f), tone.Light);
            canvas.Fill(Facet(0.16f, -0.1f, 0.2f, 0.6f, 0, 1, 0.7f, 0.7f, 0.6f, -0.1f), tone.Dark);
            canvas.Pen(Line(-0.26f * width, -0.2f * length, -0.3f * width, -0.5f * length), Palette.White, 1.7f);
        }), lean);

        Shape Facet(params ReadOnlySpan<float> xy) => Poly(xy).Scale(width, -length);
    }

    /// <summary>A clay jar that stands on (0, 0).</summary>
    public static void Amphora(Cutout cutout, float height, Tone clay)
    {
        float width = height * 0.34f;
        Shape jar = Blob(-0.3f, 0, -1, 0.5f, -0.5f, 0.76f, -0.42f, 1, 0.42f, 1, 0.5f, 0.76f, 1, 0.5f, 0.3f, 0).Scale(width, -height);
        cutout.Add(jar, clay, 1.2f, 2.6f, 1.3f,
            canvas => canvas.Pen(Line(-width, -height * 0.55f, width, -height * 0.55f), clay.Dark, 1.4f));
    }

    /// <summary>The legion's eagle on (0, 0), 50 units wide.</summary>
    public static void Eagle(Cutout cutout)
    {
        foreach (int side in new[] { -1, 1 })
        {
            Shape wing = Blob(3, -14, 12, -24, 25, -25, 21, -17, 23, -12, 16, -9, 15, -4, 5, -4);
            cutout.Add(wing.Scale(side, 1), Palette.Gold, 1.4f, 2.4f);
        }
        cutout.Add(Blob(-5, 0, -7, -12, -4, -22, 0, -25, 4, -22, 7, -12, 5, 0), Palette.Gold, 1.4f, 2.4f);
        cutout.Add(Blob(4.5f, -19, 5, -27, 0, -31, -5, -28, -10.5f, -25, -10, -22, -5, -23, -4, -19), Palette.Gold, 1, 1.6f);
        cutout.AddSpot(Oval(-2.6f, -26.6f, 1.2f, 1.2f), Palette.Ink);
    }
}
