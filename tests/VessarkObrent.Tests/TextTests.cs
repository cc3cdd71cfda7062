/*
 * Checks the texts of the game in both languages, how a strings file is laid over the built-in
 * ones or refused, and what the page address decides. ObrentLoc is static and keeps language,
 * source and last error between calls, so SetUp puts it back to English before a test begins. The
 * field changes counts how often LanguageChanged was raised since then, which shows whether the
 * HUD would have been told.
 */
namespace VessarkObrent.Tests;

/// <summary>Languages, strings files and the switches in the page address.</summary>
public sealed class TextTests : LoggedTests
{
    int changes;

    [SetUp]
    public void CountChanges()
    {
        // Comes before the subscription, so that a switch back to English is not counted.
        ObrentLoc.SetLanguage("en");
        changes = 0;
        ObrentLoc.LanguageChanged += Count;
    }

    /// <summary>
    /// The event is static and would keep the handler after the test; the next SetUp would add it
    /// again, and one change would count twice.
    /// </summary>
    [TearDown]
    public void StopCounting() => ObrentLoc.LanguageChanged -= Count;

    void Count() => changes++;

    /// <summary>
    /// Merge with null gives the built-in table alone. Keys are compared in order, so a new text
    /// needs the same place in both tables, and the count of 109 must follow.
    /// </summary>
    [Test]
    public void Both_languages_have_the_same_texts_with_the_same_gaps()
    {
        Dictionary<string, string> chinese = ObrentLoc.Merge(null, "zh-CN"), english = ObrentLoc.Merge(null, "en");
        Assert.That(chinese, Has.Count.EqualTo(109));
        Assert.That(english.Keys, Is.EqualTo(chinese.Keys));
        // The key is passed as message, so a failure names the text whose number of gaps differs.
        foreach (string key in english.Keys) Assert.That(Gaps(english[key]), Is.EqualTo(Gaps(chinese[key])), key);
        Assert.That(english.Count(text => text.Value == chinese[text.Key]), Is.EqualTo(3), "the names of the languages, and the arrow");
        Assert.That((english["ui.upArrow"], english["ui.dirSep"]), Is.EqualTo((" → ", ", ")));

        static int Gaps(string text) => text.Count(sign => sign == '{');
    }

    [Test]
    public void Advice_is_given_in_both_languages()
    {
        IReadOnlyDictionary<string, string> chinese = ObrentAdvice.Table("zh-CN"), english = ObrentAdvice.Table("en");
        Assert.That(english.Keys, Is.EqualTo(chinese.Keys));
        foreach (string key in english.Keys)
            Assert.That(english[key].Count(sign => sign == '{'), Is.EqualTo(chinese[key].Count(sign => sign == '{')), key);
    }

    /// <summary>
    /// A language in the address wins over that of the system, whatever its case or region: EN-gb
    /// gives en, zh-TW gives zh-CN. An unknown one, such as fr, leaves the choice to the system;
    /// any system language that is not Chinese here ends as en.
    /// </summary>
    [TestCase("?lang=EN-gb", Language.Chinese, "en")]
    [TestCase("?lang=zh-TW", Language.Other, "zh-CN")]
    [TestCase("?lang=fr", Language.TraditionalChinese, "zh-CN")]
    [TestCase("", Language.Other, "en")]
    public void The_game_begins_in_the_players_language(string url, Language system, string language) =>
        Assert.That(ObrentLoc.PickLanguage(url, system), Is.EqualTo(language));

    [TestCase("", LogLevel.Detail)]
    [TestCase("?dev=1", LogLevel.Info)]
    public void Only_developers_see_figures_on_the_console(string url, LogLevel level)
    {
        using Player player = new(url);
        // Distinct must leave exactly one level, so the test also fails if no figures were written
        // at all.
        Assert.That(player.Lines.Where(entry => entry.Line.StartsWith("[ObrentAnalytics] ")).Select(entry => entry.Level).Distinct(),
            Is.EqualTo((LogLevel[])[level]));
    }

