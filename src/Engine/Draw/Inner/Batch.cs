using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// All that is drawn in a frame. It is sorted, and each run of sprites that look alike is drawn at once, as is each run of the same mesh.
/// Vertices stay where they were written: only their indices follow the order.
/// </summary>
sealed unsafe partial class Batch : IDisposable
{
    /// <param name="Mesh">Null: a sprite.</param>
    /// <param name="Version">Of the mesh.</param>
    readonly record struct Item(ulong Key, Surface Surface, Mesh? Mesh, int Version, int FirstPlace, int Times)
    {
        public bool LeavesMarks => Mesh == null && Surface.Material.Shader.Marks == Marks.Leaves;
    }

    /// <summary>Room for a long battle's stains and puffs: lists that grow in the middle of it hold up a frame.</summary>
    internal const int ManyPlaces = 2048;

    readonly Surfaces surfaces;
    readonly Renderer renderer;
    readonly KeyOrder order = new();
    readonly Geometry sprites = new();
    readonly int placesBuffer;

    /// <summary>Where the meshes are drawn, in the order in which they were added.</summary>
    List<Instance> places = new(ManyPlaces);

    /// <summary>The same in the order of drawing. The first is for the sprites, whose corners come in world units.</summary>
    readonly List<Instance> placesInOrder = new(ManyPlaces);
    Item[] items = [];
    Vertex[] vertices = [];
    int[] indices = [];

    public Batch(Renderer renderer)
    {
        this.renderer = renderer;
        surfaces = renderer.Surfaces;
        int buffer;
        Gl.GenBuffers(1, &buffer);
        placesBuffer = buffer;
    }

    /// <summary>The number of draw calls in the last frame.</summary>
    public int Calls { get; private set; }

    /// <summary>Bits 48 up are the order, 32 up the queue of the material, the others z from far to near.</summary>
    public static ulong Key(int order, int queue, float z)
    {
        // Positive floats sort like their bits; + 0 turns -0 into 0.
        uint bits = BitConverter.SingleToUInt32Bits(z + 0f);
        uint depth = (int)bits < 0 ? bits : bits ^ int.MaxValue;
        return (ulong)(Math.Clamp(order, short.MinValue, short.MaxValue) - short.MinValue) << 48 | (ulong)(ushort)queue << 32 | depth;
    }

    /// <param name="box">In the units of <paramref name="place"/>, which leads into the world. A negative width mirrors.</param>
    public void Add(ulong key, Material material, in TextureArea area, Rect box, in Matrix3x2 place, in Color color, in Vector4 extra)
    {
        Surface surface = new(material, area.Texture);
        int index = AddItem(new Item(key, surface, null, 0, 0, 1));
        Vector2 corner = Vector2.Transform(new Vector2(box.X, box.Y), place);
        Vector2 right = new Vector2(place.M11, place.M12) * box.Width;
        Vector2 up = new Vector2(place.M21, place.M22) * box.Height;
        uint bytes = Vertex.Bytes(color);
        Span<Vertex> quad = vertices.AsSpan(index * 4, 4);
        quad[0] = new Vertex(corner, area.Low, bytes, extra, area);
        quad[1] = new Vertex(corner + right, new Vector2(area.High.X, area.Low.Y), bytes, extra, area);
        quad[2] = new Vertex(corner + right + up, area.High, bytes, extra, area);
        quad[3] = new Vertex(corner + up, new Vector2(area.Low.X, area.High.Y), bytes, extra, area);

        bool showsFront = right.X * up.Y > right.Y * up.X;
        if (material.Shader.Marks == Marks.Leaves && showsFront != surface.LeavesMark) (quad[1], quad[3]) = (quad[3], quad[1]);
    }

    /// <param name="texture">Its name on the graphics card.</param>
    /// <param name="at">The mesh is drawn once for each.</param>
    public void Add(ulong key, Material material, int texture, Mesh mesh, ReadOnlySpan<Instance> at)
    {
        int index = AddItem(new Item(key, new Surface(material, texture), mesh, mesh.Version, places.Count, at.Length));
        // Meshes leave their place among the sprites' corners empty. All of it is compared with the last frame.
        vertices.AsSpan(index * 4, 4).Clear();
        places.AddRange(at);
    }

    /// <summary>What was added is in order, and on the graphics card.</summary>
    bool sent;

    /// <summary>Draws all that was added. Where several parts of the screen are drawn anew, it is called for each.</summary>
    public void Draw(Matrix4x4 viewProjection)
    {
        if (order.Count == 0) return;
        if (!sent)
        {
            order.Sort();
            Upload();
            stillRun = FindStill(order.Numbers, viewProjection);
            sent = true;
        }
        DrawRuns(order.Numbers, viewProjection);
    }

    /// <summary>Begins the next frame.</summary>
    public void Clear()
    {
        (items, lastItems, vertices, lastVertices) = (lastItems, items, lastVertices, vertices);
        (places, lastPlaces) = (lastPlaces, places);
        lastCount = order.Count;
        Calls = 0;
        sent = false;
        order.Clear();
        places.Clear();
    }

    public void Dispose()
    {
        sprites.Dispose();
        still?.Dispose();
        cover.Destroy();
        int buffer = placesBuffer;
        Gl.DeleteBuffers(1, &buffer);
    }

    int AddItem(in Item item)
    {
        int index = order.Count;
        if (index == items.Length) Grow();
        order.Add(item.Key);
        items[index] = item;
        return index;
    }

    void Grow()
    {
        int size = Math.Max(1024, items.Length * 2);
        Array.Resize(ref items, size);
        Array.Resize(ref lastItems, size);
        Array.Resize(ref vertices, size * 4);
        Array.Resize(ref lastVertices, size * 4);
        Array.Resize(ref indices, size * 12);
    }
}
