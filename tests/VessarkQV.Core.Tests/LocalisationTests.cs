/*
 * Tests the choice of language and the lookup of texts, which QVLoc keeps in static state. A
 * language in the page address goes before a saved choice, and that before the system's language.
 * Listen therefore returns to English before each test and then records changes of language and
 * log lines, which the tests compare word for word. A strings file can be laid over the built-in
 * texts with ApplyJson, which takes the file whole or refuses it whole.
 */
namespace VessarkQV.Core.Tests;

/// <summary>Which language is spoken, and how a key becomes a text.</summary>
public sealed class LocalisationTests
{
    readonly List<string> lines = [];
    int changes;

    [SetUp]
    public void Listen()
    {
        // The return to English comes before the handlers are attached, so that neither its event
        // nor its log lines count towards the test.
        QVLoc.SetLanguage(QVLoc.En);
        // NUnit by default runs all tests of a class on one instance, so what the last test
        // recorded must go.
        changes = 0;
        lines.Clear();
        QVLoc.LanguageChanged += Count;
        Log.Written += Keep;
    }

    [TearDown]
    public void StopListening()
    {
        // Both events are static. A handler left behind would go on counting and add a second
        // entry for each event of the next test.
        QVLoc.LanguageChanged -= Count;
        Log.Written -= Keep;
    }

    string Said => string.Join('\n', lines);

    void Count() => changes++;
    /// <summary>
    /// The level is put in front, so the expected texts check it together with the message.
    /// </summary>
    void Keep(LogLevel level, string line) => lines.Add($"{level}: {line}");

    // page address, system, saved choice → language
    [TestCase("?lang=zh-Hant-HK", Language.Other, "en", "zh-TW")]
    [TestCase("?lang=ZH_tw", Language.Other, "en", "zh-TW")]
    [TestCase("?lang=zh-SG", Language.Other, "en", "zh-CN")]
    [TestCase("?lang=EN-gb", Language.Chinese, "zh-TW", "en")]
    [TestCase("?lang=fr", Language.Other, "zh-TW", "zh-TW")]
    [TestCase("?lang=", Language.Other, "zh-CN", "zh-CN")]
    [TestCase("", Language.Chinese, "EN", "zh-CN", TestName = "A saved choice that no game has made is none")]
    [TestCase("", Language.SimplifiedChinese, null, "zh-CN")]
    [TestCase("", Language.TraditionalChinese, null, "zh-TW")]
    [TestCase("", Language.Other, null, "en")]
    public void The_game_begins_in_the_players_language(string url, Language system, string? saved, string language) =>
        Assert.That(QVLoc.PickLanguage(url, system, saved), Is.EqualTo(language));

    [Test]
    public void Another_language_has_other_texts()
    {
        // Choosing the language already spoken raises no event, so of the four calls only two
        // count as changes.
        QVLoc.SetLanguage("en");
        Assert.That(changes, Is.Zero, "it was English before");
        QVLoc.SetLanguage("zh-TW");
        Assert.That((QVLoc.T("ui.settingsTitle"), QVLoc.Source), Is.EqualTo(("設定", "baked (zh-TW)")));
        // Codes are compared with their case here. "EN" is not "en", and an unknown code leads to
        // simplified Chinese.
        QVLoc.SetLanguage("EN");
        Assert.That((QVLoc.T("ui.settingsTitle"), QVLoc.Source), Is.EqualTo(("设置", "baked (zh-CN)")));
        Assert.That(changes, Is.EqualTo(2));
        Assert.That(string.Join(' ', QVLoc.Languages.Select(QVLoc.LanguageName)), Is.EqualTo("简体中文 繁體中文 English"));
    }

