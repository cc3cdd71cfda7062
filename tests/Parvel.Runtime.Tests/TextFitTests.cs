/*
 * Checks that FitText picks the largest whole font size at which a label fits its box, and that a
 * scheduled fit repeats this when the box or text changes. The constructor measures the text once
 * at its preferred size, and tests set widths as fractions of that measure. Resize also runs a
 * step, because the fit needs a box that is already laid out.
 */
namespace Parvel.Runtime.Tests;

/// <summary>Texts between font sizes 10 and 16, in boxes measured by what the text needs at 16.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class TextFitTests : IDisposable
{
    readonly Headless game = new();
    readonly Element root;
    readonly Label text = new() { Text = "A text that is long enough" };
    readonly Vector2 full;

    public TextFitTests()
    {
        root = game.Root.Add<Panel>().Root;
        root.Add(text);
        full = text.Measure(text.Text);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Width shrinks with the font size: 0.8 of the full width allows 0.8 × 16 = 12.8, so 12. In
    /// the last case two boxes hold only 0.9 of the text; at 15 it still needs three lines, 45 high
    /// in a box of 44, so 14 is the first size that fits.
    /// </summary>
    [TestCase(0.5f, 30, false, 10, false, TestName = "Too long even at the smallest size")]
    [TestCase(0.8f, 30, false, 12, true, TestName = "Shrinks by whole sizes")]
    [TestCase(2, 30, false, 16, true, TestName = "Never grows beyond the preferred size")]
    [TestCase(2, 9, false, 10, false, TestName = "Too low for the smallest size")]
    [TestCase(2, 12.5f, false, 12, true, TestName = "A line is as high as its font size")]
    [TestCase(0.6f, 60, true, 16, true, TestName = "Two lines have room")]
    [TestCase(0.45f, 44, true, 14, true, TestName = "A little smaller, it needs a line less")]
    public void Fits(float width, float height, bool allowWrap, int size, bool fits)
    {
        Resize(width * full.X, height);
        ConstraintTextFitSpec spec = new() { allowWrap = allowWrap };
        // Repeated passes must give the same answer, although each starts from the size that the
        // one before has written.
        for (int pass = 0; pass < 3; pass++)
            Assert.That((ConstraintLayoutEngine.FitText(text, spec), text.Resolved.FontSize), Is.EqualTo((fits, size)));
        Assert.That(text.HasClass("text-fit-failed"), Is.Not.EqualTo(fits));
    }

    [Test]
    public void A_box_that_hugs_its_text_keeps_it()
    {
        // The label now takes its width from its own text. The box is then exactly as wide as the
        // text, and the slightest rounding in the comparison would shrink it.
        root.Style.Across = Across.Start;
        for (int size = 10; size < 60; size++)
        {
            text.Style.FontSize = size;
            game.Step();
            ConstraintLayoutEngine.FitText(text, new() { preferredFontSize = size });
            Assert.That(text.Style.FontSize, Is.EqualTo(size));
        }
    }

    [Test]
    public void Without_room_or_with_a_range_that_is_none_nothing_is_written()
    {
        // A box without room leaves the font size unset. That differs from a text that is too
        // long, which ends at the smallest size.
        Resize(6, 30);
        Assert.That(ConstraintLayoutEngine.FitText(text, new() { inset = 4 }), Is.False);
        foreach (ConstraintTextFitSpec spec in (ConstraintTextFitSpec[])[new() { minimumFontSize = 0 }, new() { preferredFontSize = 9 }])
            Assert.That(() => ConstraintLayoutEngine.FitText(text, spec),
                Throws.ArgumentException.With.Message.StartsWith("Invalid text fit font range."));
        Assert.That(text.Style.FontSize, Is.Null);
    }

    [Test]
    public void A_scheduled_fit_follows_the_box_until_it_is_disposed()
    {
        int settled = 0;
        Resize(full.X * 0.8f, 30);
        // The second schedule for the same label replaces this one, whose callback fails the test
        // if it is ever run, even after Invalidate.
        ConstraintLayoutEngine.TextFitBinding replaced =
            ConstraintLayoutEngine.ScheduleTextFit(text, new(), _ => Assert.Fail("Replaced, and yet it runs"));
        ConstraintLayoutEngine.TextFitBinding fit = ConstraintLayoutEngine.ScheduleTextFit(text, new(), _ => settled++);
        replaced.Invalidate();
        // Scheduling and invalidating write nothing by themselves; the fit happens in later steps.
        Assert.That(text.Style.FontSize, Is.Null);
        game.Step(5);
        Assert.That((text.Style.FontSize, settled), Is.EqualTo((12f, 1)));

        // No Invalidate here: the change of the box alone starts a new fit, and 0.7 × 16 = 11.2
        // gives 11.
        Resize(full.X * 0.7f, 30);
        game.Step(5);
        Assert.That((text.Style.FontSize, settled), Is.EqualTo((11f, 2)));

        text.Text += " for this box";
        fit.Invalidate();
        // Two steps are too few to settle, so the fit is still pending when the label leaves its
        // panel. It resumes once the label is back, without another Invalidate.
        game.Step(2);
        text.Remove();
        game.Step(5);
        Assert.That(settled, Is.EqualTo(2), "Out of its panel it rests");
        root.Add(text);
        game.Step(5);
        Assert.That((text.Style.FontSize, settled), Is.EqualTo((10f, 3)));

        // After Dispose neither a wider box nor Invalidate may start a fit, so size and count
        // stay.
        fit.Dispose();
        Resize(full.X * 3, 30);
        fit.Invalidate();
        game.Step(5);
        Assert.That((text.Style.FontSize, settled), Is.EqualTo((10f, 3)));
    }

    void Resize(float width, float height)
    {
        text.Style.Width = width;
        text.Style.Height = height;
        game.Step();
    }
}
