/*
 * Builds the blood scene, the weather and light overlays, and the board of hidden soldiers. An
 * overlay scene first calls Village for something to cover, then Fill for a view as large as the
 * scene with an order from 90 to 97, above the figures at 10, and last sets the shader's values.
 * Blood instead adds a component that draws its splats itself. Hidden is not in the list of
 * scenes: Show calls it once, after them.
 */
namespace Gallery;

static partial class Shading
{
    static void Blood(Node scene)
    {
        Mesh mark = new();
        // A square of side 1 around the origin, so that the scale and turn of each splat work
        // about its middle.
        mark.Set([new(-0.5f, -0.5f, 0), new(0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0)],
            [new(0, 0), new(1, 0), new(0, 1), new(1, 1)], [], [], [0, 2, 1, 2, 3, 1]);
        Stand(scene, Sprites.Enemy("grunt"), 2, 0.9f);
        scene.Add(new Marks(scene.Own(mark)));
        TextView number = Write(scene, "128", new Vector3(2, 2.5f, 0));
        number.Height = 0.7f;
        number.Bold = true;
        number.Color = Color.Parse("#212c46");
    }

    /// <summary>Splats that are drawn anew in each frame, all at once.</summary>
    sealed class Marks(Mesh mesh) : Component
    {
        /// <summary>
        /// The three arrays run in parallel: one index describes one splat. Start fills them once
        /// and LateFrame passes them on unchanged, so the splats keep their places.
        /// </summary>
        readonly Matrix4x4[] places = new Matrix4x4[12];
        readonly Vector4[] colors = new Vector4[12], parts = new Vector4[12];
        /// <summary>
        /// A material of its own, because Start puts a painted texture into it.
        /// </summary>
        readonly Material material = new(Assets.Load<Material>("Materials/QVBloodDecal")!);

        protected override void Start()
        {
            // Only the texture is used, not the sprite around it. Splat's alpha reaches 0 where 64
            // times the distance from the middle equals 22 plus or minus up to 6, between 0.25 and
            // 0.44, so the ragged edge stays inside the picture. The fall from 1 to 0 takes about
            // 1/64, one pixel.
            material.Texture = Sprites.Paint(64, Splat).Texture;
            for (int i = 0; i < places.Length; i++)
            {
                Vector3 at = new(Dice.Range(0.4f, 3.5f), Dice.Range(0.4f, 3.2f), -0.002f);
                // These matrices apply from left to right: scale, turn by i radians, then move.
                // Moving before turning would swing the splat around the origin.
                Matrix4x4 turned = Matrix4x4.CreateScale(Dice.Range(0.2f, 0.7f)) * Matrix4x4.CreateRotationZ(i);
                // The scene's position is added by hand, since the splats are not nodes below the
                // scene.
                places[i] = turned * Matrix4x4.CreateTranslation(at + Node.Position);
                colors[i] = new Vector4(0.42f, 0.05f, 0.055f, 0.8f);
                parts[i] = new Vector4(1, 1, 0, 0);
            }
        }

        /// <summary>A disc with a ragged edge.</summary>
        static Color Splat(Vector2 at) =>
            new(1, 1, 1, Math.Clamp(22 + 6 * MathF.Sin(at.X * 21) * MathF.Cos(at.Y * 16) - 64 * Vector2.Distance(at, new(0.5f)), 0, 1));

        protected override void LateFrame() => Draw.Many(mesh, material, places, colors, parts);
    }

    static void Clouds(Node scene)
    {
        Village(scene);
        SpriteView clouds = Fill(scene, 90, shader: "CloudShadowOverlay");
        // The noise goes in as a named value and not as the material's main texture.
        clouds.Material!.Values.Set(new Uniform("_NoiseTex"), Noise());
        Set(clouds, "_LiftTone", new Color(1, 0.95f, 0.58f));
        Set(clouds, "_ShadowTone", new Color(0.53f, 0.62f, 0.73f));
        Set(clouds, ("_LiftIntensity", 0.135f), ("_ShadowIntensity", 0.367f), ("_ShadowThreshold", 0.55f), ("_ShadowSoftness", 0.08f),
            ("_CloudScale", 0.12f));
    }

