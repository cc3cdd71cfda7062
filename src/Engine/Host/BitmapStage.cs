using SkiaSharp;

namespace Engine;

/// <summary>The user interface on plain memory: no window, no OpenGL, and nothing of the scene.</summary>
sealed class BitmapStage : Stage
{
    SKSurface? surface;
    int width, height;

    /// <summary>Paints nothing: most tests step through thousands of frames and look at none. <see cref="Png"/> paints.</summary>
    public override void Draw() => Engine.Draw.Forget();

    public override byte[] Png()
    {
        SKSurface surface = Fitting();
        Color clear = Scene.Camera.Clear;
        surface.Canvas.Clear(new SKColorF(clear.R, clear.G, clear.B));
        Ui.Refresh(surface.Canvas, new Areas(most: 1, fewPixels: 0));
        Ui.Draw(surface.Canvas);
        GuiLayer.Draw(surface.Canvas);
        using SKPixmap pixels = surface.PeekPixels();
        return Engine.Png.Encode(pixels);
    }

    public override void Dispose() => surface?.Dispose();

    SKSurface Fitting()
    {
        if (surface != null && width == Screen.Width && height == Screen.Height) return surface;
        surface?.Dispose();
        width = Screen.Width;
        height = Screen.Height;
        return surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
    }
}
