/*
 * Runs a QVGame through frames of chosen lengths and looks at the time and outcome of its QVSim.
 * The central test plays one battle twice, once by frames and once by ticking the simulation
 * directly, and compares the two as text. The others check what is dropped after a stall, what a
 * minimised window holds back, and who may use the developers' key.
 */
namespace VessarkQV.Game.Tests;

/// <summary>The driver lets a battle move on; the battle must not notice how.</summary>
public sealed class BattleDriverTests
{
    static readonly float[] jerky = [1 / 144f, 0.2f, 0, 1 / 30f, 1.3f, 1 / 60f];

    /// <param name="seconds">Length of a frame; 0: lengths vary.</param>
    /// <param name="shown">With the board on the screen, which must not change the battle either.</param>
    [TestCase(1 / 144f, false)]
    [TestCase(0.11f, true)]
    [TestCase(0, false)]
    public void A_battle_ends_the_same_way_at_any_frame_rate(float seconds, bool shown)
    {
        using Headless game = new();
        QVGame driver = game.Root.Add(new QVGame());
        if (shown) game.Root.Add(new QVBoardView(driver, font: null));
        driver.LoadLevel(0, QVCampaignConfig.Level(0));
        // Shares the driver's config, so that a difference in the outcome can only come from the
        // stepping.
        QVSim byHand = new(driver.ActiveConfig);
        Defend(driver.Sim);
        Defend(byHand);

        // A length of 0 walks round the jerky list, frame 6 being 1/144 s again; the list has a
        // frame of no length and one of 1.3 s.
        for (int i = 0; !driver.Sim.IsOver; i++) game.Step(seconds: seconds > 0 ? seconds : jerky[i % jerky.Length]);
        while (!byHand.IsOver) byHand.Tick(BattleSteps.SimStep);

        Assert.That(Tell(driver.Sim), Is.EqualTo(Tell(byHand)));
    }

    [Test]
    public void After_a_stall_the_battle_does_not_race()
    {
        using Headless game = new();
        QVGame driver = game.Root.Add(new QVGame());
        game.Step();
        driver.Sim.StartNextWave();
        game.Step(seconds: 5);
        // Of the 5 s only 4 are played; the last one is dropped.
        Assert.That(driver.Sim.Time, Is.EqualTo(4).Within(0.001));
        game.Step(seconds: 1 / 120f);
        // 1/120 s is 0.0083 s, more than the tolerance, so the short frame must not complete a
        // step either.
        Assert.That(driver.Sim.Time, Is.EqualTo(4).Within(0.001), "what was dropped does not come back");
    }

    [Test]
    public void The_battle_waits_while_the_window_is_minimised()
    {
        using Headless game = new();
        QVGame driver = game.Root.Add(new QVGame());
        driver.Sim.StartNextWave();
        game.Step(2);
        double left = driver.Sim.Time;
        game.SetAway(true);
        game.Step(60);
        Assert.That(driver.Sim.Time, Is.EqualTo(left));
        game.SetAway(false);
        game.Step(60);
        // Sixty frames are about a second. Had the time away been made up for, this would be left
        // + 2.
        Assert.That(driver.Sim.Time, Is.EqualTo(left + 1).Within(0.1));
    }

    [TestCase(false, 0)]
    [TestCase(true, 1)]
    public void The_space_bar_sends_enemies_to_developers_only(bool developer, int expected)
    {
        using Headless game = new();
        QVGame driver = game.Root.Add(new QVGame(developerKeys: developer));
        // At speed 0 the wave sends nobody by itself, so the count shows the key's work alone.
        driver.DevSpeed = 0;
        driver.Sim.StartNextWave();
        game.Hold(Key.Space);
        game.Step();
        Assert.That(driver.Sim.Enemies, Has.Count.EqualTo(expected));
    }

    static void Defend(QVSim sim)
    {
        List<(int X, int Y)> cells = QVAutoPilot.PickCells(
            sim.Cfg.gridCols, sim.Cfg.gridRows, sim.CanBuildAt, sim.IsWalkSurface, 3, worstCells: false, 2);
        // Towers stand before the wave starts, in the same order in both battles, or the two could
        // not be compared.
        foreach ((int x, int y) in cells) sim.Build(QVValidate.FindTower(sim.Cfg, "arrow"), x, y);
        sim.StartNextWave();
    }

    /// <summary>Numbers as they round-trip: the last bit counts.</summary>
    static string Tell(QVSim sim) => string.Join('\n',
    [
        $"{sim.Phase} in wave {sim.CurrentWaveNumber} after {sim.Time:R} s",
        $"{sim.Gold} gold, {sim.Lives} lives, {sim.Killed} killed",
        .. sim.Enemies.Select(enemy => $"{enemy.spawnId}: {enemy.hp:R} at {enemy.posX:R}, {enemy.posY:R}"),
    ]);
}
