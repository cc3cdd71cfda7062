/*
 * Loads the shipped campaign once and checks its levels from several sides. Golden texts hold the
 * plan of each board and its waves, so that an unintended edit shows up as a difference.
 * A_level_makes_sense runs per level: first the campaign's own validation, then MissingTexts and
 * Mistakes, which yield a sentence for each fault they find. Mistakes builds a real battle from
 * the level and inspects its cells. The campaign object is shared by the tests, so none of them
 * may change a level in it.
 */
using System.Text.Json.Nodes;

namespace VessarkQV.Core.Tests;

/// <summary>The levels that ship with the game: a mistake in one of them fails here.</summary>
public sealed class BuiltInLevelTests
{
    static readonly QVCampaignData campaign = QVCampaign.CreateDefault();

    /// <summary>Golden texts list them by name, so that they may change places.</summary>
    static IEnumerable<QVLevelDef> ByName => campaign.levels.OrderBy(level => level.id, StringComparer.Ordinal);

    static IEnumerable<TestCaseData> Levels => campaign.levels.Select(level => new TestCaseData(level).SetArgDisplayNames(level.id));

    static QVLevelDef Level(string id) => campaign.levels.Single(level => level.id == id);

    /// <summary>A line for each board, so that a slip of the hand in one of them is seen.</summary>
    [Test]
    public void The_boards_have_their_plans() =>
        Golden.Check("shipped-boards", string.Concat(ByName.Select(level => $"{level.id}, {Plan(level)}\n")));

    /// <summary>
    /// Joins the facts about a board into one line and leaves out what is null or empty, so a level
    /// without walls does not mention them. Numbers are written as they stand in the level; large
    /// layers are only counted or named.
    /// </summary>
    static string Plan(QVLevelDef level)
    {
        string?[] facts =
        [
            Cells("view", level.playRect), Cells("goal", level.goal), Cells("from", level.spawns), Cells("sea", level.seaSpawns),
            Cells("landing", level.landings), Cells("bridge", QVCampaign.BridgeQuads(level.bridges)),
            Count(level.road?.Sum(row => row.Count(c => c == '#')), "road"),
            Count(level.vegetation?.Length, "plants"), Count(level.decorations?.Length, "decorations"),
            Layer("walls", level.walls), Layer("roadDecor", level.roadDecor), Layer("cityBase", level.cityBase),
            Layer("scorched", level.scorched),
        ];
        return string.Join(", ", facts.OfType<string>());

        static string? Cells(string name, int[]? flat) => flat is { Length: > 0 } ? $"{name} {string.Join(' ', flat)}" : null;
        // A null count compares as false here and is left out just like 0.
        static string? Count(int? n, string name) => n > 0 ? $"{n} {name}" : null;
        static string? Layer(string name, string[]? rows) => QVWallAutotile.Any(rows) ? name : null;
    }

    [Test]
    public void The_levels_ship_with_these_waves_and_leave_the_numbers_alone()
    {
        QVConfigData numbers = QVDefaults.Create();
        // Taken before the levels are built, since the same numbers serve all of them. If
        // BuildConfig wrote a level's values into them, the next level would inherit these, and
        // the comparison at the end would fail.
        string before = Json.Write(numbers);
        QVCampaign.Validate(campaign);
        JsonObject waves = [];
        foreach (QVLevelDef level in ByName)
            waves[level.id] = JsonNode.Parse(Json.Write(QVCampaign.BuildConfig(numbers, level).waves));
        Golden.CheckShipped(waves, "shipped-waves");
        Assert.That(Json.Write(numbers), Is.EqualTo(before));
    }

    /// <summary>
    /// Works in both directions: a text file that no level uses fails, and so does a level without
    /// its file. The order does not matter.
    /// </summary>
    [Test]
    public void Every_file_of_a_level_is_in_the_campaign() =>
        Assert.That(typeof(QVCampaign).Assembly.GetManifestResourceNames().Where(name => name.EndsWith(".txt")),
            Is.EquivalentTo(campaign.levels.Select(level => level.id + ".txt")));

    [TestCaseSource(nameof(Levels))]
    public void A_level_makes_sense(QVLevelDef level)
    {
        try
        {
            QVCampaign.Validate(new() { levels = [level] });
            // Mistakes runs lazily, while this assertion goes through it. It has to stay inside
            // the try so that an ArgumentException from building the board is reported with its
            // level too.
            Assert.That(MissingTexts(level).Concat(Mistakes(level)), Is.Empty);
        }
        catch (ArgumentException broken)
        {
            Assert.Fail(QVCampaign.Located(level, broken).Message);
        }
    }

