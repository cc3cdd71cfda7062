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

    public static Picture Row => new("Tamsorel/row", 1048, 154, canvas => Slab(canvas, 1048, 154, 14, 4))
    {
        Border = new SKRectI(20, 20, 20, 22),
    };

    public static Picture Bar => new("Tamsorel/bar", 450, 22, canvas => canvas.Fill(RoundBox(0, 0, 450, 22, 9), SKColors.White))
    {
        Border = new SKRectI(10, 10, 10, 10),
    };

    public static Picture Block(string business) => new("Tamsorel/block_" + business, 250, 190, canvas =>
    {
        Slab(canvas, 250, 190, 14, 10);
        Emblem.Paint(canvas, business, 125, 44, 56, 0.62f);
    });

    public static Picture Avatar(string business) => new("Tamsorel/avatar_" + business, 104, 104, canvas =>
    {
        Slab(canvas, 104, 104, 12, 7);
        Emblem.Paint(canvas, business, 52, 49, 82, 0.45f);
    });

    /// <param name="foot">How much of the slab's thickness shows below it.</param>
    static void Slab(SKCanvas canvas, float width, float height, float radius, float foot)
    {
        const float edge = 2.4f;
        canvas.Fill(RoundBox(0, 0, width, height, radius), Palette.Grey(0.42f));
        canvas.Fill(RoundBox(0, 0, width, height - foot, radius), Palette.Grey(0.8f));
        canvas.Fill(RoundBox(edge, edge, width - 2 * edge, height - foot - 2 * edge, radius - edge), SKColors.White);
    }
}
