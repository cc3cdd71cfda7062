/*
 * Checks that a frame at rest is left alone, that a change is seen in the very next frame, and
 * that redrawing a part gives the same picture as redrawing everything. The first two tests use
 * the small screen and Seen. The last two open a larger game, capture a frame after a change, then
 * raise Renderer.Repaints to force a full drawing and compare the captures byte for byte. Painted
 * and SetSquare supply a material and a mesh whose inputs can be changed singly.
 */
namespace Engine.Tests;

/// <summary>The scene is drawn again when it looks other than before, and only then.</summary>
public sealed class RestTests : SmallScreen
{
    static readonly Uniform paint = new("_Paint"), cloth = new("_Cloth");

    [Test]
    public void A_board_on_which_nothing_changes_is_not_drawn_again()
    {
        Show(tile);
        Show(Dot(red)).Material = Painted();
        game.Step(2);
        // This paints over the finished picture behind the renderer's back. Were the next frame
        // drawn again, the scene would replace the red.
        Framebuffer.Current!.Begin(red);
        Assert.That(Seen(), Is.EqualTo("rrrr rrrr rrrr rrrr"), "what lies on the picture stays");
    }

    [Test]
    public void Whatever_changes_is_seen_in_the_next_frame()
    {
        Sprite dot = Dot(red);
        SpriteView one = Show(dot), two = Show(Dot(blue));
        Mesh mesh = new();
        Material material = Painted();
        MeshView shape = new Node("shape", game.Root).Add<MeshView>();
        shape.Mesh = mesh;
        shape.Material = material;
        Texture silk = Dot(blue).Texture, white = Dot(Color.White).Texture;
        void Turns(string what, string picture, Action change)
        {
            // Three frames let the scene come to rest, so that nothing but the change can cause
            // the next drawing. Each call starts from what the calls before it left, so their
            // order matters.
            game.Step(3);
            change();
            Assert.That(Seen(), Is.EqualTo(picture), what);
        }

        Turns("a place", ".... .rb. .... ....", () => one.Node.Position = new Vector3(-1, 0, 0));
        Turns("a colour", ".... .r.. .... ....", () => two.Color = Color.Black);
        Turns("a sprite", ".... .rg. .... ....", () =>
        {
            two.Sprite = Dot(green);
            two.Color = Color.White;
        });
        Turns("a written texture", ".... .bg. .... ....", () => dot.Texture.Write([blue]));
        // The new sprite may get the very place the destroyed one had. The view's geometry is then
        // the same as before, and only the pixels differ.
        Turns("another sprite where the old one lay on the graphics card", ".... .wg. .... ....", () =>
        {
            dot.Destroy();
            one.Sprite = Dot(Color.White);
        });
        // Moving back puts both views on one pixel, where order 1 now beats the younger view's 0.
        Turns("the order", ".... ..w. .... ....", () =>
        {
            one.Node.Position = default;
            one.Order = 1;
        });
        Turns("the order alone", ".... ..g. .... ....", () => two.Order = 2);
        Turns("a mesh", ".... ..g. .w.. ....", () => SetSquare(mesh, new Vector2(-1, -1)));
        Turns("the same mesh, made anew", ".... ..g. .... .w..", () => SetSquare(mesh, new Vector2(-1, -2)));
        Turns("a material's value", ".... ..g. .... .r..", () => material.Values.Set(paint, new Vector4(1, 0, 0, 1)));
        Turns("a value for all", ".... ..g. .... .w..", () =>
        {
            // Clear is needed because the material's own value would win over the shared one. It
            // removes the cloth as well, which is therefore set again.
            material.Values.Clear();
            material.Values.Set(cloth, white);
            Shader.Shared.Set(paint, Vector4.One);
        });
        Turns("a texture that a shader reads", ".... ..g. .... .b..", () => material.Values.Set(cloth, silk));
        Turns("the same texture, written anew", ".... ..g. .... .r..", () => silk.Write([red]));
        // Red multiplied with the black background gives black, so the square disappears.
        Turns("how it mixes", ".... ..g. .... ....", () => material.Blend = Blend.Multiply);
        Turns("the camera", ".... .... ..g. ....", () => Scene.Camera.Position.Y = 1);
        Turns("a view that goes", ".... .... ..w. ....", () => two.Enabled = false);
    }

