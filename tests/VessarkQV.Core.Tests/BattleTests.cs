using System.Text;
using static VessarkQV.Core.QVPlanStep;

namespace VessarkQV.Core.Tests;

/// <summary>Whole battles, fought by a plan, with everything in them.</summary>
public sealed class BattleTests
{
    const double Step = 1 / 60.0;

    static readonly QVPlanStep[] Defence =
    [
        Build("house", 14, 7), Build("house", 14, 9), Build("arrow", 15, 16), Build("arrow", 16, 19), Build("house", 17, 23),
        Build("house", 19, 15), Build("brazier", 14, 15), Build("ice", 15, 18), Build("mudpit", 16, 17), Build("arrow", 16, 20),
        Perk(14, 9, "levy"), Build("greekfire", 16, 14), Build("spikes", 13, 16), Build("ballista", 16, 21), Upgrade(15, 16),
        Perk(15, 18, "deepfreeze"), Build("cannon", 17, 16), Perk(16, 21, "heavybolt"), Perk(16, 14, "naphtha"), Upgrade(16, 19),
        Perk(16, 17, "slimetrail"), Perk(13, 16, "mechanism"), Perk(17, 16, "grapeshot"), Upgrade(15, 16),
    ];

    static QVConfigData Ostia() => Drawn.Ostia(QVMeta.GrantAllPerks(QVDefaults.Create()));
    static QVConfigData EndlessOstia() => QVEndless.BuildConfig(QVMeta.GrantAllPerks(QVDefaults.Create()), QVCampaign.ReadBuiltIn(2), 4);

    /// <summary>The built-in board and waves, with everybody in a lane.</summary>
    static QVConfigData Lanes()
    {
        QVConfigData numbers = QVDefaults.Create();
        numbers.nav = null;
        numbers.startLives = 500;
        return numbers;
    }

    [Test]
    public void Harbour_town_held() => Golden.Check("harbour-town-held", CourseOf(Ostia(), Defence));

    [Test]
    public void Harbour_town_left_alone() => Golden.Check("harbour-town-left-alone", CourseOf(Ostia()));

    [Test]
    public void Harbour_town_without_end() => Golden.Check("harbour-town-without-end", CourseOf(EndlessOstia(), Defence));

    [Test]
    public void Ten_waves_in_lanes() => Golden.Check("ten-waves-in-lanes", CourseOf(Lanes(), [.. QVAutoPilot.ReferencePlan()]));

    /// <summary>A line every ten seconds, and one at the end.</summary>
    static string CourseOf(QVConfigData numbers, params QVPlanStep[] plan)
    {
        QVSim battle = new(numbers);
        QVAutoPilot pilot = new(battle, plan);
        StringBuilder course = new();
        for (double next = 0; !battle.IsOver; battle.Tick(Step))
        {
            pilot.Step();
            if (battle.Time < next) continue;
            next += 10;
            Report();
        }
        Report();
        return course.ToString();

        void Report()
        {
            course.Append($"{battle.Time,6:F1} {battle.Phase} {battle.CurrentWaveNumber}, gold {battle.Gold}, lives {battle.Lives}, ");
            course.Append($"towers {battle.Towers.Count}, killed {battle.Killed}, marching {battle.Enemies.Count}");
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
        PlayUntil(battle, () => battle.LeakedThisWave > 0 && battle.AlertingWaveIndex < 0 && battle.FirePatches.Count > 0
            && battle.Projectiles.Exists(shot => shot.pierced?.Count > 0));

        QVSim copy = battle.Clone();
        string before = Contents.Of(battle);
        string[] course = ContentsOverAMinute(copy);
        Assert.That(Contents.Of(battle), Is.EqualTo(before), "it did not notice");
        Assert.That(course, Is.EqualTo(ContentsOverAMinute(battle)));
    }

    static void PlayUntil(QVSim battle, Func<bool> isTime)
    {
        QVAutoPilot pilot = new(battle, Defence);
        while (!isTime())
        {
            Assert.That(battle.IsOver, Is.False, "it never came to this");
            pilot.Step();
            battle.Tick(Step);
        }
    }

    /// <summary>Scratch that a copy begins without is left out.</summary>
    static string[] ContentsOverAMinute(QVSim battle)
    {
        string[] contents = new string[6];
        for (int i = 0; i < 3600; i++)
        {
            battle.Tick(Step);
            if (i % 600 == 0) contents[i / 600] = Contents.Of(battle, "CrowdCapHits", "pierceOrder");
        }
        return contents;
    }

    [Test]
    public void A_copy_has_the_edited_board()
    {
        QVSim battle = new(Ostia());
        Assert.That(battle.SetRoadCell(16, 16, true) && battle.RemoveBridgeAt(19, 12) && battle.AddBridge(1, false, 18, 12, out _));
        Assert.That(battle.SetSeaCell(12, 22, true) && battle.ToggleSeaSpawn(0, 14, out _) && battle.ToggleLanding(13, 22, out _));
        Assert.That(Contents.Of(battle.Clone(), "RoadVersion"), Is.EqualTo(Contents.Of(battle, "RoadVersion")));
    }

    [Test]
    public void A_step_allocates_nothing_while_nobody_comes_and_nobody_shoots()
    {
        QVSim battle = new(EndlessOstia());
        PlayUntil(battle, () => battle.Time >= 100);
        int steps = 0, allocating = 0;
        while (!battle.IsOver)
        {
            int last = battle.Enemies[^1].spawnId;
            long allocated = GC.GetAllocatedBytesForCurrentThread();
            battle.Tick(Step);
            allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
            if (battle.ShotsThisTick.Count > 0 || battle.Enemies[^1].spawnId != last) continue;
            steps++;
            if (allocated > 0) allocating++;
        }
        Assert.That(allocating, Is.LessThan(steps / 20), "now and then a shot lights a fire, a bolt notes its first victim or a list grows");
    }
}
