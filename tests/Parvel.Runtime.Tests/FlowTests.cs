/*
 * Checks how ConstraintLayoutEngine writes a row or column flow into the styles of a container and
 * its items. The constructor makes the items direct children, which the engine demands. Most tests
 * read the styles straight after the call and need no panel; the one on shared room lays out a
 * real panel, because boxes exist only after layout.
 */
namespace Parvel.Runtime.Tests;

[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class FlowTests
{
    readonly Element container = new() { Name = "bar" };
    readonly Element[] items = [new() { Name = "a" }, new() { Name = "b" }, new() { Name = "c" }];

    public FlowTests() => container.Add(items);

    [Test]
    public void A_flow_takes_back_the_sizes_it_wrote_and_leaves_those_of_others()
    {
        // This height is the test's own. The second flow must leave it alone, though it clears the
        // width and minimum that the first flow wrote.
        items[0].Style.Height = 30;
        ConstraintFlowSpec spec = new() { itemWidth = 120, minItemWidth = 80, gap = 5 };
        ConstraintLayoutEngine.ApplyFlow(container, items, spec);
        Assert.That(Sizes(items[0]), Is.EqualTo("width 120, height 30, at least 80, grows 0, then 5"));

        spec.itemSizing = ConstraintItemSizing.Equal;
        spec.minItemWidth = 0;
        spec.axis = ConstraintAxis.Column;
        ConstraintLayoutEngine.ApplyFlow(container, items, spec);
        Assert.That(Sizes(items[0]), Is.EqualTo("width , height 30, at least , grows 1, then 0"));
        // In a column the gap moves from the right margin to the bottom one, and the last item
        // gets none.
        Assert.That(string.Join(' ', items.Select(item => item.Style.Margin!.Value.Bottom)), Is.EqualTo("5 5 0"));
    }

    [Test]
    public void Weights_share_the_room()
    {
        using Headless game = new();
        Panel panel = game.Root.Add<Panel>();
        panel.Root.Add(container);
        ConstraintLayoutEngine.ApplyWeightedFlow(container, items, [1, 2, 1], new ConstraintFlowSpec { gap = 40, paddingLeft = 200 });
        panel.LayOut();
        // The last item ends at 1080. Less the padding of 200 and two gaps of 40, 800 remain for
        // four parts of weight, so 200 for each part.
        Assert.That(string.Join(' ', items.Select(item => $"{item.Box.X}+{item.Box.Width}")), Is.EqualTo("200+200 440+400 880+200"));
    }

    [Test]
    public void A_weight_of_nothing_stops_the_flow_where_it_stands()
    {
        Assert.That(() => ConstraintLayoutEngine.ApplyWeightedFlow(container, items, [1, 0, 1], new()),
            Throws.TypeOf<ArgumentOutOfRangeException>().With.Message.StartsWith("Flow weights must be positive."));
        // Weights are checked item by item while the flow is written: the first item already has
        // its share when the second is refused.
        Assert.That(items.Select(item => item.Style.Grow), Is.EqualTo(new float?[] { 1, null, null }));
    }

    [Test]
    public void What_is_wrong_with_the_items_is_said_before_anything_changes()
    {
        // The stranger has no parent, so it fails the check for direct children.
        Element stranger = new() { Name = "x" };
        (Element?[] Items, float Gap, float[] Weights, string Message)[] bad =
        [
            (items, -1, [1, 1, 1], "gap"),
            (items, 0, [1, 1], "Every flow item needs exactly one weight."),
            ([items[0], null], 0, [1, 1], "Flow items cannot contain null."),
            ([stranger, items[0]], 0, [1, 1], "Flow item 'x' must be a direct child of container 'bar'."),
            ([items[0], items[0]], 0, [1, 1], "Flow item 'a' appears more than once."),
        ];
        foreach ((Element?[] list, float gap, float[] weights, string message) in bad)
            Assert.That(() => ConstraintLayoutEngine.ApplyWeightedFlow(container, list!, weights, new() { gap = gap }),
                Throws.Exception.With.Message.Contains(message));
        // The rows share one container and its items, so a style written by any refused call would
        // still show here.
        Assert.That((container.Style.Row, items[0].Style.Grow), Is.EqualTo(((bool?)null, (float?)null)));
    }

    /// <summary>
    /// A size that is not set prints as nothing. The margin must be set, or reading its value
    /// throws, so call this only after a flow was applied.
    /// </summary>
    static string Sizes(Element item) =>
        $"width {item.Style.Width?.Value}, height {item.Style.Height?.Value}, at least {item.Style.MinWidth?.Value}, "
        + $"grows {item.Style.Grow}, then {item.Style.Margin!.Value.Right}";
}
