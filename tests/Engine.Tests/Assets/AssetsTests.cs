/*
 * Builds a small asset folder before each test, opens Assets on it and checks how a path and a
 * kind lead to a text, picture, sprite or font. Start hooks Note to the log, so a test can compare
 * the warnings as well as the result. Assets is shared by the whole test run, so End points it
 * back at Folders.Assets before the folder goes. The expected descriptions follow from the
 * sprites.json texts that Start writes: whoever changes one must change the other.
 */
namespace Engine.Tests;

/// <summary>Looking things up by path, over a small folder of its own.</summary>
public class AssetsTests
{
    readonly List<string> lines = [];
    string folder = "";

    [SetUp]
    public void Start()
    {
        folder = Directory.CreateTempSubdirectory().FullName;
        string root = Path.Combine(folder, "assets");
        Directory.CreateDirectory(Path.Combine(root, "Art", "Deep"));
        // This lies beside the opened folder, not in it, so that the path "../outside" has
        // something to hit if climbing out ever worked.
        File.WriteAllText(Path.Combine(folder, "outside.txt"), "outside");
        File.WriteAllText(Path.Combine(root, "Art", "wall.txt"), "text");
        File.WriteAllText(Path.Combine(root, "Art", "broken.png"), "no picture");
        // "wall" exists as text and as picture, so only the kind asked for can tell them apart.
        string[] pictures = ["wall", "Wand", "sheet", "Deep/other", "Deep/odd"];
        foreach (string name in pictures) SavePicture(Path.Combine(root, "Art", name + ".png"));
        // The entry "" holds for each picture of this folder that says nothing else: "Wand" has no
        // entry and still gets 4 per unit and repeats. It does not reach into Deep, where "other"
        // comes out with 128 per unit.
        File.WriteAllText(Path.Combine(root, "Art", "sprites.json"), """
            {
                "": { "perUnit": 4, "repeat": true },
                "wall": { "pivot": [0.25, 0], "border": [1, 2, 3, 4], "sharp": true },
                "sheet": {
                    "cuts": [
                        { "name": "b", "x": 4, "y": 0, "w": 4, "h": 2, "pivot": [0, 1] },
                        { "name": "a", "x": 0, "y": 2, "w": 2, "h": 2 }
                    ]
                }
            }
            """);
        // In a picture 8 pixels wide, "outside" would reach from 4 to 9, and "held" has half a
        // pivot. Only "good" can be cut.
        File.WriteAllText(Path.Combine(root, "Art", "Deep", "sprites.json"), """
            {
                "odd": { "border": [1] },
                "other": {
                    "cuts": [
                        { "name": "outside", "x": 4, "y": 0, "w": 5, "h": 2 },
                        { "name": "held", "w": 2, "h": 2, "pivot": [1] },
                        { "name": "good", "w": 2, "h": 2 }
                    ]
                }
            }
            """);
        File.WriteAllText(Path.Combine(root, "Art", "one.font.json"), """{ "same": "Art/two" }""");
        File.WriteAllText(Path.Combine(root, "Art", "two.font.json"), """{ "same": "Art/one" }""");
        // Listening begins before the folder is opened, so that a warning from the opening itself
        // would be caught too.
        lines.Clear();
        Log.Written += Note;
        Assets.Open(root);
    }

    [TearDown]
    public void End()
    {
        Log.Written -= Note;
        Assets.Open(Folders.Assets);
        Directory.Delete(folder, true);
    }

    void Note(LogLevel level, string line) => lines.Add($"{level}: {line}");

    [Test]
    public void Without_our_fonts_the_systems_serve()
    {
        Font font = Font.Default;
        Assert.That(Font.Default, Is.SameAs(font));
        Assert.DoesNotThrow(() => TextRun.Of("Vessark 文", new TextShape(font, 20)));
        Assert.That(lines, Has.One.Contains("Fonts/Default is missing"));
    }

