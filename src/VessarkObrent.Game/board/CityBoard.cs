namespace VessarkObrent.Game;

/// <summary>
/// The board of one city at one size, from the ground to the marks above it. Another city or size gets a new board. A cell is one unit of
/// the world, in which y grows upward.
/// </summary>
sealed class CityBoard
{
    readonly Node root = new("Board2Root");
    readonly BoardLook look;
    readonly BuildingViews buildings;
    readonly EnemyViews enemies;
    readonly ShotViews shots;
    readonly BoardMarks marks;

    public ObrentGame Game { get; }
    public Sim2 City { get; }
    public int Cols { get; }
    public int Rows { get; }
    public DustClouds Dust { get; }

    public CityBoard(ObrentGame game, BoardLook look)
    {
        this.look = look;
        Game = game;
        City = game.Sim;
        Cols = game.Sim.Cols;
        Rows = game.Sim.Rows;
        look.LayGround(this);
        Dust = new DustClouds(this, look);
        buildings = new BuildingViews(this, look);
        enemies = new EnemyViews(this, look);
        shots = new ShotViews(this, look);
        marks = new BoardMarks(this, look);
    }

    /// <summary>The game has another city now, or this one has grown.</summary>
    public bool IsOutdated => City != Game.Sim || (Cols, Rows) != (City.Cols, City.Rows);

    /// <summary>Once a frame, after the city's steps.</summary>
    public void Tick(float dt)
    {
        buildings.Tick(dt);
        enemies.Tick(dt);
        shots.Tick(dt);
        Dust.Tick(dt);
        marks.Follow();
        look.FollowCamera();
    }

    public void Celebrate(int hops) => buildings.Celebrate(hops);

    public void Destroy() => root.Destroy();

    public Vector3 CenterOf(Building2 building) => Game.WorldFromGrid(building.CenterX, building.CenterY);

    /// <param name="order">One of <see cref="BoardOrder"/>.</param>
    /// <param name="parent">None: the board.</param>
    public SpriteView Place(string name, in Wear wear, int order, float x = 0, float y = 0, Node? parent = null)
    {
        SpriteView view = new Node(name, parent ?? root) { Position = new Vector3(x, y, 0) }.Add(new SpriteView { Order = order });
        Dress(view, wear);
        return view;
    }

    public static void Dress(SpriteView view, in Wear wear)
    {
        view.Sprite = wear.Sprite;
        view.Color = wear.Color;
        view.Node.Scale = wear.Scale;
        view.Node.Angle = wear.Angle;
    }

    /// <summary>One for each cell, in turn light and dark.</summary>
    public void PlaceTiles(in Wear light, in Wear dark)
    {
        for (int y = 0; y < Rows; y++)
            for (int x = 0; x < Cols; x++)
                Place($"Tile_{x}_{y}", (x + y) % 2 == 0 ? light : dark, BoardOrder.Tiles, x + 0.5f, Rows - y - 0.5f);
    }

    /// <summary>For something that consists of several pictures.</summary>
    public Node NewNode(string name) => new(name, root);
}
