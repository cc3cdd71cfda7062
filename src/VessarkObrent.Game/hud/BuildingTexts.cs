/*
 * Composes the localized lines the HUD shows about a building, an empty cell and the city's
 * present goal. SelectionInfo, Advice and Goal read the Sim2 they are given and put sentences
 * together from the private helpers. Nothing is cached, so a text is only as fresh as its call.
 * Cases are tested in order and the first match wins, so moving one changes what the player reads.
 */
namespace VessarkObrent.Game;

/// <summary>What the HUD says about buildings.</summary>
static class BuildingTexts
{
    /// <summary>
    /// The key holds the enum member in lower case: BKind.Goldmine looks up
    /// "building.name.goldmine", so renaming a member also changes its key.
    /// </summary>
    public static string Name(BKind kind) => ObrentLoc.TOr("building.name." + $"{kind}".ToLowerInvariant(), $"{kind}");

    public static string SelectionInfo(Sim2 sim, Building2 building)
    {
        string name = Name(building.kind);
        // Tested before the kind, so a ruined tower shows neither level nor damage.
        if (building.Ruined) return $"{name} · {ObrentLoc.T("ui.ruinedTag")}";
        if (sim.TowerDefIndex(building.kind) is >= 0 and var row)
            return $"{name} · {Level(building)}\n{Tower(sim, building, sim.Cfg.towers[row])}";

        // Hit points are rounded for ordinary buildings, while the senate's are cut off as in its
        // gauge, so both places agree: 99.6 reads 100 for a farm and 99 for the senate.
        int hp = (int)Math.Round(building.hp), maxHp = (int)building.maxHp;
        if (building.kind == BKind.Senate)
            return $"{ObrentLoc.F("building.senateHp", (int)building.hp, maxHp)} · {ObrentLoc.F("ui.senateLevel", sim.SenateLevel)}";
        if (building.IsWarehouse) return $"{name} · {Level(building)}\n{Capacity(sim, building)} · {hp}/{maxHp}";
        return $"{name} {hp}/{maxHp}";
    }

    /// <summary>What the next payment for a building buys, or else what it does for the city. Empty: there is nothing to add.</summary>
    /// <param name="building">Null: the cell is free.</param>
    public static string Advice(Sim2 sim, Building2? building)
    {
        // Comes before the SenateDown test, so a chosen ruin, even the senate's, names its own
        // next payment: with 2 tranches paid it speaks of the third.
        if (building is { Ruined: true })
        {
            string payment = ObrentAdvice.Say("advice.payment", building.rebuildPaidTranches + 1, sim.Cfg.rebuildTranches);
            return building.IsTower || building.IsWarehouse ? $"{payment}\n{ObrentAdvice.Say("advice.fromLevel1")}" : payment;
        }
        // The line that says so to everybody else makes way for what is chosen.
        if (sim.SenateDown) return ObrentAdvice.Say("advice.goalRebuild");
        // A null building matches no kind and ends in the empty text, as does a senate at its
        // highest level.
        return building?.kind switch
        {
            BKind.Senate when sim.SenateLevel < ObrentConfigData.MaxSenateLevel => NextSenate(sim, sim.SenateLevel + 1),
            BKind.Farm or BKind.Goldmine => ObrentAdvice.Say("advice.earns", $"{sim.YieldPerSec(building):0.#}"),
            BKind.Temple => ObrentAdvice.Say("advice.blesses", Percent(sim.Cfg.templeDamageBonus)),
            BKind.Ice => FrostEffects(sim, building),
            _ => "",
        };
    }

