/*
 * Covers what is drawn by other means than a plain sprite: meshes drawn once, shaped sprites, tile
 * maps, texts, and textures used as a target. Most tests build a small scene with Show, Square or
 * a component and compare Seen with the expected letters. Seen runs a frame each time it is
 * called, so two calls in a row show two successive frames. The others look at the atlas, at
 * memory use and at refused input.
 */
namespace Engine.Tests;

/// <summary>Pictures that are more than one sprite: meshes, tiles, texts, and textures that are drawn into.</summary>
public sealed class MeshTests : SmallScreen
{
    [Test]
    public void What_is_drawn_into_a_texture_stands_as_upright_as_a_file()
    {
        Texture drawn = new(2, 2);
        // The square is as large as the target rectangle, 2 × 2, so each pixel of the tile lands
        // on one pixel of the texture.
        drawn.Draw(new Rect(0, 0, 2, 2), Square(2), new Material(Shader.Default) { Texture = tile.Texture });
        Assert.That(drawn.Read(), Is.EqualTo(tile.Texture.Read()));
        Show(new Sprite(drawn, new Rect(0, 0, 2, 2), default, perUnit: 1));
        Assert.That(Seen(), Is.EqualTo("..rg ..bw .... ...."));
    }

    [Test]
    public void Drawn_once_it_lies_over_views_and_is_gone_in_the_next_frame()
    {
        Show(Dot(green));
        // The request holds for the next frame only, which is why the first Seen finds red and the
        // second finds green again.
        Draw.Many(Square(1), new Material(Shader.Default) { Texture = Dot(red).Texture }, [Matrix4x4.Identity], [], []);
        Assert.That(Seen(), Does.StartWith(".... ..r."));
        Assert.That(Seen(), Does.StartWith(".... ..g."));
    }

    [Test]
    public void Many_at_once_have_places_and_colours_of_their_own()
    {
        Draw.Many(Square(1), new Material(Shader.Default) { Texture = Dot(Color.White).Texture },
            [Matrix4x4.CreateTranslation(-2, 1, 0), Matrix4x4.CreateScale(2) * Matrix4x4.CreateTranslation(0, -2, 0)],
            [new(1, 0, 0, 1), new(0, 1, 0, 1)], []);
        Assert.That(Seen(), Is.EqualTo("r... .... ..gg ..gg"));
    }

    [Test]
    public void A_sprite_shows_as_much_as_its_shape_covers()
    {
        // Points are shares of the sprite's size. These span the lower half, so only the blue and
        // white row is left.
        tile.Shape = new SpriteShape([new(0, 0), new(1, 0), new(0, 0.5f), new(1, 0.5f)], [0, 1, 2, 2, 1, 3]);
        SpriteView view = Show(tile);
        Assert.That(Seen(), Is.EqualTo(".... ..bw .... ...."));
        view.FlipX = true;
        Assert.That(Seen(), Is.EqualTo(".... wb.. .... ...."));
    }

    [Test]
    public void Equal_shapes_cover_each_other_in_their_order()
    {
        Sprite dot = Dot(Color.White);
        // At x = 0 the earlier view is nearer, at x = 1 the later one. Drawing in the order of
        // creation would get the first pair wrong.
        dot.Shape = new SpriteShape([new(0, 0), new(1, 0), new(0, 1), new(1, 1)], [0, 1, 2, 2, 1, 3]);
        (Color Color, float X, float Z)[] views = [(red, 0, -3), (green, 0, -2), (blue, 1, -1), (green, 1, -2)];
        foreach ((Color color, float x, float z) in views)
        {
            SpriteView view = Show(dot, z: z);
            view.Color = color;
            view.Node.Position = new Vector3(x, 0, z);
        }
        Assert.That(Seen(), Is.EqualTo(".... ..rg .... ...."));
    }

    [Test]
    public void Tiles_follow_their_cells_tints_and_pictures()
    {
        TileMap map = game.Root.Add<TileMap>();
        Sprite dot = Dot(Color.White);
        // A cell puts the sprite's pivot on its own middle, so a pivot of 0.5 makes the tile fill
        // the cell exactly.
        Tile one = new(new Sprite(dot.Texture, dot.Pixels, new Vector2(0.5f), perUnit: 1), Color.White);
        map[-2, 1] = map[0, 0] = map[1, -2] = one;
        // The tint belongs to the cell: the same tile stays white in the two other cells.
        map.Tint(0, 0, red);
        // The cells reach from -2 to 1 both ways, which makes 4 columns and 4 rows.
        Assert.That(map.Used, Is.EqualTo(new Rect(-2, -2, 4, 4)));
        Assert.That(Seen(), Is.EqualTo("w... ..r. .... ...w"));
        map[1, -2] = null;
        dot.Texture.Write([green]);
        Assert.That(Seen(), Is.EqualTo("g... .... .... ...."), "the red tint leaves nothing of green");
        map.Clear();
        Assert.That(Seen(), Is.EqualTo(".... .... .... ...."));
    }