    static void Night(Node scene)
    {
        Village(scene);
        SpriteView night = Fill(scene, 91, shader: "NightGradeOverlay");
        Set(night, "_OverlayColor", new Color(0.21f, 0.30f, 0.56f));
        Set(night, ("_OverlayStrength", 1));
        // Three glows lie on the same spot, two with Blend.Light and one with Blend.Add, the last
        // at alpha 0.2 where the others have 1.
        foreach (Blend blend in (Blend[])[Blend.Light, Blend.Light, Blend.Add])
        {
            SpriteView torch = Shine(scene, "FireLight", Sprites.Glow, 1, 0);
            torch.Node.Scale = new Vector2(2.4f);
            torch.Material!.Blend = blend;
            torch.Color = new Color(1, 0.62f, 0.28f, blend == Blend.Add ? 0.2f : 1);
        }
        Shine(scene, "AdditiveSprite", Sprites.Glow, 2, 2.2f).Color = new Color(1, 0.62f, 0.28f, 0.4f);
        // Draws Village's druid a second time at the very same place, but above the night. If one
        // moves, the other must follow.
        SpriteView moonlight = Shine(scene, "NightSight", Sprites.Enemy("druid"), 3, 2.3f);
        moonlight.Color = new Color(0.66f, 0.78f, 1, 0.8f);
        // PerUnit turns a width of 0.03 cells into pixels of the sprite, so the width stays the
        // same for pictures of any resolution.
        moonlight.Extra = new Vector4(0.03f * moonlight.Sprite!.PerUnit, 0, 0, 0);
    }

    /// <summary>A light above the night.</summary>
    static SpriteView Shine(Node scene, string shader, Sprite sprite, float x, float y)
    {
        SpriteView light = Stand(scene, sprite, x, y);
        // Replaces the order 10 from Stand. It must stay above Night's overlay at 91, or the light
        // would be covered by the dark.
        light.Order = 95;
        light.Material = new Material(Assets.Load<Shader>("Shaders/VessarkQV" + shader)!);
        return light;
    }

    static void Vignette(Node scene)
    {
        Village(scene);
        SpriteView corners = Fill(scene, 92, shader: "MapVignette");
        // The scene's own position is included, so this is the middle on the page and not within
        // the scene.
        Vector2 middle = new Vector2(scene.Position.X, scene.Position.Y) + new Vector2(Width, Height) / 2;
        // The last two numbers scale an offset from the middle so that it is 1 at the edge: 1.95 *
        // 2 / 3.9 = 1.
        corners.Material!.Values.Set(new Uniform("_FrameRect"), new Vector4(middle, 2 / Width, 2 / Height));
        Set(corners, ("_Strength", 0.4f), ("_Radius", 2), ("_Softness", 1.2f));
    }

    static void Rain(Node scene)
    {
        Village(scene);
        SpriteView rain = Fill(scene, 97, shader: "RainOverlay");
        Set(rain, "_RainColor", new Color(0.85f, 0.86f, 0.86f));
        // The aspect is that of the scene, 3.9 / 3.6 or about 1.08, not that of the screen.
        Set(rain, ("_Opacity", 0.84f), ("_Density", 8), ("_StreakLength", 0.58f), ("_StreakWidth", 0.022f), ("_Slant", 0.16f),
            ("_ViewportAspect", Width / Height));
    }

    static void Mist(Node scene)
    {
        Village(scene);
        SpriteView mist = Fill(scene, 96, shader: "RainMistOverlay");
        Set(mist, "_MistColor", new Color(0.92f, 0.87f, 0.86f));
        Set(mist, ("_MistOpacity", 0.4f), ("_MistScale", 1), ("_MistSoftness", 0.35f), ("_MistCoverage", 0.53f), ("_MistDriftSpeed", 0.1f),
            ("_ViewportAspect", Width / Height));
    }

