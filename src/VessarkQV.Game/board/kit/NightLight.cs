namespace VessarkQV.Game;

/// <summary>What the lights of the night are made of.</summary>
static class NightLight
{
    const string Path = "Shaders/VessarkQVAdditiveSprite";

    static Material? material, colors;

    /// <summary>Brightens what is there, so that it has its own colours again. All such light is drawn before what is added.</summary>
    public static Material? ColorMaterial => colors.Exists() ? colors
        : AdditiveMaterial is { } light ? colors = new Material(light) { Blend = Blend.Light, Queue = Material.UsualQueue - 1 }
        : null;

    /// <summary>Adds its colour to what is there. Null, with an error in the log each time: then there are no lights.</summary>
    public static Material? AdditiveMaterial
    {
        get
        {
            if (material.Exists()) return material;
            if (Assets.Load<Shader>(Path) is { } shader) return material = new Material(shader, "VessarkQV Night Light (runtime)");
            Log.Error("[QVBoardView] additive shader missing; night lights off");
            return null;
        }
    }

    public static Color LightColor(float r, float g, float b, float intensity) => new(r, g, b, Math.Clamp(intensity, 0, 1));
}
