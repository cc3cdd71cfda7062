namespace VessarkQV.Game;

/// <summary>Light on the road at night: on its surface, in its own shape, and a glow over each of its cells.</summary>
sealed class RoadLights
{
    readonly BoardSite site;
    readonly Ground ground;

    /// <summary>Null: the numbers want none, or it never gets dark.</summary>
    readonly TileMap? surface, glows;
    readonly Tile? glow;

    public RoadLights(BoardSite site, Ground ground)
    {
        this.site = site;
        this.ground = ground;
        QVNightSceneDef night = QVConfig.Data.nightScene;
        if (!QVNightSceneEffect.NightIsOn(site.Game) || NightLight.AdditiveMaterial is not { } light) return;
        if (night.roadGlowIntensity > 0)
        {
            glows = site.PlaceTiles("NightRoadGlows", BoardOrder.RoadGlows, BoardSite.OnCells, light);
            glows.Color = NightLight.LightColor(night.roadLightR, night.roadLightG, night.roadLightB, night.roadGlowIntensity);
            Sprite round = QVSpriteMap.GlowSprite;
            glow = new Tile(round, Color.White, QVSpriteMap.ScaleForWorldWidth(round, night.roadGlowCells));
        }
        if (night.roadLightIntensity > 0 && ground.Road is { } road)
        {
            surface = site.PlaceTiles("NightRoadLights", BoardOrder.RoadLights, road.Anchor, light);
            surface.Color = NightLight.LightColor(night.roadLightR, night.roadLightG, night.roadLightB, night.roadLightIntensity);
        }
        Refresh();
    }

    /// <summary>Call it after the road has changed.</summary>
    public void Refresh()
    {
        for (int y = 0; glows != null && y < site.Sim.Cfg.gridRows; y++)
            for (int x = 0; x < site.Sim.Cfg.gridCols; x++) glows[x, -y] = site.Sim.IsPathCell(x, y) ? glow : null;
        if (surface != null) Cover(surface, ground.Road!);
    }

    /// <summary>Where tiles overlap, light would add up to bright seams: so they only touch.</summary>
    static void Cover(TileMap surface, TileMap road)
    {
        surface.Clear();
        Rect used = road.Used;
        for (int y = (int)used.Y; y < used.Y + used.Height; y++)
            for (int x = (int)used.X; x < used.Right; x++)
                if (road[x, y]?.Sprite is { } piece) surface[x, y] = new Tile(piece, Color.White, QVSpriteMap.ScaleForWorldWidth(piece, 1));
    }
}