    [Test]
    public void Tiles_vanish_with_their_texture()
    {
        game.Root.Add<TileMap>()[0, 0] = new Tile(tile, Color.White);
        Assert.That(Seen(), Does.Not.StartWith(".... ...."));
        tile.Texture.Destroy();
        Assert.That(Seen(), Is.EqualTo(".... .... .... ...."));
    }

    [Test]
    public void Texts_have_their_middle_on_the_node()
    {
        game.Resize(40, 40);
        TextView view = new Node("text", game.Root) { Position = new Vector3(0.5f, -0.5f, 0) }.Add<TextView>();
        view.Text = "HHH";
        view.Height = 1;
        game.Step(2);
        byte[] pixels = Texture.Decode(game.Capture())!.Read();
        int[] lit = [.. Enumerable.Range(0, 1600).Where(i => pixels[i * 4] > 127)];
        // 40 pixels show 4 units, 10 each. The node at (0.5, -0.5) is thus at ((0.5 + 2) × 10,
        // (-0.5 + 2) × 10) = (25, 15), counted from the lower left. Adding 0.5 takes the middle of
        // each lit pixel.
        Assert.That((lit.Average(i => i % 40 + 0.5), lit.Average(i => i / 40 + 0.5)), Is.EqualTo((25, 15)).Within(0.6));
    }

    [Test]
    public void Destroyed_sprites_leave_their_place_to_others()
    {
        SpriteView view = Show(Dot(red));
        game.Step();
        // A sprite has its slot once it has been drawn, so the place is read after a step and
        // before the sprite is destroyed.
        AtlasPage.Place first = view.Sprite!.Slot!.Place;
        Show(Dot(green));
        game.Step();
        view.Sprite.Destroy();
        view.Sprite = Dot(blue);
        Assert.That(Seen(), Does.StartWith(".... ..g."));
        Assert.That(view.Sprite.Slot!.Place, Is.EqualTo(first));
    }

    [Test]
    public void A_frame_with_views_of_all_kinds_allocates_nothing()
    {
        Mesh square = Square(1);
        Material material = new(Shader.Default) { Texture = tile.Texture };
        material.Values.Set(new Uniform("_Any"), 1);
        Show(tile).Material = material;
        game.Root.Add<MeshView>().Mesh = square;
        game.Root.Add<TextView>().Text = "罗马 12";
        game.Root.Add<TileMap>()[0, 0] = new Tile(tile, Color.White);
        void Frame()
        {
            Draw.Many(square, material, [Matrix4x4.Identity], [Vector4.One], []);
            game.Step();
        }
        // What is set up on first use is done in these frames, so that the count below sees only
        // what each later frame costs.
        for (int i = 0; i < 50; i++) Frame();
        long allocated = Allocated.By(() =>
        {
            for (int i = 0; i < 50; i++) Frame();
        });
        Assert.That(allocated, Is.Zero);
    }

    /// <summary>
    /// Three points have the indices 0 to 2; -1 and 3 are the nearest ones outside. The constraint
    /// wants ArgumentException itself, and a derived type would fail.
    /// </summary>
    [TestCase(-1)]
    [TestCase(3)]
    public void Triangles_without_a_point_are_refused(int corner)
    {
        Assert.That(() => new Mesh().Set(new Vector3[3], [], [], [], [0, 1, corner]), Throws.ArgumentException);
        Assert.That(() => new SpriteShape(new Vector2[3], [0, 1, corner]), Throws.ArgumentException);
    }

    static Mesh Square(float side)
    {
        Mesh mesh = new();
        // The lower left corner is the origin, and both triangles share the diagonal from corner 1
        // to corner 2.
        mesh.Set([default, new(side, 0, 0), new(0, side, 0), new(side, side, 0)],
            [new(0, 0), new(1, 0), new(0, 1), new(1, 1)], [], [], [0, 1, 2, 2, 1, 3]);
        return mesh;
    }
}
