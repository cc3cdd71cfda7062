namespace VessarkQV.Game;

/// <summary>The wind, the same for all plants.</summary>
static class QVVegetationSway
{
    public static void AdvanceWind(float dt) { }
}
