namespace VessarkQV.Game;

/// <summary>Rocks, fences, aqueducts: what the level has put beside the road.</summary>
sealed class MapDecorations
{
    public MapDecorations(BoardSite site) { }

    public void Rebuild() { }

    /// <summary>See <see cref="BoardSite.Built"/>.</summary>
    public void HideUnderTowers() { }

    public void Animate(float battleDt) { }
}
