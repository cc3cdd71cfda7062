/*
 * Lists and paints the interface pictures of the plain look: icons, emblems, and the frame's rails
 * and corners. All builds its pictures anew on each read, and each gets a painter for its canvas.
 * Icons and corners go through Icon, which doubles the scale, collects shapes in a Cutout and then
 * paints them. The rails skip that and are painted straight in pixels by PaintRail, so their sizes
 * are in another unit than those of the icons.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// The battle's frame in the plain look: potter's red and black glaze. Where a picture lies on a button, the button itself is the game's.
/// </summary>
static class AlternativeHud
{
    static readonly SKColor clay = Palette.Rgb(0xC9623F), glaze = Palette.Rgb(0x1A1216);

    /// <summary>Pixels: the rail's width, and the length of one turn of its meander.</summary>
    const int Rail = 20, Turn = 16;

    public static IEnumerable<Picture> All =>
    [
        Icon("ui-hud-gold-icon", 64, 64, icon => Ornament.Coin(icon, 32, 32, 27, 27, 4)),
        Icon("ui-hud-lives-icon", 64, 64, icon => icon.Add(Ornament.Heart(27).Move(32, 33), Livery.Coral, 4, 6)),
        Icon("ui-hud-civic-crest", 120, 120, AddCrest),
        Icon("ui-speed-control", 205, 76, icon =>
        {
            foreach (int x in new[] { 18, 36 }) icon.Add(Chevron.Turn(90).Move(x + 12, 38), Livery.Gold, 2, 3, 4);
        }),
        Icon("ui-upgrade-action", 375, 180, icon =>
        {
            foreach (int y in new[] { 68, 46 }) icon.Add(Chevron.Scale(1.5f, 1.5f).Move(187, y), Livery.Gold, 3, 4);
        }),
        Icon("ui-sell-action", 278, 180, icon =>
        {
            // The middle coin comes last and 8 units lower, so it lies over the other two, whose
            // middles are 48 apart.
            foreach (int x in new[] { -24, 24, 0 }) Ornament.Coin(icon, 139 + x, x == 0 ? 58 : 50, 23, 23, 4);
        }),
        Icon("icon-victory", 240, 240, AddVictory),
        Icon("icon-defeat", 240, 240, AddDefeat),
        Lying("ui-frame-top-rail"), Lying("ui-frame-bottom-rail"), Standing("ui-frame-left-rail"), Standing("ui-frame-right-rail"),
        Corner("tl"), Corner("tr"), Corner("bl"), Corner("br"),
    ];

    /// <summary>Points up, round (0, 0).</summary>
    static Shape Chevron => Poly(0, -13, 20, 7, 20, 17, 0, -1, -20, 17, -20, 7);

    static void AddCrest(Cutout crest)
    {
        crest.Add(Oval(60, 60, 46, 46), Livery.Gold, 4, 6);
        // Leaves a gold rim 9 units wide. The discs come first, since later shapes cover earlier
        // ones.
        crest.Add(Oval(60, 60, 37, 37), glaze, line: 3);
        Ornament.Wreath(crest, 60, 60, 36, Livery.Laurel, Livery.Crimson, pairs: 6, opening: 24, line: 3);
        crest.AddSpot(Ornament.Eagle(22).Move(60, 61), Livery.Gold.Light);
    }

    static void AddVictory(Cutout emblem)
    {
        Ornament.Wreath(emblem, 120, 112, 84, Livery.Laurel, Livery.Crimson);
        // At moves the origin, so the eagle, drawn round (0, 0), lands in the middle of the
        // wreath.
        emblem.At(120, 112, () => Ornament.FeatheredEagle(emblem, 62, Livery.Gold));
    }

    /// <summary>A shield in two pieces.</summary>
    static void AddDefeat(Cutout emblem)
    {
        // The cutting shape reaches past the shield at the left, top and bottom, so only its
        // jagged right edge counts. Common and Without both cut along that edge, so the halves
        // match.
        Shape shield = RoundBox(-58, -88, 116, 176, 34), left = Poly(-80, -110, -14, -110, 12, -50, -16, -12, 14, 34, -10, 110, -80, 110);
        // The halves are set 24 units apart and tilted opposite ways, which opens the crack.
        emblem.At(108, 122, () => AddPiece(emblem, shield.Common(left)), -9);
        emblem.At(132, 118, () => AddPiece(emblem, shield.Without(left)), 10);
    }

    /// <summary>
    /// Both pieces get the whole border and boss in the shield's own coordinates, so the pattern
    /// breaks off along the crack.
    /// </summary>
    static void AddPiece(Cutout emblem, Shape piece) => emblem.Add(piece, Livery.Crimson, 4, 8, inside: face =>
    {
        face.Pen(RoundBox(-46, -76, 92, 152, 26), Livery.Gold.Base, 7);
        face.Fill(Oval(0, 0, 22, 22), Livery.Gold.Base);
        face.Pen(Oval(0, 0, 22, 22), Palette.Ink, 4);
    });

    /// <summary>
    /// A whole number of turns, 68 of 16 pixels or 1088 in all, so the picture ends where a turn
    /// ends.
    /// </summary>
    static Picture Lying(string name) =>
        new(AlternativePictures.Root + name, 68 * Turn, Rail, canvas => PaintRail(canvas, 68)) { Bleeds = true };

    static Picture Standing(string name) => new(AlternativePictures.Root + name, Rail, 82 * Turn, canvas =>
    {
        // The rail is painted lying and then turned: a point (u, v) lands at (20 - v, u), so (0,
        // 0) is the top right corner and (1312, 20) the bottom left. Without the shift it would
        // fall to the left of the canvas.
        canvas.Translate(Rail, 0);
        canvas.RotateDegrees(90);
        PaintRail(canvas, 82);
    })
    { Bleeds = true };

    static void PaintRail(SKCanvas canvas, int turns)
    {
        canvas.DrawColor(glaze);
        // Leaves a line of glaze 2 pixels wide along both edges.
        canvas.Fill(Box(0, 2, turns * Turn, Rail - 4), clay);
        Meander.Paint(canvas, 0, 3, Turn / 8f, turns, glaze);
    }

    static Picture Corner(string place) => Icon("ui-frame-corner-" + place, 24, 24, corner =>
    {
        corner.Add(RoundBox(2, 2, 20, 20, 4), clay, line: 3);
        Ornament.Stud(corner, 12, 12, 5, Livery.Gold, 2);
    });

    /// <summary>In units of the interface, two pixels each.</summary>
    static Picture Icon(string name, int width, int height, Action<Cutout> add) =>
        new(AlternativePictures.Root + name, 2 * width, 2 * height, canvas =>
        {
            // Must come before the painting; line widths double with it too.
            canvas.Scale(2);
            Cutout icon = Cutout.OfPlates();
            add(icon);
            icon.Paint(canvas);
        });
}
