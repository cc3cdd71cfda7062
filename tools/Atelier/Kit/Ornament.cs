using static Atelier.Shape;

namespace Atelier;

/// <summary>The ornaments that all frames, plates and badges of the interface are put together from.</summary>
public static class Ornament
{
    /// <summary>A laurel leaf from (0, 0) to the right, its lower half in shade.</summary>
    public static void Leaf(Cutout cutout, float length, float width, Tone tone, float line)
    {
        Shape leaf = Drawn($"""
            M0 0 C{length * 0.28f} {-width} {length * 0.72f} {-width * 0.8f} {length} 0
            C{length * 0.72f} {width * 0.8f} {length * 0.28f} {width} 0 0 Z
            """);
        cutout.Add(leaf, tone.Base, line: line, inside: canvas => canvas.Fill(Box(0, 0, length, width * 2), tone.Dark));
    }

    /// <summary>A laurel twig from (0, 0) to the right.</summary>
    public static void Twig(Cutout cutout, float length, int pairs, float leaf, Tone tone, float line = 1.6f)
    {
        cutout.AddLine(Curve(0, 0, length * 0.5f, -length * 0.04f, length, 0), line * 1.4f, tone.Dark);
        for (int pair = 0; pair < pairs; pair++)
            foreach (int turn in new[] { -36, 36 })
                cutout.At(length * (pair + 0.2f) / pairs, 0, () => Leaf(cutout, leaf, leaf * 0.24f, tone, line), turn);
        cutout.At(length - leaf * 0.2f, 0, () => Leaf(cutout, leaf, leaf * 0.24f, tone, line));
    }

    /// <summary>Two branches from the bottom up, tied with a ribbon below.</summary>
    /// <param name="opening">Half the angle that stays free at the top, in degrees.</param>
    public static void Wreath(
        Cutout cutout, float x, float y, float radius, Tone leaf, Tone ribbon, int pairs = 7, float opening = 26, float line = 4)
    {
        foreach (int side in new[] { -1, 1 })
        {
            for (int i = 0; i < pairs; i++)
            {
                float way = i / (pairs - 1f), angle = 90 + side * (14 + way * (166 - opening)), length = radius * 0.56f * (1 - 0.22f * way);
                AddLeaf(angle, side * 56, length);
                AddLeaf(angle, side * 120, length);
            }
            AddLeaf(90 + side * (180 - opening), side * 90, radius * 0.45f);
        }
        Shape bow = Poly(0, 0, -0.34f, 0.18f, -0.32f, 0.38f, 0, 0.16f, 0.32f, 0.38f, 0.34f, 0.18f);
        cutout.Add(bow.Scale(radius, radius).Move(x, y + radius), ribbon, 1, 2, line);
        cutout.Add(Oval(x, y + radius, radius * 0.12f, radius * 0.13f), ribbon, 1.5f, 2, line);

        void AddLeaf(float angle, float turn, float length)
        {
            SKPoint foot = OnOval(x, y, radius, radius, angle);
            cutout.At(foot.X, foot.Y, () => Leaf(cutout, length, length * 0.3f, leaf, line), angle + turn);
        }
    }

    /// <summary>A long feather from (0, 0) to the right.</summary>
    public static Shape Feather(float length, float width) => Drawn($"""
        M0 {-width * 0.45f} C{length * 0.35f} {-width * 0.62f} {length * 0.8f} {-width * 0.6f} {length} {width * 0.12f}
        C{length * 0.86f} {width * 0.52f} {length * 0.4f} {width * 0.6f} 0 {width * 0.45f} Z
        """);

    public static void Stud(Cutout cutout, float x, float y, float radius, Tone tone, float line = 3)
    {
        cutout.Add(Oval(x, y, radius, radius), tone, radius * 0.3f, radius * 0.5f, line);
        cutout.AddSpot(Oval(x - radius * 0.2f, y - radius * 0.34f, radius * 0.26f, radius * 0.17f), Livery.Cream);
    }

