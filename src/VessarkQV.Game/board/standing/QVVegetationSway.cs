namespace VessarkQV.Game;

/// <summary>
/// The wind, the same for all plants, and how each kind answers it. The graphics card bends them, with the values that are set here.
/// <see cref="Displace"/> tells where it puts a point.
/// </summary>
public static partial class QVVegetationSway
{
    public enum Kind { Tree, Shrub, Crop }

    /// <param name="BendRadians">Of the tip, in a steady wind.</param>
    /// <param name="FrequencyHz">Half the frequency of the flutter.</param>
    /// <param name="SwayBase">The share of its height that never moves.</param>
    /// <param name="Bend">An exponent: the higher it is, the more only the tip bends.</param>
    /// <param name="Flutter">Movement of its own, beside the wind.</param>
    /// <param name="Arch">How far the tip sinks when it bends.</param>
    public readonly record struct Profile(float BendRadians, float FrequencyHz, float SwayBase, float Bend, float Flutter, float Arch);

    /// <param name="WaveLength">Of the waves that travel over the board, in cells.</param>
    /// <param name="TravelSpeed">Cells a second.</param>
    /// <param name="GustLow">The wind's strength when it is calm; <paramref name="GustHigh"/> in a gust.</param>
    public readonly record struct WindField(
        Vector2 Direction, float WaveLength, float TravelSpeed, float NoiseScale, float NoiseDrift, float GustLow, float GustHigh)
    {
        public float FieldScale => 1 / MathF.Max(WaveLength, 0.001f);
        public float FlowSpeed => TravelSpeed * FieldScale;

        public Vector2 Heading => Direction.LengthSquared() > 1e-6f ? Vector2.Normalize(Direction) : Vector2.UnitX;
    }

    /// <summary>Developers may turn these while the game runs.</summary>
    public static class Feel
    {
        public static Profile Tree, Shrub, Crop;
        public static WindField Wind;

        static Feel() => ResetDefaults();

        public static void ResetDefaults()
        {
            Tree = new(0.065f, 0.03f, 0.68f, 2.59f, 0.14f, 1.6f);
            Shrub = new(0.115f, 0.22f, 0.18f, 1.15f, 0.17f, 1.6f);
            Crop = new(0.07f, 0.3f, 0.06f, 1, 0.11f, 2.2f);
            Wind = new(new(0.94f, -0.34f), 3.2f, 2.1f, 0.1f, 0.55f, 0.35f, 1.25f);
        }
    }

    public const string MaterialPath = "Materials/QVVegetationSway", BarleyId = "shrub_hand_barley";

    static readonly Uniform
        windTime = new("_QVWindTime"), windField = new("_QVWindField"), windGust = new("_QVWindGust"),
        bendRadians = new("_SwayBendRad"), frequency = new("_SwayHz"), swayBase = new("_SwayBase"),
        bend = new("_SwayBend"), flutter = new("_SwayFlutter"), arch = new("_SwayArch");

    public static float WindSeconds { get; private set; }

    public static void AdvanceWind(float dt)
    {
        WindSeconds += dt;
        WindField wind = Feel.Wind;
        Uniforms all = Shader.Shared;
        all.Set(windTime, WindSeconds);
        all.Set(windField, new Vector4(wind.Heading, wind.FieldScale, wind.FlowSpeed));
        all.Set(windGust, new Vector4(wind.NoiseScale, wind.NoiseDrift, wind.GustLow, wind.GustHigh));

        Profile tree = Feel.Tree, shrub = Feel.Shrub, crop = Feel.Crop;
        all.Set(bendRadians, new Vector4(tree.BendRadians, shrub.BendRadians, crop.BendRadians, 0));
        all.Set(frequency, new Vector4(tree.FrequencyHz, shrub.FrequencyHz, crop.FrequencyHz, 0));
        all.Set(swayBase, new Vector4(tree.SwayBase, shrub.SwayBase, crop.SwayBase, 0));
        all.Set(bend, new Vector4(tree.Bend, shrub.Bend, crop.Bend, 0));
        all.Set(flutter, new Vector4(tree.Flutter, shrub.Flutter, crop.Flutter, 0));
        all.Set(arch, new Vector4(tree.Arch, shrub.Arch, crop.Arch, 0));
    }

    public static Kind KindFor(string? id) =>
        id == BarleyId ? Kind.Crop : id?.StartsWith("tree_", StringComparison.Ordinal) == true ? Kind.Tree : Kind.Shrub;

    public static Profile ProfileFor(Kind kind) => kind switch
    {
        Kind.Tree => Feel.Tree,
        Kind.Crop => Feel.Crop,
        _ => Feel.Shrub,
    };

    /// <summary>Where in its swing a plant is, from 0 to 2 pi: always the same in the same cell.</summary>
    public static float StablePhase(string id, int x, int y)
    {
        uint hash = 2166136261;
        foreach (char letter in id) hash = (hash ^ letter) * 16777619;
        hash = (hash ^ (uint)x) * 403;
        hash = (hash ^ (uint)y) * 403;
        return (hash & 0xFFFFFF) / (float)0xFFFFFF * MathF.Tau;
    }

    /// <summary>How strongly it answers the wind, about 1.</summary>
    public static float StableGain(string id, int x, int y) => StablePhase(id, x, y) / MathF.Tau * 0.36f + 0.82f;

    /// <summary>What the shader has to know of one plant.</summary>
    public static Vector4 Traits(string id, int x, int y, Rect bounds) =>
        new(StablePhase(id, x, y), StableGain(id, x, y) + 2 * (int)KindFor(id), bounds.Y, bounds.Height);
}
