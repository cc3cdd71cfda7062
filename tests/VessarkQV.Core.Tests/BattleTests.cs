/*
 * Fights whole battles with QVSim in fixed steps of 1/60 s and checks that their course, their
 * copies and their use of memory stay as they should. CourseOf writes a battle down as text, which
 * Golden.Check receives under a fixed name, so a change in rules, numbers or plan shows up there.
 * The copy tests compare the contents of two battles as text. PlayUntil brings a battle to a
 * moment worth testing: its pilot acts first, then the battle ticks, as in CourseOf.
 */
using System.Text;
using static VessarkQV.Core.QVPlanStep;

namespace VessarkQV.Core.Tests;

/// <summary>Whole battles, fought by a plan, with everything in them.</summary>
public sealed class BattleTests
{
    const double Step = 1 / 60.0;

    /// <summary>
    /// Order is part of the test: steps wait for gold in turn, and a perk or upgrade names the cell
    /// of something built earlier in the list. Moving a step changes the recorded courses.
    /// </summary>
    static readonly QVPlanStep[] defence =
    [
        Build("house", 14, 7), Build("house", 14, 9), Build("arrow", 15, 16), Build("arrow", 16, 19), Build("house", 17, 23),
        Build("house", 19, 15), Build("brazier", 14, 15), Build("ice", 15, 18), Build("mudpit", 16, 17), Build("arrow", 16, 20),
        Perk(14, 9, "levy"), Build("greekfire", 16, 14), Build("spikes", 13, 16), Build("ballista", 16, 21), Upgrade(15, 16),
        Perk(15, 18, "deepfreeze"), Build("cannon", 17, 16), Perk(16, 21, "heavybolt"), Perk(16, 14, "naphtha"), Upgrade(16, 19),
        Perk(16, 17, "slimetrail"), Perk(13, 16, "mechanism"), Perk(17, 16, "grapeshot"), Upgrade(15, 16),
    ];

    /// <summary>
    /// Without the grant the pilot would skip the perk steps of the plan, since it passes over
    /// perks that cannot be had.
    /// </summary>
    static readonly QVConfigData numbers = QVMeta.GrantAllPerks(TestNumbers.Battle());

    static QVConfigData Ostia() => Drawn.Ostia(numbers);

    /// <summary>It rains from the ninth wave on.</summary>
    static QVConfigData EndlessOstia() => QVEndless.BuildConfig(numbers, TestNumbers.Ostia(), weatherSeed: 4);

    /// <summary>The built-in board and waves, with every enemy in a lane.</summary>
    static QVConfigData Lanes()
    {
        // This local hides the field of the same name, so the perks granted there are not used
        // here. With 500 lives many enemies can get through before the battle is lost.
        QVConfigData numbers = TestNumbers.Battle();
        numbers.nav = null;
        numbers.startLives = 500;
        return numbers;
    }

    [Test]
    public void Harbour_town_held() => Golden.Check("harbour-town-held", CourseOf(Ostia(), defence));

    /// <summary>
    /// The empty plan still needs the pilot, because its Step also sets off the waves.
    /// </summary>
    [Test]
    public void Harbour_town_left_alone() => Golden.Check("harbour-town-left-alone", CourseOf(Ostia()));

    [Test]
    public void Harbour_town_without_end() => Golden.Check("harbour-town-without-end", CourseOf(EndlessOstia(), defence));

    [Test]
    public void Ten_waves_in_lanes() => Golden.Check("ten-waves-in-lanes", CourseOf(Lanes(), [.. QVAutoPilot.ReferencePlan()]));

    /// <summary>A line every ten seconds, and one at the end.</summary>
    static string CourseOf(QVConfigData numbers, params QVPlanStep[] plan)
    {
        QVSim battle = new(numbers);
        QVAutoPilot pilot = new(battle, plan);
        StringBuilder course = new();
        // The tick stands in the loop header, so continue does not skip it. As next grows by
        // exactly 10, a line written slightly late does not push back the later ones; the first
        // comes at 0 s, after the pilot's first move.
        for (double next = 0; !battle.IsOver; battle.Tick(Step))
        {
            pilot.Step();
            if (battle.Time < next) continue;
            next += 10;
            Report();
        }
        // The loop ends between two lines, so the outcome needs a line of its own.
        Report();
        return course.ToString();

        void Report()
        {
            string weather = $"{(battle.IsNight ? "night" : "day")}{(battle.IsRaining ? ", rain" : "")}";
            course.Append($"{battle.Time,5:F1} s: {battle.Phase} {battle.CurrentWaveNumber}, {weather}; ");
            course.Append($"gold {battle.Gold}, lives {battle.Lives}, towers {battle.Towers.Count}, killed {battle.Killed}; ");
            course.Append($"marching {battle.Enemies.Count}");
            // Three enemies are enough to show a change in movement and keep the lines short.
            foreach (QVEnemy enemy in battle.Enemies.Take(3))
                course.Append($", {battle.Cfg.enemies[enemy.defIndex].id} {enemy.posX:F2} {enemy.posY:F2}");
            course.Append('\n');
        }
    }