    /// <summary>What the city works for now.</summary>
    public static string Goal(Sim2 sim)
    {
        ObrentConfigData cfg = sim.Cfg;
        if (sim.SenateDown) return ObrentAdvice.Say("advice.goalRebuild");
        // The loop moves on to the first segment end at or after the wave: if segments ended at 5
        // and 10, wave 3 would give 5, and wave 5 would stay 5.
        int stage = sim.SegmentsSurvived + 1, last = sim.WaveActive ? sim.CurrentWave : sim.NextWave;
        while (!cfg.IsSegmentEnd(last)) last++;
        if (sim.CanUnlockEra2()) return ObrentAdvice.Say("advice.era2Soon");
        if (sim.Era > 1) return ObrentAdvice.Say("advice.goal", stage, last);
        // Still in era 1 with enough segments survived, so the senate's level is named instead: if
        // 2 were needed and 2 survived, stage is 3.
        return stage > cfg.era2UnlockSegments ? ObrentAdvice.Say("advice.goalSenate", cfg.era2SenateLevel)
            : ObrentAdvice.Say("advice.goalEra2", stage, last, cfg.era2UnlockSegments);
    }

    static string NextSenate(Sim2 sim, int level)
    {
        // Opens wants exactly this level, so towers unlocked earlier are not announced again.
        List<string> news = [.. BuildTray.DefenseKinds.Where(Opens).Select(Name)];
        int stages = sim.Cfg.era2UnlockSegments;
        if (sim.Era == 1 && level >= sim.Cfg.era2SenateLevel)
        {
            // Once the segments are survived, each level from era2SenateLevel up promises era 2;
            // before that, only the level that first meets the condition mentions it.
            if (sim.SegmentsSurvived >= stages) news.Add(ObrentAdvice.Say("advice.senateEra2"));
            else if (level == sim.Cfg.era2SenateLevel) news.Add(ObrentAdvice.Say("advice.senateEra2Later", stages));
        }
        return news.Count == 0 ? ObrentAdvice.Say("advice.senateNothing", level)
            : ObrentAdvice.Say("advice.senateBrings", level, string.Join(ObrentLoc.T("ui.dirSep"), news));

        bool Opens(BKind kind) => sim.TowerDefIndex(kind) is >= 0 and var row && sim.Cfg.towers[row].minSenateLevel == level;
    }

    static string FrostEffects(Sim2 sim, Building2 altar)
    {
        double[] slows = sim.Cfg.towers[sim.TowerDefIndex(BKind.Ice)].slowPct;
        string slow = Slow(altar.level);
        if (sim.CanUpgrade(altar)) slow += ObrentLoc.T("ui.upArrow") + Slow(altar.level + 1);
        string effects = ObrentAdvice.Say("advice.slows", slow);
        if (!sim.SynergyEnabled) return effects;
        return effects + ObrentLoc.T("ui.dirSep") + ObrentAdvice.Say("advice.hurries", Percent(sim.Cfg.synergyIceAdjacentAtkSpd));

        // Level 1 reads slows[0], so levels must start at 1; one beyond the end of the table reads
        // as 0%.
        string Slow(int level) => $"{Percent(level <= slows.Length ? slows[level - 1] : 0)}%";
    }

    /// <summary>
    /// Turns a share into whole percent: 0.15 gives 15. Exact halves go to the even number, so
    /// 0.125 gives 12.
    /// </summary>
    static int Percent(double share) => (int)Math.Round(share * 100);

    static string Level(Building2 building) => ObrentLoc.F("ui.level", building.level);

    static string Tower(Sim2 sim, Building2 tower, ObrentTowerDef row)
    {
        string damage = ObrentLoc.F("ui.damage", $"{sim.TowerDamage(tower):0.#}");
        if (sim.CanUpgrade(tower)) damage += $"{ObrentLoc.T("ui.upArrow")}{sim.TowerDamageAtLevel(tower, tower.level + 1):0.#}";
        string range = ObrentLoc.F("ui.range", $"{row.range:0.#}");
        // The rate includes the tower's own atkSpdMult, while the range comes straight from its
        // config row.
        return $"{damage} · {range} · {ObrentLoc.F("ui.rate", $"{row.fireRate * tower.atkSpdMult:0.##}")}";
    }

    static string Capacity(Sim2 sim, Building2 warehouse)
    {
        string now = ObrentLoc.F("ui.capacity", sim.WarehouseCapAt(warehouse.level));
        return sim.CanUpgrade(warehouse) ? $"{now}{ObrentLoc.T("ui.upArrow")}+{sim.WarehouseCapAt(warehouse.level + 1)}" : now;
    }
}
