using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// A field two cells wide and two high: a bed for each row of cells, with three rows of sheaves. Single ears would turn black at the size
/// that players see, and ink round the stalks would make a crate of them: it runs round the ears alone.
/// </summary>
static class Barley
{
    const int Beds = 2, Rows = 3, InRow = 6;

    static readonly Tone ripe = new(0xFFE694, 0xEBBB48, 0xB98730);
    static readonly SKColor line = Palette.Rgb(0x7A5218);

    /// <summary>The ears of a sheaf: degrees from upright, and how far each reaches.</summary>
    static readonly (float Angle, float Length)[] ears = [(-36, 30), (-18, 39), (3, 43), (22, 38), (38, 29)];

    static readonly Shape crown = new([.. ears.SelectMany(Ear)], closed: false);
    static readonly Shape sheaf = new([new(-5, 1), .. crown.Points, new(5, 1), new(1.5f, -3), new(-1.5f, 2)]);

    public static void AddTo(Cutout cutout)
    {
        AddEach(cutout, () => cutout.AddLine(crown, 5.2f));
        AddEach(cutout, () => cutout.AddDetail(PaintSheaf));
    }

    static void AddEach(Cutout cutout, Action add)
    {
        for (int i = 0; i < Beds * Rows * InRow; i++)
        {
            int row = i / InRow;
            float x = i % InRow * 27 - 70.5f + row % 2 * 9 + 3 * Noise.Of(i, 3);
            float y = row / Rows * 100 + row % Rows * 21 - 141 + 2 * Noise.Of(i, 4);
            cutout.At(x, y, add, scale: 1 + 0.06f * Noise.Of(i, 5));
        }
    }

    static void PaintSheaf(SKCanvas canvas)
    {
        canvas.Fill(sheaf, ripe.Base);
        foreach ((float angle, float length) in ears)
        {
            canvas.Pen(new Shape([default, Reach(angle, length * 0.55f)], closed: false), ripe.Dark, 1.6f);
            SKPoint grain = Reach(angle, length * 0.74f);
            canvas.Fill(Oval(-0.8f, 0, 2.6f, length * 0.17f).Turn(angle).Move(grain.X, grain.Y), ripe.Light);
        }
        canvas.Stroke(crown, line, 1.6f, taper: 0.5f);
    }

    /// <summary>Its contour, from left to right.</summary>
    static SKPoint[] Ear((float Angle, float Length) ear)
    {
        (float angle, float length) = ear;
        return
        [
            Reach(angle - 12, length * 0.5f), Reach(angle - 9, length * 0.78f), Reach(angle, length),
            Reach(angle + 9, length * 0.78f), Reach(angle + 12, length * 0.5f),
        ];
    }

    static SKPoint Reach(float angle, float length) => OnOval(0, 0, length, length, angle - 90);
}
