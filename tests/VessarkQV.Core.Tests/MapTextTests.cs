/*
 * Checks the text form of maps by editing one sample, MapTexts.Everything, and watching what
 * QVMapCodec makes of it. Accepted texts go through DecodeText and back out through EncodeText,
 * mostly to be compared with the sample. Refused texts go through Refused, which has Edited swap a
 * fragment and then expects an ArgumentException with the exact message, so a reworded message
 * breaks its case here. Faults that text cannot express are put directly into a decoded QVMapDoc
 * and offered to Encode instead.
 */
namespace VessarkQV.Core.Tests;

/// <summary>Maps go out as text and come back, or are refused with a reason.</summary>
public sealed class MapTextTests
{
    /// <summary>
    /// The route is text, document, payload, document, text, so a field lost by either form shows
    /// up as a difference from the sample.
    /// </summary>
    [Test]
    public void A_map_is_written_as_it_was_read()
    {
        QVMapDoc map = QVMapCodec.DecodeText(MapTexts.Everything);
        // The summary counts what was read, so a section skipped while reading is noticed here by
        // its number, before the round trip is judged.
        Assert.That(map.Describe(), Is.EqualTo("ford 9x14 · road 18 · water 20 · sealane 4 · plants 2 · wall 8 · in 2 · sea in 1"
            + " · landings 1 · bridges 2 · decorations 2 · goal (5,11)"));
        Assert.That(QVMapCodec.EncodeText(QVMapCodec.Decode(QVMapCodec.Encode(map))), Is.EqualTo(MapTexts.Everything));
    }

    /// <summary>
    /// The document is put together from config arrays and gets no LevelId, so this also shows that
    /// a map without one can be written and read back.
    /// </summary>
    [Test]
    public void The_harbour_town_comes_back_though_nobody_named_it()
    {
        // Config lists hold cells as flat pairs: 5, 0, 6, 0 become (5,0) and (6,0). The list must
        // be present and of even length, or this helper throws.
        static List<QVMapPoint> Points(int[]? flat) => [.. flat!.Chunk(2).Select(cell => new QVMapPoint(cell[0], cell[1]))];
        QVConfigData ostia = Drawn.Ostia();
        QVMapDoc map = new()
        {
            Cols = ostia.gridCols,
            Rows = ostia.gridRows,
            Terrain = ostia.terrainCells!,
            Road = ostia.roadCells!,
            Spawns = Points(ostia.spawnCells),
            GoalX = ostia.goalCell![0],
            GoalY = ostia.goalCell[1],
            SeaSpawns = Points(ostia.seaSpawnCells),
            Landings = Points(ostia.landingCells),
            Bridges = [new(1, true, 19, 12)],
        };
        QVMapDoc back = QVMapCodec.Decode(QVMapCodec.Encode(map));
        Assert.That(back.Terrain, Is.EqualTo(map.Terrain));
        // The two texts are compared rather than the two documents, which covers road, goal,
        // entrances, landings and the bridge in one go.
        Assert.That(QVMapCodec.EncodeText(back), Is.EqualTo(QVMapCodec.EncodeText(map)));
    }

    /// <summary>
    /// Replacing "\n" alters each line break of the sample, so the third case puts a trailing
    /// blank, an empty line and a leading tab around the lines. Versions 2 to 4 are read like
    /// version 5 and written back with the VQVMAP5 header. Whatever follows 'end' is ignored.
    /// </summary>
    [TestCase("\n", "\r\n")]
    [TestCase("\n", "\r")]
    [TestCase("\n", " \n\n\t")]
    [TestCase("VQVMAP5", "VQVMAP4")]
    [TestCase("VQVMAP5", "VQVMAP3")]
    [TestCase("VQVMAP5", "VQVMAP2")]
    [TestCase("end\n", "end\nof the map")]
    public void Line_ends_blanks_and_later_versions_make_no_difference(string written, string pasted) =>
        Assert.That(QVMapCodec.EncodeText(QVMapCodec.DecodeText(Edited(written, pasted))), Is.EqualTo(MapTexts.Everything));

