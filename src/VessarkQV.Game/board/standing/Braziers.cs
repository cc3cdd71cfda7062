namespace VessarkQV.Game;

/// <summary>The fire baskets that belong to a level.</summary>
sealed class Braziers
{
    public Braziers(BoardSite site, Torches torches) { }

    public void Animate(float battleDt) { }
}
