using VessarkQV.Core;

namespace Bench;

/// <summary>
/// A full board late in a long session: 64 towers, 400 enemies of all kinds between them, whose hidden parts show as outlines, and the
/// plants of the level that has most. All pictures of the game have been shown before, so the atlas is as full as it gets. Without
/// plants it should take fewer than 10 draw calls, however the enemies stand, with them about one for each kind in each row; and
/// nothing should be allocated.
/// </summary>
static class BoardFrames
{
    const int Towers = 64, Enemies = 400, Rounds = 100;

    static readonly string[] kinds = ["Armored", "Berserker", "Boss", "Druid", "Drummer", "Grunt"];

    public static void Run()
    {
        using var game = new Headless(graphics: true);
        ShowAllPictures(game);
        Scene.Camera.Size = 10;
        Material tower = Marked(1), body = Marked(0), outline = new(Assets.Load<Shader>("Shaders/VessarkQVOccludedOutline")!);
        outline.Values.Set(new Uniform("_OutlineColor"), Vector4.One);
        outline.Values.Set(new Uniform("_AlphaCutoff"), 0.35f);

        string[] towers = ["arrow", "cannon", "ice", "greekfire"];
        for (int i = 0; i < Towers; i++)
            Stand(game.Root, "VessarkQVArt/Towers/tower_" + towers[i % 4], tower, new Vector2(i % 8 - 3.5f, i / 8 * 2 - 7.5f));
        SpriteView[] plants = MakePlants(game.Root);
        SpriteView[] bodies = new SpriteView[Enemies], outlines = new SpriteView[Enemies];
        var frames = kinds.Select(kind => Assets.All<Sprite>($"AIGenAssets/VessarkQV/Enemies/{kind}{(kind == "Drummer" ? "March" : "Walk")}8fps")).ToArray();
        var random = new Random(1);
        for (int i = 0; i < Enemies; i++)
        {
            var foot = new Vector2(random.NextSingle() * 8 - 4, random.NextSingle() * 15 - 7.5f);
            bodies[i] = Stand(game.Root, null, body, foot);
            outlines[i] = new Node("outline", bodies[i].Node).Add<SpriteView>();
            (outlines[i].Material, outlines[i].Order) = (outline, 11);
            (outlines[i].Color, outlines[i].Extra) = (new Color(0, 0, 0, 0), new Vector4(3 + i % kinds.Length * 0.2f, 0, 0, 0));
        }

        int time = 0;
        void Frame(bool withPlants)
        {
            time++;
            for (int i = 0; i < Enemies; i++)
            {
                bodies[i].Node.Position += new Vector3(0, 0.001f, 0.000001f);
                bodies[i].Extra = new Vector4(i % 7 == 0 ? 1 : 0, 0, 0, 0);
                bodies[i].Sprite = outlines[i].Sprite = frames[i % frames.Length][(time / 8 + i) % 8];
            }
            foreach (SpriteView plant in plants)
                if (plant.Enabled != withPlants) plant.Enabled = withPlants;
            game.Step();
        }
        Turns.Compare($"{Towers} towers, {Enemies} enemies", ("alone", () => Frame(false)), ($"with {plants.Length} plants", () => Frame(true)));

        foreach (bool withPlants in (bool[])[false, true])
        {
            Frame(withPlants);
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < Rounds; i++) Frame(withPlants);
            long bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / Rounds;
            Console.WriteLine($"{(withPlants ? "With" : "Without")} plants: {Board.Current!.Batch.Calls} draw calls and {bytes} bytes a frame");
        }
    }

    static void ShowAllPictures(Headless game)
    {
        string[] folders = [.. Directory.GetDirectories(Folders.Assets, "*", SearchOption.AllDirectories)
            .Select(folder => Path.GetRelativePath(Folders.Assets, folder)).Where(f => f.Contains("VessarkQV") && !f.Contains("UI")).Order()];
        var view = game.Root.Add<SpriteView>();
        Sprite[] all = [.. folders.SelectMany(folder => Assets.All<Sprite>(folder))];
        new Random(1).Shuffle(all);
        foreach (Sprite sprite in all) Board.Current!.Atlas.Find(sprite);
        view.Destroy();
    }

    static SpriteView[] MakePlants(Node root)
    {
        QVVegetationDef[] plants = QVCampaignConfig.Data.levels.Select(level => level.vegetation ?? []).MaxBy(list => list.Length)!;
        Material trees = Assets.Load<Material>("Materials/QVVegetationSway")!, shrubs = new(trees);
        trees.Values.Set(new Uniform("_SwayBendRad"), 0.065f);
        shrubs.Values.Set(new Uniform("_SwayBendRad"), 0.115f);
        return [.. plants.Select((plant, i) =>
        {
            var foot = new Vector2(plant.x - 16, 16 - plant.y);
            SpriteView view = Stand(root, "VessarkQVArt/Props/Vegetation/" + plant.id, plant.id.StartsWith("tree_") ? trees : shrubs, foot);
            CutIntoStrips(view.Sprite!);
            view.Extra = new Vector4(i, 1, view.Sprite!.Bounds.Y, view.Sprite.Bounds.Height);
            return view;
        })];
    }

    static void CutIntoStrips(Sprite sprite)
    {
        const int strips = 24;
        Vector2[] points = [.. Enumerable.Range(0, 2 * strips + 2).Select(i => sprite.Pixels.Size * new Vector2(i % 2, i / 2 / (float)strips))];
        int[] corners = [.. Enumerable.Range(0, strips).SelectMany(i => (int[])[2 * i, 2 * i + 1, 2 * i + 3, 2 * i, 2 * i + 3, 2 * i + 2])];
        sprite.Shape(points, Array.ConvertAll(corners, corner => (ushort)corner));
    }

    static Material Marked(float mark)
    {
        var material = new Material(Assets.Load<Shader>("Shaders/VessarkQVOccluderStencil")!);
        material.Values.Set(new Uniform("_StencilRef"), mark);
        material.Values.Set(new Uniform("_FlashColor"), Vector4.One);
        return material;
    }

    static SpriteView Stand(Node root, string? picture, Material material, Vector2 foot)
    {
        var view = new Node("one", root) { Position = new Vector3(foot, foot.Y * 0.001f) }.Add<SpriteView>();
        (view.Sprite, view.Material, view.Order) = (picture == null ? null : Assets.Load<Sprite>(picture), material, 10);
        return view;
    }
}
