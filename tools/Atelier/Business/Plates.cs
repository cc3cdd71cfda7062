using static Atelier.Shape;

namespace Atelier;

/// <summary>The boxes of the business game as slabs of marble: pure white where text lies, so that a tinted slab has exactly the tint.</summary>
public static class Plates
{
    public static Picture Button => new("Tamsorel/button", 210, 116, canvas => Slab(canvas, 210, 116, 13, 8))
    {
        Border = new SKRectI(20, 20, 20, 26),
    };

    public static Picture Chip => new("Tamsorel/chip", 128, 74, canvas => Slab(canvas, 128, 74, 11, 6))
    {
        Border = new SKRectI(18, 16, 18, 20),
    };

    public static Picture Row => new("Tamsorel/row", 1048, 154, PaintRow)
    {
        Border = new SKRectI(20, 20, 20, 22),
    };

    public static Picture Bar => new("Tamsorel/bar", 450, 22, PaintBar)
    {
        Border = new SKRectI(10, 10, 10, 10),
    };

    public static Picture Block(string business) => new("Tamsorel/block_" + business, 250, 190, canvas =>
    {
        Slab(canvas, 250, 190, 14, 10);
        canvas.Fill(RoundBox(14, 13, 222, 56, 4), Palette.Grey(0.34f));
        canvas.Fill(RoundBox(14, 15, 222, 54, 4), Palette.Grey(0.56f));
        Meander.Paint(canvas, 24, 34, 2, 4, Palette.Grey(0.74f));
        Meander.Paint(canvas, 162, 34, 2, 4, Palette.Grey(0.74f));
        Emblem.Paint(canvas, business, 125, 42, 54, 0.74f);
        for (int step = 0; step < 3; step++)
        {
            canvas.Fill(Box(14, 138 + step * 10, 222, 10), Palette.Grey(0.74f));
            canvas.Fill(Box(14, 140 + step * 10, 222, 8), Palette.Grey(0.94f - step * 0.05f));
        }
    });

    public static Picture Avatar(string business) => new("Tamsorel/avatar_" + business, 104, 104, canvas =>
    {
        Slab(canvas, 104, 104, 12, 7);
        Emblem.Paint(canvas, business, 52, 48.5f, 76, 0.42f);
    });

    static void PaintRow(SKCanvas canvas)
    {
        canvas.Fill(RoundBox(0, 0, 1048, 154, 14), Palette.Grey(0.5f));
        canvas.Relief(RoundBox(0, 0, 1048, 151, 14), bevel, 1.5f, 2, new SKPoint(0, 1));
        canvas.Fill(RoundBox(3, 3, 1042, 144, 11), SKColors.White);
    }

    static void PaintBar(SKCanvas canvas)
    {
        canvas.Fill(RoundBox(0, 0, 450, 22, 9), Palette.Grey(0.45f));
        canvas.Relief(RoundBox(1.5f, 1.5f, 447, 19, 7.5f), new Tone(SKColors.White, SKColors.White, Palette.Grey(0.8f)), 0, 5, new SKPoint(0, 1));
    }

    static readonly Tone bevel = new(SKColors.White, Palette.Grey(0.84f), Palette.Grey(0.64f));

    /// <param name="foot">How much of the slab's thickness shows below it.</param>
    static void Slab(SKCanvas canvas, float width, float height, float radius, float foot)
    {
        canvas.Fill(Face(0, foot), Palette.Grey(0.3f));
        canvas.Fill(Face(1.5f, foot), Palette.Grey(0.46f));
        canvas.Fill(Face(0), Palette.Grey(0.36f));
        canvas.Relief(Face(1.5f), bevel, 1.5f, 3, new SKPoint(0, 1));
        canvas.Fill(Face(6), Palette.Grey(0.78f));
        canvas.Fill(Face(7.5f), SKColors.White);

        Shape Face(float inset, float below = 0) =>
            RoundBox(inset, inset, width - 2 * inset, height - foot + below - 2 * inset, radius - inset * 0.8f);
    }
}
