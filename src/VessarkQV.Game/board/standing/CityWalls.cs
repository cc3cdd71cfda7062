namespace VessarkQV.Game;

/// <summary>The walls of towns; each piece joins those beside it.</summary>
sealed class CityWalls
{
    public CityWalls(BoardSite site) { }

    public void Refresh() { }
}
