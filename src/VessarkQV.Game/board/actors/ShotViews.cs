namespace VessarkQV.Game;

/// <summary>A view for each shot in the air.</summary>
sealed class ShotViews
{
    public ShotViews(BoardSite site, TowerViews towers, Impacts impacts, IceEffects ice) { }

    public void Follow() { }
}
