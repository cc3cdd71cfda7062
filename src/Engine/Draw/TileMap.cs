using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Sprites on a grid of cells that are one unit wide and high, y up. They are put together when cells change, not in every frame.
/// </summary>
public sealed class TileMap : View
{
    readonly record struct Cell(Tile Tile, Color Tint);

    readonly Dictionary<(int X, int Y), Cell> cells = [];

    /// <summary>The cells put together: a mesh for each texture that they lie in.</summary>
    readonly Dictionary<int, Mesh> meshes = [];

    /// <summary>Where the sprites' pictures were on the graphics card then. If one has moved since, the meshes are outdated.</summary>
    readonly Dictionary<Sprite, TextureArea> places = [];
    Shader? shader;
    bool changed;

    /// <summary>Tints the whole map.</summary>
    public Color Color = Color.White;

    /// <summary>Where in its cell a sprite's pivot lies, from the cell's lower left.</summary>
    public Vector2 Anchor { get; set { field = value; changed = true; } } = new(0.5f);

    /// <summary>The cells that hold something, from the lowest left one on.</summary>
    public Rect Used
    {
        get
        {
            if (cells.Count == 0) return default;
            int left = cells.Keys.Min(cell => cell.X), low = cells.Keys.Min(cell => cell.Y);
            return new Rect(left, low, cells.Keys.Max(cell => cell.X) + 1 - left, cells.Keys.Max(cell => cell.Y) + 1 - low);
        }
    }

    /// <summary>Null: an empty cell. A new tile has no tint.</summary>
    public Tile? this[int x, int y]
    {
        get => cells.TryGetValue((x, y), out Cell cell) ? cell.Tile : null;
        set
        {
            if (value == null) changed |= cells.Remove((x, y));
            else if (!cells.TryGetValue((x, y), out Cell cell) || cell.Tile != value || cell.Tint != Color.White)
            {
                cells[(x, y)] = new Cell(value, Color.White);
                changed = true;
            }
        }
    }

    public void Clear()
    {
        cells.Clear();
        changed = true;
    }

    /// <summary>Multiplies the tile's own colour. Empty cells take none.</summary>
    public void Tint(int x, int y, Color color)
    {
        ref Cell cell = ref CollectionsMarshal.GetValueRefOrNullRef(cells, (x, y));
        if (System.Runtime.CompilerServices.Unsafe.IsNullRef(ref cell)) return;
        cell = cell with { Tint = color };
        changed = true;
    }

    internal override void Draw(Renderer renderer)
    {
        if (changed || shader != Finish.Shader || SpritesMoved(renderer)) Build(renderer);
        foreach ((int texture, Mesh mesh) in meshes)
            if (mesh.Indices > 0) renderer.Batch.Add(Key, Finish, texture, mesh, [new Instance(Node.World, Color, Extra)]);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        foreach (Mesh mesh in meshes.Values) mesh.Destroy();
    }

    bool SpritesMoved(Renderer renderer)
    {
        foreach ((Sprite sprite, TextureArea place) in places)
            if (!sprite.HasPixels || renderer.Find(sprite, shader!) != place) return true;
        return false;
    }

    void Build(Renderer renderer)
    {
        changed = false;
        shader = Finish.Shader;
        places.Clear();
        foreach (Mesh mesh in meshes.Values) mesh.Clear();
        foreach (((int x, int y), Cell cell) in cells)
        {
            Sprite sprite = cell.Tile.Sprite;
            if (!sprite.HasPixels) continue;
            if (!places.TryGetValue(sprite, out TextureArea place)) places[sprite] = place = renderer.Find(sprite, shader);
            if (!meshes.TryGetValue(place.Texture, out Mesh? mesh)) meshes[place.Texture] = mesh = new Mesh();
            Add(mesh, new Vector2(x, y) + Anchor, cell, place);
        }
    }

    static void Add(Mesh mesh, Vector2 at, in Cell cell, in TextureArea place)
    {
        Rect box = cell.Tile.Sprite.Bounds;
        Vector2 middle = at + box.Center, half = box.Size / 2 * cell.Tile.Scale;
        uint color = Vertex.Bytes(cell.Tile.Color * cell.Tint);
        int first = mesh.Points;
        for (int i = 0; i < 4; i++)
        {
            Vector2 share = new(i % 2, i / 2);
            mesh.Add(new Vertex(middle + half * (share * 2 - Vector2.One), place.At(share), color, default, place));
        }
        foreach (int corner in (ReadOnlySpan<int>)[0, 1, 3, 0, 3, 2]) mesh.AddIndex(first + corner);
    }
}
