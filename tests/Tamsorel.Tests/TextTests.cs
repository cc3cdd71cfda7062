/*
 * Holds the text forms of the idle game to exact examples: shortened amounts, saves, numbers files
 * and strings files. The save tests start from a new game on TestNumbers.Town(), let
 * TamsSave.Apply write into it and compare the outcome as text. The numbers tests turn a town into
 * JSON with one change, read it through TamsNumbers.FromJsonOrDefaults and look in the log of the
 * base class for warnings. Broken input must leave the state or the built-in numbers whole, not
 * half replaced.
 */
namespace Tamsorel.Tests;

/// <summary>Everything that is read or written as text: amounts, saves, numbers and strings files.</summary>
public sealed class TextTests : LoggedTests
{
    /// <summary>
    /// Three digits are kept and the rest is cut off: 1239.9 gives 1.23K and 999999 stays 999K
    /// instead of becoming 1M. Zeros at the end go, so 1500 is 1.5K. No suffix follows Sx, so 1e24
    /// grows in front of it to 1000Sx.
    /// </summary>
    [TestCase(0, "0")]
    [TestCase(0.9, "0")]
    [TestCase(999.99, "999")]
    [TestCase(1000, "1K")]
    [TestCase(1150, "1.15K")]
    [TestCase(1234, "1.23K")]
    [TestCase(1239.9, "1.23K")]
    [TestCase(1500, "1.5K")]
    [TestCase(3200, "3.2K")]
    [TestCase(4100, "4.1K")]
    [TestCase(10000, "10K")]
    [TestCase(12345, "12.3K")]
    [TestCase(999999, "999K")]
    [TestCase(1e6, "1M")]
    [TestCase(-1500, "-1.5K")]
    [TestCase(1e21, "1Sx")]
    [TestCase(1e24, "1000Sx")]
    [TestCase(double.PositiveInfinity, "∞")]
    public void Amounts_are_short_and_never_rounded_up(double amount, string text) => Assert.That(NumFmt.Fmt(amount), Is.EqualTo(text));

    [Test]
    public void A_save_comes_back_as_it_was()
    {
        TamsState played = TamsLogic.NewGame(TestNumbers.Town());
        // The sum is 0.30000000000000004 as a double. A writer that rounds would give 0.3, and the
        // check of the text's beginning would fail.
        played.money = 0.1 + 0.2;
        played.totalEarned = 1e20;
        played.mult = "MAX";
        played.drawerOpen = false;
        // A new town starts here with levels 5 and 9 and without managers, so these values can
        // reach the loaded state only through the text.
        played.biz[2].lvl = 12;
        played.biz[2].manager = true;
        played.biz[3].lvl = 0;
        string text = TamsSave.ToJson(played);

        TamsState loaded = TamsLogic.NewGame(TestNumbers.Town());
        Assert.That(TamsSave.Apply(text, loaded), Is.True);
        Assert.That(TamsSave.ToJson(loaded), Is.EqualTo(text));
        // Pins the order of the fields and the way numbers are written. The comparison before it
        // would not notice a change that both writings share.
        Assert.That(text, Does.StartWith(
            """{"money":0.30000000000000004,"totalEarned":1E+20,"mult":"MAX","drawerOpen":false,"biz":[{"lvl":7"""));
    }

    // saved text → money, quantity, levels
    [TestCase("", "3200 1 7,6,5,9")]
    [TestCase("{}", "0 1 7,6,5,9")]
    [TestCase("""{"money":5,"mult":"","biz":[{"lvl":12},{"lvl":-5},{"lvl":3}]}""", "5 1 12,0,3,9")]
    [TestCase("""{"money":5,"mult":null,"biz":null}""", "5 1 7,6,5,9")]
    [TestCase("""{"money":5,"mult":"7","biz":[{},{},{},{},{"lvl":4}]}""", "5 1 0,0,0,0")]
    public void Short_and_odd_saves_fill_what_they_can(string text, string expected)
    {
        // The new town has 3200 money and levels 7,6,5,9. Money that is missing becomes 0, but a
        // missing or null list keeps the levels. Entries count by position: -5 is raised to 0, an
        // entry without a level gives 0, a fourth that is missing keeps its 9, and a fifth is
        // ignored. A quantity of "7" or null falls back to 1.
        TamsState state = TamsLogic.NewGame(TestNumbers.Town());
        Assert.That(TamsSave.Apply(text, state), Is.True);
        Assert.That($"{state.money} {state.mult} {string.Join(',', state.biz.Select(biz => biz.lvl))}", Is.EqualTo(expected));
    }

