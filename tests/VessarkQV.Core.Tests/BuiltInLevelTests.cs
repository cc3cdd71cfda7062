using System.Text.Json.Nodes;

namespace VessarkQV.Core.Tests;

/// <summary>The levels that ship with the game: a mistake in one of them fails here.</summary>
public sealed class BuiltInLevelTests
{
    static readonly QVCampaignData campaign = QVCampaign.CreateDefault();

    static IEnumerable<TestCaseData> Levels => campaign.levels.Select(level => new TestCaseData(level).SetArgDisplayNames(level.id));

    static QVLevelDef Level(string id) => campaign.levels.Single(level => level.id == id);

    [TestCase("palatine", "view 11 8 9 15, goal 16 21, from 15 8, 27 road, 100 plants, 5 decorations, walls roadDecor scorched")]
    [TestCase("capitoline", "view 11 8 10 16, goal 16 15, from 16 8, 48 road, 96 plants, roadDecor")]
    [TestCase("ostia", "view 10 7 11 18, goal 18 9, from 14 24 15 24 16 24, sea 10 14, landing 13 21, bridge 1 1 19 12, " +
        "46 road, 39 plants, 13 decorations, roadDecor cityBase scorched")]
    [TestCase("hannibal", "view 10 6 11 19, goal 16 23, from 11 6, bridge 2 1 16 10, 52 road, 230 plants, 42 decorations, roadDecor")]
    [TestCase("alesia", "view 9 6 14 20, goal 16 15, from 13 6 17 25, bridge 2 1 17 23 1 1 13 9, " +
        "77 road, 66 plants, 12 decorations, walls roadDecor scorched")]
    [TestCase("rubicon", "view 8 5 15 22, goal 17 24, from 11 5 19 5, bridge 1 1 15 16, " +
        "83 road, 79 plants, 6 decorations, roadDecor scorched")]
    [TestCase("vallum", "view 8 4 16 23, goal 14 25, from 12 4 18 4, sea 22 4 24 10 28 10 31 10, landing 20 22, " +
        "bridge 1 1 12 6 1 1 18 7, 71 road, 54 plants, walls roadDecor scorched")]
    [TestCase("aurelian", "view 8 3 15 25, goal 20 25, from 9 3 20 3, bridge 2 0 13 7, " +
        "93 road, 84 plants, 30 decorations, walls roadDecor cityBase scorched")]
    [TestCase("catalaunum", "view 8 3 16 26, goal 11 18, from 23 16 23 5 23 26, 77 road, 144 plants, 9 decorations, roadDecor scorched")]
    [TestCase("aquileia", "view 8 2 16 27, goal 16 15, from 15 2 23 8 8 20, bridge 1 0 10 20, " +
        "96 road, 171 plants, 29 decorations, roadDecor cityBase scorched")]
    [TestCase("campania", "view 7 1 17 29, goal 17 26, from 11 1 23 4, sea 8 29, landing 9 8, bridge 1 0 17 11, " +
        "122 road, 61 plants, 3 decorations, walls roadDecor scorched")]
    [TestCase("vessa476", "view 7 1 18 30, goal 19 21, from 16 1 22 1, sea 12 1, landing 13 11, " +
        "72 road, 109 plants, 9 decorations, walls roadDecor cityBase scorched")]
    public void A_board_has_its_plan(string id, string plan)
    {
        QVLevelDef level = Level(id);
        string?[] facts =
        [
            Cells("view", level.playRect), Cells("goal", level.goal), Cells("from", level.spawns), Cells("sea", level.seaSpawns),
            Cells("landing", level.landings), Cells("bridge", QVCampaign.BridgeQuads(level.bridges)),
            Count(level.road!.Sum(row => row.Count(c => c == '#')), "road"),
            Count(level.vegetation?.Length, "plants"), Count(level.decorations?.Length, "decorations"),
            string.Join(' ', new[]
            {
                level.walls == null ? null : "walls", level.roadDecor == null ? null : "roadDecor",
                level.cityBase == null ? null : "cityBase", level.scorched == null ? null : "scorched",
            }.OfType<string>()),
        ];
        Assert.That(string.Join(", ", facts.OfType<string>()), Is.EqualTo(plan));

        static string? Cells(string name, int[]? flat) => flat == null ? null : $"{name} {string.Join(' ', flat)}";
        static string? Count(int? n, string name) => n == null ? null : $"{n} {name}";
    }

