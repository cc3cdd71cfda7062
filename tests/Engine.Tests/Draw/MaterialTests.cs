/*
 * Draws sprites with shipped and handwritten shaders and compares the 4 × 4 picture with letters
 * or with one channel's number. The base class supplies the game, Show to place a sprite and Seen
 * to draw a frame and read it. Values reach a shader from its material or, where the material has
 * none, from Shader.Shared.
 */
namespace Engine.Tests;

/// <summary>What shaders and their values do.</summary>
public sealed class MaterialTests : SmallScreen
{
    static readonly Uniform paint = new("_Paint"), mark = new("_StencilRef");

    [Test]
    public void Every_shader_and_material_that_ships_works()
    {
        IReadOnlyList<Shader> shaders = Assets.All<Shader>("Shaders");
        // The counts are exact, so whoever adds or removes a shader or material must change them
        // here.
        Assert.That(shaders, Has.Count.EqualTo(19));
        Assert.That(shaders.Where(shader => !shader.Works), Is.Empty);
        Assert.That(Assets.All<Material>("Materials"), Has.Count.EqualTo(6));
        Assert.That(game.Lines, Is.Empty);
    }

    // An enemy is red, the tower blue; what is seen of a hidden enemy turns green.
    [TestCase(1f, false, false, "gr", TestName = "Behind a tower it shows as an outline, beside it as it is")]
    [TestCase(-1f, false, false, "rr", TestName = "In front of a tower it shows as it is")]
    [TestCase(1f, true, false, "gr", TestName = "A mirrored tower hides too")]
    [TestCase(-1f, false, true, "rr", TestName = "A mirrored enemy stands in front too")]
    public void Only_hidden_enemies_have_outlines(float z, bool towerFlips, bool enemyFlips, string seen)
    {
        // One pixel at 0.5 pixels per unit is 2 units wide; with its pivot in the middle it covers
        // the four central pixels.
        Sprite wide = new(Dot(red).Texture, new Rect(0, 0, 1, 1), new Vector2(0.5f), perUnit: 0.5f);
        // Enemy and tower share order 10, so z decides between them: 1 is behind the tower, -1 in
        // front. The outline at 11 is drawn after both.
        SpriteView tower = Show(Dot(blue), 10), enemy = Show(wide, 10, z), outline = Show(wide, 11, z);
        tower.Material = Marks(1);
        tower.FlipY = towerFlips;
        enemy.Material = Marks(0);
        enemy.FlipX = enemyFlips;
        // A flip turns the tower about its lower left corner, to below its node. One unit higher,
        // it covers the same pixel as the upright one.
        tower.Node.Position = towerFlips ? new Vector3(-1, 1, 0) : new Vector3(-1, 0, 0);
        outline.Material = new Material(Assets.Load<Shader>("Shaders/VessarkQVOccludedOutline")!);
        outline.Color = green;
        Assert.That(Seen(), Is.EqualTo($".... .{seen}. .rr. ...."));
    }

    /// <summary>Fires and moonlight lie above everything, and yet a tower hides them, and so do those that are drawn before.</summary>
    [Test]
    public void What_shines_at_night_is_hidden_by_what_stands_in_front()
    {
        Material night = new(Assets.Load<Shader>("Shaders/VessarkQVNightSight")!);
        Sprite wide = new(Dot(green).Texture, new Rect(0, 0, 1, 1), new Vector2(0.5f), perUnit: 0.5f);
        // At equal order the one at z 1 is drawn before the one at z 0. An ordinary sprite at z 0
        // would cover it, but here red stays where the two overlap.
        SpriteView tower = Show(Dot(blue), 10), near = Show(Dot(red), 20, z: 1), far = Show(wide, 20);
        tower.Node.Position = new Vector3(-1, 0, 0);
        tower.Material = Marks(1);
        near.Material = far.Material = night;
        Assert.That(Seen(), Is.EqualTo(".... .br. .gg. ...."));
    }

    [Test]
    public void A_materials_values_win_over_shared_ones()
    {
        // The source uses oCol without declaring it: Shader puts its own declarations in front.
        Material material = new(new Shader("Paint", "uniform vec4 _Paint; void main() { oCol = _Paint; }"));
        Show(Dot(Color.White)).Material = material;
        Shader.Shared.Set(paint, new Vector4(1, 0, 0, 1));
        Assert.That(Seen(), Is.EqualTo(".... ..r. .... ...."));
        material.Values.Set(paint, new Vector4(0, 1, 0, 1));
        Assert.That(Seen(), Is.EqualTo(".... ..g. .... ...."));
    }

    [Test]
    public void Shaders_read_further_textures_from_the_first_frame_on()
    {
        SpriteView view = Show(Dot(red));
        view.Material = new Material(new Shader("Other", "uniform sampler2DArray _Other; void main() { oCol = texel(_Other, vUv); }"));
        view.Material.Values.Set(new Uniform("_Other"), Dot(green).Texture);
        // Seen draws a single frame, so the second texture must already be bound in the first.
        Assert.That(Seen(), Is.EqualTo(".... ..g. .... ...."));
    }

    /// <summary>
    /// With 0.4 on 0.4 at half alpha, Alpha gives 0.2 + 0.2 = 0.4, or 102, and Add 0.2 + 0.4 = 0.6,
    /// or 153. Multiply gives 0.4 × 0.4 = 0.16, or 41, and Double twice that.
    /// </summary>
    [TestCase(Blend.Alpha, 102)]
    [TestCase(Blend.Add, 153)]
    [TestCase(Blend.Light, 143)]
    [TestCase(Blend.Multiply, 41)]
    [TestCase(Blend.Double, 82)]
    [TestCase(Blend.Replace, 51)]
    public void Pictures_mix_with_what_is_there(Blend blend, int result)
    {
        Scene.Camera.Clear = new Color(0.4f, 0.4f, 0.4f);
        SpriteView view = Show(Dot(new Color(0.4f, 0.4f, 0.4f, 0.5f)));
        view.Material = new Material(Shader.Default) { Blend = blend };
        game.Step();
        // Byte 40 is the red of column 2, row 2 from below, the pixel a dot at the origin fills.
        Assert.That(Texture.Decode(game.Capture())!.Read()[2 * 16 + 2 * 4], Is.EqualTo(result).Within(1));
    }

    /// <summary>
    /// Each call makes a new material, so tower and enemy can hold different values at the same
    /// time.
    /// </summary>
    static Material Marks(float value)
    {
        Material material = new(Assets.Load<Shader>("Shaders/VessarkQVOccluderStencil")!);
        material.Values.Set(mark, value);
        return material;
    }
}
