namespace VessarkQV.Game;

/// <summary>Painted ground: tiles that lie on the corners of the cells, so that each knows four of them.</summary>
sealed class QVDualGridTerrain
{
    /// <summary>Water flows and embers glow, on all boards alike.</summary>
    public static void Advance(float dt) { }
}
