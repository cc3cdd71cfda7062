using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// The city's landscape layout in colour: a frame round the screen, land beside the board, and some of what lies on it. Sizes are those of
/// that layout's canvas; the pictures have twice as many pixels. The game writes in dark ink, so every text has light ground. Only the
/// senate's is white.
/// </summary>
static class CityKit
{
    /// <summary>How wide the frame is, and the strip at its foot.</summary>
    const int Band = 16;

    /// <summary>The opening in the treasury, behind which its gold rises.</summary>
    static readonly Shape channel = RoundBox(78, 42, 254, 26, 7);

    public static IEnumerable<Picture> All =>
    [
        Piece("hud-gold-frame_hollow", 352, 104, canvas =>
        {
            Ware.Plate(AddTreasury, 2.4f, 2)(canvas);
            canvas.Within(channel, inside => inside.Clear());
            canvas.Pen(channel, Palette.Ink, 2.4f);
        }),
        Plate("hud-senate-frame", 352, 60, plate =>
        {
            Ware.Slab(plate, RoundBox(8, 5, 336, 46, 10), Palette.Gold, 5);
            Ware.Slab(plate, RoundBox(14, 10, 324, 36, 6), Ware.Wine, 0, 0, 0);
            plate.AddDetail(canvas => canvas.At(38, 29, CityBuildings.Senate, scale: 0.27f));
        }),
        Plate("gate-marker-arrow_north", 44, 44, gate => gate.At(22, 21, () => CityMarks.AddGate(gate), scale: 0.38f)),
        Plate("speed-toggle_chip_base", 344, 70, chip =>
        {
            Ware.Slab(chip, RoundBox(5, 5, 334, 55, 13), Ware.Glaze, 6);
            Ware.Well(chip, RoundBox(74, 11, 256, 43, 8), Ware.Parchment.Base);
            chip.At(-14, 0, () => CityTabs.AddArrows(chip));
        }),
        Plate("lock-roundel", 40, 40, roundel =>
        {
            roundel.Add(Oval(20, 20, 17.5f, 17.5f), Ware.Parchment, 2, 3);
            roundel.At(7, 6, () => CityWindows.AddLock(roundel), scale: 0.65f);
        }),
        Plate("section-medallion_coin", 26, 26, medallion => Ware.Coin(medallion, 13, 13, 10.5f)),
        Card("wall", new(0x8D97A8, 0x56607A, 0x363D54), CityBuildings.Wall),
        Card("arrow-tower", new(0x7DB05A, 0x38703F, 0x214A2F), CityBuildings.ArrowTower),
        Card("ice-altar", new(0x6FB3E0, 0x23639E, 0x174070), CityBuildings.IceTower),
        Frame("bottom-tray_section-strip_notext", 1248, Band, canvas =>
        {
            canvas.DrawColor(Palette.Ink);
            canvas.Fill(Box(0, 2, 1248, 14), Ware.Sand.Base);
        }),
        Frame("screen-outer-frame_band_top_sample", 2 * Band, Band, canvas => PaintRail(canvas, Band, Band / 2, 0)),
        Frame("screen-outer-frame_band_left_sample", Band, 2 * Band, canvas => PaintRail(canvas, Band / 2, Band, 90)),
        .. new[] { "tl", "tr", "bl", "br" }.Select(corner => Frame("screen-outer-frame_corner_" + corner, 24, 24, canvas =>
            canvas.At(12, 12, CityGround.PaintCorner, scale: 24 / 50f))),
        CityMap.Side(Folder + "left-vista", 3), CityMap.Side(Folder + "right-vista", 8),
    ];

    const string Folder = "data/obrent_kit1/";

    static Picture Piece(string name, int width, int height, Action<SKCanvas> paint) => new(Folder + name, 2 * width, 2 * height, canvas =>
    {
        canvas.Scale(2);
        paint(canvas);
    });

    static Picture Plate(string name, int width, int height, Action<Cutout> add) => Piece(name, width, height, Ware.Plate(add, 2, 1.6f));

    static Picture Frame(string name, int width, int height, Action<SKCanvas> paint) =>
        Piece(name, width, height, paint) with { Bleeds = true };

    /// <summary>The rail of the board, in the width of the frame.</summary>
    static void PaintRail(SKCanvas canvas, float x, float y, float turn) => canvas.At(x, y, CityGround.PaintRail, turn, Band / 50f);

    static void AddTreasury(Cutout plate)
    {
        CityHud.AddFrame(plate, 12, 4, 334, 90);
        Ware.Coin(plate, 22, 66, 13);
        Ware.Coin(plate, 50, 65, 13);
        Ware.Coin(plate, 36, 38, 26);
    }

    /// <summary>A well for the picture, the name on parchment, the price on gold.</summary>
    static Picture Card(string name, Tone tone, Action<SKCanvas> building) => Plate($"build-card_{name}_unlocked_notext", 352, 86, card =>
    {
        Ware.Slab(card, RoundBox(4, 4, 344, 73, 11), tone, 6, 4, 3);
        Ware.Well(card, RoundBox(10, 10, 68, 61, 8), Ware.Parchment.Base);
        card.AddDetail(canvas => canvas.At(44, 42, building, scale: 0.56f));
        Ware.Well(card, RoundBox(86, 10, 120, 61, 7), Ware.Parchment.Base);
        Ware.Well(card, RoundBox(213, 10, 128, 61, 8), Palette.Rgb(0xFBDF9A));
    });
}
