namespace VessarkQV.Game;

/// <summary>What all parts of one battle's board share: the battle, the node they hang under, and the way to put a sprite there.</summary>
sealed class BoardSite(QVGame game)
{
    /// <summary>Depth from one part of an object to the next; a negative step is nearer.</summary>
    public const float WithinObjectDepthStep = 0.0001f;

    /// <summary>Depth per world unit up the screen.</summary>
    const float WorldDepthPerY = 0.001f;

    /// <summary>Draws before the blood, which lies on the ground.</summary>
    static readonly Material ground = new(Material.Default) { Name = "VessarkQV Terrain Below Blood", Queue = Material.UsualQueue - 1 };

    public QVGame Game => game;

    /// <summary>Stays the same for this board, but its numbers may be replaced: read <c>Sim.Cfg</c> each time.</summary>
    public QVSim Sim { get; } = game.Sim;

    /// <summary>Null: the numbers' own board, without plants, walls and painted ground.</summary>
    public QVLevelDef? Level { get; } = game.Level;

    /// <summary>A cell's height over its width. All heights on the board are multiplied by it.</summary>
    public float CellRatio { get; } = (float)game.CellRatio;

    public Node Root { get; } = new("BoardRoot");

    /// <summary>By <see cref="Key"/>, the cells that a tower stands on. Plants and props hide there.</summary>
    public HashSet<int> Built { get; } = [];

    public int Key(int x, int y) => x + y * Sim.Cfg.gridCols;

    /// <summary>Of all cells that something covers, from its upper left one.</summary>
    public int[] Keys(int x, int y, int width, int height)
    {
        int[] keys = new int[width * height];
        for (int i = 0; i < keys.Length; i++) keys[i] = Key(x + i % width, y + i / width);
        return keys;
    }

    public bool IsBuiltOver(int[] keys)
    {
        foreach (int key in keys)
            if (Built.Contains(key))
                return true;
        return false;
    }

    /// <summary>
    /// Whether blood and spent arrows stay in a place of the grid. Water takes them along, and they would hide a bridge. Stains are as wide
    /// as a cell, so the banks stay clean too.
    /// </summary>
    public bool KeepsTraces(double x, double y)
    {
        const double reach = 0.3;
        return IsGround(x - reach, y) && IsGround(x + reach, y) && IsGround(x, y - reach) && IsGround(x, y + reach);

        bool IsGround(double x, double y) => Sim.IsLand((int)Math.Floor(x), (int)Math.Floor(y));
    }

    /// <summary>A place in the world with its depth: what stands lower on the screen is in front.</summary>
    /// <param name="foot">Where it touches the ground.</param>
    public static Vector3 Standing(Vector3 foot) => foot with { Z = foot.Y * WorldDepthPerY };

    /// <param name="order">One of <see cref="BoardOrder"/>.</param>
    /// <param name="tint">None: as painted.</param>
    /// <param name="parent">None: the board.</param>
    public SpriteView Place(string name, Sprite? sprite, int order, Color? tint = null, Node? parent = null) =>
        new Node(name, parent ?? Root).Add(new SpriteView { Sprite = sprite, Order = order, Color = tint ?? Color.White });

    /// <summary>The same picture as on another board of this battle.</summary>
    /// <param name="stretch">How much higher the cells are here.</param>
    public SpriteView PlaceCopy(SpriteView there, float stretch)
    {
        SpriteView view = Place(there.Node.Name, there.Sprite, there.Order, there.Color);
        view.FlipX = there.FlipX;
        view.Node.Position = there.Node.Position * new Vector3(1, stretch, stretch);
        view.Node.Angle = there.Node.Angle;
        view.Node.Scale = there.Node.Scale;
        return view;
    }

    /// <summary>For what is part of the ground, and so lies under the blood.</summary>
    public SpriteView PlaceOnGround(string name, Sprite? sprite, int order, Color? tint = null, Node? parent = null)
    {
        SpriteView view = Place(name, sprite, order, tint, parent);
        view.Material = ground;
        return view;
    }

    /// <summary>
    /// Pictures that lie flat, one for each cell or for each corner between cells. What belongs to cell (x, y) is set at (x, -y): on the
    /// board y grows downward.
    /// </summary>
    /// <param name="anchor"><see cref="OnCells"/> or <see cref="OnCorners"/>.</param>
    public TileMap PlaceTiles(string name, int order, Vector2 anchor, Material? material = null)
    {
        Node node = new(name, Root)
        {
            Position = new Vector3(0, CellRatio * Sim.Cfg.gridRows, 0),
            Scale = new Vector2(1, CellRatio),
        };
        return node.Add(new TileMap { Order = order, Anchor = anchor, Material = material });
    }

    /// <summary>The corner (x, y) is the upper left one of the cell.</summary>
    public static readonly Vector2 OnCells = new(0.5f, -0.5f), OnCorners = Vector2.Zero;
}
