namespace VessarkQV.Core;

/// <summary>What a tower can do, with its level, its perk and its neighbours.</summary>
public sealed partial class QVSim
{
    // --- For screens, by the tower's place in the list: 0 where there is none.

    public double TowerRange(int i) => TowerOrNull(i) is { } tower ? RangeOf(tower) : 0;
    public double TowerFireRate(int i) => TowerOrNull(i) is { } tower ? RateOf(tower) : 0;
    public double TowerDamage(int i) => TowerOrNull(i) is { } tower ? DamageOf(tower) : 0;
    public double TowerSlowPct(int i) => TowerOrNull(i) is { } tower ? SlowOf(tower) : 0;
    public double TowerScatter(int i) => TowerOrNull(i) is { } tower ? ScatterOf(tower) : 0;
    public double TowerCritChance(int i) => TowerOrNull(i) is { } tower ? CritChanceFor(tower) : 0;
    public int TowerYieldGold(int i) => TowerOrNull(i) is { } tower && QVMath.IsYield(DefOf(tower)) ? YieldGoldOf(tower) : 0;
    public double TowerYieldPeriod(int i) => TowerOrNull(i) is { } tower ? QVMath.YieldPeriodOf(DefOf(tower)) : 0;
    public double TowerYieldSecondsLeft(int i) => TowerOrNull(i)?.yieldTimer ?? 0;
    public bool TowerDousedByRain(int i) => TowerOrNull(i) is { } tower && DousedByRain(DefOf(tower));

    // What it has from its neighbours. The accuracy is a factor, so it is 1 where there is no tower.
    public double TowerNeighbourRateBonus(int i) => TowerOrNull(i) is { } tower ? BonusFromBeside(tower, QVPerkEffect.AdjacentRate) : 0;
    public double TowerNeighbourAimMult(int i) => TowerOrNull(i) is { } tower ? NeighbourAimMult(tower) : 1;

    // What it gives to its neighbours.
    public double TowerAdjacentRateGranted(int i) => PerkValue(TowerOrNull(i), QVPerkEffect.AdjacentRate);
    public double TowerAdjacentAimGranted(int i) => PerkValue(TowerOrNull(i), QVPerkEffect.AdjacentAim);
    public double TowerAdjacentCritGranted(int i) => PerkValue(TowerOrNull(i), QVPerkEffect.AdjacentCrit);
    public double TowerNeighbourIncomeGranted(int i) => PerkValue(TowerOrNull(i), QVPerkEffect.NeighbourIncome);

    // --- For the battle

    QVTower? TowerOrNull(int index) => (uint)index < (uint)Towers.Count ? Towers[index] : null;

    QVTowerDef DefOf(QVTower tower) => Cfg.towers[tower.defIndex];
    QVEnemyDef DefOf(QVEnemy enemy) => Cfg.enemies[enemy.defIndex];

    /// <summary>0 without a perk of this effect.</summary>
    static double PerkValue(QVTower? tower, string effect) => tower?.perk?.effect == effect ? tower.perk.value : 0;

    /// <summary>1 without a perk of this effect.</summary>
    static double PerkMult(QVTower tower, string effect) => PerkValue(tower, effect) is > 0 and var mult ? mult : 1;

    double RangeOf(QVTower tower) => DousedByRain(DefOf(tower)) ? 0 : DefOf(tower).range * PerkMult(tower, QVPerkEffect.Range);

    /// <summary>Shots a second.</summary>
    double RateOf(QVTower tower) =>
        DefOf(tower).fireRate * PerkMult(tower, QVPerkEffect.Rate) * (1 + BonusFromBeside(tower, QVPerkEffect.AdjacentRate));

    double DamageOf(QVTower tower) =>
        QVMath.DamageAtLevel(Cfg, DefOf(tower), tower.level) * PerkMult(tower, QVPerkEffect.Damage);

    double SlowOf(QVTower tower) =>
        Math.Min(QVPerkEffect.MaxSlow, QVMath.SlowPctAtLevel(DefOf(tower), tower.level) + PerkValue(tower, QVPerkEffect.SlowBonus));

    static double VulnMultOf(QVTower tower) => tower.perk is { effect: QVPerkEffect.Vulnerable } perk ? perk.value2 : 0;

    double CritChanceFor(QVTower tower) =>
        Math.Clamp(CombatNumbers.critChance + BonusFromBeside(tower, QVPerkEffect.AdjacentCrit), 0, 1);

    bool IsCritical(QVTower tower, int shotId) => Hash01(shotId, CritSalt) < CritChanceFor(tower);

    /// <summary>How many cells off a shot may go, on either axis.</summary>
    double ScatterOf(QVTower tower)
    {
        QVTowerDef def = DefOf(tower);
        if (QVMath.AttackKindOf(def) is QVAttackKind.Trap or QVAttackKind.Mire or QVAttackKind.Yield or QVAttackKind.Beacon) return 0;
        double error = def.aimError > 0 ? def.aimError : CombatNumbers.aimError;
        return error * RangeOf(tower) * PerkMult(tower, QVPerkEffect.Aim) * NeighbourAimMult(tower);
    }

    /// <summary>A neighbour counts once for each cell along which it stands.</summary>
    double BonusFromBeside(QVTower tower, string effect)
    {
        double sum = 0;
        int side = FootprintOfTower(tower);
        for (int i = 0; i < 4 * side; i++)
        {
            (int x, int y) = CellBeside(tower, side, i);
            sum += PerkValue(TowerOrNull(TowerIndexAt(x, y)), effect);
        }
        return sum;
    }

    /// <summary>Only from the cells beside the first one, also for a large tower.</summary>
    double NeighbourAimMult(QVTower tower) =>
        AimMultAt(tower.cellX + 1, tower.cellY) * AimMultAt(tower.cellX - 1, tower.cellY)
        * AimMultAt(tower.cellX, tower.cellY + 1) * AimMultAt(tower.cellX, tower.cellY - 1);

    double AimMultAt(int x, int y) => TowerOrNull(TowerIndexAt(x, y)) is { } tower ? PerkMult(tower, QVPerkEffect.AdjacentAim) : 1;

    /// <summary>The cells along the four sides of a tower, also those off the board.</summary>
    public IEnumerable<(int X, int Y)> AdjacentCells(QVTower? tower)
    {
        if (tower == null) yield break;
        int side = FootprintOfTower(tower);
        for (int i = 0; i < 4 * side; i++) yield return CellBeside(tower, side, i);
    }

    /// <summary>Above, below, left and right in turn.</summary>
    static (int X, int Y) CellBeside(QVTower tower, int side, int i) => (i % 4) switch
    {
        0 => (tower.cellX + i / 4, tower.cellY - 1),
        1 => (tower.cellX + i / 4, tower.cellY + side),
        2 => (tower.cellX - 1, tower.cellY + i / 4),
        _ => (tower.cellX + side, tower.cellY + i / 4),
    };
}
