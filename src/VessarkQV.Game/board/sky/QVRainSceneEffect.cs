/*
 * Draws falling rain over the view and answers whether it rains now or at some time in this
 * battle. Its RainAmount is separate from the mist's, so each fades by its own switch. Tick moves
 * the fade, then the phase, then fills the shader's values; false hides the overlay.
 */
namespace VessarkQV.Game;

/// <summary>Falling rain.</summary>
public sealed class QVRainSceneEffect(QVGame game) : SceneOverlay(game, "RainWeatherWorldOverlay", BoardOrder.Rain,
    "Shaders/VessarkQVRainOverlay", "[QVRainSceneEffect] shader missing or unsupported; rain disabled")
{
    static readonly Uniform color = new("_RainColor"), opacity = new("_Opacity"), density = new("_Density"), slant = new("_Slant"),
        streakLength = new("_StreakLength"), streakWidth = new("_StreakWidth"),
        rainPhase = new("_RainPhase"), aspect = new("_ViewportAspect");

    readonly RainAmount amount = new(game);
    float phase;

    /// <summary>
    /// The battle's weather alone: it can be true while the settings hide the rain.
    /// </summary>
    public static bool RainingNow(QVGame game) => game.Sim.IsRaining;

    /// <summary>It rains in this battle at some time, and rain is shown.</summary>
    public static bool RainIsOn(QVGame game) => QVConfig.Data.rainScene.enabled && game.Sim.EverRains;

    protected override bool Tick(float dt, Uniforms values)
    {
        QVRainSceneDef rain = QVConfig.Data.rainScene;
        if (!amount.Tick(dt, rain.enabled, rain.transitionSeconds)) return false;
        // Summed frame by frame, so a changed fallSpeed alters only the movement to come. At speed
        // 2, a frame of 0.02 s adds 0.04.
        phase += dt * Math.Clamp(rain.fallSpeed, 0.1f, 4);
        values.Set(color, new Vector4(rain.colorR, rain.colorG, rain.colorB, 1));
        values.Set(opacity, Math.Clamp(rain.opacity, 0, 1) * amount.Value);
        values.Set(density, Math.Clamp(rain.density, 8, 48));
        values.Set(streakLength, Math.Clamp(rain.streakLength, 0.1f, 0.9f));
        values.Set(streakWidth, Math.Clamp(rain.streakWidth, 0.005f, 0.08f));
        values.Set(slant, Math.Clamp(rain.slant, -0.5f, 0.5f));
        values.Set(rainPhase, phase);
        values.Set(aspect, QVGame.Cam.Aspect);
        return true;
    }
}
