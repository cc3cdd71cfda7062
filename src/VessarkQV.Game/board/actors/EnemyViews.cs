namespace VessarkQV.Game;

/// <summary>A view for each enemy on the march and each ship.</summary>
sealed class EnemyViews
{
    public EnemyViews(BoardSite site) { }

    public void Follow(float battleDt) { }

    /// <summary>The dead leave. Who wants to know where they stood has asked before.</summary>
    public void Sweep() { }

    /// <summary>Null: there is none, or he is gone.</summary>
    /// <param name="spawnId">As hits and shots have it.</param>
    public EnemyView? Peek(int spawnId) => null;
}
