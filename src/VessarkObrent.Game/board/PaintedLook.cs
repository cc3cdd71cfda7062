namespace VessarkObrent.Game;

/// <summary>The city as it is painted. A missing picture leaves a shape in the colour of the thing.</summary>
sealed class PaintedLook : BoardLook
{
    /// <summary>Where the decorations lie on a board of 9 × 13 cells. Larger ones stretch the places, not the pictures.</summary>
    static readonly Vector2[]
        stones = [new(1.45f, 5.35f), new(7.35f, 3.2f), new(7.2f, 8.75f)],
        grass = [new(1.25f, 2.7f), new(7.5f, 4.35f), new(4.2f, 7.65f), new(1.2f, 10.95f), new(7.4f, 11.35f)];

    static readonly Color dust = new(0.93f, 0.87f, 0.75f);

    /// <summary>
    /// Null until LayGround has run. It is set anew for each board, since one look outlives the
    /// boards that ObrentBoardView rebuilds.
    /// </summary>
    SpriteView? land;

    public override void LayGround(CityBoard board)
    {
        land = board.Place("S5BoardBackground", Plain(ObrentSpriteMap.BoardBackground, ObrentSpriteMap.TileEra1A), BoardOrder.Land);
        // Has to follow the placing, as it does nothing while land is null.
        FollowCamera();
        board.PlaceTiles(
            light: Plain(ObrentSpriteMap.TileA, ObrentSpriteMap.TileEra1A), dark: Plain(ObrentSpriteMap.TileB, ObrentSpriteMap.TileEra1B));
        Decorate(board);
        Frame(board);
    }

    /// <summary>The land fills the view, however wide the window is.</summary>
    public override void FollowCamera()
    {
        if (land is not { Sprite: { } picture }) return;
        Rect view = Scene.Camera.View;
        // The larger of the two ratios covers the view without distortion. A picture of 8 × 9 in a
        // view of 16 × 9 gives 2 and 1; at 2 it is 16 × 18 and runs over at top and bottom.
        land.Node.Scale = new Vector2(Math.Max(view.Width / picture.Bounds.Width, view.Height / picture.Bounds.Height));
        land.Node.Position = new Vector3(view.Center, 0);
    }

    public override Wear Building(Building2 building)
    {
        Sprite picture = building.Ruined ? ObrentSpriteMap.RuinSprite(building.kind) : ObrentSpriteMap.BuildingSprite(building.kind);
        Color shape = ObrentSpriteMap.BuildingStateColor(building.kind, 1, building.Ruined);
        return Dress(picture, ObrentSpriteMap.LevelTint(shape, building.level), new Vector2(building.w, building.h) * 0.92f);
    }

    public override Wear? Dust => new(Shapes.Circle, dust, Vector2.One);

    /// <summary>
    /// The two sizes are in different units: 0.18 cells for the diamond, 0.46 of its own size for
    /// the picture.
    /// </summary>
    public override Wear LevelPip => Dress(ObrentSpriteMap.LevelPipArt, ObrentSpriteMap.LevelPip, new(0.18f), art: 0.46f);

    public override Wear Enemy(string id) =>
        Dress(ObrentSpriteMap.EnemySprite(id), ObrentSpriteMap.EnemyColor(id), new(0.9f * ObrentSpriteMap.EnemyScale(id)));

    public override Wear Bag => Dress(ObrentSpriteMap.PlunderBagArt, ObrentSpriteMap.PlunderBag, new(0.5f), art: 0.5f);

    // Half of the tint: all of it would turn red coats black.
    public override Color Frost { get; } = Color.Lerp(Color.White, ObrentSpriteMap.SlowTint, 0.5f);

    public override Wear Shot(BKind tower)
    {
        Wear shot = Dress(ObrentSpriteMap.ProjectileSprite(tower), ObrentSpriteMap.BuildingColor(tower), new(0.25f));
        return shot.Sprite == Shapes.Triangle ? shot with { Angle = -90 } : shot;
    }

    public override Wear BarBack => Dress(ObrentSpriteMap.HpBarFrame, ObrentSpriteMap.HpBarBack, new(0.6f, 0.1f));
    public override Color BarFill => ObrentSpriteMap.HpBarFront;
    public override Color BarFillDamaged => ObrentSpriteMap.HpBarDamaged;

    public override Wear Selection => Dress(ObrentSpriteMap.SelectionRing, Color.White, new(0.94f), art: 0.94f);
    public override Wear Range => Dress(ObrentSpriteMap.RangeArt, Color.White, Vector2.One);

