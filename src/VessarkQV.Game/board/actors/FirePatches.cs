namespace VessarkQV.Game;

/// <summary>Burning ground.</summary>
sealed class FirePatches
{
    public FirePatches(BoardSite site) { }

    public void Follow() { }
}
