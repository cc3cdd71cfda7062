/*
 * Checks what ConstraintLayoutAudit.Inspect reports when a small layout is held against a plan.
 * The constructor builds a layout that meets the plan; a case then changes something in the layout
 * or in the plan, game.Step() lays it out, and the summary or the failure details are compared as
 * text. Cases write to the fields, plan included, so they depend on getting a fixture of their
 * own.
 */
namespace Parvel.Runtime.Tests;

/// <summary>A column of three items of 100 units in "list", a text in the first one, and a plan that it keeps to.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class AuditTests : IDisposable
{
    readonly Headless game = new();
    readonly Panel panel;
    readonly Element list = new() { Name = "list" };
    readonly Element[] items = [new() { Name = "a" }, new() { Name = "b" }, new() { Name = "c" }];
    readonly Label text = new() { Text = "Text", Name = "text" };
    readonly ConstraintAuditPlan plan = new()
    {
        flowContainerName = "list",
        axis = ConstraintAxis.Column,
        expectedItemCount = 3,
        containments = [new() { parentName = "a", childName = "text" }],
        sizes = [new() { elementClass = "layout-item", width = 400, height = 100 }],
        anchors =
        [
            new()
            {
                // The top of c lies two items of 100 below the top of a, hence 200. The rule sets
                // no tolerance, so the audit's own applies.
                sourceName = "c",
                sourceAnchor = ConstraintAnchor.Top,
                targetName = "a",
                targetAnchor = ConstraintAnchor.Top,
                expectedDelta = 200,
            },
        ],
    };

    public AuditTests()
    {
        panel = game.Root.Add<Panel>();
        list.Style.Width = 400;
        list.Style.Height = 300;
        panel.Root.Add(list);
        foreach (Element item in items)
        {
            // The size rule of the plan finds the items by this class, not by their names.
            item.SetClass("layout-item");
            item.Style.Height = 100;
            list.Add(item);
        }
        text.SetClass("fit-text");
        text.Style.Width = 200;
        text.Style.Height = 30;
        items[0].Add(text);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A static source has no fixture at hand. Each case therefore carries its change as a
    /// delegate, which the test applies to its own instance before the layout step.
    /// </summary>
    static IEnumerable<TestCaseData> Layouts()
    {
        yield return Layout("As planned", "PASS | 项3 重0 字0 越0 层0 几何0", _ => { });
        // b now reaches 1.2 into c, which makes one overlap. No anchor names b and its size is
        // unchanged, so the geometry count stays at 0.
        yield return Layout("An item moved down a little", "FAIL | 项3 重1 字0 越0 层0 几何0", t => t.items[1].Style.Move = new(0, 1.2f));
        // c ends at 309 in a list of 300, and its top is 209 below that of a instead of 200: one
        // fault for leaving the list, one for the anchor.
        yield return Layout("An item outside the list", "FAIL | 项3 重0 字0 越1 层0 几何1", t => t.items[2].Style.Move = new(0, 9));
        yield return Layout("A text that is too long", "FAIL | 项3 重0 字1 越0 层0 几何0",
            t =>
            {
                t.text.Text = "A text that is much longer than its box";
                t.text.Style.Wrap = false;
            });
        yield return Layout("A text that is too long, but hidden", "PASS | 项3 重0 字0 越0 层0 几何0",
            t =>
            {
                t.text.Text = "A text that is much longer than its box";
                t.text.Style.Wrap = false;
                t.text.Shown = false;
            });
        yield return Layout("A wrapping text that is too high", "FAIL | 项3 重0 字1 越0 层0 几何0",
            t => t.text.Text = "A text that is much longer than its box");
        // Moved by 250, the text of 200 ends at 450, beyond the 400 of its parent.
        yield return Layout("A child that leaves its parent", "FAIL | 项3 重0 字0 越0 层1 几何0", t => t.text.Style.Move = new(250, 0));
        yield return Layout("Two items too narrow", "FAIL | 项3 重0 字0 越0 层0 几何2",
            t => t.items[0].Style.Width = t.items[1].Style.Width = 300);
        yield return Layout("Nothing shown", "FAIL | 项3 重0 字0 越4 层0 几何5", t => t.list.Shown = false);
        yield return Layout("No container named", "FAIL | 项3 重0 字0 越1 层0 几何0", t => t.plan.flowContainerName = null);
        // The fault counts stay at 0; only the verdict shows that three items are not the two
        // expected.
        yield return Layout("Another number of items", "FAIL | 项3 重0 字0 越0 层0 几何0", t => t.plan.expectedItemCount = 2);
    }

    static TestCaseData Layout(string name, string summary, Action<AuditTests> change) => new TestCaseData(change, summary).SetName(name);

    [TestCaseSource(nameof(Layouts))]
    public void Says_what_is_wrong(Action<AuditTests> change, string summary)
    {
        change(this);
        game.Step();
        Assert.That(ConstraintLayoutAudit.Inspect(list, plan).Summary, Is.EqualTo(summary));
    }

    /// <summary>
    /// The anchor really measures 200. A tolerance of -1 gives way to the default of 0.50, so 203.5
    /// is off by too much, while a tolerance of 4 accepts the difference of 3.5. A tolerance of 0
    /// is taken as it is and asks for an exact match.
    /// </summary>
    [TestCase("c", 203.5f, -1, false, "anchor c.Top -> a.Top: actual 200.00, expected 203.50 ± 0.50")]
    [TestCase("c", 203.5f, 4, false, null)]
    [TestCase("c", 200, 0, false, null)]
    [TestCase("text", 9, -1, true, null, TestName = "A hidden one may be skipped")]
    [TestCase("text", 9, -1, false, "anchor text.Top -> a.Top: missing geometry")]
    [TestCase("x", 9, -1, true, "anchor x.Top -> a.Top: missing geometry", TestName = "A missing one may not")]
    public void Names_the_anchors_that_are_off(string source, float delta, float tolerance, bool skipWhenHidden, string? detail)
    {
        ConstraintAnchorRule rule = plan.anchors![0]!;
        rule.sourceName = source;
        rule.expectedDelta = delta;
        rule.tolerance = tolerance;
        rule.skipWhenHidden = skipWhenHidden;
        text.Shown = false;
        game.Step();
        Assert.That(ConstraintLayoutAudit.Inspect(list, plan).FailureDetails, Is.EqualTo(detail == null ? [] : new[] { detail }));
    }
}