    /// <summary>
    /// Each picture has the same bytes, 8 × 4 pixels, which is where the sizes and pivots in the
    /// expected texts come from.
    /// </summary>
    static void SavePicture(string file) => File.WriteAllBytes(file, Convert.FromBase64String(
        "iVBORw0KGgoAAAANSUhEUgAAAAgAAAAECAIAAAA8r+mnAAAAEUlEQVR42mP4z8CAFTFQTwIAWl4f4Q122OMAAAAASUVORK5CYII="));

    [Test]
    public void The_kind_chooses_the_file()
    {
        Assert.That(Assets.Load<string>("Art/wall"), Is.EqualTo("text"));
        Assert.That(Assets.Load<Texture>("Art/wall"), Is.Not.Null.And.SameAs(Assets.Load<Sprite>("Art/wall")!.Texture));
        Assert.That(Assets.Load<Sprite>("Art/wall"), Is.SameAs(Assets.Load<Sprite>("Art/wall")));
    }

    /// <summary>
    /// The wrong capitals matter on disks that ignore case: there the file would open, yet the
    /// lookup must miss as it does elsewhere.
    /// </summary>
    [TestCase("Art/none")]
    [TestCase("art/wall")]
    [TestCase("Art/Wall")]
    [TestCase("Art/wall.txt")]
    [TestCase("../outside")]
    [TestCase("Art/../Art/wall")]
    [TestCase("/Art/wall")]
    [TestCase("")]
    public void A_miss_is_silent(string path)
    {
        Assert.That((Assets.Load<string>(path), Assets.Load<Sprite>(path)), Is.EqualTo(((string?)null, (Sprite?)null)));
        Assert.That(lines, Is.Empty);
    }

    [Test]
    public void What_is_needed_in_vain_is_told_once()
    {
        // Three rounds over two bad paths must leave two warnings, not six.
        for (int i = 0; i < 3; i++)
        {
            Assert.That(Assets.Need<Font>("Art/wall"), Is.Null);
            Assert.That(Assets.Need<Texture>("Art/broken"), Is.Null);
        }

        // The same path failed as a font just before; that must not spoil it for another kind.
        Assert.That(Assets.Need<string>("Art/wall"), Is.EqualTo("text"));
        Assert.That(lines, Is.EqualTo([
            "Warning: Art/wall is missing: nothing of that name ends with .ttf or .otf or .font.json",
            "Warning: Art/broken.png cannot be used: it is damaged, too large, or not what its ending says"]));
    }

    [Test]
    public void A_broken_file_counts_as_missing_and_says_so_once()
    {
        for (int i = 0; i < 3; i++) Assert.That(Assets.Load<Sprite>("Art/broken"), Is.Null);
        // The texture comes from the same file as the sprite, so asking for it adds no second
        // warning.
        Assert.That(Assets.Load<Texture>("Art/broken"), Is.Null);
        Assert.That(lines, Has.Count.EqualTo(1).And.All.StartsWith("Warning: Art/broken.png"));
    }

    [Test]
    public void A_sprite_with_a_bad_note_says_so()
    {
        Assert.That(Assets.Load<Sprite>("Art/Deep/odd"), Is.Null);
        Assert.That(lines, Is.EqualTo(["Warning: Art/Deep/odd.png cannot be used: a border has 4 numbers, not 1"]));
    }

    [Test]
    public void A_bad_cut_costs_no_other_one()
    {
        Assert.That(Assets.All<Sprite>("Art/Deep/other").Select(sprite => sprite.Name), Is.EqualTo(["good"]));
        Assert.That(lines, Has.Count.EqualTo(2));
        Assert.That(lines[0], Does.StartWith("Warning: The sprite \"outside\" cannot be cut from \"other\": "));
        Assert.That(lines[1], Is.EqualTo("Warning: The sprite \"held\" cannot be cut from \"other\": a pivot has 2 numbers, not 1"));
    }