    /// <summary>Only the part in which sprites have changed is drawn. It must fit into the rest to the pixel.</summary>
    [Test]
    public void A_part_that_is_drawn_anew_equals_the_whole()
    {
        using Headless large = new(90, 160, graphics: true);
        SpriteView[] views = [.. Enumerable.Range(0, 6).Select(i => new Node("view", large.Root).Add<SpriteView>())];
        for (int i = 0; i < views.Length; i++)
        {
            views[i].Sprite = tile;
            // Being translucent, the views would show it if a part were drawn twice or without
            // what lies beneath.
            views[i].Color = new Color(1, 1, 1, 0.6f);
            views[i].Node.Position = new Vector3(i % 2 - 1.3f, i - 3.1f, 0);
        }
        large.Step(3);
        for (int i = 0; i < 30; i++)
        {
            // Four of the six views take turns; the last two stay still and must come out right
            // wherever a redrawn part cuts through them.
            Node turning = views[i % 4].Node;
            turning.Angle += 17.3f;
            turning.Position += new Vector3(0.13f, 0.07f, 0);
            large.Step();
            byte[] part = large.Capture();
            // Nothing in the scene has changed since the capture, so without this the next step
            // would have no reason to draw.
            Renderer.Repaints++;
            large.Step();
            Assert.That(large.Capture(), Is.EqualTo(part), $"frame {i}");
        }
    }

    /// <summary>
    /// The screen is so large that the parts are not joined. Meshes are there because their places are sent in the order of drawing.
    /// </summary>
    [Test]
    public void Two_parts_of_one_frame_that_are_drawn_anew_equal_the_whole()
    {
        using Headless large = new(900, 900, graphics: true);
        Mesh mesh = new();
        mesh.Set([new(-3, -3, 0), new(3, -3, 0), new(3, 3, 0)], [], [], [], [0, 1, 2]);
        for (int i = 0; i < 3; i++)
        {
            MeshView shape = new Node("shape", large.Root).Add<MeshView>();
            shape.Mesh = mesh;
            shape.Material = new Material(Shader.Default);
            shape.Node.Position = new Vector3(i, 0, 0);
            shape.Node.Add<SpriteView>().Sprite = tile;
        }
        Panel panel = large.Root.Add<Panel>();
        // The two elements lie near opposite corners. Only their fill changes below, so one frame
        // has two distant parts to redraw.
        Element low = new() { Pin = Pin.FromTop(10, 10, 80, 80) }, high = new() { Pin = Pin.FromTop(800, 800, 80, 80) };
        // With a reference as large as the screen, a panel unit is one pixel.
        panel.Reference = new Vector2(900, 900);
        panel.Root.Add(low, high);
        large.Step(3);
        for (int i = 1; i <= 3; i++)
        {
            low.Style.Fill = high.Style.Fill = new Color(1, 0, 0, i / 5f);
            large.Step();
            byte[] parts = large.Capture();
            Renderer.Repaints++;
            large.Step();
            Assert.That(large.Capture(), Is.EqualTo(parts), $"frame {i}");
        }
    }

    /// <summary>Shows the value "_Paint" times the colour of the texture "_Cloth".</summary>
    static Material Painted()
    {
        // The cloth is read at a fixed point, its middle, so the mesh needs no texture
        // coordinates, and SetSquare gives none.
        Material material = new(new Shader("Painted", """
            uniform vec4 _Paint;
            uniform sampler2DArray _Cloth;
            void main() { oCol = vec4(_Paint.rgb * texture(_Cloth, vec3(0.5, 0.5, 0.0)).rgb, 1.0); }
            """));
        material.Values.Set(paint, Vector4.One);
        material.Values.Set(cloth, Dot(Color.White).Texture);
        return material;
    }

    /// <summary>
    /// Refills the mesh it is given instead of making a new one, so the view has to notice a change
    /// within the same object.
    /// </summary>
    static void SetSquare(Mesh mesh, Vector2 low) =>
        mesh.Set([new(low, 0), new(low.X + 1, low.Y, 0), new(low.X + 1, low.Y + 1, 0), new(low.X, low.Y + 1, 0)],
            [], [], [], [0, 1, 2, 0, 2, 3]);
}
