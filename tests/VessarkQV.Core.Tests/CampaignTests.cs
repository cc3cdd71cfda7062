/*
 * Follows a level from its text or JSON to the numbers that a battle runs on. LevelText reads the
 * text form, QVCampaign.Validate checks the rules, and QVCampaign.BuildConfig lays a level over
 * the general numbers. QVCampaignConfig holds the current campaign as static state, which
 * ApplyJson replaces whole or not at all. Several tests pin complete messages, or their
 * beginnings, because these tell the author of a level what to correct and where.
 */
namespace VessarkQV.Core.Tests;

/// <summary>Levels over the numbers, levels files, and what refuses them.</summary>
public sealed class CampaignTests : LoggedTests
{
    static QVLevelDef Ostia() => TestNumbers.Ostia();

    /// <summary>
    /// The result counts the stars beyond the first: reaching starLives2 gives 1 and reaching
    /// starLives3 gives 2. Both limits are inclusive, as 15 shows, and a lost level gives 0
    /// whatever lives are left.
    /// </summary>
    [TestCase(20, true, 2)]
    [TestCase(15, true, 2)]
    [TestCase(12, true, 1)]
    [TestCase(0, true, 0)]
    [TestCase(20, false, 0)]
    public void Stars_are_for_lives_left(int lives, bool won, int stars) =>
        Assert.That(QVCampaign.Stars(new() { starLives2 = 10, starLives3 = 15 }, lives, won), Is.EqualTo(stars));

    [TestCase(0, 3, 0, Description = "as the numbers say: nothing")]
    [TestCase(50, 3, 2)]
    [TestCase(10, 4, 1)]
    [TestCase(50, 0, 0)]
    [TestCase(10, 1_000_000_000, 100_000_000)]
    public void Kills_pay_a_share_of_the_bounty(int percent, int bounty, int paid)
    {
        QVConfigData numbers = Refusals.Numbers();
        numbers.enemies[0].bounty = bounty;
        // Half of 3 is paid as 2 and a tenth of 4 as 1, so a small bounty does not round away,
        // while a bounty of 0 stays 0. In the last case 10 × 1,000,000,000 is too large for an int
        // before the division by 100.
        Assert.That(QVCampaign.BuildConfig(numbers, new() { bountyPct = percent }).enemies[0].bounty, Is.EqualTo(paid));
        // The enemies must be copied before their bounty changes. Otherwise each level built from
        // the same numbers would cut it again.
        Assert.That(numbers.enemies[0].bounty, Is.EqualTo(bounty));
    }

    [Test]
    public void What_a_level_leaves_out_is_kept_or_cleared()
    {
        // Ostia goes over the numbers first, so that there is something to keep or clear when the
        // second level leaves it out.
        QVConfigData numbers = QVCampaign.BuildConfig(TestNumbers.Battle(), Ostia());
        numbers.bountyPct = 100;
        numbers.scene = "night";
        // Besides what it leaves out, this level has only three waypoint values, which do not
        // replace the old waypoints, and a negative growth of the reward, which ends up as 0.
        QVLevelDef level = new() { id = "alesia", waypoints = [1, 2, 3], waveRewardBase = 40, waveRewardPerWave = -3 };
        QVConfigData cfg = QVCampaign.BuildConfig(numbers, level);

        using IDisposable all = Assert.EnterMultipleScope();
        // These are the very same objects and not copies: whoever changes them in one set of
        // numbers changes them in the other.
        Assert.That(cfg.waypoints, Is.SameAs(numbers.waypoints));
        Assert.That(cfg.seaCells, Is.SameAs(numbers.seaCells));
        Assert.That(cfg.enemies, Is.SameAs(numbers.enemies));
        // What stood on the earlier map must not turn up on the next one, so these are cleared and
        // not inherited.
        Assert.That(new object?[] { cfg.plantCells, cfg.obstacleCells, cfg.bridges, cfg.prePlaced }, Is.All.Null);
        Assert.That((cfg.scene, cfg.stagedLandEntrances, cfg.hpScaleBase), Is.EqualTo(("", true, 1.0)));
        Assert.That((cfg.waveRewardBase, cfg.waveRewardPerWave), Is.EqualTo((40, 0)));
    }

