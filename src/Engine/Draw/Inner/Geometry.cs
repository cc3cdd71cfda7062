/*
 * Keeps a vertex array with a buffer of corners and one of indices, and draws ranges of those
 * indices as instanced triangles. The constructor lays out attributes 0 to 5 over a Vertex; Draw
 * points 6 to 12 at the caller's buffer, which stays the caller's to delete. Write has to fill
 * both buffers before Draw reads them, and the OpenGL context must be current throughout.
 */
namespace Engine;

/// <summary>Triangles on the graphics card.</summary>
sealed unsafe class Geometry : IDisposable
{
    readonly int array, vertices, indices;

    public Geometry()
    {
        int array;
        int* buffers = stackalloc int[2];
        Gl.GenVertexArrays(1, &array);
        Gl.GenBuffers(2, buffers);
        this.array = array;
        vertices = buffers[0];
        indices = buffers[1];
        Gl.BindVertexArray(array);
        Gl.BindBuffer(Gl.ArrayBuffer, vertices);
        Gl.BindBuffer(Gl.ElementArrayBuffer, indices);
        // Each offset is the sum of the sizes before it and must follow the fields of Vertex: two
        // floats take 8 bytes, so the next starts at 8.
        Gl.VertexAttribPointer(0, 2, Gl.Float, 0, sizeof(Vertex), 0);
        Gl.VertexAttribPointer(1, 2, Gl.Float, 0, sizeof(Vertex), 8);
        Gl.VertexAttribPointer(2, 4, Gl.UnsignedByte, 1, sizeof(Vertex), 16);
        Gl.VertexAttribPointer(3, 4, Gl.Float, 0, sizeof(Vertex), 20);
        Gl.VertexAttribPointer(4, 4, Gl.UnsignedShort, 1, sizeof(Vertex), 36);
        Gl.VertexAttribPointer(5, 1, Gl.Float, 0, sizeof(Vertex), 44);
        for (int i = 0; i < 13; i++) Gl.EnableVertexAttribArray(i);
        for (int i = 6; i < 13; i++) Gl.VertexAttribDivisor(i, 1);
    }

    public void Write(ReadOnlySpan<Vertex> corners, ReadOnlySpan<int> triangles)
    {
        Gl.BindVertexArray(array);
        // Draw leaves another buffer bound here. The index buffer needs no new binding, as the
        // vertex array remembers it.
        Gl.BindBuffer(Gl.ArrayBuffer, vertices);
        fixed (Vertex* data = corners) Gl.BufferData(Gl.ArrayBuffer, corners.Length * sizeof(Vertex), data, Gl.StreamDraw);
        fixed (int* data = triangles) Gl.BufferData(Gl.ElementArrayBuffer, triangles.Length * sizeof(int), data, Gl.StreamDraw);
    }

    /// <param name="from">The first index.</param>
    /// <param name="places">A buffer of <see cref="Instance"/>s, of which some are used.</param>
    public void Draw(int from, int count, int places, int firstPlace, int times)
    {
        // Instances count from 0 in this call, so the pointers are moved instead: firstPlace 3
        // skips three whole Instances.
        int start = firstPlace * sizeof(Instance);
        Gl.BindVertexArray(array);
        Gl.BindBuffer(Gl.ArrayBuffer, places);
        Gl.VertexAttribPointer(6, 4, Gl.Float, 0, sizeof(Instance), start);
        Gl.VertexAttribPointer(7, 2, Gl.Float, 0, sizeof(Instance), start + 16);
        Gl.VertexAttribPointer(8, 4, Gl.Float, 0, sizeof(Instance), start + 24);
        Gl.VertexAttribPointer(9, 4, Gl.Float, 0, sizeof(Instance), start + 40);
        Gl.VertexAttribPointer(10, 4, Gl.Float, 0, sizeof(Instance), start + 56);
        Gl.VertexAttribPointer(11, 4, Gl.Float, 0, sizeof(Instance), start + 72);
        Gl.VertexAttribPointer(12, 1, Gl.Float, 0, sizeof(Instance), start + 88);
        Gl.DrawElementsInstanced(Gl.Triangles, count, Gl.UnsignedInt, from * sizeof(int), times);
    }

    public void Dispose()
    {
        int array = this.array;
        int* buffers = stackalloc int[] { vertices, indices };
        Gl.DeleteVertexArrays(1, &array);
        Gl.DeleteBuffers(2, buffers);
    }
}
