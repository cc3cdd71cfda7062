/*
 * Toggles a ship entrance through the simulation and stores the map's water only when that
 * succeeds; a refusal other than "sealane" gets the general message.
 */
namespace VessarkQV.Game;

/// <summary>Opens and closes the entrances for ships.</summary>
sealed class SeaEntranceTool(EditedMap map) : MapTool(map, "SHIP IN", new Color(0.20f, 0.55f, 0.90f))
{
    public override string Hint => "TAP A SEALANE CELL TO ADD OR REMOVE A SHIP ENTRANCE";

    public override void Press(int x, int y)
    {
        if (Map.Sim.ToggleSeaSpawn(x, y, out string? refusal)) Map.KeepWater();
        else Map.Say(refusal == "sealane" ? "A SHIP ENTRANCE HAS TO STAND ON THE SEALANE" : "CANNOT PLACE A SHIP ENTRANCE THERE");
    }
}
