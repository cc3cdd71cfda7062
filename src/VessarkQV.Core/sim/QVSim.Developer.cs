namespace VessarkQV.Core;

/// <summary>What developers and audits may do to a battle.</summary>
public sealed partial class QVSim
{
    /// <summary>Removes all enemies of the running wave, also those still to come, and settles it as if it had been fought.</summary>
    public void DevSkipWave()
    {
        if (Phase != QVPhase.Wave) return;
        RemoveEnemies();
        spawnedCount = spawnQueue.Length;
        if (NextWaveComesByItself) RollOverToNextWave();
        else CompleteWave();
    }

    /// <summary>Not earned, so it brings no experience. A negative amount takes gold.</summary>
    public void DevGiveGold(int amount) => Gold = QVMath.AddClamped(Gold, amount);

    public void DevGiveLives(int amount) => Lives = QVMath.AddClamped(Lives, amount);

    public void DevSetVictoryForAudit()
    {
        WavesCompleted = WavesTotal;
        Phase = QVPhase.Victory;
    }

    public void DevSetDefeatForAudit()
    {
        Lives = 0;
        Phase = QVPhase.Defeat;
    }

    /// <summary>Back to the first wave with towers, gold and lives as they are. Refused while a wave runs.</summary>
    public bool DevSandboxRewind()
    {
        if (Phase == QVPhase.Wave) return false;
        if (Phase == QVPhase.Defeat) RemoveEnemies();
        WavesCompleted = 0;
        Phase = QVPhase.Build;
        return true;
    }

    void RemoveEnemies()
    {
        foreach (QVEnemy enemy in Enemies) enemy.alive = false;
        Enemies.Clear();
    }

    /// <summary>Spawns an enemy that costs no lives. The refusal is a sentence for the developer.</summary>
    public bool DebugSpawn(int defIndex, out string? refusal)
    {
        bool ship = defIndex >= 0 && defIndex < Cfg.enemies.Length && QVMath.IsTransport(Cfg.enemies[defIndex]);
        refusal = null;
        if (Phase != QVPhase.Wave) refusal = "no wave running — press start first (enemies only move during a wave)";
        else if (ship && !HasSeaRoute)
            refusal = "this map has no sealane, sea entrance or landing point — a ship has nowhere to sail";
        else if (!TrySpawnAtEntrance(defIndex, WavesCompleted + 1, null))
            refusal = ship
                ? "the sea entrance is occupied — it clears as the last hull sails on"
                : "the entrance is occupied — it clears as the last body walks on";
        else Enemies[^1].debugSpawn = true;
        return refusal == null;
    }
}
