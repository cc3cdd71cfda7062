namespace VessarkQV.Game;

/// <summary>Dead enemies lie where they fell until the wave is over.</summary>
sealed class Corpses(BoardSite site, EnemyViews enemies)
{
    readonly QVEnemyDeathReceipt receipts = new();

    /// <summary>Since the last wave ended.</summary>
    readonly List<QVEnemyCorpse> lying = [];
    int sweptThroughWave = site.Sim.WavesCompleted;

    /// <inheritdoc cref="BoardSite.PlaceCopy"/>
    public void TakeOver(Corpses there, float stretch)
    {
        foreach (QVEnemyCorpse corpse in there.lying) lying.Add(corpse.CopyTo(site, stretch));
    }

    /// <summary>Call it before <see cref="EnemyViews.Sweep"/>: the views of the dead know which way they faced.</summary>
    public void Follow()
    {
        foreach (QVHit hit in site.Game.HitsThisFrame)
        {
            if (!receipts.Accept(hit)) continue;
            bool facingRight = enemies.Peek(hit.targetSpawnId)?.FacingRight ?? hit.displayVictimFacingRight;
            if (QVEnemyCorpse.Spawn(site, hit.displayVictimId, site.Game.WorldFromGrid(hit.x, hit.y), facingRight) is { } corpse)
                lying.Add(corpse);
        }
        if (sweptThroughWave >= site.Sim.WavesCompleted) return;
        sweptThroughWave = site.Sim.WavesCompleted;
        foreach (QVEnemyCorpse corpse in lying) corpse.Sweep();
        lying.Clear();
    }
}
