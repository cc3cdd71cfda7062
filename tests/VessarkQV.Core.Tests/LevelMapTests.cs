/*
 * Follows a map through its forms: a level is read into a map document, the codec turns that into
 * text, and LevelText reads the text back as part of a level file. Reading the map of a level
 * needs a battle built from the same level, which Battle supplies. Other tests cut maps down to
 * smaller boards, which may be refused, and then renumber the entrances that the waves name.
 */
using System.Text.RegularExpressions;

namespace VessarkQV.Core.Tests;

/// <summary>Maps on their way between a level, its file and a board of another size.</summary>
public sealed class LevelMapTests
{
    /// <summary>As the levels' README says: the map takes the place of all lines from the board's size on, but for its towers.</summary>
    [Test]
    public void A_board_that_is_copied_and_pasted_into_its_file_changes_nothing([ValueSource(nameof(Ids))] string id)
    {
        QVLevelDef level = QVCampaign.CreateDefault().levels.Single(level => level.id == id);
        using StreamReader file = new(typeof(QVCampaign).Assembly.GetManifestResourceStream(level.id + ".txt")!);
        string text = file.ReadToEnd();
        // Here the dot stops at the end of the line, so only the line of towers is taken. A level
        // without towers gives an empty string.
        string towers = Regex.Match(text, "(?m)^prePlaced .*").Value;
        // With the "s" option the dot also matches line breaks, so everything from gridCols or map
        // to the end goes. The towers' line is matched by [^\n]* instead, or it would swallow the
        // rest of the file.
        string rest = Regex.Replace(text, @"(?ms)^(prePlaced [^\n]*|(gridCols|map) .*)", "");
        string map = QVMapCodec.Encode(QVLevelMap.Read(level, Battle(level)));

        QVLevelDef read = new LevelText("pasted.txt", new StringReader($"{rest}\nmap {map}\n{towers}")).Read();
        // The whole level is compared as JSON, so the id must agree before anything else can be
        // judged.
        read.id = level.id;
        Assert.That(Known(read), Is.EqualTo(Known(level)));

        // An empty list says as little as none.
        static string Known(QVLevelDef level) => Json.Write(level, pretty: true).Replace("[]", "null");
    }

    [TestCase("startLives 20\nmap VlFW", "ford.txt(2): not a VQVMAP5 map")]
    [TestCase("startLives 20\nmap {0}\n\nterrain\ngg\n", "ford.txt(4): \"terrain\" sets terrain, and so does \"map\" in line 2")]
    [TestCase("gridCols 9\nstartLives 20\nmap {0}", "ford.txt(3): \"map\" sets gridCols, and so does \"gridCols\" in line 1")]
    public void A_mistake_is_found_by_its_line(string text, string message)
    {
        string map = QVMapCodec.Encode(QVMapCodec.DecodeText(MapTexts.Everything));
        Assert.That(new LevelText("ford.txt", new StringReader(text.Replace("{0}", map))).Read,
            Throws.TypeOf<BrokenDataException>().With.Message.StartsWith(message));
    }

    [TestCase("map\n{0}")]
    [TestCase("map{0} ; drawn on Monday")]
    public void A_map_may_stand_below_its_word_or_right_behind_it(string text)
    {
        string map = QVMapCodec.Encode(QVMapCodec.DecodeText(MapTexts.Everything));
        // The text sets no columns itself, so the 9 can only come from the map. This shows that
        // the map was read, and that the remark behind the semicolon did no harm.
        Assert.That(new LevelText("ford.txt", new StringReader(text.Replace("{0}", map))).Read().gridCols, Is.EqualTo(9));
    }

