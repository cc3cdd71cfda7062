namespace VessarkQV.Game;

/// <summary>What a tower does, in figures: one still to be built, or one that stands, with what perk and neighbours add.</summary>
readonly record struct TowerNumbers(
    QVTowerDef Def, double Damage, double SlowPct, int YieldGold, double Range, double Rate, double YieldPeriod)
{
    /// <summary>By how much its neighbours speed it up, and by what they multiply how far its shots miss.</summary>
    public double NeighbourRateBonus { get; init; }
    public double NeighbourAimMult { get; init; } = 1;

    /// <summary>What it gives to its neighbours.</summary>
    public bool GrantsLevy { get; init; }
    public bool GrantsCalibration { get; init; }

    /// <summary>A tower that is still to be built.</summary>
    public static TowerNumbers Of(QVConfigData cfg, QVTowerDef def) => new(
        def, QVMath.DamageAtLevel(cfg, def, 1), QVMath.SlowPctAtLevel(def, 1), def.yieldGold, def.range, def.fireRate, def.yieldPeriod);

    /// <summary>A tower that stands on the board.</summary>
    public static TowerNumbers Of(QVSim sim, int tower) => new(
        sim.Cfg.towers[sim.Towers[tower].defIndex], sim.TowerDamage(tower), sim.TowerSlowPct(tower), sim.TowerYieldGold(tower),
        sim.TowerRange(tower), sim.TowerFireRate(tower), sim.TowerYieldPeriod(tower))
    {
        NeighbourRateBonus = sim.TowerNeighbourRateBonus(tower),
        NeighbourAimMult = sim.TowerNeighbourAimMult(tower),
        GrantsLevy = sim.TowerAdjacentRateGranted(tower) > 0,
        GrantsCalibration = sim.TowerAdjacentAimGranted(tower) > 0,
    };

    public string DamageText => QVMath.AttackKindOf(Def) switch
    {
        QVAttackKind.Mire => QVLoc.F("ui.slow", (SlowPct * 100).ToString("0")),
        QVAttackKind.Yield => QVLoc.F("ui.yield", YieldGold),
        QVAttackKind.Beacon => QVLoc.T("ui.damage.beacon"),
        _ => QVLoc.F("ui.damage", Damage.ToString("0.#")),
    };

    public string RangeText => QVMath.AttackKindOf(Def) switch
    {
        QVAttackKind.Mire => QVLoc.T("ui.range.mire"),
        QVAttackKind.Trap => QVLoc.T("ui.range.trap"),
        QVAttackKind.Yield => QVLoc.T(GrantsLevy ? "ui.range.house.levy" : "ui.range.house"),
        _ when GrantsCalibration => QVLoc.F("ui.range.granting", Range.ToString("0.#")),
        not QVAttackKind.Beacon when NeighbourAimMult < 0.999 =>
            QVLoc.F("ui.range.calibrated", Range.ToString("0.#"), Percent(1 - NeighbourAimMult)),
        _ => QVLoc.F("ui.range", Range.ToString("0.#")),
    };

    public string RateText
    {
        get
        {
            int levy = Percent(NeighbourRateBonus);
            string rate = Rate.ToString("0.##"), reload = (Rate > 1e-9 ? 1 / Rate : 0).ToString("0.#");
            return QVMath.AttackKindOf(Def) switch
            {
                QVAttackKind.Mire => QVLoc.T("ui.rate.mire"),
                QVAttackKind.Yield => QVLoc.F("ui.rate.house", YieldPeriod.ToString("0.#")),
                QVAttackKind.Beacon => QVLoc.T("ui.rate.beacon"),
                QVAttackKind.Trap => levy > 0 ? QVLoc.F("ui.rate.trap.buffed", reload, levy) : QVLoc.F("ui.rate.trap", reload),
                _ => levy > 0 ? QVLoc.F("ui.rate.buffed", rate, levy) : QVLoc.F("ui.rate", rate),
            };
        }
    }

    /// <summary>Halves go to the even neighbour.</summary>
    static int Percent(double share) => (int)Math.Round(share * 100);
}
