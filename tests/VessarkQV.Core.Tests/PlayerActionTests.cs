/*
 * Runs small battles and checks which player actions are refused, what the allowed ones cost, and
 * what listeners are told. The drawn town supplies a cell for each reason against building, and
 * the Rules mechanic bends prices and permissions so that their order becomes visible. Later tests
 * swap the numbers of a running battle and let mechanics change gold, lives and roadside targets
 * directly. Towers are built by their index in the numbers, but upgraded and sold by the id they
 * get when placed.
 */
namespace VessarkQV.Core.Tests;

/// <summary>What players and experiments may do to a running battle, what it costs, and how listeners hear of it.</summary>
public sealed class PlayerActionTests
{
    /// <summary>X is a wall, O an obstacle, t a tree, b a bush. The last column is not played on; a bridge lies on the pond.</summary>
    const string Town =
        """
        S########ggg
        gmwtbXOg#ggg
        gggggggg#ggg
        ggggwwgg#ggg
        gggggggg#ggg
        ggggggggGggg
        gggggggggggg
        """;

    static QVConfigData Numbers()
    {
        QVConfigData numbers = Drawn.Board(Town, 2, 0, 4, 3);
        string[] rows = Town.Split('\n');
        // Plants, walls and obstacles have their own cell maps of the same size as the board.
        // Plants keep their letter, because a tree blocks building and a bush does not; the other
        // two maps just mark a cell with '#'.
        numbers.plantCells = Array.ConvertAll(rows, row => string.Concat(row.Select(c => c is 't' or 'b' ? c : '.')));
        numbers.wallCells = Array.ConvertAll(rows, row => string.Concat(row.Select(c => c == 'X' ? '#' : '.')));
        numbers.obstacleCells = Array.ConvertAll(rows, row => string.Concat(row.Select(c => c == 'O' ? '#' : '.')));
        // The board is 12 columns wide but 11 are played on, so column 11 is on the grid and still
        // refused as OffGrid.
        numbers.playRect = [0, 0, 11, 7];
        // A house covers two by two cells from its upper left one, here (0, 4) to (1, 5).
        numbers.prePlaced = [new() { tower = "house", x = 0, y = 4 }];
        return numbers;
    }

    /// <summary>
    /// Cells are x,y pairs, and for a house the upper left of its four. A house at 3,2 is refused
    /// because it reaches the bridge at 4,3, and one at 10,2 because it reaches column 11. The goal
    /// at 8,5 keeps its eight neighbours free of arrows, while spikes at 8,6 are told first that
    /// they need a road.
    /// </summary>
    [TestCase("arrow", "4,1 0,2", QVBuildBlock.None)]
    [TestCase("arrow", "-1,0 11,2 0,7", QVBuildBlock.OffGrid)]
    [TestCase("arrow", "0,4 1,5", QVBuildBlock.Occupied)]
    [TestCase("arrow", "0,0 4,0 4,3", QVBuildBlock.Road)]
    [TestCase("arrow", "7,4 9,6 8,6", QVBuildBlock.GoalBuilding)]
    [TestCase("arrow", "1,1", QVBuildBlock.Swamp)]
    [TestCase("arrow", "2,1", QVBuildBlock.Water)]
    [TestCase("arrow", "3,1", QVBuildBlock.Tree)]
    [TestCase("arrow", "5,1", QVBuildBlock.Wall)]
    [TestCase("arrow", "6,1", QVBuildBlock.Obstacle)]
    [TestCase("spikes", "1,0 8,3 5,3", QVBuildBlock.None)]
    [TestCase("spikes", "4,1 8,6", QVBuildBlock.NeedsRoad)]
    [TestCase("spikes", "0,0 8,5", QVBuildBlock.RoadEndpoint)]
    [TestCase("house", "2,4 9,2", QVBuildBlock.None)]
    [TestCase("house", "3,2 7,2", QVBuildBlock.Road)]
    [TestCase("house", "10,2 4,6", QVBuildBlock.OffGrid)]
    public void A_place_may_speak_against_a_tower(string tower, string cells, QVBuildBlock block)
    {
        QVSim sim = new(Numbers());
        foreach (string cell in cells.Split(' '))
        {
            int[] at = Array.ConvertAll(cell.Split(','), int.Parse);
            Assert.That(sim.CellBlockAt(at[0], at[1], QVValidate.FindTower(sim.Cfg, tower)), Is.EqualTo(block), cell);
        }
    }

