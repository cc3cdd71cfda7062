using System.Globalization;

namespace VessarkQV.Game;

/// <summary>Shadows of clouds drift over the board while it is dry.</summary>
public sealed class QVCloudShadowEffect : SceneOverlay
{
    static readonly Uniform noiseTexture = new("_NoiseTex"), liftTone = new("_LiftTone"), liftIntensity = new("_LiftIntensity"),
        shadowTone = new("_ShadowTone"), shadowIntensity = new("_ShadowIntensity"), shadowThreshold = new("_ShadowThreshold"),
        shadowSoftness = new("_ShadowSoftness"), cloudScale = new("_CloudScale"), cloudDirection = new("_CloudDirection"),
        cloudPhase = new("_CloudPhase");

    CloudPattern pattern;
    Texture noise;

    /// <summary>How often the pattern has drifted by its own length.</summary>
    float phase;

    // For pictures and films: "cloudfx=0" and "cloudphase=0.4" in the page address, or the options of the same names.
    bool isForbidden, isPinned;

    public QVCloudShadowEffect(QVGame game) : base(game, "CloudShadowWorldOverlay", BoardOrder.Clouds,
        "Shaders/VessarkQVCloudShadowOverlay", "[QVCloudShadowEffect] shader missing; effect disabled")
    {
        ReadOptions();
        // Even if it rains now: painting when the rain ends would hold up the battle.
        pattern = CloudPattern.Of(QVConfig.Data.cloudShadow);
        noise = pattern.Paint();
    }

    protected override bool Tick(float dt, Uniforms values)
    {
        QVCloudShadowDef clouds = QVConfig.Data.cloudShadow;
        // No shadows at night, when the road is hard enough to see.
        float day = 1 - QVNightSceneEffect.NightAmount(Game);
        if (!clouds.enabled || isForbidden || day == 0 || QVRainSceneEffect.RainingNow(Game)) return false;
        if (!isPinned) phase += dt / Math.Max(1, clouds.cycleSeconds);
        KeepPattern(CloudPattern.Of(clouds));

        Vector2 wind = new(clouds.directionX, clouds.directionY);
        wind = wind.LengthSquared() < 1e-6f ? Vector2.UnitX : Vector2.Normalize(wind);
        values.Set(noiseTexture, noise);
        values.Set(liftTone, new Vector4(clouds.liftToneR, clouds.liftToneG, clouds.liftToneB, 1));
        values.Set(liftIntensity, day * Math.Clamp(clouds.liftIntensity, 0, 1));
        values.Set(shadowTone, new Vector4(clouds.shadowToneR, clouds.shadowToneG, clouds.shadowToneB, 1));
        values.Set(shadowIntensity, day * Math.Clamp(clouds.shadowIntensity, 0, 1));
        values.Set(shadowThreshold, Math.Clamp(clouds.shadowThreshold, 0, 1));
        values.Set(shadowSoftness, Math.Clamp(clouds.shadowSoftness, 0.001f, 0.5f));
        values.Set(cloudScale, 1 / Math.Max(0.01f, 2 * Game.FitOrthoSize * Math.Max(0.1f, clouds.cloudSize)));
        values.Set(cloudDirection, new Vector4(wind, 0, 0));
        values.Set(cloudPhase, phase);
        return true;
    }

    protected override void Destroyed() => noise.Destroy();

    /// <summary>Paints anew after other numbers were loaded.</summary>
    void KeepPattern(CloudPattern wanted)
    {
        if (wanted == pattern) return;
        noise.Destroy();
        noise = wanted.Paint();
        pattern = wanted;
    }

    void ReadOptions()
    {
        isForbidden = App.Asked("cloudfx") == "0";
        Pin(App.Asked("cloudphase"));
        for (int i = 0; i + 1 < App.Args.Count; i++)
        {
            if (App.Args[i] == "-cloudfx") isForbidden = App.Args[i + 1] == "0";
            if (App.Args[i] == "-cloudPhase") Pin(App.Args[i + 1]);
        }
    }

    /// <summary>Lets the clouds stand still at a place in their cycle. Anything but a number is ignored.</summary>
    void Pin(string? at)
    {
        if (!float.TryParse(at, NumberStyles.Float, CultureInfo.InvariantCulture, out float place)) return;
        phase = place - MathF.Floor(place);
        isPinned = true;
    }
}
