/*
 * Builds a small 9x6 level from text, asks QVMapWays.Gap what is odd about it before the first
 * wave, then plays the battle and asks QVMapWays.DeadEnd. Gap judges the board alone, while
 * DeadEnd is held against how the battle went. The same expected sentence serves both.
 */
namespace VessarkQV.Core.Tests;

/// <summary>What is odd about a board, and whether its battle comes to an end all the same.</summary>
public sealed class MapWaysTests
{
    const string Road = "#########", Sea = "\n\nterrain\nggggggggg\nggggggggg\nggggggggg\nggggggggg\n~~~~ggggg\nggggggggg";

    /// <summary>
    /// The last road row has a lone cell at (3,5), so an entrance or landing there leads nowhere.
    /// In '###.#####' the hole is at (3,2), hence the stop at (2,2). Spikes may lie on the road, an
    /// arrow tower may not.
    /// </summary>
    [TestCase(Road, "", "grunt 5", null)]
    [TestCase("###.#####", "", "grunt 5", "enemies from (0,2) find no way to the exit and stop at (2,2)")]
    [TestCase(Road, "spawns 0,2 3,5", "grunt 5", "enemies from (3,5) find no way to the exit and stop at (3,5)")]
    [TestCase(Road, "spawns 0,2 3,5", "grunt 5 entrances 0", "enemies from (3,5) find no way to the exit and stop at (3,5)")]
    [TestCase(Road, "vegetation tree_03 3,2", "grunt 5", "the road runs through a tree at (3,2)")]
    [TestCase(Road, "prePlaced arrow 3,2", "boss 1", "players could not build the arrow at (3,2)")]
    [TestCase(Road, "prePlaced spikes 3,2", "grunt 5", null)]
    [TestCase(Road, "landings 3,3" + Sea, "grunt 5", "ships need an entrance and a landing point")]
    [TestCase(Road, "landings 3,3\nseaSpawns 0,4" + Sea, "transport 1", null)]
    [TestCase(Road, "landings 3,5\nseaSpawns 0,4" + Sea, "transport 1", "enemies from (3,5) find no way to the exit and stop at (3,5)")]
    [TestCase(Road, "landings 3,5\nseaSpawns 0,4" + Sea, "grunt 5", "enemies from (3,5) find no way to the exit and stop at (3,5)")]
    public void A_board_is_refused_only_where_enemies_stop_for_good(string road, string more, string wave, string? odd)
    {
        string text = $"""
            gridCols 9
            gridRows 6
            startLives 99
            waypoints 0 2 7 2
            goal 7,2
            {more}

            road
            .........
            .........
            {road}
            .........
            .........
            ...#.....

            waves
            1 0 {wave}
            """;
        QVSim battle = new(QVCampaign.BuildConfig(QVDefaults.Create(), new LevelText("ford.txt", new StringReader(text)).Read()));
        Assert.That(QVMapWays.Gap(battle), Is.EqualTo(odd));
        battle.StartNextWave();
        // 5400 ticks of a sixtieth make 90 seconds, the time a battle gets to be won.
        for (int i = 0; i < 90 * 60; i++) battle.Tick(1 / 60.0);
        // A won battle has no dead end even where Gap found something odd.
        Assert.That(QVMapWays.DeadEnd(battle), Is.EqualTo(battle.Phase == QVPhase.Victory ? null : odd));
    }
}
