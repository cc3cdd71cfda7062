/*
 * Checks where sprites land on the screen, which one covers another, and that their pixels survive
 * being packed into a shared atlas. Tests place sprites through the base class's Show, change the
 * node or view, and read the frame as letters. A letter stands for an exact colour, so a pixel
 * that is even slightly blended reads as a question mark and fails.
 */
namespace Engine.Tests;

/// <summary>What sprites show, and where.</summary>
public sealed class RendererTests : SmallScreen
{
    /// <summary>
    /// The tile's pivot is its lower left corner and lies on the origin. Upright it fills the upper
    /// right quarter; each flip carries it across the pivot into the neighbouring quarter.
    /// </summary>
    [TestCase(false, false, "..rg ..bw .... ....", TestName = "Upright, its pivot in the middle")]
    [TestCase(true, false, "gr.. wb.. .... ....", TestName = "Flipped sideways about its pivot")]
    [TestCase(false, true, ".... .... ..bw ..rg", TestName = "Flipped upside down about its pivot")]
    public void Files_stand_upright_and_flip_about_the_pivot(bool flipX, bool flipY, string picture)
    {
        SpriteView view = Show(tile);
        view.FlipX = flipX;
        view.FlipY = flipY;
        Assert.That(Seen(), Is.EqualTo(picture));
    }

    [Test]
    public void Turned_to_the_left_and_tinted()
    {
        SpriteView view = Show(tile);
        view.Node.Angle = 90;
        view.Color = red;
        // Red leaves only red and white pixels visible. The quarter turn takes the red one's
        // middle from (0.5, 1.5) to (-1.5, 0.5) and the white one's from (1.5, 0.5) to (-0.5,
        // 1.5).
        Assert.That(Seen(), Is.EqualTo(".r.. r... .... ...."));
    }

    // The first one is red and comes before the green one.
    [TestCase(1, 9f, 0, -9f, "r", TestName = "A higher order covers whatever is nearer")]
    [TestCase(0, -1f, 0, 1f, "r", TestName = "Of the same order, the nearer one covers")]
    [TestCase(0, 1f, 0, 1f, "g", TestName = "Of the same order and distance, the younger one covers")]
    public void Views_cover_each_other(int order, float z, int otherOrder, float otherZ, string seen)
    {
        Show(Dot(red), order, z);
        Show(Dot(green), otherOrder, otherZ);
        Assert.That(Seen(), Does.StartWith(".... .." + seen));
    }

    [Test]
    public void Parents_count_through_their_place_only()
    {
        Node near = new("near", game.Root) { Position = new Vector3(0, 0, -5) };
        Show(Dot(red), z: -1);
        new Node("view", near) { Position = new Vector3(0, 0, 5) }.Add<SpriteView>().Sprite = Dot(green);
        Assert.That(Seen(), Does.StartWith(".... ..r"), "-1 is nearer than 5 - 5");
    }

    [Test]
    public void The_camera_knows_where_things_are_seen()
    {
        Scene.Camera.Position = new Vector3(100, 50, -10);
        // 8 units on 4 pixels make 2 units a pixel. The lower left of the screen is (96, 46), so
        // (98, 52) becomes ((98 - 96) / 2, (52 - 46) / 2) = (1, 3). The z of 3 passes through
        // unchanged, whatever the camera's own z.
        Scene.Camera.Size = 4;
        SpriteView view = Show(Dot(red));
        view.Node.Position = new Vector3(98, 52, 3);
        view.Node.Scale = new Vector2(2);
        Assert.That(Seen(), Is.EqualTo(".r.. .... .... ...."), "a pixel shows two units now");
        Assert.That(Scene.Camera.ToScreen(view.Node.Position), Is.EqualTo(new Vector3(1, 3, 3)));
        Assert.That(Scene.Camera.ToWorld(new Vector3(1, 3, 3)), Is.EqualTo(view.Node.Position));
    }

    [Test]
    public void Neighbours_in_an_atlas_do_not_shine_through()
    {
        // One green dot is added before the red one and one after, to have neighbours on either
        // side in the atlas. Order -1 keeps them beneath the red, so green could only come from
        // sampling past red's edge.
        Show(Dot(green), order: -1);
        SpriteView large = Show(Dot(red));
        large.Node.Position = new Vector3(-2, -2, 0);
        large.Node.Scale = new Vector2(4);
        Show(Dot(green), order: -1);
        Assert.That(Seen(), Is.EqualTo("rrrr rrrr rrrr rrrr"));
    }

    [Test]
    public void Pictures_stay_when_the_atlas_grows()
    {
        Color[] colors = [red, green, blue];
        for (int i = 0; i < 4; i++)
        {
            Texture texture = new(1500, 1500);
            texture.Write([.. Enumerable.Repeat(i < 3 ? colors[i] : Color.White, 1500 * 1500)]);
            Show(new Sprite(texture, new Rect(0, 0, 1500, 1500), default, perUnit: 1500)).Node.Position = new Vector3(i - 2, 0, 0);
            // This frame brings the first picture into the atlas before the larger ones arrive, so
            // it must survive the growth.
            if (i == 0) game.Step();
        }
        Assert.That(Seen(), Is.EqualTo(".... rgbw .... ...."));
    }

    [Test]
    public void Pictures_change_with_their_texture()
    {
        Sprite dot = Dot(red);
        Show(dot);
        // The old colour has to be drawn once, or the test would not show that a later write
        // replaces it.
        game.Step();
        dot.Texture.Write([green]);
        Assert.That(Seen(), Does.StartWith(".... ..g"));
    }

    [Test]
    public void A_file_comes_back_for_whatever_shows_it_next()
    {
        Show(tile);
        Panel panel = game.Root.Add<Panel>();
        panel.Root.Add(new Element { Pin = Pin.Part(0, 0, 0.5f, 0.5f), Style = { Sprite = tile } });
        Assert.That(Seen(), Is.EqualTo("..rg ..bw rg.. bw.."));

        // After a frame has been drawn, the same texture is asked for again: by a sprite cut from
        // its white pixel, by another element and by Read. All of them must still find its pixels.
        Show(new Sprite(tile.Texture, new Rect(1, 0, 1, 1), default, perUnit: 1)).Node.Position = new Vector3(0, -1, 0);
        panel.Root.Add(new Element { Pin = Pin.Part(0, 0.5f, 0.5f, 1), Style = { Sprite = tile } });
        Assert.That(Seen(), Is.EqualTo("rgrg bwbw rgw. bw.."));
        Assert.That(tile.Texture.Read().AsSpan(0, 4).ToArray(), Is.EqualTo(new byte[] { 0, 0, 255, 255 }));
    }
}
