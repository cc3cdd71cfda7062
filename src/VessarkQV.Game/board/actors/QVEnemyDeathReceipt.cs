namespace VessarkQV.Game;

/// <summary>Nobody falls twice, however many shots hit him at once.</summary>
public sealed class QVEnemyDeathReceipt
{
    /// <summary>By spawn id.</summary>
    readonly HashSet<int> seen = [];

    /// <summary>True: this hit felled somebody, and leaves a body.</summary>
    public bool Accept(in QVHit hit) => QVEnemyDeathAnimation.ShouldPlay(hit) && seen.Add(hit.targetSpawnId);
}
