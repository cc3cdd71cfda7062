/*
 * Checks the waves and settings that QVEndless makes out of battle numbers and, at times, a level.
 * No battle is fought: the tests build a configuration and compare its waves as text, or look at
 * single settings. The expected counts follow from the numbers of the tests, so a change there
 * changes them too. Only the last test uses the game's own defaults, and it asks no more than that
 * building does not throw.
 */
namespace VessarkQV.Core.Tests;

/// <summary>Battles without a last wave.</summary>
public sealed class EndlessTests
{
    [TestCase(1, "grunt 9")]
    [TestCase(2, "grunt 6, runner 7")]
    [TestCase(5, "grunt 5, runner 6, drummer 1, armored 1, druid 1")]
    [TestCase(10, "grunt 6, runner 7, drummer 1, armored 1, druid 1, chariot 1, berserker 1, boss 1")]
    [TestCase(20, "grunt 17, runner 20, drummer 2, armored 2, druid 2, chariot 1, berserker 2, boss 1")]
    public void Waves_grow(int wave, string entries) =>
        Assert.That(Text(QVEndless.BuildConfig(TestNumbers.Battle(), null, 1).waves[wave - 1]), Is.EqualTo(entries));

    /// <summary>
    /// The order of the entries counts as well, since whole texts are compared.
    /// </summary>
    static string Text(QVWaveDef wave) => string.Join(", ", wave.entries!.Select(entry => $"{entry.enemy} {entry.count}"));

    /// <summary>
    /// One digit for each wave, beginning with wave 1, so this works only while counts stay below
    /// ten. The first transport comes in wave 8. A boss comes in wave 10 and every fifth wave after
    /// it, and from wave 35 on there are two.
    /// </summary>
    [TestCase("transport", "0000000111111111111222222222222223333333")]
    [TestCase("boss", "0000000001000010000100001000010000200002")]
    public void Ships_and_bosses_keep_to_a_schedule(string enemy, string waves) =>
        Assert.That(string.Concat(QVEndless.BuildPreviewConfig(Harbour(), null, 40).waves.Select(wave =>
            wave.entries!.FirstOrDefault(entry => entry.enemy == enemy)?.count ?? 0)), Is.EqualTo(waves));

    static QVConfigData Harbour()
    {
        // The map is the harbour's, but enemies, towers and meta are taken from fresh numbers, so
        // that nothing the level did to them reaches the counts.
        QVConfigData numbers = Drawn.Ostia(), builtIn = TestNumbers.Battle();
        numbers.enemies = builtIn.enemies;
        numbers.towers = builtIn.towers;
        numbers.meta = builtIn.meta;
        return numbers;
    }

    /// <summary>
    /// Growth leaves the range of numbers, and waves are cut to their limit. Ships come only where enemies steer by the field.
    /// </summary>
    [TestCase(true)]
    [TestCase(false)]
    public void The_wildest_growth_still_makes_waves(bool steering)
    {
        QVConfigData numbers = Harbour();
        if (!steering)
        {
            // Without steering and its cells only the waypoints are left, and the transports must
            // vanish from the waves.
            numbers.nav = null;
            numbers.roadCells = null;
            numbers.spawnCells = numbers.goalCell = null;
        }
        // With a boss due and one more stacked in every wave, and no real cap on bodies, the last
        // wave is the extreme one. That is why the assertion looks there.
        numbers.endless = new()
        {
            waveCount = 5000, pressureGrowth = 3, maxBodiesPerWave = int.MaxValue,
            bossFirstWave = 1, bossEveryWaves = 1, bossStackEveryWaves = 1,
        };
        QVConfigData battle = QVEndless.BuildConfig(numbers, null, 1);
        Assert.That(Text(battle.waves[^1]), Does.StartWith(steering ? "transport 3, grunt" : "grunt").And.EndsWith("boss 90"));
    }

    [Test]
    public void Without_the_usual_enemies_one_other_comes()
    {
        // The boss is on offer too, yet each wave holds a single walker: a boss does not step in
        // for the missing kinds.
        QVConfigData numbers = Staged.Field(Staged.Kind(), Staged.Kind("boss"));
        Assert.That(QVEndless.BuildConfig(numbers, null, 1).waves.Select(Text), Is.All.EqualTo("walker 1"));
    }

    /// <summary>
    /// The number asked for is held between 1 and the waveCount of 4: 10 gives 4, 3 stays, 0 gives
    /// 1.
    /// </summary>
    [TestCase(10, 4)]
    [TestCase(3, 3)]
    [TestCase(0, 1)]
    public void A_preview_has_the_first_waves(int asked, int waves)
    {
        QVConfigData numbers = TestNumbers.Battle();
        numbers.endless.waveCount = 4;
        Assert.That(QVEndless.BuildPreviewConfig(numbers, null, asked).waves, Has.Length.EqualTo(waves));
    }

    /// <summary>Only its map counts, and whether it stops to pay for waves.</summary>
    [Test]
    public void A_level_lends_its_map()
    {
        // Nearly every value differs from what the battle should have, so one that slips through
        // from the level shows up below.
        QVLevelDef level = new()
        {
            id = "level", waves = [new() { interval = 9, entries = [new() { enemy = "boss", count = 9 }] }], waveGapSeconds = 99,
            startLives = 9, bountyPct = 50, waveRewardBase = 9, waveRewardPerWave = 9, waveRewardPaidWaves = 7,
            scene = "night", sceneFlipWave = 3, rainStartWave = 3,
        };
        QVConfigData numbers = TestNumbers.Battle(), battle = QVEndless.BuildConfig(numbers, level, 77);
        Assert.That((battle.startGold, battle.startLives, battle.waveRewardBase, battle.waveRewardPerWave), Is.EqualTo((550, 40, 60, 26)));
        Assert.That((battle.scene, battle.sceneFlipWave, battle.rainStartWave), Is.EqualTo(("day", 0, 0)));
        Assert.That((battle.waves.Length, battle.waveGapSeconds), Is.EqualTo((200, numbers.waveGapSeconds)));
        Assert.That((battle.endlessRun, battle.endlessWeatherSeed, battle.endlessSceneCycleWaves), Is.EqualTo((true, 77, 3)));
        // The 7 is the one setting here that comes from the level. Enemies pay no bounty at all,
        // whatever the level's bountyPct says.
        Assert.That((battle.waveRewardPaidWaves, battle.enemies[0].bounty), Is.EqualTo((7, 0)));
        Assert.That((numbers.endlessRun, level.startLives), Is.EqualTo((false, 9)), "nobody else's numbers change");
    }

    [Test]
    public void Every_level_can_be_played_without_end()
    {
        // Each level gets fresh default numbers, and its id is the message, so a failure names the
        // level.
        foreach (QVLevelDef level in QVCampaign.CreateDefault().levels)
            Assert.DoesNotThrow(() => QVEndless.BuildConfig(QVDefaults.Create(), level, 1), level.id);
    }
}