    [Test]
    public void Another_language_drops_the_strings_file()
    {
        // The file is laid over the built-in table: ui.gold is replaced, ui.wave stays, and ui.new
        // is accepted though the table lacks it.
        Assert.That(ObrentLoc.ApplyJson("""{"ui.gold": "Coins", "ui.new": "New"}"""), Is.True);
        Assert.That((ObrentLoc.T("ui.gold"), ObrentLoc.T("ui.wave"), ObrentLoc.T("ui.new")), Is.EqualTo(("Coins", "Wave", "New")));
        Assert.That(ObrentLoc.Source, Is.EqualTo("strings_obrent.en.json (37 bytes)"));

        ObrentLoc.SetLanguage("en");
        Assert.That(changes, Is.EqualTo(1), "it was English before");
        // SetLanguage takes the code literally, unlike PickLanguage: "EN" is not "en" and ends in
        // Chinese. The file's texts go with the old language, so ui.new has no text left and T
        // returns the key.
        ObrentLoc.SetLanguage("EN");
        Assert.That((ObrentLoc.Lang, ObrentLoc.T("ui.gold"), ObrentLoc.T("ui.new")), Is.EqualTo(("zh-CN", "金币", "ui.new")));
        Assert.That((changes, ObrentLoc.Source), Is.EqualTo((2, "baked (zh-CN)")));
    }

    /// <summary>
    /// Files without content are refused silently, broken ones with a log line. The position in the
    /// third reason counts from 0: the brace after the comma is character 10. In the fourth, the
    /// raw tab and the escaped line break pass, and only the snowman is refused.
    /// </summary>
    [TestCase(" ", "empty json", false)]
    [TestCase("{} whatever", "no entries", false)]
    [TestCase("""{"a": "b",}""", "expected '\"' at 10", true)]
    [TestCase("""{"a": "tab	and\nline", "b": "☃"}""", "glyph coverage: value of 'b' uses missing glyph(s)", true)]
    public void A_strings_file_that_cannot_be_used_changes_nothing(string file, string reason, bool logged)
    {
        // Stands in for a font without a snowman; false means that a glyph is missing.
        ObrentLoc.GlyphCoverageCheck = text => !text.Contains('☃');
        Assert.That(ObrentLoc.ApplyJson(file), Is.False);
        Assert.That((ObrentLoc.LastApplyError, ObrentLoc.Source, changes), Is.EqualTo((reason, "baked (en)", 0)));
        Assert.That(log, Has.Count.EqualTo(logged ? 1 : 0));
        if (logged) Assert.That(log[0], Does.StartWith("[ObrentLoc] strings rejected").And.Contains(reason));
        // A good file after a bad one must clear the old error.
        Assert.That(ObrentLoc.ApplyJson("""{"a": "b"}"""), Is.True);
        Assert.That(ObrentLoc.LastApplyError, Is.Empty);
    }

    [Test]
    public void A_text_that_lacks_its_values_is_told_once()
    {
        // Without a value for {0} the formatting fails, and F returns the raw text instead of
        // throwing. Two calls leave one log line.
        for (int i = 0; i < 2; i++) Assert.That(ObrentLoc.F("ui.cost"), Is.EqualTo("{0} Gold"));
        Assert.That(log, Is.EqualTo((string[])["[ObrentLoc] bad format in 'ui.cost': {0} Gold"]));
        Assert.That(ObrentLoc.F("building.senateHp", 12, 1000), Is.EqualTo("Senate 12/1000"));
    }

    // page address → player, variant, layout
    [TestCase("", "organic", "on", false)]
    [TestCase("?p=&v=0", "organic", "on", false)]
    [TestCase("?P=ann&p=bob&V=OFF&layout=B169", "ann", "off", true)]
    [TestCase("?x#&p=ann&v=off", "organic", "on", false)]
    public void The_page_address_has_switches(string url, string player, string variant, bool layoutB) =>
        Assert.That((ObrentUrl.Pid(url), ObrentUrl.Variant(url), ObrentUrl.IsLayoutB169(url)), Is.EqualTo((player, variant, layoutB)));
}
