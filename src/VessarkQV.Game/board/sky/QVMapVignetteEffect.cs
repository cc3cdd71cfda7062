namespace VessarkQV.Game;

/// <summary>Darkens the board towards its frame: the screen without the bands of HUD and tray.</summary>
public sealed class QVMapVignetteEffect(QVGame game) : SceneOverlay(game, "MapVignetteWorldOverlay", BoardOrder.Vignette,
    "Shaders/VessarkQVMapVignette", "[QVMapVignetteEffect] shader missing; vignette disabled")
{
    static readonly Uniform strength = new("_Strength"), radius = new("_Radius"), softness = new("_Softness"), frameRect = new("_FrameRect");

    protected override bool Follow(Uniforms values)
    {
        QVMapVignetteDef vignette = QVConfig.Data.mapVignette;
        values.Set(strength, Math.Clamp(vignette.strength, 0, 1));
        values.Set(radius, Math.Clamp(vignette.radius, 0.05f, 2));
        values.Set(softness, Math.Clamp(vignette.softness, 0.01f, 2));
        values.Set(frameRect, FrameRect());
        return vignette is { enabled: true, strength: > 0 };
    }

    /// <summary>In the world: its middle, and 1 / half its size.</summary>
    Vector4 FrameRect()
    {
        LayoutResult layout = Game.Layout;
        Rect seen = QVGame.Cam.View;
        float unit = seen.Height / QVGame.EffectiveScreen.Height, frame = (float)layout.FramePx;
        float left = seen.X + unit * frame, right = seen.Right - unit * frame;
        float low = seen.Y + unit * ((float)layout.TrayPx + frame), high = seen.Bottom - unit * ((float)layout.HudPx + frame);
        return new Vector4((left + right) / 2, (low + high) / 2, 2 / Math.Max(0.002f, right - left), 2 / Math.Max(0.002f, high - low));
    }
}
