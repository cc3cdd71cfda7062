/*
 * Compares the nodes on the board with the battle, frame by frame. Both tests put a game, a board
 * view and a staged battle into a headless program and step it. The first matches living enemies,
 * corpses and sinking ships against the hits of each frame, the second matches the way each sprite
 * looks against the flow beneath it. Nodes are found by the beginning of their name or by
 * definition id and spawn number, so a change to those names breaks the tests.
 */
namespace VessarkQV.Game.Tests;

/// <summary>Enemies and ships on the board, from their first step to what is left of them.</summary>
public sealed class EnemyViewTests
{
    [Test]
    public void Men_fall_ships_sink_and_the_fallen_lie_until_the_wave_is_over()
    {
        using Headless game = new(url: "?wave=4&at=4&towers=9&look=8:15");
        QVGame driver = game.Root.Add(new QVGame());
        // Copied by way of JSON, so that the new wave below doesn't change the campaign's shared
        // level.
        QVLevelDef harbour = Json.Read<QVLevelDef>(Json.Write(QVCampaignConfig.Level(2)!))!;
        QVWaveEntry[] oneShip =
        [
            new() { enemy = "transport", count = 1 }, new() { enemy = "grunt", count = 13 }, new() { enemy = "armored", count = 1 },
        ];
        // Index 3 is the fourth wave, the one that the page address asks for.
        harbour.waves![3] = new() { interval = 1.3, waveGapSeconds = 33.3, entries = oneShip };
        driver.LoadLevel(2, harbour);
        game.Root.Add(new QVBoardView(driver, font: null));
        game.Root.Add(new StagedBattle(driver));
        game.Step();

        HashSet<int> fallen = [], sunk = [];
        int sinking = 0;
        // Runs until the number of completed waves changes, so every frame of the wave is checked.
        for (int wave = driver.Sim.WavesCompleted; driver.Sim.WavesCompleted == wave;)
        {
            Assert.That(Count("Enemy_"), Is.EqualTo(driver.Sim.Enemies.Count(enemy => enemy.alive)));
            // A corpse must be there in the very frame whose hit has killed, and stay until the
            // wave ends.
            Assert.That(Count("EnemyCorpse_"), Is.EqualTo(fallen.Count));
            // The sinking node goes away again, so the largest count seen is kept; 1 means that it
            // came and was never there twice.
            sinking = Math.Max(sinking, Count("TransportSinking"));
            Step();
        }
        Assert.That(fallen, Is.Not.Empty);
        Assert.That((sunk.Count, sinking), Is.EqualTo((1, 1)));

        // From here on only those who fall in the next wave are counted, so a corpse left from the
        // last one would make the numbers differ.
        fallen.Clear();
        for (int i = 0; i < 150; i++) Step();
        Assert.That(Count("EnemyCorpse_"), Is.EqualTo(fallen.Count), "those of the last wave are gone");

        void Step()
        {
            game.Step();
            // Sets of spawn numbers count a victim once, even if several hits of a frame are
            // marked as killing it.
            foreach (QVHit hit in driver.HitsThisFrame)
                if (hit.killed) (hit.displayVictimIsShip ? sunk : fallen).Add(hit.targetSpawnId);
        }

        // The underscore matters: "Enemy_" doesn't match "EnemyCorpse_".
        static int Count(string name) => Board().Count(node => node.Name.StartsWith(name));
    }

    [Test]
    public void An_enemy_turns_with_its_road_within_a_tenth_of_a_second()
    {
        using Headless game = new(url: "?wave=3");
        QVGame driver = game.Root.Add(new QVGame());
        driver.LoadLevel(0, QVCampaignConfig.Level(0));
        game.Root.Add(new QVBoardView(driver, font: null));
        game.Root.Add(new StagedBattle(driver));
        HashSet<bool> sides = [];
        Dictionary<string, int> backwards = [];
        for (int i = 0; i < 600; i++)
        {
            game.Step();
            foreach (QVEnemy enemy in driver.Sim.Enemies) Watch(enemy);
        }
        // Without this, a road that leads only one way would pass and prove nothing about turning.
        Assert.That(sides, Has.Count.EqualTo(2), "the road has led to the left and to the right");

        void Watch(QVEnemy enemy)
        {
            string name = $"Enemy_{driver.Sim.Cfg.enemies[enemy.defIndex].id}_{enemy.spawnId}";
            bool looksRight = !Board().Single(node => node.Name == name).Children[0].Get<SpriteView>()!.FlipX;
            // Where the flow can't be sampled, no side is asked for and the enemy doesn't count as
            // backwards. Otherwise it does when the side resolved from the flow isn't the one it
            // shows.
            bool isBackwards = driver.Sim.SampleFlow(enemy.posX, enemy.posY, out double x, out _)
                && QVFacing.Resolve(x, looksRight) != looksRight;
            sides.Add(looksRight);
            // Counts frames in a row and falls back to 0 once the side is right. Six frames at 60
            // a second are the tenth of a second allowed; the seventh fails.
            backwards[name] = isBackwards ? backwards.GetValueOrDefault(name) + 1 : 0;
            Assert.That(backwards[name], Is.LessThanOrEqualTo(6), name);
        }
    }

    /// <summary>
    /// Read anew at each call, since nodes come and go with every frame.
    /// </summary>
    static List<Node> Board() => [.. Scene.Roots.Single(node => node.Name == "BoardRoot").Children];
}
