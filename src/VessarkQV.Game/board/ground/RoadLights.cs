namespace VessarkQV.Game;

/// <summary>Lamps along the road at night.</summary>
sealed class RoadLights
{
    public RoadLights(BoardSite site, Ground ground) { }

    /// <summary>The road has changed.</summary>
    public void Refresh() { }
}
