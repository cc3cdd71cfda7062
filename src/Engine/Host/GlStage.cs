using SkiaSharp;

namespace Engine;

/// <summary>Draws the scene with OpenGL and the panels over it with the painting library, which share one context.</summary>
abstract class GlStage : Stage
{
    readonly GRContext skia;
    readonly Renderer renderer;
    Target picture;
    Target? window, surroundings;

    /// <summary>Where the game was, and what hung beside it, when the surroundings were painted.</summary>
    (Rect Game, Texture? Curtain) hung;

    /// <summary>What of the picture has to be drawn again. Each part takes as many draw calls as the whole scene.</summary>
    readonly Areas stale = new(most: 4, fewPixels: 100_000);

    /// <summary>What the picture was cleared with; null: it is new.</summary>
    Color? cleared;

    /// <summary>The part of the last frame that showed the scene.</summary>
    SKRectI opened;

    /// <summary>The picture is another one than in the last frame.</summary>
    protected bool HasNews { get; private set; }

    /// <param name="lookup">See <see cref="Gl.Load"/>. The context is current by now.</param>
    protected GlStage(nint lookup)
    {
        Gl.Load(lookup);
        using GRGlInterface calls = lookup == 0 ? GRGlInterface.Create() : GRGlInterface.Create(Gl.Find);
        skia = GRContext.CreateGl(calls) ?? throw new InvalidOperationException("this machine has no OpenGL 3.3");
        Renderer.Current = renderer = new Renderer();
        picture = new Target(skia, Screen.Width, Screen.Height);
        TakeOver();
    }

    /// <summary>
    /// What would come out the same is not drawn again: an idle screen costs next to nothing. The scene is left out under the solid parts
    /// of a panel.
    /// </summary>
    public override void Draw()
    {
        if (!picture.Fits(Screen.Width, Screen.Height))
        {
            picture.Dispose();
            // The library keeps textures for later ones of the same size, up to 256 MB, and no size comes back.
            skia.PurgeUnlockedResources(scratchResourcesOnly: true);
            picture = new Target(skia, Screen.Width, Screen.Height);
            cleared = null;
        }
        Color clear = Scene.Camera.Clear;
        stale.Clear();
        HandOver();
        Ui.Refresh(picture.Canvas, stale);
        SKRectI open = Ui.Open;
        TakeOver();
        SKRectI news = Pixels(renderer.Gather(Scene.Camera));
        stale.Mark(open == opened ? SKRectI.Intersect(news, open) : open);
        if (clear != cleared || GuiLayer.Changed) stale.Mark(new SKRectI(0, 0, picture.Width, picture.Height));
        HasNews = stale.Count > 0;
        // One after the other, scene and panels: they may overlap, and what shines through must not be drawn twice.
        foreach (SKRectI part in stale)
        {
            DrawScene(clear, SKRectI.Intersect(part, open));
            HandOver();
            DrawPanels(part);
            TakeOver();
        }
        cleared = clear;
        opened = open;
    }

    public override byte[] Png() => picture.Png();

    public override void Dispose()
    {
        Renderer.Current = null;
        renderer.Dispose();
        picture.Dispose();
        window?.Dispose();
        surroundings?.Dispose();
        GuiLayer.Release();
        // Panels may still hold pictures of theirs: these must not look for the context later.
        skia.AbandonContext(releaseResources: true);
        skia.Dispose();
    }

    /// <summary>Brings the picture into a part of the window, counted from the top left. Beside it hangs the curtain.</summary>
    /// <param name="framebuffer">Stands for the window where there is none; 0: the window.</param>
    protected void ShowInWindow(int width, int height, Rect part, int framebuffer = 0)
    {
        // Copying costs software next to nothing.
        if (part != new Rect(0, 0, width, height)) Surroundings(width, height, part).CopyTo(framebuffer, 0, 0);
        if (part.Width != picture.Width || part.Height != picture.Height) Stretch(width, height, part);
        else picture.CopyTo(framebuffer, (int)part.X, height - (int)part.Bottom);
    }

