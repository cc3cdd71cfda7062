namespace VessarkQV.Game;

/// <summary>What the buttons of a HUD ask of the battle. The event log notes each order, with the reason when it was refused.</summary>
sealed class BattleOrders(QVGame game)
{
    /// <summary>On the selected cell.</summary>
    public bool Build(int tower)
    {
        if (!game.HasSelection) return false;
        QVSim sim = game.Sim;
        int goldBefore = sim.Gold;
        bool ok = sim.Build(tower, game.SelX, game.SelY);
        QVEventLog.Emit(sim, "action", ("act", "build_tower"), ("def", sim.Cfg.towers[tower].id), ("x", game.SelX), ("y", game.SelY),
            ("ok", ok), ("fail", ok ? null : QVEventLog.BuildDeny(sim, tower, game.SelX, game.SelY)), ("gold_before", goldBefore));
        return ok;
    }

    /// <summary>The selected tower, by one level.</summary>
    public bool Upgrade() => Order("upgrade", game.Sim.Upgrade, QVEventLog.UpgradeDeny);

    /// <summary>The selected tower learns a perk. Only those it can have now are offered, so no reason is noted.</summary>
    public bool Teach(string perk)
    {
        if (!game.HasSelection) return false;
        QVSim sim = game.Sim;
        int tower = sim.TowerIndexAt(game.SelX, game.SelY), goldBefore = sim.Gold;
        bool ok = tower >= 0 && sim.SetPerk(tower, perk);
        QVEventLog.Emit(sim, "action", ("act", "perk"), ("perk", perk), ("x", game.SelX), ("y", game.SelY), ("ok", ok),
            ("gold_before", goldBefore));
        return ok;
    }

    /// <summary>The selected tower. Then nothing is selected.</summary>
    public bool Sell()
    {
        bool ok = Order("sell", game.Sim.Sell, QVEventLog.SellDeny);
        if (ok) game.ClearSelection();
        return ok;
    }

    public bool StartWave()
    {
        QVSim sim = game.Sim;
        bool ok = sim.StartNextWave();
        QVEventLog.Emit(sim, "action", ("act", "start_wave"), ("ok", ok), ("fail", ok ? null : QVEventLog.StartWaveDeny(sim)));
        return ok;
    }

    /// <param name="carryOut">With the selected tower. False: it was refused.</param>
    bool Order(string act, Func<int, bool> carryOut, Func<QVSim, int, string> denial)
    {
        if (!game.HasSelection) return false;
        QVSim sim = game.Sim;
        int tower = sim.TowerIndexAt(game.SelX, game.SelY), goldBefore = sim.Gold;
        bool ok = tower >= 0 && carryOut(tower);
        QVEventLog.Emit(sim, "action", ("act", act), ("x", game.SelX), ("y", game.SelY), ("ok", ok),
            ("fail", ok ? null : denial(sim, tower)), ("gold_before", goldBefore));
        return ok;
    }
}
