namespace VessarkQV.Game;

/// <summary>An arrow rises from each tower that its neighbours have made faster.</summary>
sealed class QVBuffArrows
{
    public QVBuffArrows(BoardSite site) { }

    public void Follow(float dt) { }
}
