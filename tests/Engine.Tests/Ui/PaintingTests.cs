/*
 * Compares whole captured pictures to check that repainting only what changed, or keeping a part
 * as a picture, shows the same as painting everything. The constructor fills a panel of 150 units
 * on a screen of 200 pixels with translucent discs and a clipped card that holds a picture and a
 * title. Tests change that scene, step the game and compare captures; PaintedAnew supplies the
 * picture to compare with. Further tests cover allocations and the fading of button tints.
 */
namespace Engine.Tests;

/// <summary>What panels show, on a small screen full of things that overlap, shine through each other and end between pixels.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class PaintingTests : IDisposable
{
    /// <summary>How many frames at rest it takes until kept pictures are painted for their new place.</summary>
    const int FramesToRest = 10;

    readonly Headless game = new(200, 200, graphics: true);
    readonly Panel panel;
    readonly Texture texture = new(8, 8);
    readonly Element card;
    readonly Label title;

    public PaintingTests()
    {
        panel = game.Root.Add<Panel>();
        panel.Reference = new(150, 150);
        for (int i = 0; i < 12; i++)
        {
            // The remainder is taken before the sum, so discs scatter from 10.3 to 120.3 across
            // and 5.1 to 105.1 down. Disc 5, for example, lands at 48.5 + 10.3 = 58.8 and 39.5 +
            // 5.1 = 44.6, over the card.
            float x = 10.3f + i * 31.7f % 110, y = 5.1f + i * 47.9f % 100;
            Element disc = Add(panel.Root, new Element { Name = "disc" + i }, x, y, 40.5f, 31.2f);
            disc.Style.Fill = new Color(i / 12f, 0.5f, 1 - i / 12f, 0.6f);
            disc.Style.Radius = i % 3 * 8;
            disc.Style.Turn = i % 4 * 20;
        }
        card = Add(panel.Root, new Element(), 20.2f, 30.7f, 99.9f, 70);
        card.Style.Fill = new Color(0, 0, 0, 0.3f);
        card.Style.Border = 3;
        card.Style.BorderColor = Color.White;
        card.Style.Clip = true;
        // Reaches to 50 + 70 = 120 in a card 99.9 wide, so switching the clip off has something to
        // reveal.
        Element picture = Add(card, new Element(), 50, 20, 70, 33.3f);
        picture.Style.Sprite = texture;
        picture.Style.SpriteTint = new Color(1, 0.5f, 0);
        Write(0.4f);
        title = Add(card, new Label { Text = "Title" }, 4, 4, 60, 20);
        title.Style.TextColor = Color.White;
        title.Style.Outline = 3;
        title.Style.OutlineColor = Color.Black;
        game.Step(2);
    }

    public void Dispose() => game.Dispose();

    [Test]
    public void What_changed_is_repainted_and_looks_as_if_everything_was([Values] bool kept)
    {
        card.Kept = kept;
        game.Step();
        // This disc overlaps the card, so changes in their order can be seen.
        Element disc = panel.Root.Find<Element>("disc5")!;
        (string, Action)[] changes =
        [
            ("text", () => title.Text = "A longer title"),
            ("colour", () => disc.Style.Fill = Color.White),
            ("inherited text size", () => card.Style.FontSize = 22.5f),
            ("place", () => disc.Pin!.At += new Vector2(13.3f, 7.7f)),
            ("motion of a whole card", () =>
            {
                card.Style.Turn = 7;
                card.Style.Scale = new Vector2(1.1f, 0.9f);
            }),
            ("opacity of a whole card", () => card.Style.Opacity = 0.5f),
            ("pixels of a texture", () => Write(0.9f)),
            ("order", disc.ToFront),
            ("order, the other way", () => panel.Root.AddBehind(disc)),
            ("clip", () => card.Style.Clip = false),
            ("hidden", () => card.Shown = false),
            ("shown", () => card.Shown = true),
            ("another parent", () => card.Add(disc)),
            ("destroyed", title.Destroy),
            ("removed", card.Remove),
        ];
        foreach ((string what, Action change) in changes)
        {
            byte[] before = game.Capture();
            change();
            game.Step(FramesToRest);
            byte[] repainted = game.Capture();
            // Guards the next check, which would pass without proving anything if the change could
            // not be seen.
            Assert.That(repainted, Is.Not.EqualTo(before), what + ": nothing to see");
            Assert.That(repainted, Is.EqualTo(PaintedAnew()), what);
        }
    }

    [Test]
    public void A_kept_part_looks_like_any_other()
    {
        byte[] plain = Texture.Decode(game.Capture())!.Read();
        card.Kept = true;
        // An empty element without a size is kept too, and must not disturb the picture.
        panel.Root.Add(new Element { Kept = true });
        game.Step();
        byte[] kept = Texture.Decode(game.Capture())!.Read();
        // Compared channel by channel on decoded pixels, since painting by way of a kept picture
        // may round differently.
        Assert.That(plain.Zip(kept, (a, b) => Math.Abs(a - b)).Max(), Is.LessThanOrEqualTo(2), "rounded once more, nothing else");
    }

    [Test]
    public void Text_that_sticks_out_of_its_padding_is_not_cut()
    {
        Label text = Add(panel.Root, new Label { Text = "longer than its box" }, 50, 0, 30, 20);
        text.Style.Wrap = false;
        text.Style.TextColor = Color.White;
        game.Step();
        byte[] plain = game.Capture();
        // The box grows to 80, but a left padding of 50 leaves the text the same room from 50 to
        // 80. The unwrapped text is wider than those 30 units, so a cut at the padding would
        // change the picture.
        text.Pin = Pin.FromTop(0, 0, 80, 20);
        text.Style.Padding = new Insets(50, 0, 0, 0);
        game.Step();
        Assert.That(game.Capture(), Is.EqualTo(plain));
    }

    [Test]
    public void Frames_allocate_nothing_whether_things_move_or_not()
    {
        card.Kept = true;
        card.Paint = pen => pen.Stroke();
        for (int i = 0; i < 300; i++) Add(panel.Root, new Button { Text = "No. " + i, Tints = new Tints() }, i % 15 * 10, i / 15 * 7, 9, 6);
        // Two unmeasured rounds come first, so buffers and caches that fill up once do not count.
        RunFrames();
        RunFrames();
        Assert.That(Allocated.By(RunFrames), Is.Zero);

        void RunFrames()
        {
            // The card rests for the first 101 frames and then moves in the others, so both states
            // are measured. A step of 3 units is 3 * 200 / 150 = 4 pixels.
            for (int i = 0; i < 200; i++)
            {
                // By whole pixels: otherwise the card is painted once more when it rests.
                if (i > 100) card.Pin!.At.X = 50 + i % 50 * 3;
                game.Step();
            }
        }
    }

    [Test]
    public void Tints_fade_in_and_out_with_the_pointer()
    {
        // Covers the whole panel in white, so the first byte of the picture, a corner pixel's red,
        // is the tint's brightness.
        Button button = Add(panel.Root, new Button(), 0, 0, 150, 150);
        button.Tints = new Tints(Normal: 0.5f, Hover: 0.7f, Pressed: 0.3f, Disabled: 0.1f, Fade: 0.1f);
        button.Style.Fill = Color.White;
        (string, Action, float)[] steps =
        [
            ("at rest", () => { }, 0.5f),
            ("hovered", () => game.Move(new Vector2(50, 50)), 0.7f),
            ("pressed", () => game.Press(new Vector2(50, 50)), 0.3f),
            ("released", () => game.Release(), 0.7f),
            ("disabled", () => button.Enabled = false, 0.1f),
        ];
        foreach ((string what, Action change, float brightness) in steps)
        {
            change();
            // Long enough for the fade of 0.1 seconds to finish before the brightness is read.
            game.Step(12);
            Assert.That(Texture.Decode(game.Capture())!.Read()[0] / 255f, Is.EqualTo(brightness).Within(0.01f), what);
        }
        button.Enabled = true;
        game.Step(3);
        // The pointer never left, so the tint heads from 0.1 for 0.7, and half way is 0.1 + 0.6 /
        // 2 = 0.4.
        Assert.That(Texture.Decode(game.Capture())!.Read()[0] / 255f, Is.EqualTo(0.4f).Within(0.05f), "half way back to hovered");
    }

    /// <summary>Another size throws away what the panel has kept.</summary>
    byte[] PaintedAnew()
    {
        game.Resize(201, 200);
        // The other size needs a frame of its own before the old one returns; captures must be 200
        // wide again to be comparable.
        game.Step();
        game.Resize(200, 200);
        game.Step();
        return game.Capture();
    }

    void Write(float brightness)
    {
        Color[] pixels = new Color[64];
        // Only red depends on the brightness, and the picture's tint lets red through in full, so
        // a new value shows. Alpha rises from 0 to 7/8 along each row of eight.
        for (int i = 0; i < 64; i++) pixels[i] = new Color(brightness, i / 64f, 1, i % 8 / 8f);
        texture.Write(pixels);
    }

    static T Add<T>(Element parent, T element, float x, float y, float width, float height) where T : Element
    {
        element.Pin = Pin.FromTop(x, y, width, height);
        parent.Add(element);
        return element;
    }
}