    [Test]
    public void Keys_become_texts()
    {
        using IDisposable all = Assert.EnterMultipleScope();
        Assert.That(QVLoc.T("ui.nothing"), Is.EqualTo("ui.nothing"));
        Assert.That(QVLoc.F("ui.startWave", 3), Is.EqualTo("Start Wave 3"));
        // T returns the text with its placeholders, and filling them in is the work of F.
        Assert.That(QVLoc.T("b4.build.farm"), Is.EqualTo("Farm (roadside)\n{0}g"));
        Assert.That(QVLoc.EnemyName("gaul", "druid"), Is.EqualTo("Woodland Seer"));
        // A name is looked for under the people first, then among the common names. If neither
        // exists, as for the elephant, the id itself is shown.
        Assert.That(QVLoc.EnemyName("gaul", "transport"), Is.EqualTo("Troop Ship"), "Gauls have no ships of their own");
        Assert.That(QVLoc.EnemyName("", "elephant"), Is.EqualTo("elephant"));
        Assert.That(QVLoc.TowerTrait(new() { id = "house", yieldGold = 3, yieldPeriod = 2.5 }),
            Is.EqualTo("Pays <color=#8A6A12>3 gold</color> every 2.5s"));
        Assert.That(QVLoc.TowerTrait(new() { id = "cannon" }),
            Is.EqualTo("<color=#A62C21>Armor-piercing</color> <color=#B25A12>splash damage</color>"));
        // No tower, or one without a trait of its own, gives an empty text and not a key.
        Assert.That(QVLoc.TowerTrait(null) + QVLoc.TowerTrait(new() { id = "moat" }), Is.Empty);
    }

    [Test]
    public void A_missing_text_is_told_once()
    {
        // T falls back to the key and warns about it, but only the first time. TOr has a fallback
        // from its caller, so a missing text is no mistake there and isn't logged.
        for (int i = 0; i < 3; i++) Assert.That(QVLoc.T("ui.misspelt") + QVLoc.TOr("ui.optional", ""), Is.EqualTo("ui.misspelt"));
        Assert.That(Said, Is.EqualTo("Warning: [QVLoc] there is no text 'ui.misspelt'"));
    }

    [Test]
    public void Every_refusal_has_its_text()
    {
        // Several reasons share a key, hence Distinct. T returns the key itself when there is no
        // text, so a result that differs from the key proves that one exists.
        IEnumerable<string> keys = Enum.GetValues<QVBuildBlock>().Select(QVLoc.DenyKey).Distinct();
        Assert.That(keys.Count(key => QVLoc.T(key) != key), Is.EqualTo(16));
        // These values have no text of their own and get the general refusal. A cast accepts any
        // int, so even -1 must lead to a key.
        foreach (int block in (int[])[0, 1, 13, 17, 19, -1])
            Assert.That(QVLoc.DenyKey((QVBuildBlock)block), Is.EqualTo("ui.deny.blocked"));
    }

    [Test]
    public void A_text_that_lacks_a_value_is_shown_as_it_stands_with_one_warning()
    {
        // The text wants two values and gets one. A message with visible placeholders is better
        // than an exception in the middle of a battle.
        Assert.That(QVLoc.F("ui.rate.buffed", 2), Is.EqualTo("Rate {0}/s (Levy +{1}%)"));
        QVLoc.SetLanguage("zh-TW");
        // The other language has the same gap, but the key has been reported already, so the log
        // keeps its single English line.
        Assert.That(QVLoc.F("ui.rate.buffed", 2), Is.EqualTo("攻速 {0}/秒 (兵役 +{1}%)"));
        Assert.That(Said, Is.EqualTo("Warning: [QVLoc] bad format placeholder in 'ui.rate.buffed': Rate {0}/s (Levy +{1}%)"));
    }

    [Test]
    public void A_strings_file_lies_over_the_built_in_texts_until_the_language_changes()
    {
        const string file = """{"ui.gold": "Denarii", "level.name.pompeii": "Pompeii"}""";
        Assert.That(QVLoc.ApplyJson(file), Is.True);
        // Keys that the file leaves out keep their built-in text, as "Lives" shows. A key that
        // isn't built in is accepted and only noted in the log.
        Assert.That((QVLoc.T("ui.gold"), QVLoc.T("level.name.pompeii"), QVLoc.T("ui.lives")), Is.EqualTo(("Denarii", "Pompeii", "Lives")));
        // The length in characters can stand for the bytes because this file is pure ASCII.
        Assert.That((QVLoc.Source, changes), Is.EqualTo(($"strings_qv.en.json ({file.Length} bytes)", 1)));
        Assert.That(Said, Is.EqualTo("Info: [QVLoc] strings_qv.en.json adds texts that are not built in: level.name.pompeii"));
        // Choosing English while it is spoken changes nothing, so the way back to the built-in
        // texts leads through another language.
        QVLoc.SetLanguage("zh-CN");
        QVLoc.SetLanguage("en");
        Assert.That((QVLoc.T("ui.gold"), QVLoc.Source), Is.EqualTo(("Gold", "baked (en)")));
    }

