namespace Atelier;

/// <summary>A picture that ships: its path without ending, its size and who paints it. One unit is one pixel, (0, 0) the upper left.</summary>
public sealed record Picture(string Path, int Width, int Height, Action<SKCanvas> Paint)
{
    /// <summary>How much of each side keeps its size when the interface stretches the picture as a frame.</summary>
    public SKRectI? Border { get; init; }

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
