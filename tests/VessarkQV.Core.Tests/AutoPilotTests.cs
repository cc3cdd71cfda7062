/*
 * Checks QVAutoPilot from both sides: carrying out a list of steps on a QVSim, and choosing cells
 * to make such a list. Step performs whatever can be paid for, stops at the first step that is too
 * dear and keeps the waves coming; RunToEnd repeats this until the battle is over. PickCells and
 * PickHouseCells need no battle, only a size and two predicates, one for free cells and one for
 * road. DerivedPlan weaves such cells into a plan, which Tell turns into readable lines.
 */
namespace VessarkQV.Core.Tests;

/// <summary>The automatic player: how it works through a plan, and the plans that it makes.</summary>
public sealed class AutoPilotTests
{
    /// <summary>A house costs 30, an arrow tower 100.</summary>
    static QVSim Battle(int gold)
    {
        QVConfigData numbers = Drawn.Board(
            """
            gggggggg
            gggggggg
            S#####G#
            gggggggg
            gggggggg
            """);
        numbers.startGold = gold;
        // The arrow tower gets this one perk, so "eagle" is unknown to it and a second "guard" is
        // already owned.
        numbers.towers[0].perks = [new() { id = "guard", effect = QVPerkEffect.Rate, value = 2, goldCost = 50 }];
        return new(numbers);
    }

    [Test]
    public void Steps_wait_for_gold_while_the_waves_go_on()
    {
        QVSim sim = Battle(gold: 170);
        QVAutoPilot pilot = new(sim,
        [
            QVPlanStep.Build("arrow", 1, 1),
            QVPlanStep.Perk(1, 1, "eagle"),
            QVPlanStep.Perk(1, 1, "guard"),
            QVPlanStep.Perk(1, 1, "guard"),
            QVPlanStep.Upgrade(1, 1),
            QVPlanStep.Build("house", 2, 0),
        ]);
        // From 170 gold the tower takes 100 and guard 50, which leaves 20. The unknown and the
        // repeated perk cost nothing but count as executed, hence four steps. The upgrade is too
        // dear and holds back the house behind it.
        pilot.Step();
        Assert.That((pilot.StepsExecuted, sim.Gold, sim.Phase), Is.EqualTo((4, 20, QVPhase.Wave)), "perks that cannot be had are skipped");
        pilot.Step();
        Assert.That(pilot.StepsExecuted, Is.EqualTo(4));
        // 20 and 160 make 180: 150 for the upgrade and 30 for the house. A house counts among the
        // towers, so there are two.
        sim.DevGiveGold(160);
        pilot.Step();
        Assert.That((pilot.StepsExecuted, sim.Gold, sim.Towers.Count), Is.EqualTo((6, 0, 2)));
    }

    /// <summary>
    /// Each is tried after an arrow tower was built at 1,1. The first therefore meets an occupied
    /// cell; the house at 4,1 is two cells wide and high and would lie on the road in row 2.
    /// </summary>
    static readonly TestCaseData[] misfits =
    [
        new(QVPlanStep.Build("arrow", 1, 1), "plan build at (1,1) is not buildable (path/occupied/out of bounds)"),
        new(QVPlanStep.Build("house", 4, 1), "plan build at (4,1) is not buildable (path/occupied/out of bounds)"),
        new(QVPlanStep.Build("catapult", 4, 1), "plan references unknown tower 'catapult'"),
        new(QVPlanStep.Upgrade(4, 1), "plan upgrade at (4,1) but no tower there"),
        new(QVPlanStep.Perk(4, 1, "guard"), "plan perk at (4,1) but no building there"),
    ];

    [TestCaseSource(nameof(misfits))]
    public void A_plan_that_does_not_fit_the_board_is_refused(QVPlanStep step, string message)
    {
        // The constructor accepts the plan, and the misfit shows only when its turn comes. With
        // 1000 gold no step waits, so a single Step reaches it; the first build stays done and
        // counted.
        QVAutoPilot pilot = new(Battle(gold: 1000), [QVPlanStep.Build("arrow", 1, 1), step]);
        Assert.That(pilot.Step, Throws.InvalidOperationException.With.Message.EqualTo(message));
        Assert.That(pilot.StepsExecuted, Is.EqualTo(1));
    }

