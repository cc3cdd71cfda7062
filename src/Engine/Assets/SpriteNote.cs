namespace Engine;

/// <summary>
/// What a picture's file cannot say about itself, from "sprites.json" beside it: a note for each name that needs one,
/// and one under "" for the whole folder.
/// </summary>
sealed class SpriteNote
{
    /// <summary>Pixels for one world unit; 0: 128.</summary>
    public float perUnit;

    /// <summary>Shares of width and height from the bottom left; null: the middle.</summary>
    public float[]? pivot;

    /// <summary>Left, top, right, bottom.</summary>
    public float[]? border;
    public bool repeat, sharp;

    /// <summary>Sprites inside the picture.</summary>
    public SpriteCut[] cuts = [];

    public static SpriteNote Of(string path)
    {
        int name = path.LastIndexOf('/') + 1;
        Dictionary<string, SpriteNote>? notes = Assets.Load<Dictionary<string, SpriteNote>>(path[..name] + "sprites");
        SpriteNote own = notes?.GetValueOrDefault(path[name..]) ?? new(), folder = notes?.GetValueOrDefault("") ?? new();
        if (own.perUnit == 0) own.perUnit = folder.perUnit;
        own.pivot ??= folder.pivot;
        own.border ??= folder.border;
        own.repeat |= folder.repeat;
        own.sharp |= folder.sharp;
        return own;
    }

    public void Apply(Texture texture)
    {
        texture.Smooth = !sharp;
        texture.Repeat = repeat;
    }

    public Sprite Whole(Texture texture) => Make(texture, new Rect(0, 0, texture.Width, texture.Height), pivot, texture.Name);

    /// <summary>A bad cut is left out with a warning.</summary>
    public Sprite[] Cut(Texture texture) => [.. cuts
        .Select(cut => Make(texture, cut))
        .OfType<Sprite>()
        .OrderBy(sprite => sprite.Name, StringComparer.Ordinal)];

    Sprite? Make(Texture texture, SpriteCut cut)
    {
        try
        {
            return Make(texture, new Rect(cut.x, cut.y, cut.w, cut.h), cut.pivot ?? pivot, cut.name);
        }
        catch (Exception e) when (e is ArgumentException or FormatException)
        {
            Log.Warn($"The sprite \"{cut.name}\" cannot be cut from \"{texture.Name}\": {e.Message}");
            return null;
        }
    }

    Sprite Make(Texture texture, Rect pixels, float[]? hold, string name)
    {
        if (hold is not (null or { Length: 2 })) throw new FormatException($"a pivot has 2 numbers, not {hold.Length}");
        if (border is not (null or { Length: 4 })) throw new FormatException($"a border has 4 numbers, not {border.Length}");
        return new Sprite(texture, pixels, hold == null ? new Vector2(0.5f) : new Vector2(hold), perUnit == 0 ? 128 : perUnit, name)
        {
            Border = border == null ? default : new Insets(border[0], border[1], border[2], border[3]),
        };
    }
}

/// <summary>Pixels, counted from the picture's bottom left.</summary>
sealed class SpriteCut
{
    public string name = "";
    public float x, y, w, h;
    public float[]? pivot;
}
