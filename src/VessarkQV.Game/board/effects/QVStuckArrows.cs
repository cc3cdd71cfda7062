namespace VessarkQV.Game;

/// <summary>Spent arrows in the ground.</summary>
sealed class QVStuckArrows
{
    public QVStuckArrows(BoardSite site) { }

    /// <param name="facing">Degrees.</param>
    public void Add(Vector3 place, float facing, Sprite sprite, float worldWidth) { }

    public void Tick(float dt) { }
}