    /// <summary>Seen from the front, or turned towards its edge when it is narrower than high.</summary>
    public static void Coin(Cutout cutout, float x, float y, float radiusX, float radiusY, float line = 3)
    {
        float size = MathF.Max(radiusX, radiusY);
        cutout.Add(Oval(x, y, radiusX, radiusY), Livery.Gold, size * 0.12f, size * 0.16f, line);
        if (radiusX < size * 0.35f || radiusY < size * 0.2f) return;
        cutout.AddSpot(Oval(x, y, radiusX * 0.7f, radiusY * 0.7f), Livery.Gold.Dark);
        cutout.AddSpot(Oval(x, y + radiusY * 0.07f, radiusX * 0.67f, radiusY * 0.66f),
            Palette.Mix(Livery.Gold.Base, Livery.Gold.Light, 0.35f));
        cutout.AddSpot(Eagle(1).Scale(radiusX * 0.46f, radiusY * 0.46f).Move(x, y + radiusY * 0.04f), Livery.Gold.Dark);
    }

    /// <summary>A spread eagle in one colour, round (0, 0): for coins, studs, flags.</summary>
    public static Shape Eagle(float halfWidth) => Drawn($"""
        M0 -62 C14 -62 20 -52 18 -42 C34 -56 66 -64 100 -52 C92 -40 92 -34 96 -22 C84 -22 80 -16 80 -4 C68 -6 62 0 60 12
        C48 6 36 10 26 20 L18 30 L34 62 L12 52 L0 66 L-12 52 L-34 62 L-18 30 L-26 20 C-36 10 -48 6 -60 12 C-62 0 -68 -6 -80 -4
        C-80 -16 -84 -22 -96 -22 C-92 -34 -92 -40 -100 -52 C-66 -64 -34 -56 -18 -42 C-26 -50 -24 -60 -10 -62 Z
        """).Scale(halfWidth / 100, halfWidth / 100);

    /// <summary>The same eagle with feathers, for places where it is large.</summary>
    public static void FeatheredEagle(Cutout cutout, float halfWidth, Tone tone, float line = 5)
    {
        float unit = halfWidth / 100;
        cutout.Add(Eagle(halfWidth), tone, halfWidth * 0.045f, halfWidth * 0.08f, line);
        (float, float, float, float)[] vanes = [(30, -36, 54, 2), (44, -42, 74, -13), (58, -46, 88, -29), (6, 30, 11, 46)];
        foreach ((float x, float y, float tipX, float tipY) in vanes)
            foreach (float side in new[] { -unit, unit })
            {
                Shape feather = Curve(x, y, x * 0.4f + tipX * 0.6f, y * 0.55f + tipY * 0.45f, tipX, tipY);
                cutout.AddLine(feather.Scale(side, unit), line * 0.8f, tone.Dark, 0.4f);
            }
        cutout.AddSpot(Oval(4 * unit, -50 * unit, 3.4f * unit, 3.4f * unit), Palette.Ink);
    }

    public static Shape Heart(float halfWidth) => Drawn($"""
        M0 34 C-14 22 -40 6 -40 -14 C-40 -30 -28 -38 -18 -38 C-9 -38 -3 -33 0 -26
        C3 -33 9 -38 18 -38 C28 -38 40 -30 40 -14 C40 6 14 22 0 34 Z
        """).Scale(halfWidth / 40, halfWidth / 40);

    /// <summary>A tablet with dovetail ears: the plate under titles.</summary>
    /// <param name="ear">How far each reaches out.</param>
    public static Shape Tablet(float x, float y, float width, float height, float ear, float cut = 0.3f)
    {
        float end = x + width, foot = y + height, high = y + height * cut, low = foot - height * cut, tip = height * 0.13f;
        return Poly(x, y, end, y, end, high, end + ear, high - tip, end + ear, low + tip, end, low, end, foot,
            x, foot, x, low, x - ear, low + tip, x - ear, high - tip, x, high);
    }

    /// <summary>The diagonal stripes of all frames, inside any shape.</summary>
    public static void Stripes(SKCanvas canvas, Shape inside, SKColor color, float pitch = 18, float width = 5.5f) =>
        canvas.Within(inside, clipped =>
        {
            SKRect area = clipped.LocalClipBounds;
            float first = MathF.Floor((area.Left - area.Height) / pitch) * pitch;
            for (float x = first; x < area.Right; x += pitch * MathF.Sqrt(2))
                clipped.Pen(Line(x, area.Top, x + area.Height, area.Bottom), color, width);
        });
}