    public override Wear Gate => Dress(ObrentSpriteMap.SpawnGate, ObrentSpriteMap.GateWarn, new(0.82f), art: 0.82f);
    public override Wear GateArrow => Dress(ObrentSpriteMap.GateArrow, ObrentSpriteMap.GateWarn, new(0.5f), art: 1.05f);
    public override Color GateBand => ObrentSpriteMap.GateWarn;

    static void Decorate(CityBoard board)
    {
        // On a board of 18 columns stretch.X is 2, and a stone at 1.45 lies at 2.9.
        Vector2 stretch = new(board.Cols / 9f, board.Rows / 13f);
        Scatter("BoardStones_", ObrentSpriteMap.BoardDecoStones, stones);
        Scatter("BoardGrass_", ObrentSpriteMap.BoardDecoGrass, grass);

        void Scatter(string name, Sprite picture, Vector2[] places)
        {
            // A missing decoration is left out: a white square in its place would look worse.
            if (Shapes.Has(picture)) return;
            Wear wear = Plain(picture, Color.White);
            // The places count y from the top, the board from the bottom: with 13 rows, 5.35
            // becomes 7.65. The node's name keeps the unstretched place.
            foreach (Vector2 at in places)
                board.Place($"{name}{at.X}_{at.Y}", wear, BoardOrder.Marks, at.X * stretch.X, board.Rows - at.Y * stretch.Y);
        }
    }

    /// <summary>Rails of whole pieces along each side, as many as it takes, and a corner for each turn.</summary>
    static void Frame(CityBoard board)
    {
        Wear along = Plain(ObrentSpriteMap.BoardRailH, ObrentSpriteMap.BuildingColor(BKind.Wall));
        Wear up = Plain(ObrentSpriteMap.BoardRailV, ObrentSpriteMap.BuildingColor(BKind.Wall));
        Vector2 h = along.Sprite.Bounds.Size, v = up.Sprite.Bounds.Size;
        float cols = board.Cols, rows = board.Rows;

        // Rounded up, so that the rail leaves no gap. With 9 columns and pieces 2 wide there are
        // 5, together 10 wide.
        int pieces = (int)MathF.Ceiling(cols / h.X);
        for (int i = 0; i < pieces; i++)
        {
            // Centres the row, so that both ends stick out equally: in that example the first
            // piece is centred on 0.5 and begins at -0.5.
            float x = (cols - h.X * pieces) / 2 + h.X * (i + 0.5f);
            board.Place("BoardRailBottom_" + i, along, BoardOrder.Marks, x, -h.Y / 2);
            board.Place("BoardRailTop_" + i, along, BoardOrder.Marks, x, rows + h.Y / 2);
        }
        pieces = (int)MathF.Ceiling(rows / v.Y);
        for (int i = 0; i < pieces; i++)
        {
            float y = (rows - v.Y * pieces) / 2 + v.Y * (i + 0.5f);
            board.Place("BoardRailLeft_" + i, up, BoardOrder.Marks, -v.X / 2, y);
            board.Place("BoardRailRight_" + i, up, BoardOrder.Marks, cols + v.X / 2, y);
        }

        // The corners sit where the middle lines of the rails cross, over the rails' ends.
        float left = -v.X / 2, right = cols + v.X / 2, bottom = -h.Y / 2, top = rows + h.Y / 2;
        Wear corner = Plain(ObrentSpriteMap.BoardCorner, ObrentSpriteMap.BuildingColor(BKind.Wall));
        // One picture, drawn for this corner, serves all four; each next corner, counterclockwise,
        // turns it by another 90 degrees.
        board.Place("BoardCornerBottomLeft", corner, BoardOrder.Corners, left, bottom);
        board.Place("BoardCornerBottomRight", corner with { Angle = 90 }, BoardOrder.Corners, right, bottom);
        board.Place("BoardCornerTopRight", corner with { Angle = 180 }, BoardOrder.Corners, right, top);
        board.Place("BoardCornerTopLeft", corner with { Angle = 270 }, BoardOrder.Corners, left, top);
    }

    static Wear Plain(Sprite picture, Color shape) => Dress(picture, shape, Vector2.One);

    /// <param name="size">Size of a shape that stands in for the picture, in cells.</param>
    /// <param name="art">Size of the picture, as a share of its own.</param>
    static Wear Dress(Sprite picture, Color shape, Vector2 size, float art = 1) =>
        Shapes.Has(picture) ? new Wear(picture, shape, size) : new Wear(picture, Color.White, new Vector2(art));
}
