using SkiaSharp;

namespace Engine;

/// <summary>A picture on the graphics card, or the window itself: something that OpenGL and the painting library can draw on.</summary>
internal sealed unsafe class Target : IDisposable
{
    readonly GRBackendRenderTarget wrapped;
    readonly SKSurface surface;

    /// <summary>
    /// The texture itself; null for the window. A snapshot of the surface would be a copy, and an old one where only OpenGL has drawn since.
    /// </summary>
    readonly SKImage? image;

    // All 0 for the window, which has its own.
    int framebuffer, texture, stencil;

    public int Width { get; }
    public int Height { get; }
    public SKCanvas Canvas => surface.Canvas;

    public Target(GRContext skia, int width, int height, bool window = false)
    {
        (Width, Height) = (width, height);
        if (!window) MakeFramebuffer();
        wrapped = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo((uint)framebuffer, Gl.Rgba8));
        surface = SKSurface.Create(skia, wrapped, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
            ?? throw new InvalidOperationException($"this graphics card cannot hold a picture of {width} × {height}");
        if (window) return;
        using var same = new GRBackendTexture(width, height, false, new GRGlTextureInfo(Gl.Texture2D, (uint)texture, Gl.Rgba8));
        image = SKImage.FromTexture(skia, same, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888, SKAlphaType.Opaque);
    }

    public bool Fits(int width, int height) => width == Width && height == Height;

    /// <summary>What OpenGL draws from now on lands here.</summary>
    public void Begin(Color clear)
    {
        Gl.BindFramebuffer(Gl.Framebuffer, framebuffer);
        Gl.Viewport(0, 0, Width, Height);
        Gl.ClearColor(clear.R, clear.G, clear.B, 1);
        Gl.Clear(Gl.ColorBufferBit | Gl.StencilBufferBit);
    }

    /// <summary>Stretched into a part of another canvas, y down.</summary>
    public void DrawOn(SKCanvas canvas, Rect part) =>
        canvas.DrawImage(image, SKRect.Create(part.X, part.Y, part.Width, part.Height), new SKSamplingOptions(SKFilterMode.Linear));

    public byte[] Png()
    {
        int row = Width * 4;
        byte[] bottomFirst = new byte[row * Height], topFirst = new byte[row * Height];
        Gl.BindFramebuffer(Gl.Framebuffer, framebuffer);
        fixed (byte* first = bottomFirst) Gl.ReadPixels(0, 0, Width, Height, Gl.Rgba, Gl.UnsignedByte, first);
        for (int y = 0; y < Height; y++) bottomFirst.AsSpan((Height - 1 - y) * row, row).CopyTo(topFirst.AsSpan(y * row));
        // Opaque: what blending leaves in the alpha channel says nothing about the picture.
        fixed (byte* first = topFirst)
        {
            using var pixels = new SKPixmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque), (nint)first, row);
            return Engine.Png.Encode(pixels);
        }
    }

    public void Dispose()
    {
        image?.Dispose();
        surface.Dispose();
        wrapped.Dispose();
        fixed (int* name = &framebuffer) Gl.DeleteFramebuffers(1, name);
        fixed (int* name = &stencil) Gl.DeleteRenderbuffers(1, name);
        fixed (int* name = &texture) Gl.DeleteTextures(1, name);
    }

    void MakeFramebuffer()
    {
        fixed (int* name = &texture) Gl.GenTextures(1, name);
        Gl.BindTexture(Gl.Texture2D, texture);
        Gl.TexImage2D(Gl.Texture2D, 0, Gl.Rgba8, Width, Height, 0, Gl.Rgba, Gl.UnsignedByte, null);
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, Gl.Linear);

        fixed (int* name = &stencil) Gl.GenRenderbuffers(1, name);
        Gl.BindRenderbuffer(Gl.Renderbuffer, stencil);
        Gl.RenderbufferStorage(Gl.Renderbuffer, Gl.Depth24Stencil8, Width, Height);

        fixed (int* name = &framebuffer) Gl.GenFramebuffers(1, name);
        Gl.BindFramebuffer(Gl.Framebuffer, framebuffer);
        Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.ColorAttachment0, Gl.Texture2D, texture, 0);
        Gl.FramebufferRenderbuffer(Gl.Framebuffer, Gl.DepthStencilAttachment, Gl.Renderbuffer, stencil);
    }
}