    [TestCase("no save")]
    [TestCase("null")]
    [TestCase("""{"money":5,"biz":[{"lvl":12},""")]
    [TestCase("""{"money":5,"biz":[{"lvl":12},null]}""")]
    [TestCase("""{"money":1e999}""")]
    [TestCase("""{"money":"NaN"}""")]
    public void A_broken_save_leaves_the_new_game(string text)
    {
        TamsState state = TamsLogic.NewGame(TestNumbers.Town());
        // Taken before Apply, which writes into the state it is given. Two of the broken texts
        // begin with a good money of 5 and a good level of 12, which would show here if anything
        // were applied before the whole text is checked.
        string before = TamsSave.ToJson(state);
        Assert.That(TamsSave.Apply(text, state), Is.False);
        Assert.That(TamsSave.ToJson(state), Is.EqualTo(before));
    }

    /// <summary>
    /// Gives the text of a town that is valid but for the change, so a refusal can only come from
    /// that change.
    /// </summary>
    static string NumbersFile(Action<TamsNumbers> change)
    {
        TamsNumbers numbers = TestNumbers.Town();
        change(numbers);
        return Json.Write(numbers);
    }

    [Test]
    public void A_numbers_file_replaces_the_built_in_numbers()
    {
        TamsNumbers numbers = TamsNumbers.FromJsonOrDefaults(NumbersFile(n =>
        {
            // Zero is the lowest valid amount and must not be taken for a missing one.
            n.startMoney = 0;
            n.businesses[1].baseRev = 21;
        }));
        Assert.That((numbers.startMoney, numbers.businesses[1].baseRev), Is.EqualTo((0, 21)));
        Assert.That(log, Is.Empty);
    }

    static IEnumerable<TestCaseData> BadNumbers()
    {
        yield return Case("An empty file", "JSON", "");
        yield return Case("A broken file", "JSON", "{");
        // This text is valid JSON but holds no object, so the complaint is about businesses and
        // not about JSON.
        yield return Case("Nothing in it", "no businesses", "null");
        yield return Case("No businesses", "0 businesses, must be 4", """{"startMoney":5}""");
        yield return Case("Prices that never rise", "olive: growth is 1, must be above 1", NumbersFile(n => n.businesses[1].growth = 1));
        // The number in the message counts from zero: business 1 is the second.
        yield return Case("A business that is none", "business 1 has no key", NumbersFile(n => n.businesses[1] = null!));
        yield return Case("Levels below nothing", "harbor: startLvl is -5", NumbersFile(n => n.businesses[2].startLvl = -5));
        yield return Case("Time that runs back", "dtClampSeconds is -1", NumbersFile(n => n.dtClampSeconds = -1));
        yield return Case("Levels without end", "must not be above 100000", NumbersFile(n => n.maxBuyCap = int.MaxValue));
        // The reason names the value, so infinity has to survive writing and reading and be
        // refused by the check of the numbers, not by the JSON reader.
        yield return Case("Endless money", "startMoney is Infinity", NumbersFile(n => n.startMoney = double.PositiveInfinity));

        static TestCaseData Case(string name, string reason, string file) => new TestCaseData(file, reason).SetName(name);
    }

    [TestCaseSource(nameof(BadNumbers))]
    public void Bad_numbers_leave_the_built_in_ones_with_one_warning(string file, string reason)
    {
        Assert.That(Json.Write(TamsNumbers.FromJsonOrDefaults(file)), Is.EqualTo(Json.Write(TamsNumbers.Defaults())));
        Assert.That(log, Has.Count.EqualTo(1));
        Assert.That(log[0], Does.Contain(reason));
    }

    /// <summary>
    /// A key whose value is no text takes the next quoted text, so b becomes c and y is left over.
    /// Reading goes on after a closing brace, the last value of a key wins, and a text without its
    /// closing quote still counts. An unknown or broken escape loses only its backslash, while a
    /// lone one at the very end stays.
    /// </summary>
    [TestCase("""{"a": "x", "b": 5, "c": "y"}""", "a=x b=c")]
    [TestCase("""{"a": "A\u0042C", "b": "1\n2", "c": "1\r2", "d": "\"\/\\"}""", "a=ABC b=1\n2 c=1r2 d=\"/\\")]
    [TestCase("""{"a": 1} "a": "x" "a": "y""", "a=y")]
    [TestCase("""{"a": "\uZZZZ", "b": "\u00""", "a=uZZZZ b=u00")]
    [TestCase("""{"a": "x\""", "a=x\\")]
    [TestCase("no texts", "")]
    public void Strings_files_are_read_forgivingly(string file, string expected) =>
        Assert.That(string.Join(' ', TamsStrings.ParseFlatJson(file).Select(text => $"{text.Key}={text.Value}")), Is.EqualTo(expected));

    [Test]
    public void A_text_that_cannot_be_used_shows_what_there_is()
    {
        // "Buy {1}" asks for a second argument that is not given, so it comes back unformatted. A
        // key that is missing comes back itself.
        TamsStrings strings = new("""{"lv": "Lv {0}", "buy": "Buy {1}"}""");
        Assert.That((strings.SF("lv", 3), strings.SF("buy", 3), strings.SF("hire", 3)), Is.EqualTo(("Lv 3", "Buy {1}", "hire")));
    }
}
