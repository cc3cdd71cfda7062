namespace VessarkObrent.Core;

// How waves end, what a segment brings, and the step into era 2.
partial class Sim2
{
    void CloseWave()
    {
        Phase = Phase.Build;
        if (era2Pending) UnlockEra2();
        if (Cfg.IsSegmentEnd(CurrentWave)) CloseSegment();
        NextWave = CurrentWave + 1;
    }

    void CloseSegment()
    {
        SegmentJustClosed = true;
        LastSegmentWaveReward = segWaveRewardAccum;
        LastSegmentBounty = segBountyAccum;
        segWaveRewardAccum = segBountyAccum = 0;
        SegmentsSurvived++;
        LastSegmentCloseWave = CurrentWave;
        if (!PersistDamage) FreeRestoreAll();
        TryUnlockEra2();
    }

    void FreeRestoreAll()
    {
        foreach (Building2 building in Buildings)
        {
            ForgetRebuild(building);
            building.hp = building.maxHp;
            if (building.kind == BKind.Senate)
            {
                SenateDown = false;
                building.invested = Math.Max(building.invested, Cfg.senateValue);
            }
            else if (building.invested == 0) building.invested = building.basePrice;
        }

        RecomputeSynergy();
    }

    public bool CanUnlockEra2() => Era == 1 && SegmentsSurvived >= Cfg.era2UnlockSegments && SenateLevel >= Cfg.era2SenateLevel;

    void TryUnlockEra2()
    {
        if (CanUnlockEra2()) UnlockEra2();
    }

    /// <summary>
    /// The board grows on all sides, so the city moves with its middle. A city that had lost era 2 kept the large board, and does not move.
    /// </summary>
    void UnlockEra2()
    {
        if (Era > 1) return;
        era2Pending = WaveActive;
        if (era2Pending) return;

        Era = 2;
        if (Cols == Cfg.gridColsEra1 && Rows == Cfg.gridRowsEra1)
        {
            (int dx, int dy) = Growth();
            foreach (Building2 building in Buildings)
            {
                building.cellX += dx;
                building.cellY += dy;
            }
        }

        SizeBoard(Cfg.gridCols, Cfg.gridRows);
        RecomputeSynergy();
        Era2Unlocked?.Invoke();
    }

    /// <summary>How many columns the large board adds in the west, and how many rows in the north.</summary>
    (int Cols, int Rows) Growth() => ((Cfg.gridCols - Cfg.gridColsEra1) / 2, (Cfg.gridRows - Cfg.gridRowsEra1) / 2);

    /// <summary>For developers: era 2 begins without its conditions, and the senate gets the level for it.</summary>
    public void DevUnlockEra2()
    {
        SenateLevel = Math.Max(SenateLevel, Cfg.era2SenateLevel);
        UnlockEra2();
    }

    /// <summary>For developers: the wave is won at once. If it closes a segment, the next step says so, like any other.</summary>
    public void DevSkipWave()
    {
        if (!WaveActive) return;
        foreach (Enemy2 enemy in Enemies) enemy.alive = false;
        Enemies.Clear();
        spawned = queue.Count;
        int reward = Cfg.WaveReward(CurrentWave);
        Gold += reward;
        segWaveRewardAccum += reward;
        SegmentJustClosed = false;
        CloseWave();
        segmentSkipped |= SegmentJustClosed;
    }
}