    [Test]
    public void A_battle_is_played_to_its_end()
    {
        QVPhase end = QVAutoPilot.RunToEnd(Battle(gold: 500), [], out int wave, out int lives, 1 / 60.0, maxSimSeconds: 60);
        Assert.That((end, wave, lives), Is.EqualTo((QVPhase.Victory, 1, 15)), "all five got through");
        // A battle still running at the limit throws, so a caller cannot take an unfinished phase
        // for a result.
        Assert.That(() => QVAutoPilot.RunToEnd(Battle(gold: 500), [], out _, out _, 1 / 60.0, maxSimSeconds: 1),
            Throws.InvalidOperationException.With.Message.EqualTo("simulation did not terminate (guard exceeded)"));
    }

    [Test]
    public void Weapons_stand_beside_the_road_and_houses_far_from_it()
    {
        // PickCells asks the first predicate where one may build and the second where the road is.
        static bool Anywhere(int x, int y) => true;
        static bool Nowhere(int x, int y) => false;
        static bool TopRow(int x, int y) => y == 0;
        Assert.Multiple(() =>
        {
            Assert.That(QVAutoPilot.PickCells(3, 2, Anywhere, Nowhere, 9, worstCells: false, 2), Is.Empty, "no road to watch");
            // Without a road the cells are equal, so they come row by row: first those at least 2
            // apart, 0,0 and 2,0, then the rest. Nine are wanted, but the board has six.
            Assert.That(QVAutoPilot.PickCells(3, 2, Anywhere, Nowhere, 9, worstCells: true, 2),
                Is.EqualTo(new[] { (0, 0), (2, 0), (1, 0), (0, 1), (1, 1), (2, 1) }), "first apart, then side by side, none twice");
            Assert.That(QVAutoPilot.PickCells(5, 6, (_, y) => y > 0, TopRow, 2, worstCells: false, 2),
                Is.EqualTo(new[] { (2, 1), (0, 1) }), "where the most road is in reach");
            // A house is named by its upper left cell: 0,3 covers columns 0 and 1 in rows 3 and 4,
            // so 2,3 is the next one beside it. Fewer than the nine wanted come back.
            Assert.That(QVAutoPilot.PickHouseCells(5, 6, Anywhere, TopRow, 9, taken: [(0, 5)], footprint: 2),
                Is.EqualTo(new[] { (0, 3), (2, 3), (0, 1), (3, 1) }), "no squares over each other, a taken cell or the border");
        });
    }

    [Test]
    public void A_derived_plan_mixes_weapons_houses_and_upgrades_and_ends_with_perks()
    {
        // Null means no perk, so arrows and cannons get no step at the end.
        static string? PerkFor(string tower) => tower switch { "house" => "levy", "ice" => "freeze", _ => null };
        List<QVPlanStep> plan = QVAutoPilot.DerivedPlan(9, 7, (_, y) => y != 0, (_, y) => y == 0, towerCount: 6, upgrades: 1,
            worstCells: false, houses: 8, houseFootprint: 2, cycle: ["ice", "arrow", "cannon"], PerkFor, minSeparation: 2);
        // The first weapon is an arrow in place of the cycle's ice; from the second on the cycle
        // holds: arrow, cannon, ice, arrow, cannon. Five weapons stand two apart in row 1, and the
        // sixth squeezes in at 3,1. Of eight houses four find room. An upgrade follows the third
        // and the sixth weapon, and perks come last, so that nothing delays the building.
        Assert.That(string.Join('\n', plan.Select(Tell)), Is.EqualTo(
            """
            arrow 2,1
            arrow 4,1
            house 0,3
            house 2,3
            cannon 6,1
            upgrade 2,1
            ice 0,1
            house 4,3
            arrow 8,1
            cannon 3,1
            house 6,3
            upgrade 2,1
            levy 0,3
            levy 2,3
            levy 4,3
            levy 6,3
            freeze 0,1
            """));
    }

    /// <summary>
    /// The order of the questions matters: an upgrade is asked for first, then a perk, and what has
    /// neither is a build.
    /// </summary>
    public static string Tell(QVPlanStep step) => $"{(step.isUpgrade ? "upgrade" : step.perkId ?? step.towerId)} {step.x},{step.y}";
}
