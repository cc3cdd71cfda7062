namespace VessarkQV.Game;

/// <summary>A view for each enemy on the march and each ship.</summary>
sealed class EnemyViews
{
    readonly BoardSite site;
    readonly Mirror<int, EnemyView> views;

    /// <summary>Spawn ids of the enemies that begin to flash in this frame.</summary>
    readonly HashSet<int> struck = [];

    /// <summary>Whoever appears from now on is new on the board.</summary>
    bool hasBegun;

    public EnemyViews(BoardSite site)
    {
        this.site = site;
        views = new(Leave);
    }

    public void Tick(float battleDt)
    {
        struck.Clear();
        foreach (QVHit hit in site.Game.HitsThisFrame)
            if (QVHitFlash.ShouldFlash(hit)) struck.Add(hit.targetSpawnId);

        foreach (QVEnemy enemy in site.Sim.Enemies)
        {
            if (!enemy.alive) continue;
            EnemyView view = views.Find(enemy.spawnId) ?? views.Add(enemy.spawnId, new EnemyView(site, enemy, isNew: hasBegun));
            view.Tick(battleDt, struck.Contains(enemy.spawnId));
        }
        hasBegun = true;
    }

    /// <summary>Removes the views of enemies that are gone. What needs their last place must ask before.</summary>
    public void Sweep() => views.Sweep();

    /// <summary>Null: the enemy is gone.</summary>
    public EnemyView? Peek(int spawnId) => views.Peek(spawnId);

    /// <summary>A ship that was shot sinks. Others just vanish: the dead have left a corpse already.</summary>
    void Leave(EnemyView view)
    {
        foreach (QVHit hit in site.Game.HitsThisFrame)
        {
            if (hit.targetSpawnId != view.SpawnId || !QVTransportAnimation.ShouldSink(view.IsTransport, hit)) continue;
            QVTransportSinking.Spawn(site, view.Body);
            break;
        }
        view.Node.Destroy();
    }
}
