/*
 * Toggles a landing point through the simulation, which checks the cell and names its reason when
 * it refuses. The map's water is stored only after a success; otherwise the reason picks the
 * message, and an unknown or null one gets the general text.
 */
namespace VessarkQV.Game;

/// <summary>Sets and removes the places where ships put their troops ashore.</summary>
sealed class LandingTool(EditedMap map) : MapTool(map, "LANDING", new Color(0.94f, 0.62f, 0.22f))
{
    public override string Hint => "TAP GROUND NEXT TO THE SEALANE TO ADD OR REMOVE A LANDING POINT";

    public override void Press(int x, int y)
    {
        if (Map.Sim.ToggleLanding(x, y, out string? refusal)) Map.KeepWater();
        else
            Map.Say(refusal switch
            {
                "water" => "A LANDING POINT STANDS ON THE GROUND, NOT IN THE SEALANE",
                "nowater" => "A LANDING POINT NEEDS A SEALANE CELL BESIDE IT",
                _ => "CANNOT PLACE A LANDING POINT THERE",
            });
    }
}
