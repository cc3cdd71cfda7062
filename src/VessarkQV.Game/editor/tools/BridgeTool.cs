namespace VessarkQV.Game;

/// <summary>Lays a bridge by its upper left cell, or takes away the one that covers the cell.</summary>
sealed class BridgeTool(EditedMap map, BridgeTool.Choice choice, int size) : MapTool(map, $"1x{size}", Color.Clear)
{
    /// <summary>Which bridge is held, and how it lies. It is kept while the editor is closed.</summary>
    public sealed class Choice
    {
        /// <summary>0: no bridge is held.</summary>
        public int Size { get; set; }
        public bool Vertical { get; set; }
    }

    public int Size => size;
    public override string Hint => $"TAP A CELL TO LAY A {Caption} BRIDGE - TAP A BRIDGE TO REMOVE IT";

    public override void Press(int x, int y)
    {
        QVSim sim = Map.Sim;
        if (sim.BridgeIndexAt(x, y) >= 0) Remove(x, y);
        else if (sim.AddBridge(size, choice.Vertical, x, y, out string? refusal))
        {
            Map.ClearPlants((px, py) => QVBridge.Covers(x, y, size, choice.Vertical, px, py));
            Map.KeepBridges();
            Map.Say($"{Caption} {(choice.Vertical ? "VERTICAL" : "HORIZONTAL")} BRIDGE AT ({x},{y})");
        }
        else Map.Say(Explain(refusal));
    }

    void Remove(int x, int y)
    {
        if (!Map.Sim.RemoveBridgeAt(x, y))
        {
            Map.Say("A TRAP IS STANDING ON THAT BRIDGE");
            return;
        }
        Map.KeepBridges();
        Map.Say("BRIDGE REMOVED");
    }

    static string Explain(string? refusal) => refusal switch
    {
        "offboard" => "THE BRIDGE WOULD HANG OFF THE BOARD",
        "overlap" => "A BRIDGE IS ALREADY STANDING THERE",
        "joined-short" => "USE ONE 1x2 BRIDGE, NOT TWO JOINED 1x1 BRIDGES",
        "water" => "A BRIDGE CAN ONLY STAND OVER WATER",
        "tower" => "A TOWER IS STANDING THERE",
        _ => "CANNOT PUT A BRIDGE THERE",
    };
}
