/*
 * Checks custom painting and borders by reading pixels from captured frames. The constructor makes
 * the panel's reference size equal to the screen's, so one unit is one pixel until a test changes
 * it, and puts a canvas of 60 by 60 at (20, 20) on white. Tests give the canvas a Paint callback,
 * step the game so that it runs, and read the picture with At. Coordinates inside Paint are the
 * canvas's own, so 20 must be added to find them on screen.
 */
namespace Engine.Tests;

[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class PainterTests : IDisposable
{
    readonly Headless game = new(100, 100);
    readonly Panel panel;
    readonly Element canvas = new() { Pin = Pin.FromTop(20, 20, 60, 60) };

    public PainterTests()
    {
        panel = game.Root.Add<Panel>();
        panel.Reference = new(100, 100);
        panel.Root.Style.Fill = Color.White;
        panel.Root.Add(canvas);
    }

    public void Dispose() => game.Dispose();

    [Test]
    public void Shapes_are_filled_by_the_rule_that_was_asked_for()
    {
        canvas.Paint = pen =>
        {
            AddSquare(pen, 0, 20);
            // Both squares wind the same way, so the inner one is a hole only under the even-odd
            // rule.
            AddSquare(pen, 5, 10);
            pen.Fill(evenOdd: true);

            // Starts a new path; otherwise the earlier squares would be filled again, without
            // their hole.
            pen.Begin();
            AddSquare(pen, 30, 20);
            AddSquare(pen, 35, 10);
            pen.Fill();

            pen.Begin();
            // Lies above the canvas, at 10 on the screen, so it shows that painting is not cut to
            // the box.
            pen.MoveTo(new(0, -10));
            pen.LineTo(new(60, -10));
            pen.Color = new Color(1, 0, 0);
            pen.Width = 6;
            pen.Stroke();
        };
        game.Step();
        Assert.Multiple(() =>
        {
            Assert.That(At(22, 22), Is.EqualTo("black"), "ring");
            Assert.That(At(30, 30), Is.EqualTo("white"), "hole");
            Assert.That(At(60, 60), Is.EqualTo("black"), "no hole without even-odd");
            Assert.That(At(50, 10), Is.EqualTo("red"), "outside the box");
        });
    }

    [Test]
    public void A_painter_runs_only_when_it_must()
    {
        int runs = 0;
        // The numbers are running totals, so 1 after a step that changes the look means that Paint
        // was not called again.
        canvas.Paint = _ => runs++;
        (string, Action, int)[] steps =
        [
            ("first shown", () => { }, 1),
            ("nothing new", () => { }, 1),
            ("moved, turned, coloured", () =>
            {
                canvas.Style.Move = new(3, 4);
                canvas.Style.Turn = 30;
                canvas.Style.Fill = Color.Black;
            }, 1),
            ("asked to", canvas.Repaint, 2),
            ("resized", () => canvas.Pin!.Size *= 2, 3),
        ];
        foreach ((string what, Action change, int expected) in steps)
        {
            change();
            game.Step(10);
            game.Capture();
            Assert.That(runs, Is.EqualTo(expected), what);
        }
    }

    [Test]
    public void Shapes_grow_with_the_panel()
    {
        // One unit now covers two pixels: the canvas starts at 40 and the square of 20 ends at 40
        // + 2 * 20 = 80.
        panel.Reference = new(50, 50);
        canvas.Paint = pen =>
        {
            AddSquare(pen, 0, 20);
            pen.Fill();
        };
        game.Step();
        Assert.That((At(42, 42), At(78, 78), At(82, 82)), Is.EqualTo(("black", "black", "white")));
    }

    [Test]
    public void A_shape_without_end_does_no_harm()
    {
        canvas.Paint = pen =>
        {
            AddSquare(pen, 0, 1e9f);
            pen.Fill();
        };
        game.Step();
        // The square would cover this point, but one this large is expected to leave the picture
        // untouched.
        Assert.That(At(50, 50), Is.EqualTo("white"));
    }

    [TestCase(8, 0)]
    [TestCase(0, 3)]
    public void A_border_shows_on_no_side_that_lacks_it(float radius, float turn)
    {
        canvas.Style.Border = new(Bottom: 4);
        canvas.Style.BorderColor = Color.Black;
        canvas.Style.Radius = radius;
        canvas.Style.Turn = turn;
        // Eight offsets from 0 to 0.875 put the edges at different places between pixels, where a
        // missing side could leave a faint trace.
        for (float x = 0; x < 1; x += 0.125f)
        {
            canvas.Style.Move = new(x, x);
            game.Step();
            byte[] rgba = Texture.Decode(game.Capture())!.Read();
            // Rows count from the bottom, so i / 100 > 35 means less than 64 from the top. The
            // bottom border lies near 76 to 80 and stays out of that range even when turned; any
            // pixel there that is not fully white is a stain.
            int[] stained = [.. Enumerable.Range(0, 100 * 100).Where(i => rgba[4 * i] < 255 && i / 100 > 35)];
            Assert.That(stained.Select(i => $"{i % 100},{99 - i / 100}"), Is.Empty, $"at {x}");
        }
    }

    static void AddSquare(Painter pen, float at, float side)
    {
        pen.MoveTo(new(at, at));
        pen.LineTo(new(at + side, at));
        pen.LineTo(new(at + side, at + side));
        pen.LineTo(new(at, at + side));
        pen.Close();
    }

    /// <summary>From the top left.</summary>
    string At(int x, int y)
    {
        byte[] rgba = Texture.Decode(game.Capture())!.Read();
        // The picture's first row is the bottom one, so y is turned over; four bytes make a pixel.
        int at = ((99 - y) * 100 + x) * 4;
        // Red and green are enough to tell these three colours apart; anything else returns its
        // numbers, which then show in the failure.
        return (rgba[at], rgba[at + 1]) switch
        {
            ( > 250, > 250) => "white",
            ( > 250, < 5) => "red",
            ( < 5, < 5) => "black",
            var other => $"{other}",
        };
    }
}
