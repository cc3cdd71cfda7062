namespace VessarkQV.Game;

/// <summary>Builds a wall cell by cell. A stroke that begins on stone tears down.</summary>
sealed class WallTool(EditedMap map) : MapTool(map, "WALL", new Color(0.85f, 0.82f, 0.76f))
{
    bool builds;

    public override string Hint => "DRAG TO BUILD THE WALL - START ON STONE TO TEAR IT DOWN";

    public override void Press(int x, int y)
    {
        builds = !QVWallAutotile.IsWall(Map.Level.walls, x, y);
        Drag(x, y);
    }

    public override void Drag(int x, int y)
    {
        string[]? walls = QVWallAutotile.With(Map.Level.walls, Map.Cols, Map.Rows, x, y, builds);
        if (walls != Map.Level.walls) Map.SetWalls(walls);
    }
}
