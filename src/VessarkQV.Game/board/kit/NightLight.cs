namespace VessarkQV.Game;

/// <summary>What all lights of the night have in common: they add their colour to what is there.</summary>
static class NightLight
{
    const string Path = "Shaders/VessarkQVAdditiveSprite";

    static Material? material;

    /// <summary>Null, with an error in the log each time: then there are no lights.</summary>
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