    [Test]
    public void Other_placeholders_are_told_and_taken()
    {
        Assert.That(QVLoc.ApplyJson("""{"ui.startWave": "Go", "ui.gold": "{0:F999999}"}"""), Is.True);
        // Different placeholders are no reason to refuse a file. "Go" simply ignores the value,
        // and a format that can't be used is shown as it stands.
        Assert.That((QVLoc.F("ui.startWave", 3), QVLoc.F("ui.gold", 3)), Is.EqualTo(("Go", "{0:F999999}")));
        Assert.That(lines[0], Is.EqualTo(
            "Warning: [QVLoc] strings_qv.en.json: 'ui.startWave' has other placeholders than the built-in \"Start Wave {0}\""));
    }

    [Test]
    public void A_screen_that_fails_keeps_no_other_from_its_new_texts()
    {
        // Handlers run in the order in which they were added. Count is taken off and put back
        // behind Fail, since only a handler that comes after the failing one can show that the
        // others are still called.
        QVLoc.LanguageChanged -= Count;
        QVLoc.LanguageChanged += Fail;
        QVLoc.LanguageChanged += Count;
        try
        {
            Assert.That(QVLoc.ApplyJson("""{"ui.gold": "Denarii"}"""), Is.True);
        }
        finally
        {
            // Listen and StopListening know nothing of Fail, so it must be removed here even if an
            // assertion fails. Otherwise it would throw in later tests.
            QVLoc.LanguageChanged -= Fail;
        }

        // The exception ends up in the log and the new text stays in force.
        Assert.That((changes, QVLoc.T("ui.gold")), Is.EqualTo((1, "Denarii")));
        Assert.That(Said, Does.StartWith("Error: ").And.Contains("no such label"));

        static void Fail() => throw new InvalidOperationException("no such label");
    }

    [TestCase("ui.gold Gold", "en.ini(2): a line is \"key = text\", but this one has no \"=\": ui.gold Gold")]
    [TestCase("ui.gold = Gold\r\n\r\nui.gold = Money", "en.ini(4): \"ui.gold\" has a text already, further up")]
    public void A_mistake_in_the_built_in_texts_is_named(string lines, string message) =>
        Assert.That(() => BuiltInTexts.Read("en.ini", new StringReader("# a remark\n" + lines)),
            Throws.TypeOf<BrokenDataException>().With.Message.EqualTo(message));

    // file → why it is refused, what the log says
    [TestCase(" \n", "empty json", "")]
    [TestCase("{} x", "no entries", "")]
    [TestCase("""{"ui.gold": "Den""", "unterminated string", "rejected, keeping previous table: WHY")]
    [TestCase("""{"ui.lives": "Lives", "ui.gold": "Δ"}""",
        "glyph coverage: value of 'ui.gold' uses character(s) missing from the bundled font", "rejected (WHY), keeping previous table")]
    [TestCase("""{"ui.gold": "?"}""", "the font is gone", "rejected, keeping previous table: WHY")]
    public void A_strings_file_with_a_fault_changes_nothing(string file, string why, string line)
    {
        // This check plays three fonts in one: it throws at "?", reports a missing character for
        // "Δ" and accepts all else. A check that throws must refuse the file just as one that says
        // no.
        QVLoc.GlyphCoverageCheck = text => text == "?" ? throw new InvalidOperationException("the font is gone") : !text.Contains('Δ');
        Assert.That(QVLoc.ApplyJson(file), Is.False);
        Assert.That(QVLoc.LastApplyError, Is.EqualTo(why));
        // In the file with "Δ" the other entry is sound, yet nothing of it may be taken over and
        // no change may be announced.
        Assert.That((QVLoc.T("ui.gold"), QVLoc.Source, changes), Is.EqualTo(("Gold", "baked (en)", 0)));
        // A file without content or entries is refused without a word in the log. The other
        // reasons are logged once, with WHY replaced by the text of LastApplyError.
        Assert.That(Said, Is.EqualTo(line == "" ? "" : $"Warning: [QVLoc] strings_qv.en.json {line.Replace("WHY", why)}"));
    }
}
