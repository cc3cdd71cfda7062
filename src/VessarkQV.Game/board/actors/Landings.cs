namespace VessarkQV.Game;

/// <summary>What each shot leaves that has come down in this frame.</summary>
sealed class Landings
{
    public Landings(BoardSite site, Impacts impacts, IceEffects ice, QVSmokePuffs smoke, QVStuckArrows arrows) { }

    public void Follow() { }
}
