namespace VessarkObrent.Game;

/// <summary>Why something cannot be done now, for players who try it all the same.</summary>
static class Reasons
{
    /// <summary>A price above what the treasury can hold will never be saved up, and nobody should wait for it.</summary>
    public static string Unpaid(Sim2 sim, int price) =>
        price > sim.TotalCap() ? ObrentAdvice.Say("advice.needsWarehouse", sim.TotalCap())
            : ObrentAdvice.Say("advice.goldShort", price - sim.Gold);

    /// <summary>Of a kind that can be built, but not now or not there.</summary>
    public static string Unbuilt(ObrentGame game, BKind kind)
    {
        if (!game.HasSelection) return ObrentLoc.T("ui.pickSpot");
        int price = game.Sim.BuildCostNow(kind);
        return game.Sim.Gold < price ? Unpaid(game.Sim, price) : ObrentAdvice.Say("advice.raiderOnCell");
    }

    public static string Locked(Sim2 sim, BKind kind)
    {
        if (sim.TowerDefIndex(kind) is >= 0 and var tower)
            return ObrentAdvice.Say("advice.senateFirst", sim.Cfg.towers[tower].minSenateLevel);
        // The senate has fallen in era 2.
        if (sim.CanUnlockEra2()) return ObrentAdvice.Say("advice.era2Soon");
        return ObrentAdvice.Say("advice.era2", sim.Cfg.era2UnlockSegments, sim.Cfg.era2SenateLevel, sim.SegmentsSurvived);
    }

    /// <summary>Of a building's first button: its next payment, or its next level.</summary>
    /// <param name="price">Null: it costs nothing, because there is nothing to be had.</param>
    public static string Unimproved(Sim2 sim, Building2 building, int? price)
    {
        if (price is { } gold) return Unpaid(sim, gold);
        return ObrentAdvice.Say(building.Ruined ? "advice.afterWave" : "advice.best");
    }
}