    /// <summary>
    /// Loading "one" asks for "two", which asks for "one" again. The inner failure is told first,
    /// so the warning about "two" precedes the one about "one".
    /// </summary>
    [Test]
    public void Fonts_that_stand_for_each_other_are_none()
    {
        Assert.That(Assets.Load<Font>("Art/one"), Is.Null);
        Assert.That(lines, Is.EqualTo([
            "Warning: Art/two.font.json cannot be used: there is no other font \"Art/one\"",
            "Warning: Art/one.font.json cannot be used: there is no other font \"Art/two\""]));
    }

    /// <summary>
    /// That would be 325 million pixels, or 1.3 GB at four bytes each, from a file of less than a
    /// hundred bytes.
    /// </summary>
    [Test]
    public void A_small_file_cannot_claim_a_gigabyte()
    {
        // 5,000 × 65,000 pixels.
        File.WriteAllBytes(Path.Combine(folder, "assets", "Art", "huge.png"), Convert.FromBase64String(
            "iVBORw0KGgoAAAANSUhEUgAAE4gAAP3oCAYAAAAG81XbAAAAC0lEQVR4nGNggAIAAAkAAftSuKkAAAAASUVORK5CYII="));
        Assert.That(Assets.Load<Texture>("Art/huge"), Is.Null);
        Assert.That(lines, Has.Count.EqualTo(1).And.All.Contains("too large"));
    }

    /// <summary>
    /// Pivots are noted as shares of the size and come out in pixels: 0.25 of 8 is 2 for "wall",
    /// and without a note the middle, 4,2, is taken.
    /// </summary>
    [TestCase("Art/wall", "wall 0,0 8x4 held at 2,0, 4 per unit, border 1 2 3 4, sharp repeated")]
    [TestCase("Art/Wand", "Wand 0,0 8x4 held at 4,2, 4 per unit, border 0 0 0 0, smooth repeated")]
    [TestCase("Art/Deep/other", "other 0,0 8x4 held at 4,2, 128 per unit, border 0 0 0 0, smooth")]
    public void Notes_beside_the_pictures_tell_how_to_hold_them(string path, string expected) =>
        Assert.That(Describe(Assets.Load<Sprite>(path)!), Is.EqualTo(expected));

    [Test]
    public void Lists_are_in_the_order_of_their_names()
    {
        // Capitals sort before small letters, so "Wand" precedes "sheet". The broken picture is
        // left out, and so are those in Deep.
        Assert.That(Assets.All<Sprite>("Art").Select(sprite => sprite.Name), Is.EqualTo(["Wand", "sheet", "wall"]));
        // The notes name "b" first, but the list is sorted. The pivot 0,1 of a cut of 4 × 2 lies
        // at 0,2, measured from the cut's own corner.
        Assert.That(Assets.All<Sprite>("Art/sheet").Select(Describe), Is.EqualTo([
            "a 0,2 2x2 held at 1,1, 4 per unit, border 0 0 0 0, smooth repeated",
            "b 4,0 4x2 held at 0,2, 4 per unit, border 0 0 0 0, smooth repeated"]));
        // The beginning of a folder's name is not a folder.
        Assert.That(Assets.All<Sprite>("Art/Dee"), Is.Empty);
        Assert.That(Assets.All<string>("Art/Deep"), Has.Count.EqualTo(1), "the notes");
    }

    static string Describe(Sprite s) =>
        $"{s.Name} {s.Pixels.X},{s.Pixels.Y} {s.Pixels.Width}x{s.Pixels.Height} held at {s.Pivot.X},{s.Pivot.Y}, {s.PerUnit} per unit, "
        + $"border {s.Border.Left} {s.Border.Top} {s.Border.Right} {s.Border.Bottom}, "
        + (s.Texture.Smooth ? "smooth" : "sharp") + (s.Texture.Repeat ? " repeated" : "");
}
