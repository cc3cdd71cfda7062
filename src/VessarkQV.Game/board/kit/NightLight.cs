namespace VessarkQV.Game;

/// <summary>The materials of lights at night.</summary>
static class NightLight
{
    static Material? material, haze, colors;

    /// <summary>Adds its colour to what is there. Null, with an error in the log each time: then there are no lights.</summary>
    public static Material? AdditiveMaterial => Find(ref material, "Shaders/VessarkQVAdditiveSprite");

    /// <summary>The same in the shape of a flame's light, whatever the sprite shows.</summary>
    public static Material? FireHaze => Find(ref haze, "Shaders/VessarkQVFireLight");

    /// <summary>Brightens what is there, so that it has its own colours again. All such light is drawn before what is added.</summary>
    public static Material? FireColors => colors.Exists() ? colors
        : FireHaze is { } light ? colors = new Material(light) { Blend = Blend.Light, Queue = Material.UsualQueue - 1 }
        : null;

    static Material? Find(ref Material? known, string path)
    {
        if (known.Exists()) return known;
        if (Assets.Load<Shader>(path) is { } shader) return known = new Material(shader, "VessarkQV Night Light (runtime)");
        Log.Error("[QVBoardView] additive shader missing; night lights off");
        return null;
    }

    public static Color LightColor(float r, float g, float b, float intensity) => new(r, g, b, Math.Clamp(intensity, 0, 1));
}