    [Test]
    public void Plants_rocks_and_burnt_ground_are_in_the_way()
    {
        QVConfigData cfg = QVCampaign.BuildConfig(TestNumbers.Battle(), Ostia());
        Assert.That(cfg.plantCells![24][17..26], Is.EqualTo(".g.t....t"));
        // Cells are read by row and then column. The rock_2x2 at (14,20) covers columns 14 and 15
        // of rows 20 and 21, which gives the two marks in the middle of this piece of row 21.
        Assert.That(cfg.obstacleCells![21][13..17], Is.EqualTo(".##."));
        Assert.That(cfg.terrainCells![18][11..16], Is.EqualTo("~cmvg"));
    }

    [Test]
    public void A_levels_file_replaces_the_campaign()
    {
        // The built-in campaign is written out, changed in one name and read back, so this covers
        // the round trip as well. The Greek name shows that letters beyond Latin survive it.
        string file = QVCampaignConfig.ToJson().Replace("carthage", "Καρχηδών");
        Assert.That(QVCampaignConfig.ApplyJson(file, "levels_qv.json"), Is.True, string.Join('\n', log));
        Assert.That(QVCampaignConfig.Source, Is.EqualTo($"levels_qv.json ({file.Length} bytes)"));
        Assert.That(QVCampaignConfig.Level(2)!.enemyNameSet, Is.EqualTo("Καρχηδών"));
        // An index on either side of the list gives null and does not throw.
        Assert.That((QVCampaignConfig.Level(-1), QVCampaignConfig.Level(QVCampaignConfig.LevelCount)),
            Is.EqualTo(((QVLevelDef?)null, (QVLevelDef?)null)));

        // The campaign is static and would outlive this test, so the built-in levels are put back.
        QVCampaignConfig.ResetToDefault();
        Assert.That(QVCampaignConfig.Level(2)!.enemyNameSet, Is.EqualTo("carthage"));
    }

    [TestCase("", "", null)]
    [TestCase("", "null", null)]
    [TestCase("", """{"levels":[]}""", "campaign has no levels")]
    [TestCase("\"x\": 13,", "\"x\": 99,", "level palatine vegetation ")]
    [TestCase("\"enemy\": \"druid\"", "\"enemy\": \"bard\"", "level alesia: ")]
    [TestCase("\"gridCols\": 32", "\"gridCols\": 2000000000", "level palatine: grid too large")]
    public void One_bad_level_refuses_the_whole_file(string sound, string broken, string? reason)
    {
        QVLevelDef before = QVCampaignConfig.Level(0)!;
        // Without a sound part to replace, the broken text is the whole file. Otherwise it spoils
        // one place in a campaign that is valid apart from it.
        string file = sound == "" ? broken : QVCampaignConfig.ToJson().Replace(sound, broken);
        Assert.That(QVCampaignConfig.ApplyJson(file, "levels_qv.json"), Is.False);
        // The same object as before: levels that were fine in the refused file are not taken over
        // either.
        Assert.That(QVCampaignConfig.Level(0), Is.SameAs(before));
        Assert.That(QVCampaignConfig.Source, Is.EqualTo("default (baked-in)"));
        // An empty file and a JSON null are refused without a word. Other refusals log one line
        // that gives the source and the reason.
        if (reason == null) Assert.That(log, Is.Empty);
        else Assert.That(log.Single(), Does.StartWith($"[QVCampaignConfig] levels_qv.json rejected, keeping previous campaign: {reason}"));
    }

