using System.Runtime.InteropServices;

namespace Engine;

// What looks as it did is not drawn again. To know that for certain, all that decides how the scene looks is kept for one more frame.
sealed partial class Batch
{
    Item[] lastItems = [];
    Vertex[] lastVertices = [];
    List<Instance> lastPlaces = new(ManyPlaces);
    int lastCount;

    /// <summary>What the shaders read in this frame and in the last one.</summary>
    List<UniformValue> values = [], lastValues = [];
    (Rect Seen, int Repaints) lastScene;

    /// <summary>
    /// The part of the world in which what was added looks other than in the last frame; of no size when all looks the same. Call it once a
    /// frame: it compares with the call before.
    /// </summary>
    /// <param name="seen">What the camera shows. It is the answer when more has changed than sprites.</param>
    public Rect News(Rect seen)
    {
        // ReadsSame goes first: it brings the textures that shaders read up to date.
        bool same = ReadsSame() && order.Count == lastCount && lastScene == (seen, Renderer.Repaints)
            && SameBytes<Instance>(CollectionsMarshal.AsSpan(places), CollectionsMarshal.AsSpan(lastPlaces));
        lastScene = (seen, Renderer.Repaints);
        if (!same) return seen;

        Vector2 low = new(float.PositiveInfinity), high = new(float.NegativeInfinity);
        for (int i = 0; i < order.Count; i++)
        {
            Span<Vertex> now = vertices.AsSpan(i * 4, 4), before = lastVertices.AsSpan(i * 4, 4);
            if (SameBytes<Vertex>(now, before) && items[i] == lastItems[i] with { FirstPlace = items[i].FirstPlace }) continue;
            if (!StaysInCorners(items[i]) || !StaysInCorners(lastItems[i])) return seen;
            for (int corner = 0; corner < 4; corner++)
            {
                // The card draws nothing at a corner that is no number.
                low = Vector2.MinNumber(low, Vector2.MinNumber(now[corner].At, before[corner].At));
                high = Vector2.MaxNumber(high, Vector2.MaxNumber(now[corner].At, before[corner].At));
            }
        }
        low = Vector2.Max(low, new Vector2(seen.X, seen.Y));
        high = Vector2.Min(high, new Vector2(seen.Right, seen.Bottom));
        return low.X < high.X && low.Y < high.Y ? new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y) : default;
    }

    static bool StaysInCorners(in Item item) => item.Mesh == null && item.Surface.Material.Shader.Bend == null;

    bool ReadsSame()
    {
        (values, lastValues) = (lastValues, values);
        values.Clear();
        for (int i = 0; i < order.Count; i++)
        {
            Surface surface = items[i].Surface;
            if (i > 0 && surface.Material == items[i - 1].Surface.Material) continue;
            values.Add(new UniformValue(new Vector4((int)surface.Material.Blend)));
            foreach (ShaderProgram.Input input in surfaces.Program(surface.Material.Shader).Inputs)
            {
                UniformValue value = surface.Find(input.Number);
                renderer.Find(value.Texture);
                values.Add(value);
            }
        }
        return CollectionsMarshal.AsSpan(values).SequenceEqual(CollectionsMarshal.AsSpan(lastValues));
    }

    static bool SameBytes<T>(ReadOnlySpan<T> one, ReadOnlySpan<T> other) where T : struct =>
        MemoryMarshal.AsBytes(one).SequenceEqual(MemoryMarshal.AsBytes(other));
}
