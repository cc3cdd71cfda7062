/*
 * Draws mist over the view while it rains, tinted and thinned by the night. The base class calls
 * Tick once the camera has moved and hides the overlay when it returns false. RainAmount decides
 * whether mist shows and how strongly; the rest of Tick passes clamped settings to the shader.
 */
namespace VessarkQV.Game;

/// <summary>The mist that comes with the rain.</summary>
public sealed class QVRainMistSceneEffect(QVGame game) : SceneOverlay(game, "RainMistWorldOverlay", BoardOrder.RainMist,
    "Shaders/VessarkQVRainMistOverlay", "[QVRainMistSceneEffect] shader missing or unsupported; mist disabled")
{
    static readonly Uniform color = new("_MistColor"), opacity = new("_MistOpacity"), scale = new("_MistScale"),
        softness = new("_MistSoftness"), coverage = new("_MistCoverage"), driftSpeed = new("_MistDriftSpeed"),
        mistPhase = new("_MistPhase"), aspect = new("_ViewportAspect");

    readonly RainAmount amount = new(game);
    float phase;

    protected override bool Tick(float dt, Uniforms values)
    {
        QVRainSceneDef rain = QVConfig.Data.rainScene;
        // Comes before amount.Value is read, as it moves the fade on. While it returns false the
        // phase stands still.
        if (!amount.Tick(dt, rain is { enabled: true, mistEnabled: true }, rain.transitionSeconds)) return false;
        phase += dt;
        // It lies over the night's own colour. Bright mist would hide the road there, so it takes that colour too, and grows thinner.
        float dark = QVNightSceneEffect.NightAmount(Game);
        QVNightSceneDef night = QVConfig.Data.nightScene;
        Vector4 light = Vector4.Lerp(Vector4.One, new Vector4(night.overlayR, night.overlayG, night.overlayB, 1), dark);
        values.Set(color, light * new Vector4(rain.mistColorR, rain.mistColorG, rain.mistColorB, 1));
        // Only the setting is clamped, so the fade can still begin near 0. In full rain 0.5 stays
        // 0.5 by day and becomes 0.5 * 0.6 = 0.3 at full night.
        values.Set(opacity, Math.Clamp(rain.mistOpacity, 0.15f, 0.6f) * amount.Value * (1 - 0.4f * dark));
        values.Set(scale, Math.Clamp(rain.mistScale, 0.5f, 6));
        values.Set(softness, Math.Clamp(rain.mistSoftness, 0.05f, 1));
        values.Set(coverage, Math.Clamp(rain.mistCoverage, 0.1f, 0.9f));
        values.Set(driftSpeed, Math.Clamp(rain.mistDriftSpeed, 0.01f, 0.5f));
        values.Set(mistPhase, phase);
        values.Set(aspect, QVGame.Cam.Aspect);
        return true;
    }
}
