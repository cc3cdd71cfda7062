/*
 * Fills the atlas in shuffled order, then builds a scene of towers, walking enemies and a field of
 * plants that is switched on or off as a whole. Run first compares the two cases through Turns,
 * then goes through both again to count draw calls and allocated bytes. Stand and Enemy derive z
 * from y by the same factor and use the same Order for bodies, so towers, plants and enemies fit
 * into one sequence of depth.
 */
using VessarkQV.Core;

namespace Bench;

/// <summary>
/// A full board late in a long session: 64 towers, 400 enemies of many kinds between them, whose hidden parts show as outlines, and the
/// plants of the level that has most. The game's pictures lie in the atlas in any order, as if each had been shown before. It should
/// take fewer than 10 draw calls without plants and 100 with them, however the enemies stand, and allocate nothing.
/// </summary>
static class BoardFrames
{
    const int Towers = 64, Enemies = 400, Rounds = 100;

    static readonly string[] towers = ["arrow", "cannon", "ice", "greekfire"];

    public static void Run()
    {
        using Headless game = new(graphics: true);
        FillAtlas();
        Scene.Camera.Size = 10;
        Material stone = Marked(1);
        // Eight columns by eight rows: tower 13 is a cannon at (1.5, -5.5). Since 8 is a multiple
        // of 4, a column holds a single kind.
        for (int i = 0; i < Towers; i++)
            Stand(game.Root, "VessarkQVArt/Towers/tower_" + towers[i % 4], stone, new Vector2(i % 8 - 3.5f, i / 8 * 2 - 7.5f));
        Random random = new(1);
        for (int i = 0; i < Enemies; i++)
        {
            Vector3 place = new(random.NextSingle() * 8 - 4, random.NextSingle() * 15 - 7.5f, 0);
            new Node("enemy", game.Root) { Position = place }.Add<Enemy>();
        }
        Node field = new("field", game.Root);
        int plants = Plant(field);

        void Frame(bool withPlants)
        {
            if (field.Active != withPlants) field.Active = withPlants;
            game.Step();
        }
        Turns.Compare($"{Towers} towers, {Enemies} enemies", ("no plants", () => Frame(false)), ($"{plants} plants", () => Frame(true)));
        foreach (bool withPlants in (bool[])[false, true])
        {
            // One frame goes uncounted, since switching the field on or off may allocate.
            Frame(withPlants);
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < Rounds; i++) Frame(withPlants);
            // Whole division: fewer than 100 bytes in the 100 frames together show as 0.
            long bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / Rounds;
            Console.WriteLine($"{(withPlants ? "With" : "No")} plants: {Renderer.Current!.Batch.Calls} draw calls, {bytes} bytes a frame");
        }
    }

    static void FillAtlas()
    {
        // Sorted before the shuffle, so that the fixed seed gives the same order however the disk
        // lists its folders. Backslashes are replaced first because the filter looks for "/UI".
        Sprite[] all = [.. Directory.GetDirectories(Folders.Assets, "*", SearchOption.AllDirectories)
            .Select(folder => Path.GetRelativePath(Folders.Assets, folder).Replace('\\', '/'))
            .Where(folder => folder.Contains("VessarkQV") && !folder.Contains("/UI"))
            .Order().SelectMany(Assets.All<Sprite>)];
        new Random(1).Shuffle(all);
        foreach (Sprite sprite in all) Renderer.Current!.Atlas.Find(sprite);
    }

    /// <summary>Trees and shrubs bend differently. Returns how many there are.</summary>
    static int Plant(Node field)
    {
        // The longest list wins; a level without vegetation counts as an empty one.
        QVVegetationDef[] plants = QVCampaignConfig.Data.levels.Select(level => level.vegetation ?? []).MaxBy(list => list.Length)!;
        Material trees = Assets.Load<Material>("Materials/QVVegetationSway")!, shrubs = new(trees);
        trees.Values.Set(new Uniform("_SwayBendRad"), 0.065f);
        shrubs.Values.Set(new Uniform("_SwayBendRad"), 0.115f);
        SpriteShape strips = SpriteShape.Strips(10);
        foreach (QVVegetationDef plant in plants)
        {
            Material material = plant.id.StartsWith("tree_") ? trees : shrubs;
            // Map rows count downwards and world y upwards: a plant at (20, 10) stands at (4, 6).
            SpriteView view = Stand(field, "VessarkQVArt/Props/Vegetation/" + plant.id, material, new Vector2(plant.x - 16, 16 - plant.y));
            view.Sprite!.Shape = strips;
            view.Extra = new Vector4(plant.x * plant.y, 1, view.Sprite!.Bounds.Y, view.Sprite.Bounds.Height);
        }
        return plants.Length;
    }

    static SpriteView Stand(Node parent, string picture, Material material, Vector2 foot)
    {
        SpriteView view = new Node("one", parent) { Position = new Vector3(foot, foot.Y * 0.001f) }.Add<SpriteView>();
        view.Sprite = Assets.Load<Sprite>(picture);
        view.Material = material;
        view.Order = 10;
        return view;
    }

    /// <summary>
    /// Makes a new material at each call, so a group calls it once and shares the result: the
    /// towers one with mark 1, the enemies one with mark 0.
    /// </summary>
    static Material Marked(float mark)
    {
        Material material = new(Assets.Load<Shader>("Shaders/VessarkQVOccluderStencil")!);
        material.Values.Set(new Uniform("_StencilRef"), mark);
        material.Values.Set(new Uniform("_FlashColor"), Vector4.One);
        return material;
    }

    /// <summary>Walks, flashes now and then, and shows as an outline where it is hidden.</summary>
    sealed class Enemy : Component
    {
        static readonly IReadOnlyList<Sprite>[] walks = [.. ((string[])["Armored", "Berserker", "Boss", "Druid", "Grunt"])
            .Select(kind => Assets.All<Sprite>($"AIGenAssets/VessarkQV/Enemies/{kind}Walk8fps"))];
        static readonly Material flesh = Marked(0), line = new(Assets.Load<Shader>("Shaders/VessarkQVOccludedOutline")!);
        static int born;

        readonly int number = born++;
        SpriteView body = null!, outline = null!;

        protected override void Added()
        {
            body = Node.Add<SpriteView>();
            outline = new Node("outline", Node).Add<SpriteView>();
            body.Material = flesh;
            body.Order = 10;
            line.Values.Set(new Uniform("_OutlineColor"), Vector4.One);
            line.Values.Set(new Uniform("_AlphaCutoff"), 0.35f);
            outline.Material = line;
            outline.Order = 11;
            // From 3 to 3.8 by kind. It is kept in the view because the enemies share one line
            // material, which can hold only a common value.
            outline.Extra = new Vector4(3 + number % walks.Length * 0.2f, 0, 0, 0);
            outline.Color = new Color(0, 0, 0, 0);
        }

        protected override void Frame()
        {
            // Rises by 0.001 a frame without an upper limit. As z follows, the enemies' depths
            // keep shifting against the towers, which stand.
            float y = Node.Position.Y + 0.001f;
            Node.Position = new Vector3(Node.Position.X, y, y * 0.001f);
            // Depends on the number alone, so the same one in seven keeps the mark for the whole
            // run.
            body.Extra = new Vector4(number % 7 == 0 ? 1 : 0, 0, 0, 0);
            // Body and outline take the same picture, so that they match. It changes every 8
            // frames, and a walk needs at least 8 pictures: enemy 7 at frame 40 shows number (5 +
            // 7) % 8 = 4 of the third kind.
            body.Sprite = outline.Sprite = walks[number % walks.Length][(int)(Clock.Frame / 8 + number) % 8];
        }
    }
}
