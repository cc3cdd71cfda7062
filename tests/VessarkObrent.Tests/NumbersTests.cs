/*
 * Checks the game's numbers: the built-in set, the rules that refuse a bad one, and the
 * replacement of the set by a JSON file. Rule tests change a fresh TestNumbers.City() and compare
 * the validator's message, while file tests go through ObrentConfig.ApplyJson and look at Data,
 * Source and the log lines kept by LoggedTests. A refused file must leave the previous numbers in
 * force.
 */
using System.Text.Json.Nodes;

namespace VessarkObrent.Tests;

/// <summary>The built-in numbers, and how a file takes their place.</summary>
public sealed class NumbersTests : LoggedTests
{
    /// <summary>A new price, enemy or wave changes the golden text of this test, and fails no other.</summary>
    [Test]
    public void The_game_ships_with_these_numbers()
    {
        Golden.CheckShipped(JsonNode.Parse(ObrentConfig.ToJson())!);
        // The built-in set has to pass the same rules as a file.
        Assert.That(Refusal(ObrentConfig.Data), Is.Null);
    }

    [Test]
    public void Broken_numbers_are_refused_with_the_first_broken_rule()
    {
        (string? Message, Action<ObrentConfigData> Change)[] rows =
        [
            (null, _ => { }),
            (null, c =>
            {
                // A full grid as large as that of era 1 is the smallest allowed; the next row,
                // with 12 rows, falls below it.
                c.gridCols = c.gridColsEra1;
                c.gridRows = c.gridRowsEra1;
            }),
            ("full grid must be >= era1 grid", c => c.gridRows = 12),
            ("grid too large", c => c.gridCols = 257),
            ("startGold out of range", c => c.startGold = 0),
            ("hpScaleBase out of range", c => c.hpScaleBase = 0.99),
            ("hpScaleBase not finite", c => c.hpScaleBase = double.PositiveInfinity),
            (null, c =>
            {
                // No base reward is fine as long as the reward grows with the waves. With both at
                // zero, as in the next row, it is refused.
                c.waveRewardBase = 0;
                c.waveRewardPerWave = 5;
            }),
            ("economy would die", c =>
            {
                c.waveRewardBase = 0;
                c.waveRewardPerWave = 0;
            }),
            ("wave reward negative", c => c.waveRewardBase = -1),
            ("damageLevelMult must be > 0", c => c.damageLevelMult = 0),
            ("segmentEndWaves empty", c => c.segmentEndWaves = []),
            ("segmentEndWaves must increase", c => c.segmentEndWaves = [3, 3, 10]),
            ("segmentEndWaves must increase", c => c.segmentEndWaves = [0, 6, 10]),
            ("senateHp out of range", c => c.senateHp = 1e10),
            ("senateUpgradeCosts must have 3 entries", c => c.senateUpgradeCosts = [1, 2]),
            ("warehouseCaps must have 3 entries", c => c.warehouseCaps = []),
            ("warehouseCaps entry out of range", c => c.warehouseCaps[2] = 0),
            ("senateDownRateFactor in [0,1]", c => c.senateDownRateFactor = 1.1),
            (null, c => c.clickGoldPerTap = 0),
            ("rebuildTranches must be > 0", c => c.rebuildTranches = 0),
            ("towers empty", c => c.towers = []),
            ("tower missing id", c => c.towers[1] = null!),
            ("tower arrow cost", c => c.towers[0].cost = 0),
            ("tower arrow projSpeed > 0", c => c.towers[0].projectileSpeed = 0),
            ("tower ice slowPct needs 3", c => c.towers[2].slowPct = [0.1, 0.2]),
            ("tower ice slowPct[i] in [0,1)", c => c.towers[2].slowPct[1] = 1),
            ("tower cannon minSenateLevel", c => c.towers[1].minSenateLevel = 5),
            ("enemy missing id", c => c.enemies[3].id = ""),
            ("enemy boss slowFactor in [0,1]", c => c.enemies[3].slowFactor = 2),
            ("last segmentEndWaves must equal wave count", c => c.segmentEndWaves = [3, 6, 9]),
            ("enemy grunt bounty", c =>
            {
                // These ends alone are refused in the row before. Here the bad bounty is named
                // instead, which pins down that enemies are checked before the ends are compared
                // with the wave count.
                c.segmentEndWaves = [3, 6, 9];
                c.enemies[0].bounty = -1;
            }),
            ("wave with no entries", c => c.waves[0].entries = []),
            ("wave interval > 0", c => c.waves[0].interval = 0),
            ("gate must be 0..3", c => c.waves[0].gates = [0, 4]),
            ("wave references unknown enemy gaul", c => c.waves[0].entries[0].enemy = "gaul"),
            (null, c => Third(c, 400, 100)),
            ("wave spawns > 500", c => Third(c, 400, 101)),
            ("wave spawns > 500", c => Third(c, 500, int.MaxValue)),
        ];
        using IDisposable allRows = Assert.EnterMultipleScope();
        foreach ((string? message, Action<ObrentConfigData> change) in rows)
        {
            // Every row gets new numbers, so one row's damage does not reach the next. The scope
            // around the loop reports all failing rows and not just the first.
            ObrentConfigData numbers = TestNumbers.City();
            change(numbers);
            Assert.That(Refusal(numbers), Is.EqualTo(message));
        }

        static void Third(ObrentConfigData c, int grunts, int runners)
        {
            // The limit counts the whole wave: 400 + 100 = 500 passes and 501 does not. With
            // int.MaxValue a 32-bit sum would wrap to -2147483149 and slip under the limit, so the
            // validator has to add in a way that does not overflow.
            c.waves[2].entries[0].count = grunts;
            c.waves[2].entries[1].count = runners;
        }
    }