    /// <summary>
    /// Version 1 has a single 'spawn &lt;x&gt; &lt;y&gt;' line ahead of the goal where later
    /// versions have a 'spawns' section. It has to end up as a list of one entrance.
    /// </summary>
    [Test]
    public void The_first_version_knew_one_entrance()
    {
        string text = Edited("goal 5 11\nspawns\n5 0\n6 0\n", "spawn 6 0\ngoal 5 11\n").Replace("VQVMAP5", "VQVMAP1");
        QVMapDoc map = QVMapCodec.DecodeText(text);
        Assert.That(map.Spawns, Is.EqualTo(new[] { new QVMapPoint(6, 0) }));
        Assert.That((map.GoalX, map.GoalY), Is.EqualTo((5, 11)));
    }

    /// <summary>
    /// These faults stop the reading itself. The size decides how many terrain rows are taken: with
    /// -14 none are, so the first row stands where 'road' is expected. With 2000000000 the reader
    /// runs past rows 0 to 13 and takes the four letters of 'road' for row 14. 9999999999 is beyond
    /// an int. Sections keep a fixed order, so 'seaspawns' after 'landings' is met where only 'end'
    /// may follow.
    /// </summary>
    [TestCase("VQVMAP5", "VQVMAP6", "not a VQVMAP5 map (wrong or missing header)")]
    [TestCase("level ford", "ford", "expected 'level <value>', got 'ford'")]
    [TestCase("size 9 14", "size", "expected 'size <value>', got 'size'")]
    [TestCase("size 9 14", "size 9", "'size' needs exactly two numbers")]
    [TestCase("size 9 14", "size x", "'size' needs exactly two numbers")]
    [TestCase("size 9 14", "size 9 14 14 14", "'size' needs exactly two numbers")]
    [TestCase("size 9 14", "size 9  14", "'' is not a number")]
    [TestCase("size 9 14", "size 9 9999999999", "'9999999999' is not a number")]
    [TestCase("size 9 14", "size 9 -14", "expected section 'road', got '~~ggggggg'")]
    [TestCase("size 9 14", "size 9 2000000000", "terrain row 14 is 4 characters, map is 9 wide")]
    [TestCase("6 0\n", "6 0 0\n", "spawn line '6 0 0' is not '<x> <y>'")]
    [TestCase("tree_03 3 1", "tree_03 3", "plant line 'tree_03 3' is not '<id> <x> <y>'")]
    [TestCase("seaspawns\n0 0", "seaspawns\n0", "sea entrance line '0' is not '<x> <y>'")]
    [TestCase("landings\n2 2", "landings\n2", "landing line '2' is not '<x> <y>'")]
    [TestCase("2 v 5 3", "2 v 5 3 1", "bridge line '2 v 5 3 1' is not '<size> <h|v> <x> <y>'")]
    [TestCase("1 h 7 4", "1 H 7 4", "bridge line '1 H 7 4' has direction 'H'; it is 'h' or 'v'")]
    [TestCase("torch_1x1 3 11", "torch_1x1", "decoration line 'torch_1x1' is not '<id> <x> <y>'")]
    [TestCase("playrect 1 0 8 14", "playrect 1 0 8", "'playrect 1 0 8' is not 'playrect <x> <y> <cols> <rows>'")]
    [TestCase("seaspawns\n0 0\nlandings\n2 2", "landings\n2 2\nseaspawns\n0 0", "expected 'end', got 'seaspawns'")]
    [TestCase("end\n", "", "map payload ended early")]
    public void What_cannot_be_read_is_refused(string written, string pasted, string message) => Refused(written, pasted, message);