    [Test]
    public void A_copy_goes_on_like_its_original_and_shares_nothing_with_it()
    {
        QVSim battle = new(EndlessOstia());
        battle.AttachMechanic(new ProbeSimMechanic());
        battle.RegisterRoadsideTarget(new() { targetId = 1, cellX = 17, cellY = 16, bitable = true });
        // Waits for a moment with much to copy: a leak in this wave, burning ground, and a shot
        // that already remembers a victim. Lists inside other objects are where a copy could still
        // share something.
        PlayUntil(battle, () => battle.LeakedThisWave > 0 && battle.AlertingWaveIndex < 0 && battle.FirePatches.Count > 0
            && battle.Projectiles.Exists(shot => shot.pierced.Count > 0));

        QVSim copy = battle.Clone();
        string before = Contents.Of(battle);
        // The copy plays its minute first. If it shared a list with the battle, the contents taken
        // before would no longer match; only then does the battle play the same minute for
        // comparison.
        string[] course = ContentsOverAMinute(copy);
        Assert.That(Contents.Of(battle), Is.EqualTo(before), "it did not notice");
        Assert.That(course, Is.EqualTo(ContentsOverAMinute(battle)));
    }

    static void PlayUntil(QVSim battle, Func<bool> isTime)
    {
        QVAutoPilot pilot = new(battle, defence);
        while (!isTime())
        {
            // Stops the test when the battle ends too early, as the loop would otherwise go on for
            // good.
            Assert.That(battle.IsOver, Is.False, "it never came to this");
            pilot.Step();
            battle.Tick(Step);
        }
    }

    /// <summary>Leaves out scratch fields, which a copy begins without.</summary>
    static string[] ContentsOverAMinute(QVSim battle)
    {
        // 3600 steps are one minute. Contents are taken at steps 0, 600 and so on up to 3000,
        // which makes six.
        string[] contents = new string[6];
        for (int i = 0; i < 3600; i++)
        {
            battle.Tick(Step);
            if (i % 600 == 0) contents[i / 600] = Contents.Of(battle, "CrowdCapHits", "pierceOrder", "places", "spentProjectiles");
        }
        return contents;
    }

    [Test]
    public void A_copy_has_the_edited_board()
    {
        QVSim battle = new(Drawn.Board(
            """
            S#######
            gggwwwg#
            gggggggG
            gggggggg
            """, 1, 0, 3, 1));
        // Each edit must succeed for the next to run, so the board holds every change before it is
        // copied. The old bridge at 3,1 goes before the new one at 4,1 comes, and cell 0,3 becomes
        // sea before it becomes a spawn.
        Assert.That(battle.SetRoadCell(1, 1, true) && battle.RemoveBridgeAt(3, 1) && battle.AddBridge(2, false, 4, 1, out _));
        Assert.That(battle.SetSeaCell(0, 3, true) && battle.ToggleSeaSpawn(0, 3, out _) && battle.ToggleLanding(1, 3, out _));
        // RoadVersion is left out on both sides, so the copy may have another one.
        Assert.That(Contents.Of(battle.Clone(), "RoadVersion"), Is.EqualTo(Contents.Of(battle, "RoadVersion")));
    }

    [Test]
    public void A_step_allocates_nothing_while_nobody_comes_and_nobody_shoots()
    {
        QVSim battle = new(EndlessOstia());
        // From here on no pilot acts, so building cannot add allocations to the measured steps.
        PlayUntil(battle, () => battle.Time >= 100);
        int steps = 0, allocating = 0;
        while (!battle.IsOver)
        {
            // The id of the last enemy tells whether the tick brought a new one; such steps and
            // those with shots are not counted.
            int last = battle.Enemies[^1].spawnId;
            // Read directly before and after the tick, and for this thread only, so that neither
            // the test's own work nor other threads are measured.
            long allocated = GC.GetAllocatedBytesForCurrentThread();
            battle.Tick(Step);
            allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
            if (battle.ShotsThisTick.Count > 0 || battle.Enemies[^1].spawnId != last) continue;
            // Fewer than one in twenty quiet steps may allocate: of 1000 at most 49. With under 20
            // quiet steps the limit is 0 and the test fails, so it cannot pass without having
            // measured anything.
            steps++;
            if (allocated > 0) allocating++;
        }
        // Now and then a shot lights a fire, a bolt notes its first victim or a list grows.
        Assert.That(allocating, Is.LessThan(steps / 20));
    }
}
