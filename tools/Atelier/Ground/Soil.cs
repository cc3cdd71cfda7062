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

    /// <summary>What lies on further full tiles, so that wide ground does not look like a pattern.</summary>
    public Action<Litter>[] Litters { get; init; } = [];

    public SKColor At(float x, float y) => Palette.Rgb(Color).Times(Grain?.Invoke(x, y) ?? 1);

    public static readonly Soil City = new("city", 0xD3C9B6, 0x9C917F, 0xE2D9C8)
    {
        Lip = 4, LipColor = 0x9C917F, Grain = Atelier.Grain.Slabs, Litters = Litter.OnSlabs,
    };

    public static readonly Soil Grass = new("grass", 0x9DB968, 0x7B9A50, 0xABC677)
    {
        Verge = 2.5f, Lip = 5, LipColor = 0x6B8748, Litters = Litter.OnGrass,
    };

    public static readonly Soil Road = new("road", 0xE3D0A8, 0xB1956A, 0xEFDFBC)
    {
        Verge = 3.5f, Grain = Atelier.Grain.Paving(4, 5, joint: 0.915f, spread: 0.022f), Litters = Litter.OnPaving,
    };

    public static readonly Soil[] All =
    [
        new("water", 0x4A86B8, 0x4A86B8, 0x4A86B8) { Verge = -2 },
        new("dirt", 0xC6A672, 0x9C7B4C, 0xD3B684) { Litters = Litter.OnDirt },
        new("desert", 0xE6CE93, 0xC3A566, 0xF0DCA8) { Verge = 2, Grain = Atelier.Grain.Ripples, Litters = Litter.OnSand },
        Road,
        Grass,
        new("swamp", 0x6A5C58, 0x4A3F40, 0x786964)
        {
            Verge = 3, Grain = Atelier.Grain.Paving(4, 15, joint: 0.8f, spread: 0.05f, disorder: 0.46f),
        },
        City,
        new("gravel", 0xC4BCA8, 0x9A927F, 0xCFC8B6) { Verge = 3, Grain = Atelier.Grain.Gravel, Litters = Litter.OnGravel },
    ];
}