    [Test]
    public void The_first_thing_that_speaks_against_it_is_told()
    {
        QVSim sim = new(Numbers());
        // Several reasons hold at once, and each step below removes the one just told so that the
        // next comes to light. The order is phase, lock, unknown tower, place, mechanic and gold.
        Rules rules = new() { Locked = true, KeepsFree = (2, 5) };
        sim.AttachMechanic(rules);
        sim.DevGiveGold(-5000);
        sim.DevSetDefeatForAudit();
        Assert.That(sim.BuildRefusal(99, 0, 4), Is.EqualTo(QVBuildBlock.PhaseOver));
        sim.DevSandboxRewind();
        Assert.That(sim.BuildRefusal(99, 0, 4), Is.EqualTo(QVBuildBlock.ActionLocked));
        rules.Locked = false;
        Assert.That(sim.BuildRefusal(99, 0, 4), Is.EqualTo(QVBuildBlock.Unknown));
        Assert.That(sim.BuildRefusal(0, 0, 4), Is.EqualTo(QVBuildBlock.Occupied));
        // Cell (2, 4) itself is free for the mechanic, but the house would also cover (2, 5),
        // which it keeps free. The arrow in the next check takes one cell and gets past this rule.
        Assert.That(sim.BuildRefusal(2, 2, 4), Is.EqualTo(QVBuildBlock.Mechanic), "also for the other cells of a house");
        Assert.That(sim.BuildRefusal(0, 2, 4), Is.EqualTo(QVBuildBlock.NoGold));
        Assert.That(sim.Build(0, 2, 4), Is.False);
        // Gold stops at zero when 5000 is taken away, so these 100 are just enough for the arrow.
        sim.DevGiveGold(100);
        Assert.That(sim.BuildRefusal(0, 2, 4), Is.EqualTo(QVBuildBlock.None));
        Assert.That(sim.Build(0, 2, 4), Is.True);
    }

    [Test]
    public void Actions_are_told_after_they_are_done()
    {
        QVConfigData numbers = Numbers();
        numbers.sellRefundRate = 0.5;
        numbers.towers[0].perks = [new() { id = "eagle", goldCost = 40 }, new() { id = "rain", goldCost = 30 }];
        QVSim sim = new(numbers);
        Rules doubles = new() { Times = 2 }, rounds = new() { Plus = 1 };
        // Mechanics change a price in the order in which they are attached: 100 * 2 + 1 = 201. The
        // other way round it would be 202.
        sim.AttachMechanic(doubles);
        sim.AttachMechanic(rounds);
        List<string> told = [];
        // The event is static and outlives this battle, so the listener must be removed even when
        // an assertion throws.
        QVSim.PlayerAction += Listen;
        try
        {
            Assert.That(sim.Build(0, 2, 5), Is.True);
            Assert.That(sim.PerkChoices(1), Has.Length.EqualTo(2));
            Assert.That(sim.SetPerk(1, "thunder"), Is.False);
            Assert.That(sim.SetPerk(1, "rain"), Is.True);
            Assert.That((sim.SetPerk(1, "eagle"), sim.PerkChoices(1).Length), Is.EqualTo((false, 0)), "one is all that it gets");
            Assert.That(sim.Upgrade(1), Is.True);
            Assert.That(sim.Upgrade(1), Is.False, "600 + 1 is more than there is");
            sim.DevGiveGold(1000);
            Assert.That(sim.Upgrade(1), Is.True);
            Assert.That(sim.Upgrade(1), Is.False, "no tower has a fourth level");
            Assert.That(sim.Sell(2), Is.False);
            // Selling pays half of all that was paid for the tower, its perk included: 201 + 61 +
            // 301 + 601 = 1164, which gives 582.
            Assert.That(sim.Sell(1), Is.True);
            Assert.That(sim.Sell(0), Is.True, "stood there from the start and brings nothing");
        }
        finally
        {
            QVSim.PlayerAction -= Listen;
        }
        // Gold and tower count are read while the event is raised, so they prove that the action
        // was already carried out. Refused actions leave no line. The thousand given in between
        // explains 437 + 1000 - 601 = 836.
        Assert.That(string.Join('\n', told), Is.EqualTo(
            """
            build arrow at 2,5 level 1: -201, leaves 799 and 2 towers
            perk arrow at 2,5 level 1 rain: -61, leaves 738 and 2 towers
            upgrade arrow at 2,5 level 2: -301, leaves 437 and 2 towers
            upgrade arrow at 2,5 level 3: -601, leaves 836 and 2 towers
            sell arrow at 2,5 level 3: 582, leaves 1418 and 1 towers
            sell house at 0,4 level 1: 0, leaves 1418 and 0 towers
            """));
        // Each mechanic hears the price before any change and the final one, not its own step in
        // between. A perk is reported as an upgrade.
        Assert.That(doubles.Heard, Is.EqualTo("Tower 100 for 201, Upgrade 30 for 61, Upgrade 150 for 301, Upgrade 300 for 601, "));
        Assert.That(rounds.Heard, Is.EqualTo(doubles.Heard));

        void Listen(QVSim where, QVSimPlayerAction what)
        {
            // Other battles raise the same static event, so those are skipped.
            if (where != sim) return;
            string perk = what.perkId == null ? "" : " " + what.perkId;
            told.Add($"{what.act} {what.towerId} at {what.x},{what.y} level {what.level}{perk}: {what.goldDelta}, " +
                $"leaves {sim.Gold} and {sim.Towers.Count} towers");
        }
    }

