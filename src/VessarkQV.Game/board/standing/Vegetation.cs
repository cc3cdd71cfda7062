namespace VessarkQV.Game;

/// <summary>Trees, bushes and crops, swaying in the wind.</summary>
sealed class Vegetation
{
    /// <summary>Where it is rooted, in cells below the middle of its cell.</summary>
    const float RootDepth = 0.28f;

    /// <summary>A field of barley covers two cells each way, and stands this high over their lower edge.</summary>
    const float BarleyFoot = 0.09375f;

    /// <summary>The numbered plants were painted for cells of 136 pixels.</summary>
    const float NumberedScale = 128 / 136f;

    /// <summary>Wind moves points of one height alike, so a plant bends in strips. Sharing these, all plants are drawn at once.</summary>
    static readonly SpriteShape strips = SpriteShape.Strips(10);

    readonly BoardSite site;
    readonly Material? wind = Assets.Load<Material>(QVVegetationSway.MaterialPath);
    readonly List<(int[] Cells, Node Node)> plants = [];

    public Vegetation(BoardSite site)
    {
        this.site = site;
        if (wind == null) Log.Warn($"[QVVegetationSway] Resources/{QVVegetationSway.MaterialPath} is missing; vegetation stays still.");
        Rebuild();
    }

    public void Rebuild()
    {
        foreach ((int[] _, Node plant) in plants) plant.Destroy();
        plants.Clear();
        foreach (QVVegetationDef def in site.Level?.vegetation ?? [])
        {
            if (QVSpriteMap.VegetationSprite(def.id) is { } sprite) plants.Add((CellsOf(def), Grow(def, sprite)));
            else Log.Warn($"[QVBoardView] missing vegetation sprite '{def.id}'");
        }
    }

    /// <summary>See <see cref="BoardSite.Built"/>.</summary>
    public void HideUnderTowers()
    {
        foreach ((int[] cells, Node plant) in plants) plant.Active = !site.IsBuiltOver(cells);
    }

    Node Grow(QVVegetationDef def, Sprite sprite)
    {
        sprite.Shape = strips;
        SpriteView plant = site.Place($"Vegetation_{def.id}_{def.x}_{def.y}", sprite, BoardOrder.Standing);
        plant.Material = wind;
        plant.Extra = QVVegetationSway.Traits(def.id, def.x, def.y, sprite.Bounds);
        plant.Node.Position = BoardSite.Standing(RootOf(def));
        if (!QVSpriteMap.IsHandAuthoredVegetation(def.id)) plant.Node.Scale = new Vector2(NumberedScale);
        return plant.Node;
    }

    Vector3 RootOf(QVVegetationDef def)
    {
        if (def.id != QVVegetationSway.BarleyId) return site.Game.WorldFromGrid(def.x + 0.5, def.y + 0.5 + RootDepth);
        (int x, int y) = FieldOf(def);
        return site.Game.WorldFromGrid(x + 1, y + 2 - BarleyFoot);
    }

    int[] CellsOf(QVVegetationDef def)
    {
        if (def.id != QVVegetationSway.BarleyId) return site.Keys(def.x, def.y, 1, 1);
        (int x, int y) = FieldOf(def);
        return site.Keys(x, y, 2, 2);
    }

    /// <summary>The upper left cell of a field of barley. At the right and at the lower edge it moves back, to lie on the board.</summary>
    (int X, int Y) FieldOf(QVVegetationDef def) =>
        (Math.Min(def.x, site.Sim.Cfg.gridCols - 2), Math.Min(def.y, site.Sim.Cfg.gridRows - 2));
}
