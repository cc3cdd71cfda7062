namespace VessarkObrent.Core;

// A city and its saved record. What a wave has on the board is not saved.
partial class Sim2
{
    /// <param name="nowMs">Unix time in milliseconds.</param>
    /// <param name="firstOpenDone">The first gift has been taken.</param>
    public ObrentSaveData ToSave(long nowMs, bool firstOpenDone) => new()
    {
        version = ObrentSaveData.CurrentVersion,
        lastSeenMs = nowMs,
        gold = Gold,
        nextWave = NextWave,
        segmentsSurvived = SegmentsSurvived,
        senateLevel = SenateLevel,
        era = Era,
        senateDown = SenateDown,
        firstOpenDone = firstOpenDone,
        buildings = [.. Buildings.Select(Saved)],
    };

    static ObrentSaveBuilding Saved(Building2 building) => new()
    {
        kind = (int)building.kind,
        x = building.cellX, y = building.cellY, w = building.w, h = building.h,
        hp = building.hp, maxHp = building.maxHp,
        basePrice = building.basePrice,
        level = building.level,
        invested = building.invested,
        rebuildTotal = building.rebuildTotal, rebuildPaid = building.rebuildPaid, rebuildPaidTranches = building.rebuildPaidTranches,
        timesDestroyed = building.timesDestroyed,
    };

    /// <summary>The saved city between two waves; null when the record holds none.</summary>
    public static Sim2? FromSave(ObrentConfigData cfg, ObrentSaveData? save, bool synergy, bool persistDamage)
    {
        if (save?.buildings == null || Array.IndexOf(save.buildings, null) >= 0) return null;
        Sim2 city = new(cfg, synergy, persistDamage, save.gold)
        {
            Era = save.era >= 2 ? 2 : 1,
            SenateLevel = Math.Clamp(save.senateLevel, 1, ObrentConfigData.MaxSenateLevel),
            SegmentsSurvived = Math.Max(0, save.segmentsSurvived),
            NextWave = Math.Max(1, save.nextWave),
            SenateDown = save.senateDown,
        };
        foreach (ObrentSaveBuilding saved in save.buildings) city.Buildings.Add(Restored(cfg, saved, "b" + city.Buildings.Count));
        bool hasGrown = city.Era == 2 || city.HasLargeBoard();
        if (hasGrown) city.SizeBoard(cfg.gridCols, cfg.gridRows);
        city.RecomputeSynergy();
        // Era 2 may have been due at the end of the wave that was not saved. A city that has lost era 2 does not get it back by loading.
        if (!hasGrown && !city.SenateDown) city.TryUnlockEra2();
        return city;
    }

    static Building2 Restored(ObrentConfigData cfg, ObrentSaveBuilding saved, string id) => new()
    {
        id = id,
        kind = (BKind)saved.kind,
        cellX = saved.x, cellY = saved.y, w = Math.Max(1, saved.w), h = Math.Max(1, saved.h),
        hp = saved.hp, maxHp = saved.maxHp > 0 ? saved.maxHp : HpOf(cfg, (BKind)saved.kind),
        basePrice = saved.basePrice,
        level = Math.Max(1, saved.level),
        invested = saved.invested,
        rebuildTotal = saved.rebuildTotal, rebuildPaid = saved.rebuildPaid, rebuildPaidTranches = saved.rebuildPaidTranches,
        timesDestroyed = saved.timesDestroyed,
    };

    /// <summary>
    /// A city that fell back to era 1 kept the large board, which the record does not say. The senate does: it stands where growing put it.
    /// </summary>
    bool HasLargeBoard()
    {
        (int dx, int dy) = Growth();
        if ((dx, dy) != (0, 0) && FindSenate() is { } senate && senate.cellX == SenateX + dx && senate.cellY == SenateY + dy) return true;
        return Buildings.Exists(building => building.cellX + building.w > Cols || building.cellY + building.h > Rows);
    }
}