    /// <summary>All that the window shows beside the game, in its size.</summary>
    Target Surroundings(int width, int height, Rect part)
    {
        if (surroundings != null && surroundings.Fits(width, height) && hung == (part, Curtain)) return surroundings;
        surroundings?.Dispose();
        surroundings = new Target(skia, width, height);
        hung = (part, Curtain);
        HandOver();
        surroundings.Canvas.Clear(SKColors.Black);
        if (Curtain != null && part.X > 0)
        {
            DrawCurtain(Curtain, surroundings.Canvas, part.X + part.Width, width, height, side: 1);
            DrawCurtain(Curtain, surroundings.Canvas, part.X, 0, height, side: -1);
        }
        TakeOver();
        return surroundings;
    }

    void Stretch(int width, int height, Rect part)
    {
        if (window == null || !window.Fits(width, height))
        {
            window?.Dispose();
            window = new Target(skia, width, height, window: true);
        }
        HandOver();
        picture.DrawOn(window.Canvas, part);
        TakeOver();
    }

    /// <param name="from">Where the game ends, <paramref name="to"/> where the window does.</param>
    /// <param name="side">-1: the left one, mirrored.</param>
    static void DrawCurtain(Texture curtain, SKCanvas canvas, float from, float to, float height, int side)
    {
        float scale = height / curtain.Height;
        using SKShader cloth = curtain.For(canvas).ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp,
            new SKSamplingOptions(SKFilterMode.Linear), new SKMatrix(side * scale, 0, from, 0, scale, 0, 0, 0, 1));
        using SKPaint paint = new();
        paint.Shader = cloth;
        canvas.DrawRect(Math.Min(from, to), 0, Math.Abs(to - from), height, paint);
    }

    /// <param name="part">Panels hide the rest of it, which may be all, or it looks as it did.</param>
    void DrawScene(Color clear, SKRectI part)
    {
        if (part.Width <= 0 || part.Height <= 0) return;
        picture.Begin(clear, part);
        renderer.Draw();
    }

    /// <summary>All that a part of the world touches, and a pixel round it: sizes are rounded.</summary>
    SKRectI Pixels(Rect world)
    {
        if (world == default) return default;
        Vector3 low = Scene.Camera.ToScreen(new Vector3(world.X, world.Y, 0));
        Vector3 high = Scene.Camera.ToScreen(new Vector3(world.Right, world.Bottom, 0));
        return SKRectI.Ceiling(new SKRect(low.X - 1, picture.Height - high.Y - 1, high.X + 1, picture.Height - low.Y + 1), outwards: true);
    }

    void DrawPanels(SKRectI part)
    {
        SKCanvas canvas = picture.Canvas;
        int all = canvas.Save();
        canvas.ClipRect(part);
        Ui.Draw(canvas);
        GuiLayer.Draw(canvas);
        canvas.RestoreToCount(all);
    }

    /// <summary>The painting library remembers the state that it set, and must be told that we changed it.</summary>
    void HandOver() => skia.ResetContext();

    /// <summary>Lets the library finish, and sets all that it leaves changed and our own drawing relies on.</summary>
    unsafe void TakeOver()
    {
        skia.Flush();
        Gl.ActiveTexture(Gl.Texture0);
        // Its sampler would win over the filter of our textures.
        Gl.BindSampler(0, 0);
        Gl.Disable(Gl.ScissorTest);
        Gl.Disable(Gl.StencilTest);
        Gl.Disable(Gl.DepthTest);
        // Mirrored sprites turn the other way round.
        Gl.Disable(Gl.CullFace);
        Gl.ColorMask(1, 1, 1, 1);
        Gl.Enable(Gl.Blend);
        Gl.BlendFuncSeparate(Gl.SrcAlpha, Gl.OneMinusSrcAlpha, Gl.One, Gl.OneMinusSrcAlpha);
    }
}
