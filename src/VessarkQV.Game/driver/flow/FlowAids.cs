namespace VessarkQV.Game;

/// <summary>Shortcuts for developers: gold, experience, open levels, a battle that ends at once.</summary>
/// <param name="awake">Players would hit the keys too: they work only where developer tools were asked for.</param>
sealed class FlowAids(QVGame game, QVCampaignUI screens, PlayerRecords records, bool awake)
{
    public void Follow(bool playing)
    {
        if (!awake || !QVDebugGrant.Pressed || screens.TryDebugGrantXp() || !playing) return;
        game.Sim.DevGiveGold(QVDebugGrant.Amount);
        screens.ShowDebugToast(QVLoc.F("debug.goldGranted", QVDebugGrant.Amount));
    }

    /// <summary>False: nothing happened.</summary>
    public bool OpenLevelsTo(int levelIndex)
    {
        if (!awake) return false;
        records.OpenLevelsTo(levelIndex);
        return true;
    }

    /// <param name="wanted">"win3", "win2", "win1" or "lose"; any other text does nothing.</param>
    public void ForceResult(string wanted, LevelRun run)
    {
        if (wanted is not ("win3" or "win2" or "win1" or "lose")) return;
        run.SkipVictoryHold();
        QVSim sim = game.Sim;
        if (wanted == "lose")
        {
            sim.DevSetDefeatForAudit();
            return;
        }
        if (wanted != "win3") sim.DevGiveLives((wanted == "win2" ? 17 : 5) - sim.Lives);
        sim.DevSetVictoryForAudit();
    }
}
