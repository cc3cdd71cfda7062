/*
 * Checks how text styling follows the language: font sizes, line spacing, shrinking to a box, and
 * the letters that the fonts hold. The constructor builds a Headless game with one panel; the
 * tests hang labels on it, style them, step the game where a result needs frames, and read back
 * style, text or measured height. The language is state shared through QVLoc, so the constructor
 * puts it back to English before each case.
 */
namespace VessarkQV.Game.Tests;

/// <summary>
/// NUnit makes a new object for each case, so no case sees the labels of another.
/// </summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class TypographyTests : IDisposable
{
    const string En = QVLoc.En, Cn = QVLoc.ZhCN, Tw = QVLoc.ZhTW;

    readonly Headless game = new();
    readonly Panel panel;

    public TypographyTests()
    {
        QVLoc.SetLanguage(En);
        panel = game.Root.Add<Panel>();
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The factor on 40 depends on language, role and, as the two English headings show, on the
    /// name: 1.5048 and 0.836 for those headings, 1.17 for English body text, 1.3 in both Chinese
    /// cases.
    /// </summary>
    [TestCase(En, "StartLabel", true, 60.192f)]
    [TestCase(En, "Title", true, 33.44f)]
    [TestCase(En, "StartLabel", false, 46.8f)]
    [TestCase(Cn, "StartLabel", true, 52)]
    [TestCase(Tw, "Title", false, 52)]
    public void Size_40_becomes(string language, string name, bool heading, float expected)
    {
        Label label = new() { Name = name };
        panel.Root.Add(label);
        QVTypography.SetSize(label, 40);
        if (heading) QVTypography.Subheading(label);
        else QVTypography.Body(label);
        // Set after the styling, so the last check shows that a refresh leaves the colour alone.
        label.Style.TextColor = Color.White;

        QVLoc.SetLanguage(language);
        QVTypography.RefreshSizes(panel.Root);
        Assert.That(label.Style.FontSize, Is.EqualTo(expected).Within(0.001f));
        Assert.That(label.Style.Font, Is.Not.Null.And.SameAs(heading ? QVTypography.SubheadingFont : QVTypography.BodyFont));
        Assert.That(label.Style.TextColor, Is.EqualTo(Color.White));
    }

    [TestCase("three short words", "<line-height=67%>three short words</line-height>")]
    [TestCase("MENU", "MENU")]
    [TestCase("", "")]
    public void English_headings_have_their_lines_close_together(string text, string expected)
    {
        Label label = new();
        panel.Root.Add(label);
        QVTypography.HeadingLineSpacing(label);
        label.Text = text;
        // The text was assigned after the spacing call, so the tag is looked for once a frame has
        // run.
        game.Step();
        Assert.That(label.Text, Is.EqualTo(expected));

        // In Chinese a second call must take the tag off at once: no step runs before the check.
        QVLoc.SetLanguage(Cn);
        QVTypography.HeadingLineSpacing(label);
        Assert.That(label.Text, Is.EqualTo(text));
    }

    [Test]
    public void Lines_of_English_headings_do_not_touch()
    {
        Label label = new() { Text = "Two lines\nof text" };
        panel.Root.Add(label);
        label.Style.FontSize = 100;
        QVTypography.Subheading(label);
        // Two lines at size 100 may take 95 to 100 units each.
        Assert.That(label.Measure(label.Text).Y, Is.InRange(190, 200));
    }

    // The text is twice as wide as its box, or as high.
    [TestCase(false, 0.7f, 0.7f)]
    [TestCase(false, 0.4f, 0.5f)]
    [TestCase(true, 0.9f, 0.9f)]
    [TestCase(true, 0.4f, 0.5f)]
    public void A_text_gets_smaller_until_it_fits(bool byHeight, float minimumScale, float expected)
    {
        Label label = new() { Text = byHeight ? "A\nB\nC" : "A long caption" };
        label.Style.Absolute = true;
        panel.Root.Add(label);
        QVTypography.SetSize(label, 100);
        // Measured at full size, so that halving one side makes 0.5 the scale that just fits.
        Vector2 size = label.Measure(label.Text);
        (label.Style.Width, label.Style.Height) = byHeight ? (size.X, size.Y / 2) : (size.X / 2, size.Y);
        game.Step();
        QVTypography.Fit(label, minimumScale, byHeight);
        game.Step(3);
        // 117 is the English size for 100. A minimum of 0.7 stops the shrinking at 81.9 though the
        // text is still too wide; with 0.4 it goes on to 58.5, where it fits.
        Assert.That(label.Style.FontSize, Is.EqualTo(117 * expected).Within(byHeight ? 117 * 0.02f : 0.1f));

        label.Style.Width = 1000;
        label.Style.Height = 1000;
        game.Step(3);
        Assert.That(label.Style.FontSize, Is.EqualTo(117).Within(0.1f), "room enough again");
    }

    [TestCase(En)]
    [TestCase(Cn)]
    public void Fitted_texts_come_to_rest(string language)
    {
        QVLoc.SetLanguage(language);
        // Every tenth text, which then gets two labels, one for each way of fitting.
        string[] texts = [.. QVLoc.Merge(null, language).Values.Where((_, i) => i % 10 == 0)];
        Label[] labels = [.. texts.SelectMany((text, i) => new[] { Fitted(text, i, byHeight: true), Fitted(text, i, byHeight: false) })];
        game.Step(5);
        float[] sizes = Sizes();
        // The nudge changes sign each frame, so the widths stay near their start while every frame
        // brings a change. The sizes are compared without tolerance.
        for (int frame = 0; frame < 100; frame++)
        {
            // Every box changes, but no more than a moving screen's do by rounding.
            foreach (Label label in labels) label.Style.Width = label.Style.Width!.Value.Value + (frame % 2 == 0 ? 0.001f : -0.001f);
            game.Step();
            Assert.That(Sizes(), Is.EqualTo(sizes), $"frame {frame}");
        }

        float[] Sizes() => [.. labels.Select(label => label.Resolved.FontSize)];
    }

    /// <summary>In boxes of different widths; every third one is as high as its text.</summary>
    Label Fitted(string text, int i, bool byHeight)
    {
        Label label = new() { Text = text };
        label.Style.Absolute = true;
        // The remainder is taken before the sum: widths run from 60 to 559 and heights from 30 to
        // 119. For i = 14 the width is 60 + 518 % 500 = 78.
        label.Style.Width = 60 + i * 37 % 500;
        label.Style.Height = i % 3 == 0 ? null : 30 + i * 13 % 90;
        panel.Root.Add(label);
        QVTypography.SetSize(label, 20 + i % 30);
        if (i % 2 == 0) QVTypography.Subheading(label);
        QVTypography.Fit(label, 0.5f, byHeight);
        return label;
    }

    [TestCase("QVFont")]
    [TestCase("QVFont-Medium-Eroded")]
    [TestCase("QVFont-Heavy-Eroded")]
    public void Chinese_faces_have_all_letters_of_all_texts(string name)
    {
        Font font = Assets.Load<Font>("Fonts/" + name)!;
        // Goes through the texts of all languages by UTF-16 unit, without control characters such
        // as line breaks. The missing ones end up in one string, so a failure names them all.
        string missing = string.Concat(QVLoc.Languages
            .SelectMany(language => QVLoc.Merge(null, language).Values).SelectMany(text => text)
            .Where(unit => !char.IsControl(unit) && !font.Has(unit)).Distinct());
        Assert.That(missing, Is.Empty);
    }
}
