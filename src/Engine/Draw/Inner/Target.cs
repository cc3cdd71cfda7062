using SkiaSharp;

namespace Engine;

/// <summary>A picture on the graphics card, or the window itself: something that OpenGL and the painting library can draw on.</summary>
sealed unsafe class Target : IDisposable
{
    readonly GRBackendRenderTarget wrapped;
    readonly SKSurface surface;

    /// <summary>
    /// The texture itself; null for the window. A snapshot of the surface would be a copy, and an outdated one when only OpenGL has drawn
    /// since.
    /// </summary>
    readonly SKImage? image;

    /// <summary>Null for the window, which has its own.</summary>
    readonly Framebuffer? pixels;

    public int Width { get; }
    public int Height { get; }

    /// <summary>Kept here, since the surface makes a new object at each call.</summary>
    public SKCanvas Canvas { get; }

    public Target(GRContext skia, int width, int height, bool window = false)
    {
        Width = width;
        Height = height;
        if (!window) pixels = new Framebuffer(width, height);
        wrapped = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo((uint)(pixels?.Name ?? 0), Gl.Rgba8));
        surface = SKSurface.Create(skia, wrapped, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
            ?? throw new InvalidOperationException($"this graphics card cannot hold a picture of {width} × {height}");
        Canvas = surface.Canvas;
        if (pixels == null) return;
        using GRBackendTexture same = new(width, height, false, new GRGlTextureInfo(Gl.Texture2D, (uint)pixels.Texture, Gl.Rgba8));
        image = SKImage.FromTexture(skia, same, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888, SKAlphaType.Opaque);
    }

    public bool Fits(int width, int height) => width == Width && height == Height;

    /// <summary>What OpenGL draws from now on lands here.</summary>
    /// <param name="part">In pixels from the top left; the rest stays as it is. Null: all.</param>
    public void Begin(Color clear, SKRectI? part = null) =>
        pixels!.Begin(clear with { A = 1 }, part is { } box ? (box.Left, Height - box.Bottom, box.Width, box.Height) : null);

    /// <summary>Stretched into a part of another canvas, y down.</summary>
    public void DrawOn(SKCanvas canvas, Rect part) =>
        canvas.DrawImage(image, SKRect.Create(part.X, part.Y, part.Width, part.Height), new SKSamplingOptions(SKFilterMode.Linear));

    /// <summary>Copies the picture, unscaled, into the window or what stands for it.</summary>
    /// <param name="x">The picture's lower left there.</param>
    public void CopyTo(int framebuffer, int x, int y) => pixels!.CopyTo(framebuffer, (0, 0, Width, Height), x, y);

    public byte[] Png()
    {
        byte[] rows = new byte[Width * Height * 4];
        pixels!.Read(rows);
        // Opaque: what blending leaves in the alpha channel says nothing about the picture.
        fixed (byte* first = rows)
        {
            using SKPixmap picture = new(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque), (nint)first, Width * 4);
            return Engine.Png.Encode(picture);
        }
    }

    public void Dispose()
    {
        image?.Dispose();
        surface.Dispose();
        wrapped.Dispose();
        pixels?.Dispose();
    }
}
