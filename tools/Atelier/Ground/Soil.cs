namespace Atelier;

/// <summary>A kind of ground: flat colour without any ink; its edge is a darker line of its own hue with a light rim inside.</summary>
/// <param name="Name">As the game asks for it.</param>
sealed record Soil(string Name, uint Color, uint Edge, uint Rim)
{
    /// <summary>How far it keeps away from the cells' border, in hundredths of a cell: what lies below shows as a verge.</summary>
    public float Verge { get; init; }

    /// <summary>Its thickness, seen where it ends towards the viewer; likewise the colour of that.</summary>
    public float Lip { get; init; }
    public uint LipColor { get; init; }

    /// <summary>See <see cref="Atelier.Grain"/>; null: quite even.</summary>
    public Func<float, float, float>? Grain { get; init; }

    /// <summary>For ground that is more than lighter here and darker there; null: it is not.</summary>
    public Func<float, float, SKColor>? Texture { get; init; }

    /// <summary>What lies on a tile with this corner, away from the tile's own border; null: nothing.</summary>
    public Action<SKCanvas, Corner>? Debris { get; init; }

    /// <summary>What lies on further full tiles, so that wide ground does not look like a pattern.</summary>
    public Action<Litter>[] Litters { get; init; } = [];

    public SKColor At(float x, float y) => Texture?.Invoke(x, y) ?? Palette.Rgb(Color).Times(Grain?.Invoke(x, y) ?? 1);

    public static readonly Soil City = new("city", 0xBFC1BD, 0x878D8F, 0xD2D4CF)
    {
        Lip = 4, LipColor = 0x878D8F, Grain = Atelier.Grain.Slabs, Litters = Litter.OnSlabs,
    };

    public static readonly Soil Grass = new("grass", 0x9DB968, 0x7B9A50, 0xABC677)
    {
        Verge = 2.5f, Lip = 5, LipColor = 0x6B8748, Litters = Litter.OnGrass,
    };

    public static readonly Soil Road = new("road", 0xEDDAB0, 0xB1956A, 0xF8E9C8)
    {
        Verge = 3.5f, Grain = Atelier.Grain.Paving(4, 5, joint: 0.915f, spread: 0.022f), Litters = Litter.OnPaving,
    };

    public static readonly Soil[] All =
    [
        new("water", 0x4A86B8, 0x4A86B8, 0x4A86B8) { Verge = -2 },
        new("dirt", 0xC6A672, 0x9C7B4C, 0xD3B684) { Litters = Litter.OnDirt },
        new("desert", 0xDCAE5E, 0xAF813C, 0xE8C278) { Verge = 2, Grain = Atelier.Grain.Ripples, Litters = Litter.OnSand },
        Road,
        Grass,
        new("swamp", BurntGround.Earth, 0x4A3F40, 0x786964) { Verge = 3, Texture = BurntGround.At, Debris = BurntGround.PaintBeams },
        City,
        new("gravel", 0xADAFA8, 0x82868A, 0xBFC1BB) { Verge = 3, Grain = Atelier.Grain.Gravel, Litters = Litter.OnGravel },
    ];
}
