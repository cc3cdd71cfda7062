namespace VessarkQV.Game;

/// <summary>The flash where a shot lands.</summary>
sealed class Impacts
{
    public Impacts(BoardSite site) { }

    /// <param name="aoeRadius">Cells.</param>
    public void Spawn(Vector3 place, double aoeRadius) { }

    public void Follow(float dt) { }
}
