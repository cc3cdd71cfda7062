/*
 * Checks what the board draws for towers, traps, mud, shots, dust and arrows, partly on pure
 * functions and partly in a running battle. The battle tests make a Table, add a QVBoardView or
 * one single view, change the simulation directly and then let frames pass before they look. What
 * is drawn is found by node name under the one root called BoardRoot, through Standing and Dust.
 * Effects that are over may remain as inactive nodes, so some checks filter by Active and others
 * count the idle ones on purpose.
 */
namespace VessarkQV.Game.Tests;

/// <summary>Towers, their shots and their dust on the board.</summary>
public sealed class TowerViewTests
{
    // State, seconds left, rise: in a wind-up of 1 s, with a blow every 2 s.
    [TestCase(QVTrapState.Armed, 0.5, 0.25, 0)]
    [TestCase(QVTrapState.Winding, 0.5, 0.25, 1 / 3f)]
    [TestCase(QVTrapState.Winding, 0.9, 0.25, 0)]
    [TestCase(QVTrapState.Winding, 0.5, 1.5, 0.5f, Description = "a delay longer than the wind-up is none")]
    [TestCase(QVTrapState.Rearming, 1.5, 0.25, 0.75f)]
    [TestCase(QVTrapState.Rearming, 9, 0.25, 1)]
    public void Spikes_rise_strike_and_sink(QVTrapState state, double left, double riseDelay, float rise)
    {
        // With a delay of 0.25 the rise takes the remaining 0.75 s of the wind-up: at 0.5 s left
        // it is (0.5 - 0.25) / 0.75 = 1/3, and at 0.9 s left it has not begun. Rearming sinks over
        // the 2 s between blows, so 1.5 s left gives 0.75, and 9 s is held at 1.
        QVTowerDef spikes = new() { windup = 1, fireRate = 0.5, riseDelay = riseDelay };
        Assert.That(TrapView.RiseOf(new QVTower { trapState = state, trapTimer = left }, spikes), Is.EqualTo(rise).Within(1e-5));
    }

    [TestCase(0.3f, 5)]
    [TestCase(1, 11)]
    [TestCase(2, 20)]
    public void A_wider_blast_raises_more_dust(float radius, int puffs) =>
        Assert.That(QVSmokePuffs.RimPuffCount(radius, new QVImpactFxParams()), Is.EqualTo(puffs));

    [TestCase(0, 2, TestName = "A stone leaves the spoon at once, also down the board")]
    [TestCase(2, 0, TestName = "A stone leaves the spoon at once, also to the side")]
    public void A_stone_leaves_the_spoon_at_once(double right, double down)
    {
        using Table table = new();
        int catapult = QVValidate.FindTower(table.Sim.Cfg, "cannon");
        QVProjectile stone = new()
        {
            towerDefIndex = catapult,
            srcX = 10.5,
            srcY = 10.5,
            aimX = 10.5 + right,
            aimY = 10.5 + down,
            flightTime = 0.9,
        };
        FlyingShot view = new(new BoardSite(table.Driver), catapult);
        Vector3 start = At(0), moved = At(0.1) - start;
        Assert.That(start.Y - table.Driver.WorldFromGrid(10.5, 10.5).Y, Is.EqualTo(0.56f).Within(0.001));
        // At an even pace 2 cells in 0.9 s make about 0.22 in a tenth of a second, so the bound
        // asks for a quicker start than that.
        Assert.That(new Vector2(moved.X, moved.Y).Length(), Is.GreaterThan(0.25f), "cells in a tenth of a second");

        Vector3 At(double seconds)
        {
            // The time has to be set first, since the position below is worked out from Progress.
            stone.elapsed = seconds;
            stone.x = stone.srcX + right * stone.Progress;
            stone.y = stone.srcY + down * stone.Progress;
            view.Follow(stone);
            return view.Node.Position;
        }
    }

