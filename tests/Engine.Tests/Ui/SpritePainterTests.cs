/*
 * Draws a sprite six pixels wide into a box of 30 and compares the colours that come out, written
 * as text. The constructor builds the screen, the clip and the box; the test then sets the sprite,
 * applies the style change of its case and takes one step before the capture. NUnit gets only the
 * names of the cases, and the test looks up the rest by name, so a name must occur once.
 */
namespace Engine.Tests;

/// <summary>How a picture fills a box that is 30 wide. It has six columns of pixels: red, two green, two blue, yellow.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class SpritePainterTests : IDisposable
{
    const string Columns = "RGGBBY";

    static readonly (string Name, Action<Style> Look, string Expected)[] cases =
    [
        ("stretched", _ => { }, "R5 G10 B10 Y5"),
        ("sliced", style =>
        {
            // The outer columns are drawn twice as large, 2 pixels each, and the four inner ones
            // share the remaining 26.
            style.Slice = 1;
            style.SliceScale = 2;
        }, "R2 G13 B13 Y2"),
        ("tiled, the last one cut", style =>
        {
            // The inner columns repeat every 8 pixels: three tiles fill 24 of the 26, and the
            // fourth shows 2 pixels of green.
            style.Slice = 1;
            style.SliceScale = 2;
            style.SliceTiled = true;
        }, "R2 G4 B4 G4 B4 G4 B4 G2 Y2"),
        ("tiled, too large", style =>
        {
            style.Slice = new Insets(1, 0, 1, 0);
            // Two edges of 20 do not fit into 30, so each gets 15 and the middle vanishes.
            style.SliceScale = 20;
            style.SliceTiled = true;
        }, "R15 Y15"),
        ("window", style => style.Window = new Rect(1 / 6f, 0, 0.5f, 1), "G20 B10"),
        ("mirrored", style => style.Window = new Rect(1, 0, -1, 1), "Y5 B10 G10 R5"),
        ("repeated", style => style.Window = new Rect(0, 0, 2.5f, 1), "R2 G4 B4 Y2 R2 G4 B4 Y2 R2 G4"),
        ("partly shown", style => style.Amount = 0.5f, "R5 G10 .15"),
        ("under a border wider than the box", style =>
        {
            style.Border = 20;
            style.BorderColor = new Color(1, 0, 0);
        }, "R30"),
        ("turned in a clip", style =>
        {
            // At double size the picture reaches from -15 to 45. Turned round, blue covers -5 to
            // 15 and green 15 to 35, of which the clip leaves 15 each.
            style.Turn = 180;
            style.Origin = new Vector2(0.5f);
            style.Scale = new Vector2(2);
        }, "B15 G15"),
    ];

    readonly Headless game = new(40, 10);
    readonly Element box = new() { Pin = Pin.FromTop(0, 0, 30, 10) };

    public SpritePainterTests()
    {
        Panel panel = game.Root.Add<Panel>();
        panel.Reference = new(40, 10);
        Element clip = new() { Pin = Pin.FromTop(0, 0, 30, 10) };
        clip.Style.Clip = true;
        panel.Root.Add(clip);
        clip.Add(box);
    }

    public void Dispose() => game.Dispose();

    [TestCaseSource(nameof(Names))]
    public void A_picture_fills_its_box(string name)
    {
        // Smoothing would blend neighbouring columns, and a blended pixel is read as '?'.
        Texture texture = new(Columns.Length, 3) { Smooth = false };
        texture.Write([.. Enumerable.Range(0, 18).Select(i => ColorOf(Columns[i % 6]))]);
        box.Style.Sprite = texture;
        (_, Action<Style> look, string expected) = cases.Single(c => c.Name == name);
        look(box.Style);
        game.Step();
        Assert.That(MiddleRow(), Is.EqualTo(expected));
    }

    static IEnumerable<string> Names => cases.Select(c => c.Name);

    static Color ColorOf(char letter) => letter switch { 'R' => new(1, 0, 0), 'G' => new(0, 1, 0), 'B' => new(0, 0, 1), _ => new(1, 1, 0) };

    /// <summary>Each colour with its width.</summary>
    string MiddleRow()
    {
        byte[] rgba = Texture.Decode(game.Capture())!.Read();
        string row = "";
        for (int x = 0; x < 30; x++)
        {
            // Row 5 of a capture that is 40 pixels wide, with four bytes to a pixel.
            int at = (5 * 40 + x) * 4;
            row += (rgba[at], rgba[at + 1], rgba[at + 2]) switch
            {
                (255, 0, 0) => 'R',
                (0, 255, 0) => 'G',
                (0, 0, 255) => 'B',
                (255, 255, 0) => 'Y',
                (0, 0, 0) => '.',
                _ => '?',
            };
        }
        return string.Join(' ', System.Text.RegularExpressions.Regex.Matches(row, @"(.)\1*").Select(run => $"{run.Value[0]}{run.Length}"));
    }
}
