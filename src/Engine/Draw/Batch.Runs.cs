/*
 * Turns the sorted items into draw calls. Upload writes the sprites' indices in sorted order, and
 * the places of the instances; DrawRuns then walks the same order and hands each run to Draw.
 * Upload has to come first, because Draw finds its indices and places by their offsets in those
 * buffers.
 */
using System.Runtime.InteropServices;

namespace Engine;

// From the sorted items to as few draw calls as possible.
internal sealed unsafe partial class Batch
{
    void DrawRuns(ReadOnlySpan<int> numbers, Matrix4x4 viewProjection)
    {
        for (int from = 0, to; from < numbers.Length; from = to)
        {
            ref Item first = ref items[numbers[from]];
            // A mesh ends its run at once, with to at from + 1; only sprites with the same surface
            // are joined.
            for (to = from + 1; first.Mesh == null && to < numbers.Length && Joins(first, items[numbers[to]]);) to++;
            if (!surfaces.Use(first.Surface, viewProjection)) continue;
            Draw(first, from, to);
            if (first.Mesh != null || first.Surface.Material.Shader.Marks != Marks.Leaves) continue;
            // The same range once more, before the next run is drawn over it.
            surfaces.UseMarks(first.Surface.Texture, viewProjection);
            Draw(first, from, to);
        }
    }

    void Draw(in Item first, int from, int to)
    {
        // Upload writes six indices for a mesh's item too, so six times the position holds
        // whatever lies before.
        if (first.Mesh == null) sprites.Draw(from * 6, (to - from) * 6, placesBuffer, 0, 1);
        else first.Mesh.On(board).Draw(0, first.Mesh.Indices, placesBuffer, first.FirstPlace, first.Times);
        Calls++;
    }

    bool Joins(in Item first, in Item next) => next.Mesh == null && surfaces.Same(first.Surface, next.Surface);

    void Upload()
    {
        ReadOnlySpan<int> numbers = order.Numbers;
        for (int i = 0; i < numbers.Length; i++)
        {
            int first = numbers[i] * 4;
            Span<int> two = indices.AsSpan(i * 6, 6);
            (two[0], two[1], two[2]) = (first, first + 1, first + 2);
            (two[3], two[4], two[5]) = (first, first + 2, first + 3);
        }
        sprites.Write(vertices.AsSpan(0, numbers.Length * 4), indices.AsSpan(0, numbers.Length * 6));
        Gl.BindBuffer(Gl.ArrayBuffer, placesBuffer);
        fixed (Instance* data = CollectionsMarshal.AsSpan(places))
            Gl.BufferData(Gl.ArrayBuffer, places.Count * sizeof(Instance), data, Gl.StreamDraw);
    }
}
