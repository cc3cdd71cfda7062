/*
 * Checks which of two overlapping sprites is seen, by order, by distance and by age. Open makes a
 * new off-screen game for each test and Close disposes of it. A test places one-pixel sprites
 * through Show, then At draws a frame and reads a single pixel back.
 */
namespace Engine.Tests;

/// <summary>What the board's views show, drawn off screen and looked at pixel by pixel.</summary>
public class BoardTests
{
    static readonly Color red = new(1, 0, 0), green = new(0, 1, 0), blue = new(0, 0, 1), black = Color.Black;

    /// <summary>9 × 16 pixels for 9 × 16 units, the origin in the middle pixel.</summary>
    Headless game = null!;

    [SetUp]
    public void Open()
    {
        game = new Headless(9, 17, graphics: true);
        // Size is half the height in units: 2 × 8.5 = 17 units on 17 rows, so a unit is one pixel.
        Scene.Camera.Size = 8.5f;
    }

    [TearDown]
    public void Close() => game.Dispose();

    [TestCase(1, 0f, 0, -9f, TestName = "a higher order lies over a nearer one")]
    [TestCase(0, -1f, 0, 1f, TestName = "of the same order, the nearer one lies on top")]
    public void TheFirstCovers(int order, float z, int otherOrder, float otherZ)
    {
        Show(red, order, z);
        Show(green, otherOrder, otherZ);
        Assert.That(At(0, 0), Is.EqualTo(red));
    }

    [Test]
    public void TheYoungerOneCoversWhateverItsParent()
    {
        var parent = new Node("near", game.Root) { Position = new Vector3(0, 0, -5) };
        Show(red, 0, 0);
        // Green's own z of 5 and the parent's -5 add up to 0, level with red, so age decides.
        Show(green, 0, 5).Node.Parent = parent;
        Assert.That(At(0, 0), Is.EqualTo(green));
    }

    SpriteView Show(Color color, int order, float z)
    {
        var texture = new Texture(1, 1);
        texture.Write([color]);
        var view = new Node("dot", game.Root) { Position = new Vector3(0, 0, z) }.Add<SpriteView>();
        (view.Sprite, view.Order) = (new Sprite(texture, new Rect(0, 0, 1, 1), new Vector2(0.5f), perUnit: 1), order);
        return view;
    }

    Color At(int x, int y)
    {
        game.Step();
        byte[] pixels = Texture.Decode(game.Picture())!.Read();
        // The rows come bottom first, so (0, 0) is row 8, column 4: (8 × 9 + 4) × 4 = 304.
        int first = ((y + 8) * 9 + x + 4) * 4;
        return new Color(pixels[first] / 255f, pixels[first + 1] / 255f, pixels[first + 2] / 255f);
    }
}
