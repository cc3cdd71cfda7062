/*
 * Guards the numbers that the game is balanced by: the shipped set against a golden text, the
 * reading and refusing of JSON, and the sums made from waves. QVConfig holds the current numbers
 * and their source in static members, so the tests on reading compare its state before and after
 * ApplyJson. The inherited log shows why a text was refused.
 */
using System.Text.Json.Nodes;

namespace VessarkQV.Core.Tests;

/// <summary>The built-in numbers, and how others take their place.</summary>
public sealed class NumbersTests : LoggedTests
{
    /// <summary>
    /// A new price, enemy or wave changes the golden text of this test, and fails no other. tools/Campaign tells which players still win.
    /// </summary>
    [Test]
    public void The_game_ships_with_these_numbers()
    {
        string[] looks =
        [
            "cloudShadow", "mapVignette", "nightScene", "rainScene", "damagePopups", "blood", "screenShake", "buildFx", "impactFx",
            "ballistaFeel", "pressureCurve",
        ];
        JsonObject numbers = JsonNode.Parse(Json.Write(QVDefaults.Create()))!.AsObject();
        // These settings are taken out so that the golden text does not depend on them. Remove
        // must find each name, so a renamed field fails here instead of slipping into the golden
        // text.
        foreach (string field in looks) Assert.That(numbers.Remove(field), field);
        using IDisposable all = Assert.EnterMultipleScope();
        Golden.CheckShipped(numbers);
        foreach (string level in new[] { "palatine", "capitoline", "ostia" })
        {
            // The pupil plays the lesson with the shipped numbers and borrows gold when it runs
            // short. A lesson learned on borrowed gold still fails, and the message names the
            // startGold that would have been enough.
            Pupil pupil = new(level, shipped: true);
            Assert.That(pupil.Learn(), Does.EndWith("learned"), level);
            int needed = pupil.Sim.Cfg.startGold + pupil.Borrowed;
            Assert.That(pupil.Borrowed, Is.Zero, $"startGold must be {needed} to pay for the lesson of {level}");
        }
    }

    [Test]
    public void Numbers_survive_being_written_and_read()
    {
        string built = Json.Write(TestNumbers.Battle(), pretty: true);
        QVConfigData before = QVConfig.Data;
        Assert.That(QVConfig.ApplyJson(built, "numbers_qv.json"), Is.True, string.Join('\n', log));
        Assert.That(QVConfig.Source, Is.EqualTo($"numbers_qv.json ({built.Length} bytes)"));
        Assert.That(QVConfig.Data, Is.Not.SameAs(before));
        Assert.That(QVConfig.ToJson(), Is.EqualTo(built));
        // The long fraction must come back digit for digit. Rounding it to 0.19 on the way would
        // change the number.
        Assert.That(QVConfig.Data.towers[3].muzzleHeight, Is.EqualTo(0.18999999999999995));
    }

    [Test]
    public void What_a_file_leaves_out_is_not_the_built_in_number()
    {
        // Starts from the current numbers and spoils some fields. Missing ones fall back to the
        // defaults of their types, such as 100 for bountyPct and one start slot. A null scene
        // becomes an empty text, endlessRun is not taken from the file, and a list with just an
        // empty perk ends as null.
        JsonObject file = JsonNode.Parse(QVConfig.ToJson())!.AsObject();
        foreach (string field in new[] { "bountyPct", "meta", "cloudShadow", "nav" }) file.Remove(field);
        file["endlessRun"] = true;
        file["scene"] = null;
        file["towers"]![0]!["perks"] = new JsonArray(new JsonObject());
        Assert.That(QVConfig.ApplyJson(file.ToJsonString(), "file"), Is.True, string.Join('\n', log));

        QVConfigData read = QVConfig.Data;
        Assert.That((read.bountyPct, read.meta.startSlots, read.meta.towers, read.cloudShadow.enabled, read.nav!.mode),
            Is.EqualTo((100, 1, (QVTowerMetaDef[]?)null, false, "")));
        Assert.That((read.endlessRun, read.scene, read.towers[0].perks), Is.EqualTo((false, "", (QVTowerPerkDef[]?)null)));
    }

    /// <summary>
    /// Blank text and a JSON null are refused without a word in the log. Missing fields give a
    /// first line with the reason and exactly one later line that ends with the hint. A value of
    /// the wrong type gives one line with its JSON path.
    /// </summary>
    [TestCase(" \n", null)]
    [TestCase("null", null)]
    [TestCase("""{"gridCols":9,"gridRows":14,"startGold":-1}""", "waypoints", "\"waypoints\" is missing")]
    [TestCase("""{"startGold":"much"}""", "$.startGold")]
    public void A_refused_file_changes_nothing(string text, string? reason, string? hint = null)
    {
        (QVConfigData, string) before = (QVConfig.Data, QVConfig.Source);
        Assert.That(QVConfig.ApplyJson(text, "numbers_qv.json"), Is.False);
        Assert.That((QVConfig.Data, QVConfig.Source), Is.EqualTo(before));
        if (reason == null) Assert.That(log, Is.Empty);
        else
        {
            Assert.That(log[0], Does.StartWith("[QVConfig] numbers_qv.json rejected, keeping previous config: ").And.Contains(reason));
            Assert.That(log.Skip(1), hint == null ? Is.Empty : Has.One.EndsWith(hint));
        }
    }

    [Test]
    public void A_roster_adds_up_all_waves()
    {
        QVWaveDef Wave(params QVWaveEntry[] entries) => new() { entries = entries };
        QVConfigData level = new()
        {
            waves =
            [
                Wave(new QVWaveEntry { enemy = "grunt", count = 5 }, new QVWaveEntry { enemy = "boss" }),
                Wave(new QVWaveEntry { enemy = "runner", count = 3 }, new QVWaveEntry { enemy = "grunt", count = 2 }),
            ],
        };
        // Counts of the same enemy are added across waves, 5 + 2 = 7 grunts, in the order in which
        // the kinds first appear. The boss entry sets no count and is left out.
        Assert.That(QVMeta.EnemyRoster(level), Is.EqualTo(new[] { ("grunt", 7), ("runner", 3) }));
    }

    /// <summary>
    /// The expected numbers fit shares that are rounded down, with grunts filling the rest: a fifth
    /// of 7 is one runner, a fifth of 4 is none. The last case adds up to 400, so a count of 1000
    /// is cut down to that.
    /// </summary>
    [TestCase(0, "")]
    [TestCase(4, "grunt 4")]
    [TestCase(7, "runner 1, grunt 6")]
    [TestCase(1000, "runner 80, armored 50, drummer 50, chariot 40, berserker 40, druid 33, grunt 107")]
    public void A_swarm_has_all_kinds(int count, string wave)
    {
        QVConfigData numbers = new();
        // Count is static and read by ApplyTo, so it must be set first.
        QVSwarm.Count = count;
        QVSwarm.ApplyTo(numbers);
        IEnumerable<QVWaveEntry> entries = numbers.waves.SelectMany(wave => wave.entries!);
        Assert.That(string.Join(", ", entries.Select(entry => $"{entry.enemy} {entry.count}")), Is.EqualTo(wave));
    }
}
