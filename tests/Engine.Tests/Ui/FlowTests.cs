/*
 * Checks the layout of rows and columns by comparing boxes with places worked out by hand. Tests
 * build elements with Add, which styles an element before hanging it in, then call panel.LayOut
 * and read Box, whose place is relative to the parent. Rows supplies named cases to
 * Children_share_a_row, written as "x+width" for each child. The last test steps whole frames
 * instead, to see that a layout at rest stays still.
 */
namespace Engine.Tests;

/// <summary>How children share their parent's room, in a panel of 1080 × 1920 units.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class FlowTests : IDisposable
{
    readonly Headless game = new();
    readonly Panel panel;

    public FlowTests() => panel = game.Root.Add<Panel>();

    public void Dispose() => game.Dispose();

    static IEnumerable<TestCaseData> Rows()
    {
        // The fixed ones take 105 of 1080; the other 975 are split 1 to 2 into 325 and 650.
        yield return Row("Fixed sizes stay, growing ones take the rest", "0+100 100+325 425+650 1075+5",
            s =>
            {
                s.Width = 100;
                s.Shrink = 0;
            }, s => s.Grow = 1, s => s.Grow = 2, s => s.Width = 5);
        // Together they want 2300. The first may not shrink, so the second gives up the whole
        // 1220.
        yield return Row("What is missing comes from those that shrink", "0+300 300+780",
            s =>
            {
                s.Width = 300;
                s.Shrink = 0;
            }, s => s.Width = 2000);
        // A basis of 0 outranks the width of 500 that Flex also sets, so 1080 is split 1 : 2 : 1.
        yield return Row("Shares of a basis", "0+270 270+540 810+270", s => Flex(s, 1), s => Flex(s, 2), s => Flex(s, 1));
        // Margins come off first: (1080 - 10 - 20) / 2 = 525, and the second child starts at 10 +
        // 525 + 20 = 555.
        yield return Row("Margins keep neighbours apart", "10+525 555+525",
            s =>
            {
                s.Grow = 1;
                s.Margin = new Insets(10, 0, 20, 0);
            }, s => s.Grow = 1);
        // Even shares would be 360. The limits fix the first at 700 and the second at 100, which
        // leaves 280 for the third.
        yield return Row("Who meets a limit leaves the rest to the others", "0+700 700+100 800+280",
            s =>
            {
                s.Grow = 1;
                s.MinWidth = 700;
            }, s =>
            {
                s.Grow = 1;
                s.MaxWidth = 100;
            }, s => s.Grow = 1);
        // The hidden child has an empty box. The absolute one keeps its width of 50 but does not
        // push the last child from 0.
        yield return Row("Hidden and absolute ones take no room", "0+0 0+50 0+100",
            s =>
            {
                s.Width = 100;
                s.Shown = false;
            }, s =>
            {
                s.Width = 50;
                s.Absolute = true;
            }, s => s.Width = 100);
        yield return Row("Percentages", "0+540 540+108", s => s.Width = Length.Percent(50), s => s.Width = Length.Percent(10));
    }

    static void Flex(Style style, float share)
    {
        style.Basis = 0;
        style.Grow = share;
        style.Width = 500;
    }

    static TestCaseData Row(string name, string places, params Action<Style>[] children) =>
        new TestCaseData(children, places).SetName(name);

    [TestCaseSource(nameof(Rows))]
    public void Children_share_a_row(Action<Style>[] children, string places)
    {
        Element row = Add(panel.Root, s => s.Row = true);
        foreach (Action<Style> style in children) Add(row, style);
        panel.LayOut();
        Assert.That(string.Join(' ', row.Children.Select(child => $"{child.Box.X}+{child.Box.Width}")), Is.EqualTo(places));
    }

    [Test]
    public void Pinned_children_take_no_room_until_they_lose_their_pin()
    {
        Element row = Add(panel.Root, s => s.Row = true);
        Element[] children = [Add(row, s => s.Grow = 1), Add(row, s => s.Grow = 1), Add(row, s => s.Grow = 1)];
        string Places()
        {
            panel.LayOut();
            return string.Join(' ', children.Select(child => $"{child.Box.X}+{child.Box.Width}"));
        }

        // Insets of 7 from the left and 5 all round place the pinned two, so the third has the
        // full 1080 to itself.
        children[0].Pin = Pin.FromTop(7, 0, 50, 10);
        children[1].Pin = Pin.Whole(5);
        Assert.That(Places(), Is.EqualTo("7+50 5+1070 0+1080"));
        // Without its pin the child grows again and shares the row with the third, 540 each; the
        // second stays pinned.
        children[0].Pin = null;
        Assert.That(Places(), Is.EqualTo("0+540 5+1070 540+540"));
    }

    /// <summary>
    /// Two children of 100 leave 880 free. Around gives each child a quarter, 220, on both sides,
    /// so the second starts at 220 + 100 + 440 = 760. Evenly makes three equal gaps of 293.3, so
    /// the second starts at 686.7, written as 687.
    /// </summary>
    [TestCase(Along.Start, "0 100")]
    [TestCase(Along.Center, "440 540")]
    [TestCase(Along.End, "880 980")]
    [TestCase(Along.Between, "0 980")]
    [TestCase(Along.Around, "220 760")]
    [TestCase(Along.Evenly, "293 687")]
    public void Free_room_lies_where_the_row_says(Along along, string places)
    {
        Element row = Add(panel.Root, s =>
        {
            s.Row = true;
            s.Along = along;
        });
        for (int i = 0; i < 2; i++) Add(row, s => s.Width = 100);
        panel.LayOut();
        Assert.That(string.Join(' ', row.Children.Select(child => $"{child.Box.X:0}")), Is.EqualTo(places));
    }

    /// <summary>
    /// The child's left padding of 100 is its only width unless it is stretched. Centred it starts
    /// at (1080 - 100) / 2 = 490.
    /// </summary>
    [TestCase(Across.Start, 0, 100)]
    [TestCase(Across.Center, 490, 100)]
    [TestCase(Across.End, 980, 100)]
    [TestCase(Across.Stretch, 0, 1080)]
    public void Columns_align_their_children(Across across, float x, float width)
    {
        panel.Root.Style.Across = across;
        Element child = Add(panel.Root, s => s.Padding = new Insets(100, 0, 0, 0));
        panel.LayOut();
        Assert.That((child.Box.X, child.Box.Width), Is.EqualTo((x, width)));
    }

    [Test]
    public void A_plate_hugs_its_name_until_that_must_break()
    {
        Element plate = Add(panel.Root, s =>
        {
            s.Absolute = true;
            s.Right = 36;
            s.MaxWidth = 870;
            s.Padding = new Insets(24, 8, 24, 8);
        });
        Label name = new() { Text = "Gaius" };
        name.Style.FontSize = 40;
        name.Style.MinHeight = 86;
        plate.Add(name);
        panel.LayOut();
        // With no width of its own, the plate is as wide as its text plus 24 of padding on either
        // side.
        Assert.That(plate.Box.Width, Is.EqualTo(48 + name.Measure("Gaius").X).Within(0.01f));
        // The right edge is 1080 - 36 = 1044, and the height is the label's minimum of 86 plus 8
        // above and below.
        Assert.That((plate.Box.Right, plate.Box.Height, name.Box.X), Is.EqualTo((1044f, 102f, 24f)));

        name.Text = "Gaius Julius Caesar, conqueror of Gaul, dictator and reformer of the calendar";
        panel.LayOut();
        // MaxWidth stops the plate at 870, so the longer text wraps into two lines and the label
        // grows past its minimum height.
        Assert.That((plate.Box.Width, name.Box.Height), Is.EqualTo((870f, 2 * name.Measure("Gaius").Y)));
    }

    [Test]
    public void A_long_text_breaks_instead_of_pushing_the_icon_away()
    {
        Element strip = Add(panel.Root, s =>
        {
            s.Absolute = true;
            s.Bottom = 28;
            s.Width = 470;
            s.Row = true;
            s.Across = Across.Center;
        });
        Element icon = Add(strip, s =>
        {
            s.Width = 48;
            s.Height = 48;
            s.Shrink = 0;
        });
        Label label = new() { Text = string.Join(' ', Enumerable.Repeat("word", 60)) };
        label.Style.Grow = 1;
        strip.Add(label);
        panel.LayOut();
        // The icon may not shrink, so the label gets 470 - 48 = 422 however long its text is.
        Assert.That((icon.Box.Width, label.Box.X, label.Box.Width), Is.EqualTo((48f, 48f, 422f)).Within(0.01f));
        // The strip takes its height from the label, which must be measured at the width it really
        // gets, not at its unbroken one.
        Assert.That(strip.Box.Height, Is.EqualTo(label.Measure(label.Text, 422).Y));
        Assert.That((strip.Box.Bottom, icon.Box.Center.Y), Is.EqualTo((1892f, strip.Box.Height / 2)));
    }

    [Test]
    public void A_share_of_an_automatic_size_is_automatic()
    {
        // Half of a height that itself depends on the content cannot be resolved, so share falls
        // back to its child's 80, and the list becomes 80 + 2 * 10 = 100. The absolute cover adds
        // nothing to that height, but its own percentages then apply to the finished box, padding
        // included.
        Element list = Add(panel.Root, s => s.Padding = 10);
        Element share = Add(list, s => s.Height = Length.Percent(50));
        Add(share, s => s.Height = 80);
        Element cover = Add(list, s =>
        {
            s.Absolute = true;
            s.Width = Length.Percent(100);
            s.Height = Length.Percent(100);
        });
        panel.LayOut();
        Assert.That((list.Box.Height, share.Box.Height, cover.Box), Is.EqualTo((100f, 80f, new Rect(0, 0, 1080, 100))));
        list.Style.Height = Length.Percent(50);
        panel.LayOut();
        // Now the list is 1920 / 2 = 960 high; without its padding 940 remain, and half of that is
        // 470.
        Assert.That(share.Box.Height, Is.EqualTo(470));
    }

    [Test]
    public void Equal_styles_give_equal_boxes_and_a_still_frame_allocates_nothing()
    {
        int heard = 0;
        for (int i = 0; i < 30; i++)
        {
            Element row = Add(panel.Root, s =>
            {
                s.Row = true;
                s.Padding = 0.7f;
                // Thirty rows of 3.1 percent make 93 percent, so they fit without shrinking.
                s.Height = Length.Percent(3.1f);
            });
            for (int k = 1; k < 5; k++)
            {
                Label label = new() { Text = "罗马 Rome " + i * k };
                label.Style.Grow = k / 3f;
                label.Style.FontSize = 17.3f;
                label.Style.Margin = k * 0.1f;
                label.Resized += (_, _) => heard++;
                row.Add(label);
            }
        }
        game.Step(100);
        // 30 rows of 4 labels, each resized once. With such fractional sizes, a result that
        // wavered between frames would raise the count.
        Assert.That(heard, Is.EqualTo(120));
        // Measured after the first 100 frames, so the work of the first layout is not counted.
        Assert.That(Allocated.By(() => game.Step(100)), Is.Zero);
    }

    static Element Add(Element parent, Action<Style> style)
    {
        Element element = new();
        style(element.Style);
        parent.Add(element);
        return element;
    }
}
