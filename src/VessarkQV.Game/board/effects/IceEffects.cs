namespace VessarkQV.Game;

/// <summary>Mist and splinters of frozen shots.</summary>
sealed class IceEffects
{
    public IceEffects(BoardSite site) { }

    /// <param name="aoeRadius">Cells.</param>
    public void SpawnBurst(Vector3 place, double aoeRadius) { }

    public void Follow(float dt) { }
}
