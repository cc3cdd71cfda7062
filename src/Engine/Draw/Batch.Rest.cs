using System.Runtime.InteropServices;

namespace Engine;

// A board that looks as it did is not drawn again. To know that for certain, all that decides how it looks is kept for one more frame.
sealed partial class Batch
{
    Item[] lastItems = [];
    Vertex[] lastVertices = [];
    List<Instance> lastPlaces = new(ManyPlaces);
    int lastCount;

    /// <summary>What the shaders read in this frame and in the last one.</summary>
    List<UniformValue> values = [], lastValues = [];
    (Matrix4x4 View, int Repaints) lastScene;

    /// <summary>Whether all that was added looks as in the last frame. Call it once a frame: it compares with the call before.</summary>
    public bool Rests(Matrix4x4 viewProjection)
    {
        // ReadsSame goes first: it brings the textures that shaders read up to date.
        bool same = ReadsSame() && AddedSame() && lastScene == (viewProjection, Board.Repaints);
        lastScene = (viewProjection, Board.Repaints);
        return same;
    }

    /// <summary>Stops at the first difference, which in a battle comes early.</summary>
    bool AddedSame()
    {
        int count = order.Count;
        if (count != lastCount || !SameBytes<Vertex>(vertices.AsSpan(0, count * 4), lastVertices.AsSpan(0, count * 4))
            || !SameBytes<Instance>(CollectionsMarshal.AsSpan(places), CollectionsMarshal.AsSpan(lastPlaces))) return false;
        for (int i = 0; i < count; i++)
            if (items[i] != lastItems[i] with { FirstPlace = items[i].FirstPlace }) return false;
        return true;
    }

    bool ReadsSame()
    {
        (values, lastValues) = (lastValues, values);
        values.Clear();
        for (int i = 0; i < order.Count; i++)
        {
            Surface surface = items[i].Surface;
            if (i > 0 && surface.Material == items[i - 1].Surface.Material && surface.Own == items[i - 1].Surface.Own) continue;
            values.Add(new UniformValue(new Vector4((int)surface.Material.Blend)));
            foreach (ShaderProgram.Input input in surfaces.Program(surface.Material.Shader).Inputs)
            {
                UniformValue value = surface.Find(input.Number);
                board.Find(value.Texture);
                values.Add(value);
            }
        }
        return CollectionsMarshal.AsSpan(values).SequenceEqual(CollectionsMarshal.AsSpan(lastValues));
    }

    static bool SameBytes<T>(ReadOnlySpan<T> one, ReadOnlySpan<T> other) where T : struct =>
        MemoryMarshal.AsBytes(one).SequenceEqual(MemoryMarshal.AsBytes(other));
}
