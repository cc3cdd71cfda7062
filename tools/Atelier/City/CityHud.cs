using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// The bars and cards round the city. Where the game writes, there is one flat colour; each such place is fixed by the layout.
/// </summary>
static class CityHud
{
    public static IEnumerable<Picture> All =>
    [
        Gold, Senate, Wave, Direction, Info,
        Tray("A06_bottom_tray_build", hasKey: false), Tray("A07_bottom_tray_manage", hasKey: true),
        Card("wall", new(0x8D97A8, 0x56607A, 0x363D54)),
        Card("arrow", new(0x7DB05A, 0x38703F, 0x214A2F)),
        Card("ice", new(0x6FB3E0, 0x23639E, 0x174070)),
        Card("civic", new(0xB07AC8, 0x6C3C8C, 0x47265F)),
        Card("resource", new(0xFFE08A, 0xE2A93A, 0xAE7622), darkText: true),
        Card("regular", Ware.Sand, darkText: true),
    ];

    /// <summary>Parchment over a clay band with the key.</summary>
    public static void AddFrame(Cutout plate, float x, float y, float width, float height)
    {
        Ware.Slab(plate, RoundBox(x, y, width, height, 9), Ware.Clay, 5, 0, 0);
        Ware.Band(plate, x + 12, y + height - 18, width - 24, 16);
        Ware.Slab(plate, RoundBox(x, y, width, height - 19, 9), Ware.Parchment, 0, 3.4f, 0);
    }

    static Picture Gold => CityPictures.Plate("A01_hud_gold", 352, 105, plate =>
    {
        AddFrame(plate, 14, 9, 332, 76);
        Ware.Well(plate, RoundBox(152, 15, 186, 46, 8), Ware.Glaze.Base);
        Ware.Coin(plate, 22, 66, 14);
        Ware.Coin(plate, 51, 65, 14);
        Ware.Coin(plate, 37, 38, 27);
    });

    static Picture Senate => CityPictures.Plate("A02_hud_senate", 352, 90, plate =>
    {
        AddFrame(plate, 10, 4, 337, 76);
        plate.AddDetail(canvas => canvas.At(40, 43, CityBuildings.Senate, scale: 0.355f));
    });

    static Picture Wave => CityPictures.Plate("A03_hud_wave", 344, 90, plate =>
    {
        AddFrame(plate, 14, 4, 316, 76);
        foreach (int x in new[] { 23, 321 })
        {
            plate.Add(Oval(x, 38, 19.5f, 19.5f), Palette.Gold, 2, 3);
            plate.Add(Oval(x, 38, 14, 14), Palette.Red, 1.6f, 3, 1.8f);
            plate.Add(Oval(x, 38, 5, 5), Palette.Gold, 1, 1.4f, 1.6f);
        }
    });

    static Picture Direction => CityPictures.Plate("A05_direction_banner", 300, 66, plate =>
    {
        Ware.Slab(plate, Box(30, 7, 265, 49).Rounded(9), Ware.Wine, 4);
        Ware.Slab(plate, Poly(36, 3, 69, 58, 4, 58).Rounded(8), Palette.Gold, 3, 4, 3);
        plate.AddSpot(RoundBox(32, 19, 8, 20, 3), Palette.Ink);
        plate.AddSpot(Oval(36, 46.5f, 4.4f, 4.4f), Palette.Ink);
    });

    /// <summary>Parchment to its lower edge: it holds three lines.</summary>
    static Picture Info => CityPictures.Plate("A08_info_surface", 484, 120, plate =>
    {
        Ware.Slab(plate, RoundBox(4, 3, 476, 108, 9), Ware.Clay, 5, 0, 0);
        Ware.Slab(plate, RoundBox(4, 3, 476, 101, 9), Ware.Parchment, 0, 3.4f, 0);
    });

    /// <summary>Under tabs and cards. Both ends are light: the arrows to other pages are dark.</summary>
    static Picture Tray(string name, bool hasKey) => CityPictures.Plate(name, 1080, 166, tray =>
    {
        tray.Add(Box(-12, 4, 1104, 180), Ware.Sand.Base, line: 3, inside: canvas =>
        {
            for (int i = 0; i < 66; i++)
                if (Noise.Of(i, 4) > 0.1f)
                    canvas.Pen(Line(i / 3 * 50 + i % 3 * 22, 90 + i % 3 * 28, i / 3 * 50 + 26 + i % 3 * 22, 90 + i % 3 * 28),
                        Palette.Rgb(0xDDBF88), 2);
        });
        tray.Add(Box(-12, 4, 1104, 60), Ware.Clay, 0, 3, 3, canvas =>
        {
            // 36 cells are as wide as the tray: it repeats in wide windows.
            if (hasKey) Meander.Paint(canvas, -15, 20, 3.75f, 37, Ware.Parchment.Base);
        });
    }) with
    { Bleeds = true };

    /// <summary>A light well for the picture, the name in the middle, the price in gold on dark.</summary>
    static Picture Card(string name, Tone tone, bool darkText = false) => CityPictures.Plate("A10_build_card_" + name, 320, 96, card =>
    {
        Ware.Slab(card, RoundBox(4, 4, 312, 82, 11), tone, 6, 4, 3);
        if (darkText) Ware.Well(card, RoundBox(80, 12, 160, 66, 7), Ware.Parchment.Base, 0);
        Ware.Well(card, RoundBox(8, 10, 66, 70, 8), Ware.Parchment.Base);
        Ware.Well(card, RoundBox(246, 10, 66, 70, 8), Ware.Glaze.Dark, 3);
        Ware.Coin(card, 279.5f, 22, 8.6f);
    });
}
