/*
 * Gathers the kinds of saves that QVProgressStore announces and sends them to QVAnalytics as one
 * event that describes the player's progress. Begin subscribes and reports once with the trigger
 * "boot". After that OnSaved fills the list of triggers, and Follow, which has to be called again
 * and again, flushes it when the waiting time is over. End only unsubscribes: kinds that still
 * wait then go out only by a later Follow or Flush.
 */
namespace VessarkQV.Game;

/// <summary>Reports the player's progress some time after it was saved, since saves come in groups.</summary>
sealed class SnapshotWatch(QVFlow flow)
{
    const string ProgressSnapshotEvent = "progress_snapshot";
    const double SnapshotQuietSeconds = 5;

    /// <summary>What was saved since the last report, each kind once.</summary>
    readonly List<string> triggers = [];
    /// <summary>
    /// The real time of the first save in the waiting group; it means something only while triggers
    /// is not empty.
    /// </summary>
    double dirtySince;

    public void Begin()
    {
        QVProgressStore.Saved += OnSaved;
        Emit("boot");
    }

    public void End() => QVProgressStore.Saved -= OnSaved;

    public void Follow()
    {
        if (triggers.Count > 0 && Clock.Real - dirtySince >= SnapshotQuietSeconds) Flush();
    }

    /// <summary>Reports at once, if there is anything new.</summary>
    public void Flush()
    {
        if (triggers.Count == 0) return;
        string trigger = string.Join('+', triggers);
        // Emptied only after joining, so the next save starts a new group with its own time.
        triggers.Clear();
        Emit(trigger);
    }

    void OnSaved(string kind)
    {
        // Later saves do not put the report off: after saves at 0, 3 and 4 seconds it goes out
        // with the first Follow at 5 seconds or later.
        if (triggers.Count == 0) dirtySince = Clock.Real;
        if (!triggers.Contains(kind)) triggers.Add(kind);
    }

    void Emit(string trigger) =>
        QVAnalytics.Track(ProgressSnapshotEvent, Describe(trigger, flow.Progress, flow.Meta, flow.Endless, QVConfig.Data));

    static Dictionary<string, object?> Describe(
        string trigger, QVProgress progress, QVMetaProgress meta, QVEndlessProgress endless, QVConfigData cfg)
    {
        Dictionary<string, object?> properties = new()
        {
            ["game"] = "VessarkQV",
            ["trigger"] = trigger,
            ["total_stars"] = progress.TotalStars,
            ["levels_cleared"] = Enumerable.Range(0, progress.LevelCount).Count(level => progress.StarsFor(level) > 0),
            ["level_count"] = progress.LevelCount,
            ["resume_index"] = progress.ResumeIndex,
            ["xp_earned"] = meta.XpEarned,
            ["xp_spent"] = meta.XpSpent,
            ["xp_available"] = meta.XpAvailable,
        };
        if (QVMeta.IsConfigured(cfg))
        {
            string[] towers = [.. cfg.meta.towers!.Select(tower => tower.id).Where(id => !string.IsNullOrEmpty(id))];
            string[] unlocked = Array.FindAll(towers, id => meta.IsTowerUnlocked(cfg, id));
            properties["towers_unlocked"] = unlocked.Length;
            properties["towers_unlocked_list"] = string.Join(',', unlocked);
            properties["perks_unlocked"] = towers.Sum(id => meta.PerksUnlockedCount(cfg, id));
            properties["slots_unlocked"] = meta.SlotsUnlocked(cfg);
        }
        // Empty slots give "" and drop out, so the list does not tell which slot a tower was in.
        string[] carried = [.. Enumerable.Range(0, QVMeta.SlotCount).Select(meta.CarriedAt).Where(id => id != "")];
        properties["loadout"] = string.Join(',', carried);
        properties["loadout_size"] = carried.Length;
        // Max would throw on an empty sequence of numbers; without endless levels the best wave is
        // 0.
        properties["endless_best_wave"] = Enumerable.Range(0, endless.LevelCount).Select(endless.BestWave).DefaultIfEmpty().Max();
        return properties;
    }
}
