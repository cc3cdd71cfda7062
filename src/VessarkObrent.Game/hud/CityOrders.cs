namespace VessarkObrent.Game;

/// <summary>What the buttons of the HUD ask of the city. What is done is saved. The play log notes what was built or sold.</summary>
sealed class CityOrders(ObrentGame game, ObrentAnalytics analytics)
{
    /// <summary>On the chosen cell.</summary>
    public bool Build(BKind kind)
    {
        bool inWave = game.Sim.WaveActive;
        if (!game.HasSelection || !game.TryBuild(kind, game.SelX, game.SelY)) return false;
        analytics.Track("build", 0);
        if (inWave) analytics.Track("build_in_combat", 0);
        return true;
    }

    /// <summary>Pays the next part of a ruin, or the next level of what stands.</summary>
    public bool Improve(Building2 building)
    {
        Sim2 sim = game.Sim;
        bool done = building.Ruined ? sim.CanRebuildNow(building) && sim.RebuildTranche(building)
            : building.kind == BKind.Senate ? sim.UpgradeSenate()
            : sim.Upgrade(building);
        if (done) game.SaveNow();
        return done;
    }

    /// <summary>True: masons are at work on it now. False: they have stopped.</summary>
    public bool ToggleRepair(Building2 building)
    {
        bool repairs = game.Sim.ToggleRepair(building);
        game.SaveNow();
        return repairs;
    }

    /// <summary>What the chosen building paid; -1: there is nothing that can be sold.</summary>
    public int Sell()
    {
        int refund = game.HasSelection ? game.TrySell(game.SelX, game.SelY) : -1;
        if (refund >= 0) analytics.Track("recycle", 0);
        return refund;
    }

    public bool StartWave()
    {
        if (!game.Sim.StartNextWave()) return false;
        analytics.Track("wave_start", 0);
        return true;
    }
}
