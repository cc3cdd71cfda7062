namespace VessarkQV.Game;

/// <summary>Where enemies come from and where they want to go: gates, landings, and the building that they are after.</summary>
sealed class Endpoints
{
    public Endpoints(BoardSite site, Torches torches, BoardWishes wishes) { }

    /// <summary>Puts everything where the battle has it now, and shows what the map editor wants to see.</summary>
    public void Place() { }
}