    [Test]
    public void What_is_no_map_at_all_is_refused()
    {
        Assert.That(() => QVMapCodec.DecodeText("\n"), Throws.ArgumentException.With.Message.EqualTo("empty map text"));
        Assert.That(() => QVMapCodec.Decode(" "), Throws.ArgumentException.With.Message.EqualTo("empty map payload"));
        // Only the start of the message is compared, as more text follows the colon. The
        // exclamation mark is what makes this invalid base64.
        Assert.That(() => QVMapCodec.Decode("a map!"), Throws.ArgumentException.With.Message.StartsWith("not base64: "));
    }

    /// <summary>
    /// These texts are well formed but describe an impossible map, and DecodeText refuses them too.
    /// Bridges and decorations are checked by the cells they cover: '2 h 8 4' needs columns 8 and 9
    /// of a board that ends at 8, and '2 v 5 3' already covers (5,4). The goal building is larger
    /// than its cell: a playrect of 12 rows contains row 11, yet the building hangs out. The
    /// playrect width of 2147483647 would overflow when added to x = 1, and must still be refused.
    /// </summary>
    [TestCase("w~ggsssgg", "w~ggs ssg", "terrain uses ' ', which is not in the legend")]
    [TestCase("spawns\n5 0\n6 0", "spawns", "the map has no entrance")]
    [TestCase("6 0\n", "9 0\n", "spawn (9,0) is off the 9x14 map")]
    [TestCase("6 0\n", "5 0\n", "two entrances share cell (5,0)")]
    [TestCase("6 0\n", "7 0\n", "entrance (7,0) is not on the road")]
    [TestCase("goal 5 11", "goal 5 14", "goal (5,14) is off the 9x14 map")]
    [TestCase("goal 5 11", "goal 4 1", "entrance (5,0) is underneath the goal building")]
    [TestCase("tree_03 3 1", "tree_03 3 -1", "plant tree_03 (3,-1) is off the 9x14 map")]
    [TestCase("tree_03 3 1", "tree_03 8 6", "two plants share cell (8,6)")]
    [TestCase("#####.###", "#####x###", "walls use 'x'; only '#' and '.' mean anything there")]
    [TestCase("roaddecor\n......", "roaddecor\n.....#", "(5,0) is both walked lane and painted-only lane")]
    [TestCase("roaddecor\n.", "roaddecor\nx", "roaddecor uses 'x'; only '#' and '.' mean anything there")]
    [TestCase("citybase\n.", "citybase\nx", "citybase uses 'x'; only '#' and '.' mean anything there")]
    [TestCase("scorched\n.", "scorched\nx", "scorched uses 'x'; only '#' and '.' mean anything there")]
    [TestCase("playrect 1 0 8 14", "playrect 1 0 2147483647 14", "playrect 1 0 2147483647 14 does not fit on the 9x14 board")]
    [TestCase("playrect 1 0 8 14", "playrect 1 0 5 14", "entrance (6,0) is outside the playrect")]
    [TestCase("playrect 1 0 8 14", "playrect 1 0 8 12", "the goal building at (5,11) hangs outside the playrect")]
    [TestCase("seaspawns\n0 0", "seaspawns\n0 14", "sea entrance (0,14) is off the 9x14 map")]
    [TestCase("seaspawns\n0 0", "seaspawns\n0 0\n0 0", "two sea entrances share cell (0,0)")]
    [TestCase("seaspawns\n0 0", "seaspawns\n0 1", "sea entrance (0,1) is not on the sealane")]
    [TestCase("landings\n2 2", "landings\n9 2", "landing (9,2) is off the 9x14 map")]
    [TestCase("landings\n2 2", "landings\n2 2\n2 2", "two landings share cell (2,2)")]
    [TestCase("landings\n2 2", "landings\n1 2", "landing (1,2) is in the sealane — a landing point stands on the ground")]
    [TestCase("landings\n2 2", "landings\n2 3", "landing (2,3) has no sealane cell beside it, so no ship can reach it")]
    [TestCase("landings\n2 2", "landings", "the map has a sea entrance but no landing point")]
    [TestCase("seaspawns\n0 0", "seaspawns", "the map has a landing point but no sea entrance")]
    [TestCase("2 v 5 3", "3 v 5 3", "bridge at (5,3) is 1x3; the lengths are 1 and 2")]
    [TestCase("1 h 7 4", "2 h 8 4", "bridge at (8,4) is 1x2 and hangs off the 9x14 map")]
    [TestCase("2 v 5 3", "2 v 5 4", "bridge at (5,4) covers (5,5), which is not water")]
    [TestCase("1 h 7 4", "1 h 5 4", "two bridges overlap at (5,4)")]
    [TestCase("1 h 7 4", "1 h 7 4\n1 h 8 4", "two 1x1 bridges join end to end at (8,4); use one 1x2 bridge")]
    [TestCase("torch_1x1", "Torch_1x1", "unknown decoration id 'Torch_1x1'")]
    [TestCase("rock_2x2 7 12", "rock_2x2 8 12", "decoration rock_2x2 footprint 2x2 is outside the 9x14 map at (8,12)")]
    [TestCase("torch_1x1 3 11", "torch_1x1 7 12", "two decorations share anchor (7,12)")]
    public void A_map_that_breaks_a_rule_is_refused(string written, string pasted, string message) => Refused(written, pasted, message);

