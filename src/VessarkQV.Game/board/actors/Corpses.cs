namespace VessarkQV.Game;

/// <summary>The fallen lie where they fell until the next wave.</summary>
sealed class Corpses
{
    public Corpses(BoardSite site, EnemyViews enemies) { }

    public void Follow() { }
}
