/*
 * Paints the panels on a surface in memory and encodes it as a picture. Draw and Png both get the
 * surface from Fitting, so Png reads what Draw left there as long as the screen keeps its size.
 */
using SkiaSharp;

namespace Engine;

/// <summary>The user interface on plain memory: no window, no OpenGL, and nothing of the board.</summary>
internal sealed class BitmapStage : Stage
{
    SKSurface? surface;
    int width, height;

    public override void Draw()
    {
        SKCanvas canvas = Fitting().Canvas;
        Color clear = Scene.Camera.Clear;
        canvas.Clear(new SKColorF(clear.R, clear.G, clear.B));
        Ui.Paint(canvas);
    }

    public override byte[] Png()
    {
        using SKPixmap pixels = Fitting().PeekPixels();
        return Engine.Png.Encode(pixels);
    }

    public override void Dispose() => surface?.Dispose();

    SKSurface Fitting()
    {
        // Width and height are those the surface was made with, so a resize frees it and makes
        // another.
        if (surface != null && width == Screen.Width && height == Screen.Height) return surface;
        surface?.Dispose();
        (width, height) = (Screen.Width, Screen.Height);
        return surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
    }
}