    /// <summary>
    /// Even an empty text must give a playable level, its board then coming from the default
    /// numbers. The second text brings a small board of its own, with no waves, plants or dialogue.
    /// </summary>
    [TestCase("")]
    [TestCase("gridCols 6\ngridRows 3\nwaypoints 0 1 4 1\nspawns 0 1\ngoal 4 1\nroad\n......\n######\n......")]
    public void A_level_needs_only_the_lines_that_make_it_different(string text)
    {
        QVLevelDef level = new LevelText("new.txt", new StringReader(text)).Read();
        level.id = "new";
        QVCampaign.Validate(new() { levels = [level] });
        Assert.That(Mistakes(level), Is.Empty);
    }

    /// <summary>
    /// Yields a sentence for each key without a text: the speakers and lines of the scenes, each
    /// once, and the level's name, description and briefing. Since the fallback is "", an empty
    /// text counts as missing as well.
    /// </summary>
    static IEnumerable<string> MissingTexts(QVLevelDef level) =>
        Scenes(level).SelectMany(line => (string[])[line.speaker, line.text]).Distinct()
            .Concat([$"level.name.{level.id}", $"level.desc.{level.id}", $"level.brief.{level.id}"])
            .Where(key => QVLoc.TOr(key, "") == "").Select(key => $"there is no text '{key}'");

    /// <summary>Mistakes that the validation of levels lets through.</summary>
    static IEnumerable<string> Mistakes(QVLevelDef level)
    {
        // Nothing follows the last wave, so it needs no pause and is skipped.
        foreach (QVWaveDef wave in (level.waves ?? []).SkipLast(1))
            if (wave.waveGapSeconds == 0) yield return $"no pause behind the wave in line {wave.line}";

        QVConfigData board = QVCampaign.BuildConfig(QVDefaults.Create(), level);
        QVSim battle = new(board);
        // A key is y * gridCols + x, taken apart here into column and row.
        foreach ((int x, int y) in battle.RoadCellKeys.Select(key => (key % board.gridCols, key / board.gridCols)))
        {
            if (!InView(board, x, y)) yield return $"road out of view at {x},{y}";
            if (Marked(board.roadDecorCells, x, y)) yield return $"road both walked and painted at {x},{y}";
        }

        if (QVCampaign.Oddity(level, battle) is { } odd) yield return odd;
        foreach (QVVegetationDef plant in level.vegetation ?? [])
        {
            int x = plant.x, y = plant.y;
            if (battle.IsWalkSurface(x, y) || battle.IsGoalCell(x, y) || Marked(board.roadDecorCells, x, y) || Marked(board.wallCells, x, y)
                || IsWater(board, x, y)) yield return $"{plant.id} on a road, a wall or water at {x},{y}";
            // A plant stands on its cell and a tree covers the one above it, so a tree at (5, 8)
            // would hide a road at (5, 7). Out of view this does no harm.
            if (plant.id.StartsWith("tree") && InView(board, x, y) && battle.IsWalkSurface(x, y - 1))
                yield return $"{plant.id} hides the road behind it at {x},{y}";
        }
    }

    /// <summary>The first battles teach building: these places must be free for it.</summary>
    [TestCase("capitoline", "house", 16, 17)]
    [TestCase("capitoline", "house", 14, 17)]
    [TestCase("capitoline", "arrow", 18, 18)]
    [TestCase("capitoline", "arrow", 17, 19)]
    [TestCase("ostia", "cannon", 12, 16)]
    [TestCase("ostia", "cannon", 12, 17)]
    public void A_lesson_has_room(string level, string tower, int x, int y)
    {
        QVConfigData numbers = QVCampaign.BuildConfig(QVDefaults.Create(), Level(level));
        // Asks the untouched battle, with only the level's own buildings standing, whether this
        // tower may be built here. Moving a plant, road or building onto the cell would break the
        // lesson.
        Assert.That(new QVSim(numbers).CellBlockAt(x, y, QVValidate.FindTower(numbers, tower)), Is.EqualTo(QVBuildBlock.None));
    }

    static IEnumerable<QVDialogueLine> Scenes(QVLevelDef level) =>
        [.. level.dialogue ?? [], .. level.dawnDialogue ?? [], .. level.rainDialogue ?? []];

    /// <summary>
    /// IsWall serves for any layer drawn with '#', not only for walls, and also takes a layer that
    /// is null.
    /// </summary>
    static bool Marked(string[]? rows, int x, int y) => QVWallAutotile.IsWall(rows, x, y);
    /// <summary>
    /// Without terrain the value is null, which matches neither letter, so there is no water.
    /// </summary>
    static bool IsWater(QVConfigData board, int x, int y) => board.terrainCells?[y][x] is 'w' or '~';
    /// <summary>
    /// A rectangle that is missing or has not exactly four numbers hides nothing. The right and
    /// lower bounds are exclusive: left 2 with 3 columns shows x 2 to 4.
    /// </summary>
    static bool InView(QVConfigData board, int x, int y) =>
        board.playRect is not [var left, var top, var cols, var rows] || x >= left && y >= top && x < left + cols && y < top + rows;
}
