/*
 * Makes the smoke and the three ships as separate pictures, which Paint does not put into the
 * town. Ships gives each ship a size and a sail colour; Ship derives the picture's measures from
 * the size, and PaintShip draws the same hull, mast and sail at that scale.
 */
using static Atelier.Shape;

namespace Atelier;

// What the game moves: pictures of their own.
static partial class Town
{
    public static Picture Smoke => EraPictures.Painted("World/smoke", 48, 48, canvas =>
    {
        // The darker puff shows past the paler one laid over it, mostly below and on the right, as
        // its shaded side.
        canvas.Fill(Blob(4, 26, 10, 14, 20, 11, 29, 5, 39, 13, 44, 25, 38, 38, 26, 42, 12, 39), Palette.Rgb(0xB9A48F));
        canvas.Fill(Blob(5, 24, 11, 14, 20, 11, 29, 5, 38, 13, 41, 23, 33, 33, 22, 35, 11, 33), Palette.Rgb(0xFFF6E4));
    });

    public static IEnumerable<Picture> Ships =>
        [Ship("near", 0.8f, Palette.Red), Ship("middle", 0.46f, Palette.Blue), Ship("far", 0.36f, EraPictures.Brass)];

    /// <summary>It sails to the right, and stands on the middle of the lower edge.</summary>
    static Picture Ship(string name, float size, Tone sail)
    {
        // The casts drop fractions: size 0.8 gives 115 by 92. The waterline is counted from the
        // shortened height, so the 15 units below it stay whole and the loss falls at the top.
        int width = (int)(144 * size), height = (int)(116 * size);
        return EraPictures.Painted("World/ship_" + name, width, height,
            canvas => PaintShip(canvas, width / 2f, height - 15 * size, size, sail));
    }

    static void PaintShip(SKCanvas canvas, float x, float y, float scale, Tone sail)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        canvas.Fill(Oval(0, 4, 62, 8), Palette.Rgb(0xCFE3DC));
        // The ink is divided by the scale, so the small far ship gets lines as thick as the near
        // one.
        Cutout ship = new(2.4f / scale, 1.3f / scale);
        ship.Add(Rod(0, 0, 0, -92, 5, 4), Palette.Wood, 1, 1);
        ship.Add(Blob(-34, -80, 34, -80, 42, -52, 36, -24, 0, -20, -34, -25, -27, -52), sail, 3, 7, inside: inside =>
            inside.Fill(Box(-8, -90, 16, 80), EraPictures.Cream.Light));
        // Added last, the hull hides the foot of the mast.
        ship.Add(Blob(-54, -16, -30, -8, 30, -8, 56, -26, 60, -20, 46, 6, -40, 6, -58, -12), Palette.Wood, 2.4f, 6, inside: inside =>
            inside.Fill(Box(-60, -8, 130, 4), Palette.Red.Base));
        ship.Paint(canvas);
        canvas.Restore();
    }
}
