/*
 * Draws one level into a bitmap in layers. Ground and bridges go straight onto the canvas, while
 * the Add methods only queue upright things with the row of their foot and note where fires burn.
 * Once all are queued, Draw sorts them by foot, paints them, and for a night level lays darkness
 * over the result, broken by the noted lights. Both lists only grow, so a Board serves a single
 * Draw.
 */
namespace Preview;

/// <summary>A level as its battle begins: what the camera shows, with one more cell around it.</summary>
sealed class Board(QVLevelDef level)
{
    const string Props = "VessarkQVArt/Props/", Plants = Props + "Vegetation/", Towers = "VessarkQVArt/Towers/";
    const string Landing = "VessarkQVArt/Markers/icon_landing_anchor", Walls = "VessarkQVArt/Terrain/Wall/";

    /// <summary>What stands farther down the board hides what stands above.</summary>
    readonly List<(float Foot, Action<SKCanvas> Draw)> standing = [];

    /// <summary>In cells.</summary>
    readonly List<(float X, float Y, float Radius)> lights = [];

    public SKBitmap Draw()
    {
        int[] play = level.playRect!;
        // The play area is left, top, width and height. With 3, 2, 10, 6 this gives left 2, top 1,
        // 12 by 8 cells, so 768 by 512 pixels.
        SKRectI seen = SKRectI.Create(play[0] - 1, play[1] - 1, play[2] + 2, play[3] + 2);
        SKBitmap picture = new(seen.Width * Paintings.Cell, seen.Height * Paintings.Cell);
        using SKCanvas canvas = new(picture);
        canvas.Scale(Paintings.Cell);
        // Scaling comes first, so this shift, like all later coordinates, is in cells.
        canvas.Translate(-seen.Left, -seen.Top);

        // The terrain clears the canvas, so it must come before everything else.
        new Terrain(level).Draw(canvas, seen);
        DrawBridges(canvas);
        AddGoal();
        AddWalls();
        foreach (QVVegetationDef plant in level.vegetation ?? []) AddPlant(plant);
        foreach (QVMapDecorationDef decoration in level.decorations ?? []) AddDecoration(decoration);
        foreach (QVPrePlacedDef tower in level.prePlaced ?? []) AddTower(tower.tower, tower.x, tower.y);
        foreach (QVLightDef light in level.lights ?? []) AddTower("brazier", light.x, light.y);
        foreach (int[] cell in (level.landings ?? []).Chunk(2)) Add(Landing, cell[0] + 0.5f, cell[1] + 0.5f, width: 0.72f);
        // The sort is stable: things with the same foot keep the order in which they were added,
        // so a plant covers a wall that ends on the same line.
        foreach ((float _, Action<SKCanvas> draw) in standing.OrderBy(thing => thing.Foot)) draw(canvas);
        if (level.scene == "night") DrawNight(canvas);
        return picture;
    }

    void DrawBridges(SKCanvas canvas)
    {
        foreach (QVBridgeDef bridge in level.bridges ?? [])
        {
            float x = bridge.x + QVBridge.Width(bridge.size, bridge.vertical) / 2f;
            float y = bridge.y + QVBridge.Height(bridge.size, bridge.vertical) / 2f;
            // It lies on both banks, and its picture has some air around it.
            float side = (bridge.size + 0.59f) * 512 / 472;
            // A bridge of size 2 is drawn 2.59 * 512 / 472, about 2.81 cells wide; its height
            // follows from the picture's proportions.
            canvas.DrawThing($"{Props}bridge_1x{bridge.size}{(bridge.vertical ? "_v" : "")}", x, y, side);
        }
    }

    void AddGoal()
    {
        int x = level.goal![0], y = level.goal[1];
        Add(Props + "goal_building", x + 0.5f, y + 2, width: 3);
        lights.Add((x + 0.5f, y + 0.5f, 2.6f));
    }

