/*
 * Paints four diamonds of 360 pixels that share one ground and differ in the ornament. Each
 * property hands its ornament to the method Diamond, which paints ink, face and gold ring straight
 * onto the canvas, then collects the ornament in a cutout of its own and paints that last.
 * Positions are in pixels of the picture, counted from Middle.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// The scales that cover the screen between two scenes. Neighbours lie on the lower edges, so the ornament stays near the middle.
/// </summary>
static class WipeDiamonds
{
    const float Middle = 180;

    public static Picture Key => Diamond("meander", diamond =>
    {
        diamond.AddDetail(canvas => canvas.At(Middle, Middle, PaintKey, 45));
        // The class name is needed here: the method Diamond of this class hides the imported shape
        // of that name.
        diamond.Add(Shape.Diamond(Middle, Middle, 34, 34).Rounded(4), Livery.Coral, 4, 7);
    });

    /// <summary>A ring of four sides; each begins where the last one ends.</summary>
    static void PaintKey(SKCanvas canvas)
    {
        // With a step of 4 the side is 124 and the ring runs from -62 to 62, so quarter turns
        // about zero carry its corners onto each other.
        const float step = 4, side = 31 * step, edge = -side / 2;
        canvas.Fill(Box(edge - 3, edge - 3, side + 6, side + 6), Palette.Ink);
        for (int turn = 0; turn < 360; turn += 90)
            canvas.At(0, 0, turned => Meander.Paint(turned, edge, edge, step, 3, Livery.Gold.Base), turn);
    }

    public static Picture Laurel => Diamond("laurel", diamond =>
    {
        // Wreath and star share a centre 4 above the middle; move them together.
        Ornament.Wreath(diamond, Middle, Middle - 4, 60, Livery.Gold, Livery.Crimson, 7, 24, 4.6f);
        diamond.Add(Star(Middle, Middle - 4, 28, 13, 5).Rounded(3), Livery.Coral, 3, 6);
    });

    public static Picture Eagle => Diamond("aquila", diamond =>
    {
        // The shadow uses a plain outline of the same size, 84, as the feathered eagle; the two
        // numbers must agree.
        diamond.AddShadow(Ornament.Eagle(84).Move(Middle, Middle), 6);
        diamond.At(Middle, Middle, () => Ornament.FeatheredEagle(diamond, 84, Livery.Gold));
    });

    public static Picture Scroll => Diamond("scroll", diamond =>
    {
        Shape sheet = RoundBox(Middle - 40, Middle - 38, 80, 76, 6);
        diamond.AddShadow(sheet, 6);
        diamond.Add(sheet, Livery.Marble.Base);
        // The rolls cover the upper and lower ends of the sheet, so they have to follow it.
        foreach (int y in new[] { -54, 28 }) diamond.Add(RoundBox(Middle - 58, Middle + y, 116, 24, 11), Livery.Gold, 4, 6);
        for (int line = 0; line < 3; line++)
        {
            float y = Middle - 14 + line * 14;
            // The last line stops at 190 instead of 206, like the end of a paragraph.
            diamond.AddLine(Line(Middle - 26, y, Middle + (line == 2 ? 10 : 26), y), 5, Livery.Lapis);
        }
    });

    static Picture Diamond(string name, Action<Cutout> add) => new("VessarkQVArt/UI/Transition/diamond_" + name, 360, 360, canvas =>
    {
        Shape face = Plain(170);
        canvas.Fill(Plain(180), Palette.Ink);
        canvas.Fill(face, Palette.Rgb(0x1E3A8A));
        // The lighter blue fills what the lowered copy leaves free, a band along the two upper
        // edges.
        canvas.Within(face, inside => inside.Outside(face.Move(0, 9), edge => edge.DrawColor(Palette.Rgb(0x3459B4))));
        canvas.Outside(Plain(127), ring => ring.Fill(Plain(141), Palette.Ink));
        // The ink ring spans 127 to 141 and the gold 130.5 to 137.5, which leaves 3.5 of ink on
        // either side.
        canvas.Outside(Plain(130.5f), ring => ring.Fill(Plain(137.5f), Livery.FrameGold));
        Cutout ornament = Cutout.OfPlates();
        add(ornament);
        ornament.Paint(canvas);
    });

    static Shape Plain(float half) => Shape.Diamond(Middle, Middle, half, half);
}
