/*
 * Checks the painted frames: a JSON sidecar is parsed into a ConstraintAssetContract, AttachFrame
 * lays the picture behind a host, and BindSlot places elements in the slots it describes. The host
 * is twice the size of the visible part, so expected places are sidecar pixels times two. A frame
 * has to be attached before slots of another contract can be bound, and ValidateRequiredSlots
 * passes only after the required ones are bound.
 */
namespace Parvel.Runtime.Tests;

/// <summary>A frame of 256 × 128 pixels with a transparent margin and a slot for a title.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class FrameTests : IDisposable
{
    const string Sidecar = """
        {"schemaVersion":1,"assetId":"plate","resourcePath":"UI/plate","renderMode":"nine-slice","sourceSizePx":{"width":256,"height":128},
        "visibleBoundsPx":{"x":16,"y":8,"width":224,"height":112},"sliceBorderPx":{"left":20,"top":20,"right":20,"bottom":20},
        "slots":[{"id":"title","boundsPx":{"x":40,"y":20,"width":64,"height":32}},
        {"id":"icon","required":false,"boundsPx":{"x":40,"y":60,"width":8,"height":8}}]}
        """;

    readonly Headless game = new();
    readonly Panel panel;
    readonly Element host = new() { Name = "host" }, title = new() { Name = "title" };
    readonly Texture texture = new(256, 128);
    /// <summary>
    /// Without a texture the description is checked by itself; the cases on faults pass one, so
    /// that its size is compared too.
    /// </summary>
    readonly ConstraintAssetContract contract = ConstraintAssetContract.ParseAndValidate(Sidecar, null);

    public FrameTests()
    {
        panel = game.Root.Add<Panel>();
        host.Style.Absolute = true;
        host.Style.Left = 100;
        host.Style.Top = 100;
        host.Style.Width = 448;
        host.Style.Height = 224;
        panel.Root.Add(host);
        host.Add(title);
    }

    public void Dispose() => game.Dispose();

    [Test]
    public void The_visible_part_covers_the_host_and_elements_lie_in_their_slots()
    {
        Element layer = ConstraintLayoutEngine.AttachFrame(host, texture!, contract);
        ConstraintLayoutEngine.BindSlot(host, title, contract, "title");
        panel.LayOut();
        // The visible part of 224 × 112 fills 448 × 224, a scale of 2. Its margin of 16 and 8 puts
        // the picture at -32 and -16, and 256 × 128 becomes 512 × 256.
        Assert.That(ConstraintLayoutEngine.CalculateFramePlacement(448, 224, contract),
            Is.EqualTo(new ConstraintFramePlacement(-32, -16, 512, 256)));
        // Slots count from the visible part, not from the edge of the picture: (40 - 16) × 2 = 48
        // and (20 - 8) × 2 = 24.
        Assert.That(ConstraintLayoutEngine.CalculateSlotRect(448, 224, contract, "title"), Is.EqualTo(new Rect(48, 24, 128, 64)));
        Assert.That((Rounded(layer.Box), Rounded(title.Box)), Is.EqualTo((new Rect(-32, -16, 512, 256), new Rect(48, 24, 128, 64))));
        // The title was added first, yet the frame must come before it among the children.
        Assert.That((host.Children[0], layer.Name), Is.EqualTo((layer, "constraint-frame-plate")));
    }

    [Test]
    public void A_host_binds_the_slots_of_one_frame_at_a_time()
    {
        ConstraintAssetContract other = ConstraintAssetContract.ParseAndValidate(Sidecar.Replace("plate", "board"), null);
        ConstraintLayoutEngine.AttachFrame(host, texture!, contract);
        // The icon is also unbound, but its slot says required false, so only the title is named.
        AssertRefused(() => ConstraintLayoutEngine.ValidateRequiredSlots(host, contract),
            "Painted host 'host' did not bind required slots for 'plate': title");
        ConstraintLayoutEngine.BindSlot(host, title, contract, "title");
        ConstraintLayoutEngine.ValidateRequiredSlots(host, contract);

        // The refusal comes from the slots already bound for plate. Attaching the other frame
        // lifts it, and the same binding then succeeds.
        AssertRefused(() => ConstraintLayoutEngine.BindSlot(host, title, other, "title"),
            "Painted host 'host' already binds slots for 'plate', not 'board'.");
        ConstraintLayoutEngine.AttachFrame(host, texture!, other);
        ConstraintLayoutEngine.BindSlot(host, title, other, "title");
        // One layer and the title: a second AttachFrame replaces the first layer instead of adding
        // to it.
        Assert.That(host.Children, Has.Count.EqualTo(2), "The first frame is gone");
    }

    /// <summary>
    /// Each case swaps one piece of the valid sidecar for another. A left border of 236 plus 20 on
    /// the right uses up all 256 pixels, while 235 leaves a centre of one, which is enough. A
    /// height of 120 still holds the visible part, 8 + 112, so only the mismatch with the texture
    /// is reported. An x of 2147483647 plus the width would overflow an int; the slot must still
    /// count as outside both areas.
    /// </summary>
    [TestCase("", "", "The PNG sidecar is empty.")]
    [TestCase("\"schemaVersion\":1", "1", "The PNG sidecar is not valid JSON.")]
    [TestCase("\"schemaVersion\":1,\"assetId\":\"plate\"", "\"schemaVersion\":2",
        "Invalid PNG sidecar for '<unknown>': schemaVersion must be 1; assetId is required")]
    [TestCase("\"height\":128", "\"height\":120", "Invalid PNG sidecar for 'plate': PNG is 256x128, sidecar says 256x120")]
    [TestCase("\"left\":20", "\"left\":236", "Invalid PNG sidecar for 'plate': sliceBorderPx must leave a positive stretchable center")]
    [TestCase("\"left\":20", "\"left\":235", null)]
    [TestCase("icon", "title", "Invalid PNG sidecar for 'plate': duplicate slot id 'title'")]
    [TestCase("\"x\":40,\"y\":20", "\"x\":8,\"y\":20", "Invalid PNG sidecar for 'plate': slot 'title' leaves visibleBoundsPx")]
    [TestCase("\"x\":40,\"y\":20", "\"x\":2147483647,\"y\":20",
        "Invalid PNG sidecar for 'plate': slot 'title' leaves the PNG canvas; slot 'title' leaves visibleBoundsPx")]
    [TestCase("nine-slice", "tiled", "Invalid PNG sidecar for 'plate': renderMode must be stretch, contain, or nine-slice")]
    public void Faulty_descriptions_are_refused_with_all_their_faults(string part, string instead, string? message)
    {
        // Replace throws on an empty search text, so the case without a part passes a blank string
        // instead.
        string json = part == "" ? " " : Sidecar.Replace(part, instead);
        if (message == null) ConstraintAssetContract.ParseAndValidate(json, texture);
        else AssertRefused(() => ConstraintAssetContract.ParseAndValidate(json, texture), message);
    }

    static void AssertRefused(Action act, string message) =>
        Assert.That(act, Throws.TypeOf<ConstraintContractException>().With.Message.EqualTo(message));

    /// <summary>
    /// Layout may miss the exact numbers by tiny fractions, and Rect equality knows no tolerance.
    /// </summary>
    static Rect Rounded(Rect box) =>
        new(MathF.Round(box.X, 2), MathF.Round(box.Y, 2), MathF.Round(box.Width, 2), MathF.Round(box.Height, 2));
}
