namespace Preview;

/// <summary>The atelier's pictures, each painted when it is first wanted and as large as it is shown.</summary>
static class Paintings
{
    /// <summary>Pixels of a cell: half of what the ground's tiles have, so that they stay sharp.</summary>
    public const int Cell = 64;

    static readonly Dictionary<string, Picture> pictures = Catalogue.All.ToDictionary(picture => picture.Path);
    static readonly Dictionary<(string Path, float Width), SKImage> painted = [];

    public static bool Has(string path) => pictures.ContainsKey(path);

    /// <summary>Pixels of the shipped picture.</summary>
    public static int WidthOf(string path) => pictures[path].Width;

    /// <param name="width">In cells.</param>
    public static SKImage Get(string path, float width)
    {
        if (painted.TryGetValue((path, width), out SKImage? image)) return image;
        Picture picture = pictures[path];
        using SKBitmap bitmap = picture.Render(width * Cell / picture.Width);
        return painted[(path, width)] = SKImage.FromBitmap(bitmap);
    }

    /// <summary>Draws a thing by the point at which the game holds it. One unit of the canvas is a cell.</summary>
    /// <param name="width">In cells; null: as large as it was painted.</param>
    public static void DrawThing(this SKCanvas canvas, string path, float x, float y, float? width = null, float scale = 1)
    {
        Picture picture = pictures[path];
        SKPoint pivot = picture.Pivot ?? new SKPoint(0.5f, 0.5f);
        float wide = scale * (width ?? picture.Width / picture.PerUnit!.Value), high = wide * picture.Height / picture.Width;
        SKRect place = SKRect.Create(x - pivot.X * wide, y - (1 - pivot.Y) * high, wide, high);
        canvas.DrawImage(Get(path, wide), place, new SKSamplingOptions(SKFilterMode.Linear));
    }
}
