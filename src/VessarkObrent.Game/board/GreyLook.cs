/*
 * Builds the board from flat, tinted shapes; the level pip alone asks for a painted picture.
 * LayGround lays the tiles, then the grid, a ring round the senate if there is one, and the rails,
 * and those lines all go through Bar as stretched solids. The other overrides only answer with a
 * Wear or a colour and leave the placing to their caller.
 */
namespace VessarkObrent.Game;

/// <summary>The city in the greys of the landscape layout: shapes alone, to judge a layout by.</summary>
sealed class GreyLook : BoardLook
{
    /// <summary>How much of its cells a building fills, and how wide its edge is, in cells.</summary>
    const float Filled = 0.92f, Edge = 0.07f;

    /// <summary>How far the ring is from the senate, and how wide.</summary>
    const float KeepGap = 1, KeepWidth = 0.6f;

    public override void LayGround(CityBoard board)
    {
        board.PlaceTiles(Fill(ObrentLayoutB.TileLight), Fill(ObrentLayoutB.TileDark));
        DrawGrid(board);
        if (board.City.FindSenate() is { } senate) DrawKeep(board, senate);
        DrawRails(board);
    }

    /// <summary>
    /// Smaller than BuildingEdge by Edge on every side, so that the outline shows around it. A
    /// building of 1 × 1 has an edge piece of 0.92 and a body of 0.92 - 0.14 = 0.78.
    /// </summary>
    public override Wear Building(Building2 building) => new(Shapes.Solid,
        building.Ruined ? ObrentLayoutB.RuinCol : ObrentLayoutB.BuildingGray(building.kind), Size(building) - new Vector2(2 * Edge));

    public override Wear? BuildingEdge(Building2 building) => new(Shapes.Solid, ObrentLayoutB.OutlineCol, Size(building));

    public override Wear LevelPip => new(ObrentSpriteMap.LevelPipArt, Color.White, new(0.46f));

    public override Wear Enemy(string id) => new(Shapes.Circle, ObrentLayoutB.EnemyGray(id), new(0.9f * ObrentSpriteMap.EnemyScale(id)));
    public override Wear Bag => new(Shapes.Diamond, ObrentLayoutB.BagGray, new(0.5f));

    /// <summary>
    /// The triangle points up, so it is turned by -90 to point right like the painted shots. The
    /// circle and the diamond look the same after a quarter turn and need none.
    /// </summary>
    public override Wear Shot(BKind tower) => tower switch
    {
        BKind.Cannon => new(Shapes.Circle, ObrentLayoutB.ProjectileGray, new(0.25f)),
        BKind.Ice or BKind.Ballista => new(Shapes.Diamond, ObrentLayoutB.ProjectileGray, new(0.25f)),
        _ => new(Shapes.Triangle, ObrentLayoutB.ProjectileGray, new(0.25f), Angle: -90),
    };

    public override Wear BarBack => new(Shapes.Solid, ObrentLayoutB.HpBack, new(0.6f, 0.1f));
    public override Color BarFill => ObrentLayoutB.HpFill;
    public override Color BarFillDamaged => ObrentLayoutB.HpDamaged;

    public override Wear Selection => new(Shapes.Solid, ObrentLayoutB.SelectionTint, new(0.94f));
    public override Wear Range => new(Shapes.Ring, ObrentLayoutB.RangeTint, Vector2.One);
    public override Wear Gate => new(Shapes.Solid, ObrentLayoutB.GateBand, new(0.82f));
    public override Wear GateArrow => new(Shapes.Triangle, ObrentLayoutB.GateArrowCol, new(1.05f));
    public override Color GateBand => ObrentLayoutB.GateBand;

    static void DrawGrid(CityBoard board)
    {
        int cols = board.Cols, rows = board.Rows;
        float stroke = ObrentLayoutB.BoardStrokeWorld(cols, rows);
        // Runs to cols inclusive, since the last column needs a line on its far side too: 9
        // columns take 10 lines.
        for (int x = 0; x <= cols; x++) Bar(board, $"GridV_{x}", ObrentLayoutB.GridLine, x, rows / 2f, stroke, rows);
        for (int y = 0; y <= rows; y++) Bar(board, $"GridH_{y}", ObrentLayoutB.GridLine, cols / 2f, y, cols, stroke);
    }

    static void DrawKeep(CityBoard board, Building2 senate)
    {
        Vector3 middle = board.CenterOf(senate);
        // x and y reach from the senate's middle to the inner side of the ring. For a senate of 2
        // × 2 both are 2, so the bars' centre lines lie at 2.3. Top and bottom are 5.2 long and
        // take in the corners; left and right are 4 long and fit between them without overlap.
        float x = senate.w / 2f + KeepGap, y = senate.h / 2f + KeepGap, half = KeepWidth / 2;
        Side("KeepRingTop", 0, y + half, 2 * (x + KeepWidth), KeepWidth);
        Side("KeepRingBottom", 0, -y - half, 2 * (x + KeepWidth), KeepWidth);
        Side("KeepRingLeft", -x - half, 0, KeepWidth, 2 * y);
        Side("KeepRingRight", x + half, 0, KeepWidth, 2 * y);

        void Side(string name, float right, float up, float width, float height) =>
            Bar(board, name, ObrentLayoutB.KeepRing, middle.X + right, middle.Y + up, width, height);
    }

    static void DrawRails(CityBoard board)
    {
        int cols = board.Cols, rows = board.Rows;
        float wide = ObrentLayoutB.BoardRailWorld(cols, rows), half = wide / 2;
        // Pushed out by half its width, so that it touches the board without covering cells. The
        // two extra widths fill the corners, which the side rails leave open.
        Bar(board, "RailTop", ObrentLayoutB.Rail, cols / 2f, rows + half, cols + 2 * wide, wide);
        Bar(board, "RailBottom", ObrentLayoutB.Rail, cols / 2f, -half, cols + 2 * wide, wide);
        Bar(board, "RailLeft", ObrentLayoutB.Rail, -half, rows / 2f, wide, rows);
        Bar(board, "RailRight", ObrentLayoutB.Rail, cols + half, rows / 2f, wide, rows);
    }

    /// <summary>
    /// x and y are the middle of the bar, in cells from the board's lower left corner.
    /// </summary>
    static void Bar(CityBoard board, string name, Color color, float x, float y, float width, float height) =>
        board.Place(name, new Wear(Shapes.Solid, color, new(width, height)), BoardOrder.Marks, x, y);

    static Wear Fill(Color color) => new(Shapes.Solid, color, Vector2.One);

    static Vector2 Size(Building2 building) => new(building.w * Filled, building.h * Filled);
}
