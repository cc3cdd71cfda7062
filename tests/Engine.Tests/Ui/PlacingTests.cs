/*
 * Checks the rectangles a panel computes for its elements, both from pins and from style lengths.
 * Each case gets its own headless game with one panel, builds a small tree under the panel's root
 * and compares the result with numbers worked out by hand. Bounds count y downwards from the top,
 * while anchors and offsets of a pin count it upwards from the bottom. Pinned elements are asked
 * right after they are added; for the others LayOut runs first.
 */
namespace Engine.Tests;

/// <summary>Where elements lie, in a panel of 1080 × 1920 units.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class PlacingTests : IDisposable
{
    readonly Headless game = new();
    readonly Panel panel;

    public PlacingTests() => panel = game.Root.Add<Panel>();

    public void Dispose() => game.Dispose();

    [Test]
    public void Pinned_elements_know_their_place_at_once()
    {
        Element world = Add(panel.Root, new Pin { Min = new(0, 0.42f), Max = Vector2.One });
        // Equal anchors make Size the whole size, with the middle of the block on the anchor: 0.28
        // × 1080 - 125 = 177.4 across and 0.48 × 1113.6 - 95 = 439.5 down.
        Element block = Add(world, new Pin { Min = new(0.28f, 0.52f), Max = new(0.28f, 0.52f), Size = new(250, 190) });
        Element level = Add(block, new Pin { Min = new(0.5f, 1), Max = new(0.5f, 1), At = new(0, 34), Size = new(140, 44) });
        Element drawer = Add(panel.Root, new Pin { Max = new(1, 0.42f), Min = default });
        Element rows = Add(drawer, new Pin { Min = default, Max = Vector2.One, Low = new(0, 12), High = new(0, -142) });
        Element row = Add(rows, new Pin { Min = new(0, 0.755f), Max = Vector2.One, Low = new(16, 3), High = new(-16, -3) });
        Element avatar = Add(row, new Pin { Min = new(0, 0.5f), Max = new(0, 0.5f), At = new(72, 0), Size = new(104, 104) });
        // The anchors span no width and the insets take 8 away from that; the width stops at 0
        // instead of becoming -8.
        Element bar = Add(avatar, new Pin { Min = default, Max = new(0, 1), Low = new(4, 4), High = new(-4, -4) });
        // Pivot y 1 hangs the strip by its top edge, 124 below the top. Size.X adds to the
        // anchored width, so 0 means the full 1080.
        Pin strip = new() { Min = new(0, 1), Max = Vector2.One, Pivot = new(0.5f, 1), At = new(0, -124), Size = new(0, 56) };
        Element era = Add(panel.Root, strip);

        AssertRect(world.Bounds, 0, 0, 1080, 1113.6f);
        AssertRect(block.Bounds, 177.4f, 439.5f, 250, 190);
        AssertRect(level.Bounds, 232.4f, 383.5f, 140, 44);
        AssertRect(row.Bounds, 16, 1258.6f, 1048, 153.8f);
        AssertRect(avatar.Bounds, 36, 1283.5f, 104, 104);
        AssertRect(bar.Bounds, 40, 1287.5f, 0, 96);
        AssertRect(era.Bounds, 0, 124, 1080, 56);
        drawer.Pin!.At.Y = -636.4f;
        AssertRect(drawer.Bounds, 0, 1750, 1080, 806.4f);
    }

    [Test]
    public void Others_are_placed_by_lengths()
    {
        Element stretched = new(), cornered = new(), framed = new();
        stretched.Style.Left = 0;
        stretched.Style.Right = 0;
        stretched.Style.Top = Length.Percent(38);
        stretched.Style.Height = 328;
        cornered.Style.Right = 10;
        cornered.Style.Bottom = 20;
        cornered.Style.Width = Length.Percent(25);
        cornered.Style.Height = 50;
        stretched.Style.Absolute = cornered.Style.Absolute = framed.Style.Absolute = true;
        panel.Root.Add(stretched);
        panel.Root.Add(cornered);
        // Lengths of a child count inside the border: 1080 - 5 = 1075 wide, and 729.6 + 328 - 8 -
        // 100 = 949.6 for the top.
        stretched.Style.Border = new Insets(5, 0, 0, 8);
        framed.Style.Right = 0;
        framed.Style.Bottom = 0;
        framed.Style.Width = Length.Percent(100);
        framed.Style.Height = 100;
        stretched.Add(framed);
        panel.LayOut();

        AssertRect(stretched.Bounds, 0, 729.6f, 1080, 328);
        AssertRect(cornered.Bounds, 800, 1850, 270, 50);
        AssertRect(framed.Bounds, 5, 949.6f, 1075, 100);
    }

    [Test]
    public void Motion_takes_children_along_and_stays_out_of_the_layout()
    {
        Element tray = Add(panel.Root, Pin.FromTop(0, 1000, 1000, 400));
        Element slot = Add(tray, Pin.FromTop(500, 0, 258.490234f, 100));
        tray.Style.Scale = new Vector2(0.8f);
        // The bottom middle stays fixed at y 1400, so the slot's top goes from 1000 to 1400 - 0.8
        // × 400 = 1080. Box keeps its unscaled place within the tray.
        tray.Style.Origin = new Vector2(0.5f, 1);
        AssertRect(slot.Bounds, 500, 1080, 206.79f, 80);
        AssertRect(slot.Box, 500, 0, 258.49f, 100);

        // A quarter turn clockwise about the top left corner.
        tray.Style.Scale = null;
        // The slot's x turns into y, and its height reaches to the left: x from -100 to 0, y from
        // 1500 on. The move then adds 600 and 10.
        tray.Style.Turn = 90;
        tray.Style.Origin = Vector2.Zero;
        tray.Style.Move = new Vector2(600, 10);
        AssertRect(slot.Bounds, 500, 1510, 100, 258.49f);
        Assert.That(Vector2.Distance(slot.ToLocal(slot.Bounds.Center), slot.Box.Size / 2), Is.LessThan(0.001f));
    }

    [Test]
    public void Whoever_is_shown_again_hears_of_its_box_in_the_same_frame()
    {
        string heard = "";
        Element page = Add(panel.Root, Pin.FromTop(0, 0, 500, 500));
        Element text = Add(page, Pin.FromTop(0, 0, 100, 20));
        text.Resized += (old, now) => heard += $"{old.Width} to {now.Width}; ";
        game.Step(2);
        text.Pin!.Size.X = 200;
        game.Step(2);
        // Hiding reports nothing but makes the next report start from 0, hence the last entry is
        // not "200 to 200" or missing.
        page.Shown = false;
        game.Step();
        page.Shown = true;
        game.Step();
        Assert.That(heard, Is.EqualTo("0 to 100; 100 to 200; 0 to 200; "));
    }

    /// <summary>
    /// Match 0 scales by width, 1 by height. Between them the ratios are blended geometrically:
    /// 4320 / 1080 = 4 and 1920 / 1920 = 1 give 2 at 0.5, so the panel measures 2160 × 960.
    /// </summary>
    [TestCase(1440, 2560, 0, 1080, 1920)]
    [TestCase(2160, 1920, 0, 1080, 960)]
    [TestCase(2160, 1920, 1, 2160, 1920)]
    [TestCase(4320, 1920, 0.5f, 2160, 960)]
    public void The_panel_fits_the_screen(int width, int height, float match, float panelWidth, float panelHeight)
    {
        panel.Match = match;
        game.Resize(width, height);
        game.Step();
        Assert.That(Vector2.Distance(panel.Size, new(panelWidth, panelHeight)), Is.LessThan(0.01f));
        Assert.That(Vector2.Distance(panel.FromScreen(default), new(0, panelHeight)), Is.LessThan(0.01f));
    }

    static Element Add(Element parent, Pin pin)
    {
        Element element = new() { Pin = pin };
        parent.Add(element);
        return element;
    }

    static void AssertRect(Rect now, float x, float y, float width, float height)
    {
        bool same = Vector4.Distance(new(now.X, now.Y, now.Width, now.Height), new(x, y, width, height)) < 0.1f;
        Assert.That(same, $"{now} instead of {x}, {y}, {width}, {height}");
    }
}
