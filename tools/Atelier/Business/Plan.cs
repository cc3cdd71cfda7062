using static Atelier.Shape;

namespace Atelier;

/// <summary>The plan of the city under the businesses, cut into slate. It stays between the colours of the map and of the panels.</summary>
public static class Plan
{
    public static Picture Picture => new("Tamsorel/plan", 1080, 1114, Paint);

    static readonly SKColor ground = new(0x22, 0x25, 0x2B), house = new(0x28, 0x2B, 0x32), line = new(0x2E, 0x32, 0x3A);

    static void Paint(SKCanvas canvas)
    {
        canvas.Clear(ground);
        for (int row = 0; row < 11; row++)
            for (int column = 0; column < 10; column++)
            {
                Shape block = Box(column * 112 + 8, row * 104 + 8, 94, 86);
                canvas.Fill(block, house);
                canvas.Line(block, line, 3, (uint)(row * 10 + column));
            }
    }
}
