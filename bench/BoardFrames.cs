namespace Bench;

/// <summary>
/// A full board: 64 towers and 400 enemies of 16 kinds between them, whose hidden parts show as outlines. It should take fewer than
/// 50 draw calls, however the enemies stand, and allocate nothing.
/// </summary>
static class BoardFrames
{
    const int Towers = 64, Enemies = 400, Kinds = 16, Rounds = 100;

    public static void Run()
    {
        using var game = new Headless(graphics: true);
        Scene.Camera.Size = 8;
        SpriteView[] bodies = new SpriteView[Enemies], outlines = new SpriteView[Enemies];
        Material tower = Marked(1), body = Marked(0), outline = new(Assets.Load<Shader>("Shaders/VessarkQVOccludedOutline")!);
        outline.Values.Set(new Uniform("_OutlineColor"), Vector4.One);
        outline.Values.Set(new Uniform("_AlphaCutoff"), 0.35f);
        Sprite[] kinds = [.. Enumerable.Range(0, Kinds).Select(i => Block(40 + 2 * i, 60, i / (float)Kinds))];
        Sprite block = Block(90, 140, 0.5f);

        for (int i = 0; i < Towers; i++) Stand(game.Root, block, tower, new Vector2(i % 8 - 3.5f, i / 8 * 2 - 7.5f));
        var random = new Random(1);
        for (int i = 0; i < Enemies; i++)
        {
            var foot = new Vector2(random.NextSingle() * 8 - 4, random.NextSingle() * 15 - 7.5f);
            bodies[i] = Stand(game.Root, kinds[i % Kinds], body, foot);
            outlines[i] = new Node("outline", bodies[i].Node).Add<SpriteView>();
            (outlines[i].Sprite, outlines[i].Material, outlines[i].Order) = (bodies[i].Sprite, outline, 11);
            (outlines[i].Color, outlines[i].Extra) = (new Color(0, 0, 0, 0), new Vector4(3 + i % Kinds * 0.2f, 0, 0, 0));
        }

        void Frame(bool outlined)
        {
            for (int i = 0; i < Enemies; i++)
            {
                bodies[i].Node.Position += new Vector3(0, 0.001f, 0.000001f);
                bodies[i].Extra = new Vector4(i % 7 == 0 ? 1 : 0, 0, 0, 0);
                if (outlines[i].Enabled != outlined) outlines[i].Enabled = outlined;
            }
            game.Step();
        }
        Turns.Compare($"{Towers} towers, {Enemies} enemies", ("with outlines", () => Frame(true)), ("without", () => Frame(false)));

        Frame(true);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Rounds; i++) Frame(true);
        long bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / Rounds;
        Console.WriteLine($"{Board.Current!.Batch.Calls} draw calls and {bytes} bytes a frame");
    }

    static Material Marked(float mark)
    {
        var material = new Material(Assets.Load<Shader>("Shaders/VessarkQVOccluderStencil")!);
        material.Values.Set(new Uniform("_StencilRef"), mark);
        material.Values.Set(new Uniform("_FlashColor"), Vector4.One);
        return material;
    }

    static SpriteView Stand(Node root, Sprite sprite, Material material, Vector2 foot)
    {
        var view = new Node("one", root) { Position = new Vector3(foot, foot.Y * 0.001f) }.Add<SpriteView>();
        (view.Sprite, view.Material, view.Order) = (sprite, material, 10);
        return view;
    }

    static Sprite Block(int width, int height, float shade)
    {
        var texture = new Texture(width, height);
        texture.Write([.. Enumerable.Repeat(new Color(shade, 0.4f, 1 - shade), width * height)]);
        return new Sprite(texture, new Rect(0, 0, width, height), new Vector2(0.5f, 0), perUnit: 100);
    }
}