    // columns and rows → what is left, or why not
    [TestCase(12, 16, "road 18 · water 20 · sealane 4 · plants 2 · wall 8 · in 2 · sea in 1"
        + " · landings 1 · bridges 2 · decorations 2 · goal (5,11)")]
    [TestCase(8, 13, "road 18 · water 18 · sealane 4 · plants 1 · wall 7 · in 2 · sea in 1"
        + " · landings 1 · bridges 2 · decorations 1 · goal (5,11)")]
    [TestCase(6, 11, "road 10 · water 14 · sealane 4 · plants 1 · wall 5 · in 1 · sea in 1"
        + " · landings 1 · bridges 1 · decorations 0 · goal (5,10)")]
    [TestCase(5, 13, "THAT SIZE LEAVES NOWHERE FOR THE ENEMIES TO COME IN")]
    [TestCase(2, 14, "THAT SIZE WOULD CUT AWAY THE WHOLE ROAD")]
    public void Another_size_keeps_what_has_room(int cols, int rows, string expected)
    {
        // A refusal comes with its reason and without a map, so one expression can check both
        // outcomes. On 11 rows the last index is 10, which is why the goal moves from (5,11) to
        // (5,10).
        QVMapDoc? resized = QVMapResize.To(QVMapCodec.DecodeText(MapTexts.Everything), cols, rows, out string? refusal);
        Assert.That(refusal ?? resized!.Describe(), Does.EndWith(expected));
    }

    [Test]
    public void Every_level_can_be_played_on_a_smaller_board_unless_it_loses_its_ships()
    {
        int played = 0;
        foreach (QVLevelDef level in QVCampaign.CreateDefault().levels)
            foreach ((int cols, int rows) in ((int, int)[])[(24, 32), (32, 20), (18, 24), (16, 16)])
            {
                QVLevelDef cut = level.CloneShallow();
                QVMapDoc map = QVLevelMap.Read(level, Battle(level));
                if (QVMapResize.To(map, cols, rows, out _) is not { } resized) continue;
                QVLevelMap.Write(resized, cut);
                // By now the copy has its new entrances. The old ones must come from the level
                // itself, or there would be nothing to match the waves' numbers against.
                QVLevelMap.RenumberEntrances(cut, level.spawns);
                bool needsShips = level.waves!.Any(wave => wave.entries!.Any(entry => entry.enemy == "transport"));
                // Waves with transports need an entrance from the sea. A board that has lost its
                // last one is left out before a battle is built on it.
                if (needsShips && resized.SeaSpawns.Count == 0) continue;
                string text = QVMapCodec.EncodeText(resized);
                // The cut map is written into a level, read back through a battle and compared as
                // text, so whatever gets lost on that way shows up.
                Assert.That(QVMapCodec.EncodeText(QVLevelMap.Read(cut, Battle(cut))), Is.EqualTo(text), $"{level.id} {cols}x{rows}");
                played++;
            }
        // Sizes that are skipped would let the loop pass without testing anything, so enough
        // boards must have got through.
        Assert.That(played, Is.GreaterThan(30));
    }

    [Test]
    public void Waves_come_through_the_same_entrances_after_one_was_closed()
    {
        QVLevelDef level = new()
        {
            spawns = [1, 1, 3, 3],
            waves = [new() { entrances = [0, 2] }, new() { entrances = [1] }, new()],
        };
        // Spawns are pairs of column and row, so entrance 1 at (2,2) is the closed one. Entrance 2
        // moves up: [0, 2] becomes [0, 1]. A wave that named only the closed entrance ends with
        // null, like the wave that named none.
        QVLevelMap.RenumberEntrances(level, before: [1, 1, 2, 2, 3, 3]);
        Assert.That(level.waves.Select(wave => wave.entrances), Is.EqualTo(new int[]?[] { [0, 1], null, null }));
    }

    /// <summary>Of the levels that have a board of their own.</summary>
    static IEnumerable<string> Ids => QVCampaign.CreateDefault().levels.Where(level => level.terrain != null).Select(level => level.id);

    static QVSim Battle(QVLevelDef level) => new(QVCampaign.BuildConfig(QVConfig.Data, level));
}
