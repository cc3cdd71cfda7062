namespace VessarkQV.Game;

/// <summary>Moves the goal with the pointer, as far as the entrances let it.</summary>
sealed class GoalTool(EditedMap map) : MapTool(map, "EXIT", Color.Clear)
{
    /// <summary>The goal moves only when the pointer comes to another cell.</summary>
    public override void Press(int x, int y) { }

    public override void Drag(int x, int y)
    {
        if (!Map.Sim.SetGoalCell(x, y)) return;
        Map.ClearPlants((px, py) => Hides(x, y, px, py));
        Map.KeepGoal();
    }

    /// <summary>Whether a plant there would hide the building: on its own cells, or in the row below them.</summary>
    public static bool Hides(int goalX, int goalY, int x, int y) => Math.Abs(x - goalX) <= 1 && y >= goalY - 1 && y <= goalY + 2;
}