    [Test]
    public void A_broken_rule_has_its_message()
    {
        using IDisposable all = Assert.EnterMultipleScope();
        // Each line breaks Ostia in one way. The level is otherwise valid, so the message belongs
        // to the change beside it.
        Refused("level missing id", level => level.id = "");
        Refused("level ostia starLives2 must be >= 1", level => level.starLives2 = 0);
        Refused("level ostia starLives3 must be >= starLives2", level => level.starLives3 = 14);
        // Ostia asks for 20 lives for its third star, so 19 at the start are one too few.
        Refused("level ostia starLives3 (20) exceeds startLives (19) — 3 stars would be unreachable", level => level.startLives = 19);
        Refused("level ostia waveGapSeconds cannot be negative", level => level.waveGapSeconds = -1);
        Refused("level ostia authors startGold (5) — the opening purse is fixed campaign-wide in numbers_qv.json (260) and levels may " +
            "not override it", level => level.startGold = 5);

        // A missing line and a line without a text id get the same message, so a null entry must
        // be checked before its fields are read.
        Refused("level ostia has a dialogue line with no text id", level => level.dialogue = [null!]);
        Refused("level ostia has a dawn dialogue line with no text id", level => level.dawnDialogue = [new()]);
        // A scene that waits for an event needs the event: dawn needs sceneFlipWave, and rain
        // needs rainStartWave. Ostia already has its rain scene, so further down it is enough to
        // take away the wave.
        Refused("level ostia authors a dawn scene but has no sceneFlipWave — it could never play",
            level => level.dawnDialogue = level.dialogue);
        Refused("level ostia rainStartWave cannot be negative", level => level.rainStartWave = -1);
        // Waves are counted from 1 here, and Ostia has seven, so 8 is the first that is too late.
        Refused("level ostia starts raining on wave 8 but only has 7 waves", level => level.rainStartWave = 8);
        Refused("level ostia has a rain dialogue line with no text id", level => level.rainDialogue = [new()]);
        Refused("level ostia authors a rain scene but has no rainStartWave — it could never play", level => level.rainStartWave = 0);
        Refused("level ostia has unknown scene 'dusk' (expected empty, 'day' or 'night')", level => level.scene = "dusk");
        Refused("level ostia: waveRewardPerWave is authored but waveRewardBase is not. The pair is authored together or not at all — a " +
            "level cannot half-override the reward curve, because the half it kept would silently be the global one",
            level => level.waveRewardPerWave = 5);

        Refused("level ostia has vegetation with no id", level => level.vegetation = [null!]);
        // A familiar beginning such as "tree_" is not enough; the whole id must be known.
        Refused("level ostia has unknown vegetation id 'tree_'", level => level.vegetation![0].id = "tree_");
        Refused("level ostia has unknown vegetation id 'shrub_A'", level => level.vegetation![0].id = "shrub_A");
        // Columns run from 0 to 31, so 32 is the first one outside.
        Refused("level ostia vegetation tree_03 is outside the 32x32 grid at (32,9)", level => level.vegetation![0].x = 32);
        // The same object in two places of the list stands twice in the same cell. The decorations
        // below are doubled in the same way.
        Refused("level ostia places more than one plant in cell (13,9)", level => level.vegetation![1] = level.vegetation[0]);
        Refused("level ostia has a decoration with no id", level => level.decorations = [null!]);
        Refused("level ostia has unknown decoration id 'rock'", level => level.decorations![0].id = "rock");
        // Adding the footprint to the largest int would wrap round to a negative number, and a
        // simple comparison with the width would then let the rock through.
        Refused("level ostia decoration rock_2x2 footprint 2x2 is outside the 32x32 grid at (2147483647,20)",
            level => level.decorations![0].x = int.MaxValue);
        Refused("level ostia places more than one decoration at (14,20)", level => level.decorations![1] = level.decorations[0]);
        Refused("level ostia has a light with no id", level => level.lights = [null!]);
        Refused("level ostia has unknown light id 'lamp'", level => level.lights = [new() { id = "lamp" }]);
        // x is left out and stays 0, so only the row is outside.
        Refused("level ostia light brazier_1x1 is outside the 32x32 grid at (0,-1)",
            level => level.lights = [new() { id = "brazier_1x1", y = -1 }]);
        Refused("level ostia places more than one light in cell (0,0)",
            level => level.lights = [new() { id = "brazier_1x1" }, new() { id = "brazier_1x1" }]);

        Refused("level ostia: grid too small", level => level.gridRows = 2);
        // A null row is reported as having the wrong width and does not end in a
        // NullReferenceException.
        Refused("level ostia: terrainCells row 4 is null characters, board is 32 wide", level => level.terrain![4] = null!);
        Refused("level ostia: cityBase has 1 rows, board has 32", level => level.cityBase = ["#"]);
        Refused("level ostia: cityBase row 4 is null characters, board is 32 wide", level => level.cityBase![4] = null!);
        Refused("level ostia: scorched row 0 is 1 characters, board is 32 wide", level => level.scorched![0] = "#");
        // The position in the message is column first, then row, unlike the arrays of rows, which
        // are indexed by row first.
        Refused("level ostia: cityBase (1,0) is 'x', expected '#' or '.'", level => level.cityBase.Put(1, 0, 'x'));
    }

