/*
 * Draws the same crowd with two renderers, without a game around it: one packs the pictures
 * together, the other has pages of size 1. For each crowd size, Run builds the views once, and its
 * local Frame gives them the sprites of the case before the renderer gathers and draws. Each
 * view's picture number lives in Extra.X, which links MakeCrowd to Frame.
 */
using SkiaSharp;

namespace Bench;

/// <summary>A crowd on the board, with all pictures in one texture and with a texture for each.</summary>
static class SpriteFrames
{
    const int Width = 1080, Height = 1920, Pictures = 40, Side = 64;

    public static void Run()
    {
        using Stage stage = Stage.Offscreen();
        using GRGlInterface calls = GRGlInterface.Create(Gl.Find);
        using GRContext skia = GRContext.CreateGl(calls);
        using Target target = new(skia, Width, Height);
        using Renderer packed = new(), apart = new(pageSize: 1);
        // Two sets of equal pictures, so that neither renderer meets textures the other has
        // already handled.
        Sprite[] together = MakeSprites(), alone = MakeSprites();
        // Size is half the visible height, so one unit is one pixel: 2 × 960 = 1920.
        Scene.Camera.Size = Height / 2;

        foreach (int count in (int[])[1000, 5000, 20000])
        {
            Node root = new("crowd");
            SpriteView[] crowd = MakeCrowd(root, count);
            void Frame(Renderer renderer, Sprite[] sprites)
            {
                for (int i = 0; i < crowd.Length; i++) crowd[i].Sprite = sprites[(int)crowd[i].Extra.X];
                target.Begin(Color.Black);
                renderer.Gather(Scene.Camera);
                renderer.Draw();
            }
            Turns.Compare($"{count} sprites of {Pictures} pictures",
                ("one texture", () => Frame(packed, together)), ("a texture for each", () => Frame(apart, alone)));
            // Gather is given only the camera, so a crowd left alive could be drawn along with the
            // next one.
            root.Destroy();
        }
    }

    static Sprite[] MakeSprites() => [.. Enumerable.Range(0, Pictures).Select(i =>
    {
        Texture texture = new(Side, Side);
        // Pixels go row by row with the origin in the middle: pixel 0 is (-32, -32), pixel 64 is
        // (-32, -31).
        texture.Write([.. Enumerable.Range(0, Side * Side).Select(at => Petals(i, at % Side - Side / 2, at / Side - Side / 2))]);
        return new Sprite(texture, new Rect(0, 0, Side, Side), new Vector2(0.5f), perUnit: Side);
    })];

    /// <summary>A flower with a soft edge, so that blending has something to do.</summary>
    static Color Petals(int i, int x, int y)
    {
        // Three to seven petals. The edge lies between 14.72 and 30.08 pixels from the middle, so
        // it stays inside the 64-pixel picture.
        float edge = Side * (0.35f + 0.12f * MathF.Cos(MathF.Atan2(y, x) * (3 + i % 5)));
        return new Color(i % 4 / 3f, i % 7 / 6f, i % 10 / 9f, Math.Clamp((edge - MathF.Sqrt(x * x + y * y)) / 4, 0, 1));
    }

    /// <summary>One in four is turned. Which picture each shows is kept in its spare numbers.</summary>
    static SpriteView[] MakeCrowd(Node root, int count)
    {
        Random random = new(1);
        return [.. Enumerable.Range(0, count).Select(_ =>
        {
            float y = random.Next(-Height / 2, Height / 2);
            // The random part of z is under a tenth of the 0.001 between neighbouring whole y, so
            // it separates sprites of equal y without mixing rows. Of 1440 possible angles, 359
            // are above 0; the rest become 0.
            Node node = new("one", root)
            {
                Position = new Vector3(random.Next(-Width / 2, Width / 2), y, y * 0.001f + random.NextSingle() * 0.0001f),
                Angle = Math.Max(0, random.Next(-1080, 360)),
                Scale = new Vector2(random.Next(20, 32)),
            };
            SpriteView view = node.Add<SpriteView>();
            view.Extra = new Vector4(random.Next(Pictures));
            return view;
        })];
    }
}
