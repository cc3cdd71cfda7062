namespace VessarkQV.Game;

/// <summary>
/// Shows an enemy's outline behind what hides it. All that may hide enemies leaves a mark on the screen, bodies wipe it where they stand
/// in front, and a copy of each body is drawn only where a mark is left.
/// </summary>
public sealed class QVOcclusionOutline : Component
{
    public const string OccluderShaderPath = "Shaders/VessarkQVOccluderStencil", OutlineShaderPath = "Shaders/VessarkQVOccludedOutline";
    public const int OccluderStencilRef = 1, OccludeeStencilRef = 0;

    static readonly Uniform stencilRef = new("_StencilRef"), outlineColor = new("_OutlineColor"), alphaCutoff = new("_AlphaCutoff");

    static Finishes? finishes;
    static bool isResolved;

    readonly SpriteView source;

    /// <summary>Developers may turn these while the game runs.</summary>
    public static class Feel
    {
        public static bool Enabled;
        public static Color OutlineColor, FillColor;
        public static float WidthCells;

        /// <summary>Fainter texels do not belong to the body.</summary>
        public static float AlphaCutoff;

        static Feel() => ResetDefaults();

        public static void ResetDefaults()
        {
            Enabled = true;
            WidthCells = 0.055f;
            AlphaCutoff = 0.35f;
            OutlineColor = new Color(1, 0.96f, 0.86f);
            FillColor = new Color(0.1f, 0.09f, 0.12f, 0);
        }
    }

    QVOcclusionOutline(SpriteView source, SpriteView target)
    {
        this.source = source;
        Renderer = target;
    }

    public SpriteView Renderer { get; }

    /// <summary>How far the body flashes, 0 to 1: hits on hidden enemies are seen too. Call <see cref="SyncNow"/> after a change.</summary>
    public float Flash;

    /// <summary>False without the two shaders: then hidden enemies stay hidden.</summary>
    public static bool Available => Resolve() != null;

    /// <summary>For towers and props.</summary>
    public static void MarkOccluder(SpriteView renderer) => renderer.Material = Resolve()?.Occluder ?? renderer.Material;

    /// <summary>For enemies, which need this material to flash, too.</summary>
    public static void MarkOccludee(SpriteView renderer) => renderer.Material = Resolve()?.Occludee ?? renderer.Material;

    public static QVOcclusionOutline? Attach(SpriteView? body, int sortingOrder)
    {
        if (body == null || Resolve() is not { } finish) return null;
        Node node = new("OcclusionOutline", body.Node);
        SpriteView target = node.Add(new SpriteView { Material = finish.Outline, Order = sortingOrder });
        QVOcclusionOutline outline = node.Add(new QVOcclusionOutline(body, target));
        outline.SyncNow();
        return outline;
    }

    public void SyncNow()
    {
        Renderer.Enabled = Feel.Enabled && source.Enabled && source.Sprite != null;
        if (!Renderer.Enabled) return;
        Renderer.Sprite = source.Sprite;
        Renderer.FlipX = source.FlipX;
        Renderer.FlipY = source.FlipY;
        Renderer.Color = FillWithFlash(Feel.FillColor, Flash);
        Renderer.Extra = new Vector4(WidthInTexels(source.Sprite, Feel.WidthCells, Node.WorldScale.X), 0, 0, 0);
        Renderer.Material!.Values.Set(outlineColor, Numbers(Feel.OutlineColor));
        Renderer.Material.Values.Set(alphaCutoff, Feel.AlphaCutoff);
    }

    public static Color FillWithFlash(Color rest, float flash) => Color.Lerp(rest, QVHitFlash.Feel.OccludedFill, Math.Clamp(flash, 0, 1));

    /// <summary>How many of a sprite's texels are as wide as a length on the board.</summary>
    public static float WidthInTexels(Sprite? sprite, float worldWidth, float worldScaleX)
    {
        float wide = sprite == null ? 0 : MathF.Abs(worldScaleX) * sprite.Bounds.Width;
        return wide <= 0.0001f ? 1 : MathF.Max(1, sprite!.Pixels.Width / wide * worldWidth);
    }

    protected override void LateFrame() => SyncNow();

    internal static Vector4 Numbers(Color color) => new(color.R, color.G, color.B, color.A);

    static Finishes? Resolve()
    {
        if (isResolved) return finishes;
        isResolved = true;
        if (Assets.Load<Shader>(OccluderShaderPath) is { Works: true } body
            && Assets.Load<Shader>(OutlineShaderPath) is { Works: true } outline)
        {
            return finishes = new Finishes(
                Marked(body, OccluderStencilRef), Marked(body, OccludeeStencilRef), Marked(outline, OccluderStencilRef));
        }
        Log.Warn($"[QVOcclusionOutline] shader missing ({OccluderShaderPath} / {OutlineShaderPath}); occluded enemies stay hidden.");
        return null;
    }

    static Material Marked(Shader shader, int mark)
    {
        Material material = new(shader);
        material.Values.Set(stencilRef, mark);
        return material;
    }

    /// <summary>Shared by all, so that crowds are drawn at once.</summary>
    sealed record Finishes(Material Occluder, Material Occludee, Material Outline);
}
