namespace VessarkQV.Game;

/// <summary>Enemies that are hit flash for some frames: frames, not seconds, so that it shows at every speed, and in a pause.</summary>
public static class QVHitFlash
{
    static readonly Uniform flashColor = new("_FlashColor");

    /// <summary>Developers may turn these while the game runs.</summary>
    public static class Feel
    {
        public static bool Enabled, FlashOnBurnTicks;
        public static float Frames, Amount;

        /// <summary>The width of a flash along the body's edge, in cells; 0: all of it flashes.</summary>
        public static float EdgeCells;
        public static Color BodyColor;

        /// <summary>For bodies behind something.</summary>
        public static Color OccludedFill;

        static Feel() => ResetDefaults();

        public static void ResetDefaults()
        {
            Enabled = true;
            FlashOnBurnTicks = false;
            Frames = 2;
            Amount = 1;
            EdgeCells = 0;
            BodyColor = Color.White;
            OccludedFill = Color.White;
        }
    }

    public static int FrameCount => Math.Max(1, (int)MathF.Round(Feel.Frames));

    public static bool ShouldFlash(in QVHit hit) => Feel.Enabled && (!hit.burn || Feel.FlashOnBurnTicks);

    public static int AdvanceFrames(int framesLeft, bool hitThisFrame) => hitThisFrame ? FrameCount : Math.Max(framesLeft - 1, 0);

    public static float AmountForFrames(int framesLeft) => framesLeft > 0 && Feel.Enabled ? Math.Clamp(Feel.Amount, 0, 1) : 0;

    /// <param name="edgeTexels">See <see cref="EdgeTexelsFor"/>.</param>
    public static void ApplyToBody(SpriteView? body, float amount, float edgeTexels)
    {
        if (body == null) return;
        // These travel with the sprite, so that a flashing crowd is still drawn at once.
        body.Extra = new Vector4(amount, MathF.Max(edgeTexels, 0), 0, 0);
        Shader.Shared.Set(flashColor, QVOcclusionOutline.Numbers(Feel.BodyColor));
    }

    public static float EdgeTexelsFor(SpriteView? body) =>
        body == null || Feel.EdgeCells <= 0 ? 0 : QVOcclusionOutline.WidthInTexels(body.Sprite, Feel.EdgeCells, body.Node.WorldScale.X);
}
