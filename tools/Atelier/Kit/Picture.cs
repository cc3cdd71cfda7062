namespace Atelier;

/// <summary>A picture that ships: its file, its size and its painter. (0, 0) is the upper left.</summary>
/// <param name="Path">Below the folder of all assets, without ending.</param>
public sealed record Picture(string Path, int Width, int Height, Action<SKCanvas> Paint)
{
    /// <summary>For frames: how much of each side keeps its size when the interface stretches them.</summary>
    public Border? Border { get; init; }

    /// <summary>For things of the world: pixels for one cell. Null: the games need not know.</summary>
    public float? PerUnit { get; init; }

    /// <summary>The point by which the game holds it, in shares from the lower left.</summary>
    public SKPoint? Pivot { get; init; }

    /// <summary>Pictures that the game cuts out of this one, by their names.</summary>
    public IReadOnlyDictionary<string, SKRectI>? Cuts { get; init; }

    /// <summary>What is painted runs over the edges on purpose: the next picture goes on with it.</summary>
    public bool Bleeds { get; init; }

    /// <summary>Windows shows it for the program's file, and reads it from a file of its own kind.</summary>
    public bool IsIcon { get; init; }

    public string Folder => System.IO.Path.GetDirectoryName(Path)!;
    public string Name => System.IO.Path.GetFileName(Path);

    /// <summary>
    /// A thing of the world, painted in hundredths of a cell with (0, 0) at its foot, where the game holds it too. The box says how much of
    /// that is in the picture.
    /// </summary>
    /// <param name="perCell">Pixels. Twice what a large screen shows at rest, since players zoom in.</param>
    public static Picture OfThing(string path, SKRect box, Action<SKCanvas> paint, float perCell = 256) =>
        new(path, (int)MathF.Round(box.Width * perCell / 100), (int)MathF.Round(box.Height * perCell / 100), canvas =>
        {
            canvas.Scale(perCell / 100);
            canvas.Translate(-box.Left, -box.Top);
            paint(canvas);
        })
        {
            PerUnit = perCell,
            Pivot = new SKPoint(-box.Left / box.Width, box.Bottom / box.Height),
        };

    /// <param name="scale">More or less than the pixels that ship: for contact sheets and tests.</param>
    /// <param name="margin">Pixels more on each side, to see what the picture cuts off.</param>
    public SKBitmap Render(float scale = 1, int margin = 0)
    {
        int width = (int)MathF.Ceiling(Width * scale) + 2 * margin, height = (int)MathF.Ceiling(Height * scale) + 2 * margin;
        SKBitmap bitmap = new(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using SKCanvas canvas = new(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(margin, margin);
        canvas.Scale(scale);
        Paint(canvas);
        return bitmap;
    }
}

/// <summary>Pixels from each side.</summary>
public readonly record struct Border(int Left, int Top, int Right, int Bottom);
