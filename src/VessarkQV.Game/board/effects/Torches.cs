namespace VessarkQV.Game;

/// <summary>Every flame that shines in the night: beside towers, at the goal, in fire baskets. They flicker.</summary>
sealed class Torches
{
    public Torches(BoardSite site) { }

    /// <summary>A tower's own light, at its node.</summary>
    public void Attach(Node node, QVTowerDef tower) { }

    public void Follow(float dt) { }
}
