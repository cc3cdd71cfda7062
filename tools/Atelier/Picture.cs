namespace Atelier;

/// <summary>A picture that ships: who asks for it, how large, who paints it. (0, 0) is the upper left.</summary>
/// <param name="Path">Below the folder of all assets, without ending.</param>
public sealed record Picture(string Path, int Width, int Height, Action<SKCanvas> Paint)
{
    /// <summary>For frames: how much of each side keeps its size when the interface stretches them.</summary>
    public Border? Border { get; init; }

    public string Folder => System.IO.Path.GetDirectoryName(Path)!;
    public string Name => System.IO.Path.GetFileName(Path);

    public SKBitmap Render()
    {
        var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        Paint(canvas);
        return bitmap;
    }
}

/// <summary>Pixels from each side.</summary>
public readonly record struct Border(int Left, int Top, int Right, int Bottom);
