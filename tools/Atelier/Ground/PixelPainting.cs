namespace Atelier;

/// <summary>For ground that is computed and not drawn.</summary>
static class PixelPainting
{
    /// <param name="colorAt">Asked once for every pixel.</param>
    public static void Pixels(this SKCanvas canvas, int width, int height, Func<int, int, SKColor> colorAt)
    {
        SKColor[] pixels = new SKColor[width * height];
        for (int i = 0; i < pixels.Length; i++) pixels[i] = colorAt(i % width, i / width);
        using SKBitmap bitmap = new(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul)) { Pixels = pixels };
        canvas.DrawBitmap(bitmap, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}
