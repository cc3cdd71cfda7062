/*
 * Draws weapons, shields and the drummer's things, each round (0, 0), with negative y pointing up.
 * The caller moves and turns them, so the same method serves for a thing in the hand and for one
 * that flies off in a Fall. Parts are added from back to front, and later ones hide the joints of
 * earlier ones. A method that takes nothing but the cutout can be handed to a Loose as it is;
 * others need a wrapper such as Grunt.Shield.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>What enemies carry, each round the hand that holds it and upright.</summary>
static class Gear
{
    /// <summary>
    /// The ovals are narrower than high, as if the shield were turned a little. With a radius of 17
    /// the rim reaches 14.6 to each side and 17 up and down.
    /// </summary>
    public static void RoundShield(Cutout cutout, float radius, Tone face, Tone rim)
    {
        cutout.Add(Oval(0, 0, radius * 0.86f, radius), rim, 1.6f, 3);
        cutout.Add(Oval(0, 0, radius * 0.66f, radius * 0.78f), face, 1.8f, 3.4f, 1.1f);
        cutout.Add(Oval(0.5f, 0, radius * 0.24f, radius * 0.27f), Palette.Steel, 1.4f, 2, 1.2f);
    }

    /// <summary>A legion's tall shield, taken from the enemy that it once beat.</summary>
    public static void TallShield(Cutout cutout, Tone face)
    {
        Shape board = Blob(-14, -27, -13, -30, 0, -33, 13, -30, 14, -27, 15.5f, 0, 14, 24, 12, 27, 0, 30, -12, 27, -14, 24, -15.5f, 0);
        Shape edge = Blob(-12, -27, 0, -29.5f, 12, -27, 13, 0, 12, 24, 0, 26.5f, -12, 24, -13, 0);
        cutout.Add(board, face, 2.4f, 5, inside: canvas =>
        {
            canvas.Pen(edge, Palette.Gold.Base, 3.2f);
            canvas.Pen(Line(0, -28, 0, 26), Palette.Gold.Base, 3);
            canvas.Fill(Oval(0, -1, 7.5f, 8), Palette.Ink);
            canvas.Fill(Oval(0, -1, 6, 6.5f), Palette.Steel.Base);
            canvas.Fill(Oval(-1.5f, -3, 2.5f, 2.5f), Palette.White);
        });
    }

    public static void Spear(Cutout cutout) => Things.Spear(cutout, 40, 19);

    public static void Javelin(Cutout cutout)
    {
        cutout.Add(Rod(0, 24, 0, -17, 3.4f), Palette.Wood, 0, 1, 1.1f);
        // The notch of the head at -15 lies over the end of the shaft at -17, so no gap shows.
        cutout.Add(Poly(0, -32, 4.8f, -19, 0, -15, -4.8f, -19), Palette.Steel, 1.4f, 2, 1.2f);
    }

    public static void Sword(Cutout cutout)
    {
        cutout.Add(Poly(-3.4f, -6, 3.4f, -6, 4.4f, -32, 0, -40, -4.4f, -32), Palette.Steel, 1.6f, 2.6f, 1.3f);
        cutout.Add(Rod(-7, -5, 7, -5, 4), Palette.Gold, 1, 1.2f, 1.2f);
    }

    /// <param name="length">Of the handle above the hand; <paramref name="size"/> is the width of the blade.</param>
    public static void Axe(Cutout cutout, float length, float size)
    {
        cutout.Add(Rod(0, length * 0.35f, 0, -length, 3.8f), Palette.Wood, 0, 1.2f, 1.1f);
        Shape blade = Blob(0.07f, -0.3f, 0.7f, -0.75f, 0.98f, -0.62f, 1.05f, 0, 0.98f, 0.62f, 0.7f, 0.75f, 0.07f, 0.3f);
        Shape edge = Curve(0.86f, -0.6f, 0.98f, 0, 0.86f, 0.6f);
        // The blade is drawn about 1 wide and 1.5 high, then scaled. With length 30 and size 20
        // its middle is at -20 and it spans -35 to -5: a quarter of size stands above the handle.
        float middle = size * 0.5f - length;
        cutout.Add(blade.Scale(size, size).Move(0, middle), Palette.Steel, line: 1.2f,
            inside: canvas => canvas.Pen(edge.Scale(size, size).Move(0, middle), Palette.White, 2.4f));
    }

    /// <summary>As long as a man, its head bound in gold.</summary>
    public static void Hammer(Cutout cutout)
    {
        cutout.Add(Rod(0, 20, 0, -44, 5.4f), Palette.Wood, 1, 1.6f, 1.2f);
        cutout.Add(RoundBox(-17, -62, 34, 24, 4), Palette.Iron, 2.6f, 6, inside: canvas =>
        {
            // The bands start 2 units above the head and end 4 below it, so that they cross it
            // from edge to edge.
            canvas.Fill(Box(-10, -64, 4.5f, 30), Palette.Gold.Base);
            canvas.Fill(Box(6, -64, 4.5f, 30), Palette.Gold.Base);
        });
    }

    /// <summary>A crook with a green twig in it.</summary>
    public static void Staff(Cutout cutout)
    {
        cutout.Add(Curve(2, 27, 0, 5, 1, -20, -1, -42).Tube(4.6f, 4), Palette.Wood, 1, 1.4f, 1.2f);
        // Starts at (-1, -42), where the shaft ends; move both points together.
        cutout.Add(Curve(-1, -42, -9, -50, -3, -59, 7, -56, 7, -48).Tube(4, 3), Palette.Wood, 1, 1.4f, 1.2f);
        Foliage.AddTo(cutout, -1, -51, 6.5f, 6, Palette.Leaf, 3, 6);
    }

    public static void Drumstick(Cutout cutout)
    {
        cutout.Add(Rod(0, 3, 0, -14, 3), Palette.Wood, 0, 1, 1.1f);
        cutout.Add(Oval(0, -16, 4.2f, 4.2f), Palette.Ivory, 1, 1.6f, 1.2f);
    }

    /// <summary>Seen a little from above; its cords run in a zigzag.</summary>
    public static void Drum(Cutout cutout)
    {
        const float radius = 16, half = 9;
        Shape side = Blob(-radius, -half, -radius, half * 0.6f, -radius * 0.7f, half + 2, 0, half + 5,
            radius * 0.7f, half + 2, radius, half * 0.6f, radius, -half);
        // Nine points, because an odd number lets the zigzag begin and end at the top. The 4 in
        // the loop is half of the last index and has to follow this length.
        SKPoint[] cord = new SKPoint[9];
        for (int i = 0; i < cord.Length; i++)
        {
            float across = (i - 4) / 4f;
            // The bow adds 3 units in the middle and 0 at the sides, as on a round wall seen from
            // above: the first point is (-16, -4), the middle one (0, -1).
            cord[i] = new SKPoint(radius * across, (i % 2 == 0 ? -4 : 6.5f) + 3 * (1 - across * across));
        }
        cutout.Add(side, Palette.Red, 2.4f, 5, inside: canvas => canvas.Pen(new Shape(cord, closed: false), Palette.Gold.Light, 2.4f));
        // Covers the straight upper edge of the side.
        cutout.Add(Oval(0, -half, radius, radius * 0.46f), Palette.Gold, 1.4f, 2);
        cutout.Add(Oval(0, -half, radius * 0.82f, radius * 0.34f), Palette.Ivory, 0, 2, 1.2f);
    }
}
