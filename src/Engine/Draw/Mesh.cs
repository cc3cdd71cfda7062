using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Triangles that a game makes itself, in the units of the node that shows them. It is drawn as it was last set.</summary>
public sealed class Mesh : Thing
{
    static readonly TextureArea everything = new(Texture: 0, Page: 0, Vector2.Zero, Vector2.One);

    readonly List<Vertex> vertices = [];
    readonly List<int> indices = [];
    Geometry? geometry;
    Renderer? renderer;
    bool changed;

    /// <summary>Replaces everything.</summary>
    /// <param name="points">Their z is ignored.</param>
    /// <param name="uv">Shares of the texture from its bottom left; may be empty: 0.</param>
    /// <param name="extra">Four numbers for the shader; may be empty: 0.</param>
    /// <param name="colors">May be empty: white.</param>
    public void Set(ReadOnlySpan<Vector3> points, ReadOnlySpan<Vector2> uv, ReadOnlySpan<Vector4> extra,
        ReadOnlySpan<Color> colors, ReadOnlySpan<int> triangles)
    {
        Clear();
        for (int i = 0; i < points.Length; i++)
        {
            Vector2 at = new(points[i].X, points[i].Y), share = uv.IsEmpty ? default : uv[i];
            uint color = colors.IsEmpty ? uint.MaxValue : Vertex.Bytes(colors[i]);
            Add(new Vertex(at, share, color, extra.IsEmpty ? default : extra[i], everything));
        }
        foreach (int corner in triangles)
        {
            // The graphics card would read memory behind the points.
            if ((uint)corner >= points.Length) throw new ArgumentException($"a mesh of {points.Length} points has no point {corner}");
            AddIndex(corner);
        }
    }

    public override void Destroy()
    {
        if (Gone) return;
        base.Destroy();
        // When an earlier window closed, the meshes on its graphics context were freed with it.
        if (renderer == Renderer.Current) geometry?.Dispose();
    }

    /// <summary>Grows whenever it is made anew.</summary>
    internal int Version { get; private set; }

    internal int Points => vertices.Count;
    internal int Indices => indices.Count;

    internal void Clear()
    {
        vertices.Clear();
        indices.Clear();
        changed = true;
        Version++;
    }

    internal void Add(in Vertex corner) => vertices.Add(corner);

    internal void AddIndex(int corner) => indices.Add(corner);

    /// <summary>The mesh on the graphics card, as it is now.</summary>
    internal Geometry On(Renderer renderer)
    {
        if (this.renderer != renderer)
        {
            this.renderer = renderer;
            geometry = new Geometry();
            changed = true;
        }
        if (changed) geometry!.Write(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(indices));
        changed = false;
        return geometry!;
    }
}
