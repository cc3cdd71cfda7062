namespace VessarkQV.Game;

/// <summary>
/// The ground of the board with its roads, sea lanes and grid lines. A level that has all its sheets is painted; else a drawn road lies on
/// a meadow, or at least on coloured cells.
/// </summary>
sealed class Ground
{
    readonly BoardSite site;
    readonly BoardWishes wishes;

    // Null where this ground has none.
    readonly QVDualGridTerrain? terrain;
    readonly GroundPlate? plate;
    readonly FlatGround? cells;
    readonly RoadSketch? sketch;
    readonly RoadEdges? edges;
    readonly GridLines? lines;

    readonly QVSealaneFlow sealanes;
    readonly bool wasLaid;
    int shownRoad;

    public Ground(BoardSite site, BoardWishes wishes)
    {
        this.site = site;
        this.wishes = wishes;
        wasLaid = IsLaid;
        bool hasStrokes = QVSpriteMap.HasBattlefieldArt && !QVSpriteMap.HasAlterTerrainArt;
        if (ReadLevel("level terrain rejected") != null) terrain = QVDualGridTerrain.Make(site);
        if (terrain == null)
        {
            if (QVSpriteMap.HasRoadSketchArt) sketch = new RoadSketch(site);
            else if (hasStrokes) edges = new RoadEdges(site);
            if (QVSpriteMap.GroundPlate is { } meadow) plate = new GroundPlate(site, meadow);
            else cells = new FlatGround(site, withRoad: sketch == null);
        }
        if (hasStrokes) lines = new GridLines(site);
        sealanes = site.Root.Add(new QVSealaneFlow(site));
        ApplyGridVisibility(false);
        Refresh();
    }

    /// <summary>The level has got ground of its own since, which looks different from the first cell to the last.</summary>
    public bool IsOutdated => IsLaid && !wasLaid;

    /// <summary>The road has changed since the last <see cref="Refresh"/>.</summary>
    public bool IsStale => site.Sim.RoadVersion != shownRoad;

    public bool GridLinesVisible => lines is { Visible: true };

    /// <summary>The tiles of the road. Null: it has none of its own.</summary>
    public TileMap? Road => terrain?.Road ?? sketch?.Pieces;

    /// <summary>Shows the road and the level's ground as they are now.</summary>
    public void Refresh()
    {
        shownRoad = site.Sim.RoadVersion;
        if (terrain != null && ReadLevel("level terrain rejected on repaint") is { } layers) terrain.Paint(layers);
        cells?.Refresh();
        sketch?.Refresh();
        edges?.Refresh();
        sealanes.Refresh();
    }

    /// <summary>Stretches a ground that is one picture as far as the camera sees.</summary>
    public void FitPlate() => plate?.Fit();

    /// <param name="wanted">Whether a tower is being dragged. The map editor can show the lines without.</param>
    public void ApplyGridVisibility(bool wanted) => lines?.Show(wanted || wishes.GridLinesForced, wishes.GridLinesForced);

    bool IsLaid => site.Level is { terrain.Length: > 0 };

    /// <summary>The level's ground with the road as it is now. Null: it has none, or none that can be read.</summary>
    QVTerrainLayers? ReadLevel(string complaint)
    {
        if (site.Level is not { terrain.Length: > 0 } level) return null;
        try
        {
            QVTerrainLayers layers = QVTerrainLayers.Parse(level.terrain, site.Sim.Cfg.gridCols, site.Sim.Cfg.gridRows);
            layers.ApplyAuthoringMasks(level.cityBase, level.scorched);
            layers.PaintLane(site.Sim.IsRoadPaint);
            return layers;
        }
        catch (ArgumentException e)
        {
            Log.Error($"[QVBoardView] {complaint}: {e.Message}");
            return null;
        }
    }
}