    /// <summary>Faults that no text can have.</summary>
    [Test]
    public void A_map_that_could_not_be_read_back_is_not_written()
    {
        (string, Action<QVMapDoc>)[] refusals =
        [
            ("map is 9x33; the legal range is 9x14 .. 32x32", map => map.Rows = 33),
            ("level id 'old ford' has a blank in it", map => map.LevelId = "old ford"),
            ("terrain has 0 rows, map has 14", map => map.Terrain = []),
            ("road row 2 is 0 characters, map is 9 wide", map => map.Road[2] = null!),
            ("a plant has no id", map => map.Plants[0] = new("", 3, 1)),
            ("plant id 'tree\n03' has a blank in it", map => map.Plants[0] = new("tree\n03", 3, 1)),
        ];
        using IDisposable allRows = Assert.EnterMultipleScope();
        // The multiple scope collects failed assertions, so one wrong message does not hide the
        // rows after it.
        foreach ((string message, Action<QVMapDoc> change) in refusals)
        {
            // Each row gets a freshly decoded map, because the change alters the document in place
            // and would otherwise spoil the next row.
            QVMapDoc map = QVMapCodec.DecodeText(MapTexts.Everything);
            change(map);
            // Encode reports one fault, and the order of its checks matters: 33 rows also disagree
            // with the 14 terrain rows, but the size is named first. A row that is null counts as
            // 0 characters. Ids with a blank or a line break are refused because they would fall
            // apart into several fields or lines on reading.
            Assert.That(() => QVMapCodec.Encode(map), Throws.ArgumentException.With.Message.EqualTo(message));
        }
    }

    /// <summary>
    /// Reading and rule checking both end in an ArgumentException out of DecodeText, so one helper
    /// serves both tables. EqualTo compares the whole message.
    /// </summary>
    static void Refused(string written, string pasted, string message) =>
        Assert.That(() => QVMapCodec.DecodeText(Edited(written, pasted)), Throws.ArgumentException.With.Message.EqualTo(message));

    /// <summary>
    /// Gives the sample with one fragment exchanged. Replace changes each occurrence, so a fragment
    /// has to be long enough to hit only the place that is meant: '6 0' with its line break, for
    /// example, rather than '6 0' alone.
    /// </summary>
    static string Edited(string written, string pasted)
    {
        // Without this check a fragment that no longer occurs in the sample would leave it
        // unchanged, and the case would judge the wrong text.
        Assert.That(MapTexts.Everything, Does.Contain(written));
        return MapTexts.Everything.Replace(written, pasted);
    }
}
