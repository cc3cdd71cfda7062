namespace VessarkQV.Game;

/// <summary>The bridges over rivers.</summary>
sealed class Bridges
{
    public Bridges(BoardSite site) { }

    public void Rebuild() { }
}
