/*
 * Draws the title tablet, the back button and the two padlocks, each as a cutout whose later parts
 * cover the earlier ones. The header is laid out round the point (540, 87.4), and its rod end is
 * drawn once and mirrored. Both padlocks come from one method, so a change to the body or keyhole
 * reaches the two of them.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>What leads through the screens.</summary>
static class Signs
{
    /// <summary>A tablet on a rod with laurel, for the title of a page.</summary>
    public static Picture Header => CampaignPictures.Piece("level_select_header", 1248, 242, 1248 / 1080f, header =>
    {
        // Half of the 1080 units that the scale of 1248 / 1080 gives to the picture's width.
        const float x = 540, y = 87.4f;
        Shape rod = RoundBox(40, y - 10, 1000, 20, 9);
        header.AddShadow(rod, 9);
        header.Add(rod, Livery.Wood, 4, 6);
        // A mirror about 540 sends x to 1080 - x, hence twice the middle. The end itself is drawn
        // for the right side only.
        header.OnBothSides(2 * x, () => header.At(x, y, () => AddRodEnd(header)));

        Shape tablet = Ornament.Tablet(x - 222, y - 66, 444, 132, 30), plate = RoundBox(x - 206, y - 51, 412, 102, 10);
        header.AddShadow(tablet, 11);
        header.Add(tablet, Livery.Brass.Base, inside: canvas => Ornament.Stripes(canvas, tablet, Livery.FrameStripe));
        // The strip of ink along the upper edge makes the plate look sunk into the tablet.
        header.Add(plate, Livery.Marble.Base, inside: canvas => canvas.Fill(Box(x - 206, y - 51, 412, 9), Palette.Ink));
        foreach (int side in new[] { -1, 1 }) Ornament.Stud(header, x + side * 237, y, 7, Livery.Coral, 3.6f);
    });

    static void AddRodEnd(Cutout header)
    {
        // Positions count from the middle of the rod, which ends 500 away; the knob, from 483 to
        // 521, covers that end.
        header.Add(Oval(502, 0, 19, 19), Livery.Gold, 4, 7);
        foreach (int ring in new[] { 251, 281 }) header.Add(RoundBox(ring, -17, 22, 34, 6), Livery.Gold, 3, 6);
        for (int pair = 0; pair < 4; pair++)
            foreach (int turn in new[] { -34, 34 })
                header.At(341 + pair * 26, 0, () => Ornament.Leaf(header, 40, 12, Livery.Laurel, 4), turn);
        header.At(445, 0, () => Ornament.Leaf(header, 38, 11, Livery.Laurel, 4));
    }

    /// <summary>Shown 1.7 times enlarged: big plain shapes only.</summary>
    public static Picture BackButton => CampaignPictures.Piece("arsenal_back_button", 130, 100, 1, button =>
    {
        Shape plate = Drawn($"""
            M6 44 L40 9 C43 6 46 5 50 5 L114 5 C121 5 124 9 124 15 L124 73 C124 79 121 83 114 83 L50 83 C46 83 43 82 40 79 Z
            """);
        // Shrunk about the plate's own middle, (67, 44) for heights from 5 to 83, so that the gold
        // rim is even above and below.
        Shape face = plate.Scale(0.8f, 0.76f, 67, 44);
        Shape arrow = Poly(32, 45, 62, 20, 62, 35, 102, 35, 102, 55, 62, 55, 62, 70).Rounded(5);
        button.Add(plate.Move(0, 9), Palette.Ink);
        button.Add(plate, Livery.Gold, 4, 6);
        // Ink fills what a copy moved down by 5 leaves free, a shadow along the upper edge of the
        // face.
        button.Add(face, Livery.Coral, 0, 5, inside: canvas => canvas.Outside(face.Move(0, 5), outside => outside.DrawColor(Palette.Ink)));
        button.Add(arrow.Move(0, 4), Palette.Ink);
        button.Add(arrow, Livery.Marble, 0, 4, 3.6f);
    }, 4);

    public static Picture Lock => Padlock("lock", open: false);
    public static Picture OpenLock => Padlock("lock_open", open: true);

    static Picture Padlock(string name, bool open) => CampaignPictures.Piece(name, 192, 192, 2, padlock =>
    {
        Shape body = RoundBox(16, 42, 64, 44, 10);
        Shape shackle = Drawn($"""
            M24 48 L24 34 C24 16 34 7 48 7 C62 7 72 16 72 34 L72 48 L59 48 L59 35 C59 25 55 20 48 20 C41 20 37 25 37 35 L37 48 Z
            """);
        // The pivot lies at the foot of the right leg, which stays in the body while the left leg
        // swings out above it.
        if (open) shackle = shackle.Turn(26, 65, 48).Move(0, 5);
        padlock.AddShadow(body, 5);
        // The legs end at 48, and the body, added afterwards from 42 down, hides their feet.
        padlock.Add(shackle, Livery.Steel, 0, 4, 4.6f);
        padlock.Add(body, Livery.Gold, 5, 8);
        padlock.AddSpot(Oval(48, 59, 7.4f, 7.4f), Palette.Ink);
        padlock.AddSpot(Poly(44.5f, 60, 51.5f, 60, 54, 76, 42, 76), Palette.Ink);
    });
}
