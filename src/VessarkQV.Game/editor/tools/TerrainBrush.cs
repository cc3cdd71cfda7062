namespace VessarkQV.Game;

/// <summary>Paints the ground, with road and sea lane where the battle lets them change.</summary>
sealed class TerrainBrush(EditedMap map, QVMapBrushKind brush, string caption, Color swatch) : MapTool(map, caption, swatch)
{
    const float ToastSeconds = 2.5f;

    public override void Press(int x, int y) => Paint(x, y);
    public override void Drag(int x, int y) => Paint(x, y);

    void Paint(int x, int y)
    {
        // A bridge needs the water below it.
        if (Map.Sim.IsBridgeCell(x, y) && brush is not (QVMapBrushKind.Water or QVMapBrushKind.Sealane))
        {
            Map.Say("REMOVE THE BRIDGE BEFORE PAINTING OVER ITS RIVER", ToastSeconds);
            return;
        }
        if (!QVMapBrush.PreservesLanes(brush)) SetRoad(x, y);
        QVMapBrushKind painted = SetLane(x, y);
        QVTerrainLayers ground = Map.GroundAt(x, y);
        QVMapBrush.Apply(ground, painted, 0, 0);
        if (QVMapBrush.ClearsPlants(brush) || QVMapBrush.ClearsPlants(painted)) Map.ClearPlants((px, py) => (px, py) == (x, y));
        Map.SetGround(x, y, ground);
    }

    /// <summary>
    /// The battle keeps road that an entrance, the goal or an enemy needs, and allows none below a tower. Without road, its paint goes too.
    /// </summary>
    void SetRoad(int x, int y)
    {
        bool isRoad = QVMapBrush.IsRoad(brush);
        bool changed = Map.Sim.SetRoadCell(x, y, isRoad);
        if (!isRoad) changed |= Map.Sim.RemoveRoadPaint(x, y);
        if (changed) Map.KeepRoad();
    }

    /// <summary>Adds or removes the sea lane. Returns what to paint: not the brush's own ground where the lane could not change.</summary>
    QVMapBrushKind SetLane(int x, int y)
    {
        QVSim sim = Map.Sim;
        bool wanted = brush == QVMapBrushKind.Sealane, was = sim.IsSeaCell(x, y);
        if (QVMapBrush.PreservesLanes(brush)) return was ? QVMapBrushKind.Sealane : brush;
        if (wanted == was) return brush;
        if (was && LandingNeeds(x, y))
        {
            Map.Say("A LANDING POINT NEEDS A SEALANE CELL BESIDE IT", ToastSeconds);
            return QVMapBrushKind.Sealane;
        }
        if (sim.SetSeaCell(x, y, wanted)) return brush;
        Map.Say(wanted ? "A LANDING POINT IS STANDING THERE" : "A SHIP IS USING THAT CELL", ToastSeconds);
        return wanted ? QVMapBrushKind.Water : QVMapBrushKind.Sealane;
    }

    /// <summary>A landing has no other cell of the lane beside it.</summary>
    bool LandingNeeds(int x, int y)
    {
        QVSim sim = Map.Sim;
        foreach ((int lx, int ly) in sim.LandingCells)
            if (Math.Abs(lx - x) + Math.Abs(ly - y) == 1
                && !Other(lx + 1, ly) && !Other(lx - 1, ly) && !Other(lx, ly + 1) && !Other(lx, ly - 1)) return true;
        return false;

        bool Other(int ox, int oy) => (ox, oy) != (x, y) && sim.IsSeaCell(ox, oy);
    }
}