    /// <summary>
    /// Some rules may be checked only when the level is laid over the numbers, so both steps run in
    /// the order of real use and the first to throw decides. The change is made in the level
    /// itself, so each call needs its own.
    /// </summary>
    static void Refused(string message, Action<QVLevelDef> change)
    {
        QVLevelDef level = Ostia();
        change(level);
        Assert.That(() =>
        {
            QVCampaign.Validate(new() { levels = [level] });
            QVCampaign.BuildConfig(QVConfig.Data, level);
        }, Throws.ArgumentException.With.Message.EqualTo(message));
    }

    /// <summary>
    /// Line numbers start at 1 and count notes and empty lines. A note between waves does not end
    /// their list, but an empty line does, even one that holds just a tab. That is why a wave after
    /// an empty line is taken for an unknown field. Windows line ends do not shift the count.
    /// </summary>
    [TestCase("startLifes 20", "ostia.txt(1): \"startLifes\" is no field of a level")]
    [TestCase("; a note\n\nstartLives many", "ostia.txt(3): \"many\" is no whole number")]
    [TestCase("startLives\nscene night", "ostia.txt(2): one value belongs here")]
    [TestCase("waves\n;each\n2 20 grunt 5\n2 20 grunt", "ostia.txt(4): a wave is ")]
    [TestCase("waves\n2 20 grunt 5, runner", "ostia.txt(2): each enemy needs a count: \"grunt 5\"")]
    [TestCase("waves\n2 0 grunt 5\nmap VlFW", "ostia.txt(3): an empty line belongs above this one")]
    [TestCase("waves\n2 20 grunt 5\n\n2 0 grunt 5", "ostia.txt(4): \"2\" is no field of a level, and an empty line ends the one above it")]
    [TestCase("dialogue\nscout middle dlg.ostia.1", "ostia.txt(2): a line of a scene is ")]
    [TestCase("dialogue\nscout left dlg.ostia.1\nmaps middle dlg.ostia.2", "ostia.txt(3): a line of a scene is ")]
    [TestCase("bridges 1 down 19", "ostia.txt(1): a bridge is ")]
    [TestCase("vegetation\ntree_03 13,9 9", "ostia.txt(2): \"tree_03\" needs cells: \"tree_03 3,5 8,2\"")]
    [TestCase("waves\r\n\t2\t20\tgrunt\t5\r\n\t\r\nstartLives\tmany", "ostia.txt(4): \"many\" is no whole number")]
    public void A_mistake_in_a_level_text_is_named(string text, string message) =>
        Assert.That(new LevelText("ostia.txt", new StringReader(text)).Read,
            Throws.TypeOf<BrokenDataException>().With.Message.StartsWith(message));

    [Test]
    public void Notes_in_a_level_text_are_for_people()
    {
        // A semicolon ends what is read of a line, even without a space before it: the second wave
        // loses "grunt 4" and keeps one entry. The line that is only a note leaves the list open,
        // so there are two waves.
        string text = "waves ; two\n2 20 grunt 5 ; slowly\n  ; and then\n1 0 runner 3;grunt 4\n\nstartLives 9;";
        QVLevelDef level = new LevelText("ford.txt", new StringReader(text)).Read();
        Assert.That((level.waves!.Length, level.waves[1].entries!.Length, level.startLives), Is.EqualTo((2, 1, 9)));
    }

    [TestCase("waves\n2 20 grunt 5\n2 0 goose 5", "ford.txt(3): level ford: wave references unknown enemy 'goose'")]
    [TestCase("waves\n2 0 transport 1", "ford.txt(2): level ford: a wave sends 'transport', which is a troop transport, but ")]
    [TestCase("gridRows 2", "ford.txt: level ford: grid too small")]
    [TestCase("startLives 10\nstarLives3 15", "ford.txt: level ford starLives3 (15) exceeds startLives (10)")]
    public void A_rule_that_a_level_text_breaks_is_told_with_its_place(string text, string message)
    {
        QVLevelDef level = new LevelText("ford.txt", new StringReader(text)).Read();
        // The text has no id of its own, and the rules name the level by it, so it must be set
        // before Validate.
        level.id = "ford";
        ArgumentException broken = Assert.Throws<ArgumentException>(() =>
        {
            QVCampaign.Validate(new() { levels = [level] });
            QVCampaign.BuildConfig(TestNumbers.Battle(), level);
        })!;
        // The rules know the level but not its text; Located puts the place in front. Mistakes in
        // waves get the line of the wave, while rules about the whole level get only the name of
        // the text.
        Assert.That(QVCampaign.Located(level, broken).Message, Does.StartWith(message));
    }
}