    [Test]
    public void A_tower_lands_wears_its_perk_and_leaves_dust()
    {
        using Table table = new(level: 4);
        table.Root.Add(new QVBoardView(table.Driver, font: null));
        (int x, int y) = Build(table, "greekfire");
        // One frame: Wait steps until less than a millisecond is left. The view needs it to notice
        // a tower that was built in the simulation.
        table.Wait(1 / 60f);
        Node tower = Standing("Tower_greekfire").Single();
        Vector3 middle = table.Driver.WorldFromCellCenter(x, y);
        // Depth follows height on the board, which decides which of two overlapping towers is in
        // front.
        Assert.That(tower.Position, Is.EqualTo(middle with { Z = middle.Y * 0.001f }));
        Assert.That(tower.Scale.Y, Is.LessThan(0.95f));
        Assert.That(Dust(), Is.EqualTo(8));
        table.Wait(1);
        Assert.That((tower.Scale, Dust()), Is.EqualTo((Vector2.One, 0)));

        table.Driver.DevSelectCell(x, y);
        table.Wait(1 / 60f);
        SpriteView veil = Standing("SelectHighlight").Single().Get<SpriteView>()!;
        Assert.That(veil.Enabled);
        table.Sim.SetPerk(table.Sim.TowerIndexAt(x, y), "naphtha");
        table.Wait(1 / 60f);
        Assert.That(veil.Enabled, Is.False, "a tower that has learned something is seen as it is");
        Assert.That((tower.Children.Count(child => child.Name == "PerkBadge"), Dust()), Is.EqualTo((1, 6)));
        // Lets the six puffs of the perk settle, or they would be counted after the resizing.
        table.Wait(1);

        table.Resize(1080, 2300);
        table.Resize(1080, 1920);
        // The tower is looked up again, so this holds whether its node was kept or replaced. A
        // second landing would show as a squashed scale or new dust.
        Assert.That((Standing("Tower_").Single().Scale, Dust()), Is.EqualTo((Vector2.One, 0)), "nobody has built it again");

        table.Sim.Sell(table.Sim.TowerIndexAt(x, y));
        table.Wait(1 / 60f);
        Assert.That((Standing("Tower_").Count(), Dust()), Is.EqualTo((0, 12)));
    }

    [Test]
    public void Mud_pits_side_by_side_are_one()
    {
        using Table table = new(level: 4);
        QVMireDualGrid mud = new(new BoardSite(table.Driver));
        // No board view runs here, so the grid is ticked by hand; zero seconds are enough for it
        // to take in the pits.
        mud.Tick(0);
        Assert.That(mud.DisplayTileCount, Is.Zero);
        (int x, int y) = Build(table, "mudpit");
        mud.Tick(0);
        Assert.That((mud.OccupiedCount, mud.DisplayTileCount), Is.EqualTo((1, 4)));
        int kind = QVValidate.FindTower(table.Sim.Cfg, "mudpit");
        // The first side that accepts ends the chain, so just one more pit is built, and the test
        // fails if all three refuse.
        Assert.That(table.Sim.Build(kind, x + 1, y) || table.Sim.Build(kind, x - 1, y) || table.Sim.Build(kind, x, y + 1));
        mud.Tick(0);
        // A pit touches four display tiles, and two neighbours share two of them: 4 + 4 - 2 = 6.
        Assert.That((mud.OccupiedCount, mud.DisplayTileCount), Is.EqualTo((2, 6)));
    }