    void AddWalls()
    {
        for (int y = 0; y < level.gridRows; y++)
            for (int x = 0; x < level.gridCols; x++)
            {
                if (!IsWall(x, y)) continue;
                string joined = QVWallAutotile.Signature(x, y, level.gridCols, level.gridRows, IsWall);
                Add(Walls + QVWallAutotile.SpriteName(joined), x + 0.5f, y + 1);
            }

        bool IsWall(int x, int y) => QVWallAutotile.IsWall(level.walls, x, y);
    }

    void AddPlant(QVVegetationDef plant)
    {
        bool isField = plant.id == "shrub_hand_barley", isLarge = plant.id.Contains("_hand_");
        // The clamp keeps a field's x at least one cell from either side of the grid: a plant at x
        // 0 stands at 1, one in the last column at gridCols - 1.
        if (isField) Add(Plants + plant.id, Math.Clamp(plant.x + 1, 1, level.gridCols - 1), plant.y + 1.9f);
        else Add(Plants + plant.id, plant.x + 0.5f, plant.y + 0.78f, scale: isLarge ? 1 : 0.94f);
    }

    void AddDecoration(QVMapDecorationDef decoration)
    {
        QVMapDecoration.TryFootprint(decoration.id, out int width, out int height);
        float x = decoration.x + width / 2f, foot = decoration.y + height;
        // Something held by its top edge is still sorted by its foot: at y 4 and two cells high,
        // it is drawn from 4 but takes its turn at 6.
        Add($"{Props}prop_{decoration.id}", x, QVMapDecoration.UsesTopEdgeAnchor(decoration.id) ? decoration.y : foot, foot: foot);
        if (decoration.id == QVMapDecoration.Torch1x1) lights.Add((x, foot - 0.6f, 1.8f));
    }

    void AddTower(string id, int x, int y)
    {
        // Braziers come both from the placed towers and from the level's lights; handling them
        // here gives either kind its glow.
        if (id == "brazier")
        {
            Add(Props + "prop_brazier_1x1", x + 0.5f, y + 1);
            lights.Add((x + 0.5f, y + 0.3f, 2));
        }
        // The games draw other towers smaller than their pictures say; with their eaves they are a little wider than a cell.
        else Add($"{Towers}tower_{id}", x + 0.5f, y + 1, width: 1.14f);
    }

    /// <summary>
    /// Without a foot, y also decides the drawing order. A missing picture is reported and skipped,
    /// so the rest of the level still appears.
    /// </summary>
    void Add(string path, float x, float y, float? width = null, float scale = 1, float? foot = null)
    {
        if (Paintings.Has(path)) standing.Add((foot ?? y, canvas => canvas.DrawThing(path, x, y, width, scale)));
        else Console.Error.WriteLine($"{level.id}: nobody has painted {path}");
    }

    /// <summary>Everything takes the colour of the night, except where a fire gives it back its own.</summary>
    void DrawNight(SKCanvas canvas)
    {
        using SKPaint multiply = new() { BlendMode = SKBlendMode.Multiply };
        // The layer is multiplied onto the picture only at Restore, so the glows first replace the
        // blue inside it. A grey of 200 becomes about (42, 60, 111) in the dark, but (200, 180,
        // 153) at the heart of a fire.
        canvas.SaveLayer(multiply);
        canvas.DrawColor(new SKColor(53, 76, 142));
        // The outer colour has no opacity, so a glow fades into the night without a visible rim.
        SKColor[] fire = [new(255, 230, 195), new(255, 200, 140, 0)];
        foreach ((float x, float y, float radius) in lights)
        {
            using SKShader glow = SKShader.CreateRadialGradient(new SKPoint(x, y), radius, fire, SKShaderTileMode.Clamp);
            using SKPaint paint = new() { Shader = glow };
            canvas.DrawCircle(x, y, radius, paint);
        }
        canvas.Restore();
    }
}
