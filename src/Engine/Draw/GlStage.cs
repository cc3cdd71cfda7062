using SkiaSharp;

namespace Engine;

/// <summary>Draws the board with OpenGL and the panels over it with the painting library, which share one context.</summary>
internal abstract class GlStage : Stage
{
    readonly GRContext skia;
    readonly Board board;

    /// <summary>The frame, in the size of the <see cref="Screen"/>.</summary>
    protected Target Picture { get; private set; }

    /// <param name="lookup">See <see cref="Gl.Load"/>. The context is current by now.</param>
    protected GlStage(nint lookup)
    {
        Gl.Load(lookup);
        using var calls = lookup == 0 ? GRGlInterface.Create() : GRGlInterface.Create(Gl.Find);
        skia = GRContext.CreateGl(calls) ?? throw new InvalidOperationException("this machine has no OpenGL 3.3");
        board = new Board();
        Picture = new Target(skia, Screen.Width, Screen.Height);
        TakeOver();
        Screen.HasGraphics = true;
    }

    public override void Draw()
    {
        if (Picture.Width != Screen.Width || Picture.Height != Screen.Height)
        {
            Picture.Dispose();
            Picture = new Target(skia, Screen.Width, Screen.Height);
        }
        Picture.Begin(Scene.Camera.Clear);
        board.Draw(Scene.Camera);

        // The library remembers what it set, and must be told that we were here.
        skia.ResetContext();
        Ui.Paint(Picture.Canvas);
        skia.Flush();
        TakeOver();
    }

    public override byte[] Png() => Picture.Png();

    public override void Dispose()
    {
        Screen.HasGraphics = false;
        board.Dispose();
        Picture.Dispose();
        // Panels may still hold pictures of theirs: these must not look for the context later.
        skia.AbandonContext(releaseResources: true);
        skia.Dispose();
    }

    /// <summary>Sets all that the painting library leaves changed and our drawing relies on.</summary>
    static unsafe void TakeOver()
    {
        Gl.ActiveTexture(Gl.Texture0);
        // Its sampler would win over the filter of our textures.
        Gl.BindSampler(0, 0);
        Gl.Disable(Gl.ScissorTest);
        Gl.Disable(Gl.StencilTest);
        Gl.Disable(Gl.DepthTest);
        // Mirrored sprites turn the other way round.
        Gl.Disable(Gl.CullFace);
        // It clears the stencil too, as far as the mask allows.
        Gl.StencilMask(255);
        Gl.ColorMask(1, 1, 1, 1);
        Gl.Enable(Gl.Blend);
        Gl.BlendFuncSeparate(Gl.SrcAlpha, Gl.OneMinusSrcAlpha, Gl.One, Gl.OneMinusSrcAlpha);
    }
}
