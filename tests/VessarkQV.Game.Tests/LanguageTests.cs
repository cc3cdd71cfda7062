/*
 * Changes the language and loads files of texts while a scene shows all of them on a Wall, then
 * compares the labels, the picture and the loader's status. Each case has its own instance, so the
 * constructor and Dispose give it a fresh game and an empty folder. Language and file prefix are
 * static: the constructor sets both, and GameAnewAttribute puts the prefix back after the test.
 */
namespace VessarkQV.Game.Tests;

/// <summary>The texts in a running scene, set in the shipped font.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class LanguageTests : IDisposable
{
    /// <summary>A screen with every text on it. Like all screens it keeps the keys and asks again when the texts change.</summary>
    sealed class Wall : Component
    {
        /// <summary>
        /// The labels are made in this order, and a test compares them one after another with the
        /// merged texts, so the order counts.
        /// </summary>
        static readonly string[] keys = [.. QVLoc.BakedEn().Keys];

        protected override void Added()
        {
            Panel panel = Node.Add<Panel>();
            foreach (string key in keys) panel.Root.Add(new Label { Name = key });
            Write();
            QVLoc.LanguageChanged += Write;
        }

        /// <summary>
        /// The event is static and would otherwise keep a destroyed wall and go on calling it.
        /// </summary>
        protected override void Destroyed() => QVLoc.LanguageChanged -= Write;

        void Write()
        {
            foreach (Label label in Node.Get<Panel>()!.Root.All<Label>()) label.Text = QVLoc.T(label.Name);
        }
    }

    readonly Headless game = new();
    readonly string folder = Directory.CreateTempSubdirectory("vessark-texts-").FullName;

    public LanguageTests()
    {
        QVLoc.SetLanguage(QVLoc.En);
        QVStringsLoader.RequireGlyphsOf(Font.Default);
        // A full path as prefix sends the loader to the folder of this case, where a file exists
        // only if the test writes one.
        QVStringsLoader.ActivePrefix = Path.Combine(folder, "strings_qv");
    }

    public void Dispose()
    {
        // The game goes first, as a load it still runs could be using the folder.
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Test]
    public void Another_language_changes_every_visible_text()
    {
        game.Root.Add<Wall>();
        // English is set at the start and comes last here, so each round is a real change and the
        // picture has to differ from the one before.
        foreach (string language in (string[])["zh-TW", "zh-CN", "en"])
        {
            game.Step();
            byte[] before = game.Capture();
            QVLoc.SetLanguage(language);
            game.Step();
            Dictionary<string, string> texts = QVLoc.Merge(null, language);
            Assert.That(Scene.Find<Panel>()!.Root.All<Label>().Select(label => label.Text), Is.EqualTo(texts.Values));
            Assert.That(game.Capture(), Is.Not.EqualTo(before));
            // The check was set up for the default font by RequireGlyphsOf in the constructor.
            Assert.That(texts.Where(text => !QVLoc.GlyphCoverageCheck!(text.Value)), Is.Empty, "the font can draw them all");
        }
    }

    [TestCase(null, "baked fallback (no override: no such file)")]
    [TestCase(" ", "baked fallback (FILE empty)")]
    [TestCase("""{"ui.gold": "Denarii"}""", "loaded FILE (22 bytes)")]
    [TestCase("""{"ui.gold": "Denarii", """, "baked fallback (FILE rejected: expected '\"' at 23)")]
    [TestCase("""{"ui.gold": "\ud83c"}""",
        "baked fallback (FILE rejected: glyph coverage: value of 'ui.gold' uses character(s) missing from the bundled font)")]
    public void A_strings_file_is_loaded_or_the_status_says_why_not(string? content, string status)
    {
        string file = QVStringsLoader.FileName;
        if (content != null) File.WriteAllText(file, content);
        game.Root.Add<Wall>().Run(QVStringsLoader.LoadAsync(cacheBust: true));
        game.Step(2);
        Assert.That(QVStringsLoader.LastStatus, Is.EqualTo(status.Replace("FILE", file)));
        // A rejected file changes nothing: the label keeps the text that is built in.
        Assert.That(Scene.Find<Panel>()!.Root.Find<Label>("ui.gold")!.Text, Is.EqualTo(status.StartsWith("loaded") ? "Denarii" : "Gold"));
    }

    [Test]
    public void A_file_that_comes_after_the_language_has_changed_is_dropped()
    {
        // Taken while the language is English, since the name depends on it and the status has to
        // name the file that was asked for.
        string file = QVStringsLoader.FileName;
        File.WriteAllText(file, """{"ui.gold": "Denarii"}""");
        game.Root.Add<Wall>().Run(QVStringsLoader.LoadAsync(cacheBust: true));
        // The language changes before the game has taken another step, so the load that began for
        // English ends under Chinese. Its text must not get into the new language.
        QVLoc.SetLanguage(QVLoc.ZhTW);
        game.Step(2);
        Assert.That(QVStringsLoader.LastStatus, Is.EqualTo($"stale ({file} was for en, lang now zh-TW)"));
        Assert.That(QVLoc.T("ui.gold"), Is.EqualTo("金幣"));
    }
}
