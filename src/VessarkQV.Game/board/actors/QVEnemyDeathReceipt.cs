namespace VessarkQV.Game;

/// <summary>Lets each enemy die once, however many shots hit it at the same time.</summary>
public sealed class QVEnemyDeathReceipt
{
    /// <summary>By spawn id.</summary>
    readonly HashSet<int> seen = [];

    /// <summary>True: this hit killed, and leaves a corpse.</summary>
    public bool Accept(in QVHit hit) => QVEnemyDeathAnimation.ShouldPlay(hit) && seen.Add(hit.targetSpawnId);
}
