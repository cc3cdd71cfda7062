namespace VessarkObrent.Game;

/// <summary>Why something cannot be done now, for players who try it all the same.</summary>
static class Reasons
{
    /// <summary>A price above what the treasury can hold can never be saved up: that takes a warehouse first.</summary>
    public static string Unpaid(Sim2 sim, int price) =>
        price > sim.TotalCap() ? ObrentAdvice.Say("advice.needsWarehouse", sim.TotalCap())
            : ObrentAdvice.Say("advice.goldShort", price - sim.Gold);

    /// <summary>For a kind that is unlocked, but cannot be built now or on this cell.</summary>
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

    /// <summary>For a building's first button: its next payment, or its next level.</summary>
    /// <param name="price">Null: there is nothing to buy at the moment.</param>
    public static string Unimproved(Sim2 sim, Building2 building, int? price)
    {
        if (price is { } gold) return Unpaid(sim, gold);
        return ObrentAdvice.Say(building.Ruined ? "advice.afterWave" : "advice.best");
    }
}
