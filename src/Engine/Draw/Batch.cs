/*
 * Collects textured quads and draws them sorted, with one call for each run of neighbours that
 * share a texture. Add writes four vertices, a texture and a sort key under the same index; Draw
 * sorts the keys, uploads vertices and reordered indices, draws the runs and empties the order.
 * The arrays keep their size from frame to frame, so only the first order.Count quads in them
 * count. All of it needs the thread that has the graphics context.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The quads of a frame. They are sorted, and each run of one texture is drawn at once. Vertices stay where they were written:
/// only their indices follow the order.
/// </summary>
internal sealed unsafe class Batch : IDisposable
{
    readonly KeyOrder order = new();
    readonly ShaderProgram program = new("sprite.vert", "sprite.frag");
    readonly int vertexArray, vertexBuffer, indexBuffer;
    Vertex[] vertices = [];
    int[] indices = [];
    int[] textures = [];

    public Batch()
    {
        int array;
        int* buffers = stackalloc int[2];
        Gl.GenVertexArrays(1, &array);
        Gl.GenBuffers(2, buffers);
        (vertexArray, vertexBuffer, indexBuffer) = (array, buffers[0], buffers[1]);
        Gl.BindVertexArray(array);
        Gl.BindBuffer(Gl.ArrayBuffer, vertexBuffer);
        Gl.BindBuffer(Gl.ElementArrayBuffer, indexBuffer);
        // The offsets follow the fields of Vertex: 8 bytes, 8, 4 and 16, which makes 36 with Pack
        // = 4. The colour's bytes are normalised, so 255 reaches the shader as 1.
        Gl.VertexAttribPointer(0, 2, Gl.Float, 0, sizeof(Vertex), 0);
        Gl.VertexAttribPointer(1, 2, Gl.Float, 0, sizeof(Vertex), 8);
        Gl.VertexAttribPointer(2, 4, Gl.UnsignedByte, 1, sizeof(Vertex), 16);
        Gl.VertexAttribPointer(3, 4, Gl.Float, 0, sizeof(Vertex), 20);
        for (int i = 0; i < 4; i++) Gl.EnableVertexAttribArray(i);
    }

    /// <summary>Bits 48 up are the order, 32 up the queue of the material, the others z from far to near.</summary>
    public static ulong Key(int order, int queue, float z)
    {
        // Positive floats sort like their bits; + 0 turns -0 into 0.
        uint bits = BitConverter.SingleToUInt32Bits(z + 0f);
        // Flipping the bits of a positive z puts the larger first: 2 gives 0x3FFFFFFF, 1 gives
        // 0x407FFFFF. Negative ones stay as they are: their top bit puts them behind, and -2
        // (0xC0000000) comes after -1 (0xBF800000).
        uint depth = (int)bits < 0 ? bits : bits ^ int.MaxValue;
        // The shift makes the order unsigned, so that -1 becomes 32767 and sorts before 0, which
        // is 32768. The queue has to lie in 0 to 65535, or it would spill into the bits of the
        // order.
        return (ulong)(Math.Clamp(order, short.MinValue, short.MaxValue) - short.MinValue) << 48 | (ulong)queue << 32 | depth;
    }

    /// <param name="box">In the units of <paramref name="place"/>, which leads into the world. A negative width mirrors.</param>
    public void Add(ulong key, Slot picture, Rect box, in Matrix3x2 place, in Color color, in Vector4 extra)
    {
        int index = order.Count;
        // The three arrays grow together, so the length of this one tells for all.
        if (index == textures.Length) Grow();
        order.Add(key);
        textures[index] = picture.Texture;

        Vector2 corner = Vector2.Transform(new Vector2(box.X, box.Y), place);
        // Directions take only the turn and scale of the place, not its shift, which the corner
        // already has.
        var right = new Vector2(place.M11, place.M12) * box.Width;
        var up = new Vector2(place.M21, place.M22) * box.Height;
        uint bytes = Bytes(color);
        Span<Vertex> quad = vertices.AsSpan(index * 4, 4);
        // Round the edge, corner by corner: Upload's two triangles rely on this sequence.
        quad[0] = new Vertex(corner, picture.Low, bytes, extra);
        quad[1] = new Vertex(corner + right, new Vector2(picture.High.X, picture.Low.Y), bytes, extra);
        quad[2] = new Vertex(corner + right + up, picture.High, bytes, extra);
        quad[3] = new Vertex(corner + up, new Vector2(picture.Low.X, picture.High.Y), bytes, extra);
    }

    /// <summary>Draws all that was added since the last time.</summary>
    public void Draw(Matrix4x4 viewProjection)
    {
        if (program.Works && order.Count > 0)
        {
            // Upload and DrawRuns both read the sorted numbers, so this comes first.
            order.Sort();
            Upload();
            program.Use(viewProjection);
            DrawRuns(order.Numbers);
        }
        // Also when nothing could be drawn, or the quads would pile up.
        order.Clear();
    }

    public void Dispose()
    {
        program.Dispose();
        int array = vertexArray;
        int* buffers = stackalloc int[] { vertexBuffer, indexBuffer };
        Gl.DeleteVertexArrays(1, &array);
        Gl.DeleteBuffers(2, buffers);
    }

    void DrawRuns(ReadOnlySpan<int> numbers)
    {
        // Textures 5, 5, 7 in sorted order give two calls: 12 indices from byte 0, then 6 from
        // byte 48.
        for (int from = 0, to; from < numbers.Length; from = to)
        {
            int texture = textures[numbers[from]];
            for (to = from + 1; to < numbers.Length && textures[numbers[to]] == texture;) to++;
            Gl.BindTexture(Gl.Texture2D, texture);
            Gl.DrawElements(Gl.Triangles, (to - from) * 6, Gl.UnsignedInt, from * 6 * sizeof(int));
        }
    }

    void Upload()
    {
        ReadOnlySpan<int> numbers = order.Numbers;
        for (int i = 0; i < numbers.Length; i++)
        {
            // Quad 3 owns vertices 12 to 15, and its triangles are 12, 13, 14 and 12, 14, 15.
            int first = numbers[i] * 4;
            Span<int> two = indices.AsSpan(i * 6, 6);
            (two[0], two[1], two[2]) = (first, first + 1, first + 2);
            (two[3], two[4], two[5]) = (first, first + 2, first + 3);
        }
        // Goes first, since the binding of the index buffer belongs to the vertex array. It stays
        // bound for DrawRuns.
        Gl.BindVertexArray(vertexArray);
        Gl.BindBuffer(Gl.ArrayBuffer, vertexBuffer);
        fixed (Vertex* data = vertices) Gl.BufferData(Gl.ArrayBuffer, numbers.Length * 4 * sizeof(Vertex), data, Gl.StreamDraw);
        fixed (int* data = indices) Gl.BufferData(Gl.ElementArrayBuffer, numbers.Length * 6 * sizeof(int), data, Gl.StreamDraw);
    }

    void Grow()
    {
        // In quads: 1024 at first, then twice as many each time. What was added in this frame is
        // kept.
        int size = Math.Max(1024, textures.Length * 2);
        Array.Resize(ref textures, size);
        Array.Resize(ref vertices, size * 4);
        Array.Resize(ref indices, size * 6);
    }

    /// <summary>Red, green, blue, opacity, in the order of memory.</summary>
    static uint Bytes(in Color color)
    {
        // The cast cuts off the fraction, so the added half rounds: 0.5 becomes 127.5, then 128.
        // Clamping keeps each channel within its byte.
        Vector4 all = Vector4.Clamp(new Vector4(color.R, color.G, color.B, color.A), Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)all.X | (uint)all.Y << 8 | (uint)all.Z << 16 | (uint)all.W << 24;
    }

    /// <summary>As the shaders read it.</summary>
    [StructLayout(LayoutKind.Sequential, Pack = 4)]
    readonly record struct Vertex(Vector2 At, Vector2 Uv, uint Color, Vector4 Extra);
}
