using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// The plan of the city under the businesses, cut into slate. Each business lies where it belongs: the temple above the forum, the
/// potters by the river, the olive farm outside the walls, the harbour on the bay. All of it stays darker than the panels round it.
/// </summary>
public static class Plan
{
    public static Picture Picture => new("Tamsorel/plan", 1080, 1114, Paint);

    internal static readonly SKColor Ground = new(0x22, 0x25, 0x2B), Roof = new(0x28, 0x2B, 0x32), Wall = new(0x30, 0x34, 0x3D);
    internal static readonly SKColor Landmark = new(0x3A, 0x3F, 0x49), Water = new(0x1C, 0x1F, 0x24), Wave = new(0x25, 0x29, 0x30);

    static void Paint(SKCanvas canvas)
    {
        canvas.Clear(Ground);
        Streets.Paint(canvas);
        canvas.At(594, 330, 0, Monuments.Hill);
        Countryside.Paint(canvas);
        Waterside.Paint(canvas);
        canvas.At(215, 300, -20, Monuments.Circus);
        canvas.At(915, 610, 28, Monuments.Arena);
        canvas.At(424, 712, -11, Monuments.Forum);
        canvas.At(486, 930, 84, Monuments.Theatre);
    }
}