    [Test]
    public void Too_many_spent_arrows_fade_the_oldest_first()
    {
        using Table table = new();
        BoardSite site = new(table.Driver);
        QVStuckArrows arrows = new(site);
        QVCombatParams numbers = site.Sim.Cfg.combat!;
        // The bound is inclusive, which makes one arrow more than the limit and so sends exactly
        // one into fading.
        for (int i = 0; i <= numbers.maxStuckArrows; i++) arrows.Add(new Vector3(i, 0, 0), 0, QVSpriteMap.Diamond, 0.5f);
        arrows.Tick((float)numbers.stuckArrowFadeSeconds / 2);
        SpriteView[] seen = Seen();
        float[] expected = [0.5f, .. Enumerable.Repeat(1f, numbers.maxStuckArrows)];
        Assert.That(seen.Select(arrow => arrow.Color.A), Is.EqualTo(expected).Within(1e-4));
        arrows.Tick((float)numbers.stuckArrowFadeSeconds);
        // The same views must remain in the same order, without the first.
        Assert.That(Seen(), Is.EqualTo(seen[1..]));

        SpriteView[] Seen() => [.. site.Root.Children.Where(node => node.Active).Select(node => node.Get<SpriteView>()!)];
    }

    [Test]
    public void The_dead_and_the_spent_arrows_stay_in_a_window_of_another_shape()
    {
        using Table table = new(level: 4);
        table.Root.Add(new QVBoardView(table.Driver, font: null));
        for (int i = 0; i < 6; i++) Build(table, "arrow");
        table.Sim.StartNextWave();
        table.Wait(30);
        // Resize also runs a frame, and the battle should not go on between the two measurements.
        table.Driver.SetMenuPaused(true);
        float[] dead = Rows("EnemyCorpse"), arrows = Rows("StuckArrow");
        // Without this, two empty lists would compare as equal and prove nothing.
        Assert.That(Math.Min(dead.Length, arrows.Length), Is.GreaterThan(2));
        table.Resize(1080, 2300);
        Assert.That(Rows("EnemyCorpse"), Is.EqualTo(dead).Within(0.001));
        Assert.That(Rows("StuckArrow"), Is.EqualTo(arrows).Within(0.001));

        // Heights are divided by the cell ratio of the current window, so they compare across
        // shapes; sorting makes the order of the nodes irrelevant.
        float[] Rows(string name) =>
            [.. Standing(name).Where(node => node.Active).Select(node => node.Position.Y / (float)table.Driver.CellRatio).Order()];
    }

    /// <summary>Shots, flashes, dust and mist are used again.</summary>
    [Test]
    public void A_long_battle_makes_no_more_and_more_things()
    {
        using Table table = new(level: 4);
        table.Root.Add(new QVBoardView(table.Driver, font: null));
        foreach (string tower in (string[])["arrow", "cannon", "ice", "ballista", "greekfire"]) Build(table, tower);
        // Keeps the battle from being lost during the forty waves started by the two fights.
        table.Sim.DevGiveLives(100_000);
        int first = Fight(), later = Fight();
        Assert.That(first, Is.GreaterThan(50));
        Assert.That(later, Is.LessThan(first * 1.2));

        int Fight()
        {
            for (int i = 0; i < 20; i++)
            {
                table.Sim.StartNextWave();
                table.Wait(2);
            }
            // Inactive nodes count too: a pool that is not reused shows up as growth, and 100
            // after the first fight allows fewer than 120 after the second.
            return Standing("Shot_").Concat(Standing("SmokePuff")).Concat(Standing("HitImpact")).Concat(Standing("Ice")).Count();
        }
    }

    /// <summary>
    /// Builds on the first free cell in sight, paid from the gold that Table hands out. No frame
    /// passes here, so callers wait before they look for the node.
    /// </summary>
    static (int X, int Y) Build(Table table, string tower)
    {
        int kind = QVValidate.FindTower(table.Sim.Cfg, tower);
        (int x, int y) = table.Find((x, y) => table.Sim.CanBuildAt(x, y, kind));
        table.Sim.Build(kind, x, y);
        return (x, y);
    }

    /// <summary>
    /// Matches by prefix, so "Tower_" finds every kind. Single throws unless exactly one board is
    /// in the scene.
    /// </summary>
    static IEnumerable<Node> Standing(string name) =>
        Scene.Roots.Single(root => root.Name == "BoardRoot").Children.Where(node => node.Name.StartsWith(name));

    static int Dust() => Standing("SmokePuff").Count(puff => puff.Active);
}
