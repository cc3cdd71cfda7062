namespace VessarkQV.Game;

/// <summary>
/// How an enemy looks. A new enemy needs a row here, beside its numbers, its texts and its painter; what the row leaves out is as most
/// enemies have it.
/// </summary>
sealed record EnemyLook
{
    static readonly EnemyLook unknown = new();

    public static readonly IReadOnlyDictionary<string, EnemyLook> Rows = new Dictionary<string, EnemyLook>
    {
        ["grunt"] = new("Grunt") { Color = new(0.62f, 0.62f, 0.62f), AlterBody = "enemy-infantry" },
        ["runner"] = new("Runner", "Run") { Color = new(0.95f, 0.85f, 0.25f), Width = 0.85f, AlterBody = "enemy-fast" },
        ["armored"] = new("Armored") { Color = new(0.15f, 0.25f, 0.6f), Width = 1.15f, AlterBody = "enemy-heavy" },
        ["drummer"] = new("Drummer", "March") { Color = new(0.72f, 0.55f, 1), Width = 0.95f },
        ["druid"] = new("Druid") { Color = new(0.45f, 0.95f, 0.5f), Width = 0.95f },
        ["chariot"] = new("Chariot", "Ride") { Color = new(1, 0.62f, 0.22f), Width = 1.3f },
        ["berserker"] = new("Berserker") { Color = new(0.25f, 0.9f, 0.82f), Width = 1.05f },
        ["boss"] = new("Boss") { Color = new(0.95f, 0.15f, 0.1f), Width = 2.2f, AlterBody = "enemy-boss" },
        ["transport"] = new() { Color = new(0.36f, 0.42f, 0.52f), Width = 3.8f }, // It rows and sinks: see QVTransportAnimation.
    };

    /// <param name="name">Begins the names of the folders with its frames. Null: it has none.</param>
    EnemyLook(string? name = null, string gait = "Walk")
    {
        if (name == null) return;
        Walk = $"{QVSpriteMap.EnemyRoot}{name}{gait}8fps";
        Fall = $"{QVSpriteMap.EnemyRoot}{name}Death8fps";
    }

    /// <summary>The folder of its steps.</summary>
    public string? Walk { get; }

    /// <summary>The folder of its end.</summary>
    public string? Fall { get; }

    /// <summary>Tints the circle of an enemy that has no picture. The pictures have colours of their own.</summary>
    public Color Color { get; private init; } = new(1, 0, 1);

    /// <summary>In cells, as its painter has it.</summary>
    public float Width { get; private init; } = 1;

    /// <summary>Its picture in the alternative look. Empty: none.</summary>
    public string AlterBody { get; private init; } = "";

    /// <summary>An unknown enemy is magenta, so that it is seen.</summary>
    public static EnemyLook Of(string? id) => Rows.GetValueOrDefault(id ?? "", unknown);
}