    [Test]
    public void Twelve_levels_keep_all_rules_and_leave_the_numbers_alone()
    {
        QVConfigData numbers = QVDefaults.Create();
        string before = Json.Write(numbers);
        QVCampaign.Validate(campaign);
        JsonObject waves = [];
        foreach (QVLevelDef level in campaign.levels)
            waves[level.id] = JsonNode.Parse(Json.Write(QVCampaign.BuildConfig(numbers, level).waves));
        Golden.CheckShipped(waves, "shipped-waves");
        Assert.That(Json.Write(numbers), Is.EqualTo(before));
    }

    [TestCaseSource(nameof(Levels))]
    public void A_level_makes_sense(QVLevelDef level) => Assert.That(Mistakes(level), Is.Empty);

    /// <summary>Mistakes that the validation of levels lets through.</summary>
    static IEnumerable<string> Mistakes(QVLevelDef level)
    {
        for (int i = 0; i < level.waves!.Length; i++)
            if (level.waves[i].waveGapSeconds > 0 == (i == level.waves.Length - 1)) yield return $"the pause after wave {i + 1}";
        foreach (QVDialogueLine line in Scenes(level))
            if (QVLoc.T(line.text) == line.text || QVLoc.T(line.speaker) == line.speaker) yield return $"no text for {line.text}";

        QVSim battle = new(QVCampaign.BuildConfig(QVDefaults.Create(), level));
        foreach ((int x, int y) in battle.RoadCellKeys.Select(key => (key % level.gridCols, key / level.gridCols)))
        {
            if (!InView(level, x, y)) yield return $"road out of view at {x},{y}";
            if (Marked(level.roadDecor, x, y)) yield return $"road both walked and painted at {x},{y}";
            if (Marked(level.walls, x, y)) yield return $"a wall on the road at {x},{y}";
            if (IsWater(level, x, y) && battle.BridgeIndexAt(x, y) < 0) yield return $"road without a bridge at {x},{y}";
        }

        foreach ((int x, int y) in battle.SpawnCells)
            if (!Leads(battle.IsWalkSurface, (x, y), battle.IsGoalCell)) yield return $"no road to the goal from {x},{y}";
        foreach (int[] cell in (level.seaSpawns ?? []).Chunk(2))
            if (!Leads(battle.IsSeaCell, (cell[0], cell[1]), (x, y) => battle.ShipGoalCells.Contains((x, y))))
                yield return $"no lane to a landing from {cell[0]},{cell[1]}";

        foreach (QVVegetationDef plant in level.vegetation!)
        {
            int x = plant.x, y = plant.y;
            if (battle.IsWalkSurface(x, y) || battle.IsGoalCell(x, y) || Marked(level.roadDecor, x, y) || Marked(level.walls, x, y)
                || IsWater(level, x, y)) yield return $"{plant.id} on a road, a wall or water at {x},{y}";
            if (plant.id.StartsWith("tree") && InView(level, x, y) && battle.IsWalkSurface(x, y - 1))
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
        Assert.That(new QVSim(numbers).CellBlockAt(x, y, QVValidate.FindTower(numbers, tower)), Is.EqualTo(QVBuildBlock.None));
    }

    /// <summary>Whether way cells, side by side, connect a cell with an end.</summary>
    static bool Leads(Func<int, int, bool> isWay, (int X, int Y) from, Func<int, int, bool> isEnd)
    {
        HashSet<(int, int)> seen = [from];
        Queue<(int, int)> next = new(seen);
        while (next.TryDequeue(out (int X, int Y) cell))
        {
            if (isEnd(cell.X, cell.Y)) return true;
            foreach ((int x, int y) in new[] { (cell.X + 1, cell.Y), (cell.X - 1, cell.Y), (cell.X, cell.Y + 1), (cell.X, cell.Y - 1) })
                if ((isWay(x, y) || isEnd(x, y)) && seen.Add((x, y))) next.Enqueue((x, y));
        }

        return false;
    }

    static IEnumerable<QVDialogueLine> Scenes(QVLevelDef level) =>
        [.. level.dialogue!, .. level.dawnDialogue ?? [], .. level.rainDialogue ?? []];

    static bool Marked(string[]? rows, int x, int y) => QVWallAutotile.IsWall(rows, x, y);
    static bool IsWater(QVLevelDef level, int x, int y) => level.terrain![y][x] is 'w' or '~';
    static bool InView(QVLevelDef level, int x, int y) =>
        level.playRect is [var left, var top, var cols, var rows] && x >= left && y >= top && x < left + cols && y < top + rows;
}