    sealed class Rules : SimMechanicBase
    {
        public int Times = 1, Plus;
        public bool Locked;
        /// <summary>
        /// Left unset this is (0, 0), the start of the road, where these tests build nothing.
        /// </summary>
        public (int X, int Y) KeepsFree;
        public string Heard = "";
        public override string Id => "rules";
        public override int ModifyCost(PurchaseKind kind, int nominal, QVSim sim) => nominal * Times + Plus;
        public override bool IsActionAllowed(SimAction kind, QVSim sim) => !Locked;
        public override bool CanOccupyCell(int x, int y, QVSim sim) => (x, y) != KeepsFree;
        public override void OnPurchaseCommitted(PurchaseKind kind, int nominal, int paid, QVSim sim) =>
            Heard += $"{kind} {nominal} for {paid}, ";
    }

    /// <summary>
    /// Each entry changes one thing that a running battle cannot take over, paired with the words
    /// expected in the refusal. Waypoints are a flat list of x and y, so index 2 is the x of the
    /// second one. The enemy is renamed in its wave too, so that the wave still names a known
    /// enemy.
    /// </summary>
    static readonly (string Difference, Action<QVConfigData> Change)[] structure =
    [
        ("grid size", c => c.gridRows = 8),
        ("waypoint count", c => c.waypoints = [0, 0, 4, 0, 4, 1]),
        ("waypoint[1]", c => c.waypoints[2] = 5),
        ("tower count", c => c.towers = c.towers[..3]),
        ("tower[0] id", c => c.towers[0].id = "bow"),
        ("tower[1] placement", c => c.towers[1].placement = "offroad"),
        ("tower[0] attackKind", c => c.towers[0].attackKind = "piercing"),
        ("enemy count", c => c.enemies = [.. c.enemies, Staged.Kind()]),
        ("enemy[0] id", c => c.enemies[0].id = c.waves[0].entries![0].enemy = "walker"),
        ("wave count", c => c.waves = [.. c.waves, .. c.waves]),
        ("nav.mode", c => c.nav = new() { mode = "flow" }),
        ("tower[0] footprint", c => c.towers[0].footprint = 2),
        ("cells of the board", c => c.wallCells = QVWallAutotile.Empty(8, 7)),
    ];

    [Test]
    public void New_numbers_must_fit_the_running_battle()
    {
        QVSim sim = new(Drawn.Path(8, 7, 0, 0, 4, 0));
        Assert.Multiple(() =>
        {
            foreach ((string difference, Action<QVConfigData> change) in structure)
            {
                // The change writes into the numbers, so each case needs a fresh set that is
                // otherwise equal to the running one.
                QVConfigData numbers = Drawn.Path(8, 7, 0, 0, 4, 0);
                change(numbers);
                Assert.That(() => sim.SetConfig(numbers), Throws.ArgumentException.With.Message.EqualTo(
                    $"hot-reload config structure changed ({difference}) — takes effect on restart"));
            }
        });

        // A new price applies to the next purchase, but the new startGold does not touch the gold
        // in hand: 1000 - 70 = 930.
        QVConfigData cheaper = Drawn.Path(8, 7, 0, 0, 4, 0);
        cheaper.towers[0].cost = 70;
        cheaper.startGold = 1;
        sim.SetConfig(cheaper);
        Assert.That((sim.Build(0, 1, 2), sim.Gold), Is.EqualTo((true, 930)));
    }

    [Test]
    public void Mechanics_take_and_give()
    {
        QVSim sim = new(Staged.Road());
        // Spending more than there is or a negative sum is refused and costs nothing, so 600
        // remain. A negative gift is ignored as well, and 50 more make 650, of which just the 50
        // count as earned.
        Assert.That((sim.MechSpendGold(1001), sim.MechSpendGold(-1), sim.MechSpendGold(400)), Is.EqualTo((false, false, true)));
        sim.MechAddGold(-5);
        sim.MechAddGold(50);
        Assert.That((sim.Gold, sim.GoldEarned), Is.EqualTo((650, 50)));
        sim.MechDeductLives(0);
        sim.MechDeductLives(19);
        Assert.That((sim.Lives, sim.Phase), Is.EqualTo((1, QVPhase.Build)));
        // One life is left of 20. Taking seven stops at zero and ends the battle in defeat.
        sim.MechDeductLives(7);
        Assert.That((sim.Lives, sim.Phase), Is.EqualTo((0, QVPhase.Defeat)));

        for (int id = 1; id <= 3; id++) sim.RegisterRoadsideTarget(new() { targetId = id, bitable = true });
        // Registering a known id replaces the whole target, so number 2 loses its bitable flag.
        // Flags for the unknown id 4 add nothing.
        sim.RegisterRoadsideTarget(new() { targetId = 2, cellX = 9 });
        sim.UnregisterRoadsideTarget(1);
        sim.SetRoadsideFlags(3, bitable: false, shootable: true);
        sim.SetRoadsideFlags(4, bitable: true, shootable: true);
        RoadsideTarget[] left = [new() { targetId = 2, cellX = 9 }, new() { targetId = 3, shootable = true }];
        Assert.That(sim.RoadsideTargets, Is.EqualTo(left));
    }
}
