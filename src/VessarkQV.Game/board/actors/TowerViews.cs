namespace VessarkQV.Game;

/// <summary>A view for each tower, and the smoke of building and tearing down.</summary>
sealed class TowerViews
{
    public TowerViews(BoardSite site, Torches torches, QVSmokePuffs smoke) { }

    /// <summary>Fills <see cref="BoardSite.Built"/> too.</summary>
    public void Follow() { }

    /// <summary>After the shots of this frame are known.</summary>
    public void Animate(float battleDt) { }
}
