/*
 * Checks the element tree apart from layout and painting: words, delayed routines, inherited text
 * size, searching, parenthood, and the events for entering and leaving a panel. Each test case has
 * its own game with one panel and hangs elements below that panel's root, except where a test
 * wants them outside. Several tests change the tree while it is being walked, so they guard the
 * walks against elements that vanish on the way.
 */
namespace Engine.Tests;

[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class ElementTests : IDisposable
{
    readonly Headless game = new();
    readonly Element root;

    public ElementTests() => root = game.Root.Add<Panel>().Root;

    public void Dispose() => game.Dispose();

    [Test]
    public void Everything_asks_for_its_words_in_another_language()
    {
        string language = "en";
        Label title = new() { Words = () => $"title {language}" };
        Element list = new() { Children = [new Label { Words = () => $"first {language}" }, new Label { Text = "12" }] };
        // Stands between title and list and destroys itself during the walk; "first la" shows that
        // the sibling after it is still reached.
        Passing passing = new();
        Element page = new() { Children = [title, passing, list] };
        Assert.That(title.Text, Is.EqualTo("title en"));

        language = "la";
        page.Reword();
        // "12" was set as plain Text, so rewording leaves it alone.
        Assert.That(string.Join(", ", page.All<Label>().Select(label => label.Text)), Is.EqualTo("title la, first la, 12"));
    }

    /// <summary>Leaves instead of changing its words.</summary>
    sealed class Passing : Element
    {
        public override void Reword() => Destroy();
    }

    [Test]
    public void Later_never_runs_inside_the_call_and_rests_outside_the_panel()
    {
        string done = "";
        Element page = new();
        root.Add(page);
        // The inner call is made while routines are running, so b has to wait for the next frame.
        page.Later(() => { done += "a"; page.Later(() => done += "b"); });
        // Asked to repeat, but it throws: it must not stop the others, and the single line in
        // game.Lines at the end shows that it is reported once, not once a frame.
        page.Later(() => throw new InvalidOperationException("oops"), every: 0.001f);
        page.Later(() => done += "c", seconds: 0.1f);
        Routine often = page.Later(() => done += ".", every: 0.001f);
        Assert.That(done, Is.Empty);
        game.Step();
        Assert.That(done, Is.EqualTo("a."));
        game.Step();
        Assert.That(done, Is.EqualTo("a..b"));

        page.Remove();
        game.Step(60);
        Assert.That(done, Is.EqualTo("a..b"));
        root.Add(page);
        game.Step();
        // Routines run in the order they were asked for, so c comes before the dot. The 60 frames
        // outside the panel are not made up for: there is one dot, not sixty.
        Assert.That(done, Is.EqualTo("a..bc."));
        often.Stop();
        game.Step();
        Assert.That((done, game.Lines.Count), Is.EqualTo(("a..bc.", 1)));
    }

    [Test]
    public void Texts_are_measured_with_what_they_inherit()
    {
        Button button = new();
        Label label = new();
        root.Add(button);
        button.Add(label);
        button.Style.FontSize = 20;
        // Measured without a frame in between, so the size must come from the button's style at
        // the moment of the call.
        Vector2 small = label.Measure("AAAA");
        button.Style.FontSize = 40;
        Assert.That(label.Measure("AAAA").X / small.X, Is.EqualTo(2).Within(1).Percent);
    }

    [Test]
    public void Find_looks_below_parents_first()
    {
        Element outer = new() { Name = "x" };
        Label inner = new() { Name = "x" };
        Button twin = new() { Name = "x" };
        root.Add(outer);
        outer.Add(inner);
        root.Add(twin);
        twin.SetClass("main");
        // The walk visits outer, then inner, then twin. The first Element named x is therefore
        // outer, the first Label is inner, and outer has no Button below it because twin is its
        // sibling.
        Assert.That((root.Find<Element>("x"), root.Find<Label>("x"), outer.Find<Button>("x")), Is.EqualTo((outer, inner, (Button?)null)));
        Assert.That(root.Find<Element>(cls: "main"), Is.EqualTo(twin));
        Assert.That(root.All<Element>(), Is.EqualTo(new Element[] { outer, inner, twin }));
    }

    [Test]
    public void Children_belong_to_whom_they_were_added_though_they_hang_in_its_content()
    {
        Scroll list = new();
        Element row = new(), frame = new();
        root.Add(list);
        list.Add(row);
        // Add puts a row into the scrolled Content, while AddBehind puts the frame directly into
        // the list, before the viewport.
        list.AddBehind(frame);
        Assert.That((row.Parent, row.Holder, frame.Parent, list.Viewport.Parent), Is.EqualTo((list, list.Content, list, list)));
        Assert.That((list.Content.Children[0], list.Children[0]), Is.EqualTo((row, frame)));
        list.Clear();
        // Clear takes out what was added but must leave the viewport, or the list could hold
        // nothing afterwards.
        Assert.That((row.Parent, list.Viewport.Parent), Is.EqualTo(((Element?)null, list)));
    }

    [Test]
    public void Children_may_destroy_themselves_and_others_when_they_leave()
    {
        string heard = "";
        Element page = new(), first = new(), second = new(), third = new();
        page.Add(first, second, third);
        root.Add(page);
        // Destroying itself changes the children while they are being told to leave; second must
        // still hear it, exactly once.
        first.Detached += first.Destroy;
        second.Detached += () => heard += "second left";
        page.Remove();
        Assert.That(heard, Is.EqualTo("second left"));

        root.Add(page);
        // Now one child destroys another while the same parent is being cleared.
        third.Detached += second.Destroy;
        page.Clear();
        Assert.That(page.Children, Is.Empty);
    }

    [Test]
    public void Whole_subtrees_hear_when_they_come_into_a_panel_and_leave_it()
    {
        string heard = "";
        Element page = new();
        Label text = new();
        page.Add(text);
        text.Attached += () => heard += "+";
        // The steps build on each other: each starts from the tree the last one left, so their
        // order matters. Moving text from page to root stays within one panel and is silent. The
        // last step adds text again first, hence "+-".
        text.Detached += () => heard += "-";
        (string Change, Action Do, string Heard)[] steps =
        [
            ("added", () => root.Add(page), "+"),
            ("moved within the panel", () => root.Add(text), ""),
            ("panel off", () => root.Panel!.Enabled = false, "-"),
            ("panel on", () => root.Panel!.Enabled = true, "+"),
            ("removed", text.Remove, "-"),
            ("destroyed", () => { root.Add(text); root.Panel!.Destroy(); }, "+-"),
        ];
        foreach ((string change, Action act, string expected) in steps)
        {
            heard = "";
            act();
            Assert.That(heard, Is.EqualTo(expected), change);
        }
    }
}
