/*
 * Toggles a walking entrance on the tapped cell. The simulation has the last word on each change
 * and this tool turns its refusals into messages; after a change that was accepted, Keep clears
 * the plants around the cell and stores the entrances.
 */
namespace VessarkQV.Game;

/// <summary>Opens and closes the entrances for enemies on foot.</summary>
sealed class EntranceTool(EditedMap map) : MapTool(map, "ENTRY", new Color(0.26f, 0.72f, 0.38f))
{
    public override string Hint => "TAP A ROAD CELL TO ADD OR REMOVE AN ENTRANCE";

    public override void Press(int x, int y)
    {
        QVSim sim = Map.Sim;
        if (!sim.IsFlowNav) Map.Say("THIS LEVEL DOES NOT USE FREE NAVIGATION");
        else if (sim.IsSpawnCell(x, y))
        {
            // The tool doesn't count entrances itself: a false from RemoveSpawnCell is taken to
            // mean the last one.
            if (sim.RemoveSpawnCell(x, y)) Keep(x, y);
            else Map.Say("A MAP NEEDS AT LEAST ONE ENTRANCE");
        }
        else if (!sim.IsPathCell(x, y)) Map.Say("AN ENTRANCE HAS TO STAND ON THE ROAD");
        else if (sim.AddSpawnCell(x, y)) Keep(x, y);
        else Map.Say("THE GOAL BUILDING IS STANDING THERE");
    }

    /// <summary>Its marker covers the cells around it.</summary>
    public static bool Touches((int X, int Y) entrance, int x, int y) => Math.Abs(x - entrance.X) <= 1 && Math.Abs(y - entrance.Y) <= 1;

    /// <summary>
    /// Runs after opening and after closing. The cleared area is the 3 by 3 block around the cell.
    /// </summary>
    void Keep(int x, int y)
    {
        Map.ClearPlants((px, py) => Touches((x, y), px, py));
        Map.KeepSpawns();
    }
}
