/*
 * Plays campaign levels 0 and 1 and one endless battle with the autopilot, and checks after each
 * what is open to the player. Every battle goes through Fight, which books the gold earned as
 * experience. The result is then recorded, and SaveAndLoad replaces all three state objects by
 * what was read back from their own text, so the later assertions test the saving as well. The
 * steps of the test build on each other: experience from the first battles pays for the new tower
 * and its slot.
 */
namespace VessarkQV.Core.Tests;

/// <summary>A player's way through the campaign. After each stop all is saved and read again, as if the game had been closed.</summary>
public sealed class CareerTests
{
    readonly QVConfigData numbers = TestNumbers.Battle();
    QVProgress progress = new(QVCampaignConfig.LevelCount);
    QVEndlessProgress records = new(QVCampaignConfig.LevelCount);
    QVMetaProgress player = new();

    [Test]
    public void A_victory_leads_to_the_next_level_to_endless_battles_and_to_new_towers()
    {
        player.EnsureNotEmpty(numbers, seedWhenEmpty: true);
        Assert.That((Open(0), Open(1), Tray()), Is.EqualTo(("campaign", "", "house arrow")));

        PlayCampaign(0);
        Assert.That((Open(0), Open(1), Open(2)), Is.EqualTo(("campaign endless", "campaign", "")));

        QVSim endless = Fight(QVEndless.BuildConfig(numbers, QVCampaignConfig.Level(0), weatherSeed: 1));
        records.Record(0, endless.Killed, endless.WavesCompleted);
        SaveAndLoad();
        Assert.That((records.BestKills(0), records.BestWave(0)), Is.EqualTo((endless.Killed, endless.WavesCompleted)));
        Assert.That(endless.Killed, Is.Positive);

        int experience = player.XpAvailable;
        // The calls run from left to right and stop at the first refusal. The two unlocks cost 700
        // experience together, as the sum below shows, and carrying costs nothing more.
        bool brings = player.TryUnlockTower(numbers, "brazier") && player.TryUnlockSlot(numbers) && player.Carry(numbers, "brazier");
        Assert.That(brings, Is.True);
        SaveAndLoad();
        Assert.That((Tray(), player.XpAvailable), Is.EqualTo(("house arrow brazier", experience - 200 - 500)));

        PlayCampaign(1);
        Assert.That(Open(2), Is.EqualTo("campaign"));
    }

    void PlayCampaign(int index)
    {
        QVLevelDef level = QVCampaignConfig.Level(index)!;
        QVSim battle = Fight(QVCampaign.BuildConfig(numbers, level));
        progress.Record(index, QVCampaign.Stars(level, battle.Lives, battle.Phase == QVPhase.Victory));
        SaveAndLoad();
    }

    /// <summary>Two houses, and arrow towers for all other gold. What the battle earns is experience.</summary>
    QVSim Fight(QVConfigData level)
    {
        QVSim sim = new(QVMeta.ApplyToConfig(level, player));
        // The plan asks this very battle where building is allowed and where the road runs, so the
        // battle must exist, still without towers, before the plan does.
        List<QVPlanStep> plan = QVAutoPilot.DerivedPlan(level.gridCols, level.gridRows, sim.CanBuildAt, sim.IsPathCell,
            towerCount: 20, upgrades: 0, worstCells: false, houses: 2, houseFootprint: 2, ["arrow"], perkFor: null, minSeparation: 1);
        // The limit of 3600 simulated seconds ends the run even if neither side wins.
        QVAutoPilot.RunToEnd(sim, plan, out _, out _, dt: 0.05, maxSimSeconds: 3600);
        player.AddXp(sim.GoldEarned);
        return sim;
    }

    void SaveAndLoad()
    {
        progress = QVProgress.Deserialize(progress.Serialize(), progress.LevelCount);
        records = QVEndlessProgress.Deserialize(records.Serialize(), records.LevelCount);
        player = QVMetaProgress.Deserialize(player.Serialize());
    }

    /// <summary>How a level can be played.</summary>
    string Open(int level) =>
        (progress.IsUnlocked(level) ? "campaign" : "") + (QVEndless.IsUnlocked(progress, level) ? " endless" : "");

    /// <summary>The towers that go into a battle.</summary>
    string Tray() =>
        string.Join(' ', QVMeta.ResolveLoadout(numbers, player).Where(tower => tower >= 0).Select(tower => numbers.towers[tower].id));
}
