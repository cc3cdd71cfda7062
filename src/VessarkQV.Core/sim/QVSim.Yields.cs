namespace VessarkQV.Core;

/// <summary>Buildings that pay gold during a wave.</summary>
public sealed partial class QVSim
{
    /// <summary>Limits the payments of a very long step; the rest is paid in the next ones.</summary>
    const int MaxPayoutsPerStep = 1000;

    /// <summary>Earned gold also becomes experience.</summary>
    void Earn(int gold)
    {
        Gold = QVMath.AddClamped(Gold, gold);
        GoldEarned = QVMath.AddClamped(GoldEarned, gold);
    }

    void StepYield(QVTower tower, double dt)
    {
        double period = QVMath.YieldPeriodOf(DefOf(tower));
        if (period > 0) PayOut(ref tower.yieldTimer, period, dt, YieldGoldOf(tower), tower.cellX, tower.cellY, fromGoal: false);
    }

    /// <summary>Pays for the first time in the first step of the battle.</summary>
    void StepGoalYield(double dt)
    {
        if (Cfg is { goalYieldGold: > 0, goalYieldPeriod: > 0, goalCell.Length: >= 2 })
            PayOut(ref goalYieldTimer, Cfg.goalYieldPeriod, dt, Cfg.goalYieldGold, GoalCenterX, GoalCenterY, fromGoal: true);
    }

    void PayOut(ref double timer, double period, double dt, int gold, int x, int y, bool fromGoal)
    {
        timer -= dt;
        for (int i = 0; i < MaxPayoutsPerStep && timer <= 0; i++)
        {
            timer += period;
            Earn(gold);
            YieldsThisTick.Add(new() { cellX = x, cellY = y, gold = gold, fromGoal = fromGoal });
        }
    }

    int YieldGoldOf(QVTower tower)
    {
        int own = QVMath.AddClamped(DefOf(tower).yieldGold, (int)PerkValue(tower, QVPerkEffect.Income));
        return QVMath.AddClamped(own, NeighbourIncomeBonus(tower));
    }

    /// <summary>For each yielding building beside it, however many cells they share.</summary>
    int NeighbourIncomeBonus(QVTower tower)
    {
        int each = (int)PerkValue(tower, QVPerkEffect.NeighbourIncome), sum = 0;
        if (each <= 0) return 0;
        foreach (QVTower other in Towers)
            if (QVMath.IsYield(DefOf(other)) && StandBeside(tower, other)) sum = QVMath.AddClamped(sum, each);
        return sum;
    }

    /// <summary>Side by side, not only corner to corner.</summary>
    bool StandBeside(QVTower a, QVTower b)
    {
        int gapX = Gap(a.cellX, FootprintOfTower(a), b.cellX, FootprintOfTower(b));
        int gapY = Gap(a.cellY, FootprintOfTower(a), b.cellY, FootprintOfTower(b));
        return Math.Max(gapX, gapY) == 0 && gapX != gapY;

        // Negative where they overlap along the axis, 0 where one begins at the other's end.
        static int Gap(int a, int sizeA, int b, int sizeB) => Math.Max(a, b) - Math.Min(a + sizeA, b + sizeB);
    }
}
