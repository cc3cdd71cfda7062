using System.Runtime.InteropServices;

namespace VessarkQV.Game;

/// <summary>All dots on the sea that drift the same way.</summary>
/// <param name="dx">The way, in cells; y grows downward.</param>
sealed class SeaStream(BoardSite site, int dx, int dy)
{
    /// <summary>From one dot to the next, in cells.</summary>
    public const float Spacing = 0.5f;
    const float DotCells = 0.22f;

    /// <summary>What a dot is made of, from the lowest up: how far down it lies and how large it is, in dots.</summary>
    static readonly (float Down, Vector2 Size, Color Color)[] discs =
    [
        (0.22f, new Vector2(1, 0.85f), new Color(12 / 255f, 21 / 255f, 27 / 255f, 190 / 255f)),
        (0, new Vector2(1), new Color(26 / 255f, 28 / 255f, 34 / 255f, 210 / 255f)),
        (0, new Vector2(0.7f), new Color(247 / 255f, 241 / 255f, 222 / 255f)),
    ];

    static readonly Material material = new(Material.Default) { Texture = QVSpriteMap.Circle.Texture };

    readonly Mesh mesh = site.Root.Own(new Mesh());
    readonly MeshView view = new Node("SeaRoute", site.Root) { Scale = new Vector2(1, site.CellRatio) }
        .Add(new MeshView { Order = BoardOrder.SeaLanes, Material = material });

    readonly List<Vector3> points = [];
    readonly List<Vector2> uv = [];
    readonly List<Color> colors = [];
    readonly List<int> triangles = [];

    public bool Leads(int x, int y) => (x, y) == (dx, dy);

    public void Clear()
    {
        points.Clear();
        uv.Clear();
        colors.Clear();
        triangles.Clear();
    }

    /// <summary>The dots that leave this cell.</summary>
    public void Add(int x, int y)
    {
        for (float way = 0; way < 1; way += Spacing)
            foreach ((float down, Vector2 size, Color color) in discs)
                AddDisc(new Vector2(x + 0.5f + way * dx, -(y + 0.5f + way * dy + DotCells * down)), DotCells * size, color);
    }

    /// <summary>Shows what was added.</summary>
    public void Finish()
    {
        mesh.Set(CollectionsMarshal.AsSpan(points), CollectionsMarshal.AsSpan(uv), [], CollectionsMarshal.AsSpan(colors),
            CollectionsMarshal.AsSpan(triangles));
        view.Mesh = points.Count > 0 ? mesh : null;
    }

    /// <param name="way">In cells.</param>
    public void Drift(float way) => view.Node.Position = site.Game.WorldFromGrid(way * dx, way * dy);

    void AddDisc(Vector2 middle, Vector2 size, Color color)
    {
        int first = points.Count;
        for (int i = 0; i < 4; i++)
        {
            Vector2 share = new(i % 2, i / 2);
            points.Add(new Vector3(middle + (share - new Vector2(0.5f)) * size, 0));
            uv.Add(share);
            colors.Add(color);
        }
        triangles.AddRange([first, first + 1, first + 3, first, first + 3, first + 2]);
    }
}
