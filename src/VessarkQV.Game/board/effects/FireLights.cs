namespace VessarkQV.Game;

/// <summary>
/// What burning ground lights up at night. There is one light for each cell, however many fires burn in it: together they would bleach
/// everything near.
/// </summary>
sealed class FireLights
{
    const float Cells = 2.4f, Strength = 0.8f, FlickersPerSecond = 1.7f, Flicker = 0.12f;

    readonly BoardSite site;
    readonly SpriteRow lights;
    readonly Vector2 size;

    /// <summary>By cell, in this frame: how many fires burn there, and the sum of their places. Those that go out count less.</summary>
    readonly float[] heat;
    readonly Vector2[] places;
    readonly List<int> burning = [];

    public FireLights(BoardSite site)
    {
        this.site = site;
        lights = new SpriteRow(site, "FireLight", QVSpriteMap.FireLight, BoardOrder.Torches);
        size = QVSpriteMap.ScaleForWorldSize(QVSpriteMap.FireLight, Cells, Cells * site.CellRatio);
        int cells = site.Sim.Cfg.gridCols * site.Sim.Cfg.gridRows;
        heat = new float[cells];
        places = new Vector2[cells];
    }

    /// <param name="strength">0 to 1.</param>
    public void Add(Vector3 place, double x, double y, float strength)
    {
        int cell = site.Key((int)x, (int)y);
        if (strength <= 0 || cell < 0 || cell >= heat.Length) return;
        if (heat[cell] == 0) burning.Add(cell);
        heat[cell] += strength;
        places[cell] += strength * new Vector2(place.X, place.Y);
    }

    /// <summary>After all fires of this frame were added.</summary>
    public void Shine()
    {
        float night = burning.Count == 0 ? 0 : QVNightSceneEffect.NightAmount(site.Game);
        QVNightSceneDef def = QVConfig.Data.nightScene;
        foreach (int cell in burning)
        {
            if (night > 0 && NightLight.FireColors is { } colors)
            {
                SpriteView light = lights.Next();
                light.Material = colors;
                light.Node.Position = new Vector3(places[cell] / heat[cell], 0);
                light.Node.Scale = size;
                float flicker = 1 - Flicker * (1 + MathF.Sin((float)Clock.Now * FlickersPerSecond * MathF.Tau + cell));
                light.Color = NightLight.LightColor(def.torchR, def.torchG, def.torchB, night * flicker * MathF.Min(Strength, heat[cell]));
            }
            heat[cell] = 0;
            places[cell] = Vector2.Zero;
        }
        burning.Clear();
        lights.HideRest();
    }
}