    /// <summary>
    /// Gives the validator's message, or null for numbers it accepts. Another kind of exception
    /// goes through and fails the test. Messages are compared whole, so a parameter name, which
    /// ArgumentException appends to its Message, would break the rows.
    /// </summary>
    static string? Refusal(ObrentConfigData numbers)
    {
        try
        {
            ObrentValidate.Validate(numbers);
            return null;
        }
        catch (ArgumentException refusal)
        {
            return refusal.Message;
        }
    }

    [TestCase(" \n", null, 0)]
    [TestCase("null", null, 0)]
    [TestCase("{}", "era1 grid too small", 2)]
    [TestCase("""{"gridColsEra1": 9.5}""", "could not be converted", 1)]
    [TestCase("[1, 2", "could not be converted", 1)]
    public void A_file_that_cannot_be_used_changes_nothing(string file, string? reason, int lines)
    {
        ObrentConfigData before = ObrentConfig.Data;
        Assert.That(ObrentConfig.ApplyJson(file), Is.False);
        // Data and Source are compared together, as a refusal must touch neither.
        Assert.That((ObrentConfig.Data, ObrentConfig.Source), Is.EqualTo((before, "default (baked-in)")));
        Assert.That(log, Has.Count.EqualTo(lines));
        // A blank file and a JSON null are passed over without a log line, so there is no reason
        // to look for.
        if (reason == null) return;
        // The reason is in the first line, also for "{}", which parses but leaves the grid too
        // small and logs two lines.
        Assert.That(log[0], Does.StartWith("[ObrentConfig] numbers_obrent.json rejected, keeping previous config: ").And.Contains(reason));
    }

    [Test]
    public void A_file_takes_the_place_of_the_built_in_numbers()
    {
        ObrentConfigData numbers = TestNumbers.City();
        // One changed value proves that the numbers in force come from the file.
        numbers.startGold = 451;
        string file = Json.Write(numbers, pretty: true);
        Assert.That(ObrentConfig.ApplyJson(file), Is.True, string.Join('\n', log));
        Assert.That((ObrentConfig.Data.startGold, ObrentConfig.Source), Is.EqualTo((451, $"numbers_obrent.json ({file.Length} bytes)")));
        // The way back gives the same text to the character, so ToJson has to write the indented
        // form too.
        Assert.That(ObrentConfig.ToJson(), Is.EqualTo(file));
    }
}
