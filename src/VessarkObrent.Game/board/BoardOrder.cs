namespace VessarkObrent.Game;

/// <summary>What is drawn over what on the board, from the ground up.</summary>
static class BoardOrder
{
    public const int Land = -10, Tiles = 0;

    /// <summary>Decorations, lines, rails and the bands of gates, which lie on the tiles.</summary>
    public const int Marks = 1;
    public const int Corners = 2, Gates = 2, BuildingEdges = 2, LowDust = 2;
    public const int Buildings = 3, BuildingBars = 4, Selection = 4, Pips = 5, Range = 5, GateArrows = 6;

    /// <summary>Among each other, those lower on the board are in front.</summary>
    public const int Enemies = 20;
    public const int EnemyBars = 21, Bags = 23, Dust = 24, Shots = 30;
}
