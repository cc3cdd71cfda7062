using System.Buffers;

namespace Engine;

/// <summary>A picture on the graphics card that OpenGL draws on.</summary>
sealed unsafe class Framebuffer : IDisposable
{
    readonly int framebuffer, stencil;
    (int X, int Y, int Width, int Height)? limit;

    /// <summary>The one on which OpenGL draws now.</summary>
    public static Framebuffer? Current { get; private set; }

    public int Width { get; }
    public int Height { get; }
    public int Name => framebuffer;
    public int Texture { get; }

    public Framebuffer(int width, int height)
    {
        Width = width;
        Height = height;
        int texture, stencil, framebuffer;
        Gl.GenTextures(1, &texture);
        Gl.BindTexture(Gl.Texture2D, texture);
        Gl.TexImage2D(Gl.Texture2D, 0, Gl.Rgba8, Width, Height, 0, Gl.Rgba, Gl.UnsignedByte, null);
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, Gl.Linear);

        Gl.GenRenderbuffers(1, &stencil);
        Gl.BindRenderbuffer(Gl.Renderbuffer, stencil);
        Gl.RenderbufferStorage(Gl.Renderbuffer, Gl.Depth24Stencil8, Width, Height);

        Gl.GenFramebuffers(1, &framebuffer);
        Gl.BindFramebuffer(Gl.Framebuffer, framebuffer);
        Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.ColorAttachment0, Gl.Texture2D, texture, 0);
        Gl.FramebufferRenderbuffer(Gl.Framebuffer, Gl.DepthStencilAttachment, Gl.Renderbuffer, stencil);
        Texture = texture;
        this.stencil = stencil;
        this.framebuffer = framebuffer;
    }

    /// <summary>What OpenGL draws from now on lands here.</summary>
    /// <param name="part">In pixels from the lower left. Nothing outside is cleared or drawn.</param>
    public void Begin(Color clear, (int X, int Y, int Width, int Height)? part = null)
    {
        limit = part;
        Resume();
        // A narrower mask would limit the clearing too.
        Gl.StencilMask(255);
        Gl.ClearColor(clear.R, clear.G, clear.B, clear.A);
        Gl.Clear(Gl.ColorBufferBit | Gl.StencilBufferBit);
    }

    /// <summary>Goes on drawing here after another one was drawn on.</summary>
    public void Resume()
    {
        Current = this;
        Gl.BindFramebuffer(Gl.Framebuffer, framebuffer);
        Gl.Viewport(0, 0, Width, Height);
        Gl.Disable(Gl.ScissorTest);
        if (limit is not { } part) return;
        Gl.Enable(Gl.ScissorTest);
        Gl.Scissor(part.X, part.Y, part.Width, part.Height);
    }

    /// <summary>Copies a part to the same place of another picture, or elsewhere. Software does this 20 times as fast as drawing.</summary>
    /// <param name="to">Its framebuffer; 0: the window's.</param>
    /// <param name="part">In pixels from the lower left.</param>
    public void CopyTo(int to, (int X, int Y, int Width, int Height) part, int right = 0, int up = 0)
    {
        (int x, int y, int width, int height) = part;
        Gl.BindFramebuffer(Gl.ReadFramebuffer, framebuffer);
        Gl.BindFramebuffer(Gl.DrawFramebuffer, to);
        Gl.BlitFramebuffer(x, y, x + width, y + height,
            x + right, y + up, x + right + width, y + up + height, Gl.ColorBufferBit, Gl.Nearest);
    }

    /// <summary>Four bytes for each pixel, the top row first.</summary>
    public void Read(Span<byte> pixels)
    {
        int row = Width * 4;
        byte[] bottomFirst = ArrayPool<byte>.Shared.Rent(row * Height);
        Gl.BindFramebuffer(Gl.Framebuffer, framebuffer);
        fixed (byte* first = bottomFirst) Gl.ReadPixels(0, 0, Width, Height, Gl.Rgba, Gl.UnsignedByte, first);
        for (int y = 0; y < Height; y++) bottomFirst.AsSpan((Height - 1 - y) * row, row).CopyTo(pixels.Slice(y * row, row));
        ArrayPool<byte>.Shared.Return(bottomFirst);
    }

    public void Dispose()
    {
        int texture = Texture, framebuffer = this.framebuffer, stencil = this.stencil;
        Gl.DeleteFramebuffers(1, &framebuffer);
        Gl.DeleteRenderbuffers(1, &stencil);
        Gl.DeleteTextures(1, &texture);
    }
}
