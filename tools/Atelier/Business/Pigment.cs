namespace Atelier;

/// <summary>The map's colours: those of the real things at dusk. None is as light as the boxes and texts that lie on them.</summary>
static class Pigment
{
    public static readonly SKColor Sea = Palette.Rgb(0x1F4B66), Wave = Palette.Rgb(0x2D6580);

    /// <summary>Paved ground, and the lines between roofs.</summary>
    public static readonly SKColor Street = Palette.Rgb(0x403A3F);

    /// <summary>Neighbours differ a little.</summary>
    public static readonly SKColor[] Roofs = [Palette.Rgb(0x71473D), Palette.Rgb(0x794D3F), Palette.Rgb(0x66433F), Palette.Rgb(0x7D5947)];

    /// <summary>Temples, arenas, moles, the city's wall; and the joints in them.</summary>
    public static readonly SKColor Stone = Palette.Rgb(0x8C7D6B), Joint = Palette.Rgb(0x63594F);

    public static readonly SKColor Sand = Palette.Rgb(0x8A7452), Shore = Palette.Rgb(0x5C5344);

    public static readonly SKColor Meadow = Palette.Rgb(0x41503B), Field = Palette.Rgb(0x5E5B3C);

    public static readonly SKColor Tree = Palette.Rgb(0x647D47), TreeShade = Palette.Rgb(0x313F30);
}