    static void Village(Node scene)
    {
        road.Lay(scene, -17, ["....", ".###", "..#.", "...."]);
        Stand(scene, Sprites.Tower, 1, 0.4f);
        Stand(scene, Sprites.Tree, 3.3f, 0.3f);
        Stand(scene, Sprites.Enemy("grunt"), 2.2f, 1.2f);
        Stand(scene, Sprites.Enemy("druid"), 3, 2.3f);
    }

    /// <summary>Soft hills that repeat.</summary>
    static Texture Noise()
    {
        Texture noise = Sprites.Paint(128, at =>
        {
            Vector2 p = at * MathF.Tau;
            // Whole multiples of p.X and p.Y make the left edge meet the right and the lower meet
            // the upper, so the repeated picture has no seam. Other factors would show one.
            float waves = MathF.Sin(p.X + MathF.Sin(p.Y)) + MathF.Sin(2 * p.Y + MathF.Cos(p.X)) + 0.6f * MathF.Sin(3 * p.X - 2 * p.Y);
            // The waves stay within 2.6 either way, so the height stays between about 0.06 and
            // 0.94 and needs no clamping.
            float height = 0.5f + 0.17f * waves;
            return new Color(height, height, height);
        }).Texture;
        noise.Repeat = true;
        return noise;
    }

    static void Hidden(Node board)
    {
        string[] kinds = ["grunt", "runner", "armored", "druid", "drummer", "berserker"];
        // Towers and soldiers differ in the stencil number, and one material serves all of a kind.
        // What differs from soldier to soldier must therefore go into Extra, not into the
        // material.
        Material tower = Marked(1), body = Marked(0);
        Material outline = new(Assets.Load<Shader>("Shaders/VessarkQVOccludedOutline")!);
        outline.Values.Set(new Uniform("_OutlineColor"), new Vector4(1, 0.96f, 0.86f, 1));
        outline.Values.Set(new Uniform("_AlphaCutoff"), 0.35f);
        grass.Lay(board, -20, [.. Enumerable.Repeat("############", 4)]);
        for (int i = 0; i < 14; i++) Stand(board, Sprites.Tower, 0.9f + i % 7 * 1.7f, 0.3f + i / 7 * 1.7f).Material = tower;
        for (int i = 0; i < 40; i++)
        {
            // The fraction of i * 0.618 scatters the soldiers evenly without chance: i = 1 stands
            // at x = 7.3, i = 2 at 3.1. Their height rises steadily from 0.1 to about 2.54.
            SpriteView soldier = Stand(board, Sprites.Enemy(kinds[i % kinds.Length]), 0.5f + i * 0.618f % 1 * 11, 0.1f + 2.5f * i / 40);
            soldier.Material = body;
            // Marks every seventh soldier from i = 3 on, six of the 40. The outline below takes
            // this number as its alpha, so the others get 0.
            soldier.Extra = new Vector4(i % 7 == 3 ? 1 : 0, 0, 0, 0);
            // A child of the soldier, so it lies exactly on him. Order 11 puts it after the towers
            // and soldiers at 10.
            new Node("outline", soldier.Node).Add(new SpriteView
            {
                Sprite = soldier.Sprite,
                Order = 11,
                Material = outline,
                Color = new Color(1, 1, 1, soldier.Extra.X),
                Extra = new Vector4(0.055f * soldier.Sprite!.PerUnit, 0, 0, 0),
            });
        }
    }

    static Material Marked(float mark)
    {
        Material material = new(Assets.Load<Shader>("Shaders/VessarkQVOccluderStencil")!);
        material.Values.Set(new Uniform("_StencilRef"), mark);
        material.Values.Set(new Uniform("_FlashColor"), Vector4.One);
        return material;
    }
}
