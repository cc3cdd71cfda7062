/*
 * Toggles one plant per cell. A press on a plant removes it, of whatever family, before any rule
 * is asked, so a plant on a forbidden cell can still be taken away. An empty cell goes through
 * Refusal, and then IdFor picks the variant from the family and the cell.
 */
namespace VessarkQV.Game;

/// <summary>Sets a plant of one family, or takes away the one that is there.</summary>
sealed class PlantTool(EditedMap map, int family, string caption) : MapTool(map, caption, new Color(0.30f, 0.52f, 0.26f))
{
    /// <summary>
    /// A family is known by its index here, which also enters the hash in IdFor. Reordering
    /// families, or changing the order or number of ids, changes which plant a cell gets when it is
    /// planted anew.
    /// </summary>
    public static readonly (string Caption, string[] Ids)[] Families =
    [
        ("GRASS", ["shrub_hand_grass", "shrub_hand_clump"]),
        ("BUSH", [.. Numbered("shrub"), "shrub_hand_round", "shrub_hand_spiky"]),
        ("TREE", [.. Numbered("tree"), "tree_hand_oak"]),
        ("BARLEY", ["shrub_hand_barley"]),
    ];

    public override void Press(int x, int y)
    {
        QVVegetationDef[] plants = Map.Level.vegetation ?? [];
        int there = Array.FindIndex(plants, plant => (plant.x, plant.y) == (x, y));
        if (there >= 0) Map.SetPlants(plants.Where((_, i) => i != there));
        else if (Refusal(x, y) is { } refusal) Map.Say(refusal);
        else Map.SetPlants(plants.Append(new QVVegetationDef { id = IdFor(family, x, y), x = x, y = y }));
    }

    /// <summary>Plants vary from cell to cell, but a cell always gets the same one.</summary>
    public static string IdFor(int family, int x, int y)
    {
        string[] ids = Families[family].Ids;
        // The products may overflow and wrap, and the mask drops the sign bit, so the index can't
        // be negative. For GRASS (family 0, two ids), cell (0,0) gives 0 and the first id; cell
        // (1,0) gives the odd number 73856093 and the second.
        return ids[(unchecked((x * 73856093) ^ (family * 83492791) ^ (y * 19349663)) & int.MaxValue) % ids.Length];
    }

    string? Refusal(int x, int y)
    {
        QVSim sim = Map.Sim;
        if (sim.IsPathCell(x, y)) return "NOTHING GROWS ON THE ROAD";
        if (sim.IsBridgeCell(x, y)) return "NOTHING GROWS ON A BRIDGE";
        if (Map.TerrainAt(x, y) == QVMapBrush.Legend(QVMapBrushKind.Water)) return "NOTHING GROWS IN THE RIVER";
        if (sim.SpawnCells.Any(entrance => EntranceTool.Touches(entrance, x, y))) return "KEEP THE ENTRANCE MARKER CLEAR";
        bool hidesGoal = sim.TryGetGoalCell(out int goalX, out int goalY) && GoalTool.Hides(goalX, goalY, x, y);
        return hidesGoal ? "KEEP THE EXIT BUILDING CLEAR" : null;
    }

    static IEnumerable<string> Numbered(string kind) => Enumerable.Range(1, 10).Select(number => $"{kind}_{number:D2}");
}
