using System.Runtime.InteropServices;

namespace VessarkQV.Game;

/// <summary>
/// The mesh of mud: pieces between the middles of four cells, each with the news which of these are muddy, so that cells side by side flow
/// into each other.
/// </summary>
sealed class MireQuads
{
    readonly List<Vector3> points = [];
    readonly List<Vector2> uv = [];
    readonly List<Vector4> muddy = [];
    readonly List<int> triangles = [];

    public int Count => points.Count / 4;

    public void Clear()
    {
        points.Clear();
        uv.Clear();
        muddy.Clear();
        triangles.Clear();
    }

    /// <param name="upperLeft">The middle of the first cell.</param>
    /// <param name="lowerRight">The middle of the last one.</param>
    /// <param name="mask">Their bits: see <see cref="QVDualGrid"/>.</param>
    public void Add(Vector2 upperLeft, Vector2 lowerRight, int mask)
    {
        int first = points.Count;
        Vector4 corners = new(mask & 1, mask >> 1 & 1, mask >> 2 & 1, mask >> 3 & 1);
        for (int k = 0; k < 4; k++)
        {
            points.Add(new Vector3(k % 2 == 0 ? upperLeft.X : lowerRight.X, k < 2 ? upperLeft.Y : lowerRight.Y, 0));
            uv.Add(new Vector2(k % 2, k / 2));
            muddy.Add(corners);
        }
        triangles.AddRange([first, first + 1, first + 2, first + 2, first + 1, first + 3]);
    }

    public void Write(Mesh mesh) => mesh.Set(CollectionsMarshal.AsSpan(points), CollectionsMarshal.AsSpan(uv),
        CollectionsMarshal.AsSpan(muddy), [], CollectionsMarshal.AsSpan(triangles));
}
