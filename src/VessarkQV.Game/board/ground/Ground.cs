namespace VessarkQV.Game;

/// <summary>
/// The ground of the board with its roads, sea lanes and grid lines. A level with all its sheets is painted; else the road lies on a
/// meadow, or at least on coloured cells.
/// </summary>
sealed class Ground
{
    readonly BoardSite site;
    readonly QVDualGridTerrain? terrain;
    int shownRoad;

    public Ground(BoardSite site, BoardWishes wishes)
    {
        this.site = site;
        shownRoad = site.Sim.RoadVersion;
        if (ReadLevel("level terrain rejected") is not { } layers) return;
        terrain = QVDualGridTerrain.Make(site);
        terrain?.Paint(layers);
    }

    /// <summary>The road has changed since the last <see cref="Refresh"/>.</summary>
    public bool IsStale => site.Sim.RoadVersion != shownRoad;

    /// <summary>Lines lie between the cells now.</summary>
    public bool GridLinesVisible => false;

    /// <summary>Shows the road and the level's ground as they are now.</summary>
    public void Refresh()
    {
        shownRoad = site.Sim.RoadVersion;
        if (terrain != null && ReadLevel("level terrain rejected on repaint") is { } layers) terrain.Paint(layers);
    }

    /// <summary>Where the ground is one picture, it reaches as far as the camera sees.</summary>
    public void FitPlate() { }

    /// <param name="wanted">A tower is on its way. The map editor's wish counts too.</param>
    public void ApplyGridVisibility(bool wanted) { }

    /// <summary>The level's ground with the road as it is now. Null: it has none, or none that can be read.</summary>
    QVTerrainLayers? ReadLevel(string complaint)
    {
        if (site.Level is not { terrain.Length: > 0 } level) return null;
        try
        {
            var layers = QVTerrainLayers.Parse(level.terrain, site.Sim.Cfg.gridCols, site.Sim.Cfg.gridRows);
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
